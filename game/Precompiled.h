// What nearly every source of the game needs of the engine.
#pragma once

#include "engine/Precompiled.h"
#include "engine/core/Container.h"
#include "engine/core/Loop.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/templates/Asset.h"

// The words of the engine that the game uses as its own. A name that the game has, too, keeps its prefix.
namespace game {

using engine::Asset, engine::CancellationToken, engine::CancellationTokenSource, engine::CompletedTask,
    engine::Component, engine::ComponentClass, engine::Event, engine::Fields, engine::Log, engine::Loop, engine::Object,
    engine::Ref, engine::SceneObject, engine::Subscription, engine::Task;

}  // namespace game

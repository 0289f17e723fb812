// What nearly every source of the game needs of the engine.
#pragma once

#include "engine/Precompiled.h"
#include "engine/core/Container.h"
#include "engine/core/Loop.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/scene/SceneObject.h"

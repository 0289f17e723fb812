#pragma once

#include "engine/scene/Component.h"

namespace game {

// Base of views whose template comes with a downloaded asset group. They take no entity: their presenters fill them.
class BaseRemoteResourcePopupView : public engine::Component {};

}  // namespace game

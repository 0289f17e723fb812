#pragma once

#include "game/base/Core/Infrastructure/BaseEntity.h"

namespace game {

struct SignalBase : BaseEntity {};

template <class T>
struct SignalBaseWithParameter : SignalBase {
  explicit SignalBaseWithParameter(T model) : model(std::move(model)) {}
  const T model;
};

struct OnApplicationQuitSignal : SignalBase {};

}  // namespace game

#pragma once

#include "engine/templates/Template.h"

namespace game {

// Binds content that ships with the game; it is loaded when somebody first asks for it.
template <class T>
void BindAsset(engine::Container& container, const std::string& key) {
  container.Bind<Asset<T>>()
      .ToFactory([key](engine::Container&) { return std::make_shared<Asset<T>>(engine::Assets::Load<T>(key)); })
      .AsSingle();
}

}  // namespace game

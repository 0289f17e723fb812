#pragma once

#include "engine/templates/Template.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

namespace game {

// What a screen shows for one type of level only.
struct LevelObject {
  void Bind(Fields& fields) { fields("levelType", levelType)("elements", elements); }

  // An element of several types shows for each of them.
  static void Show(const std::vector<LevelObject>& objects, LevelType levelType) {
    for (const bool shown : {false, true})
      for (const LevelObject& object : objects)
        if ((object.levelType == levelType) == shown)
          for (const auto& element : object.elements) element->SetActive(shown);
  }

  LevelType levelType{};
  std::vector<Ref<SceneObject>> elements;
};

}  // namespace game

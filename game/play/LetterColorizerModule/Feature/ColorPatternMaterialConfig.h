#pragma once

#include "engine/templates/Template.h"
#include "game/play/LetterColorizerModule/Infrastructure/IColorPatternService.h"

namespace game {

// The colours of each pattern, in their order.
struct ColorPatternMaterialConfig final : Component {
  struct MaterialEntry {
    void Bind(Fields& fields) { fields("patternType", patternType)("materials", materials); }

    ColorPatternType patternType{};
    std::vector<const engine::Material*> materials;
  };

  void Bind(Fields& fields) override { fields.Optional("patterns", patterns); }

  std::vector<MaterialEntry> patterns;
  static inline const ComponentClass<ColorPatternMaterialConfig> registered;
};

}  // namespace game

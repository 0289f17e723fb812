#pragma once

#include "engine/templates/Template.h"
#include "game/play/LetterColorizerModule/Infrastructure/IColorPatternService.h"

namespace game {

// The colours of each pattern, in their order.
struct ColorPatternMaterialConfig final : engine::Component {
  struct MaterialEntry {
    void Bind(engine::Fields& fields) { fields("patternType", patternType)("materials", materials); }

    ColorPatternType patternType{};
    std::vector<const engine::Material*> materials;
  };

  void Bind(engine::Fields& fields) override { fields.Optional("patterns", patterns); }

  std::vector<MaterialEntry> patterns;
  static inline const engine::ComponentClass<ColorPatternMaterialConfig> registered;
};

}  // namespace game

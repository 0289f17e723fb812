#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Looks.h"

namespace game {

enum class ColorPatternType { Cyclic = 0 };

// Gives each letter of a row its colour.
class IColorPattern {
 public:
  virtual ~IColorPattern() = default;
  virtual const engine::Material& GetMaterialForLetter(int index, int totalLetters) const = 0;
};

// The colours in which the game celebrates.
class IColorPatternService {
 public:
  virtual ~IColorPatternService() = default;
  // Nothing where the pattern has a single colour; throws where it has none.
  virtual std::shared_ptr<const IColorPattern> GetPattern(ColorPatternType patternType) = 0;
  // So many different ones out of all patterns; throws where there are fewer.
  virtual std::vector<const engine::Material*> GetRandomMaterials(int totalMaterials) = 0;
};

}  // namespace game

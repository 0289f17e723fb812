#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"

namespace game {

class IPhrasePartHintService {
 public:
  virtual ~IPhrasePartHintService() = default;
  // The hints that cover at least two letters, in phrase order. One that begins inside another is left out.
  virtual std::vector<std::shared_ptr<PhrasePartHintModel>> CreateHints(
      std::vector<PhraseLetterModel>& phraseLetterModels, const std::vector<PhrasePartHintConfig>& phrasePartHints) = 0;
};

}  // namespace game

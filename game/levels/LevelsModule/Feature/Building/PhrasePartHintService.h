#pragma once

#include "game/levels/LevelsModule/Infrastructure/IPhrasePartHintService.h"

namespace game {

class PhrasePartHintService final : public IPhrasePartHintService {
 public:
  std::vector<std::shared_ptr<PhrasePartHintModel>> CreateHints(
      std::vector<PhraseLetterModel>& phraseLetterModels,
      const std::vector<PhrasePartHintConfig>& phrasePartHints) override;
};

}  // namespace game

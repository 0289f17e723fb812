#pragma once

#include "content/MultiplayerGlobalLevelsCollection.pb.h"
#include "content/MultiplayerLevelENCollection.pb.h"
#include "game/levels/LevelsModule/Infrastructure/IConfigValidator.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

// Checks the levels of duels. Their texts are checked with those of all others.
class MultiplayerGlobalLevelsValidator final : public IConfigValidator<MultiplayerGlobalLevelsCollection> {
 public:
  explicit MultiplayerGlobalLevelsValidator(const MultiplayerLevelENCollection& texts) : _texts(texts) {}

  std::vector<std::string> Validate(const MultiplayerGlobalLevelsCollection& collection) const override;

 private:
  const MultiplayerLevelENCollection& _texts;
};

}  // namespace game

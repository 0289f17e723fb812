#pragma once

#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerFeatureStatus.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/DuelDefinition.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"

namespace game {

class MultiplayerFeatureStatus final : public IMultiplayerFeatureStatus {
 public:
  MultiplayerFeatureStatus(const TournamentsCollection& tournaments, IUserProfileSettings& userProfileSettings)
      : _tournaments(tournaments), _userProfileSettings(userProfileSettings) {}

  bool IsFeatureEnabled() const override {
    const content::TournamentsItem* const definition = FindDuelDefinition(_tournaments);
    return IsFeatureActiveForLevel() &&
           std::ranges::count(definition->LanguagesAvailable(), _userProfileSettings.LanguageCode()) > 0;
  }
  bool IsFeatureActiveForLevel() const override { return FeatureLevel() > 0; }
  int FeatureLevel() const override {
    const content::TournamentsItem* const definition = FindDuelDefinition(_tournaments);
    return definition ? definition->AvailableLevel() : 0;
  }

 private:
  const TournamentsCollection& _tournaments;
  IUserProfileSettings& _userProfileSettings;
};

}  // namespace game

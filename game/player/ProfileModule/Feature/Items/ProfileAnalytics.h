#pragma once

#include "game/outside/AnalyticsModule/Infrastructure/IAnalytics.h"
#include "game/player/BadWordsModule/Infrastructure/IBadWordsService.h"
#include "game/player/ProfileModule/Infrastructure/ProfileModel.h"

namespace game {

// Tells the analytics what the player does with their profile.
class ProfileAnalytics {
 public:
  explicit ProfileAnalytics(IAnalytics& analytics) : _analytics(analytics) {}

  void SendProfilePopupOpened();
  void SendCharacterChanged(const std::string& characterBefore, const std::string& characterNow);
  void SendFrameChanged(const std::string& frameBefore, const std::string& frameNow);
  void SendNameError(ContentValidationResult status);
  void SendNameChanged(const std::string& nameBefore, const std::string& nameNow);
  void SendProfilePopupClosed();
  void SendItemUnlockedPopupShown(const std::string& itemId, ProfileItemType itemType, ProfileSourceType sourceType);

  // Where an ad or a purchase for the item begins.
  std::string GetAdPlacement(const ProfileModel& model) const;
  std::string GetPurchasePlacement(const ProfileModel& model) const;

 private:
  IAnalytics& _analytics;
};

}  // namespace game

#include "game/player/ProfileModule/Feature/Items/ProfileAnalytics.h"

#include "engine/templates/EnumNames.h"
#include "game/player/ProfileModule/Infrastructure/ProfileConstants.h"

namespace game {
namespace {

const char* ReasonOf(ContentValidationResult status) {
  switch (status) {
    case ContentValidationResult::Empty:
      return "empty name";
    case ContentValidationResult::Short:
      return "short name";
    case ContentValidationResult::NotValid:
      return "rude words";
    default:
      return "unknown";
  }
}

const char* ReasonOf(ProfileSourceType sourceType) {
  switch (sourceType) {
    case ProfileSourceType::Journey:
    case ProfileSourceType::DailyChallenge:
      return ProfileConstants::ReasonLevelProgress;
    case ProfileSourceType::Ads:
      return ProfileConstants::ReasonRewards;
    case ProfileSourceType::Purchase:
      return ProfileConstants::ReasonInApp;
    default:
      return ProfileConstants::ReasonSpecial;
  }
}

std::string LowerNameOf(ProfileItemType itemType) {
  std::string name(engine::NameOf(itemType));
  name[0] = static_cast<char>(std::tolower(name[0]));
  return name;
}

}  // namespace

void ProfileAnalytics::SendProfilePopupOpened() { _analytics.SendEvent("player profile opened", "placement", "lobby"); }
void ProfileAnalytics::SendCharacterChanged(const std::string& characterBefore, const std::string& characterNow) {
  _analytics.SendEvent("character change", {{"character before", characterBefore}, {"character now", characterNow}});
}
void ProfileAnalytics::SendFrameChanged(const std::string& frameBefore, const std::string& frameNow) {
  _analytics.SendEvent("frame change", {{"frame before", frameBefore}, {"frame now", frameNow}});
}
void ProfileAnalytics::SendNameError(ContentValidationResult status) {
  _analytics.SendEvent("save name error", "reason", ReasonOf(status));
}
void ProfileAnalytics::SendNameChanged(const std::string& nameBefore, const std::string& nameNow) {
  _analytics.SendEvent("name change", {{"name before", nameBefore}, {"name now", nameNow}});
}
void ProfileAnalytics::SendProfilePopupClosed() { _analytics.SendEvent("player profile closed", "placement", "lobby"); }
void ProfileAnalytics::SendItemUnlockedPopupShown(const std::string& itemId, ProfileItemType itemType,
                                                  ProfileSourceType sourceType) {
  _analytics.SendEvent("item unlocked popup shown",
                       {{"item type", LowerNameOf(itemType)}, {"item name", itemId}, {"reason", ReasonOf(sourceType)}});
}

std::string ProfileAnalytics::GetAdPlacement(const ProfileModel& model) const {
  return model.ItemType() == ProfileItemType::Avatar ? ProfileConstants::AdPlacementCharacter
                                                     : ProfileConstants::AdPlacementFrame;
}
std::string ProfileAnalytics::GetPurchasePlacement(const ProfileModel& model) const {
  return model.ItemType() == ProfileItemType::Avatar ? ProfileConstants::PurchasePlacementCharacter
                                                     : ProfileConstants::PurchasePlacementFrame;
}

}  // namespace game

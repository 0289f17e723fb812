#pragma once

#include <map>
#include <string>
#include <vector>

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"

// What the popups of events are given, answer and report.
namespace game {

// Whether the player watched an ad for another day. A player who closed the popup otherwise is asked again at the next
// visit.
enum class StoryEventTimeIsUpProposalResult { Continue = 0, End = 1, None = 2 };

enum class StoryEventEndPopupType { Completed = 0, NotCompleted = 1, ExtraDayProposition = 2 };
enum class StoryEventEndPopupAction { Close = 0, GetExtraDay = 1 };
enum class StoryEventAlbumPageAction { Start = 0, Continue = 1, Exit = 2 };

// The rewards that a popup shows, by item id. They are paid already.
inline constexpr RouteParameter<std::map<std::string, int>> kRewardsParameter{"Rewards"};

// The assets that each event brings in its own group.
struct StoryEventRemoteResourceNames {
  static constexpr char TimeIsUpProposalPopup[] = "TimeIsUpProposalPopup";
  static constexpr char EndPopup[] = "EndPopup";
  static constexpr char StoryEventPopup[] = "StoryEventPopup";
  static constexpr char TimeIsUpPopup[] = "TimeIsUpPopup";
  static constexpr char WinPopupIcon[] = "WinPopupIcon";
  static constexpr char WelcomePopup[] = "WelcomePopup";
  static constexpr char RewardPopup[] = "RewardPopup";
  static constexpr char AlbumTutorialStep1[] = "AlbumTutorialStep1";
  static constexpr char AlbumTutorialStep2[] = "AlbumTutorialStep2";
  static constexpr char AlbumTutorialStep3[] = "AlbumTutorialStep3";
  static constexpr char AlbumTutorialStep4[] = "AlbumTutorialStep4";
  static constexpr char LobbyV2Widget[] = "LobbyV2Widget";
  static constexpr char LobbyV2WidgetHighlightTutorialItem[] = "LobbyV2WidgetHighlightTutorialItem";

  // What must be there before an event begins, and what comes with the lessons of its album.
  inline static const std::vector<std::string> AllResourcesNames = {
      TimeIsUpProposalPopup, EndPopup, StoryEventPopup, TimeIsUpPopup, WinPopupIcon, WelcomePopup, RewardPopup};
  inline static const std::vector<std::string> AllAlbumTutorialResourcesNames = {
      AlbumTutorialStep1, AlbumTutorialStep2, AlbumTutorialStep3, AlbumTutorialStep4};
};

// Those that only holidays have.
struct HolidayStoryEventRemoteResourceNames : StoryEventRemoteResourceNames {
  static constexpr char HolidayStoryEventPopup[] = "HolidayStoryEventPopup";
  static constexpr char ExchangePopup[] = "ExchangePopup";
  static constexpr char TutorialRewardPopup[] = "TutorialRewardPopup";
  static constexpr char WarningPopup[] = "WarningPopup";
  static constexpr char LevelCollectibleItem[] = "LevelCollectibleItem";
  static constexpr char LobbyFlyingItem[] = "LobbyFlyingItem";
  static constexpr char ChapterTutorialStep1[] = "ChapterTutorialStep1";
  static constexpr char HolidayStoreInventoryItemPrefabsCollection[] = "HolidayStoreInventoryItemPrefabsCollection";

  inline static const std::vector<std::string> AllResourcesNames = {
      TimeIsUpProposalPopup, EndPopup,        HolidayStoryEventPopup, TimeIsUpPopup,       WinPopupIcon,
      WelcomePopup,          RewardPopup,     ExchangePopup,          TutorialRewardPopup, WarningPopup,
      LevelCollectibleItem,  LobbyFlyingItem, ChapterTutorialStep1};
};

}  // namespace game

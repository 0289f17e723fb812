#pragma once

namespace game {

// An offer's name is its key everywhere: in the configuration, for the offer manager and for its widgets.
struct OfferNames {
  static constexpr char TimerGiftOffer[] = "TimerGiftOffer";
  static constexpr char NoAdsOffer[] = "NoAdsOffer";
  static constexpr char DailyMissionOffer[] = "DailyMissionOffer";
  static constexpr char DailyChallengeOffer[] = "DailyChallengeOffer";
  static constexpr char AdBreakOffer[] = "AdBreakOffer";
  static constexpr char NoAdsTemporaryOffer[] = "NoAdsTemporaryOffer";
  static constexpr char StoryEventOffer[] = "StoryEventOffer";
  static constexpr char HolidayStoryEventOffer[] = "HolidayStoryEventOffer";
  static constexpr char HolidayOffer[] = "HolidayOffer";
  static constexpr char TournamentOffer[] = "TournamentOffer";
};

// Where screens show offers.
struct OfferPlacements {
  static constexpr char Store[] = "store";
  static constexpr char LobbyV1[] = "lobby v1";
};

}  // namespace game

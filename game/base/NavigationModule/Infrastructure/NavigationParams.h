#pragma once

namespace game {

// The keys under which callers give parameters to a screen.
struct NavigationParams {
  static constexpr const char* GoToUrlKey = "GoToLink";
  static constexpr const char* GameSession = "GameSession";
  static constexpr const char* ErrorMessage = "ErrorMessage";
  static constexpr const char* PriceAmount = "PriceAmount";
  static constexpr const char* Description = "Description";
  static constexpr const char* LevelId = "LevelId";
  static constexpr const char* ProfileItemId = "ProfileItemId";
  static constexpr const char* Source = "Source";
  static constexpr const char* Rewards = "Rewards";
  static constexpr const char* HolidayOffer = "HolidayOffer";
  static constexpr const char* Reason = "Reason";
  static constexpr const char* PopupOpenedAutomatically = "PopupOpenedAutomatically";
  static constexpr const char* LanguageFromId = "LanguageFromId";
  static constexpr const char* LanguageToId = "LanguageToId";
  static constexpr const char* TournamentScoreDataHistory = "TournamentScoreDataHistory";
  static constexpr const char* TournamentLeaderboardSnapshot = "TournamentLeaderboardSnapshot";
  static constexpr const char* TournamentStreakData = "TournamentStreakData";
  static constexpr const char* TournamentEndPopupData = "TournamentEndPopupData";
  static constexpr const char* TournamentTutorialOpenReason = "TournamentTutorialOpenReason";
};

}  // namespace game

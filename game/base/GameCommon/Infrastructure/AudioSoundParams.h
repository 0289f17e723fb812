#pragma once

namespace game {

// The names of clips without their folder.
struct SoundClipNames {
  static constexpr const char* MultiplayerBoosterRolling = "qtv-multipleer_roulette-full";
};

// The keys of all sounds, spelled like their files.
struct AudioSoundParams {
  static constexpr const char* LetterBlockClick = "Audio/qtv-general_techical-button";
  static constexpr const char* GameButtonClick = "Audio/qtv-general_tap-button";
  static constexpr const char* KeyboardButtonClick = "Audio/qtv-gameplay_keyboard";
  static constexpr const char* ValidationCorrect = "Audio/qtv-gameplay_validation-positive";
  static constexpr const char* ValidationIncorrect = "Audio/qtv-gameplay_validation-negaitive";
  static constexpr const char* LettersFlip = "Audio/qtv-gameplay_final-animation";
  static constexpr const char* LevelFailed = "Audio/qtv-gameplay_revive-popup";
  static constexpr const char* LevelLettersOpened = "Audio/qtv-gameplay_level-entry";
  static constexpr const char* BoosterButtonClick = "Audio/qtv-gameplay_hint";
  static constexpr const char* LevelCompleted = "Audio/qtv-gameplay_welldone";
  static constexpr const char* LobbyJourneyNextLevel = "Audio/qtv-general_lobby-journey-win";
  static constexpr const char* LobbyJourneyStay = "Audio/qtv-general_lobby-journey-random";
  static constexpr const char* HardLevelStart = "Audio/qtv-general_hard-level";
  static constexpr const char* HintToggle = "Audio/qtv-gameplay_theme-hint";
  static constexpr const char* ResultScreenWin = "Audio/qtv-gameplay_result-screen";
  static constexpr const char* PopupOpen = "Audio/qtv-gameplay_popup-open";
  static constexpr const char* TutorialGift = "Audio/qtv-gameplay_gift";
  static constexpr const char* StoreOpen = "Audio/qtv-store_popup-open";
  static constexpr const char* StoreClose = StoreOpen;
  static constexpr const char* GiftFly = "Audio/qtv-gameplay_gift-fly";
  static constexpr const char* GiftPopupOpen = TutorialGift;
  static constexpr const char* StoreShelfClose = "Audio/qtv-store_shelf-close";
  static constexpr const char* StoreShelfOpen = StoreShelfClose;
  static constexpr const char* StorePurchaseSuccessful = "Audio/qtv-store_purchase_successful";
  static constexpr const char* StorePurchaseFailed = "Audio/qtv-store_purchase_failed";
  static constexpr const char* DailyMissionUpdateProgress = "Audio/qtv-daily_progress_bar_loop";
  static constexpr const char* DailyMissionComplete = "Audio/qtv-daily_progress_bar_fin";
  static constexpr const char* FullLockerUnlock = "Audio/qtv-gameplay_full-locker-unlock";
  static constexpr const char* HalfLockerUnlock = "Audio/qtv-gameplay_half-locker-unlock";
  static constexpr const char* PaperTear = HintToggle;
  static constexpr const char* CountdownFlip = "Audio/qtv-gameplay-countdown-flip";
  static constexpr const char* CountdownComplete = "Audio/qtv-gameplay-countdown-final";
  static constexpr const char* ScratchComplete = "Audio/qtv-gameplay-scratch-unlock";
  static constexpr const char* LobbyStarLevelChipFallDown = "Audio/qtv-star-level_chip_falldown";
  static constexpr const char* LobbyStarLevelCompleted = "Audio/qtv-star-level_chip_rotate";
  static constexpr const char* StarLevelOfferPopupOpen = "Audio/qtv-star-level_popup";
  static constexpr const char* StarLevelStart = "Audio/qtv-star-level_unlock";
  static constexpr const char* StarLevelResultScreenWin = "Audio/qtv-star-level_result";
  static constexpr const char* DailyChallengeCalendarFoilScratch = "Audio/qtv-daily_foil-scrath";
  static constexpr const char* DailyChallengeCalendarOpenEntirePicture = "Audio/qtv-daily_open-entire-picture";
  static constexpr const char* DailyChallengeCalendarSwitchDate = "Audio/qtv-daily_switch-date";
  static constexpr const char* DailyChallengeGameplayRemoveHintFrame = "Audio/qtv-daily_frame";
  static constexpr const char* LobbyWidgetUnlock = "Audio/qtv-widget-unlock";
  static constexpr const char* MultiplayerTurnChange = "Audio/qtv-multipleer_your-turn";
  static constexpr const char* MultiplayerLostDuel = "Audio/qtv-multipleer_duel-lost";
  static constexpr const char* MultiplayerDraftDuel = "Audio/qtv-multipleer_duel-draft";
  static constexpr const char* MultiplayerMatching = "Audio/qtv-multipleer_matching";
  static constexpr const char* MultiplayerIndicatorAppear = "Audio/qtv-multipleer_hihglight";
  static constexpr const char* MultiplayerResultPlatformLifted = "Audio/qtv-multipleer_bonus-turn";
  static constexpr const char* StoryEventUpdateProgress = "Audio/qtv-storyevent_number-yellow";
  static constexpr const char* StoryEventPartPictureCompleted = "Audio/qtv-storyevent_picture-appears";
  static constexpr const char* StoryEventFullPictureCompleted = "Audio/qtv-storyevent_picture-completed";
  static constexpr const char* StoryEventTabSelected = "Audio/qtv-storyevent_switch-paper";
  static constexpr const char* StoryEventTimeIsUp = "Audio/qtv-storyevent_time-is-up";
  static constexpr const char* MultiplayerBoosterRolling = "Audio/qtv-multipleer_roulette-full";
  static constexpr const char* ProfileOpen = StoreOpen;
  static constexpr const char* ProfileClose = StoreShelfClose;
  static constexpr const char* ProfileItemSelect = "Audio/qtv-profile-tap-item-select";
  static constexpr const char* ProfileLockedItemSelect = "Audio/qtv-profile-tap-item-locked";
  static constexpr const char* ProfileTabSelect = "Audio/qtv-profile-tap-category";
  static constexpr const char* ProfileNicknameEdit = "Audio/qtv-profile-nickname-edit";
  static constexpr const char* ProfileNicknameError = "Audio/qtv-profile-nickname-error";
  static constexpr const char* ProfileItemUnlocked = "Audio/qtv-profile-item-unlock";
  static constexpr const char* ProfileRareItemUnlocked = "Audio/qtv-profile-rareitem-unlock";
  static constexpr const char* TournamentClick = "Audio/qtv-general_tournament-inactive";
  static constexpr const char* TournamentLeaderboardOpen = "Audio/qtv-general_tournament-leaderboard-open";
  static constexpr const char* TournamentMultiplayerChange = "Audio/qtv-general_tournament-multilpayer-change";
  static constexpr const char* TournamentLeaderboardScroll = "Audio/qtv-general_tournament-leaderboard-scroll";
  static constexpr const char* TournamentCupFly = "Audio/qtv-general_tournament-leaderboard-cup";
  static constexpr const char* TournamentLeaderboardMove = "Audio/qtv-general_tournament-leaderboard-move";
  static constexpr const char* TournamentLeaderboardFinal = "Audio/qtv-general_tournament-leaderboard-final";
  static constexpr const char* TournamentRewardClick = "Audio/qtv-general_tournament-leaderboard-booster";
  static constexpr const char* TournamentAwardPopup = "Audio/qtv-general_tournament-award_popup";
  static constexpr const char* TournamentAwardBoxOpen = "Audio/qtv-general_tournament-award-box-open";
};

}  // namespace game

/*
 * Gives the game's screens their identities as compile-time constants, so that callers and
 * installers name a screen without repeating its text. A route is a path and a kind, scene or
 * popup, and both take part in equality, in the hash and in the binding id, which reads like
 * [Popup] Win Popup. BindScreen puts a presenter under that id, and navigation is asked for the
 * same constant. For a popup that answers, the answer's type lives in the C++ type of the
 * constant; it is checked when the presenter is bound and is not part of the id.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/Route.h"

namespace game {

// The answers that popups give to their callers; each has its enumerators where its popup is.
enum class LosePopupResult;
// These enums have no enumerators here but are complete types all the same, with int beneath them,
// so they can serve as answer types without including the popups. A definition elsewhere must keep
// int as its underlying type, or it will not compile beside this header.
enum class StarLevelOfferResult;
enum class DailyChallengePlayNewLevelResult;
enum class NoAdsPurchaseProposalResult;
enum class StoryEventTimeIsUpProposalResult;

// Every screen of the game. A popup that answers is declared with the type of its answer.
struct NavigationRoutes {
  // Stands between two scenes during a change: SceneTransitionService opens it before it loads the
  // engine's scene. Its opening is not recorded there as the current scene, otherwise
  // ReloadCurrentScene could try to enter this one.
  static constexpr Route LoadingScene = Route::Scene("Loading Scene");
  // The text names the route and not the engine's scene; that name is the separate sceneName of a
  // SceneTransitionConfig. SceneTransitionService enters a scene through a config bound for its
  // route, and without a fitting one Navigate throws.
  static constexpr Route LobbyScene = Route::Scene("Lobby Scene");
  static constexpr Route GameplayScene = Route::Scene("Gameplay Scene");
  static constexpr Route DailyChallengeGameplayScene = Route::Scene("Daily Challenge Gameplay Scene");
  static constexpr Route MultiplayerGameplayScene = Route::Scene("Multiplayer Gameplay Scene");
  static constexpr Route StoryEventGameplayScene = Route::Scene("Story Event Gameplay Scene");
  static constexpr Route HolidayStoryEventGameplayScene = Route::Scene("Holiday Story Event Gameplay Scene");

  // The loading popup that a SceneTransitionConfig uses unless WithLoadingPopupRoute names
  // another. It is bound to SceneLoadingPopupPresenter, and it stays open across the loading of
  // the engine's scene.
  static constexpr Route LoadingScenePopup = Route::Popup("Loading Scene Popup");
  static constexpr Route LobbyV2JourneyPopup = Route::Popup("LobbyV2 Journey Popup");
  static constexpr Route GameplayPopup = Route::Popup("Gameplay Popup");
  static constexpr Route GameplaySettingsPopup = Route::Popup("Gameplay Settings Popup");
  static constexpr Route GameplayTutorialSettingsPopup = Route::Popup("Gameplay Tutorial Settings Popup");
  static constexpr Route GameplayGuidePopup = Route::Popup("Gameplay Guide Popup");
  // Callers get a LosePopupResult back. BindScreen demands that the presenter's AnswerType is
  // exactly this type, so a presenter with another answer fails to compile, even where the two
  // would convert.
  static constexpr AnsweringRoute<LosePopupResult> LosePopup = AnsweringRoute<LosePopupResult>::Popup("Lose Popup");
  static constexpr Route WinPopup = Route::Popup("Win Popup");
  static constexpr Route TutorialWinPopup = Route::Popup("Tutorial Win Popup");
  static constexpr Route HardLevelPopup = Route::Popup("Hard Level Popup");
  static constexpr Route HardLevelTutorialPopup = Route::Popup("Hard Level Tutorial Popup");
  static constexpr Route StarLevelPopup = Route::Popup("Star Level Popup");
  static constexpr Route GameplayTutorialPopup = Route::Popup("Gameplay Tutorial Popup");
  static constexpr Route StarLevelTutorialPopup = Route::Popup("Star Level Tutorial Popup");
  static constexpr Route TutorialWelcomePopup = Route::Popup("Tutorial Welcome Popup");
  static constexpr Route TutorialGiftPopup = Route::Popup("Tutorial Gift Popup");
  static constexpr Route TutorialSingleLockerPopup = Route::Popup("Tutorial Single Locker Popup");
  static constexpr Route TutorialDoubleLockerPopup = Route::Popup("Tutorial Double Locker Popup");
  static constexpr Route TutorialPicturePopup = Route::Popup("Tutorial Picture Popup");
  static constexpr Route TutorialCornerPaperPopup = Route::Popup("Tutorial Corner Paper Popup");
  static constexpr Route TutorialCountdownPopup = Route::Popup("Tutorial Countdown Popup");
  static constexpr Route TutorialScratchPopup = Route::Popup("Tutorial Scratch Popup");
  static constexpr Route MultiplayerGameplayPopup = Route::Popup("Multiplayer Gameplay Popup");
  static constexpr Route MultiplayerGameplayResultPopup = Route::Popup("Multiplayer Gameplay Result Popup");
  static constexpr Route MultiplayerTutorialGameplayResultPopup =
      Route::Popup("Multiplayer Tutorial Gameplay Result Popup");
  static constexpr Route TurnChangePopup = Route::Popup("Turn Change Popup");
  static constexpr Route BoostersSelectionPopup = Route::Popup("Boosters Selection Popup");
  static constexpr Route BoosterSelectionPopupForTutorialPopup =
      Route::Popup("Booster Selection Popup For Tutorial Popup");
  static constexpr Route MultiplayerTitlesResultPopup = Route::Popup("Multiplayer Titles Result Popup");
  static constexpr Route LookingOpponentPopup = Route::Popup("Looking Opponent Popup");
  static constexpr Route LookingOpponentPopupForTutorialPopup =
      Route::Popup("Looking Opponent Popup For Tutorial Popup");
  static constexpr Route GameplayMultiplayerSettingsPopup = Route::Popup("Gameplay Multiplayer Settings Popup");
  static constexpr Route MultiplayerWelcomePopup = Route::Popup("Multiplayer Welcome Popup");
  static constexpr Route MultiplayerWelcomeGiftPopup = Route::Popup("Multiplayer Welcome Gift Popup");
  static constexpr Route DuelEarlyTerminationPopup = Route::Popup("Duel Early Termination Popup");
  static constexpr Route LobbySettingPopup = Route::Popup("Lobby Setting Popup");
  // Answers with text, so its presenter's AnswerType must be std::string itself; a const char* or
  // std::string_view would be refused at compile time.
  static constexpr AnsweringRoute<std::string> LanguagePopup = AnsweringRoute<std::string>::Popup("Language Popup");
  static constexpr Route DoNotSellPopup = Route::Popup("Do Not Sell Popup");
  static constexpr Route LobbyAdventureCompletedPopup = Route::Popup("Lobby Adventure Completed Popup");
  // A bool does not say what true stands for, so look at the presenter before handling the answer.
  static constexpr AnsweringRoute<bool> ConfirmationChangeLanguagePopup =
      AnsweringRoute<bool>::Popup("Confirmation Change Language Popup");
  // The word Popup stands twice in the path, so the id is [Popup] Star Level Offer Popup Popup.
  // Take the text from the constant, since an id typed by hand from its name would not match.
  static constexpr AnsweringRoute<StarLevelOfferResult> StarLevelOfferPopup =
      AnsweringRoute<StarLevelOfferResult>::Popup("Star Level Offer Popup Popup");
  static constexpr Route IDFAPopup = Route::Popup("IDFA Popup");
  static constexpr Route StorePopup = Route::Popup("Store Popup");
  static constexpr Route StorePurchaseLoadingPopup = Route::Popup("Store Purchase Loading Popup");
  static constexpr Route StorePurchaseStatusPopup = Route::Popup("Store Purchase Status Popup");
  static constexpr Route StorePurchaseMultipleStatusPopup = Route::Popup("Store Purchase Multiple Status Popup");
  static constexpr Route StorePurchaseDeferredPopup = Route::Popup("Store Purchase Deferred Popup");
  using NoAdsProposal = AnsweringRoute<NoAdsPurchaseProposalResult>;
  // The three proposals share one answer type, so a caller can treat their answers with the same
  // code. Their paths differ, and the path decides which presenter opens.
  static constexpr NoAdsProposal NoAdsPurchaseProposalPopup = NoAdsProposal::Popup("NoAds Purchase Proposal Popup");
  static constexpr NoAdsProposal NoAdsTemporaryPurchaseProposalPopup =
      NoAdsProposal::Popup("NoAds Temporary Purchase Proposal Popup");
  static constexpr NoAdsProposal NoAdsTemporarySpecialOfferPurchaseProposalPopup =
      NoAdsProposal::Popup("NoAds Temporary Special Offer Purchase Proposal Popup");
  static constexpr Route AdBreakGameplayPopup = Route::Popup("Ad Break Gameplay Popup");
  static constexpr Route GiftOfferRewardPopup = Route::Popup("Gift Offer Reward Popup");
  static constexpr Route DailyMissionWelcomePopup = Route::Popup("Daily Mission Welcome Popup");
  static constexpr Route DailyChallengeCalendarPopup = Route::Popup("Daily Challenge Calendar Popup");
  static constexpr Route DailyChallengeWinPopup = Route::Popup("Daily Challenge Win Popup");
  static constexpr AnsweringRoute<DailyChallengePlayNewLevelResult> DailyChallengePlayNewLevelPopup =
      AnsweringRoute<DailyChallengePlayNewLevelResult>::Popup("Daily Challenge Play New Level Popup");
  static constexpr Route DailyChallengeWelcomePopup = Route::Popup("Daily Challenge Welcome Popup");
  static constexpr Route StoryEventPopup = Route::Popup("Story Event Popup");
  // Not the same screen as StoryEventTimeIsUpPopup below: this one answers its caller, while that
  // is a plain Route and carries no answer type.
  static constexpr AnsweringRoute<StoryEventTimeIsUpProposalResult> StoryEventTimeIsUpProposalPopup =
      AnsweringRoute<StoryEventTimeIsUpProposalResult>::Popup("Story Event Time Is Up Proposal Popup");
  static constexpr Route StoryEventEndPopup = Route::Popup("Story Event End Popup");
  static constexpr Route StoryEventTimeIsUpPopup = Route::Popup("Story Event Time Is Up Popup");
  static constexpr Route StoryEventWinPopup = Route::Popup("Story Event Win Popup");
  static constexpr Route StoryEventWelcomePopup = Route::Popup("Story Event Welcome Popup");
  static constexpr Route StoryEventRewardPopup = Route::Popup("Story Event Reward Popup");
  static constexpr Route HolidayStoryEventPopup = Route::Popup("Holiday Story Event Popup");
  // Uses the same answer enum as the proposal of the plain story event, so a new enumerator there
  // concerns the callers of both popups.
  static constexpr AnsweringRoute<StoryEventTimeIsUpProposalResult> HolidayStoryEventTimeIsUpProposalPopup =
      AnsweringRoute<StoryEventTimeIsUpProposalResult>::Popup("Holiday Story Event Time Is Up Proposal Popup");
  static constexpr Route HolidayStoryEventEndPopup = Route::Popup("Holiday Story Event End Popup");
  static constexpr Route HolidayStoryEventTimeIsUpPopup = Route::Popup("Holiday Story Event Time Is Up Popup");
  static constexpr Route HolidayStoryEventWinPopup = Route::Popup("Holiday Story Event Win Popup");
  static constexpr Route HolidayStoryEventWelcomePopup = Route::Popup("Holiday Story Event Welcome Popup");
  static constexpr Route HolidayStoryEventRewardPopup = Route::Popup("Holiday Story Event Reward Popup");
  static constexpr Route HolidayStoryEventExchangePopup = Route::Popup("Holiday Story Event Exchange Popup");
  static constexpr Route HolidayStoryEventTutorialRewardPopup =
      Route::Popup("Holiday Story Event Tutorial Reward Popup");
  static constexpr Route HolidayStoryEventWarningPopup = Route::Popup("Holiday Story Event Warning Popup");
  static constexpr Route HolidayFirstOfferPopup = Route::Popup("Holiday First Offer Popup");
  static constexpr Route HolidayBestDealOfferPopup = Route::Popup("Holiday Best Deal Offer Popup");
  static constexpr Route HolidayLastChanceOfferPopup = Route::Popup("Holiday Last Chance Offer Popup");
  static constexpr Route LevelRewardPopup = Route::Popup("Level Reward Popup");
  // A popup, though its name lacks the word: IsScene() is false, so opening it leaves the current
  // scene of SceneTransitionService as it was.
  static constexpr Route LobbyLoading = Route::Popup("Lobby Loading Popup");
  static constexpr Route ForceUpdatePopup = Route::Popup("Force Update Popup");
  static constexpr Route UpdatePopup = Route::Popup("Update Popup");
  // The constant is a route and not a presenter class; the word Presenter belongs to the path and
  // thus to the id.
  static constexpr AnsweringRoute<bool> ConnectionLostInternetPopupPresenter =
      AnsweringRoute<bool>::Popup("Connection Lost Internet Popup Presenter");
  static constexpr AnsweringRoute<bool> ConnectionLostInternetClosablePopupPresenter =
      AnsweringRoute<bool>::Popup("Connection Lost Internet Closable Popup Presenter");
  // SceneTransitionService opens it over the loading popup when neither the new scene nor the
  // earlier one could be shown, with its text under NavigationParams::ErrorMessage. It is a plain
  // Route, so the bool that the service waits for there does not come from an answer type.
  static constexpr Route ErrorPopup = Route::Popup("Error Popup");
  static constexpr Route ProfilePopup = Route::Popup("Profile Popup");
  static constexpr Route ProfileRewardStatusPopup = Route::Popup("Profile Reward Status Popup");
  static constexpr Route ProfileWelcomePopup = Route::Popup("Profile Welcome Popup");
  static constexpr Route ProfileTutorialNamePopup = Route::Popup("Profile Tutorial Name Popup");
  static constexpr Route ProfileTutorialTabsPopup = Route::Popup("Profile Tutorial Tabs Popup");
  static constexpr Route TournamentWelcomePopup = Route::Popup("TournamentWelcomePopup");
  // The tournament paths are written without spaces, and this one has Tournaments where the
  // constant has Tournament. Changing a path changes the id for binding and opening alike, but a
  // copy of the text kept anywhere else would no longer match.
  static constexpr Route TournamentMainPopup = Route::Popup("TournamentsMainPopup");
  static constexpr Route TournamentWinPopupFrame = Route::Popup("TournamentWinPopupFrame");
  static constexpr Route TournamentEndPopup = Route::Popup("TournamentsEndPopup");
  static constexpr Route TournamentStreakSavedPopup = Route::Popup("TournamentStreakSavedPopup");
};

}  // namespace game

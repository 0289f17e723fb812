/*
 * Decides when a tutorial of the lobby may start. Initialize registers a reaction for each action
 * with the lobby's action service; most go through Register, which checks the tutorial manager and
 * an optional rule before it plays. The play button and the daily missions have methods of their
 * own, because they also wait for something or have more to do afterwards. The tutorials
 * themselves are played by the context's LobbyTutorialPresenter.
 */
#include "game/lobby/Lobby/Feature/Tutorials/LobbyTutorialTriggers.h"

#include "engine/core/Waits.h"
#include "game/events/DailyMissionOfferModule/Infrastructure/IDailyMissionOfferSectionLobbyPresenter.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

void LobbyTutorialTriggers::Initialize(ILobbyContext& lobbyContext) {
  // Set before the registrations, because the reactions use it without a check.
  _lobbyContext = &lobbyContext;
  _lobbyActionService.RegisterActionReaction<TryShowPlayButtonTutorialAction>(
      [this](auto, auto token) { return TryShowPlayButtonTutorial(token); });
  Register<TryShowProfileTutorialAction>(TutorialType::Profile, [this] {
    // Counts completed levels only: with an open level of 10, ten levels must be completed.
    return _levelProgressManager.CompletedLevels() >= _gameplaySettings->ProfileOpenLevel();
  });
  Register<TryShowMultiplayerWelcomeTutorialAction>(TutorialType::MultiplayerTapButton, [this] {
    return _multiplayerFeatureStatus.IsFeatureEnabled() &&
           _levelProgressManager.CompletedLevels() + 1 >= _multiplayerFeatureStatus.FeatureLevel();
  });
  _lobbyActionService.RegisterActionReaction<TryShowDailyMissionOfferAction>(
      [this](auto, auto token) { return TryShowDailyMissions(token); });
  // No rule from here on: for these it is enough that the tutorial manager calls the tutorial
  // active.
  Register<TryShowDailyChallengeOfferAction>(TutorialType::DailyChallengeOfferLobby);
  Register<TryShowStoryEventOfferAction>(TutorialType::StoryEventOfferLobby);
  Register<TryShowHolidayStoryEventOfferAction>(TutorialType::HolidayStoryEventOfferLobby);
  Register<TryShowTournamentWelcomeTutorialAction>(TutorialType::WelcomeToTournament);
  Register<TryShowTournamentFirstEntryTutorialAction>(TutorialType::TournamentFirstEntry);
}

template <class Action>
void LobbyTutorialTriggers::Register(TutorialType tutorialType, std::function<bool()> rule) {
  // The rule is copied into the reaction and evaluated at each action, so it sees the progress of
  // that moment and not that of Initialize.
  _lobbyActionService.RegisterActionReaction<Action>([this, tutorialType, rule](auto, auto token) {
    // An empty std::function would throw if called, so it is tested first. When the tutorial isn't
    // due, the action gets a finished task and can go on.
    if (!_tutorialManager.IsTutorialActive(tutorialType) || (rule && !rule())) return CompletedTask();
    return _lobbyContext->LobbyTutorialPresenter().PlayTutorial(tutorialType, token);
  });
}

Task<> LobbyTutorialTriggers::TryShowPlayButtonTutorial(CancellationToken token) {
  const int completedLevels = _levelProgressManager.CompletedLevels();
  // Only one or two completed levels qualify: with 0 or with 3 nothing happens.
  if (!_tutorialStartLevelBehavior.IsActive() || completedLevels < 1 || completedLevels > 2) co_return;
  const bool isFirst = completedLevels == 1;
  const TutorialType type = isFirst ? TutorialType::AutoPlayTapButton : TutorialType::AutoPlayTapButtonTimeout;
  if (!_tutorialManager.IsTutorialActive(type)) co_return;
  // Quiet keeps a cancel from leaving the method here, so that the check of the button below is
  // still reached.
  co_await engine::Quiet(engine::Delay(isFirst ? 1 : 5, token));  // a tap on the button ends both waits
  co_await engine::Quiet(_navigation.UntilLobbyIsFree(token));
  // A player who pressed the button during the waits has done what the tutorial would teach, so it
  // is completed with its reward. This has to come before ThrowIfCancelled, which may leave the
  // method.
  if (_lobbyContext->LobbyPlayButtonPresenter().State() == PlayButtonState::Pressed)
    _tutorialManager.CompleteTutorialAndGiveReward(type);
  engine::ThrowIfCancelled(token);
  // Not awaited, unlike the other tutorials here: the action ends while the highlight is still
  // waiting for the player.
  _lobbyContext->LobbyTutorialPresenter().PlayTutorial(type, token).Forget();
}

Task<> LobbyTutorialTriggers::TryShowDailyMissions(CancellationToken token) {
  // Only the tutorial depends on this check. The wait for the gift below follows either way, and
  // after the tutorial if there is one.
  if (_tutorialManager.IsTutorialActive(TutorialType::DailyMissionOffer))
    co_await _lobbyContext->LobbyTutorialPresenter().PlayTutorial(TutorialType::DailyMissionOffer, token);
  const auto missions =
      _lobbyContext->JourneyOffersPresenter().GetOfferPresenter<IDailyMissionOfferSectionLobbyPresenter>(
          OfferNames::DailyMissionOffer);
  // Without a presenter for this offer there is nothing to wait for, and the action ends.
  if (missions) co_await missions->WaitForGift(token);
}

// Tied to OfferState::Active, while the daily challenge below asks for Ready, so the two can't be
// merged without passing the state along.
DailyMissionTutorialActivationCondition::DailyMissionTutorialActivationCondition(IOfferManager& offerManager)
    : OfferTutorialActivationCondition(offerManager, TutorialType::DailyMissionOffer, OfferNames::DailyMissionOffer,
                                       OfferState::Active) {}
DailyChallengeTutorialActivationCondition::DailyChallengeTutorialActivationCondition(IOfferManager& offerManager)
    : OfferTutorialActivationCondition(offerManager, TutorialType::DailyChallengeOfferLobby,
                                       OfferNames::DailyChallengeOffer, OfferState::Ready) {}

}  // namespace game

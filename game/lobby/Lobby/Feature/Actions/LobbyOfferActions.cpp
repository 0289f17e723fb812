#include "game/lobby/Lobby/Feature/Actions/LobbyOfferActions.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/AtMost.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

void LobbyOfferActions::RegisterActions() {
  RegisterStoryEvent<TryStartStoryEventOfferAction, TryEndStoryEventOfferAction, TryShowStoryEventOfferAction>(
      _storyEvent, _storyEventOfferService, StoryEventType::Story, TutorialType::StoryEventOfferLobby);
  RegisterStoryEvent<TryStartHolidayStoryEventOfferAction, TryEndHolidayStoryEventOfferAction,
                     TryShowHolidayStoryEventOfferAction>(_holidayStoryEvent, _holidayStoryEventOfferService,
                                                          StoryEventType::Holiday,
                                                          TutorialType::HolidayStoryEventOfferLobby);
  ILobbyActionService& service = _lobbyActionService;
  service.RegisterActionReaction<TryOpenHolidayEventOfferAction>(
      [this](auto, auto token) { return OpenHolidayOffer(token); });
  service.RegisterActionReaction<TryStartWelcomeTournamentOfferTutorialAction>([this](auto, auto token) {
    return IntroduceTournament(TutorialType::WelcomeToTournament, TryShowTournamentWelcomeTutorialAction(), token);
  });
  service.RegisterActionReaction<TryStartFirstEntryTournamentOfferTutorialAction>([this](auto, auto token) {
    return IntroduceTournament(TutorialType::TournamentFirstEntry, TryShowTournamentFirstEntryTutorialAction(), token);
  });
  service.RegisterActionReaction<TryEndTournamentOfferAction>(
      [this](auto, auto token) { return EndTournament(token); });
}

template <class Start, class End, class Introduce>
void LobbyOfferActions::RegisterStoryEvent(IBaseStoryEventService& event, IBaseStoryEventOfferService& service,
                                           StoryEventType type, TutorialType tutorial) {
  _lobbyActionService.RegisterActionReaction<Start>([this, &event, &service, type, tutorial](auto, auto token) {
    return StartStoryEvent(event, service, type, tutorial, Introduce(), token);
  });
  _lobbyActionService.RegisterActionReaction<End>([&service, type](auto, auto token) {
    const auto end = [](Task<bool> ending) -> Task<> { co_await ending; };
    return end(service.TryEndStoryEventIfFinished(type, token));
  });
}

// An introduction that was cut short comes again at the next visit.
Task<> LobbyOfferActions::StartStoryEvent(IBaseStoryEventService& event, IBaseStoryEventOfferService& service,
                                          StoryEventType type, TutorialType tutorial, LobbyAction introduce,
                                          CancellationToken token) {
  const bool isTutorialDue = _tutorialManager.IsTutorialActive(tutorial);
  co_await service.TryStartStoryEventIfReady(!isTutorialDue, type, token);
  const bool isRunning =
      service.State().Value() == OfferState::Ready && event.State().Value() == StoryEventState::EventInProgress;
  if (isRunning && isTutorialDue) co_await _lobbyActionService.ExecuteActionReactionAsync(introduce, token);
}

Task<> LobbyOfferActions::OpenHolidayOffer(CancellationToken token) {
  if (!_tutorialService.IsTutorialCompleted(TutorialType::HolidayStoryEventAlbum) ||
      _offerManager.GetOfferState(OfferNames::HolidayOffer) != OfferState::Ready)
    return CompletedTask();
  const int64_t elapsed = _clock.UnixNow() - _holidayEventOfferService.LastOfferShownDate();
  if (elapsed < _holidayEventOfferService.OfferDisplayCooldown()) return CompletedTask();
  return _holidayEventOfferService.TryOpenOffer(OpenOfferReason::Auto, std::move(token));
}

// The welcome may come before the tournament, the first entry needs one that runs.
Task<> LobbyOfferActions::IntroduceTournament(TutorialType tutorial, LobbyAction introduce, CancellationToken token) {
  const bool isOpen = _tournament.State() == EventState::Active ||
                      (_tournament.State() == EventState::Waiting && tutorial == TutorialType::WelcomeToTournament);
  if (_offerManager.GetOfferState(OfferNames::TournamentOffer) != OfferState::Active || !_tournament.Initialized() ||
      !isOpen || !_tutorialManager.IsTutorialActive(tutorial))
    return CompletedTask();
  return _lobbyActionService.ExecuteActionReactionAsync(std::move(introduce), std::move(token));
}

Task<> LobbyOfferActions::EndTournament(CancellationToken token) {
  constexpr double kPatienceInSec = 5;
  if (_offerManager.GetOfferState(OfferNames::TournamentOffer) != OfferState::Active ||
      _tournament.State() != EventState::WaitingToEnd)
    co_return;
  co_await AtMost(kPatienceInSec, _tournamentEnd.TryRunRewardGiveSequence(token), token);
  if (_tournamentEnd.IsExecuting()) co_await engine::While([this] { return _tournamentEnd.IsExecuting(); }, token);
}

}  // namespace game

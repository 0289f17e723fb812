#include "game/lobby/Lobby/Feature/Tutorials/WidgetTutorials.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/InputExtensions.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

std::vector<std::string> LobbyDailyMissionOfferTutorialPresenter::GetTutorialStepsNames() {
  return {"034_daily goals welcome", "035_daily goals tap", "035a_daily goals \u0430rrow"};  // reports know this letter
}
std::vector<BaseTutorialPresenter::Step> LobbyDailyMissionOfferTutorialPresenter::GetTutorialSteps() {
  return {[this](auto token) { return ShowPopup(_navigation, NavigationRoutes::DailyMissionWelcomePopup, {}, token); },
          [this](auto token) { return FoldOut(token); }, [this](auto token) { return FoldIn(token); }};
}

Task<> LobbyDailyMissionOfferTutorialPresenter::InitializeTutorial(CancellationToken token) {
  BlockInput();
  using Names = LobbyTutorialItemNames;
  _missions = co_await Create<IInteractableTutorialItem>(Names::HighlightDailyMissionOfferLobbyV2TutorialItem, token);
  _foldButton =
      co_await Create<IInteractableTutorialItem>(Names::HighlightDailyMissionCornerButtonLobbyV2TutorialItem, token);
  _widget = Lobby().JourneyOffersPresenter().GetOfferPresenter<IDailyMissionOfferSectionLobbyPresenter>(
      OfferNames::DailyMissionOffer);
  if (!_widget) throw std::runtime_error("The lobby shows no missions");
  _widget->BlockInput(true);
}

Task<> LobbyDailyMissionOfferTutorialPresenter::FoldOut(CancellationToken token) {
  _missions->SetTarget(_widget->TutorialOutlineTransform()->WorldPosition());
  co_await _missions->ShowAndWaitForInteract(token);
  UnblockInput();
  co_await _widget->HandleFoldInOutTutorialAsync(token);
}

Task<> LobbyDailyMissionOfferTutorialPresenter::FoldIn(CancellationToken token) {
  _foldButton->SetTarget(_widget->FoldInOutButton()->WorldPosition());
  co_await _foldButton->ShowAndWaitForInteract(token);
  co_await _widget->HandleFoldInOutTutorialAsync(token);
}

void LobbyDailyMissionOfferTutorialPresenter::Dispose() {
  BaseLobbyTutorial::Dispose();
  if (const auto widget = std::exchange(_widget, nullptr)) widget->BlockInput(false);
}

std::vector<BaseTutorialPresenter::Step> LobbyDailyChallengeOfferTutorialPresenter::GetTutorialSteps() {
  return {
      [this](auto token) { return ShowPopup(_navigation, NavigationRoutes::DailyChallengeWelcomePopup, {}, token); },
      [this](auto token) { return UnlockWidgetAndHighlight(token); }};
}

Task<> LobbyDailyChallengeOfferTutorialPresenter::InitializeTutorial(CancellationToken token) {
  BlockInput();
  _highlight = co_await Create<IHighlightObjectTutorialItem>(
      LobbyTutorialItemNames::HighlightOfferSectionLobbyV1TutorialItem, token);
}

Task<> LobbyDailyChallengeOfferTutorialPresenter::UnlockWidgetAndHighlight(CancellationToken token) {
  const IJourneyOffersPresenter& offers = Lobby().JourneyOffersPresenter();
  const Ref<SceneObject> container = offers.GetOfferContainer(OfferNames::DailyChallengeOffer);
  _highlight->SetTarget(container->GetRect().WorldPosition());
  _highlight->AdjustScale(container->GetRect());
  const auto widget = offers.GetOfferPresenter<IDailyChallengeWidgetPresenter>(OfferNames::DailyChallengeOffer);
  co_await widget->UnlockOfferAsync(token);
  engine::ThrowIfCancelled(token);
  widget->OverrideNotificationSorting(true);
  const ActionDisposable sorting([widget] { widget->OverrideNotificationSorting(false); });
  UnblockInput();
  co_await ShowDuring(NextPress(token), token, _highlight);
}

std::vector<BaseTutorialPresenter::Step> BaseStoryEventOfferTutorial::GetTutorialSteps() {
  return {[this](auto token) { return ShowPopup(_navigation, _welcomePopup, NavigationOptions().KeepMemory(), token); },
          [this](auto token) { return HighlightWidget(token); }};
}

Task<> BaseStoryEventOfferTutorial::InitializeTutorial(CancellationToken) {
  const auto event = _storyEventService.ActiveStoryEvent();
  if (event)
    _highlight = _groups.GetGroup(event->remoteResourcesGroup)
                     .InstantiatePreloadedGameObject<HighlightObjectTutorialItem>("LobbyV2WidgetHighlightTutorialItem",
                                                                                  Container());
  if (!_highlight) throw std::runtime_error("The event has no highlight for its widget");
  return CompletedTask();
}

Task<> BaseStoryEventOfferTutorial::HighlightWidget(CancellationToken token) {
  co_await Lobby().LobbyEventWidgetsPresenter().ScrollToWidgetSmoothAsync(_offerName, 0.1f, token);
  const Ref<SceneObject> container = Lobby().JourneyOffersPresenter().GetOfferContainer(_offerName);
  _highlight->SetTarget(container->GetRect().WorldPosition());
  _highlight->AdjustScale(container->GetRect());
  co_await ShowDuring(NextPress(token), token, _highlight);
}

void BaseStoryEventOfferTutorial::Dispose() {
  BaseLobbyTutorial::Dispose();
  if (_highlight) _highlight->Dispose();
}

LobbyStoryEventOfferTutorialPresenter::LobbyStoryEventOfferTutorialPresenter(std::shared_ptr<TutorialServices> services,
                                                                             INavigation& navigation,
                                                                             IStoryEventService& storyEventService,
                                                                             IRemoteResourcesGroupProvider& groups)
    : BaseStoryEventOfferTutorial(std::move(services), navigation, storyEventService, groups,
                                  TutorialType::StoryEventOfferLobby, NavigationRoutes::StoryEventWelcomePopup,
                                  OfferNames::StoryEventOffer,
                                  {"130_tutorial story unlocked", "131_tutorial story unlocked widget"}) {}

LobbyV2HolidayStoryEventOfferTutorialPresenter::LobbyV2HolidayStoryEventOfferTutorialPresenter(
    std::shared_ptr<TutorialServices> services, INavigation& navigation, IHolidayStoryEventService& storyEventService,
    IRemoteResourcesGroupProvider& groups)
    : BaseStoryEventOfferTutorial(std::move(services), navigation, storyEventService, groups,
                                  TutorialType::HolidayStoryEventOfferLobby,
                                  NavigationRoutes::HolidayStoryEventWelcomePopup, OfferNames::HolidayStoryEventOffer,
                                  {"190_tutorial story unlocked", "191_tutorial story unlocked widget"}) {}

// A lesson about a card that could not be made is left for another visit.
static std::shared_ptr<ITournamentWidgetPresenter> FindTournamentWidget(const ILobbyContext& lobby) {
  auto widget =
      lobby.JourneyOffersPresenter().GetOfferPresenter<ITournamentWidgetPresenter>(OfferNames::TournamentOffer);
  if (!widget) throw std::runtime_error("The lobby shows no tournament");
  return widget;
}

Task<> LobbyTournamentWelcomeTutorialPresenter::InitializeTutorial(CancellationToken) {
  _widget = FindTournamentWidget(Lobby());
  return CompletedTask();
}

std::vector<BaseTutorialPresenter::Step> LobbyTournamentWelcomeTutorialPresenter::GetTutorialSteps() {
  return {[this](auto token) {
            return ShowPopup(_navigation, NavigationRoutes::TournamentWelcomePopup, NavigationOptions().KeepMemory(),
                             token);
          },
          [this](auto token) {
            Lobby()
                .LobbyEventWidgetsPresenter()
                .ScrollToWidgetSmoothAsync(OfferNames::TournamentOffer, 0.1f, token)
                .Forget();
            return _widget->UnlockOfferAsync(token);
          }};
}

std::vector<BaseTutorialPresenter::Step> LobbyTournamentFirstEntryTutorialPresenter::GetTutorialSteps() {
  return {[this](auto token) { return HighlightWidget(token); }};
}

Task<> LobbyTournamentFirstEntryTutorialPresenter::InitializeTutorial(CancellationToken token) {
  _widget = FindTournamentWidget(Lobby());
  _highlight = co_await Create<IHighlightObjectTutorialItem>(
      LobbyTutorialItemNames::HighlightOfferSectionLobbyV1WithHeaderTutorialItem, token);
  _tapArea = co_await Create<IInteractableTutorialItem>(TutorialItemNames::InteractableTutorialItem, token);
}

Task<> LobbyTournamentFirstEntryTutorialPresenter::HighlightWidget(CancellationToken token) {
  BlockInput();
  const std::string offer = OfferNames::TournamentOffer;
  co_await Lobby().LobbyEventWidgetsPresenter().ScrollToWidgetSmoothAsync(offer, 0.1f, token);
  co_await engine::Delay(0.1, token);
  engine::Rect& view = Lobby().JourneyOffersPresenter().GetOfferContainer(offer)->GetRect();
  _highlight->SetTarget(view.WorldPosition());
  _highlight->AdjustScale(view);
  _tapArea->SetTarget(_widget->HeaderTransformPosition());
  _highlight->Show(token);
  co_await _tapArea->ShowAndWaitForInteract(view, token);
  _widget->SimulateButtonClick();
  UnblockInput();
}

}  // namespace game

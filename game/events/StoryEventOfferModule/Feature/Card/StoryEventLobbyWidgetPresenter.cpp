/*
 * Brings an event's card into the lobby and takes it away as the offer's state changes. Ready
 * shows the place and starts loading the widget, Active hides the place and drops the widget, and
 * other states change nothing. A loaded widget gets its texts, a countdown listener and a tap
 * handler, which opens the album. Loading is asynchronous, so dropping the card also cancels a
 * load that is still under way.
 */
#include "game/events/StoryEventOfferModule/Feature/Card/StoryEventLobbyWidgetPresenter.h"

#include <fmt/format.h>

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/GameCommon/Infrastructure/TimerFormatterExtensions.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"

namespace game {

void BaseStoryEventLobbyWidgetPresenter::Initialize() {
  UntilDisposed(Service().State().AddListener([this](OfferState) { Update(); }));
}

void BaseStoryEventLobbyWidgetPresenter::Update() {
  const OfferState state = Service().State().Value();
  if (state == OfferState::Ready) {
    View()->Owner().SetActive(true);
    // Set from the start of a load until the card is dropped, not just while loading, so a
    // repeated Ready does not create a second widget.
    if (_loading) return;
    _loading.emplace();
    LoadWidget(_loading->get_token()).Forget();
  } else if (state == OfferState::Active) {
    View()->Owner().SetActive(false);
    DropWidget();
  }
}

// The load is cancelled first, so it cannot bring a widget after this. Then the listeners go, and
// ReleaseView runs while the widget still exists.
void BaseStoryEventLobbyWidgetPresenter::DropWidget() {
  CancelAndDispose(_loading);
  _timeLeft.Unsubscribe();
  _taps.Unsubscribe();
  if (!_widget) return;
  ReleaseView();
  _widget->Owner().Destroy();
  _widget = nullptr;
}

Task<> BaseStoryEventLobbyWidgetPresenter::LoadWidget(CancellationToken token) {
  const auto event = _event.ActiveStoryEvent();
  if (!event) co_return;
  const std::string name = StoryEventRemoteResourceNames::LobbyV2Widget;
  IRemoteResourcesGroup& group = _services.groups.GetGroup(event->remoteResourcesGroup);
  if (!group.IsAssetPreloaded(name)) co_await group.PreloadAssetAsync<SceneObject>(name, token);
  // The card may have been dropped during the wait; stopping here keeps a late widget out of a
  // hidden place.
  engine::ThrowIfCancelled(token);
  _widget = group.InstantiatePreloadedGameObject<StoryEventWidgetView>(name, View()->Transform());
  if (_widget) InitializeView(*_widget);
}

void BaseStoryEventLobbyWidgetPresenter::InitializeView(StoryEventWidgetView& widget) {
  const auto event = _event.ActiveStoryEvent();
  widget.localizationComponent->Localize(_services.l12);
  // Read once for each loaded widget, while the time left keeps updating. With 3 of 12 levels won
  // the text is 3/12 and the slider 0.25; an album without levels gives 0 instead of a division by
  // zero.
  const int won = event->LevelsCompleted(), total = event->TotalLevels();
  if (widget.progressText) widget.progressText->SetText(fmt::format("{}/{}", won, total));
  if (widget.progressSlider)
    widget.progressSlider->SetValue(total < 1 ? 0 : static_cast<float>(won) / static_cast<float>(total));
  _timeLeft = event->timeLeft->AddListener([this](int64_t seconds) {
    if (_widget) _widget->timeLeftText->SetText(ToShortTimeFormat(seconds, _services.l12));
  });
  _taps = widget.openButton->Clicked.Subscribe([this] { Open(PresenterCancellationToken()).Forget(); });
}

Task<> BaseStoryEventLobbyWidgetPresenter::Open(CancellationToken token) {
  // A tap that does not get the turn ends here, before any sound or popup.
  const Turn turn(_isOpening);
  if (!turn) co_return;
  _services.feedback.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  // An event that is over is ended instead of opened. The same check follows the album, since the
  // event may have finished in the meantime.
  const bool hasEnded = co_await Service().TryEndStoryEventIfFinished(_type, token);
  if (hasEnded) co_return;
  co_await Service().OpenAlbum(_type, token);
  co_await Service().TryEndStoryEventIfFinished(_type, token);
}

void BaseStoryEventLobbyWidgetPresenter::Dispose() {
  BaseOfferPresenter::Dispose();
  CancelAndDispose(_loading);
  _timeLeft.Unsubscribe();
  _taps.Unsubscribe();
  // Called even if no widget was loaded, unlike in DropWidget, so overrides must allow for that.
  ReleaseView();
}

}  // namespace game

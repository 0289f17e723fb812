#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventOfferModule/Feature/Card/StoryEventCardViews.h"
#include "game/events/StoryEventOfferModule/Infrastructure/IStoryEventOfferService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"

namespace game {

// What the cards of all events need of the game.
struct StoryEventCardServices {
  IL12& l12;
  IRemoteResourcesGroupProvider& groups;
  IPopupFeedback& feedback;
};

// The way from the lobby to an event's album, or to its end. It is there while the event runs.
class BaseStoryEventLobbyWidgetPresenter
    : public BaseOfferPresenter<StoryEventWidgetContainerView, IBaseStoryEventOfferService> {
 public:
  void Dispose() override;

 protected:
  BaseStoryEventLobbyWidgetPresenter(StoryEventCardServices& services, IBaseStoryEventService& event,
                                     StoryEventType type)
      : _services(services), _event(event), _type(type) {}

  void Initialize() override;
  // Fills a new card.
  virtual void InitializeView(StoryEventWidgetView& widget);
  // Before a card goes.
  virtual void ReleaseView() {}

  const Ref<StoryEventWidgetView>& Widget() const { return _widget; }
  StoryEventCardServices& Services() const { return _services; }

 private:
  void Update();
  void DropWidget();
  Task<> LoadWidget(CancellationToken token);
  Task<> Open(CancellationToken token);

  StoryEventCardServices& _services;
  IBaseStoryEventService& _event;
  const StoryEventType _type;

  Ref<StoryEventWidgetView> _widget;
  std::optional<CancellationTokenSource> _loading;  // while a card is there or on its way
  Subscription _timeLeft, _taps;
  bool _isOpening = false;
};

class StoryEventLobbyWidgetPresenter final : public BaseStoryEventLobbyWidgetPresenter {
 public:
  StoryEventLobbyWidgetPresenter(StoryEventCardServices& services, IStoryEventService& event)
      : BaseStoryEventLobbyWidgetPresenter(services, event, StoryEventType::Story) {}
};

}  // namespace game

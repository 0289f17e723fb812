#pragma once

#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"

namespace game {

// The basket in the lobby, which comes with the event, and the place for it.
struct HolidayEventOfferWidgetView final : Component {
  void Bind(Fields& fields) override {
    fields("button", button)("timerText", timerText)("localizationComponent", localizationComponent);
  }

  Ref<engine::Button> button;
  Ref<engine::Text> timerText;
  Ref<LocalizationTextComponent> localizationComponent;
  static inline const ComponentClass<HolidayEventOfferWidgetView> registered;
};
struct HolidayEventWidgetContainerView final : BaseOfferView {
  static inline const ComponentClass<HolidayEventWidgetContainerView> registered;
};

// Shows the basket of the moment with its time left; a tap opens it.
class HolidayEventOfferLobbyWidgetPresenter final
    : public BaseOfferPresenter<HolidayEventWidgetContainerView, IHolidayEventOfferService> {
 public:
  HolidayEventOfferLobbyWidgetPresenter(IRemoteResourcesGroupProvider& groups, ITimeProviderSwitcher& clock, IL12& l12,
                                        IPopupFeedback& feedback)
      : _groups(groups), _clock(clock), _l12(l12), _feedback(feedback) {}

  void Dispose() override;

 protected:
  void Initialize() override;

 private:
  void Show(std::shared_ptr<IHolidayOffer> offer);
  void DropWidget();
  Task<> RunTimer(std::shared_ptr<IHolidayOffer> offer, CancellationToken token);
  Task<> Open(CancellationToken token);

  IRemoteResourcesGroupProvider& _groups;
  ITimeProviderSwitcher& _clock;
  IL12& _l12;
  IPopupFeedback& _feedback;
  Ref<HolidayEventOfferWidgetView> _widget;
  CancellationTokenSource _timer;
  Subscription _taps;
  bool _isOpening = false;
};

}  // namespace game

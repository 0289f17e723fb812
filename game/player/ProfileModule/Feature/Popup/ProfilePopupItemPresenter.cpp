#include "game/player/ProfileModule/Feature/Popup/ProfilePopupItemPresenter.h"

#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"

namespace game {

ProfilePopupItemPresenter::ProfilePopupItemPresenter(ProfileItemServices& services, std::shared_ptr<ProfileModel> model,
                                                     Ref<ProfileItemView> view, Ref<ProfileTooltipView> tooltip,
                                                     CancellationToken token)
    : _services(services), _model(std::move(model)), _view(view), _tooltip(tooltip), _token(std::move(token)) {
  UpdateState();
  _subscriptions.push_back(_view->itemButton->Clicked.Subscribe([this] { Select(); }));
  for (const auto& component : {_view->adsComponent, _view->purchaseComponent})
    _subscriptions.push_back(component->button->Clicked.Subscribe([this] { Claim().Forget(); }));
  _subscriptions.push_back(_services.items.ItemUpdated.Subscribe([this](const std::string& itemId) {
    if (itemId != _model->Id() || !_view) return;  // an attempt may outlast the popup
    UpdateState();
    ItemUpdated.Raise(*this);
  }));
}

Ref<ProfileItemComponent> ProfilePopupItemPresenter::ClaimComponent() const {
  switch (_model->SourceType()) {
    case ProfileSourceType::Ads:
      return _view->adsComponent;
    case ProfileSourceType::Purchase:
      return _view->purchaseComponent;
    case ProfileSourceType::Gift:
      if (_model->ItemType() == ProfileItemType::Avatar) return nullptr;
      [[fallthrough]];
    default:
      return _view->progressComponent;
  }
}

void ProfilePopupItemPresenter::UpdateState() {
  _view->UpdateView(*_model);
  _view->noveltyComponent->SetActive(_model->IsNew());
  const Ref<ProfileItemComponent> claim = _model->IsItemReceived() ? nullptr : ClaimComponent();
  for (const auto& component : {_view->progressComponent, _view->adsComponent, _view->purchaseComponent})
    component->Owner().SetActive(component == claim);
  if (!claim) return;

  const bool isSold = _model->SourceType() == ProfileSourceType::Purchase;
  claim->text->SetText(isSold ? _services.purchases.Price(*_model) : _model->GetInfo().value_or(""));
  if (claim->slider) claim->slider->SetValue(_model->GetProgress());
  if (claim->button) claim->button->SetInteractable(!_isClaiming && (!isSold || _services.purchases.CanBuy(*_model)));
}

void ProfilePopupItemPresenter::Select() {
  _tooltip->Hide();
  if (!_model->IsItemReceived() && !_model->IsAvailableFromStart()) {
    _view->ClickOnLockedItem();
    ShowHint();
    TapOnLockedItem.Raise();
    return;
  }
  _view->SetSelected(true);
  if (_model->IsNew()) {
    _model->SetNewStatus(false);
    _view->noveltyComponent->SetActive(false);
    _services.service.SaveModel(*_model);
  }
  ItemSelected.Raise(*this);
}

void ProfilePopupItemPresenter::ShowHint() {
  const std::string hint = _services.service.GetItemTooltipInfoText(*_model).value_or("");
  if (hint.empty()) return;
  _tooltip->Initialize(ClaimComponent()->GetRect().WorldPosition(), hint,
                       _services.collection->GetSprite(_model->SourceType()));
}

Task<> ProfilePopupItemPresenter::Claim() {
  _tooltip->Hide();
  if (_model->IsItemReceived() || std::exchange(_isClaiming, true)) co_return;
  const ActionDisposable end([this] {
    _isClaiming = false;
    if (_view) UpdateState();
  });
  UpdateState();
  co_await _services.items.TryReceiveItem(_model, _token);
}

}  // namespace game

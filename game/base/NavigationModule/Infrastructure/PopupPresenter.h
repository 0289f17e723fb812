#pragma once

#include "game/base/NavigationModule/Infrastructure/IPopupsViewsSpawner.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"

namespace game {

// Gives a screen its view, which comes when it opens and goes when it closes. Popups stand on Popup, which also knows
// their manners.
template <class TPopupView>
class PopupPresenter : public NavigationRoutePresenter {
 protected:
  explicit PopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner) : _popupsViewsSpawner(popupsViewsSpawner) {}

  // The key of the view's template.
  virtual std::string PopupViewPrefabKey() const { return ""; }
  // Makes the view; for those whose template comes from elsewhere.
  virtual Task<Ref<TPopupView>> SpawnView() {
    return _popupsViewsSpawner.InstantiatePopupAtTop<TPopupView>(PopupViewPrefabKey(), PopupLayer());
  }
  virtual Task<> BeforeSpawn() { return CompletedTask(); }
  virtual void AfterSpawn() {}

  // An override awaits this first; then the view is there.
  Task<> AfterInit() override {
    if (_popupView) co_return;
    co_await BeforeSpawn();
    if (IsClosing()) throw engine::OperationCanceledException();  // somebody closed it before it was there
    _popupView = co_await SpawnView();
    if (IsClosing()) throw engine::OperationCanceledException();
    AfterSpawn();
  }
  Task<> OnClose() override {
    if (_popupView) _popupView->Owner().Destroy();
    return CompletedTask();
  }

  const Ref<TPopupView>& PopupView() const { return _popupView; }
  IPopupsViewsSpawner& PopupsViewsSpawner() const { return _popupsViewsSpawner; }

 private:
  IPopupsViewsSpawner& _popupsViewsSpawner;
  Ref<TPopupView> _popupView;
};

}  // namespace game

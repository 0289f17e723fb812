#pragma once

#include "game/base/NavigationModule/Infrastructure/IPopupsViewsSpawner.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"

namespace game {

template <class TPopupView, class TViewEntity = void>
class PopupPresenter;

// Base of the logic of a popup: its view comes when it opens, and goes when it closes.
template <class TPopupView>
class PopupPresenter<TPopupView, void> : public NavigationRoutePresenter {
 protected:
  explicit PopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner) : _popupsViewsSpawner(popupsViewsSpawner) {}

  // The key of the view's template.
  virtual std::string PopupViewPrefabKey() const = 0;
  virtual engine::Task<> BeforeSpawn() { return engine::CompletedTask(); }
  virtual void AfterSpawn() {}

  // An override awaits this first; then the view is there.
  engine::Task<> AfterInit() override {
    if (_popupView) {
      ShowEntity();
      co_return;
    }
    co_await BeforeSpawn();
    _popupView = co_await _popupsViewsSpawner.InstantiatePopupAtTop<TPopupView>(PopupViewPrefabKey(), PopupLayer());
    if (IsClosing()) throw engine::OperationCanceledException();  // somebody closed it before it was there
    ShowEntity();
    AfterSpawn();
  }
  engine::Task<> OnClose() override {
    if (_popupView) _popupView->Owner().Destroy();
    return engine::CompletedTask();
  }

  const engine::Ref<TPopupView>& PopupView() const { return _popupView; }

 private:
  virtual void ShowEntity() {}

  IPopupsViewsSpawner& _popupsViewsSpawner;
  engine::Ref<TPopupView> _popupView;
};

// The same for a view that shows an entity (see IView).
template <class TPopupView, class TViewEntity>
class PopupPresenter : public PopupPresenter<TPopupView> {
 protected:
  using PopupPresenter<TPopupView>::PopupPresenter;

  virtual TViewEntity GetViewEntity() const = 0;

 private:
  void ShowEntity() final { this->PopupView()->SetViewEntity(GetViewEntity()); }
};

}  // namespace game

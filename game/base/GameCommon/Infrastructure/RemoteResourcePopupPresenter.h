#pragma once

#include "game/base/NavigationModule/Infrastructure/IPopupsViewsSpawner.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutePresenter.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"

namespace game {

// Base of popups whose view comes with a downloaded asset group, which its owner has preloaded.
template <class TPopupView>
class RemoteResourcePopupPresenter : public NavigationRoutePresenter {
 protected:
  RemoteResourcePopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner,
                               IRemoteResourcesGroupProvider& remoteResourcesGroupProvider)
      : _popupsViewsSpawner(popupsViewsSpawner), _remoteResourcesGroupProvider(remoteResourcesGroupProvider) {}

  virtual std::string RemoteResourcesGroup() const = 0;
  // The name of the view's template in the group.
  virtual std::string RemoteResourceName() const = 0;
  virtual engine::Task<> BeforeSpawn() { return engine::CompletedTask(); }
  virtual void AfterSpawn() {}

  engine::Task<> AfterInit() override {
    if (_popupView) co_return;
    co_await BeforeSpawn();
    if (IsClosing()) throw engine::OperationCanceledException();  // somebody closed it before it was there
    const IRemoteResourcesGroup& group = _remoteResourcesGroupProvider.GetGroup(RemoteResourcesGroup());
    const auto prefab = group.GetPreloadedAsset<engine::SceneObject>(RemoteResourceName());
    _popupView = _popupsViewsSpawner.InstantiatePopupAtTop<TPopupView>(prefab, PopupLayer());
    AfterSpawn();
  }
  engine::Task<> OnClose() override {
    if (_popupView) _popupView->Owner().Destroy();
    return engine::CompletedTask();
  }

  const engine::Ref<TPopupView>& PopupView() const { return _popupView; }

 private:
  IPopupsViewsSpawner& _popupsViewsSpawner;
  IRemoteResourcesGroupProvider& _remoteResourcesGroupProvider;
  engine::Ref<TPopupView> _popupView;
};

}  // namespace game

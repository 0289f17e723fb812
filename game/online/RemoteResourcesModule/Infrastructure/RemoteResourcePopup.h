#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"

namespace game {

// Base of popups whose view comes with a downloaded asset group, which its owner has preloaded. Their style names the
// template in that group.
template <class View, class Answer = void>
class RemoteResourcePopup : public Popup<View, Answer> {
 protected:
  RemoteResourcePopup(PopupServices& services, IRemoteResourcesGroupProvider& remoteResourcesGroupProvider,
                      PopupStyle style)
      : Popup<View, Answer>(services, std::move(style)), _remoteResourcesGroupProvider(remoteResourcesGroupProvider) {}

  virtual std::string RemoteResourcesGroup() const = 0;

  Task<Ref<View>> SpawnView() override {
    const IRemoteResourcesGroup& group = _remoteResourcesGroupProvider.GetGroup(RemoteResourcesGroup());
    const auto prefab = group.GetPreloadedAsset<SceneObject>(this->Style().prefab);
    co_return this->PopupsViewsSpawner().template InstantiatePopupAtTop<View>(prefab, this->PopupLayer());
  }

 private:
  IRemoteResourcesGroupProvider& _remoteResourcesGroupProvider;
};

}  // namespace game

#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"
#include "game/play/Gameplay/Infrastructure/ILetterCollectibleFactory.h"

namespace game {

// Makes the items of the events that have some: today the pumpkins of Lantern Night.
class LetterCollectibleFactory final : public Object, public ILetterCollectibleFactory {
 public:
  LetterCollectibleFactory(IAssetProvider& assetProvider, IGameObjectFactory& gameObjectFactory,
                           IRemoteResourcesGroupProvider& remoteResourcesGroupProvider,
                           IHolidayStoryEventService& holidayEvent)
      : _assetProvider(assetProvider),
        _gameObjectFactory(gameObjectFactory),
        _remoteResourcesGroupProvider(remoteResourcesGroupProvider),
        _holidayEvent(holidayEvent) {}

  void Initialize() override { LoadDefaultItem().Forget(); }
  Ref<LetterCollectibleItemView> Create(LevelType levelType) override;

 private:
  Task<> LoadDefaultItem();

  IAssetProvider& _assetProvider;
  IGameObjectFactory& _gameObjectFactory;
  IRemoteResourcesGroupProvider& _remoteResourcesGroupProvider;
  IHolidayStoryEventService& _holidayEvent;
  Asset<LetterCollectibleItemView> _defaultItem;
};

}  // namespace game

#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/LevelsModule/Feature/Pictures/JourneyNextPictureIdsProvider.h"
#include "game/levels/LevelsModule/Feature/Pictures/PictureSpriteProvider.h"
#include "game/online/RemoteResourcesModule/Infrastructure/IRemoteResourcesGroup.h"

namespace game {

// Keeps the pictures of the next levels downloaded and loaded, from the first lobby on.
class PictureSpriteLoader final : public Object,
                                  public engine::IInitializable,
                                  public engine::IDisposable,
                                  public IGameStateObserver {
 public:
  PictureSpriteLoader(JourneyNextPictureIdsProvider& nextPictureIdsProvider, ILevelManager& levelManager,
                      ILevelProgressManager& levelProgressManager,
                      IRemoteResourcesGroupProvider& remoteResourcesGroupProvider, PictureSpriteProvider& pictures,
                      IL12& l12, IGlobalStateManager& globalStateManager)
      : _nextPictureIdsProvider(nextPictureIdsProvider),
        _levelManager(levelManager),
        _levelProgressManager(levelProgressManager),
        _remoteResourcesGroupProvider(remoteResourcesGroupProvider),
        _pictures(pictures),
        _l12(l12),
        _globalStateManager(globalStateManager) {}

  void Initialize() override;
  void Dispose() override;
  void OnGameStateChanged(GameState newState) override;

 private:
  // Loads what is needed now, and lets go of the rest.
  void RefreshState();
  // Without its files the level has no picture stage; nobody waits for it.
  Task<> Load(std::string pictureId, CancellationToken token);
  IRemoteResourcesGroup& GroupOf(const std::string& pictureId) const;

  JourneyNextPictureIdsProvider& _nextPictureIdsProvider;
  ILevelManager& _levelManager;
  ILevelProgressManager& _levelProgressManager;
  IRemoteResourcesGroupProvider& _remoteResourcesGroupProvider;
  PictureSpriteProvider& _pictures;
  IL12& _l12;
  IGlobalStateManager& _globalStateManager;
  // Each picture that is loaded or on its way; the source ends its loading.
  std::map<std::string, CancellationTokenSource> _loads;
  bool _wasInLobby = false;
  Subscription _states, _completions, _jumps, _languageChanges;
};

}  // namespace game

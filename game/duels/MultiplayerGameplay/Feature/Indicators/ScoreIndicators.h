#pragma once

#include "game/base/Core/Infrastructure/IAssetProvider.h"
#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IScoreIndicatorsQueue.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/ScoreIndicatorView.h"

namespace game {

// What a label says: "+15", "-5" or "x2".
std::string GetAdjustedAmount(const ScoreIndicatorData& indicator);

// Loads the labels' templates when the game starts, long before the first duel, and makes the labels.
class ScoreIndicatorFactory final : public Object, public engine::IInitializable {
 public:
  ScoreIndicatorFactory(IAssetProvider& assetProvider, IGameObjectFactory& gameObjectFactory)
      : _assetProvider(assetProvider), _gameObjectFactory(gameObjectFactory) {}

  void Initialize() override;
  Ref<ScoreIndicatorView> Create(ScoreIndicatorType type);

 private:
  Task<> Load(std::string key);

  IAssetProvider& _assetProvider;
  IGameObjectFactory& _gameObjectFactory;
  std::map<std::string, Asset<ScoreIndicatorView>> _prefabs;
};

class ScoreIndicatorsQueue final : public Object, public IScoreIndicatorsQueue {
 public:
  ScoreIndicatorsQueue(ScoreIndicatorFactory& factory, IMultimediaController& multimediaController)
      : _factory(factory), _multimediaController(multimediaController) {}

  Task<> EnqueueIndicatorAsync(std::vector<ScoreIndicatorRequest> requests, CancellationToken token) override;
  void Dispose() override { _pools.clear(); }

 private:
  // One that has been shown before, if there is any.
  Ref<ScoreIndicatorView> GetIndicator(ScoreIndicatorType type, const Ref<SceneObject>& parent);
  Task<> Show(Ref<ScoreIndicatorView> label, ScoreIndicatorData indicator, CancellationToken token);

  ScoreIndicatorFactory& _factory;
  IMultimediaController& _multimediaController;
  std::map<ScoreIndicatorType, std::vector<Ref<ScoreIndicatorView>>> _pools;
};

}  // namespace game

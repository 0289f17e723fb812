#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/duels/PassiveBoostersModule/Feature/PassiveBoosterContainer.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBoosterViewFactory.h"

namespace game {

class PassiveBoosterViewFactory final : public IPassiveBoosterViewFactory {
 public:
  PassiveBoosterViewFactory(Asset<PassiveBoosterContainer>& container, IGameObjectFactory& gameObjectFactory)
      : _container(container), _gameObjectFactory(gameObjectFactory) {}

  Ref<PassiveBoosterView> CreatePassiveBoosterView(PassiveBoosterType type) override {
    return Create(_container->passiveBoosterView, type);
  }
  Ref<PreviewPassiveBoosterView> CreatePreviewPassiveBoosterView(PassiveBoosterType type) override {
    return Create(_container->previewPassiveBoosterView, type);
  }

 private:
  template <class View>
  Ref<View> Create(const Asset<View>& prefab, PassiveBoosterType type);

  const Asset<PassiveBoosterContainer>& _container;
  IGameObjectFactory& _gameObjectFactory;
};

}  // namespace game

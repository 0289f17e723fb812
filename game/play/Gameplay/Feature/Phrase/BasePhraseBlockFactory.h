/*
 * Provides the common steps for phrase block views: create one from the template, have the derived
 * factory fill it, and return it.
 */
#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/play/Gameplay/Infrastructure/IPhraseBlockFactory.h"

namespace game {

// Makes views from a template and lets the derived factory fill them.
template <class View>
class BasePhraseBlockFactory : public IPhraseBlockFactory<View> {
 public:
  Ref<View> Create(const PhraseBlockModel& block, const PhraseLineModel& line) override {
    const Ref<View> view = _gameObjectFactory.CreateFromComponentOnPrefab(*_prefab);
    // Filled before it is returned, so callers of Create never get a view that the derived factory
    // hasn't set up.
    InitializePhraseBlock(*view, block, line);
    return view;
  }

 protected:
  BasePhraseBlockFactory(IGameObjectFactory& gameObjectFactory, const Asset<View>& prefab)
      : _gameObjectFactory(gameObjectFactory), _prefab(prefab) {}

  virtual void InitializePhraseBlock(View& view, const PhraseBlockModel& block, const PhraseLineModel& line) = 0;

 private:
  // Only referenced, so it must outlive this factory.
  IGameObjectFactory& _gameObjectFactory;
  const Asset<View> _prefab;
};

}  // namespace game

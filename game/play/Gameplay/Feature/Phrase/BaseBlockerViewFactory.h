#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/play/Gameplay/Feature/Phrase/BlockerViewAssetsResourceLoader.h"
#include "game/play/Gameplay/Feature/Phrase/IBlockerViewFactory.h"

namespace game {

// Makes the view of one kind of blocker from its template, as long as the blocker is there, and lets the derived
// factory fill it. `blocks` are those of the kind.
template <class View, class Block, PhraseBlockType type, auto blocks>
class BaseBlockerViewFactory : public IBlockerViewSpecificFactory {
 public:
  BaseBlockerViewFactory(const BlockerViewAssetsResourceLoader& assets, IGameObjectFactory& gameObjectFactory)
      : _assets(assets), _gameObjectFactory(gameObjectFactory) {}

  PhraseBlockType BlockerType() const final { return type; }

  bool CanCreate(const PhraseBlockModel& block, const SpecificPhraseBlocksModel& specificBlocks) const final {
    for (const BlockOnLetter<Block>& other : specificBlocks.*blocks)
      if (other.block == &block) return !IsDone(*other.block);
    return false;
  }

  Ref<BaseBlockerView> CreateBlocker(const PhraseBlockModel& block, const SpecificPhraseBlocksModel&) final {
    const Ref<BaseBlockerView> view = _gameObjectFactory.CreateFromComponentOnPrefab(_assets.GetBlockerPrefab(type));
    InitializeBlocker(dynamic_cast<View&>(*view), static_cast<const Block&>(block));
    return view;
  }

 protected:
  virtual bool IsDone(const Block& block) const = 0;
  virtual void InitializeBlocker(View& view, const Block& block) = 0;

 private:
  const BlockerViewAssetsResourceLoader& _assets;
  IGameObjectFactory& _gameObjectFactory;
};

}  // namespace game

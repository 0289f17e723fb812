/*
 * Picks the factory by the block's kind and asks it whether a view is needed before having one
 * made. The factories are not owned and must outlive this object.
 */
#pragma once

#include <map>

#include "game/play/Gameplay/Feature/Phrase/IBlockerViewFactory.h"

namespace game {

// Leaves each block to the factory for its kind; there is one for each kind of blocker.
class BlockerViewFactory final : public IBlockerViewFactory {
 public:
  explicit BlockerViewFactory(const std::vector<IBlockerViewSpecificFactory*>& factories) {
    // Refuses a second factory for a kind, so the order of the list can't decide which one is
    // used.
    for (IBlockerViewSpecificFactory* const factory : factories)
      if (!_factories.emplace(factory->BlockerType(), factory).second)
        throw std::invalid_argument("Two factories make the blocker " + ToStringValue(factory->BlockerType()));
  }

  Ref<BaseBlockerView> CreateBlocker(const PhraseBlockModel& block,
                                     const SpecificPhraseBlocksModel& specificBlocks) override {
    const auto factory = _factories.find(block.type);
    // Null means that the block needs no blocker view. CanCreate must come first: it finds the
    // block in the list of its kind, which the unchecked cast in CreateBlocker relies on.
    if (factory == _factories.end() || !factory->second->CanCreate(block, specificBlocks)) return nullptr;
    return factory->second->CreateBlocker(block, specificBlocks);
  }

 private:
  std::map<PhraseBlockType, IBlockerViewSpecificFactory*> _factories;
};

}  // namespace game

#pragma once

#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

// Makes the view of what lies on a letter; nothing where nothing does, or where its rule is met already.
class IBlockerViewFactory {
 public:
  virtual ~IBlockerViewFactory() = default;
  virtual Ref<BaseBlockerView> CreateBlocker(const PhraseBlockModel& block,
                                             const SpecificPhraseBlocksModel& specificBlocks) = 0;
};

// The same for one kind of blocker.
class IBlockerViewSpecificFactory : public IBlockerViewFactory {
 public:
  virtual PhraseBlockType BlockerType() const = 0;
  virtual bool CanCreate(const PhraseBlockModel& block, const SpecificPhraseBlocksModel& specificBlocks) const = 0;
};

}  // namespace game

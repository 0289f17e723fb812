#pragma once

#include "engine/scene/Ref.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"

namespace game {

// Makes the views of blocks of one kind, as the level shows them now. Whoever asks for one puts it in its place.
template <class View>
class IPhraseBlockFactory {
 public:
  virtual ~IPhraseBlockFactory() = default;
  virtual Ref<View> Create(const PhraseBlockModel& block, const PhraseLineModel& line) = 0;
};

}  // namespace game

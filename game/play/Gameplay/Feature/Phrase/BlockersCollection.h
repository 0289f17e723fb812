/*
 * Holds the content data that pairs kinds of blockers with their templates, for
 * BlockerViewAssetsResourceLoader to index.
 */
#pragma once

#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

struct BlockerData {
  PhraseBlockType type = PhraseBlockType::Text;
  Asset<BaseBlockerView> prefab;

  void Bind(Fields& fields);
};

// Which template shows which blocker.
class BlockersCollection final : public Component {
 public:
  // Each kind may appear once at most, or the loader throws.
  std::vector<BlockerData> blockers;

  void Bind(Fields& fields) override;

  static inline const ComponentClass<BlockersCollection> registered;
};

}  // namespace game

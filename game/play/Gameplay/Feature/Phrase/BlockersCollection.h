#pragma once

#include "game/levels/LevelsModule/Infrastructure/PhraseBlocks.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

struct BlockerData {
  PhraseBlockType type = PhraseBlockType::Text;
  engine::Asset<BaseBlockerView> prefab;

  void Bind(engine::Fields& fields);
};

// Which template shows which blocker.
class BlockersCollection final : public engine::Component {
 public:
  std::vector<BlockerData> blockers;

  void Bind(engine::Fields& fields) override;

  static inline const engine::ComponentClass<BlockersCollection> registered;
};

}  // namespace game

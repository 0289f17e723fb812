/*
 * Turns the list of blocker templates into a lookup by kind, built once at construction.
 */
#pragma once

#include <map>

#include "game/play/Gameplay/Feature/Phrase/BlockersCollection.h"

namespace game {

// Finds the template of a blocker. Two templates for one kind are refused.
class BlockerViewAssetsResourceLoader {
 public:
  explicit BlockerViewAssetsResourceLoader(const Asset<BlockersCollection>& collection) {
    // A second entry for a kind makes emplace report false, and construction fails. A kind with no
    // entry at all shows up only when GetBlockerPrefab is asked for it.
    for (const BlockerData& blocker : collection->blockers)
      if (!_prefabs.emplace(blocker.type, blocker.prefab).second)
        throw engine::ContentException("Two templates show the blocker " + ToStringValue(blocker.type));
  }

  const BaseBlockerView& GetBlockerPrefab(PhraseBlockType type) const {
    const auto prefab = _prefabs.find(type);
    if (prefab == _prefabs.end())
      throw engine::ContentException("No template shows the blocker " + ToStringValue(type));
    return *prefab->second;
  }

 private:
  std::map<PhraseBlockType, Asset<BaseBlockerView>> _prefabs;
};

}  // namespace game

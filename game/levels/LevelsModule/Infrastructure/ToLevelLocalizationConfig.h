#pragma once

#include "engine/data/Unicode.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"

namespace game {

// A level's text as it stands in the content; `Item` is that of any language.
template <class Item>
LevelLocalizationConfig ToLevelLocalizationConfig(const Item& item) {
  LevelLocalizationConfig config;
  config.quoteShort = engine::ToUtf16(item.QuoteShort());
  config.quoteFull = item.QuoteFull();
  config.cipherIndices.assign(item.CipherIndices().begin(), item.CipherIndices().end());
  config.copyright = item.Copyright();
  config.theme = item.Theme();
  // The phrase of a duel has none of these.
  if constexpr (requires { item.Hints(); }) {
    config.singleLocksAmount = item.SingleLocksAmount();
    config.doubleLocksAmount = item.DoubleLocksAmount();
    for (const auto& hint : item.Hints()) config.hints.push_back({hint.StartIndex(), hint.EndIndex(), hint.Hint()});
    if (item.HasPicture())
      config.picture = {item.Picture().StartIndex(), item.Picture().EndIndex(), item.Picture().PictureId()};
    config.countdowns.assign(item.Countdowns().begin(), item.Countdowns().end());
    config.scratchesAmount = item.ScratchesAmount();
  }
  return config;
}

}  // namespace game

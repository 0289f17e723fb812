#pragma once

#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"

namespace game {

// A level of the content as lists show it. A cipher that nobody knows counts as letters here.
template <class Item>
JourneyLevelModel ToJourneyLevel(const Item& item, std::string levelId, int levelNumber, LevelType levelType,
                                 JourneyLevelState state) {
  return {std::move(levelId),
          levelNumber,
          levelType,
          IsValidCipherType(item.CipherType()) ? ToCipherType(item.CipherType()) : CipherType::Letters,
          ToMechanicType({item.Mechanics().begin(), item.Mechanics().end()}),
          state};
}

}  // namespace game

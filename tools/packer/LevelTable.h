#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "tools/packer/Content.h"

namespace packer {

// Tells of every level of the journey, language by language, how many letters are hidden, and how many of the alphabet
// the player must guess, because they stand open nowhere: "23/5". Read it down a column: no cliff, no hollow.
std::string LevelTable(Content& packed, game::IAlphabetStorage& alphabets);

}  // namespace packer

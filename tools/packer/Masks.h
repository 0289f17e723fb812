#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "tools/packer/Content.h"

namespace packer {

// Hides letters of every level whose writer left the choice to the packer: few at the first levels, more and more
// later, the most at hard ones. The blockers of the level find room, and the phrase can be read (see Phrase.h). The
// same phrase gets the same mask on every machine.
void HideLetters(Content& content, game::IAlphabetStorage& alphabets);

}  // namespace packer

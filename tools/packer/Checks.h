#pragma once

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "tools/packer/Content.h"

namespace packer {

// Reports what would not play well: levels without texts, hidden characters that are no letters, blockers without room,
// missing translations. The content must be complete (see Shorthand.h) and fit its schemas.
void Check(Content& content, game::IAlphabetStorage& alphabets);

}  // namespace packer

#pragma once

#include <functional>

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "tools/packer/Content.h"

namespace packer {

// Tells what would not play well in the text of a level: characters that are no letters, blockers without room.
void CheckLevelText(const Json& text, const Json& level, const game::AlphabetData& alphabet, int mostLines,
                    const std::function<void(const std::string& mistake)>& report);

// The tutorial of the first level explains the cipher with its first hidden letter and an open one alike.
void CheckFirstLevelText(const Json& text, const game::AlphabetData& alphabet,
                         const std::function<void(const std::string& mistake)>& report);

// A phrase for two fits on the screen, and has dear letters and others.
void CheckDuelText(const Json& text, const game::AlphabetData& alphabet,
                   const std::function<void(const std::string& mistake)>& report);

}  // namespace packer

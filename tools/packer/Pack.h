#pragma once

#include <map>
#include <string>

#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "tools/packer/Content.h"

namespace packer {

// Completes and checks the content, then makes the files of the content host, by their paths; none if there are
// mistakes. The host serves them as "/configs/APPLICATION/prod/PATH":
//   segments.dat.gz, segments.gz                which configurations there are, and their versions
//   batched/default.dat.gz, batched/default.gz  the configurations themselves
// The first of each pair holds messages, the second the same as JSON. Despite their names none is compressed.
std::map<std::string, std::string> Pack(Content& content, game::IAlphabetStorage& alphabets);

}  // namespace packer

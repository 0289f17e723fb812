#pragma once

#include "tools/packer/Content.h"

namespace packer {

// Fills in what writers need not write: positions, repeated texts, lists of ids (see content/config/README.md).
void CompleteShorthand(Content& content);

}  // namespace packer

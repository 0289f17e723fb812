#pragma once

#include "tools/packer/Content.h"

namespace packer {

// Reports events that somebody could not play to their end: ones without a level, a text, a price or an asset.
void CheckEvents(Content& content);

}  // namespace packer

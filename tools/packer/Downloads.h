#pragma once

#include <filesystem>

#include "tools/packer/Content.h"

namespace packer {

// Lists what players download when they need it, and gives the files of the download host by their paths, with the list
// as "manifest.json". The folder is laid out like the content folder, and each folder of assets in it is a group:
//   pictures/PictureOnLevel/boat/boat.svg   the asset "boat" of the group "PictureOnLevel/boat"
std::map<std::string, std::string> PackDownloads(Content& content, const std::filesystem::path& folder);

}  // namespace packer

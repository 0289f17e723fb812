#pragma once

#include <google/protobuf/message.h>

#include <memory>

#include "tools/packer/Content.h"

namespace packer {

// Makes the message of every configuration, and reports what the schemas don't know. The entries are written anew from
// the messages: each field has the type of its schema then.
std::map<std::string, std::unique_ptr<google::protobuf::Message>> MakeMessages(Content& content);

}  // namespace packer

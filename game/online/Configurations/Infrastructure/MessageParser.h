#pragma once

#include <google/protobuf/message.h>

#include <string>
#include <string_view>

namespace game {

enum class UnknownFields { Ignore, Refuse };

// Adds what the bytes say to a message. Bytes of something else are an error; unknown fields are kept.
void MergeBytes(google::protobuf::Message& message, std::string_view bytes);
// Fills a new message from JSON with the schema's field names. The error names the place: "Items[3].level: …".
void ParseJson(google::protobuf::Message& message, std::string_view json,
               UnknownFields unknown = UnknownFields::Ignore);

// Equal for messages of equal content. A field at its default counts as absent, unknown fields count as they are.
std::string ValueKey(const google::protobuf::Message& message);

}  // namespace game

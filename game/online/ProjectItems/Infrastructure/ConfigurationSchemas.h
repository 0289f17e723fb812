#pragma once

#include <google/protobuf/message.h>

#include <memory>
#include <string_view>
#include <vector>

namespace game {

// What a configuration is made of.
struct ConfigurationSchema {
  std::string_view name;
  bool isCollection;
  const google::protobuf::Message& prototype;  // the settings message, or the container of the collection's items
};

// All configurations of the game.
const std::vector<ConfigurationSchema>& ConfigurationSchemas();
// Nothing for a name that no configuration has.
const ConfigurationSchema* FindConfigurationSchema(std::string_view name);

// Parses a configuration as writers edit it: an object for settings, an array of items for a collection. An unknown
// field is an error, like everything that does not fit the schema; the error names the place.
std::unique_ptr<google::protobuf::Message> ParseConfiguration(const ConfigurationSchema& schema, std::string_view json);

}  // namespace game

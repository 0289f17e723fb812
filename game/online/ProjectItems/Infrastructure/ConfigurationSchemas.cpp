#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"

#include <algorithm>

#include "content/Messages.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/Configurations/Infrastructure/MessageParser.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace game {

const std::vector<ConfigurationSchema>& ConfigurationSchemas() {
#define SETTINGS(Name) {CmsCollections::Name, false, content::Name::default_instance()},
#define COLLECTION(Name) {CmsCollections::Name##Collection, true, content::Name##Container::default_instance()},
  static const std::vector<ConfigurationSchema> schemas = {FOR_EACH_CONFIGURATION(SETTINGS, COLLECTION, COLLECTION)};
#undef SETTINGS
#undef COLLECTION
  return schemas;
}

const ConfigurationSchema* FindConfigurationSchema(std::string_view name) {
  return Find(ConfigurationSchemas(), name, &ConfigurationSchema::name);
}

std::unique_ptr<google::protobuf::Message> ParseConfiguration(const ConfigurationSchema& schema,
                                                              std::string_view json) {
  std::unique_ptr<google::protobuf::Message> message(schema.prototype.New());
  if (schema.isCollection)
    ParseJson(*message, "{\"Items\": " + std::string(json) + "}", UnknownFields::Refuse);
  else
    ParseJson(*message, json, UnknownFields::Refuse);
  return message;
}

}  // namespace game

#pragma once

#include "engine/core/Container.h"
#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"
#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"

namespace game {

// Fills a configuration as a load would, from JSON as writers edit it.
inline void Configure(engine::Container& project, const std::string& name, const std::string& json) {
  const ConfigurationSchema& schema = *FindConfigurationSchema(name);
  const std::string bytes = ParseConfiguration(schema, json)->SerializeAsString();
  IConfigurationConsumer& consumer = project.Resolve<IConfigurationConsumer>(name);
  // Settings that come as bytes would join the present ones.
  const ConfigDataStructure data = schema.isCollection
                                       ? ConfigDataStructure{json, bytes}
                                       : ConfigDataStructure{json, json, ConfigurationContentType::Json};
  consumer.AddConfigurationData({data});
  consumer.ConsumeConfigurationData(data);
}

}  // namespace game

/*
 * Parses the JSON of each configuration into the protobuf message of its schema, and gathers
 * mistakes instead of stopping at the first. A list is parsed entry by entry and merged into one
 * message, from which its JSON is then written anew; a single object is parsed whole and keeps its
 * JSON. A configuration with an unknown name or the wrong shape gets no message.
 */
#include "tools/packer/Messages.h"

#include <google/protobuf/util/json_util.h>

#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"

namespace packer {
namespace {

using google::protobuf::Descriptor;
using google::protobuf::FieldDescriptor;
using google::protobuf::Message;

// An object or a list where the schema wants a text is the same as JSON text.
void WriteTexts(const Descriptor& type, Json& entry) {
  if (!entry.is_object()) return;
  for (auto& [name, value] : entry.items()) {
    const FieldDescriptor* field = type.FindFieldByName(name);
    if (field && !field->is_repeated() && field->type() == FieldDescriptor::TYPE_STRING && value.is_structured())
      value = value.dump();
  }
}

Json ToJson(const Message& message) {
  google::protobuf::util::JsonPrintOptions options;
  // Without this the printer would turn a name such as a_b into aB, and the entries would lose the
  // names that WriteTexts looks up.
  options.preserve_proto_field_names = true;
  std::string text;
  google::protobuf::util::MessageToJsonString(message, &text, options);
  return Json::parse(text);
}

// Adds the entries one by one, so that each mistake is told with its entry.
void AddEntries(Content& content, const std::string& config, const game::ConfigurationSchema& schema, Json& entries,
                Message& message) {
  const Descriptor& type = *schema.prototype.GetDescriptor()->FindFieldByName("Items")->message_type();
  for (Json& entry : entries) {
    WriteTexts(type, entry);
    try {
      // Merging appends to Items, so good entries keep their order, and one that fails adds
      // nothing.
      message.MergeFrom(*game::ParseConfiguration(schema, Json::array({entry}).dump()));
    } catch (const std::exception& error) {
      // Each entry is parsed as a list of one, so the error tells index 0 wherever the entry
      // stands; that place would mislead.
      const std::string reason = error.what(), place = "(Items[0]) ";
      content.Report(config, entry, reason.starts_with(place) ? reason.substr(place.size()) : reason);
    }
  }
}

}  // namespace

std::map<std::string, std::unique_ptr<Message>> MakeMessages(Content& content) {
  std::map<std::string, std::unique_ptr<Message>> messages;
  for (auto& [config, value] : content.configs) {
    const game::ConfigurationSchema* schema = game::FindConfigurationSchema(config);
    if (!schema) {
      content.Report(config, "there is no configuration of this name");
    } else if (schema->isCollection != value.is_array()) {
      content.Report(config, schema->isCollection ? "must be a list" : "must be an object");
    } else if (schema->isCollection) {
      std::unique_ptr<Message>& message = messages[config];
      message.reset(schema->prototype.New());
      AddEntries(content, config, *schema, value, *message);
      // The printer leaves out an empty Items, hence the default. Rejected entries are gone from
      // the content after this.
      value = ToJson(*message).value("Items", Json::array());
    } else {
      try {
        messages[config] = game::ParseConfiguration(*schema, value.dump());
      } catch (const std::exception& error) {
        content.Report(config, error.what());
      }
    }
  }
  return messages;
}

}  // namespace packer

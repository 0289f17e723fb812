/*
 * Loads the JSON files that writers edit, and gathers complaints about them as lines of text. Read
 * stores each config file under its name without the extension; later steps change these values in
 * place and call Report. Broken input doesn't stop the run: a failed parse becomes a mistake, and
 * the lenient getters answer with nothing or 0.
 */
#include "tools/packer/Content.h"

#include <fmt/format.h>

#include "engine/data/Files.h"

namespace packer {

Content Content::Read(const std::string& folder) {
  Content content;
  const std::string extension = ".json";
  const auto read = [&](const std::string& name, const std::string& path, Json& json) {
    try {
      json = Json::parse(engine::Files::Read(folder + path).value_or(""));
    } catch (const Json::parse_error& error) {
      content.Report(name, error.what());
    }
  };
  for (const std::string& file : engine::Files::List(folder + "/config")) {
    if (!file.ends_with(extension)) continue;
    const std::string config = file.substr(0, file.size() - extension.size());
    // The key is made before the parse, so a broken file leaves a null here, which Entries treats
    // like a missing collection.
    read(config, "/config/" + file, content.configs[config]);
  }
  read("backend", "/backend/backend.json", content.backend);
  return content;
}

Json& Content::Entries(const std::string& config) {
  const auto found = configs.find(config);
  if (found != configs.end() && found->second.is_array()) return found->second;
  _none = Json::array();
  return _none;
}

void Content::Report(const std::string& config, const Json& entry, const std::string& reason) {
  std::string name = Text(entry, "id");
  const Json& entries = Entries(config);
  // The address tells the place, so entry must be the element itself and not a copy; the third one
  // is called "entry 3".
  for (size_t i = 0; name.empty() && i < entries.size(); ++i)
    if (&entries[i] == &entry) name = fmt::format("entry {}", i + 1);
  mistakes.push_back(fmt::format("{}.json, {}: {}", config, name, reason));
}

void Content::Report(const std::string& config, const std::string& reason) {
  mistakes.push_back(fmt::format("{}.json: {}", config, reason));
}

std::string Text(const Json& entry, const std::string& field) {
  if (!entry.is_object()) return {};
  const auto found = entry.find(field);
  return found != entry.end() && found->is_string() ? found->get<std::string>() : std::string();
}

int Number(const Json& entry, const std::string& field) {
  if (!entry.is_object()) return 0;
  const auto found = entry.find(field);
  return found != entry.end() && found->is_number_integer() ? found->get<int>() : 0;
}

}  // namespace packer

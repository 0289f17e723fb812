#pragma once

#include <map>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

namespace packer {

using Json = nlohmann::json;

// The configurations as writers edit them, and the mistakes found in them.
class Content {
 public:
  // Reads every "config/<ConfigName>.json" and the backend's own content.
  static Content Read(const std::string& folder);

  // The entries of a collection. Where it isn't there they are none, and what is added to them is lost.
  Json& Entries(const std::string& config);

  // The entry is named by its id, or by its place where it has none.
  void Report(const std::string& config, const Json& entry, const std::string& reason);
  void Report(const std::string& config, const std::string& reason);

  std::map<std::string, Json> configs;
  Json backend = Json::object();
  std::vector<std::string> mistakes;

 private:
  Json _none;
};

// A text or a number of an entry; empty or 0 where it is absent or something else.
std::string Text(const Json& entry, const std::string& field);
int Number(const Json& entry, const std::string& field);

}  // namespace packer

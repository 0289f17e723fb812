/*
 * Collects the parts of a configuration request and turns them into text. The two Add methods
 * append parts and return the request, so calls can be chained. ToString writes the parts in that
 * order, and ToQueryUrl escapes the result into an address. GetAllCollections reads the same parts
 * but drops ranges and repeated names.
 */
#include "game/online/Configurations/Infrastructure/ConfigBatchRequest.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/net/Http.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

bool IsBlank(const std::string& text) { return text.find_first_not_of(" \t\r\n") == std::string::npos; }

}  // namespace

ConfigBatchRequest& ConfigBatchRequest::AddCollection(const std::string& collection) {
  if (!IsBlank(collection)) _parts.push_back({collection, "", ""});
  return *this;
}

ConfigBatchRequest& ConfigBatchRequest::AddRangeWithLinkedCollection(const std::string& mainCollection, int start,
                                                                     int count, const std::string& linkedCollection) {
  // One blank name drops the whole pair. The sum is made in 64 bits, so a start near the largest
  // int does not overflow; 100 and 100 give "[100:200]".
  if (!IsBlank(mainCollection) && !IsBlank(linkedCollection))
    _parts.push_back({mainCollection, fmt::format("[{}:{}]", start, int64_t{start} + count), linkedCollection});
  return *this;
}

std::vector<std::string> ConfigBatchRequest::GetAllCollections() const {
  std::vector<std::string> names;
  for (const Part& part : _parts)
    for (const std::string& name : {part.main, part.linked})
      if (!name.empty() && !Contains(names, name)) names.push_back(name);
  return names;
}

std::string ConfigBatchRequest::ToString() const {
  std::vector<std::string> elements;
  for (const Part& part : _parts) {
    elements.push_back(part.main + part.range);
    if (!part.linked.empty()) elements.push_back(part.linked);
  }
  return fmt::format("{}", fmt::join(elements, ","));
}

std::string ConfigBatchRequest::ToQueryUrl(const std::string& baseUrl) const {
  // The query is opened with "?", so the base address must not have one yet.
  return _parts.empty() ? baseUrl : baseUrl + "?q=" + engine::Http::Escape(ToString());
}

}  // namespace game

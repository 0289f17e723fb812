/*
 * Answers content requests from files that are read into memory once, when the host is
 * constructed. Answer turns a request path into a key of that map and returns the file whole, or
 * passes it to Select when a query names parts of a batched file. Select copies the named batches
 * and, where a range is given, parses the batch inside, filters its items by reflection and packs
 * it again. Nothing changes after construction, so answers need no lock.
 */
#include "backend/ContentHost.h"

#include <google/protobuf/message.h>

#include <fstream>
#include <regex>
#include <set>
#include <sstream>

#include "content/BatchFileEntityContainer.pb.h"

namespace backend {

using google::protobuf::Message;

namespace {

constexpr char kMessagesExtension[] = ".dat.gz";

std::string ReadFile(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  std::stringstream content;
  content << file.rdbuf();
  return content.str();
}

// The container message of a collection, by its name.
std::unique_ptr<Message> ParseCollection(const std::string& collection, const std::string& bytes) {
  // "GlobalJourneyLevelsCollection" becomes "content.GlobalJourneyLevelsContainer". Only message
  // types linked into the program are found; an unknown one gives null, as do bytes that do not
  // parse.
  const std::string type = "content." + collection.substr(0, collection.rfind("Collection")) + "Container";
  const auto* const descriptor = google::protobuf::DescriptorPool::generated_pool()->FindMessageTypeByName(type);
  if (!descriptor) return nullptr;
  auto* const factory = google::protobuf::MessageFactory::generated_factory();
  std::unique_ptr<Message> container(factory->GetPrototype(descriptor)->New());
  return container->ParseFromString(bytes) ? std::move(container) : nullptr;
}

// Takes out the items for which the function answers false.
template <class Keep>
void Filter(Message& container, Keep keep) {
  // Kept items are swapped to the front in their old order, then the tail is cut off. Of A, B, C
  // with A refused: B swaps with A, C swaps with A, giving B, C, A, and the last one goes. The
  // container must have a repeated message field "Items".
  const auto* const items = container.GetDescriptor()->FindFieldByName("Items");
  const auto* const reflection = container.GetReflection();
  int kept = 0;
  for (int i = 0; i < reflection->FieldSize(container, items); ++i)
    if (keep(reflection->GetRepeatedMessage(container, items, i)))
      reflection->SwapElements(&container, items, i, kept++);
  while (reflection->FieldSize(container, items) > kept) reflection->RemoveLast(&container, items);
}

// Empty for a field that is absent, repeated or no string, so callers may pass what
// FindFieldByName returns unchecked.
std::string TextOf(const Message& item, const google::protobuf::FieldDescriptor* field) {
  const bool isText = field && field->cpp_type() == field->CPPTYPE_STRING && !field->is_repeated();
  return isText ? item.GetReflection()->GetString(item, field) : "";
}

// Leaves the levels numbered from one more than `first` to `end`, and tells the ids of their texts.
std::set<std::string> KeepRange(Message& levels, int first, int end) {
  std::set<std::string> texts;
  Filter(levels, [&](const Message& level) {
    const auto* const number = level.GetDescriptor()->FindFieldByName("levelNumber");
    if (!number) return false;
    // Level numbers count from 1 and ranges from 0: [0:100] keeps the levels 1 to 100, and
    // [100:200] goes on with 101.
    const int index = level.GetReflection()->GetInt32(level, number) - 1;
    if (index < first || index >= end) return false;
    for (int i = 0; i < level.GetDescriptor()->field_count(); ++i) {
      const auto* const field = level.GetDescriptor()->field(i);
      // A level can refer to several texts, each in a field of its own whose name starts with
      // "levelId".
      if (field->name().rfind("levelId", 0) == 0) texts.insert(TextOf(level, field));
    }
    return true;
  });
  return texts;
}

// Works through the query from left to right, and the order matters: a range leaves its text ids
// behind, and a "LevelLocalization" part directly after it is cut down to them. Any part without a
// range clears them again, so a later one is copied whole.
std::string Select(const std::string& file, const std::string& query) {
  content::BatchFileEntityContainer all, selected;
  all.ParseFromString(file);
  // Group 1 is the name, up to a comma or bracket; groups 2 and 3 are the bounds and are unmatched
  // where no range is given.
  const std::regex part("([^,\\[]+)(?:\\[(\\d+):(\\d+)\\])?");
  std::optional<std::set<std::string>> texts;  // of the range before
  for (std::sregex_iterator match(query.begin(), query.end(), part), end; match != end; ++match) {
    const std::string name = (*match)[1];
    const bool isRange = (*match)[2].matched;
    const bool areTexts = texts && name.rfind("LevelLocalization", 0) == 0;
    for (const content::BatchFileEntity& batch : all.items()) {
      if (batch.config() != name) continue;
      content::BatchFileEntity& copy = *selected.add_items();
      // The whole batch is copied first, so one whose container type is unknown or does not parse
      // still goes out, uncut.
      copy = batch;
      if (!isRange && !areTexts) continue;
      const std::unique_ptr<Message> container = ParseCollection(name, batch.variantcontentbytes());
      if (!container) continue;
      if (isRange) {
        texts = KeepRange(*container, std::stoi((*match)[2]), std::stoi((*match)[3]));
      } else {
        Filter(*container, [&](const Message& text) {
          return texts->contains(TextOf(text, text.GetDescriptor()->FindFieldByName("id")));
        });
      }
      copy.set_variantcontentbytes(container->SerializeAsString());
    }
    if (!isRange) texts.reset();
  }
  return selected.SerializeAsString();
}

}  // namespace

// Keys are paths relative to the folder, such as "configs/a/b". Files changed later are not
// noticed, and a missing "configs" or "downloads" folder throws.
ContentHost::ContentHost(const std::filesystem::path& folder) {
  for (const char* const part : {"configs", "downloads"})
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder / part))
      if (entry.is_regular_file()) _files[entry.path().lexically_relative(folder).string()] = ReadFile(entry.path());
}

std::optional<std::string> ContentHost::Answer(const std::string& path, const std::string& query) const {
  // The application is one path segment and is ignored: "/configs/APPLICATION/prod/a/b" looks up
  // "configs/a/b", and "/dlc-dev/APPLICATION/a" looks up "downloads/a".
  static const std::regex config("/configs/[^/]+/prod/(.+)"), download("/dlc-(?:dev|preprod|prod)/[^/]+/(.+)");
  std::smatch match;
  const bool isConfig = std::regex_match(path, match, config);
  if (!isConfig && !std::regex_match(path, match, download)) return std::nullopt;
  const auto file = _files.find((isConfig ? "configs/" : "downloads/") + match[1].str());
  if (file == _files.end()) return std::nullopt;
  const bool holdsMessages = file->first.ends_with(kMessagesExtension);
  // A query on any other kind of file is ignored, and the file goes out whole.
  return query.empty() || !holdsMessages ? file->second : Select(file->second, query);
}

}  // namespace backend

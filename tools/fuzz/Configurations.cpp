/*
 * Feeds the loading of configurations with damaged downloads and caches, and demands that a usable
 * configuration still comes out. TryOne first starts with good bodies, then damages a copy of them
 * and sometimes the cache, and starts again. The bodies are either the packed messages or the same
 * content as JSON, made once in the constructor. All choices draw on the generator in Dice.h, so
 * adding or moving a draw changes what a seed leads to.
 */
#include "tools/fuzz/Configurations.h"

#include <google/protobuf/util/json_util.h>

#include "Folders.h"
#include "content/BatchFileEntityContainer.pb.h"
#include "content/SegmentFileEntityContainer.pb.h"
#include "engine/data/Files.h"
#include "engine/net/ScriptedTransport.h"
#include "game/online/Configurations/Feature/BatchFileEntity.h"
#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"
#include "tests/online/Configurations/GameStart.h"
#include "tools/Dice.h"

namespace game {

using engine::Files;

namespace {

using Bodies = std::map<std::string, std::string>;

// The same content as JSON.
Bodies ToJson(const std::string& bytes) {
  content::BatchFileEntityContainer container;
  container.ParseFromString(bytes);
  std::vector<BatchFileEntity> batches;
  std::vector<ConfigVariantForSegment> links;
  for (const content::BatchFileEntity& batch : container.Items()) {
    // The packed content may name only configurations that have a schema, as the pointer is used
    // without a check.
    const ConfigurationSchema& schema = *FindConfigurationSchema(batch.Config());
    const std::unique_ptr<google::protobuf::Message> message(schema.prototype.New());
    message->ParseFromString(batch.VariantContentBytes());
    std::string json;
    google::protobuf::util::MessageToJsonString(*message, &json);
    // A collection is written as the bare list, without the object around it. Of
    // {"items":[{"a":1}]} the first bracket is at 9 and the last at 17, so 17 + 1 - 9 = 9
    // characters remain: [{"a":1}].
    if (schema.isCollection) json = json.substr(json.find('['), json.rfind(']') + 1 - json.find('['));
    batches.push_back({batch.Config(), batch.V(), batch.VariantName(), json, ""});
    links.push_back({batch.Config(), batch.VariantName(), batch.V()});
  }
  // Builds one segment, "default", that links to every variant in the batch. Doubled braces come
  // out of the format as single ones.
  return {{"/segments.gz", fmt::format(R"([{{"segmentName":"default","segmentProperties":"{{}}","linkedConfigs":{}}}])",
                                       engine::Json::Write(links))},
          {"/default.gz", engine::Json::Write(batches)}};
}

void DamageBytes(std::string& bytes) {
  // The range stays inside the string: with 10 bytes and at = 4 the inner draw gives 0 to 5, and
  // so length is at most 5. For an empty string both are 0, which the calls below accept.
  const size_t at = Below(bytes.size()), length = Below(1 + Below(bytes.size() - at));
  switch (Below(6)) {
    case 0:
      bytes.resize(at);
      break;
    case 1:
      bytes.erase(at, length);
      break;
    case 2:
      bytes.insert(Below(bytes.size()), bytes.substr(at, length));
      break;
    case 3:
      bytes.insert(at, std::string(Below(20), static_cast<char>(chance())));
      break;
    default:
      if (!bytes.empty()) bytes[at] = static_cast<char>(chance());
  }
}

// Leaves a whole message that contradicts itself: entries that are missing, doubled, or named like others.
template <class Container>
void Contradict(std::string& bytes) {
  Container container;
  // Earlier damage may have left bytes that do not parse or a message without entries; both stay
  // as they are.
  if (!container.ParseFromString(bytes) || !container.items_size()) return;
  auto& item = *container.mutable_items(Below(container.items_size()));
  const auto& other = container.items(Below(container.items_size()));
  const google::protobuf::FieldDescriptor* field =
      item.GetDescriptor()->field(Below(item.GetDescriptor()->field_count()));
  // The three kinds are equally likely: a third deletes, and the remaining two thirds are split in
  // half.
  if (Below(3) == 0) {
    container.mutable_items()->DeleteSubrange(Below(container.items_size()), 1);
  } else if (Below(2) == 0) {
    *container.add_items() = other;
  } else {
    // Swapping with a copy leaves the other entry as it was, so that afterwards both hold the same
    // value in this field.
    auto copy = other;
    std::vector<const google::protobuf::FieldDescriptor*> fields = {field};
    item.GetReflection()->SwapFields(&item, &copy, fields);
  }
  bytes = container.SerializeAsString();
}

void Damage(Bodies& bodies) {
  auto& [end, body] = *std::next(bodies.begin(), Below(bodies.size()));
  for (size_t times = 1 + Below(4); times > 0; --times) {
    // JSON bodies end in ".gz" without ".dat" and are no such messages, so they only get damaged
    // bytes.
    if (Below(2) || !end.ends_with(".dat.gz"))
      DamageBytes(body);
    else if (end.starts_with("/segments"))
      Contradict<content::SegmentFileEntityContainer>(body);
    else
      Contradict<content::BatchFileEntityContainer>(body);
  }
}

void DamageCache(const std::string& folder) {
  const std::vector<std::string> files = Files::List(folder);
  if (files.empty()) return;
  const std::string path = folder + "/" + files[Below(files.size())];
  std::string bytes = Files::Read(path).value();
  DamageBytes(bytes);
  Files::Write(path, bytes);
}

}  // namespace

Configurations::Configurations(std::string folder) : _folder(std::move(folder)) {
  const std::string packed = std::string(kGeneratedContentFolder) + "/configs";
  // The keys are the ends of the addresses by which TryOne picks the body for a request.
  _messages = {{"/segments.dat.gz", Files::Read(packed + "/segments.dat.gz").value()},
               {"/default.dat.gz", Files::Read(packed + "/batched/default.dat.gz").value()}};
  _json = ToJson(_messages.at("/default.dat.gz"));
}

void Configurations::TryOne() {
  // Empties the folder, so that the good start cannot live on the cache of an earlier try.
  Files::DeleteTree(_folder);
  Files::SetDataFolder(_folder);
  const bool isJson = Below(4) == 0;
  const Bodies& good = isJson ? _json : _messages;
  Bodies bodies = good;
  // Holds bodies by reference, so the damage done below reaches the second start through the same
  // transport.
  engine::Http::SetTransport(std::make_shared<engine::ScriptedTransport>([&bodies](const engine::HttpRequest& request) {
    for (const auto& [end, body] : bodies)
      if (request.url.ends_with(end)) return engine::HttpAnswer{.status = 200, .headers = {}, .body = body};
    return engine::HttpAnswer{.status = 404, .headers = {}, .body = {}};
  }));
  if (!GameStart().Load()) throw std::runtime_error("A good configuration was not loaded");

  Damage(bodies);
  const bool isCacheDamaged = Below(4) == 0;
  if (isCacheDamaged) DamageCache(_folder + (isJson ? "/Configs" : "/ProtoConfigs"));
  GameStart start;
  if (!start.Load(100)) {
    // Where there is nothing good left, it must still be waiting for something better.
    bodies = good;
    // With a whole cache there is no excuse for failing, whatever was downloaded. With a damaged
    // one the manager gets another chance, now that the good bodies are back.
    if (!isCacheDamaged || !Loop::RunUntil([&start] { return start.Manager().Inited(); }, 100))
      throw std::runtime_error("No configuration was loaded");
  }
  // Comes while start and bodies still exist, as work left in the loop may refer to them.
  Loop::Shutdown();
}

}  // namespace game

#include "game/online/Configurations/Feature/ProtobufConfigProvider.h"

#include <charconv>

#include "engine/data/Files.h"

namespace game {
namespace {

constexpr int DefaultPriority = 2;
constexpr char DeepLinkPriority[] = "ProtoPriority";

}  // namespace

int ProtobufConfigProvider::Priority() const {
  const std::string text = _debugMode.GetDebugModeArgument(DeepLinkPriority).value_or("");
  int priority = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), priority);
  return error == std::errc() && end == text.data() + text.size() ? priority : DefaultPriority;
}

std::string ProtobufConfigProvider::PersistentDataConfigsFolder() const {
  return engine::Files::DataFolder() + "/ProtoConfigs";
}

}  // namespace game

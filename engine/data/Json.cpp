#include "engine/data/Json.h"

#include <fmt/format.h>

#include <charconv>
#include <nlohmann/json.hpp>

namespace engine::detail {
namespace {

using Node = nlohmann::json;

const Node& NodeAt(const void* node) { return *static_cast<const Node*>(node); }

[[noreturn]] void FailOn(const Node& node, const char* expected) {
  throw JsonException(fmt::format("expected {}, found {}", expected, node.type_name()));
}

}  // namespace

void JsonWriter::WriteNumber(int64_t number) { text += fmt::format_int(number).c_str(); }
void JsonWriter::WriteNumber(float number) {
  std::isfinite(number) ? void(text += fmt::format("{}", number)) : WriteNull();
}
void JsonWriter::WriteNumber(double number) {
  std::isfinite(number) ? void(text += fmt::format("{}", number)) : WriteNull();
}
void JsonWriter::WriteText(std::string_view value) {
  // Nearly all texts and every key are plain, and records are written while the player plays.
  const auto isPlain = [](char byte) { return byte >= ' ' && byte < 127 && byte != '"' && byte != '\\'; };
  if (std::all_of(value.begin(), value.end(), isPlain))
    text.append("\"").append(value).append("\"");
  else
    text += Node(value).dump(-1, ' ', false, Node::error_handler_t::replace);
}
void JsonWriter::WriteText(std::u16string_view value) { WriteText(ToUtf8(value)); }

void JsonValue::Parse(std::string_view text, const std::function<void(JsonValue)>& read) {
  Node root;
  try {
    root = Node::parse(text);
  } catch (const Node::exception& exception) {
    throw JsonException(exception.what());
  }
  read(JsonValue(&root));
}

bool JsonValue::IsNull() const { return NodeAt(_node).is_null(); }

bool JsonValue::ToBool() const {
  const Node& node = NodeAt(_node);
  if (!node.is_boolean()) FailOn(node, "true or false");
  return node.get<bool>();
}

int64_t JsonValue::ToInteger(int64_t least, int64_t most) const {
  const Node& node = NodeAt(_node);
  if (!node.is_number()) FailOn(node, "a whole number");
  long double number = node.get<double>();
  if (node.is_number_unsigned())
    number = node.get<uint64_t>();
  else if (node.is_number_integer())
    number = node.get<int64_t>();
  if (number != std::floor(number) || number < least || number > most)
    throw JsonException(fmt::format("{} is no whole number from {} to {}", node.dump(), least, most));
  return static_cast<int64_t>(number);
}

double JsonValue::ToNumber() const {
  const Node& node = NodeAt(_node);
  if (!node.is_number()) FailOn(node, "a number");
  return node.get<double>();
}

const std::string& JsonValue::ToText() const {
  const Node& node = NodeAt(_node);
  if (!node.is_string()) FailOn(node, "a text");
  return node.get_ref<const std::string&>();
}

void JsonValue::ForEachElement(const std::function<void(JsonValue)>& visit) const {
  const Node& node = NodeAt(_node);
  if (!node.is_array()) FailOn(node, "a list");
  for (const Node& element : node) visit(JsonValue(&element));
}

void JsonValue::ForEachMember(const std::function<void(const std::string&, JsonValue)>& visit) const {
  RequireObject();
  for (const auto& [key, member] : NodeAt(_node).items()) visit(key, JsonValue(&member));
}

void JsonValue::RequireObject() const {
  if (!NodeAt(_node).is_object()) FailOn(NodeAt(_node), "an object");
}

std::optional<JsonValue> JsonValue::Find(std::string_view name, JsonKeys keys) const {
  const Node& node = NodeAt(_node);
  auto found = node.find(name);
  if (found == node.end() && keys == JsonKeys::AnyCase)
    for (found = node.begin(); found != node.end() && !EqualNames(found.key(), name);) ++found;
  if (found == node.end()) return std::nullopt;
  return JsonValue(&*found);
}

int64_t KeyToNumber(const std::string& key) {
  int64_t number = 0;
  const auto [end, error] = std::from_chars(key.data(), key.data() + key.size(), number);
  if (error != std::errc() || end != key.data() + key.size())
    throw JsonException("the key \"" + key + "\" is no whole number");
  return number;
}

}  // namespace engine::detail

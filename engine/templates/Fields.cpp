#include "engine/templates/Fields.h"

#include <charconv>

#include "engine/templates/TemplateSource.h"

namespace engine {

namespace {

constexpr std::string_view kBlanks = " \t\r\n";

std::string_view Trim(std::string_view text) {
  const size_t begin = text.find_first_not_of(kBlanks);
  return begin == text.npos ? std::string_view() : text.substr(begin, text.find_last_not_of(kBlanks) + 1 - begin);
}

template <class T>
bool ParseNumber(std::string_view text, T& value) {
  text = Trim(text);
  T number;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return false;
  value = number;
  return true;
}

template <size_t n>
bool ParseNumbers(std::string_view text, std::array<float, n>& numbers) {
  text = Trim(text);
  for (size_t i = 0; i < n; ++i) {
    const size_t end = std::min(text.find_first_of(kBlanks), text.size());
    if (!ParseNumber(text.substr(0, end), numbers[i])) return false;
    text = Trim(text.substr(end));
  }
  return text.empty();
}

template <class T>
bool Found(const T* found, const T*& value) {
  if (found) value = found;
  return found;
}

}  // namespace

bool ParseValue(std::string_view text, std::string& value) {
  value = text;
  return true;
}
bool ParseValue(std::string_view text, bool& value) {
  if (text != "true" && text != "false") return false;
  value = text == "true";
  return true;
}
bool ParseValue(std::string_view text, int& value) { return ParseNumber(text, value); }
bool ParseValue(std::string_view text, int64_t& value) { return ParseNumber(text, value); }
bool ParseValue(std::string_view text, float& value) { return ParseNumber(text, value); }
bool ParseValue(std::string_view text, double& value) { return ParseNumber(text, value); }
bool ParseValue(std::string_view text, Vector2& value) {
  std::array<float, 2> numbers;
  if (!ParseNumbers(text, numbers)) return false;
  value = {numbers[0], numbers[1]};
  return true;
}
bool ParseValue(std::string_view text, Sides& value) {
  std::array<float, 4> numbers;
  float all;
  if (ParseNumber(text, all))
    numbers.fill(all);
  else if (!ParseNumbers(text, numbers))
    return false;
  value = {numbers[0], numbers[1], numbers[2], numbers[3]};
  return true;
}
bool ParseValue(std::string_view text, Color& value) {
  try {
    value = Looks::GetColor(text);
    return true;
  } catch (const std::exception&) {
    return false;
  }
}
bool ParseValue(std::string_view text, const Look*& value) { return Found(Looks::Find(text), value); }
bool ParseValue(std::string_view text, const TextStyle*& value) { return Found(Looks::FindStyle(text), value); }
bool ParseValue(std::string_view text, const Material*& value) { return Found(Looks::FindMaterial(text), value); }

bool Fields::Call(Component& component, std::string_view method, const std::string& value) {
  Fields fields;
  fields._method = method;
  fields._value = &value;
  component.Bind(fields);
  return fields._called;
}

const std::string* Fields::CalledWith(std::string_view method) {
  if (!_value || method != _method) return nullptr;
  _called = true;
  return _value;
}

void Fields::FailCall(std::string_view method, std::string_view value) {
  throw std::invalid_argument(std::string(method) + " cannot take \"" + std::string(value) + "\"");
}

std::vector<std::string_view> Fields::Split(std::string_view list) {
  std::vector<std::string_view> parts;
  while (!Trim(list).empty()) {
    const size_t comma = std::min(list.find(','), list.size());
    parts.push_back(Trim(list.substr(0, comma)));
    list.remove_prefix(std::min(comma + 1, list.size()));
  }
  return parts;
}

const std::string* Fields::Attribute(std::string_view name) {
  if (!_fill) return nullptr;
  const detail::Attribute* const attribute = _fill->Find(name);
  return attribute ? &attribute->value : nullptr;
}

const std::vector<Component*>& Fields::Named(std::string_view name, bool required) {
  static const std::vector<Component*> none;
  if (!_fill) return none;
  const std::vector<Component*>& named = _fill->Named(name);
  if (named.empty() && required) FailMissing(name);
  return named;
}

bool Fields::BeginRecord(std::string_view name, int index) { return _fill && _fill->BeginRecord(name, index); }
void Fields::EndRecord() { _fill->records.pop_back(); }

void Fields::Fail(const std::string& reason) { _fill->Fail(reason); }
void Fields::FailValue(std::string_view name, std::string_view text) {
  _fill->Fail(std::string(name) + " cannot be \"" + std::string(text) + "\"");
}
void Fields::FailMissing(std::string_view name) {
  if (_fill && !_fill->asked) _fill->Fail("there is no " + std::string(name));
}
void Fields::FailKind(std::string_view name, const std::type_info& kind) {
  _fill->Fail(std::string(name) + " is no " + detail::NameOf(kind));
}

}  // namespace engine

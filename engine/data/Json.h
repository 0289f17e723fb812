#pragma once

#include <cstdint>
#include <functional>
#include <limits>
#include <stdexcept>
#include <string>
#include <string_view>
#include <variant>

#include "engine/data/Record.h"
#include "engine/data/Unicode.h"

namespace engine {

// Says where and why a text is not what was asked for.
class JsonException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// How the keys of a text are matched to the fields of a record.
enum class JsonKeys { Exact, AnyCase };

// Reads and writes records (see Record.h) and what they are made of: numbers, texts, enumerations as their numbers,
// lists, maps, optional and shared values, which are null when they are absent.
class Json {
 public:
  // Compact, with the fields in their order.
  template <class T>
  static std::string Write(const T& value);

  // Keys that name no field are ignored; fields without a key are zero, false or empty, whatever a new record holds.
  template <class T>
  static T Read(std::string_view text, JsonKeys keys = JsonKeys::Exact);

  // The same for an existing record: fields without a key stay as they are.
  template <class T>
  static void Fill(T& record, std::string_view text, JsonKeys keys = JsonKeys::Exact);
};

namespace detail {

class JsonWriter {
 public:
  template <class T>
  JsonWriter& operator()(const char* name, const T& field) {
    Next();
    WriteText(name);
    text += ':';
    Write(field);
    return *this;
  }
  template <class T>
  JsonWriter& Derived(const char* name, const T& value) {
    return (*this)(name, value);
  }

  template <class T>
  void Write(const T& value) {
    if constexpr (Record<T>) {
      text += '{';
      DescribeConst(value, *this);
      text += '}';
    } else if constexpr (std::is_same_v<T, bool>) {
      text += value ? "true" : "false";
    } else if constexpr (std::is_enum_v<T>) {
      WriteNumber(static_cast<int64_t>(value));
    } else if constexpr (std::is_integral_v<T>) {
      WriteNumber(int64_t{value});
    } else if constexpr (std::is_arithmetic_v<T>) {
      WriteNumber(value);
    } else if constexpr (std::is_convertible_v<T, std::string_view>) {
      WriteText(std::string_view(value));
    } else if constexpr (std::is_convertible_v<T, std::u16string_view>) {
      WriteText(std::u16string_view(value));
    } else if constexpr (requires { typename T::mapped_type; }) {
      text += '{';
      for (const auto& [key, mapped] : value) (*this)(Key(key).c_str(), mapped);
      text += '}';
    } else if constexpr (requires { value.begin(); }) {
      text += '[';
      for (const auto& element : value) {
        Next();
        Write<typename T::value_type>(element);
      }
      text += ']';
    } else {
      value ? Write(*value) : WriteNull();
    }
  }
  template <class... T>
  void Write(const std::variant<T...>& value) {
    std::visit([this](const auto& held) { Write(held); }, value);
  }

  std::string text;

 private:
  void Next() {
    if (!text.empty() && text.back() != '{' && text.back() != '[') text += ',';
  }
  static const std::string& Key(const std::string& key) { return key; }
  template <class T>
  static std::string Key(T key) {
    return std::to_string(static_cast<int64_t>(key));
  }
  void WriteNull() { text += "null"; }
  void WriteNumber(int64_t number);
  void WriteNumber(float number);
  void WriteNumber(double number);
  void WriteText(std::string_view value);
  void WriteText(std::u16string_view value);
};

// A value within a parsed text.
class JsonValue {
 public:
  // Parses a text and hands its value to the function.
  static void Parse(std::string_view text, const std::function<void(JsonValue)>& read);

  bool IsNull() const;
  bool ToBool() const;
  int64_t ToInteger(int64_t least, int64_t most) const;
  double ToNumber() const;
  const std::string& ToText() const;
  void ForEachElement(const std::function<void(JsonValue)>& visit) const;
  void ForEachMember(const std::function<void(const std::string& key, JsonValue)>& visit) const;
  void RequireObject() const;
  std::optional<JsonValue> Find(std::string_view name, JsonKeys keys) const;

 private:
  explicit JsonValue(const void* node) : _node(node) {}
  const void* _node;
};

struct JsonOptions {
  JsonKeys keys;
  bool clearMissing;
};

int64_t KeyToNumber(const std::string& key);

template <class T>
void ReadJson(T& value, JsonValue json, JsonOptions options);

// Sets to zero, false or empty.
template <class T>
void Clear(T& value);

struct Clearer {
  template <class T>
  Clearer& operator()(const char*, T& field) {
    Clear(field);
    return *this;
  }
  template <class T>
  Clearer& Derived(const char*, const T&) {
    return *this;
  }
};

template <class T>
void Clear(T& value) {
  if constexpr (Record<T>) {
    Clearer fields;
    value.Describe(fields);
  } else {
    value = T();
  }
}

// Fills the fields of one record.
class JsonReader {
 public:
  JsonReader(JsonValue json, JsonOptions options) : _json(json), _options(options) { json.RequireObject(); }

  template <class T>
  JsonReader& operator()(const char* name, T& field) {
    if (const std::optional<JsonValue> value = _json.Find(name, _options.keys)) {
      try {
        ReadJson(field, *value, _options);
      } catch (const JsonException& exception) {
        throw JsonException(std::string(name) + ": " + exception.what());
      }
    } else if (_options.clearMissing) {
      Clear(field);
    }
    return *this;
  }
  template <class T>
  JsonReader& Derived(const char*, const T&) {
    return *this;
  }

 private:
  JsonValue _json;
  JsonOptions _options;
};

template <class T>
void ReadJson(T& value, JsonValue json, JsonOptions options) {
  if (json.IsNull()) {
    Clear(value);
  } else if constexpr (Record<T>) {
    JsonReader fields(json, options);
    value.Describe(fields);
  } else if constexpr (std::is_same_v<T, bool>) {
    value = json.ToBool();
  } else if constexpr (std::is_enum_v<T>) {
    std::underlying_type_t<T> number;
    ReadJson(number, json, options);
    value = static_cast<T>(number);
  } else if constexpr (std::is_integral_v<T>) {
    static_assert(sizeof(T) < sizeof(int64_t) || std::is_signed_v<T>);
    value = static_cast<T>(json.ToInteger(std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
  } else if constexpr (std::is_arithmetic_v<T>) {
    value = static_cast<T>(json.ToNumber());
  } else if constexpr (std::is_same_v<T, std::string>) {
    value = json.ToText();
  } else if constexpr (std::is_same_v<T, std::u16string>) {
    value = ToUtf16(json.ToText());
  } else if constexpr (requires { typename T::mapped_type; }) {
    value.clear();
    json.ForEachMember([&](const std::string& key, JsonValue member) {
      using Key = typename T::key_type;
      if constexpr (std::is_same_v<Key, std::string>)
        ReadJson(value[key], member, options);
      else
        ReadJson(value[static_cast<Key>(KeyToNumber(key))], member, options);
    });
  } else if constexpr (requires { value.begin(); }) {
    value.clear();
    json.ForEachElement([&](JsonValue element) {
      typename T::value_type read{};
      ReadJson(read, element, options);
      value.insert(value.end(), std::move(read));
    });
  } else if constexpr (requires { value.has_value(); }) {
    if (!value) value.emplace();
    ReadJson(*value, json, options);
  } else {
    if (!value) value = std::make_shared<typename T::element_type>();
    ReadJson(*value, json, options);
  }
}

}  // namespace detail

template <class T>
std::string Json::Write(const T& value) {
  detail::JsonWriter writer;
  writer.Write(value);
  return std::move(writer.text);
}

template <class T>
T Json::Read(std::string_view text, JsonKeys keys) {
  T value{};
  detail::JsonValue::Parse(text, [&](detail::JsonValue json) { detail::ReadJson(value, json, {keys, true}); });
  return value;
}

template <class T>
void Json::Fill(T& record, std::string_view text, JsonKeys keys) {
  detail::JsonValue::Parse(text, [&](detail::JsonValue json) { detail::ReadJson(record, json, {keys, false}); });
}

}  // namespace engine

#pragma once

#include <any>
#include <initializer_list>
#include <map>
#include <string>
#include <type_traits>

namespace game {

// The name of a value that callers give to a screen. Stands beside the class of the value:
//   inline constexpr RouteParameter<std::shared_ptr<LevelModel>> kLevelParameter{"LevelModel"};
template <class T>
struct RouteParameter {
  const char* name;
};

// What a caller gives to a screen: {{NavigationParams::Source, "store"}, {kLevelParameter, level}}.
class RouteParameters {
 public:
  class Entry {
   public:
    template <class T>
    Entry(const RouteParameter<T>& parameter, std::type_identity_t<T> value)
        : _name(parameter.name), _value(std::move(value)) {}

   private:
    friend class RouteParameters;
    std::string _name;
    std::any _value;
  };

  RouteParameters() = default;
  RouteParameters(std::initializer_list<Entry> entries) {
    for (const Entry& entry : entries) _values[entry._name] = entry._value;
  }

  template <class T>
  void Set(const RouteParameter<T>& parameter, std::type_identity_t<T> value) {
    _values[parameter.name] = std::move(value);
  }
  template <class T>
  T Get(const RouteParameter<T>& parameter, std::type_identity_t<T> defaultValue = {}) const {
    const auto found = _values.find(parameter.name);
    return found == _values.end() ? defaultValue : std::any_cast<T>(found->second);
  }

 private:
  std::map<std::string, std::any> _values;
};

}  // namespace game

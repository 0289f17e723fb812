#pragma once

#include <string>
#include <string_view>

#include "engine/core/Container.h"

namespace game {

enum class NavigationEntityType { Scene = 0, Popup = 1 };

// The name under which a screen is opened. Its presenter is bound under it.
class Route {
 public:
  static constexpr Route Scene(const char* path) { return {path, NavigationEntityType::Scene}; }
  static constexpr Route Popup(const char* path) { return {path, NavigationEntityType::Popup}; }

  std::string Path() const { return std::string(_path); }
  NavigationEntityType EntityType() const { return _entityType; }
  bool IsScene() const { return _entityType == NavigationEntityType::Scene; }
  std::string KindName() const { return IsScene() ? "Scene" : "Popup"; }
  std::string ToString() const { return "[" + KindName() + "] " + Path(); }

  bool operator==(const Route&) const = default;
  operator engine::BindingId() const { return ToString(); }

 protected:
  constexpr Route(std::string_view path, NavigationEntityType entityType) : _path(path), _entityType(entityType) {}

 private:
  std::string_view _path;  // of a constant text
  NavigationEntityType _entityType;
};

// A popup that asks something: its caller waits for an answer of this type.
template <class Answer>
class AnsweringRoute : public Route {
 public:
  static constexpr AnsweringRoute Popup(const char* path) { return AnsweringRoute(path); }

 private:
  constexpr explicit AnsweringRoute(const char* path) : Route(path, NavigationEntityType::Popup) {}
};

}  // namespace game

template <>
struct std::hash<game::Route> {
  size_t operator()(const game::Route& route) const {
    return std::hash<std::string>()(route.Path()) * 397 ^ static_cast<size_t>(route.EntityType());
  }
};

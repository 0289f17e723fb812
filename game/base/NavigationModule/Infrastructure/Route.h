#pragma once

#include <string>

#include "engine/core/Container.h"

namespace game {

enum class NavigationEntityType { Scene = 0, Popup = 1 };

// The name under which a screen is opened. Its presenter is bound under it.
class Route {
 public:
  static Route Scene(std::string path) { return {std::move(path), NavigationEntityType::Scene}; }
  static Route Popup(std::string path) { return {std::move(path), NavigationEntityType::Popup}; }

  const std::string& Path() const { return _path; }
  NavigationEntityType EntityType() const { return _entityType; }
  bool IsScene() const { return _entityType == NavigationEntityType::Scene; }
  std::string KindName() const { return IsScene() ? "Scene" : "Popup"; }
  std::string ToString() const { return "[" + KindName() + "] " + _path; }

  bool operator==(const Route&) const = default;
  operator engine::BindingId() const { return ToString(); }

 private:
  Route(std::string path, NavigationEntityType entityType) : _path(std::move(path)), _entityType(entityType) {}

  std::string _path;
  NavigationEntityType _entityType;
};

}  // namespace game

template <>
struct std::hash<game::Route> {
  size_t operator()(const game::Route& route) const {
    return std::hash<std::string>()(route.Path()) * 397 ^ static_cast<size_t>(route.EntityType());
  }
};

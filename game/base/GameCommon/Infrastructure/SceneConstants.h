#pragma once

namespace game {

struct SceneConstants {
  static constexpr const char* EmptyScene = "Empty";
  static constexpr const char* LobbyScene = "LobbyScene";
  static constexpr const char* GameplayScene = "GameplayScene";
};

}  // namespace game

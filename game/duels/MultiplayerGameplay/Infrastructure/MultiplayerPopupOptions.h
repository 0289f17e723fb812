#pragma once

#include "game/base/NavigationModule/Infrastructure/RouteParameters.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerSession.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/ISynchronizedGameSession.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MatchResultState.h"

// What the popups of a duel are given.
namespace game {

struct MultiplayerGamePopupOptions {
  std::shared_ptr<ISynchronizedGameSession> gameSession;
  Sides<std::shared_ptr<IMultiplayerSession>> sessions;
  bool isTutorialActive = false;
};
inline constexpr RouteParameter<MultiplayerGamePopupOptions> kMultiplayerGamePopupOptions{
    "MultiplayerGamePopupOptions"};

struct MultiplayerResultGamePopupOptions {
  bool isTutorialActive = false;
  std::shared_ptr<MultiplayerLevelModel> levelModel;
  Sides<MatchResultState> participantResults;
  Sides<std::shared_ptr<BaseProfileModel>> participants;
};
inline constexpr RouteParameter<MultiplayerResultGamePopupOptions> kMultiplayerResultGamePopupOptions{
    "MultiplayerResultGamePopupOptions"};
// How the lobby hears of it.
inline RouteParameters ResultForLobby(const MultiplayerResultGamePopupOptions& result) {
  return {{kGameResultParameter,
           ToGameResultData(result.participantResults.player, result.levelModel->levelType, ModeType::Multiplayer)}};
}

struct LookingOpponentPopupOptions {
  std::string levelCategory;
  Sides<std::shared_ptr<BaseProfileModel>> sessionProfiles;
};
inline constexpr RouteParameter<LookingOpponentPopupOptions> kLookingOpponentPopupOptions{
    "LookingOpponentPopupOptions"};

struct SettingPopupOptions {
  std::shared_ptr<MultiplayerLevelModel> level;
  std::shared_ptr<BaseProfileModel> mainPlayerProfile;
  std::shared_ptr<BaseProfileModel> opponentProfile;
  engine::CancellationTokenSource rounds;  // the duel goes on until these end
};
inline constexpr RouteParameter<SettingPopupOptions> kSettingPopupOptions{"SettingPopupOptions"};

// Whose turn it is, for "Turn Change Popup".
inline constexpr RouteParameter<SessionType> kSessionTypeParameter{"SessionType"};

}  // namespace game

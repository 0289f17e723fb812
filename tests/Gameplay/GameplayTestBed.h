#pragma once

#include "game/Gameplay/Infrastructure/GameSessionModel.h"
#include "game/Gameplay/Infrastructure/IGameSessionFactory.h"
#include "game/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "tests/LevelsModule/LevelsTestBed.h"

namespace game {

// The rules of play without a screen, over the levels modules. What is played is saved in the journey's stand-in.
struct GameplayTestBed : LevelsTestBed {
  GameplayTestBed();

  // A session that plays the level's last stage, or its picture stage. Every record is reacted to at once and noted.
  std::shared_ptr<IGameSession> Play(std::shared_ptr<LevelModel> level,
                                     GameSessionType type = GameSessionType::Default);
  void React(IGameSession& session);
  // The names of the records fired since the last call.
  std::vector<std::string> Fired() { return std::exchange(fired, {}); }

  engine::Container& Module() { return container.Resolve<engine::Container>("Gameplay"); }

  std::vector<std::string> fired;
  // While it is set, reactions wait for it.
  std::optional<engine::CompletionSource<>> animation;
};

// Types the letter that solves the selected one.
void TypeSolution(IGameSession& session);
// Plays until the level is won, as somebody who knows the phrase.
void Solve(IGameSession& session);

}  // namespace game

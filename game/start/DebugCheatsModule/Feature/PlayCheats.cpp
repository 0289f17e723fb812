#include "game/start/DebugCheatsModule/Feature/PlayCheats.h"

#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/outside/DebugPanel/Infrastructure/DebugCheatConstants.h"

namespace game {

void PlayCheat::OnGameStateChanged(GameState newState) {
  if (newState != GameState::Gameplay) return Remove(std::exchange(_options, {}));
  if (!_options.empty()) return;
  _options = MakeOptions(_stateManager.CurrentMode());
  Add(_options);
}

DebugCheat::Options GameplayOutcomeCheat::MakeOptions(GameMode mode) {
  struct Outcome {
    const char* label;
    const char* cheat;
    GameMode onlyIn = GameMode::None;
  };
  constexpr Outcome kOutcomes[] = {{"Win", DebugCheatConstants::WinLevelCheatName},
                                   {"Win Picture", DebugCheatConstants::WinPictureCheatName, GameMode::Standard},
                                   {"Lose", DebugCheatConstants::LoseLevelCheatName},
                                   {"Draw", DebugCheatConstants::DrawLevelCheatName, GameMode::Multiplayer}};
  Options options;
  for (const Outcome& outcome : kOutcomes)
    if (outcome.onlyIn == GameMode::None || outcome.onlyIn == mode)
      options.push_back(Action(outcome.label, [this, cheat = outcome.cheat] { _notifier.NotifyCheat(cheat); }));
  return options;
}

DebugCheat::Options GameplayBoostersCheat::MakeOptions(GameMode) {
  static constexpr char kSource[] = "DebugPanel";
  static constexpr char kReason[] = "GameplayBoostersCheat";
  static constexpr const char* kBooster = BoosterIds::OpenLetterBooster;
  return {Action("Add Open Letter xN", [this] { _boosters.GiveBooster(kBooster, _count, kSource, kReason); }),
          Action("Reset Open Letter", [this] { _boosters.ResetBoosterCount(kBooster, kSource, kReason); }),
          Number("Count", _count)};
}

}  // namespace game

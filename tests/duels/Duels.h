#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Rounds/MatchRoundController.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/OpponentMultiplayerSession.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/PlayerMultiplayerSession.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBoosterSelectionService.h"
#include "tests/duels/DuelTable.h"

namespace game {

// A duel at its table.
struct Duel {
  std::shared_ptr<ISynchronizedGameSession> phrase;
  Sides<std::shared_ptr<IMultiplayerSession>> sessions;
  std::shared_ptr<DuelTable> table;
  std::shared_ptr<IMatchRoundController> rounds;
  CancellationTokenSource leaving;
  std::shared_ptr<int> ends = std::make_shared<int>(0);  // how often it was told that the phrase is solved

  const BaseProfileModel& Profile(SessionType side) const { return *sessions[side]->ProfileModel(); }
  int Score(SessionType side) const { return Profile(side).LevelScore(); }
};

// Brings both sides and a phrase together, in the game's own container.
class DuelSetup {
 public:
  explicit DuelSetup(engine::Container& project)
      : container(project.Resolve<engine::Container>("MultiplayerGameplay")) {}

  PassiveBoosters BoostersOf(const std::vector<PassiveBoosterType>& types) {
    return container.Resolve<IPassiveBoosterSelectionService>().GetBoostersByTypes(types);
  }

  // Both sides with these boosters, the opponent as the configuration has it for its difficulty.
  Sides<std::shared_ptr<IMultiplayerSession>> MakeSides(DifficultyType difficulty, PassiveBoosters ofPlayer = {},
                                                        PassiveBoosters ofOpponent = {}) {
    const auto player = container.Create<PlayerMultiplayerSession>();
    player->SetProfileModel(std::make_shared<PlayerProfileModel>("player", 0, 100, "walker", std::move(ofPlayer)));
    const auto profile = std::make_shared<OpponentProfileModel>("opponent", 0, 100, "baker", std::move(ofOpponent));
    for (const OpponentConfig& config : container.Resolve<IMultiplayerConfigLoader>().LoadOrCreateOpponentConfigs()) {
      if (ToDifficultyType(config.botType) != difficulty) continue;
      profile->difficultyType = difficulty;
      profile->timeForMoveMin = config.timeForMoveMin;
      profile->timeForMoveMax = config.timeForMoveMax;
    }
    const auto opponent = container.Create<OpponentMultiplayerSession>();
    opponent->SetProfileModel(profile);
    return {player, opponent};
  }

  std::shared_ptr<ISynchronizedGameSession> MakePhrase(const std::string& levelId) {
    const auto phrase = container.ResolveShared<ISynchronizedGameSession>();
    phrase->Initialize(container.Resolve<IMultiplayerLevelService>().CreateLevel(levelId, "en"));
    return phrase;
  }
  std::shared_ptr<ISynchronizedGameSession> MakeAnyPhrase() {
    return MakePhrase(container.Resolve<IMultiplayerLevelService>().GetNextLevelId({}, "en", false));
  }

  engine::Container& container;
};

// Plays duels of which only the screens are missing.
class Duels : public DuelSetup {
 public:
  explicit Duels(engine::Container& project) : DuelSetup(project) { container.Bind<INavigation>().ToInstance(screens); }

  // Both sit down; the first round begins.
  template <class Controller = GeneralMatchRoundController, class... Args>
  Duel Begin(std::shared_ptr<ISynchronizedGameSession> phrase, Sides<std::shared_ptr<IMultiplayerSession>> sessions,
             std::shared_ptr<DuelPlayer> player, Args... args) {
    Duel duel;
    duel.phrase = phrase;
    duel.sessions = sessions;
    duel.table = std::make_shared<DuelTable>(phrase, player);
    duel.rounds = container.Create<Controller>(screens, args...);
    duel.rounds->LevelCompleted.Subscribe([ends = duel.ends] { ++*ends; }).Release();
    duel.rounds->Initialize(sessions, duel.table);
    duel.rounds->StartRoundSequenceAsync(duel.leaving.get_token());
    return duel;
  }

  // Ten frames a second until it is over; returns its seconds.
  static double Finish(Duel& duel, double limit = 1200) {
    double seconds = 0;
    for (; *duel.ends == 0 && seconds < limit; seconds += kFrame) Loop::Step(kFrame);
    Close(duel);
    return seconds;
  }
  static void Close(Duel& duel) {
    duel.leaving.request_stop();
    duel.rounds->Dispose();
    Loop::Step(kFrame);
  }

  static constexpr double kFrame = 0.1001;
  NoScreens screens;
};

}  // namespace game

#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerGameplaySettingModel.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"
#include "game/play/Gameplay/Infrastructure/ActionReactions.h"

namespace game {

// What a booster from the player's stock does in a duel. All that are bound take part.
class IBoosterHandler {
 public:
  virtual ~IBoosterHandler() = default;
  virtual std::string BoosterId() const = 0;
  // Changes the level inside the call; ends when that was seen.
  virtual Task<> ExecuteAsync(MultiplayerLevelModel& level, const ActionReactorPtr& actionReactor,
                              CancellationToken token) = 0;
};

// The hint opens the selected letter, or all of its kind where the settings say so.
class OpenLetterBoosterHandler final : public IBoosterHandler {
 public:
  explicit OpenLetterBoosterHandler(MultiplayerGameplaySettingModel& settings) : _settings(settings) {}

  std::string BoosterId() const override;
  Task<> ExecuteAsync(MultiplayerLevelModel& level, const ActionReactorPtr& actionReactor,
                      CancellationToken token) override;

 private:
  MultiplayerGameplaySettingModel& _settings;
};

}  // namespace game

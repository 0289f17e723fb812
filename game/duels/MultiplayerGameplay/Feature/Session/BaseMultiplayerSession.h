#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerSession.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerGameplaySettingModel.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPanels.h"

namespace game {

// What a letter is worth now.
int CalculateLetterScore(const PhraseLetterModel& letter, const MultiplayerLevelModel& level);

// The side that begins: boosters may say so, otherwise chance does.
SessionType GetFirstByTurnPriority(const Sides<std::shared_ptr<IMultiplayerSession>>& sessions);

// What both sides of a duel have in common: they type letters into the same phrase and get points for them.
class BaseMultiplayerSession : public Object, public IMultiplayerSession {
 public:
  const std::shared_ptr<BaseProfileModel>& ProfileModel() const override { return _profile; }
  void SetProfileModel(std::shared_ptr<BaseProfileModel> profile) override { _profile = std::move(profile); }
  void SetGameContext(std::shared_ptr<IGameplayMultiplayerContext> context) override { _context = std::move(context); }
  Task<> ProceedOpponentMoveAsync(bool isCorrect, CancellationToken token) override;

 protected:
  explicit BaseMultiplayerSession(MultiplayerGameplaySettingModel& settings) : _settings(settings) {}

  IGameplayMultiplayerContext& Context() const { return *_context; }
  ISynchronizedGameSession& Phrase() const { return *_context->GameSession(); }

  // Tells whether the letter was right.
  Task<bool> HandleKeyboardInputAsync(char16_t input, CancellationToken token);
  virtual Task<> ProcessInput(char16_t input, CancellationToken token);
  Task<> ChangeCarriageIndexAsync(int letterIndex, CancellationToken token);
  // Counts the letters that a hint is about to open. Points don't wait for what they show.
  void ScoreHint(const CancellationToken& token);
  void ShowUse(const IPassiveBooster& booster, const CancellationToken& token);

 private:
  Task<> ScoreLetter(const PhraseLetterModel& letter, CancellationToken token);
  Task<> ScoreMistake(const PhraseLetterModel& letter, CancellationToken token);

  MultiplayerGameplaySettingModel& _settings;
  std::shared_ptr<IGameplayMultiplayerContext> _context;
  std::shared_ptr<BaseProfileModel> _profile;
};

}  // namespace game

#pragma once

#include <map>

#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerTopPanelView.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBoosterViewFactory.h"
#include "game/play/Gameplay/Infrastructure/Reactions.h"
#include "game/player/MainCharacterModule/Infrastructure/BaseCharacterView.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"

namespace game {

// The head of a duel: who plays, for how long, what they have reached and what they have brought.
class GameplayMultiplayerTopPanelPresenter final : public Object, public IGameplayMultiplayerTopPanelPresenter {
 public:
  GameplayMultiplayerTopPanelPresenter(IPassiveBoosterViewFactory& boosterViewFactory,
                                       ICharacterFactory& characterFactory, IMultimediaController& multimediaController)
      : _boosterViewFactory(boosterViewFactory),
        _characterFactory(characterFactory),
        _multimediaController(multimediaController) {}

  void Initialize(GameplayMultiplayerTopPanelView& view, std::shared_ptr<ISynchronizedGameSession> session) override;
  void SetupSessionBoosters(SessionType side, const PassiveBoosters& boosters) override;
  void SetCharacter(SessionType side, const std::string& characterId) override;
  void SelectTurnPLayer(SessionType side, int turnNumber) override;
  void UpdateRoundTime(SessionType side, float remainingTime) override;
  void SetScore(SessionType side, int score) override { _view->scores[side]->SetScore(score); }
  engine::Vector2 GetTimerPosition(SessionType side) override;
  engine::Vector2 GetPanelTurnsPosition(SessionType side) override;
  void Dispose() override { _taps.clear(); }

 private:
  void StartRound(const StartNewRoundAction& action);
  void ChangeTurn(const ChangeSessionTurnAction& action);
  Task<> ShowCorrectInputAsync(CorrectParticipantInputAction action, CancellationToken token);
  Task<> ShowIncorrectInputAsync(IncorrectParticipantInputAction action, CancellationToken token);
  void UpdateScore(const UpdateParticipantScoreAction& action) { SetScore(action.sessionType, action.totalScore); }
  void HighlightBooster(const UsePassiveBoosterAction& action);

  // One side is happy about a move, the other one sad.
  void ShowEmotions(SessionType happySide, const CancellationToken& token);
  Task<> ShowScoreChange(SessionType side, int score, int change, bool isGain, CancellationToken token);
  void ToggleHint(SessionType side);
  void HideHint();

  IPassiveBoosterViewFactory& _boosterViewFactory;
  ICharacterFactory& _characterFactory;
  IMultimediaController& _multimediaController;

  Ref<GameplayMultiplayerTopPanelView> _view;
  Reactions _reactions;
  std::vector<Subscription> _taps;
  Sides<std::map<PassiveBoosterType, Ref<PassiveBoosterView>>> _icons;
  Sides<Ref<BaseCharacterView>> _characters;
  std::optional<SessionType> _openHint;
  bool _hasWarned = false;  // in this round, that the time is low
};

}  // namespace game

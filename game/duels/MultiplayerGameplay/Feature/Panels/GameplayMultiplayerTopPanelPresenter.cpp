#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerTopPanelPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {
namespace {

constexpr float kLowTimeThreshold = 4;  // seconds
constexpr SessionType kSides[] = {SessionType::Player, SessionType::Opponent};

// For a moment.
Task<> ShowEmotion(Ref<BaseCharacterView> character, CharacterEmotionType emotion, CancellationToken token) {
  co_await character->PlayEmotion(emotion, token);
  if (character) character->PlayAnimation(CharacterAnimationType::Idle);
}

}  // namespace

void GameplayMultiplayerTopPanelPresenter::Initialize(GameplayMultiplayerTopPanelView& view,
                                                      std::shared_ptr<ISynchronizedGameSession> session) {
  using Self = GameplayMultiplayerTopPanelPresenter;
  _view = view;
  for (const SessionType side : kSides) {
    _taps.push_back(view.boosters[side]->InfoBtnClicked.Subscribe([this, side] { ToggleHint(side); }));
    _taps.push_back(view.boosters[side]->HintInteracted.Subscribe([this] { HideHint(); }));
  }
  _reactions.Add(*session, *this, &Self::StartRound);
  _reactions.Add(*session, *this, &Self::ChangeTurn);
  _reactions.Add(*session, *this, &Self::ShowCorrectInputAsync);
  _reactions.Add(*session, *this, &Self::ShowIncorrectInputAsync);
  _reactions.Add(*session, *this, &Self::UpdateScore);
  _reactions.Add(*session, *this, &Self::HighlightBooster);
}

void GameplayMultiplayerTopPanelPresenter::SetupSessionBoosters(SessionType side, const PassiveBoosters& boosters) {
  PassiveBoostersPanelView& panel = *_view->boosters[side];
  for (const auto& booster : boosters) {
    const Ref<PassiveBoosterView> icon = _boosterViewFactory.CreatePassiveBoosterView(booster->Type());
    icon->Owner().SetParent(panel.iconContainer, false);
    _icons[side][booster->Type()] = icon;
    const auto* const describable = dynamic_cast<const IEffectDescribable*>(booster.get());
    panel.AddHintRow({_boosterViewFactory.CreatePassiveBoosterView(booster->Type())->Owner(), booster->Description(),
                      describable ? describable->EffectDescription() : ""});
  }
}

void GameplayMultiplayerTopPanelPresenter::SetCharacter(SessionType side, const std::string& characterId) {
  const Ref<BaseCharacterView> character = _characterFactory.SpawnCharacter(characterId, nullptr);
  if (character) character->SetParent(_view->participants[side]->participantContainer, false);
  _characters[side] = character;
}

void GameplayMultiplayerTopPanelPresenter::SelectTurnPLayer(SessionType side, int turnNumber) {
  _view->ShowTurnOf(side);
  _view->participants[side]->SetTurns(turnNumber);
}

void GameplayMultiplayerTopPanelPresenter::StartRound(const StartNewRoundAction& action) {
  _hasWarned = false;
  SelectTurnPLayer(action.sessionType, action.turnNumber);
  _view->participants[action.sessionType]->StartTimer(static_cast<float>(action.roundDurationInSeconds));
  for (const SessionType side : kSides)
    if (_characters[side]) _characters[side]->SetScaleFaded(side != action.sessionType);
}

void GameplayMultiplayerTopPanelPresenter::ChangeTurn(const ChangeSessionTurnAction& action) {
  _view->participants[action.sessionType]->SetTurns(action.remainingTurns);
}

void GameplayMultiplayerTopPanelPresenter::UpdateRoundTime(SessionType side, float remainingTime) {
  _view->participants[side]->SetTimeIsLow(remainingTime > 0 && remainingTime < kLowTimeThreshold);
  _view->participants[side]->ShowTime(remainingTime);
  if (remainingTime <= kLowTimeThreshold && !std::exchange(_hasWarned, true))
    _multimediaController.PlayHapticFeedback(VibrationPattern::RigidImpact);
}

engine::Vector2 GameplayMultiplayerTopPanelPresenter::GetTimerPosition(SessionType side) {
  return _view->participants[side]->timer->GetRect().WorldPosition();
}

engine::Vector2 GameplayMultiplayerTopPanelPresenter::GetPanelTurnsPosition(SessionType side) {
  return _view->participants[side]->turnsContainer->GetRect().WorldPosition();
}

Task<> GameplayMultiplayerTopPanelPresenter::ShowCorrectInputAsync(CorrectParticipantInputAction action,
                                                                   CancellationToken token) {
  ShowEmotions(action.sessionType, token);
  return ShowScoreChange(action.sessionType, action.totalScore, action.addedScore, true, std::move(token));
}

Task<> GameplayMultiplayerTopPanelPresenter::ShowIncorrectInputAsync(IncorrectParticipantInputAction action,
                                                                     CancellationToken token) {
  ShowEmotions(OtherSide(action.sessionType), token);
  return ShowScoreChange(action.sessionType, action.totalScore, action.penaltyScore, false, std::move(token));
}

void GameplayMultiplayerTopPanelPresenter::ShowEmotions(SessionType happySide, const CancellationToken& token) {
  for (const SessionType side : kSides)
    if (_characters[side])
      ShowEmotion(_characters[side],
                  side == happySide ? CharacterEmotionType::Happiness : CharacterEmotionType::Sadness, token)
          .Forget();
}

Task<> GameplayMultiplayerTopPanelPresenter::ShowScoreChange(SessionType side, int score, int change, bool isGain,
                                                             CancellationToken token) {
  if (change == 0) return CompletedTask();
  return _view->scores[side]->ShowChangeAsync(score, change, isGain, std::move(token));
}

void GameplayMultiplayerTopPanelPresenter::HighlightBooster(const UsePassiveBoosterAction& action) {
  const auto icon = _icons[action.sessionType].find(action.boosterType);
  if (icon != _icons[action.sessionType].end())
    icon->second->SetHighlightState(action.sessionType == SessionType::Player);
}

void GameplayMultiplayerTopPanelPresenter::ToggleHint(SessionType side) {
  const bool wasOpen = _openHint == side;
  HideHint();
  if (wasOpen) return;
  _openHint = side;
  _view->boosters[side]->ShowHint();
  _multimediaController.Play(AudioSoundParams::HintToggle, VibrationPattern::SoftImpact);
}

void GameplayMultiplayerTopPanelPresenter::HideHint() {
  if (const auto side = std::exchange(_openHint, std::nullopt)) _view->boosters[*side]->HideHint();
}

}  // namespace game

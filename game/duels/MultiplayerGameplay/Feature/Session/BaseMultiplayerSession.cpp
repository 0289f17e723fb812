#include "game/duels/MultiplayerGameplay/Feature/Session/BaseMultiplayerSession.h"

#include "engine/core/Waits.h"
#include "engine/data/Random.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

using engine::WhenAll;

int CalculateLetterScore(const PhraseLetterModel& letter, const MultiplayerLevelModel& level) {
  switch (GetIndicatorType(letter)) {
    case IndicatorType::Gold:
      return level.pointsScoreMax;
    case IndicatorType::Silver:
      return level.pointsScoreMed;
    default:
      return level.pointsScoreMin;
  }
}

SessionType GetFirstByTurnPriority(const Sides<std::shared_ptr<IMultiplayerSession>>& sessions) {
  std::optional<SessionType> first, second;
  for (const SessionType side : {SessionType::Player, SessionType::Opponent}) {
    const auto* const booster = sessions[side]->ProfileModel()->TryGetBoosterForUse<ITurnOrderModifier>();
    if (booster) (booster->GetTurnPriority() == TurnOrderPriority::First ? first : second) = side;
  }
  if (first) return *first;
  if (second) return OtherSide(*second);
  return engine::Random::Int(0, 2) == 0 ? SessionType::Player : SessionType::Opponent;
}

Task<> BaseMultiplayerSession::ProceedOpponentMoveAsync(bool isCorrect, CancellationToken token) {
  const auto* const booster = isCorrect ? nullptr : _profile->TryGetBoosterForUse<IOpponentMistakeBonus>();
  const int bonus = booster ? booster->GetBonusForOpponentMistake() : 0;
  if (bonus <= 0) return CompletedTask();
  _profile->AddScore(bonus);
  ShowUse(*booster, token);
  return Phrase().ExecuteActionReaction(CorrectParticipantInputAction{SessionType(), _profile->LevelScore(), bonus},
                                        token);
}

Task<bool> BaseMultiplayerSession::HandleKeyboardInputAsync(char16_t input, CancellationToken token) {
  const PhraseLetterModel& letter = GetSelectedPhraseLetter(Phrase().Level()->phrase);
  const bool isCorrect = Phrase().IsCorrectInput(input);
  if (!isCorrect) _profile->stats.AddMistakeIndex(letter.index);
  ++_profile->stats.symbolsEnter;
  // Before the letter opens, as that changes what it is worth.
  (isCorrect ? ScoreLetter(letter, token) : ScoreMistake(letter, token)).Forget();
  co_await ProcessInput(input, token);
  co_return isCorrect;
}

Task<> BaseMultiplayerSession::ProcessInput(char16_t input, CancellationToken token) {
  return Phrase().ProcessInputAsync(SessionType(), Context().KeyboardPresenter()->GetLetterPosition(input), input,
                                    token);
}

Task<> BaseMultiplayerSession::ChangeCarriageIndexAsync(int letterIndex, CancellationToken token) {
  ++_profile->stats.phraseLetterTapCount;
  return Phrase().ChangeCarriageIndexAsync(SessionType(), letterIndex,
                                           Context().PhrasePresenter()->GetLetterCarriagePosition(letterIndex), token);
}

void BaseMultiplayerSession::ScoreHint(const CancellationToken& token) {
  const PhraseLetterModel& selected = GetSelectedPhraseLetter(Phrase().Level()->phrase);
  if (!_settings.IsRevealAllLettersMode()) return ScoreLetter(selected, token).Forget();
  for (const PhraseLetterModel* const letter : selected.alphabetLetter->phraseLetters)
    if (letter->state == PhraseLetterState::Hidden) ScoreLetter(*letter, token).Forget();
}

void BaseMultiplayerSession::ShowUse(const IPassiveBooster& booster, const CancellationToken& token) {
  Phrase().ExecuteActionReaction(UsePassiveBoosterAction{booster.Type(), SessionType()}, token).Forget();
}

Task<> BaseMultiplayerSession::ScoreLetter(const PhraseLetterModel& letter, CancellationToken token) {
  const int value = CalculateLetterScore(letter, *Phrase().Level());
  std::vector<ScoreIndicatorData> indicators = {{ScoreIndicatorType::LetterPoints, value, ScoreChangeType::Increase}};
  std::vector<const IPassiveBooster*> used;
  int multiplier = 1, bonus = 0;
  for (const auto* const booster : _profile->TryGetBoostersForUse<ILetterMultiplierModifier>()) {
    const int factor = booster->GetMultiplier(letter);
    if (factor <= 1) continue;
    multiplier *= factor;
    used.push_back(booster);
    indicators.push_back({ScoreIndicatorType::Multiplayer, factor, ScoreChangeType::Increase});
  }
  for (const auto* const booster : _profile->TryGetBoostersForUse<ILetterBonusPointsModifier>()) {
    const int points = booster->GetBonusPoints(letter);
    if (points <= 0) continue;
    bonus += points;
    used.push_back(booster);
    indicators.push_back({ScoreIndicatorType::BonusPoints, points, ScoreChangeType::Increase});
  }
  const int added = value * multiplier + bonus;
  _profile->AddScore(added);

  Task<> score = Phrase().ExecuteActionReaction(
      CorrectParticipantInputAction{SessionType(), _profile->LevelScore(), added}, token);
  for (const IPassiveBooster* const booster : used) ShowUse(*booster, token);
  return WhenAll(std::move(score),
                 Phrase().ExecuteActionReaction(ShowScoreIndicatorsAction{letter.index, std::move(indicators)}, token));
}

Task<> BaseMultiplayerSession::ScoreMistake(const PhraseLetterModel& letter, CancellationToken token) {
  const auto* const protection = _profile->TryGetBoosterForUse<IMistakeProtection>();
  const bool costsPoints = Phrase().Level()->shouldDeductPointsForMistake && !protection && _profile->LevelScore() > 0;
  const int penalty = costsPoints ? _profile->DeductScore(CalculateLetterScore(letter, *Phrase().Level())) : 0;
  if (protection) ShowUse(*protection, token);
  Task<> score = Phrase().ExecuteActionReaction(
      IncorrectParticipantInputAction{SessionType(), _profile->LevelScore(), penalty}, token);
  if (!costsPoints) return score;
  return WhenAll(std::move(score),
                 Phrase().ExecuteActionReaction(
                     ShowScoreIndicatorsAction{
                         letter.index, {{ScoreIndicatorType::LetterPoints, penalty, ScoreChangeType::Decrease}}},
                     token));
}

}  // namespace game

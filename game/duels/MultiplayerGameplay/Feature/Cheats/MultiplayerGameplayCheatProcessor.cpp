#include "game/duels/MultiplayerGameplay/Feature/Cheats/MultiplayerGameplayCheatProcessor.h"

#include "engine/core/Waits.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerActions.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/outside/DebugPanel/Infrastructure/DebugCheatConstants.h"

namespace game {
namespace {

constexpr int kCheatScoreDifference = 300;
constexpr double kSecondsToWatch = 2;

void LetWin(BaseProfileModel& winner, const BaseProfileModel& other) {
  const int lag = other.LevelScore() - winner.LevelScore();
  if (lag >= 0) winner.AddScore(lag + kCheatScoreDifference);
}
void LetPlayerWin(BaseProfileModel& player, BaseProfileModel& opponent) { LetWin(player, opponent); }
void LetOpponentWin(BaseProfileModel& player, BaseProfileModel& opponent) { LetWin(opponent, player); }
void LetBothWin(BaseProfileModel& player, BaseProfileModel& opponent) {
  const int middle = (player.LevelScore() + opponent.LevelScore()) / 2;
  for (BaseProfileModel* const profile : {&player, &opponent}) profile->AddScore(middle - profile->LevelScore());
}

using Outcome = void (*)(BaseProfileModel& player, BaseProfileModel& opponent);
const std::map<std::string, Outcome> kOutcomes = {{DebugCheatConstants::WinLevelCheatName, LetPlayerWin},
                                                  {DebugCheatConstants::LoseLevelCheatName, LetOpponentWin},
                                                  {DebugCheatConstants::DrawLevelCheatName, LetBothWin}};

}  // namespace

Task<> MultiplayerGameplayCheatProcessor::ProcessCheatAsync(std::string cheatName,
                                                            std::shared_ptr<MultiplayerLevelModel> level,
                                                            std::shared_ptr<BaseProfileModel> player,
                                                            std::shared_ptr<BaseProfileModel> opponent,
                                                            ActionReactorPtr actionReactor, CancellationToken token) {
  const Outcome* const setScores = Find(kOutcomes, cheatName);
  if (!setScores) throw std::invalid_argument("Cheat processor with name " + cheatName + " not found");
  (*setScores)(*player, *opponent);

  std::vector<Task<>> reactions;
  for (AlphabetLetterModel& letter : level->alphabetLetters) {
    if (letter.state == AlphabetLetterState::Completed || letter.phraseLetters.empty()) continue;
    CompleteAlphabetLetter(letter);
    reactions.push_back(
        ExecuteCompleteAlphabetLetterActions(actionReactor, letter, *letter.phraseLetters.front(), token));
  }
  for (const auto& [side, profile] : {std::pair(SessionType::Player, player), {SessionType::Opponent, opponent}})
    reactions.push_back(
        actionReactor->ExecuteActionReaction(UpdateParticipantScoreAction{side, profile->LevelScore()}, token));
  co_await engine::WhenAll(std::move(reactions));
  co_await engine::Delay(kSecondsToWatch, token);
}

}  // namespace game

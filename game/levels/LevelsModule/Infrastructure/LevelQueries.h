#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

namespace game {

// The level is won: every letter that the phrase has is completed.
bool IsAllLettersCompleted(const LevelModel& level);
int GetCompletedAlphabetLettersAmount(const LevelModel& level);
CipherType GetCipherType(const LevelModel& level);
CipherType GetCipherType(const AlphabetLetters& alphabetLetters);
// How many percent of the letters that were hidden at the start are solved.
int GetClosenessPercent(const LevelModel& level);
int SingleLockersCount(const LevelModel& level);
int SingleLockersUnlockedCount(const LevelModel& level);
int DoubleLockersCount(const LevelModel& level);
int DoubleLockersUnlockedCount(const LevelModel& level);
// No letter was solved in this level yet, and this one is untouched.
bool IsFirstOpenLetter(const LevelModel& level, const AlphabetLetterModel& selectedAlphabetLetter);

inline constexpr int DirectionRight = 1;
PhraseLetterModel& GetSelectedPhraseLetter(PhraseModel& phrase);
const PhraseLetterModel& GetSelectedPhraseLetter(const PhraseModel& phrase);
// Blocked letters count as hidden here, and as opened in the two below.
int GetHiddenLettersAmount(const PhraseModel& phrase);
int GetOpenedLettersAmount(const PhraseModel& phrase);
int GetLettersOpenPercent(const PhraseModel& phrase);

// The position of the next hidden letter from the carriage on, or nothing. The search goes round the ends, passes over
// blocked letters, and looks at the carriage's own letter only with `selfCheck`.
std::optional<int> TryGetNextHiddenLetterIndex(const PhraseModel& phrase, int direction = DirectionRight,
                                               bool selfCheck = true);
std::optional<int> TryGetNextHiddenLetterIndex(const std::vector<PhraseLetterModel*>& letters, int carriageIndex,
                                               int direction, bool selfCheck);

bool IsAllAlphabetLettersOpenedInPhrase(const AlphabetLetterModel& alphabetLetter);
void CompleteAlphabetLetter(AlphabetLetterModel& alphabetLetter);
void OpenAllPhraseLetters(AlphabetLetterModel& alphabetLetter);

// The letters of the hint's part, in capitals.
std::u16string GetWord(const PhrasePartHintModel& hint);

// The models as text, for the log.
std::string ToString(const LevelModel& level);
std::string ToString(const PhraseModel& phrase);
std::string ToString(const PhraseLetterModel& letter);
std::string ToString(const PhrasePartHintModel& hint);

}  // namespace game

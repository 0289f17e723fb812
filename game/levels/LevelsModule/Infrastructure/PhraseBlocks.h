#pragma once

#include <cstdint>
#include <memory>
#include <vector>

#include "game/levels/LevelsModule/Infrastructure/PhraseLetterModel.h"

namespace game {

enum class PhraseBlockType { Text, Letter, SingleLocker, DoubleLocker, Countdown, Scratch };

inline PhraseBlockType ToPhraseBlockType(std::string_view text) { return FromName<PhraseBlockType>(text); }

// One character cell of a display line. A character that is no letter is of this class itself.
struct PhraseBlockModel {
  PhraseBlockModel(char16_t text, PhraseBlockType type) : text(text), type(type) {}
  PhraseBlockModel(const PhraseBlockModel&) = delete;  // a block is known by its identity
  virtual ~PhraseBlockModel() = default;

  const char16_t text;
  const PhraseBlockType type;
};

// A cell that shows a letter of the phrase.
struct LetterPhraseBlockModel : PhraseBlockModel {
  LetterPhraseBlockModel(char16_t text, PhraseBlockType type, int letterIndex)
      : PhraseBlockModel(text, type), letterIndex(letterIndex) {}

  const int letterIndex;
};

// Sides of a locker, as a set of bits; none of them is the bit `None`.
enum class LockerSideState : uint8_t { None = 1, Left = 2, Right = 4 };

constexpr LockerSideState operator|(LockerSideState a, LockerSideState b) {
  return static_cast<LockerSideState>(static_cast<uint8_t>(a) | static_cast<uint8_t>(b));
}
constexpr bool Has(LockerSideState sides, LockerSideState side) {
  return (static_cast<uint8_t>(sides) & static_cast<uint8_t>(side)) == static_cast<uint8_t>(side);
}

// A locker on a letter: it opens as the letters beside it are solved, a single one with one side, a double one with
// all.
struct LockerPhraseBlockModel : LetterPhraseBlockModel {
  LockerPhraseBlockModel(char16_t text, PhraseBlockType type, int letterIndex, LockerSideState targetSides,
                         LockerSideState currentState)
      : LetterPhraseBlockModel(text, type, letterIndex), targetSides(targetSides), currentState(currentState) {}

  bool IsSingleCompleted() const {
    return Has(currentState, LockerSideState::Left) || Has(currentState, LockerSideState::Right);
  }
  bool IsDoubleCompleted() const { return currentState == targetSides; }
  void CompleteSide(LockerSideState side);

  const LockerSideState targetSides;
  LockerSideState currentState;
};

// A counter on a letter, which goes down with every correct letter and frees its own at 0.
struct CountdownPhraseBlockModel : LetterPhraseBlockModel {
  CountdownPhraseBlockModel(char16_t text, PhraseBlockType type, int letterIndex, int counter)
      : LetterPhraseBlockModel(text, type, letterIndex), counter(counter) {}

  bool IsCompleted() const { return counter < 1; }
  void DecrementCounter() { --counter; }

  int counter;
};

enum class ScratchState { InProgress, Completed };

inline ScratchState ToScratchState(std::string_view text) { return FromName<ScratchState>(text); }

// A card over a letter that hides its code.
struct ScratchPhraseBlockModel : LetterPhraseBlockModel {
  ScratchPhraseBlockModel(char16_t text, PhraseBlockType type, int letterIndex, ScratchState state)
      : LetterPhraseBlockModel(text, type, letterIndex), state(state) {}

  ScratchState state;
};

// A block together with the phrase letter that it shows.
template <class Block>
struct BlockOnLetter {
  Block* block;
  PhraseLetterModel* letter;
};

// The letter-bearing blocks of a line by kind, in the order in which they were added. A level that was just built lists
// the blockers among the letters too, a restored one does not: look a block up under its own kind.
struct SpecificPhraseBlocksModel {
  // Adds a block to those of its kind.
  void Add(LetterPhraseBlockModel& block, PhraseLetterModel& letter);
  // The letter that a block of any kind shows; null for a block that shows none.
  PhraseLetterModel* FindLetter(const PhraseBlockModel& block) const;

  std::vector<BlockOnLetter<LetterPhraseBlockModel>> phraseBlocksLetters;
  std::vector<BlockOnLetter<LockerPhraseBlockModel>> phraseBlocksSingleLockers;
  std::vector<BlockOnLetter<LockerPhraseBlockModel>> phraseBlocksDoubleLockers;
  std::vector<BlockOnLetter<CountdownPhraseBlockModel>> phraseBlocksCountdowns;
  std::vector<BlockOnLetter<ScratchPhraseBlockModel>> phraseBlocksScratches;
};

// One display line: a block for each of its characters.
struct PhraseLineModel {
  std::vector<std::unique_ptr<PhraseBlockModel>> blocks;
  SpecificPhraseBlocksModel specificPhraseBlocksModel;
};

}  // namespace game

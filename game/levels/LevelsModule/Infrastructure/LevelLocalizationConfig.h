#pragma once

#include <optional>
#include <string>
#include <vector>

namespace game {

// The text without white space at its ends.
std::string Trimmed(std::string_view text);
std::u16string Trimmed(std::u16string_view text);

// A hint for a part of the phrase, given by its first and last character.
struct PhrasePartHintConfig {
  int startIndex = 0;
  int endIndex = 0;
  std::string hint;
};

// A picture for a part of the phrase, given by its first and last character.
struct PictureConfig {
  int startIndex = 0;
  int endIndex = 0;
  std::string pictureId;
};

// What a level is built from: its content in one language. Positions count the UTF-16 units of the phrase, from 0.
struct LevelLocalizationConfig {
  // Takes white space off the ends of the texts.
  void Trim();

  std::u16string quoteShort;  // the phrase to solve
  std::string quoteFull;
  std::vector<int> cipherIndices;  // the characters that start hidden
  std::string copyright;
  std::string theme;
  int singleLocksAmount = 0;
  int doubleLocksAmount = 0;
  std::vector<PhrasePartHintConfig> hints;
  std::optional<PictureConfig> picture;
  std::vector<int> countdowns;  // the counter of each countdown
  int scratchesAmount = 0;
};

}  // namespace game

/*
 * Turns a level and its phrase into readable text, one labelled value after another. The level's
 * text ends with that of its phrase, which strings together the texts of its letters, lines and
 * hints, so a change to a small piece shows up in the larger ones. Characters are UTF-16 in the
 * models and pass through the Text helpers to become UTF-8 before they are formatted. Pointers to
 * letters, blocks and hints are followed directly, so the model has to be fully linked first.
 */
#include <fmt/format.h>

#include "engine/data/Unicode.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {
namespace {

std::string Text(std::u16string_view text) { return engine::ToUtf8(text); }
std::string Text(char16_t character) { return Text({&character, 1}); }

std::string Text(const AlphabetLetterModel& letter) {
  std::string variants;
  // The separator goes before each variant but the first, so two variants give "a, b" and none
  // give an empty text.
  for (const char16_t variant : letter.diacriticLetters) variants += (variants.empty() ? "" : ", ") + Text(variant);
  // A letter without a cipher keeps its field in the output, with nothing after the name.
  const std::string cipher =
      letter.cipher ? fmt::format("{} {}", letter.cipher->code, ToStringValue(letter.cipher->cipherType)) : "";
  return fmt::format(
      "AlphabetLetterModel: Letter={}, State={}, IsCiphered={}, Cipher={}, IsVowel={}, DiacriticLetters={}",
      Text(letter.letter), ToStringValue(letter.state), letter.IsCiphered(), cipher, letter.isVowel, variants);
}

std::string Text(const PhraseBlockModel& block) {
  return fmt::format("PhraseBlockModel: Text={}, Type={}", Text(block.text), ToStringValue(block.type));
}

}  // namespace

std::string ToString(const PhraseLetterModel& letter) {
  return fmt::format("PhraseLetterModel: Letter={}, Index={}, State={}, AlphabetLetter={}", Text(letter.letter),
                     letter.index, ToStringValue(letter.state), Text(*letter.alphabetLetter));
}

std::string ToString(const PhrasePartHintModel& hint) {
  std::string text = "PhrasePartHintModel:\nHint: " + hint.hint + "\nLetters:\n";
  for (const PhraseLetterModel* const letter : hint.letters) text += ToString(*letter) + "\n";
  return text;
}

std::string ToString(const PhraseModel& phrase) {
  std::string text = "PhraseModel:\nLetters:\n";
  for (const PhraseLetterModel& letter : phrase.letters) text += ToString(letter) + "\n";
  text += "Lines:\n";
  for (const PhraseLineModel& line : phrase.lines) {
    text += "PhraseLineModel:\nBlocks:\n";
    for (const auto& block : line.blocks) text += Text(*block) + "\n";
    text += "PhraseBlocksLetters:\n";
    // Prints the general letter list alone. The blockers of a restored level are not in it and
    // show up just under Blocks.
    for (const auto& [block, letter] : line.specificPhraseBlocksModel.phraseBlocksLetters)
      text += fmt::format("Block: {}, Letter: {}\n", Text(*block), ToString(*letter));
  }
  text += "Hints:\n";
  // Each hint's text already ends with a line break, so none is added.
  for (const auto& hint : phrase.hints) text += ToString(*hint);
  return text + fmt::format("CarriageIndex: {}", phrase.carriageIndex);
}

std::string ToString(const LevelModel& level) {
  const LevelLocalizationModel& texts = level.levelLocalization;
  std::string text = fmt::format(
      "LevelModel:\nLevelNumber: {}\nLevelType: {}\nLevelLocalization: {} ({}, {})\nMistakes: {}\n"
      "AlphabetLetters:\n",
      level.levelNumber, ToStringValue(level.levelType), Text(texts.quoteShort), texts.theme.value_or(""),
      texts.copyright, level.mistakesCount);
  for (const AlphabetLetterModel& letter : level.alphabetLetters)
    text += fmt::format("Key: {}, Value: {}\n", Text(letter.letter), Text(letter));
  return text + "Phrase: " + ToString(level.phrase);
}

}  // namespace game

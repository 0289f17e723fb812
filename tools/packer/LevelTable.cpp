/*
 * Renders the levels of the journey as lines of text, with a cell for each language and the type
 * and mechanics at the end. The cells are worked out from the packed texts, so the hidden
 * positions must have been chosen before. A language without a text for the level gets a blank
 * cell, which keeps the columns in line.
 */
#include "tools/packer/LevelTable.h"

#include <fmt/format.h>

#include "tools/packer/Languages.h"
#include "tools/packer/Phrase.h"

namespace packer {
namespace {

std::string HiddenAndUnknown(const Json& text, const game::AlphabetData& alphabet, bool hasPaper) {
  const Phrase phrase(text, alphabet);
  std::set<char16_t> known = phrase.Letters(false), all = phrase.Letters(true);
  // With a and b open and b, c and d hidden, all has 4 letters and known has 2, so 2 must be
  // guessed. A picture over d tells that letter and leaves 1.
  all.insert(known.begin(), known.end());
  if (text.contains("picture"))
    for (int i = Number(text["picture"], "startIndex"); i <= Number(text["picture"], "endIndex"); ++i)
      known.insert(phrase.letters[i]);
  const auto letters = std::ranges::count_if(phrase.letters, [](char16_t letter) { return letter != 0; });
  // A corner paper covers the whole phrase, so its letters count as hidden whatever their flags
  // say.
  return fmt::format("{}/{}", hasPaper ? letters : phrase.HiddenCount(), all.size() - known.size());
}

}  // namespace

std::string LevelTable(Content& packed, game::IAlphabetStorage& alphabets) {
  std::string table = "level";
  for (const Language& language : kLanguages) table += fmt::format("{:>7}", language.code);
  for (const Json& level : packed.Entries(kJourney)) {
    const std::vector<std::string> mechanics = level.value("mechanics", std::vector<std::string>());
    const bool hasPaper = std::ranges::count(mechanics, "CornerPaper") > 0;
    table += fmt::format("\n{:5}", Number(level, "levelNumber"));
    for (const Language& language : kLanguages) {
      const Json& texts = packed.Entries(language.texts);
      const auto text =
          std::ranges::find(texts, Text(level, language.levelId), [](const Json& t) { return Text(t, "id"); });
      const game::AlphabetData& alphabet = *alphabets.GetAlphabetDataByLanguageCode(language.code);
      table += fmt::format("{:>7}", text == texts.end() ? "" : HiddenAndUnknown(*text, alphabet, hasPaper));
    }
    table += fmt::format("  {} {}", Text(level, "levelType"), fmt::join(mechanics, " "));
  }
  return table;
}

}  // namespace packer

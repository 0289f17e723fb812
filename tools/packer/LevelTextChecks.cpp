/*
 * Checks the text of one level or duel, and tells mistakes through a callback instead of stopping
 * at the first. Text and alphabet make a Phrase, whose letters hold 0 where a character is no
 * letter of that alphabet. CheckLevelText runs the checks in turn; the picture comes before
 * reading and mechanics, because both need the positions it covers. CheckDuelText adds the rules
 * for duels to these, while CheckFirstLevelText looks at a single rule and relies on none of the
 * others.
 */
#include "tools/packer/LevelTextChecks.h"

#include <fmt/format.h>

#include <algorithm>
#include <set>

#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "engine/templates/Assets.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/levels/LevelsModule/Infrastructure/ILineBreakerService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationConfig.h"
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"
#include "tools/packer/Phrase.h"

namespace packer {
namespace {

using game::Has;
using game::MechanicType;
using Reporter = std::function<void(const std::string& mistake)>;

constexpr int kLineLength = game::ILineBreakerService::MaxLineLength;

// What a text must hold for a mechanic of its level.
const std::pair<MechanicType, std::string> kMechanicFields[] = {{MechanicType::SingleLocker, "singleLocksAmount"},
                                                                {MechanicType::DoubleLocker, "doubleLocksAmount"},
                                                                {MechanicType::Pictures, "picture"},
                                                                {MechanicType::Countdown, "countdowns"},
                                                                {MechanicType::Scratch, "scratchesAmount"}};

void CheckCharacters(const Phrase& phrase, const Json& text, const Reporter& report) {
  const std::u16string& characters = phrase.characters;
  if (game::Trimmed(characters) != characters) report("the phrase begins or ends with a blank");
  if (characters.find_first_of(u"\r\n") != std::u16string::npos) report("the phrase has a line break");
  // A letter from outside the alphabet has 0 in phrase.letters, just like a blank or a comma, so
  // only Culture can tell it from those.
  for (size_t i = 0; i < characters.size(); ++i)
    if (!phrase.letters[i] && engine::Culture::IsLetter(characters[i]))
      report(fmt::format("\"{}\" is no letter of this language", engine::ToUtf8({&characters[i], 1})));
  for (const int position : text.value("cipherIndices", std::vector<int>()))
    if (!phrase.IsLetter(position)) report(fmt::format("hides position {}, where no letter is", position));
  if (!phrase.HiddenCount()) report("hides no letter");
}

void CheckHints(const Phrase& phrase, const Json& text, const Reporter& report) {
  std::set<int> starts;
  for (const Json& hint : text.value("hints", Json::array())) {
    const int start = Number(hint, "startIndex"), end = Number(hint, "endIndex");
    const std::string name = fmt::format("the hint \"{}\" ", Text(hint, "hint"));
    if (Text(hint, "hint").empty()) report("a hint has no text");
    // Tested first, because the next branch uses start and end as offsets into phrase.hidden. Both
    // ends belong to the hint, hence the + 1 in the count. From 5 to 9 there are 5 characters
    // while end - start is 4, so the last branch needs >= to catch a hint that is one too long.
    if (!phrase.IsLetter(start) || !phrase.IsLetter(end) || end <= start)
      report(name + "must reach from a letter to a later one");
    else if (std::count(phrase.hidden.begin() + start, phrase.hidden.begin() + end + 1, true) == 0)
      report(name + "explains no hidden letter");
    else if (end - start >= kLineLength)
      report(name + "is for more than a line holds");
    if (!starts.insert(start).second) report(name + "begins where another does");
  }
}

// The positions under the picture.
std::set<int> CheckPicture(const Phrase& phrase, const Json& text, const Reporter& report) {
  std::set<int> positions;
  if (!text.contains("picture")) return positions;
  const int start = Number(text["picture"], "startIndex"), end = Number(text["picture"], "endIndex");
  // After a bad range the set stays empty, and the later checks go on as if there were no picture.
  if (!phrase.IsLetter(start) || !phrase.IsLetter(end) || end < start) {
    report("the picture must reach from a letter to a later one");
    return positions;
  }
  for (int i = start; i <= end; ++i) positions.insert(i);
  // The range may also hold characters that are no letters; those can't be hidden and are passed
  // over.
  if (std::any_of(positions.begin(), positions.end(), [&](int i) { return phrase.IsLetter(i) && !phrase.hidden[i]; }))
    report("the word of the picture must be hidden");
  const std::string picture = Text(text["picture"], "pictureId");
  const std::string file = fmt::format("PictureOnLevel/{0}/{0}", picture);
  if (engine::Assets::Find("downloads/pictures", file, {".svg", ".png", ".jpg"}).empty())
    report(fmt::format("there is no picture \"{}\"", file));
  return positions;
}

// Whether the phrase fits its lines, and somebody can read it and the whole quote.
void CheckReading(const Phrase& phrase, const std::set<int>& picture, const Json& text, int mostLines,
                  const Reporter& report) {
  // Goes word by word. For "to be", start and end are 0 and 2, then 3 and 5: after the last blank
  // find gives npos, which min turns into the size. Here end lies behind the word, so a word of
  // exactly kLineLength passes.
  for (size_t start = 0, end; start < phrase.characters.size(); start = end + 1) {
    end = std::min(phrase.characters.find(u' ', start), phrase.characters.size());
    if (end - start > kLineLength)
      report(
          fmt::format("\"{}\" is too long for a line", engine::ToUtf8(phrase.characters.substr(start, end - start))));
  }
  if (const int lines = static_cast<int>(phrase.Lines().size()); lines > mostLines)
    report(fmt::format("has {} lines, at most {} can be read at a glance", lines, mostLines));
  if (!phrase.CanBeRead(picture)) report("too little stands open to begin with, or to get on");
  // An absent quoteFull reads as empty and is reported too.
  if (!Text(text, "quoteFull").starts_with(Text(text, "quoteShort"))) report("quoteFull doesn't begin with the phrase");
}

// Whether the phrase has what the level's mechanics need, and room for them.
void CheckMechanics(Phrase phrase, const std::set<int>& picture, const Json& level, const Json& text,
                    const Reporter& report) {
  const MechanicType mechanics = game::ToMechanicType(level.value("mechanics", std::vector<std::string>()));
  for (const auto& [mechanic, field] : kMechanicFields) {
    const bool isWanted = Has(mechanics, mechanic), isThere = text.contains(field);
    if (isWanted && !isThere) report(fmt::format("has no {}, but its level has {}", field, ToMechanicString(mechanic)));
    if (!isWanted && isThere) report(fmt::format("has {}, but its level has no {}", field, ToMechanicString(mechanic)));
  }

  // The cards are dealt to letters by chance; those on letters that are never hidden fall away.
  const std::set<char16_t> open = phrase.Letters(false), hidden = phrase.Letters(true);
  const auto neverHidden = std::count_if(open.begin(), open.end(), [&](char16_t l) { return !hidden.contains(l); });
  // Where 3 letters are never hidden, 3 cards could all land on them, so 3 are reported and 4
  // pass. An absent field reads as 0 and would be reported as well, hence the test that it is
  // there.
  if (const int cards = Number(text, "scratchesAmount"); text.contains("scratchesAmount") && cards <= neverHidden)
    report(fmt::format("{} scratch cards may all fall away: {} letters are never hidden", cards, neverHidden));

  if (Has(mechanics, MechanicType::CornerPaper)) {
    if (open.empty()) report("a corner paper needs letters that are not hidden");
    // Under a paper the whole phrase is hidden, so the room and the counts below are those of all
    // its letters. A 0 turns into false, so blanks stay open. The phrase is a copy, which leaves
    // the caller's flags alone, and the set of open letters was taken before this.
    for (size_t i = 0; i < phrase.letters.size(); ++i) phrase.hidden[i] = phrase.letters[i];
  }
  const int lockers = Number(text, "singleLocksAmount") + Number(text, "doubleLocksAmount");
  if (const int room = phrase.LockerRoom(picture); lockers > room)
    report(fmt::format("has {} lockers, but room for {}: each needs three hidden letters in a row", lockers, room));
  // The lockers and one more letter are taken off, and each further countdown gets one less. 12
  // hidden letters and 2 lockers allow 9 for the first counter and 8 for the second.
  int most = phrase.HiddenCount() - lockers - 1;
  for (const int counter : text.value("countdowns", std::vector<int>())) {
    if (counter < 1 || counter > most) report(fmt::format("a countdown from {} must be from 1 to {}", counter, most));
    --most;
  }
}

}  // namespace

void CheckLevelText(const Json& text, const Json& level, const game::AlphabetData& alphabet, int mostLines,
                    const Reporter& report) {
  const Phrase phrase(text, alphabet);
  if (phrase.characters.empty()) return report("has no phrase (quoteShort)");
  if (Text(text, "copyright").empty()) report("has no source (copyright)");
  CheckCharacters(phrase, text, report);
  CheckHints(phrase, text, report);
  const std::set<int> picture = CheckPicture(phrase, text, report);
  CheckReading(phrase, picture, text, mostLines, report);
  CheckMechanics(phrase, picture, level, text, report);
}

void CheckDuelText(const Json& text, const game::AlphabetData& alphabet, const Reporter& report) {
  // An empty level names no mechanics, so a field for lockers, a picture, countdowns or scratch
  // cards is reported in a duel.
  CheckLevelText(text, Json::object(), alphabet, 4, report);
  const Phrase phrase(text, alphabet);
  std::map<char16_t, std::pair<int, int>> kinds;  // how often each letter is there, and how often hidden
  int letters = 0;
  for (size_t i = 0; i < phrase.letters.size(); ++i) {
    if (!phrase.letters[i]) continue;
    ++letters;
    auto& [all, hidden] = kinds[phrase.letters[i]];
    ++all;
    hidden += phrase.hidden[i];
  }
  int once = 0, pairs = 0, others = 0;
  for (const auto& [letter, kind] : kinds) {
    const auto& [all, hidden] = kind;
    // An E that occurs 4 times and is hidden 3 times adds 3 to others. A Z hidden at its one place
    // adds 1 to once. An L hidden at both its places adds 1 to pairs, and so does a letter hidden
    // at all of three. A letter that is never hidden adds 0.
    if (hidden < all)
      others += hidden;
    else
      ++(all == 1 ? once : pairs);
  }
  if (letters < 26 || letters > 36) report(fmt::format("has {} letters, a duel needs 26 to 36", letters));
  // HideLettersOfDuels in Masks.cpp clamps its target to the same 14 and 18, so change them
  // together. For 30 letters it aims at (90 + 2) / 5 = 18.
  if (const int hidden = phrase.HiddenCount(); hidden < 14 || hidden > 18)
    report(fmt::format("hides {} letters, a duel needs 14 to 18", hidden));
  if (once < 2 || pairs < 1 || others < 1)
    report(fmt::format("hides {} letters that occur once, {} whole pairs and {} that stand open elsewhere", once, pairs,
                       others));
  const std::string theme = Text(text, "theme");
  if (!std::ranges::count(game::kDuelCategories, theme)) report(fmt::format("\"{}\" is no category of duels", theme));
}

void CheckFirstLevelText(const Json& text, const game::AlphabetData& alphabet, const Reporter& report) {
  const Phrase phrase(text, alphabet);
  const auto first = std::find(phrase.hidden.begin(), phrase.hidden.end(), true);
  // Where nothing is hidden there is no letter to compare, and no mistake is told here.
  if (first != phrase.hidden.end() &&
      !phrase.Letters(false).contains(phrase.letters[static_cast<size_t>(first - phrase.hidden.begin())]))
    report("the first hidden letter must stand open somewhere else");
}

}  // namespace packer

#include "tools/packer/Masks.h"

#include <functional>
#include <numeric>
#include <random>

#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"
#include "tools/packer/Languages.h"
#include "tools/packer/Phrase.h"

namespace packer {
namespace {

// How hard a phrase is to read.
struct Difficulty {
  int percent;  // of its letters are hidden
  int unknown;  // letters of the alphabet stand open nowhere, so that the reader must guess them
  int told;     // letters of the alphabet stand on a corner paper
};

Difficulty DifficultyOf(const std::string& config, const Json& level) {
  constexpr int kEventsBegin = 12;  // who meets them has won so many levels of the journey
  const int number = Number(level, "levelNumber") + (config.ends_with("StoryEventLevelsCollection") ? kEventsBegin : 0);
  if (config == kDaily) return {45, 5, 8};
  if (config == kStar) return {45 + number, 6 + number / 3, 8};
  const int step = std::min(number, 60), hard = Text(level, "levelType") == "Hard" ? 1 : 0;
  // The first level only teaches that like numbers mean like letters, the next two let the player practise it. Guessing
  // is the fun of all others.
  if (number < 4) return {26, number == 1 ? 0 : 2, 8};
  return {33 + step / 2 + 8 * hard, 4 + std::min(step, 36) / 9 + 2 * hard, 8 - step / 25};
}

// Hides the letters of one phrase.
class Mask {
 public:
  Mask(Phrase& phrase, const Json& text, Difficulty difficulty)
      : _phrase(phrase), _text(text), _difficulty(difficulty) {
    for (size_t i = 0; i < phrase.letters.size(); ++i)
      if (phrase.letters[i]) _positions.push_back(static_cast<int>(i));
    // An order of chance that depends on the phrase alone. std::shuffle differs between libraries.
    std::seed_seq seed(phrase.characters.begin(), phrase.characters.end());
    std::mt19937 random(seed);
    for (size_t i = _positions.size(); i > 1; --i) std::swap(_positions[i - 1], _positions[random() % i]);
    for (const int position : _positions) {
      std::vector<int>& alike = AllOf(phrase.letters[position]);
      if (alike.empty()) _kinds.push_back(phrase.letters[position]);
      alike.push_back(position);
    }
  }

  void HideUnderPicture() {
    if (!_text.contains("picture")) return;
    const Json& picture = _text["picture"];
    for (int i = Number(picture, "startIndex"); i <= Number(picture, "endIndex"); ++i)
      if (_phrase.IsLetter(i)) _phrase.hidden[i] = true, _picture.insert(i);
  }

  // A clue is worth its word.
  void HideBehindClues() {
    for (const Json& hint : _text.value("hints", Json::array()))
      for (const int position : _positions)
        if (Number(hint, "startIndex") <= position && position <= Number(hint, "endIndex")) Hide({position});
  }

  void MakeRoomForLockers(int lockers) {
    MakeRoom([&] { return _phrase.LockerRoom(_picture) >= lockers; },
             [&](int position) {
               return std::vector{position - 1, position, position + 1};
             });
  }

  // Cards on letters that are never hidden fall away.
  void MakeRoomForCards(int cards) {
    const auto isNeverHidden = [&](char16_t kind) {
      return std::ranges::none_of(AllOf(kind), [&](int position) { return _phrase.hidden[position]; });
    };
    MakeRoom([&] { return std::ranges::count_if(_kinds, isNeverHidden) < cards; },
             [&](int position) {
               return isNeverHidden(_phrase.letters[position]) ? std::vector{position} : std::vector<int>();
             });
  }

  // Both sides of a duel want letters that nobody has solved yet: some that occur once, and some pairs.
  void HideDearLetters() {
    HideKinds(1, 3);
    HideKinds(2, 2);
  }

  // Hides as much as the difficulty asks for, but at least this many letters. Those of a picture's word come on top.
  void HideTheRest(int least) {
    const int inPicture = static_cast<int>(_picture.size()), others = static_cast<int>(_positions.size()) - inPicture;
    const int wanted = inPicture + std::max(least, (others * _difficulty.percent + 50) / 100);
    const auto hideWhole = [&](const auto& mostOf) {
      for (const char16_t kind : _kinds)
        if (std::ssize(AllOf(kind)) <= mostOf(wanted - _phrase.HiddenCount())) Hide(AllOf(kind));
    };
    // A frequent letter may not take the room of all that could be guessed.
    hideWhole([&](int room) { return room / std::max(1, _difficulty.unknown - Unknown()); });
    hideWhole([](int room) { return room; });
    HideSome(wanted);
  }
  // Letter by letter, until so many are hidden.
  void HideSome(int wanted) {
    for (const char16_t kind : _kinds)
      for (const int position : AllOf(kind))
        if (_phrase.HiddenCount() < wanted) Hide({position});
  }

  // A corner paper hides the whole phrase, and tells the letters that stand open here: one of each kind, rather of the
  // frequent ones.
  void LeaveOpenForPaper() {
    for (const char16_t kind : _kinds)
      for (const int position : AllOf(kind)) _phrase.hidden[position] = position != AllOf(kind).front();
    _difficulty.unknown = static_cast<int>(_kinds.size());
    std::ranges::stable_sort(_kinds, {}, [&](char16_t kind) { return AllOf(kind).size(); });
    for (const char16_t kind : _kinds)
      if (static_cast<int>(_phrase.Letters(false).size()) > _difficulty.told) Hide({AllOf(kind).front()});
  }

 private:
  std::vector<int>& AllOf(char16_t kind) { return _positionsOf[kind]; }

  // So many kinds that occur so often.
  void HideKinds(size_t occurrences, int count) {
    for (const char16_t kind : _kinds) {
      if (count == 0 || AllOf(kind).size() != occurrences) continue;
      Hide(AllOf(kind));
      if (_phrase.hidden[AllOf(kind).front()]) --count;
    }
  }

  // Hides letters, unless that would make the phrase too hard.
  void Hide(const std::vector<int>& positions) {
    if (!std::ranges::all_of(positions, [this](int position) { return _phrase.IsLetter(position); })) return;
    const std::vector<bool> before = _phrase.hidden;
    const int unknownBefore = Unknown();
    for (const int position : positions) _phrase.hidden[position] = true;
    const int unknown = Unknown();
    if (unknown > unknownBefore && (unknown > _difficulty.unknown || !_phrase.CanBeRead(_picture)))
      _phrase.hidden = before;
  }

  int Unknown() const {
    std::set<char16_t> known = _phrase.Letters(false);
    for (const int position : _picture) known.insert(_phrase.letters[position]);
    return static_cast<int>(_kinds.size() - known.size());
  }

  // Blockers come first: where they find no room, more letters may be unknown.
  void MakeRoom(const std::function<bool()>& isEnough, const std::function<std::vector<int>(int)>& placeAt) {
    for (; !isEnough() && _difficulty.unknown <= static_cast<int>(_kinds.size()); ++_difficulty.unknown)
      for (const int position : _positions)
        if (!isEnough()) Hide(placeAt(position));
  }

  Phrase& _phrase;
  const Json& _text;
  Difficulty _difficulty;
  std::vector<int> _positions;  // of all letters
  std::vector<char16_t> _kinds;
  std::map<char16_t, std::vector<int>> _positionsOf;
  std::set<int> _picture;  // the positions under it
};

Json HiddenPositions(const Phrase& phrase) {
  Json positions = Json::array();
  for (size_t i = 0; i < phrase.hidden.size(); ++i)
    if (phrase.hidden[i]) positions.push_back(i);
  return positions;
}

void HideLetters(Phrase& phrase, const Json& text, const std::string& config, const Json& level) {
  Mask mask(phrase, text, DifficultyOf(config, level));
  using game::MechanicType;
  const MechanicType mechanics = game::ToMechanicType(level.value("mechanics", std::vector<std::string>()));
  if (game::Has(mechanics, MechanicType::CornerPaper)) return mask.LeaveOpenForPaper();

  const int lockers = Number(text, "singleLocksAmount") + Number(text, "doubleLocksAmount");
  int least = 1;
  for (const int counter : text.value("countdowns", std::vector<int>()))
    least = std::max(least + 1, counter + lockers + 2);
  mask.HideUnderPicture();
  mask.HideBehindClues();
  if (lockers) mask.MakeRoomForLockers(lockers);
  if (text.contains("scratchesAmount")) mask.MakeRoomForCards(Number(text, "scratchesAmount"));
  mask.HideTheRest(least);
}

// A phrase for two is short, and more than half of it is hidden.
void HideLettersOfDuels(Content& content, const game::AlphabetData& alphabet) {
  for (Json& text : content.Entries(kDuels)) {
    if (!text.is_object() || text.contains("cipherIndices")) continue;
    Phrase phrase(text, alphabet);
    Mask mask(phrase, text, {0, 5, 0});
    mask.HideDearLetters();
    const auto letters = std::ranges::count_if(phrase.letters, [](char16_t letter) { return letter != 0; });
    mask.HideSome(std::clamp(static_cast<int>(letters * 3 + 2) / 5, 14, 18));
    text["cipherIndices"] = HiddenPositions(phrase);
  }
}

}  // namespace

void HideLetters(Content& content, game::IAlphabetStorage& alphabets) {
  if (const game::AlphabetData* english = alphabets.GetAlphabetDataByLanguageCode("en"))
    HideLettersOfDuels(content, *english);
  for (const Language& language : kLanguages) {
    const game::AlphabetData* alphabet = alphabets.GetAlphabetDataByLanguageCode(language.code);
    std::map<std::string, Json*> texts;
    for (Json& text : content.Entries(language.texts))
      if (alphabet && text.is_object() && !text.contains("cipherIndices")) texts.emplace(Text(text, "id"), &text);
    for (const std::string& config : kLevelIndexes) {
      for (const Json& level : content.Entries(config)) {
        const auto text = texts.find(Text(level, language.levelId));
        if (text == texts.end() || text->second->contains("cipherIndices")) continue;
        try {
          Phrase phrase(*text->second, *alphabet);
          HideLetters(phrase, *text->second, config, level);
          (*text->second)["cipherIndices"] = HiddenPositions(phrase);
        } catch (const Json::type_error&) {
          // A field doesn't fit its schema; making the messages tells which.
        }
      }
    }
  }
}

}  // namespace packer

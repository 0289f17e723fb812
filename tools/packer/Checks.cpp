/*
 * Searches the configurations for mistakes: ids that lead nowhere, numbers with gaps, texts that
 * no level uses, translations that don't fit. The checker first indexes the entries by id, then
 * runs one check after another. Each mistake goes to the content together with the place it
 * belongs to, and the checks go on, so that one run can tell many. Some checks leave notes in the
 * checker that later ones build on.
 */
#include "tools/packer/Checks.h"

#include <fmt/format.h>

#include <regex>
#include <set>
#include <sstream>
#include <unordered_map>

#include "engine/data/Culture.h"
#include "engine/templates/Assets.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"
#include "tools/packer/EventChecks.h"
#include "tools/packer/Languages.h"
#include "tools/packer/LevelTextChecks.h"

namespace packer {
namespace {

const std::string kInterface = "LocalizationCollection";

class Checker {
 public:
  Checker(Content& content, game::IAlphabetStorage& alphabets) : _content(content), _alphabets(alphabets) {
    // Where an id is there twice, emplace keeps the first entry; CheckIds tells of the others.
    // Configurations that are no lists are not indexed, so Find gives nothing for them.
    for (const auto& [config, entries] : content.configs)
      if (entries.is_array())
        for (const Json& entry : entries) _entries[config].emplace(Text(entry, "id"), &entry);
  }

  // CheckLevels has to come before CheckUnusedTexts, or texts in use would be reported, and
  // CheckOfferedLanguages before CheckInterfaceTexts, or no translation would be looked at.
  void Run() {
    CheckIds();
    for (const std::string& config : kLevelIndexes) CheckLevels(config);
    CheckUnusedTexts();
    CheckDuels();
    for (const Language& language : kLanguages) CheckRepetitions(language);
    CheckOfferedLanguages();
    CheckInterfaceTexts();
    CheckProfileItems();
    CheckEvents(_content);
  }

 private:
  template <class... Arguments>
  void Report(const std::string& config, const Json& entry, fmt::format_string<Arguments...> reason,
              Arguments&&... arguments) {
    // The reason must be known to the compiler, as fmt checks it against the arguments. Mistakes
    // put together at run time go to the content directly.
    _content.Report(config, entry, fmt::format(reason, std::forward<Arguments>(arguments)...));
  }

  // Nothing where the configuration has no such entry.
  const Json* Find(const std::string& config, const std::string& id) {
    // The brackets add an empty map for a configuration that isn't there, so the lookup just finds
    // nothing. This is why Find can't be const.
    const auto found = _entries[config].find(id);
    return found == _entries[config].end() ? nullptr : found->second;
  }

  void CheckIds() {
    for (const auto& [config, entries] : _content.configs) {
      if (!entries.is_array() || config == "LanguageConditionsCollection") continue;
      std::set<std::string> ids;
      for (const Json& entry : entries) {
        const std::string id = Text(entry, "id");
        if (id.empty())
          Report(config, entry, "has no id");
        else if (!ids.insert(id).second)
          Report(config, entry, "the id is there twice");
      }
    }
  }

  void CheckLevels(const std::string& config) {
    // A number may occur once in the configuration, whatever the languages of the level. Gaps are
    // left to CheckNumbers, which takes each language by itself.
    std::set<int> numbers;
    for (const Json& level : _content.Entries(config)) {
      const int number = Number(level, "levelNumber");
      if (number < 1)
        Report(config, level, "levelNumber must be 1 or more");
      else if (!numbers.insert(number).second)
        Report(config, level, "levelNumber {} is there twice", number);

      if (config == kJourney && !game::IsValidLevelType(Text(level, "levelType")))
        Report(config, level, "there is no levelType \"{}\"", Text(level, "levelType"));
      if (!game::IsValidCipherType(Text(level, "cipherType")))
        Report(config, level, "there is no cipherType \"{}\"", Text(level, "cipherType"));
      if (config == kStar && Text(level, "cipherType") == "Numbers")
        Report(config, level, "a star level shows signs, not Numbers");
      const std::vector<std::string> mechanics = level.value("mechanics", std::vector<std::string>());
      for (const std::string& mechanic : mechanics)
        if (game::ToMechanicType({mechanic}) == game::MechanicType::None)
          Report(config, level, "there is no mechanic \"{}\"", mechanic);
      if (std::ranges::count(mechanics, "CornerPaper") && Text(level, "cipherType") != "Numbers")
        Report(config, level, "a corner paper needs the cipherType Numbers");

      bool isPlayed = false;
      for (const Language& language : kLanguages) {
        const std::string id = Text(level, language.levelId);
        if (id.empty()) continue;
        isPlayed = true;
        // Noted even if the id leads nowhere, as CheckUnusedTexts asks only about texts that
        // exist. The language is part of the key, since two languages may use the same id: "en"
        // and "12" give "en12".
        _usedTexts.insert(language.code + id);
        const Json* text = Find(language.texts, id);
        if (!text)
          Report(config, level, "{} names \"{}\", which is no text of {}", language.levelId, id, language.texts);
        else if (!IsCopy(language, *text))
          CheckText(config, level, language, *text);
      }
      if (!isPlayed) Report(config, level, "has no text in any language");
    }
  }

  void CheckDuels() {
    const game::AlphabetData* alphabet = _alphabets.GetAlphabetDataByLanguageCode("en");
    for (const Json& text : _content.Entries(kDuels))
      CheckDuelText(text, *alphabet, [&](const std::string& mistake) { _content.Report(kDuels, text, mistake); });
  }

  // British English takes over most American texts; their mistakes are told once.
  bool IsCopy(const Language& language, const Json& text) {
    if (language.code != "en-gb") return false;
    const Json* american = Find("LevelLocalizationENCollection", Text(text, "id"));
    // Compares whole entries: a British text that differs in a single field is a text of its own
    // and gets all the checks.
    return american && *american == text;
  }

  void CheckText(const std::string& levels, const Json& level, const Language& language, const Json& text) {
    const game::AlphabetData* alphabet = _alphabets.GetAlphabetDataByLanguageCode(language.code);
    // The only mistake told of such a text, as CheckLevelText can't do without an alphabet.
    if (!alphabet) return Report(language.texts, text, "the language has no alphabet");
    const auto report = [&](const std::string& mistake) { _content.Report(language.texts, text, mistake); };
    CheckLevelText(text, level, *alphabet, levels == kJourney || levels == kStar ? 7 : 5,
                   report);  // others never scroll
    if (levels == kJourney && Number(level, "levelNumber") == 1) CheckFirstLevelText(text, *alphabet, report);
    if (levels == kStar && Text(text, "theme").empty()) report("a star level needs a theme");
    if (levels == kDaily && !text.contains("hints")) report("a daily level needs hints");
  }

  // Two phrases are nearly the same if they share three of four words.
  void CheckRepetitions(const Language& language) {
    // English passes the same list on twice, so that a duel is compared with the level texts too.
    std::vector<std::pair<const Json*, std::set<std::string>>> phrases;
    CheckRepetitions(language, language.texts, phrases);
    if (language.code == "en") CheckRepetitions(language, kDuels, phrases);
  }
  void CheckRepetitions(const Language& language, const std::string& texts,
                        std::vector<std::pair<const Json*, std::set<std::string>>>& phrases) {
    for (const Json& text : _content.Entries(texts)) {
      // Words end at white space, so punctuation stays part of them. In the set, a word that
      // repeats counts once.
      std::istringstream words(engine::Culture::Get("").ToLower(Text(text, "quoteShort")));
      const std::set<std::string> own(std::istream_iterator<std::string>(words), {});
      for (const auto& [other, others] : phrases) {
        const size_t common =
            std::ranges::count_if(own, [&](const std::string& word) { return others.contains(word); });
        // The common words must reach three quarters of the average number of words, written
        // without fractions. With 4 and 4 words, 3 suffice, as 24 >= 24; with 4 and 6 it takes 4,
        // as 3 give only 24 against 30. Two texts without words match too. Pairs of British copies
        // are left out, since their American originals are compared already.
        if (8 * common >= 3 * (own.size() + others.size()) && !(IsCopy(language, text) && IsCopy(language, *other)))
          Report(texts, text, "is nearly the same as {}", Text(*other, "id"));
      }
      // Added after the comparison, so that no text meets itself and each pair is looked at once.
      phrases.emplace_back(&text, own);
    }
  }

  void CheckUnusedTexts() {
    // A British copy needs no level of its own: if the American original is unused too, that one
    // is reported.
    for (const Language& language : kLanguages)
      for (const Json& text : _content.Entries(language.texts))
        if (!_usedTexts.contains(language.code + Text(text, "id")) && !IsCopy(language, text))
          Report(language.texts, text, "no level has this text");
  }

  void CheckOfferedLanguages() {
    const auto settings = _content.configs.find("LanguageSettings");
    // Without these settings the daily, star and offer checks below are left out too, and no
    // language counts as offered.
    if (settings == _content.configs.end()) return;
    for (const std::string& code : settings->second.value("languages", std::vector<std::string>())) {
      const auto language =
          std::find_if(std::begin(kLanguages), std::end(kLanguages), [&](const Language& l) { return l.code == code; });
      if (language == std::end(kLanguages)) {
        _content.Report("LanguageSettings", fmt::format("there is no language \"{}\"", code));
        continue;
      }
      _offered.push_back(&*language);
      CheckNumbers(kJourney, *language);
      CheckFeatures(*language);
    }
    // Here all languages count, offered or not. One may have no daily levels, but those it has
    // must be numbered without gaps.
    for (const Language& language : kLanguages) CheckNumbers(kDaily, language);
    for (const Json& star : _content.Entries("StarLevelSettingCollection"))
      if (!HasLevels(kStar, Text(star, "languageCode")))
        Report("StarLevelSettingCollection", star, "\"{}\" has no star levels", Text(star, "languageCode"));
    for (const Json& offer : _content.Entries("OffersCollection")) {
      // The metadata is JSON within a text. Told not to throw, the parser answers bad input with a
      // discarded value, which is no object, so the offer is passed over.
      const Json metadata = Json::parse(Text(offer, "metadata"), nullptr, false);
      if (!metadata.is_object()) continue;
      for (const Json& code : metadata.value("supportedLanguages", Json::array()))
        if (!HasLevels(kDaily, code)) Report("OffersCollection", offer, "{} has no daily levels", code.dump());
    }
  }

  bool HasLevels(const std::string& config, const Json& code) {
    // The code is still JSON, as an offer may list anything: a number equals no language code and
    // so has no levels.
    const auto language = std::ranges::find_if(kLanguages, [&](const Language& l) { return code == l.code; });
    return language != std::end(kLanguages) &&
           std::ranges::any_of(_content.Entries(config), [&](const Json& l) { return l.contains(language->levelId); });
  }

  // What opens after the last level of a language never opens.
  void CheckFeatures(const Language& language) {
    int last = 0;
    for (const Json& level : _content.Entries(kJourney))
      if (level.contains(language.levelId)) last = std::max(last, Number(level, "levelNumber"));
    // A feature without a languageCode counts for every language. If the last level is 40, a
    // feature that opens at 40 is fine, and one at 41 is reported.
    for (const char* const features : {"OffersCollection", "LevelRewardCollection", "StarLevelSettingCollection"})
      for (const Json& feature : _content.Entries(features))
        if (const std::string only = Text(feature, "languageCode");
            Number(feature, "level") > last && (only.empty() || only == language.code))
          Report(features, feature, "opens at level {}, but \"{}\" ends with level {}", Number(feature, "level"),
                 language.code, last);
  }

  // The levels of a language are numbered from 1 without gaps. A journey has at least one.
  void CheckNumbers(const std::string& config, const Language& language) {
    std::set<int> numbers;
    for (const Json& level : _content.Entries(config))
      if (level.contains(language.levelId)) numbers.insert(Number(level, "levelNumber"));
    // Finds the first missing number: 1, 2, 4 give 3, a gap, as it is below 4; 1, 2, 3 give 4,
    // which is just the end. No levels at all give 1, a mistake only in the journey. A second gap
    // shows once the first is closed.
    int next = 1;
    while (numbers.contains(next)) ++next;
    if ((config == kJourney && next == 1) || (!numbers.empty() && next <= *numbers.rbegin()))
      _content.Report(config, fmt::format("\"{}\" has no level {}", language.code, next));
  }

  void CheckInterfaceTexts() {
    // As a set, the places may change their order or repeat: "{1} of {0}" fits "{0} of {1}", but a
    // translation without {1} doesn't.
    const auto places = [](const std::string& text) {
      static const std::regex place("\\{[0-9]+\\}");
      return std::set<std::string>(std::sregex_token_iterator(text.begin(), text.end(), place), {});
    };
    for (const Json& text : _content.Entries(kInterface)) {
      for (const Language* language : _offered) {
        const std::string translation = Text(text, language->column);
        if (translation.empty())
          Report(kInterface, text, "is missing in \"{}\"", language->column);
        else if (places(translation) != places(Text(text, "en")))
          Report(kInterface, text, "\"{}\" and \"en\" have different places like {{0}}", language->column);
      }
    }
  }

  // Characters and frames need a name, their pictures, and an item that the backend counts.
  void CheckProfileItems() {
    const std::string rewards = "RewardSourceCollection";
    std::set<std::string> items;
    // The backend keeps the name one level deeper, under "item". It must equal the id of the
    // reward.
    for (const Json& item : _content.backend.value("items", Json::array()))
      items.insert(Text(item.value("item", Json()), "name"));
    for (const Json& reward : _content.Entries(rewards)) {
      const std::string id = Text(reward, "id");
      if (!Find(kInterface, Text(reward, "nameId")))
        Report(rewards, reward, "there is no text \"{}\"", Text(reward, "nameId"));
      // What isn't a "Frame" counts as a character: the id "x" then needs characters/x,
      // characters/x-head and characters/x-body, while a frame needs just frames/x.
      const bool isFrame = Text(Json::parse(Text(reward, "metadata"), nullptr, false), "type") == "Frame";
      for (const std::string& picture :
           isFrame ? std::vector{"frames/" + id}
                   : std::vector{"characters/" + id, "characters/" + id + "-head", "characters/" + id + "-body"})
        if (engine::Assets::Find("pictures", picture, {".svg"}).empty())
          Report(rewards, reward, "there is no picture \"{}\"", picture);
      if (!items.contains(id)) Report(rewards, reward, "the backend has no item of this name");
    }
  }

  Content& _content;
  game::IAlphabetStorage& _alphabets;
  // The pointers lead into _content, so its entries must stay where they are while the checker
  // lives.
  std::map<std::string, std::unordered_map<std::string, const Json*>> _entries;  // by configuration and id
  std::set<std::string> _usedTexts;                                              // by language and id
  std::vector<const Language*> _offered;
};

}  // namespace

void Check(Content& content, game::IAlphabetStorage& alphabets) { Checker(content, alphabets).Run(); }

}  // namespace packer

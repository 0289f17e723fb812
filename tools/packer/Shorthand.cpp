/*
 * Expands in place what writers left short, before letters are masked and messages made. It copies
 * texts to British English, repeats holidays, spreads calendar lines over the year, and turns
 * marked phrases and named words into indices. Where a text, a level id or a number of blockers is
 * already written, the default gives way to it. Indices count UTF-16 units, as Phrase does. A
 * mistake is reported to the content, and the next step still runs.
 */
#include "tools/packer/Shorthand.h"

#include <fmt/format.h>

#include <set>

#include "engine/data/Unicode.h"
#include "game/events/StoryEventModule/Feature/Services/EventContent.h"
#include "tools/packer/Languages.h"

namespace packer {
namespace {

std::set<std::string> Ids(const Json& entries) {
  std::set<std::string> ids;
  for (const Json& entry : entries) ids.insert(Text(entry, "id"));
  return ids;
}

// British English reads like American English, but for what is written in both.
void CompleteBritishEnglish(Content& content) {
  for (Json& text : content.Entries("LocalizationCollection"))
    if (text.is_object() && text.contains("en") && !text.contains("engb")) text["engb"] = text["en"];
  for (Json& chapter : content.Entries("StoryEventChapterCollection"))
    if (chapter.is_object() && chapter.contains("chapterTextEn") && !chapter.contains("chapterTextENGB"))
      chapter["chapterTextENGB"] = chapter["chapterTextEn"];

  // Without English level texts no British list is made, not even an empty one.
  if (!content.configs.contains("LevelLocalizationENCollection")) return;
  Json& british = content.configs.try_emplace("LevelLocalizationGBCollection", Json::array()).first->second;
  // MakeMessages reports the wrong shape later.
  if (!british.is_array()) return;
  const std::set<std::string> written = Ids(british);
  for (const Json& text : content.Entries("LevelLocalizationENCollection"))
    if (!written.contains(Text(text, "id"))) british.push_back(text);
}

// A holiday comes again every second week for five years, so that everybody finds one that has just begun.
void RepeatHolidays(Content& content) {
  constexpr int kTimes = 5 * 26, kDaysBetween = 14;
  const std::string config = "HolidayStoryEventCollection";
  // This is a copy, because the loop appends to the list it was taken from.
  const Json written = content.Entries(config);
  for (const Json& holiday : written) {
    // The written holiday is the first of 130, so 129 are added: "x" is followed by "x-2" up to
    // "x-130", the last 129 * 14 = 1806 days later. Both dates move by the same number of days, so
    // each holiday keeps its length.
    for (int i = 1; i < kTimes; ++i) {
      Json next = holiday;
      next["id"] = fmt::format("{}-{}", Text(holiday, "id"), i + 1);
      for (const char* const date : {"dateStart", "dateEnd"}) {
        try {
          next[date] =
              game::WriteHolidayDate(game::ParseHolidayDate(Text(holiday, date)) + std::chrono::days(i * kDaysBetween));
        } catch (const std::exception& error) {
          // This leaves the whole function: holidays after the one with the bad date are not
          // repeated. The mistake keeps Pack from making files anyway.
          return content.Report(config, holiday, error.what());
        }
      }
      content.Entries(config).push_back(std::move(next));
    }
  }
}

// The calendar has a text for every day of the year. The numbered ones take turns, except on days with one of their
// own.
void CompleteCalendar(Content& content) {
  const std::string numbered = "daily_challenge/calendar/day_info/", daily = "daily_challenge/calendar/day_info_";
  Json& texts = content.Entries("LocalizationCollection");
  std::vector<Json> lines;
  // The numbered texts are taken out of the list while they are collected, so they remain only as
  // the texts of days.
  std::erase_if(texts.get_ref<Json::array_t&>(), [&](const Json& text) {
    const bool isLine = Text(text, "id").starts_with(numbered);
    if (isLine) lines.push_back(text);
    return isLine;
  });
  if (lines.empty()) return;
  const std::set<std::string> written = Ids(texts);
  size_t next = 0;
  for (int month = 1; month <= 12; ++month) {
    // Up to July the odd months are long, from August on the even ones; month / 8 turns the parity
    // over. July gives 30 + 7 % 2 = 31, September 30 + 10 % 2 = 30. February has its leap day.
    const int days = month == 2 ? 29 : 30 + (month + month / 8) % 2;
    for (int day = 1; day <= days; ++day) {
      // The turn also passes on days that have their own text, so writing one doesn't shift the
      // lines of the others. With 7 lines, January 8 gets the first one again.
      Json text = lines[next++ % lines.size()];
      text["id"] = fmt::format("{}{:02}-{:02}", daily, month, day);
      if (!written.contains(Text(text, "id"))) texts.push_back(text);
    }
  }
}

// "shown" is the phrase with a line in place of each hidden letter.
void CompletePositions(Content& content, const std::string& config, Json& text) {
  if (!text.is_object() || !text.contains("shown")) return;
  const std::u16string phrase = engine::ToUtf16(Text(text, "quoteShort"));
  const std::u16string shown = engine::ToUtf16(Text(text, "shown"));
  // It goes even if it turns out not to match, and cipherIndices is then left as it was.
  text.erase("shown");
  Json positions = Json::array();
  // Going on to the end of the longer one also finds a missing or a surplus ending.
  for (size_t i = 0; i < std::max(phrase.size(), shown.size()); ++i) {
    if (i < phrase.size() && i < shown.size() && (shown[i] == phrase[i] || shown[i] == u'_')) {
      // "HELLO" shown as "HE_LO" gives [2]. A line that belongs to the phrase itself equals its
      // character and hides nothing.
      if (shown[i] != phrase[i]) positions.push_back(i);
      continue;
    }
    const std::string rest = i < shown.size() ? engine::ToUtf8(shown.substr(i, 12)) : "its end";
    return content.Report(config, text, fmt::format("\"shown\" differs from the phrase from \"{}\" on", rest));
  }
  text["cipherIndices"] = positions;
}

// A picture and a hint may name their word instead of its place.
void CompleteWord(Content& content, const std::string& config, const Json& text, Json& part) {
  if (!part.is_object() || !part.contains("word")) return;
  const std::u16string word = engine::ToUtf16(Text(part, "word"));
  const size_t start = engine::ToUtf16(Text(text, "quoteShort")).find(word);
  // An empty word would be found at 0, and the end index would then fall below zero and wrap
  // around.
  if (word.empty() || start == std::u16string::npos)
    return content.Report(config, text, fmt::format("the phrase has no \"{}\"", Text(part, "word")));
  part.erase("word");
  part["startIndex"] = start;
  // The end is inclusive: a word of 3 characters found at 4 ends at 6. If the word occurs more
  // than once, the first place counts.
  part["endIndex"] = start + word.size() - 1;
}

// Completes one level text. The picture and each hint look up their word in quoteShort separately,
// so a word that isn't found doesn't stop the others.
void CompleteLevelText(Content& content, const std::string& config, Json& text) {
  CompletePositions(content, config, text);
  if (!text.is_object()) return;
  if (text.contains("quoteShort") && !text.contains("quoteFull")) text["quoteFull"] = text["quoteShort"];
  if (text.contains("picture")) CompleteWord(content, config, text, text["picture"]);
  if (text.contains("hints"))
    for (Json& hint : text["hints"]) CompleteWord(content, config, text, hint);
}

// Where a text doesn't say how many blockers it has, it has those of the English one.
void CompleteBlockers(Content& content) {
  // The pointers stay valid because the loops below add fields to texts, but no texts to the
  // lists. Of two English texts with the same id the first is the model.
  std::map<std::string, const Json*> english;
  for (const Json& text : content.Entries(kLanguages[0].texts)) english.emplace(Text(text, "id"), &text);
  for (const Language& language : kLanguages) {
    for (Json& text : content.Entries(language.texts)) {
      const auto model = english.find(Text(text, "id"));
      if (model == english.end()) continue;
      for (const char* field : {"singleLocksAmount", "doubleLocksAmount", "countdowns", "scratchesAmount"})
        if (model->second->contains(field) && !text.contains(field)) text[field] = (*model->second)[field];
    }
  }
}

// A level has, in each language, the text with its own id.
void CompleteLevelIds(Content& content) {
  for (const Language& language : kLanguages) {
    // A level gets the id only if this language has such a text, and an id that is already written
    // stays.
    const std::set<std::string> texts = Ids(content.Entries(language.texts));
    for (const std::string& config : kLevelIndexes)
      for (Json& level : content.Entries(config))
        if (level.is_object() && !level.contains(language.levelId) && texts.contains(Text(level, "id")))
          level[language.levelId] = level["id"];
  }
}

// The levels of duels are alike, and stand in the order of their phrases.
void CompleteDuels(Content& content) {
  Json levels = Json::array();
  for (const Json& text : content.Entries(kDuels))
    levels.push_back({{"id", std::to_string(levels.size() + 1)},
                      {"levelIdEn", Text(text, "id")},
                      {"levelType", "Basic"},
                      {"cipherType", "Numbers"}});
  // A list of duel levels that is already there stays as it is, and without phrases none is made.
  if (!levels.empty()) content.configs.try_emplace("MultiplayerGlobalLevelsCollection", levels);
}

}  // namespace

void CompleteShorthand(Content& content) {
  // The British copies are taken while the English level texts are still in shorthand, so "shown"
  // and named words are copied with them.
  CompleteBritishEnglish(content);
  CompleteCalendar(content);
  RepeatHolidays(content);
  CompleteBlockers(content);
  for (const Language& language : kLanguages)
    for (Json& text : content.Entries(language.texts)) CompleteLevelText(content, language.texts, text);
  // Phrases of duels get only their positions; pictures, hints and quoteFull are not completed
  // here.
  for (Json& text : content.Entries(kDuels)) CompletePositions(content, kDuels, text);
  CompleteLevelIds(content);
  CompleteDuels(content);
}

}  // namespace packer

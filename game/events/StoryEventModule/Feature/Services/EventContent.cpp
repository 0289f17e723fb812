#include "game/events/StoryEventModule/Feature/Services/EventContent.h"

#include <fmt/format.h>

#include <charconv>
#include <numeric>

#include "engine/data/Json.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

using content::StoryEventChapterItem;

// The texts inside the configuration of a holiday; their keys are matched whatever their case.
struct StartConditions {
  int levelCompleted = 0;
  int timeToEventEnd = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("LevelCompleted", levelCompleted)("TimeToEventEnd", timeToEventEnd);
  }
};
struct ItemsOfLevel {
  std::string levelType;
  int items = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("levelType", levelType)("items", items);
  }
};
struct Reward {
  std::string itemId;
  int amount = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("itemId", itemId)("amount", amount);
  }
};
struct ChapterRewards {
  int chapter = 0;
  std::vector<Reward> rewards;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("chapter", chapter)("rewards", rewards);
  }
};

template <class T>
T ReadText(const std::string& text) {
  return engine::Json::Read<T>(text, engine::JsonKeys::AnyCase);
}

template <class Item>
void AddWhatAllHave(BaseStoryEventModel& event, const Item& item, const StoryEventChapterCollection& chapters,
                    const std::string& languageCode) {
  event.eventName = item.Name();
  event.eventId = item.Id();
  event.remoteResourcesGroup = item.RemoteResourcesGroup();
  event.firstLevelIndex = ParseLevelIndex(item.FirstLevelId());
  event.supportedLanguages.assign(item.LanguagesAvailable().begin(), item.LanguagesAvailable().end());
  for (const StoryEventChapterItem& chapter : chapters) {
    if (chapter.StoryEventName() != event.eventName) continue;
    StoryEventChapterModel& model = event.chapters.emplace_back();
    model.chapterNumber = chapter.ChapterNumber();
    model.text = GetStoryEventChapterText(chapter, languageCode);
    model.imagePieces.assign(chapter.ImagePieces().begin(), chapter.ImagePieces().end());
    model.totalLevels = std::accumulate(model.imagePieces.begin(), model.imagePieces.end(), 0);
  }
  if (event.chapters.empty()) throw std::invalid_argument("it has no chapters");  // and would count as won
  std::ranges::stable_sort(event.chapters, {}, &StoryEventChapterModel::chapterNumber);
  event.SetLevelsCompleted(0);
}

void CheckPrices(const HolidayStoryEventModel& event) {
  for (const StoryEventChapterModel& chapter : event.chapters) {
    const auto row = static_cast<size_t>(chapter.ChapterIndex());
    if (row >= event.itemsNeededForLevels.size() ||
        event.itemsNeededForLevels[row].size() < static_cast<size_t>(chapter.totalLevels))
      throw std::invalid_argument(fmt::format("chapter {} lacks prices of its levels", chapter.chapterNumber));
  }
}

}  // namespace

const std::string& GetStoryEventChapterText(const StoryEventChapterItem& item, const std::string& languageCode) {
  using Text = const std::string& (StoryEventChapterItem::*)() const;
  static const std::map<std::string, Text> texts = {
      {"de", &StoryEventChapterItem::ChapterTextDe},      {"en", &StoryEventChapterItem::ChapterTextEn},
      {"en-gb", &StoryEventChapterItem::ChapterTextENGB}, {"es", &StoryEventChapterItem::ChapterTextEs},
      {"fr", &StoryEventChapterItem::ChapterTextFr},      {"it", &StoryEventChapterItem::ChapterTextIt},
      {"pt", &StoryEventChapterItem::ChapterTextPt},      {"tr", &StoryEventChapterItem::ChapterTextTR},
      {"uk", &StoryEventChapterItem::ChapterTextUA}};
  const Text* const text = Find(texts, languageCode);
  if (!text) throw std::out_of_range("No localization provider found for language code: " + languageCode);
  return (item.*(*text))();
}

int ParseLevelIndex(const std::string& id) {
  if (id.empty()) throw std::invalid_argument("Level ID cannot be null or empty");
  std::string_view number = id;
  if (number.size() >= 2 && (number.end()[-2] | 32) == 's' && (number.end()[-1] | 32) == 'e') number.remove_suffix(2);
  int parsed = 0;
  const auto [end, error] = std::from_chars(number.data(), number.data() + number.size(), parsed);
  if (error != std::errc() || end != number.data() + number.size())
    throw std::invalid_argument("Invalid level ID format: " + std::string(number));
  return parsed - 1;
}

DateTime ParseHolidayDate(const std::string& text) {
  using namespace std::chrono;
  unsigned day = 0, month = 0, hour = 0, minute = 0, second = 0;
  int yearOfCentury = 0, length = 0;
  const int fields = std::sscanf(text.c_str(), "%2u-%2u-%2d %2u:%2u:%2u%n", &day, &month, &yearOfCentury, &hour,
                                 &minute, &second, &length);
  const year_month_day date(year(2000 + yearOfCentury), std::chrono::month(month), std::chrono::day(day));
  constexpr size_t kLength = std::char_traits<char>::length("dd-MM-yy HH:mm:ss");
  if (fields != 6 || text.size() != kLength || length != static_cast<int>(kLength) || !date.ok() || hour > 23 ||
      minute > 59 || second > 59)
    throw std::invalid_argument("\"" + text + "\" is no date like \"24-12-26 08:00:00\"");
  return sys_days(date) + hours(hour) + minutes(minute) + seconds(second);
}

std::string WriteHolidayDate(DateTime date) {
  using namespace std::chrono;
  const auto day = floor<days>(date);
  const year_month_day calendar(day);
  const hh_mm_ss time(floor<seconds>(date - day));
  return fmt::format("{:02}-{:02}-{:02} {:02}:{:02}:{:02}", static_cast<unsigned>(calendar.day()),
                     static_cast<unsigned>(calendar.month()), static_cast<int>(calendar.year()) % 100,
                     time.hours().count(), time.minutes().count(), time.seconds().count());
}

std::shared_ptr<StoryEventModel> ToModel(const content::StoryEventItem& item,
                                         const StoryEventChapterCollection& chapters, const std::string& languageCode) {
  const auto event = std::make_shared<StoryEventModel>();
  AddWhatAllHave(*event, item, chapters, languageCode);
  event->startLevel = item.Level();
  event->cooldown = item.Cooldown();
  event->lifetime = item.Lifetime();
  for (const auto& reward : item.Rewards()) event->rewards[reward.ItemId()] += reward.Amount();
  return event;
}

std::shared_ptr<HolidayStoryEventModel> ToModel(const content::HolidayStoryEventItem& item,
                                                const StoryEventChapterCollection& chapters,
                                                const std::string& languageCode) {
  const auto event = std::make_shared<HolidayStoryEventModel>();
  AddWhatAllHave(*event, item, chapters, languageCode);
  const auto conditions = ReadText<StartConditions>(item.StartConditions());
  event->startLevel = conditions.levelCompleted;
  event->timeToEventEnd = conditions.timeToEventEnd;
  event->dateStart = ParseHolidayDate(item.DateStart());
  event->dateEnd = ParseHolidayDate(item.DateEnd());
  event->currencyId = item.Currency();
  event->itemsAtStart = item.GiftTutor();
  event->giftWidgetTimer = item.GiftWidgetTimer();
  event->giftWidgetItems = item.GiftWidgetItems();
  event->extensionLimitTimeToNextEvent = item.ExtensionLimitTimeToNextEvent();
  event->itemsNeededForLevels = ReadText<std::vector<std::vector<int>>>(item.ItemsToStartLevel());
  for (const ItemsOfLevel& row : ReadText<std::vector<ItemsOfLevel>>(item.ItemsPerLevel()))
    event->itemsPerLevel[ToLevelType(row.levelType)] = row.items;
  if (!item.ItemsExchangeRate().empty())
    event->exchangeRateModel = ReadText<std::vector<HolidayItemExchangeRateModel>>(item.ItemsExchangeRate());
  for (const ChapterRewards& row : ReadText<std::vector<ChapterRewards>>(item.Rewards())) {
    const auto [rewards, isFirst] = event->rewards.try_emplace(row.chapter);
    if (!isFirst) continue;
    for (const Reward& reward : row.rewards) rewards->second[reward.itemId] += reward.amount;
  }
  CheckPrices(*event);
  return event;
}

void Translate(BaseStoryEventModel& event, const StoryEventChapterCollection& chapters,
               const std::string& languageCode) {
  for (const StoryEventChapterItem& chapter : chapters) {
    if (chapter.StoryEventName() != event.eventName) continue;
    if (auto* const model = Find(event.chapters, chapter.ChapterNumber(), &StoryEventChapterModel::chapterNumber))
      model->text = GetStoryEventChapterText(chapter, languageCode);
  }
}

}  // namespace game

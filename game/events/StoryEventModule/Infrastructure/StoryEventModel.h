#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "game/base/Core/Infrastructure/ReactiveProperty.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/levels/LevelsModule/Infrastructure/LevelType.h"

// An event as it is played: an album of chapters, whose pictures open piece by piece with each won level. There are two
// kinds: stories, which come one after another, and holidays, which have their dates.
namespace game {

enum class StoryEventType { Story = 0, Holiday = 1 };

enum class StoryEventState {
  WaitingForNextEvent = 0,
  PreloadingBundles = 1,
  PreloadingResources = 2,
  WaitingForEventConditions = 3,
  EventReadyToStart = 4,
  EventInProgress = 5,
  EventEnded = 6,     // the time was up before the last chapter was won
  EventCompleted = 7  // every chapter is won
};

enum class StoryEventChapterState { NotStarted = 0, InProgress = 1, Completed = 2 };

struct StoryEventChapterModel {
  int ChapterIndex() const { return chapterNumber - 1; }

  int chapterNumber = 0;         // from 1
  std::string text;              // in the player's language
  std::vector<int> imagePieces;  // for each part of the picture, how many won levels open it
  int levelsCompleted = 0;
  int totalLevels = 0;
  StoryEventChapterState state = StoryEventChapterState::NotStarted;
};

struct BaseStoryEventModel {
  virtual ~BaseStoryEventModel() = default;

  // Each is null where there is none.
  const StoryEventChapterModel* GetChapterInProgress() const;
  const StoryEventChapterModel* GetChapterByIndex(int chapterIndex) const;
  const StoryEventChapterModel* GetLastChapter() const { return chapters.empty() ? nullptr : &chapters.back(); }
  const StoryEventChapterModel* GetLastCompletedChapter() const;

  int LevelsCompleted() const;
  int TotalLevels() const;
  bool IsCompleted() const;
  bool IsTimeUp() const { return timeLeft->Value() < 1; }
  bool IsLanguageSupported(const std::string& languageCode) const;

  // Shares so many won levels out among the chapters.
  void SetLevelsCompleted(int levels);
  // A copy that shows the event as it was before its last level was won; an album opens with that, and goes on from it.
  std::shared_ptr<const BaseStoryEventModel> BeforeLastWin() const;

  std::string eventName;  // its identity in records and content, and part of the ids of its texts
  std::string eventId;
  std::string remoteResourcesGroup;              // the asset group with its popups, pictures and music
  int startLevel = 0;                            // the journey levels that come first
  int firstLevelIndex = 0;                       // where its levels begin in their collection, counted from 0
  std::vector<StoryEventChapterModel> chapters;  // in their order
  bool isFullStoryViewed = false;                // the player has read it to its end
  std::vector<std::string> supportedLanguages;   // language codes
  std::shared_ptr<ReactiveProperty<int64_t>> timeLeft = std::make_shared<ReactiveProperty<int64_t>>();  // seconds
};

struct StoryEventModel final : BaseStoryEventModel {
  int cooldown = 0;                    // seconds since the story before it
  int lifetime = 0;                    // days
  std::map<std::string, int> rewards;  // for the whole album, by item id
};

// How many lamps the player gets for a holiday item that is left over.
struct HolidayItemExchangeRateModel {
  bool IsPaid() const { return type == "paid"; }

  std::string type;  // "paid" for players who have bought something; anything else for the others
  double rate = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("type", type)("rate", rate);
  }
};

struct HolidayStoryEventModel final : BaseStoryEventModel {
  // How many of its items lie on the letters of such a level, for whoever wins it.
  int GetItemsCountForLevelType(LevelType levelType) const;

  DateTime dateStart, dateEnd;  // UTC
  int timeToEventEnd = 0;       // seconds; closer to its end it is not chosen any more
  std::string currencyId;       // the item that lies on letters
  std::map<LevelType, int> itemsPerLevel;
  std::vector<std::vector<int>> itemsNeededForLevels;  // the price of each level, by chapter
  int extensionLimitTimeToNextEvent = 0;               // seconds; closer to the next event there is no extra day
  int giftWidgetTimer = 0;                             // seconds between two free gifts; 0: none
  int giftWidgetItems = 0;
  std::vector<HolidayItemExchangeRateModel> exchangeRateModel;
  std::map<int, std::map<std::string, int>> rewards;  // by chapter number and item id
  int itemsAtStart = 0;                               // the gift after the lessons
};

}  // namespace game

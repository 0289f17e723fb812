/*
 * Looks for what an event lacks: levels, texts, languages and assets. CheckEvents loads the
 * chapters once and checks both kinds of event with them. The rows are turned into the game's own
 * collections and models, so that the checks work on what the game computes from them, while
 * mistakes are reported against the JSON row. Levels, texts and assets are looked up in other
 * configurations, so the asset rows of PackDownloads must be there already.
 */
#include "tools/packer/EventChecks.h"

#include <fmt/format.h>

#include <set>

#include "content/HolidayStoryEventCollection.pb.h"
#include "content/StoryEventCollection.pb.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/events/HolidayEventOffer/Feature/HolidayEventOfferConstants.h"
#include "game/events/StoryEventModule/Feature/Services/EventContent.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventPopups.h"
#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"
#include "tools/packer/Languages.h"

namespace packer {
namespace {

using Names = game::StoryEventRemoteResourceNames;
using HolidayNames = game::HolidayStoryEventRemoteResourceNames;
using Baskets = game::HolidayEventOfferConstants;

// One kind of event, and what it needs beside its own row.
struct Kind {
  // The configuration of the events, that of their levels, and the beginning of their ids in
  // LocalizationCollection, with its slash.
  std::string config, levels, texts;
  std::vector<std::string> assets;
};

std::vector<std::string> Join(std::vector<std::string> names, const std::vector<std::string>& more) {
  names.insert(names.end(), more.begin(), more.end());
  return names;
}

// Objects of one file are initialized from top to bottom, so this must stay above kStory and
// kHoliday, which copy it.
const std::vector<std::string> kAssetsOfAll =
    Join(Names::AllAlbumTutorialResourcesNames,
         {"AudioConfig", Names::LobbyV2Widget, Names::LobbyV2WidgetHighlightTutorialItem});
const Kind kStory = {"StoryEventCollection", "StoryEventLevelsCollection", "story_event/",
                     Join(Names::AllResourcesNames, kAssetsOfAll)};
const Kind kHoliday = {"HolidayStoryEventCollection", "HolidayStoryEventLevelsCollection", "holiday_story_event/",
                       Join(Join(HolidayNames::AllResourcesNames, kAssetsOfAll),
                            {Baskets::StoreInventoryItemPrefabsCollectionResourceName,
                             Baskets::OfferInventoryItemPrefabsCollectionResourceName, Baskets::OfferPopup1,
                             Baskets::OfferPopup2, Baskets::OfferPopup3, "HolidayOfferWidget"})};

// The rows as the game reads them.
template <class Collection>
void Fill(Collection& collection, const Json& entries) {
  if (entries.empty()) return;
  const game::ConfigurationSchema& schema = *game::FindConfigurationSchema(collection.ConfigName());
  // The JSON becomes a message of the collection's schema and then bytes, because the collection
  // takes serialized data.
  const std::string bytes = game::ParseConfiguration(schema, entries.dump())->SerializeAsString();
  const game::ConfigDataStructure data{"default", bytes};
  collection.AddConfigurationData({data});
  collection.ConsumeConfigurationData(data);
}

class EventChecker {
 public:
  explicit EventChecker(Content& content) : _content(content) {
    Fill(_chapters, content.Entries("StoryEventChapterCollection"));
  }

  template <class Collection>
  void Check(const Kind& kind) {
    const Json& entries = _content.Entries(kind.config);
    Collection events;
    Fill(events, entries);
    std::set<std::string> names;  // an event that comes again has the same mistakes
    size_t row = 0;
    for (const auto& event : events) {
      // Moves on before a repeated event is skipped; otherwise the events after it would be paired
      // with the wrong rows. This relies on the collection keeping the order of the rows.
      const Json& entry = entries[row++];
      if (!names.insert(event.Name()).second) continue;
      try {
        // What is thrown in here becomes a mistake of this event. The rest of its checks is
        // skipped, and the loop goes on with the next event.
        const auto model = game::ToModel(event, _chapters, "en");
        CheckLanguages(kind, entry, *model);
        CheckAssets(kind, entry, *model);
      } catch (const std::exception& error) {
        _content.Report(kind.config, entry, error.what());
      }
    }
  }

 private:
  void CheckLanguages(const Kind& kind, const Json& entry, game::BaseStoryEventModel& event) {
    for (const char* const text :
         {"tab_chapter_text", "win_popup/complete_level_number_text", "win_popup/completed_text"})
      if (const std::string id = kind.texts + event.eventName + "/" + text; !Has("LocalizationCollection", "id", id))
        _content.Report(kind.config, entry, fmt::format("there is no text \"{}\"", id));
    if (event.supportedLanguages.empty()) _content.Report(kind.config, entry, "is in no language");
    for (const std::string& code : event.supportedLanguages) {
      // Changes the model in place, so the chapter texts below are those of this language. An
      // unknown code leaves here, before its row in kLanguages is needed.
      game::Translate(event, _chapters, code);  // throws where there is no such language
      for (const game::StoryEventChapterModel& chapter : event.chapters)
        if (chapter.text.empty())
          _content.Report(kind.config, entry,
                          fmt::format("chapter {} has no text in \"{}\"", chapter.chapterNumber, code));
      const std::string& levelId = game::Find(kLanguages, code, &Language::code)->levelId;
      std::set<int> levels;
      // A level counts for a language if it has the field that names its text there; whether that
      // text exists isn't looked at.
      for (const Json& level : _content.Entries(kind.levels))
        if (level.contains(levelId)) levels.insert(Number(level, "levelNumber"));
      // Numbers begin at firstLevelIndex + 1: an index of 10 and 5 levels need the numbers 11 to
      // 15.
      for (int i = 1; i <= event.TotalLevels(); ++i)
        if (const int number = event.firstLevelIndex + i; !levels.contains(number))
          _content.Report(kind.config, entry, fmt::format("has no level {} in \"{}\"", number, code));
    }
  }

  void CheckAssets(const Kind& kind, const Json& entry, const game::BaseStoryEventModel& event) {
    if (event.remoteResourcesGroup != event.eventName)  // the end of an event cleans the group of its name
      _content.Report(kind.config, entry, "remoteResourcesGroup must be its name");
    // The id is built like the address in PackDownloads: the group, a slash, and the file name
    // without its extension.
    for (const std::string& name : kind.assets)
      if (const std::string id = event.remoteResourcesGroup + "/" + name; !Has("RemoteResourceCollection", "id", id))
        _content.Report(kind.config, entry, fmt::format("there is no asset \"{}\" in content/downloads", id));
  }

  bool Has(const std::string& config, const std::string& field, const std::string& value) {
    return std::ranges::any_of(_content.Entries(config), [&](const Json& row) { return Text(row, field) == value; });
  }

  Content& _content;
  game::StoryEventChapterCollection _chapters;
};

}  // namespace

void CheckEvents(Content& content) {
  EventChecker checker(content);
  checker.Check<game::StoryEventCollection>(kStory);
  checker.Check<game::HolidayStoryEventCollection>(kHoliday);
}

}  // namespace packer

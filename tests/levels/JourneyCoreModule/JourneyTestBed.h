/*
 * Fills the content collections with a journey, its star levels and their texts, and then moves
 * along that journey through the game's own services. The service references are member
 * initialisers, so they are resolved before the constructor body fills in any content; the
 * services exist first and meet the content later. WinNext changes the position, and Road turns
 * the present position into a string that a test can compare.
 */
#pragma once

#include "game/levels/JourneyCoreModule/Infrastructure/IJourneyProgressModel.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {

// A road of levels, "level 1" and so on, and star levels "star 1" to "star 3" that are offered at the levels 3 and 5.
struct JourneyTestBed : LevelsTestBed {
  // Handing in the profile of an earlier bed carries over what was stored in it, as if the game
  // had been started again. By default a bed gets a fresh profile.
  explicit JourneyTestBed(int count, std::shared_ptr<MemoryProfile> player = std::make_shared<MemoryProfile>())
      : LevelsTestBed(std::move(player)) {
    SetLevels(count);
    content::StarLevelSettingContainer settings;
    auto& setting = *settings.add_items();
    setting.set_languagecode("en");
    // Level 2 with frequency 2 puts the first star level behind level 2 and the next ones two
    // levels apart, so on a new road they stand before 3, 5 and 7.
    setting.set_level(2);
    setting.set_frequency(2);
    setting.set_freelevelfrominstall(1);
    Fill<StarLevelSettingCollection>(settings);
  }

  // The containers are built from nothing at each call, so a repeated call passes the whole road
  // again. change runs last on a level and can overwrite what was set before.
  void SetLevels(int count, const std::function<void(content::GlobalJourneyLevelsItem&)>& change = {}) {
    content::GlobalJourneyLevelsContainer levels;
    content::StarJourneyLevelsContainer stars;
    content::LevelLocalizationENContainer texts;
    // Gives the id back, so that one expression both adds the text and links the level to it.
    const auto addText = [&texts](const std::string& id) {
      auto& text = *texts.add_items();
      text.set_id(id);
      text.set_quoteshort("Many words");
      text.add_cipherindices(0);
      return id;
    };
    for (int i = 1; i <= count; ++i) {
      auto& level = *levels.add_items();
      level.set_levelnumber(i);
      level.set_leveltype("Basic");
      level.set_ciphertype("Numbers");
      level.set_leveliden(addText("level " + std::to_string(i)));
      if (change) change(level);
    }
    for (int i = 1; i <= 3; ++i) {
      auto& star = *stars.add_items();
      star.set_levelnumber(i);
      star.set_ciphertype("Letters");
      star.set_leveliden(addText("star " + std::to_string(i)));
    }
    Fill<LevelLocalizationENCollection>(texts);
    Fill<GlobalJourneyLevelsCollection>(levels);
    Fill<StarJourneyLevelsCollection>(stars);
  }

  // Plays what comes next, and tells its id.
  std::string WinNext() {
    // No session is played: the level is created and at once reported as completed, under its own
    // type, so a star level is won as a star level. With an empty road CreateCurrentLevel throws.
    const std::shared_ptr<LevelModel> level = journey.CreateCurrentLevel(false);
    container.Resolve<ILevelManager>().CompleteLevel(level->levelType, 5);
    return level->levelId;
  }
  // The road as the lobby shows it; "*" stands before the current level.
  std::string Road(bool isLevelChanged) {
    std::string road;
    for (const JourneyLevelModel& level : journey.GetRelevantJourneyLevels(isLevelChanged)) {
      const bool isStar = level.levelType == LevelType::Star;
      // An entry ends with a space, the last one too, and more than one can carry the "*".
      road += (level.levelState == JourneyLevelState::Active ? "*" : "") +
              (isStar ? level.levelId : std::to_string(level.levelNumber)) + " ";
    }
    return road;
  }

  ILevelProgressManager& journey = container.Resolve<ILevelProgressManager>();
  IJourneyProgressModel& progress = container.Resolve<IJourneyProgressModel>();
  IStarLevelService& stars = container.Resolve<IStarLevelService>();
};

}  // namespace game

/*
 * Runs the validators over content with planted mistakes and compares the whole list of messages,
 * their order included. Text gives an item without mistakes, which a test then spoils; Fill puts
 * it into a bed, and Validate picks the validator by the type of the collection. MistakesIn does
 * this for one text in a new bed, so nothing is left over from the case before.
 */
#include "game/levels/LevelsModule/Infrastructure/IConfigValidator.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

using Messages = std::vector<std::string>;

template <class Collection>
Messages Validate(LevelsTestBed& bed) {
  // The validator comes from the same container as the collection, so it can look into other
  // collections too, as it does for the text of a star level.
  return bed.container.Resolve<IConfigValidator<Collection>>().Validate(bed.container.Resolve<Collection>());
}

// A text without a mistake.
content::LevelLocalizationENItem Text() {
  content::LevelLocalizationENItem text;
  text.set_id("a");
  text.set_quoteshort("Many words");
  text.set_quotefull("Many words.");
  text.set_copyright("Somebody");
  text.add_cipherindices(0);
  return text;
}

void Fill(LevelsTestBed& bed, const content::LevelLocalizationENItem& text) {
  content::LevelLocalizationENContainer texts;
  *texts.add_items() = text;
  bed.Fill<LevelLocalizationENCollection>(texts);
}
Messages MistakesIn(const content::LevelLocalizationENItem& text) {
  LevelsTestBed bed;
  Fill(bed, text);
  return Validate<LevelLocalizationENCollection>(bed);
}

TEST(Validators, NameEachMistakeInAText) {
  // The unspoiled text has to pass first, or the messages below would not belong to the planted
  // mistakes.
  EXPECT_EQ(MistakesIn(Text()), Messages());
  auto text = Text();
  // An empty phrase brings a second message with it, since cipher index 0 no longer points at a
  // character.
  text.set_quoteshort("");
  EXPECT_EQ(MistakesIn(text), Messages({"QuoteShort cannot be empty for Level Id: a.",
                                        "CipherIndex 0 is out of bounds for Level Id: a."}));
  text = Text();
  // The line break is character 4, behind M, a, n and y, and the added cipher index points right
  // at it. Index 0 stays valid and isn't mentioned.
  text.set_quoteshort("Many\nw日rds");
  text.add_cipherindices(4);
  EXPECT_EQ(MistakesIn(text), Messages({"QuoteShort cannot contain line breaks for Level Id: a.",
                                        "QuoteShort contains invalid characters for Level Id: a.",
                                        "Character '\n' at CipherIndex 4 is invalid for Level Id: a."}));
  text = Text();
  // The hint has no text, ends at 12 in a phrase of 10 characters, and starts at 1, just behind
  // the one cipher letter at 0. That makes three messages.
  auto& hint = *text.add_hints();
  hint.set_startindex(1);
  hint.set_endindex(12);
  EXPECT_EQ(MistakesIn(text),
            Messages({"Hint 0 cannot be null or empty for Level Id: a.", "Hint 0 is too long for Level Id: a.",
                      "Hint 0 does not contain any cipher letters for Level Id: a."}));
}

TEST(Validators, NameEachMistakeInALevel) {
  LevelsTestBed bed;
  Fill(bed, Text());
  content::GlobalJourneyLevelsContainer levels;
  content::StarJourneyLevelsContainer stars;
  auto& level = *levels.add_items();
  level.set_id("one");
  level.set_levelnumber(1);
  level.set_ciphertype("Runes");
  level.set_leveltype("Easy");
  auto& star = *stars.add_items();
  star.set_id("star");
  star.set_levelnumber(1);
  star.set_ciphertype("Letters");
  star.set_leveliden("a");
  bed.Fill<GlobalJourneyLevelsCollection>(levels);
  bed.Fill<StarJourneyLevelsCollection>(stars);
  EXPECT_EQ(Validate<GlobalJourneyLevelsCollection>(bed),
            Messages({"Invalid CipherType: Runes for Level Id: one", "Invalid LevelType: Easy for Level Id: one"}));
  // The text "a" is found, but Text sets no theme, and a star level needs one. The journey level's
  // list has no such message.
  EXPECT_EQ(Validate<StarJourneyLevelsCollection>(bed),
            Messages({"Invalid Theme for Localization en Id: a for Level Id: star"}));
}

}  // namespace
}  // namespace game

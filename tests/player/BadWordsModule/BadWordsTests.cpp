/*
 * Checks how the nickname validator judges names: first against small word lists made up for the
 * test, then against the lists the game ships, and last with no lists at all. The two tests with
 * lists configure them before they resolve the service.
 */
#include "Folders.h"
#include "game/player/BadWordsModule/Infrastructure/IBadWordsService.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using Nicknames = GameModules;

TEST_F(Nicknames, AreComparedWithTheWordsOfTheirScript) {
  Configure("BadWordsCollection", R"([{"en": ["rude", "a.b"], "de": ["Grob"], "uk": ["грубий"]}, {"en": ["second"]}])");
  IBadWordsService& badWords = project.Resolve<IBadWordsService>();
  using enum ContentValidationResult;
  // A listed word counts only as the whole name, in upper or lower case: RUDE fails, while rude1
  // and "not rude" pass. The dot in a.b is a plain dot, so axb passes. The second object of the
  // collection is ignored, hence "second" is Valid. Length is counted in characters, not bytes: щ
  // takes two bytes in UTF-8 and is still Short for a minimum of 2.
  const struct {
    const char* name;
    int minLength;
    ContentValidationResult result;
  } cases[] = {
      {"", 2, Empty},         {"a", 2, Short},       {"a", 0, Valid},       {"щ", 2, Short},
      {"Anna", 2, Valid},     {"RUDE", 2, NotValid}, {"rude1", 2, Valid},   {"not rude", 2, Valid},
      {"gROB", 2, NotValid},  {"a.b", 2, NotValid},  {"axb", 2, Valid},     {"ГРУБИЙ", 2, NotValid},
      {"Оля", 2, Valid},      {"second", 2, Valid},  {"漢字", 2, NotValid}, {"ひらがな", 2, NotValid},
      {"カタカナ", 2, Valid},
  };
  for (const auto& test : cases) EXPECT_EQ(badWords.Validate(test.name, test.minLength), test.result) << test.name;
}

TEST_F(Nicknames, MayBeAnyNameAndWordButNoSlur) {
  Configure("BadWordsCollection",
            *engine::Files::Read(std::string(kContentFolder) + "/config/BadWordsCollection.json"));
  IBadWordsService& badWords = project.Resolve<IBadWordsService>();
  for (const char* name : {"Scunthorpe", "Penistone", "Cockburn",  "Essex",    "Shiitake", "Dickens",   "Moro",
                           "Negro",      "Gogol",     "Konstanze", "Assunta",  "Piccolo",  "Göttingen", "Piçarra",
                           "Analía",     "Сукач",     "Педагог",   "Хохлатка", "Дупло",    "Москаль"})
    EXPECT_EQ(badWords.Validate(name, 2), ContentValidationResult::Valid) << name;
  for (const char* slur : {"faggot", "Kanake", "sudaca", "bougnoule", "frocio", "sapatão", "ibne", "жид", "retard"})
    EXPECT_EQ(badWords.Validate(slur, 2), ContentValidationResult::NotValid) << slur;
}

// Without a configured collection the service refuses even a harmless name instead of letting
// everything through.
TEST_F(Nicknames, AreRefusedWithoutTheLists) {
  EXPECT_EQ(project.Resolve<IBadWordsService>().Validate("Anna", 2), ContentValidationResult::NotValid);
}

}  // namespace
}  // namespace game

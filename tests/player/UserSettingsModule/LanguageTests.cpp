/*
 * Checks how the game settles on a language from the device's culture and country, the languages
 * on offer and a table of conditions. The fixture feeds these inputs in through process-wide
 * device state and through Configure. The tests then compare the stored setting with the language
 * the localisation service is using. A level manager that counts rejections tells a first choice
 * from a later change.
 */
#include "content/Messages.h"
#include "engine/data/Json.h"
#include "engine/device/Device.h"
#include "game/player/UserSettingsModule/Feature/LanguageService.h"
#include "game/start/SplashModule/Feature/LanguageCommands.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"
#include "tests/levels/JourneyCoreModule/CountingLevelManager.h"

namespace game {
namespace {

class Languages : public GameModules {
 protected:
  Languages() { module->Bind<ILevelManager>().ToInstance(levels); }
  // The culture is process-wide, so it is put back for whichever test runs next.
  ~Languages() override { engine::Culture::SetCurrent(engine::Culture::Get("en-US")); }

  static void UseDevice(const std::string& culture, const std::string& country) {
    engine::Culture::SetCurrent(engine::Culture::Get(culture));
    engine::Device::Info().country = country;
  }
  void Offer(const std::vector<std::string>& languages) {
    Configure("LanguageSettings", R"({"languages": )" + engine::Json::Write(languages) + "}");
  }

  // Declared before the container, so it is destroyed after it and the binding never outlives its
  // target.
  CountingLevelManager levels;
  const std::shared_ptr<engine::Container> module =
      project.Resolve<engine::Container>("UserSettingsModule").CreateChild();
  IUserProfileSettings& settings = project.Resolve<IUserProfileSettings>();
  IL12& l12 = project.Resolve<IL12>();
};

// Matching ignores case: "br" finds the row for "BR", "PT-br" finds "pt-BR", and a result of "ES"
// is stored as "es", the way the offer spells it. If the deciding row names "fr", which isn't
// offered, later rows aren't tried and the device's own "pt" is used.
TEST_F(Languages, OfANewPlayerFitTheDevice) {
  const std::vector<std::string> offered = {"en", "en-gb", "es", "pt"};
  const struct {
    const char* what;
    const char* culture;
    const char* country;
    const char* conditions;
    const char* result;
  } cases[] = {
      {"the offer's own spelling", "en-GB", "GB", "[]", "en-gb"},
      {"the language without its country", "pt-BR", "BR", "[]", "pt"},
      {"nothing fits", "fi-FI", "FI", "[]", "en"},
      {"country and language first", "pt-BR", "br",
       R"([{"country": "BR", "result": "en-gb"}, {"country": "BR", "language": ["PT-br"], "result": "ES"}])", "es"},
      {"then the language", "pt-BR", "BR",
       R"([{"country": "BR", "result": "es"}, {"language": ["pt-BR"], "result": "en-gb"}])", "en-gb"},
      {"then the country", "pt-BR", "BR", R"([{"country": "BR", "result": "es"}])", "es"},
      {"the first row decides, even if it is no use", "pt-BR", "BR",
       R"([{"country": "BR", "result": "fr"}, {"country": "BR", "result": "es"}])", "pt"},
      {"a device without a country is in the US", "fi-FI", "", R"([{"country": "US", "result": "es"}])", "es"},
  };
  Offer(offered);
  for (const auto& c : cases) {
    SCOPED_TRACE(c.what);
    UseDevice(c.culture, c.country);
    Configure("LanguageConditionsCollection", c.conditions);
    // An empty code means no language is chosen yet. Otherwise the previous row's result, still on
    // offer, would simply be kept.
    settings.SetLanguageCode("");
    module->Create<LanguageService>()->AutoSelectLanguage();
    EXPECT_EQ(settings.LanguageCode(), c.result);
    EXPECT_EQ(l12.CurrentLanguageID(), c.result);
  }
  // The language changes from row to row, but with an empty stored code each is a first choice,
  // which rejects no levels.
  EXPECT_EQ(levels.rejections, 0);
}

TEST_F(Languages, StayWhileTheyAreOfferedAndTakeTheirLevelsAlong) {
  UseDevice("es-ES", "ES");
  const auto service = module->Create<LanguageService>();
  EXPECT_EQ(service->GetSupportedLanguages(), std::vector<std::string>{"en"});
  // The unknown "xx" and the second "de" drop out, and the rest keep the order of the offer.
  Offer({"de", "xx", "en-gb", "de", "es"});
  EXPECT_EQ(service->GetSupportedLanguages(), std::vector<std::string>({"de", "en-gb", "es"}));

  settings.SetLanguageCode("en-gb");
  service->AutoSelectLanguage();
  EXPECT_EQ(l12.CurrentLanguageID(), "en-gb");
  EXPECT_EQ(levels.rejections, 0);
  // Now "en-gb" is no longer offered, so the device's "es-ES" decides and yields "es". This change
  // from a stored language costs one rejection.
  Offer({"de", "es"});
  service->AutoSelectLanguage();
  EXPECT_EQ(l12.CurrentLanguageID(), "es");
  EXPECT_EQ(levels.rejections, 1);
}

TEST_F(Languages, AreReportedWhenTheyAreChosenForTheFirstTime) {
  GiveConsent();
  UseDevice("en-GB", "GB");
  Offer({"en", "en-gb"});
  Configure("GameplaySettings", R"({"languageSelect": 0})");
  settings.SetLanguageCode("");
  // Returns the running total of reports since the test began, so 1 after the second start means
  // that start added none.
  const auto start = [&] {
    module->Create<L12InitializeCommand>()->ExecuteAsync({}).Forget();
    return engine::CountCalls(R"("language set","parameters":{"players language":"EN-GB","reason":"auto"})");
  };
  EXPECT_EQ(start(), 1);
  EXPECT_EQ(settings.LanguageCode(), "en-gb");
  EXPECT_EQ(start(), 1);
}

}  // namespace
}  // namespace game

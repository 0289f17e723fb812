#include "content/LocalizationCollection.pb.h"
#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/start/SplashModule/Feature/LanguageCommands.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/GameModules.h"

namespace game {
namespace {

class InterfaceTexts : public GameModules {
 protected:
  void Load(const std::string& json) {
    Configure("LocalizationCollection", json);
    project.Resolve<IConfigurationsManager>().OnConfigurationsLoaded().Raise();
  }

  IL12& l12 = project.Resolve<IL12>();
  const std::shared_ptr<LocalizationProvider> provider = project.Create<LocalizationProvider>();
};

TEST_F(InterfaceTexts, AreEmptyUntilSomebodyLoadsThemAndFollowEveryLoad) {
  Log::AllowAll();
  EXPECT_EQ(l12["hello"], "");
  EXPECT_TRUE(lines.Has("Localization provider is not set"));
  l12.SetLocalizationProvider(*provider);
  EXPECT_EQ(l12["hello"], "");
  Load(R"([{"id": "hello", "en": "Hello {0}", "tr": ""}])");
  EXPECT_EQ(l12["hello"], "Hello {0}");
  EXPECT_EQ(l12.Format("hello", {"Ann"}), "Hello Ann");
  EXPECT_EQ(l12["bye"], "");
  Load(R"([{"id": "bye", "en": "Bye"}])");
  EXPECT_EQ(l12["bye"], "Bye");
  EXPECT_EQ(l12["hello"], "");
}

TEST_F(InterfaceTexts, ComeInTheLanguageThatIsOffered) {
  l12.SetLocalizationProvider(*provider);
  Load(R"([{"id": "colour", "en": "color", "engb": "colour", "tr": ""}])");
  int changes = 0;
  const auto subscription = l12.OnChangeLanguage.Subscribe([&] { ++changes; });
  for (const char* refused : {"engb", "en-GB", "ru", "xx", ""}) EXPECT_FALSE(l12.TrySetLocalization(refused));
  EXPECT_EQ(l12["colour"], "color");
  EXPECT_TRUE(l12.TrySetLocalization("en-gb"));
  EXPECT_EQ(changes, 1);
  EXPECT_EQ(l12["colour"], "colour");
  EXPECT_EQ(l12.GetCurrentLanguageCulture()->Name(), "en-GB");

  EXPECT_EQ(l12.InLanguage("colour", "de"), std::nullopt);  // no such column
  EXPECT_EQ(l12.InLanguage("colour", "tr"), "");
  EXPECT_EQ(l12.InLanguage("colour", "engb"), std::nullopt);
  EXPECT_TRUE(l12.TrySetLocalization("tr"));
  EXPECT_EQ(l12.Format("colour", {}), std::nullopt);
}

TEST_F(InterfaceTexts, OfEveryOpenScreenChangeWithTheLanguage) {
  l12.SetLocalizationProvider(*provider);
  Load(R"([{"id": "level", "en": "Level {0}", "de": "Stufe {0}"}, {"id": "play", "en": "Play", "de": "Los"}])");
  const auto screen = engine::Template::Parse(R"(
    <Image>
      <LocalizationTextComponent/>
      <Text name="level" look="title" textId="level" args="number"/>
      <Image><LocalizationTextComponent/><Text name="play" look="title" textId="play"/></Image>
    </Image>)",
                                              "screen")
                          ->Instantiate(project);
  const auto parts = screen->GetAllBelow<LocalizationTextComponent>();
  ASSERT_EQ(parts.size(), 2u);
  parts[0]->Localize(l12, LocalizationArgs{{"number", "7"}});
  parts[1]->Localize(l12);
  const auto shown = [&] {
    std::string all;
    for (const auto& text : screen->GetAllBelow<engine::Text>()) all += text->GetText() + ";";
    return all;
  };
  EXPECT_EQ(shown(), "Level 7;Play;");
  l12.TrySetLocalization("de");
  EXPECT_EQ(shown(), "Stufe 7;Los;");
  screen->Destroy();
  l12.TrySetLocalization("en");
}

}  // namespace
}  // namespace game

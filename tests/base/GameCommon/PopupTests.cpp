#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "game/base/Core/Infrastructure/ResourcesAssetProvider.h"
#include "game/base/GameCommon/Feature/GlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/base/NavigationModule/Feature/NavigationModuleGlobalInstaller.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/online/RemoteResourcesModule/Infrastructure/RemoteResourcePopup.h"
#include "tests/Player.h"
#include "tests/PreloadedGroup.h"
#include "tests/TestFolder.h"

// A name of its own instead of none: coroutines of templates can't take classes without linkage.
namespace game::popup_tests {

using engine::Player;

std::string journal;

struct Feedback final : IPopupFeedback {
  void Play(const std::string& sound, VibrationPattern vibration) override {
    journal += sound + (vibration == VibrationPattern::None ? " " : " haptic ");
  }
};

// Each text is its own id.
struct Texts final : IL12 {
  const engine::Culture* GetCurrentLanguageCulture() const override { return nullptr; }
  std::string CurrentLanguageID() const override { return "en"; }
  std::optional<std::string> operator[](const std::string& id) const override { return id; }
  std::optional<std::string> Format(const std::string& id, const std::vector<std::string>& args) const override {
    return id + ":" + args.at(0);
  }
  std::optional<std::string> InLanguage(const std::string& id, const std::string&) const override { return id; }
  bool TrySetLocalization(const std::string&) override { return false; }
  std::vector<std::string> GetAllLanguages() const override { return {}; }
  bool CultureExists(const std::string&) const override { return false; }
  void SetLocalizationProvider(ILocalizationProvider&) override {}
};

struct NewsView final : SimpleTapPopupView {
  void Bind(Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    fields("news", news);
  }
  Ref<engine::Text> news;
};
const ComponentClass<NewsView> registered;

constexpr char kNews[] = R"(
<NewsView fill="parent">
  <LocalizationTextComponent name="localizationTextComponent"/>
  <Animator name="animator" controller="popup"/>
  <Image name="Window" look="card" size="900 600">
    <Text name="news" look="title" textId="news/title" size="800 100" y="100"/>
    <Button name="closeButton" look="primary" size="400 150" y="-100"/>
  </Image>
</NewsView>)";

const PopupStyle kStyle{"Popups/News", "show", VibrationPattern::Warning, "hide", VibrationPattern::None};

struct News final : SimpleTapPopup<NewsView> {
  explicit News(PopupServices& services) : SimpleTapPopup(services, kStyle) {}
  void Prepare(NewsView& view) override {
    SimpleTapPopup::Prepare(view);
    journal += view.news->GetText() + " ";
  }
};

template <int number>
struct EventPopup final : RemoteResourcePopup<NewsView> {
  EventPopup(PopupServices& services, IRemoteResourcesGroupProvider& groups)
      : RemoteResourcePopup(services, groups, {number == 1 ? "EndPopup" : "Missing"}) {}
  std::string RemoteResourcesGroup() const override { return "Spring"; }
  Task<> BeforeSpawn() override { return engine::NextFrame(); }
};

class Popups : public testing::Test {
 protected:
  Popups() {
    journal.clear();
    Player::Open();
    engine::Files::Write(folder + "/templates/Popups/News.xml", kNews);
    engine::Assets::AddFolder(folder);
    project.Install<NavigationModuleGlobalInstaller>();
    project.Bind<IAssetProvider>().To<ResourcesAssetProvider>().AsSingle();
    project.Bind<IPopupFeedback>().To<Feedback>().AsSingle();
    project.Bind<IL12>().To<Texts>().AsSingle();
    project.Bind<IGlobalStateManager>().To<GlobalStateManager>().AsSingle();
    project.Bind<PopupServices>().AsSingle();
    group->assets["EndPopup"] = engine::Assets::Load<SceneObject>("Popups/News");
    project.Bind<IRemoteResourcesGroupProvider>().ToInstance(group);
    BindScreen<News>(project, kRoute);
    BindScreen<EventPopup<1>>(project, kEvent);
    BindScreen<EventPopup<2>>(project, kMissing);
  }
  ~Popups() override {
    for (const auto& root : engine::Scenes::Roots()) root->Destroy();
    Loop::Shutdown();
    engine::Assets::RemoveFolder(folder);
    engine::Assets::UnloadUnused();
  }

  const Route kRoute = Route::Popup("News"), kEvent = Route::Popup("Event"), kMissing = Route::Popup("Missing");
  const engine::TestFolder folder;
  const std::shared_ptr<PreloadedGroup> group = std::make_shared<PreloadedGroup>();
  engine::LogCapture lines;
  engine::Container project;
};

TEST_F(Popups, AreOpenAfterTheyShowedThemselvesAndCloseAtATap) {
  INavigation& navigation = project.Resolve<INavigation>();
  const auto opened = navigation.OnOpenWindowHandler().Subscribe([](const Route&) { journal += "open "; });
  const Task<bool> closed = navigation.NavigateAndWaitForClose(kRoute);
  ASSERT_TRUE(Loop::RunUntil([] { return journal.find("open") != std::string::npos; }));
  EXPECT_EQ(journal, "show haptic news/title open ");
  Player::Find("[Normal] Popups layer/NewsView");

  Player::Click("closeButton");
  EXPECT_EQ(journal, "show haptic news/title open ") << "this tap was on its way to something else";
  Loop::RunFor(0.7);
  Player::Click("closeButton");
  EXPECT_EQ(journal, "show haptic news/title open hide ");
  EXPECT_FALSE(closed.IsFinished());
  EXPECT_TRUE(Loop::RunUntil([&] { return closed.IsFinished(); }));
  EXPECT_THROW(Player::Find("closeButton"), std::invalid_argument);
}

TEST_F(Popups, ClosedBeforeTheyAreThereLeaveNothingBehind) {
  INavigation& navigation = project.Resolve<INavigation>();
  for (const Route& route : {kRoute, kEvent}) {
    const Task<bool> closed = navigation.NavigateAndWaitForClose(route);
    EXPECT_TRUE(navigation.TryToClose(route));
    EXPECT_TRUE(closed.IsFinished());
    Loop::RunFor(0.5);
    EXPECT_THROW(Player::Find("NewsView"), std::invalid_argument);
  }
  EXPECT_EQ(journal, "");
}

TEST_F(Popups, FreeWhatNobodyNeedsUnlessToldOtherwise) {
  INavigation& navigation = project.Resolve<INavigation>();
  const std::weak_ptr<const engine::Sprite> picture = engine::Assets::Load<engine::Sprite>("coin").Share();
  for (const bool releaseMemory : {false, true}) {
    NavigationOptions options;
    navigation.Navigate(kEvent, releaseMemory ? options : options.KeepMemory()).Forget();
    Loop::Step();
    navigation.TryToClose(kEvent);
    Loop::RunFor(0.5);
    EXPECT_EQ(picture.expired(), releaseMemory);
  }
}

TEST_F(Popups, OfADownloadedGroupNeedTheirTemplate) {
  INavigation& navigation = project.Resolve<INavigation>();
  navigation.Navigate(kMissing).Forget();
  navigation.Navigate(kEvent, NavigationOptions().OnTop()).Forget();
  Loop::RunFor(0.1);
  EXPECT_TRUE(lines.Has("exception: No "));
  Player::Find("[Top] Popups layer/NewsView");
  EXPECT_TRUE(navigation.TryToClose(kEvent));
  Loop::RunFor(0.5);
  EXPECT_THROW(Player::Find("NewsView"), std::invalid_argument);
}

TEST_F(Popups, TextsTakeTheArgumentsThatTheyName) {
  const auto view = engine::Template::Parse(R"(
<Rect name="view">
  <LocalizationTextComponent/>
  <Text name="a" look="title" textId="days" args="DAYS"/>
  <Rect><LocalizationTextComponent/><Text name="b" look="title" textId="inner" text="as it was"/></Rect>
</Rect>)",
                                            "test.xml")
                        ->Instantiate(project);
  const auto texts = view->Get<LocalizationTextComponent>();
  Texts l12;
  texts->Localize(l12, LocalizationArgs{{"DAYS", "3"}});
  EXPECT_EQ(Player::Find("a").Get<engine::Text>()->GetText(), "days:3");
  EXPECT_EQ(Player::Find("b").Get<engine::Text>()->GetText(), "as it was");
  EXPECT_THROW(texts->Localize(l12, LocalizationArgs{}), std::out_of_range);
}

}  // namespace game::popup_tests

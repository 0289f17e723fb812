/*
 * Checks how XML templates become scene objects: parsing, filling fields, nesting templates,
 * naming errors and releasing content. SampleView declares its fields in Bind, takes an int from
 * the container in Inject and logs its name in OnCreate, so one class shows the whole path from
 * text to a living component. Tests parse text directly through Make or FailureOf, or write files
 * into a temporary folder that Assets searches. The journal is static and shared by all views, and
 * the fixture clears it before each test.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

#include "engine/core/Container.h"
#include "engine/data/Culture.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "tests/Player.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

enum class Mood : int8_t { Sad = -1, Calm, Glad };

// A view with a field of every kind.
class SampleView final : public Component {
 public:
  struct Prize {
    void Bind(Fields& fields) { fields("place", place)("icon", icon)("color", color); }
    int place = 0;
    Ref<Image> icon;
    Color color;
  };

  // The names here are the ones a template uses for attributes, child objects, records and
  // callable methods. A value that the template leaves out keeps its initializer, as seconds keeps
  // 1.5, while a missing closeButton is an error. Fields given to Optional may stay empty.
  void Bind(Fields& fields) override {
    fields("closeButton", closeButton)("stars", stars)("panel", panel)("prizes", prizes);
    fields("seconds", seconds)("title", title)("isLoud", isLoud)("mood", mood)("offset", offset)("steps", steps);
    fields.Optional("hint", hint).Optional("card", card);
    fields("OnTold", this, &SampleView::OnTold)("OnCounted", this, &SampleView::OnCounted);
  }
  void Inject(Container& container) override { number = &container.Resolve<int>(); }
  void OnCreate() override {
    // Injection and binding have to be over before this hook. The view named "Bare" is exempt from
    // the button because it is made without a template.
    EXPECT_TRUE(number && (closeButton || Owner().Name() == "Bare"));
    journal += Owner().Name() + " ";
  }
  void OnTold() { journal += "told "; }
  void OnCounted(int count) { journal += std::to_string(count) + " "; }

  Ref<Button> closeButton;
  std::vector<Ref<Image>> stars;
  Ref<SceneObject> panel;
  std::vector<Prize> prizes;
  float seconds = 1.5f;
  std::string title;
  bool isLoud = false;
  Mood mood = Mood::Calm;
  Vector2 offset;
  std::vector<int> steps;
  Ref<Text> hint;
  Asset<SampleView> card;
  int* number = nullptr;
  static inline std::string journal;
};
const ComponentClass<SampleView> registered;

// One that stands in others.
class Marker final : public Component {
 public:
  // An attached component gets no object of its own but joins that of the element around it, so it
  // cannot be the root of a template.
  static constexpr bool kIsAttached = true;
};
const ComponentClass<Marker> markerRegistered;

// Repeated elements fill lists: two images named stars, and two prizes records that are values
// rather than objects. Both icon paths, the full one and the bare name, lead to the same image
// inside the button.
constexpr char kSample[] = R"(
<SampleView name="sample" fill="parent" title="A title" isLoud="true" mood="glad" offset="3 -4" steps="1, 2,3">
  <Marker/>
  <Rect name="panel" anchor="top right" x="-10" y="-20" size="300 200">
    <Button name="closeButton"><Image name="icon"/></Button>
  </Rect>
  <Image name="stars"/>
  <Image name="stars" active="false" enabled="false"/>
  <prizes place="1" icon="closeButton/icon" color="#FF0000"/>
  <prizes place="2" icon="icon"/>
</SampleView>)";

class TemplateTests : public testing::Test {
 protected:
  TemplateTests() {
    Player::Open();
    Assets::AddFolder(folder);
    // The container hands out this very int, not a copy. It is declared before the container and
    // so outlives it.
    container.Bind<int>().ToInstance(number);
    SampleView::journal.clear();
  }
  ~TemplateTests() override {
    // The order matters: the scene lets go of its content first, then the unused content is
    // dropped, then the folder goes. The next test may write another file under the same key.
    Loop::Shutdown();
    Assets::UnloadUnused();
    Assets::RemoveFolder(folder);
  }

  void Write(const std::string& key, const std::string& xml) {
    Files::Write(folder + "/templates/" + key + ".xml", xml);
  }
  // The name "test.xml" only appears in messages; no such file is read.
  Ref<SceneObject> Make(std::string_view xml) { return Template::Parse(xml, "test.xml")->Instantiate(container); }
  // Only parses, so the failures compared through it are found before any object is made and
  // without a container.
  static std::string FailureOf(std::string_view xml) {
    try {
      Template::Parse(xml, "test.xml");
      return "none";
    } catch (const ContentException& exception) {
      return exception.what();
    }
  }

  const TestFolder folder;
  int number = 7;
  Container container;
};

TEST_F(TemplateTests, FieldsAreFilledFromAttributesNamesPathsAndRecords) {
  const Ref<SceneObject> object = Make(kSample);
  const Ref<SampleView> view = object->Get<SampleView>();
  EXPECT_EQ(view->title, "A title");
  EXPECT_TRUE(view->isLoud);
  EXPECT_EQ(view->mood, Mood::Glad);
  EXPECT_EQ(view->offset, (Vector2{3, -4}));
  EXPECT_THAT(view->steps, testing::ElementsAre(1, 2, 3));
  EXPECT_EQ(view->seconds, 1.5f);
  EXPECT_EQ(view->number, &number);
  EXPECT_FALSE(view->hint);
  EXPECT_TRUE(object->Get<Marker>());

  EXPECT_EQ(view->closeButton->Owner().Parent(), view->panel);
  ASSERT_EQ(view->stars.size(), 2u);
  EXPECT_FALSE(view->stars[1]->Owner().ActiveSelf() || view->stars[1]->Enabled());
  ASSERT_EQ(view->prizes.size(), 2u);
  EXPECT_EQ(view->prizes[0].icon, object->Find("panel/closeButton/icon")->Get<Image>());
  EXPECT_EQ(view->prizes[1].icon, view->prizes[0].icon);
  EXPECT_EQ(view->prizes[0].color, (Color{1, 0, 0, 1}));
  // The anchor also sets the pivot to the top right corner, so the offset equals x and y. With a
  // central pivot it would be (140, 80).
  EXPECT_EQ(view->panel->GetRect().OffsetMax(), (Vector2{-10, -20}));

  EXPECT_TRUE(Fields::Call(*view, "OnTold"));
  EXPECT_TRUE(Fields::Call(*view, "OnCounted", "12"));
  EXPECT_FALSE(Fields::Call(*view, "OnNothing"));
  EXPECT_THROW(Fields::Call(*view, "OnCounted", "many"), std::invalid_argument);
  EXPECT_EQ(SampleView::journal, "sample told 12 ");
}

TEST_F(TemplateTests, TextsMaySpeakTheLanguageOfTheDevice) {
  constexpr char kText[] = R"(<Text text="Hello" text.de="Hallo" text.fr="Salut"/>)";
  // An Austrian device falls back on the plain "de", while a language without a text of its own
  // gets the attribute without a suffix.
  for (const auto& [device, text] : {std::pair("en-GB", "Hello"), {"de-AT", "Hallo"}, {"fi", "Hello"}}) {
    Culture::SetCurrent(Culture::Get(device));
    EXPECT_EQ(Make(kText)->Get<Text>()->GetText(), text) << device;
  }
  // The current culture is global, so it is set to a fixed value for whatever runs next.
  Culture::SetCurrent(Culture::Get("en-US"));
  EXPECT_EQ(FailureOf(R"(<Text txt.de="Hallo"/>)"), "test.xml:1: txt.de needs a txt");
}

TEST_F(TemplateTests, NamesBelongToTheNearestViewThatAsksForThem) {
  Write("Inner", kSample);
  Write("Star", "<Image name='stars' size='10 10'/>");
  // Both views ask for the same names. The inner root is itself called panel and so fills the
  // outer field, while the names inside it belong to the inner view, including the hint that is
  // added to it here.
  const Ref<SceneObject> object = Make(R"(
    <SampleView name="outer" card="Inner">
      <Template key="Inner" name="panel" title="Changed" size="50 60">
        <Change node="closeButton/icon" colorFactor="0.5"/>
        <Text name="hint" text="More"/>
      </Template>
      <Button name="closeButton"/>
      <Template key="Star" count="3"><Image name="glow"/></Template>
      <prizes icon="stars/glow"/>
    </SampleView>)");
  const Ref<SampleView> outer = object->Get<SampleView>(), inner = outer->panel->Get<SampleView>();
  EXPECT_EQ(inner->title, "Changed");
  EXPECT_EQ(inner->GetRect().SizeDelta(), (Vector2{50, 60}));
  EXPECT_EQ(inner->prizes[0].icon->ColorFactor(), 0.5f);
  EXPECT_EQ(outer->closeButton->Owner().Parent(), object);
  EXPECT_EQ(inner->closeButton->Owner().Parent(), inner->panel);
  EXPECT_EQ(inner->hint->GetText(), "More");
  EXPECT_FALSE(outer->hint);
  EXPECT_EQ(outer->stars.size(), 3u);
  EXPECT_EQ(inner->stars.size(), 2u);
  // The path starts at the first of the three stars, so the glow found is the one below stars[0].
  EXPECT_EQ(outer->prizes[0].icon->Owner().Parent(), outer->stars[0]->Owner());
  // The outer view is created before the inner one, which goes by its new name. The card is only
  // loaded, so it logs nothing.
  EXPECT_EQ(SampleView::journal, "outer panel ");

  const Ref<SampleView> copy = Instantiate(container, outer->card, object);
  // The changes above apply to that one use of the template, and the loaded content keeps its own
  // title.
  EXPECT_EQ(outer->card->title, "A title");
  EXPECT_EQ(copy->Owner().Parent(), object);
  EXPECT_EQ(Instantiate(container, outer->card)->Owner().Parent(), &Scenes::Lasting());
  const Ref<SampleView> bare = CreateComponent<SampleView>(container, "Bare");
  EXPECT_EQ(bare->number, &number);
  EXPECT_EQ(bare->Owner().Parent(), &Scenes::Lasting());
}

TEST_F(TemplateTests, BrokenTemplatesNameFileLineAndReason) {
  // This template contains itself, which has to be reported instead of being unfolded without end.
  Write("Self", "<Rect>\n<Template key='Self'/></Rect>");
  Write("Plain", "<Rect/>");
  const struct {
    const char* xml;
    const char* failure;
  } cases[] = {
      {"<Rect>\n<Rect>", "test.xml:2: Start-end tags mismatch"},
      {"", "test.xml:1: No document element found"},
      {"<Rect>\n<Botton/></Rect>", "test.xml:2: nothing is called Botton"},
      {"<Rect>\n<Image lok='card'/></Rect>", "test.xml:2: Image has no lok"},
      {"<Rect>\n<Image look='nothing'/></Rect>", "test.xml:2: Image: look cannot be \"nothing\""},
      {"<Rect size='1'/>", "test.xml:1: size cannot be \"1\""},
      {"<Rect anchor='above'/>", "test.xml:1: an anchor cannot be \"above\""},
      {"<Rect><prizes/></Rect>", "test.xml:1: Rect has no prizes"},
      {"<Marker/>", "test.xml:1: Marker needs an object around it"},
      {"<SampleView/>", "test.xml:1: SampleView: there is no closeButton"},
      {"<SampleView closeButton='far/away'/>", "test.xml:1: there is no far/away"},
      {"<SampleView><Image name='closeButton'/></SampleView>",
       "test.xml:1: SampleView: closeButton is no engine::Button"},
      {"<Rect><Template key='Plain'><Change node='x' y='1'/></Template></Rect>", "test.xml:1: there is no x"},
      {"<Rect>\n<Template key='../Plain'/></Rect>", "test.xml:2: There is no template ../Plain"},
  };
  for (const auto& [xml, failure] : cases) EXPECT_EQ(FailureOf(xml), failure) << xml;
  EXPECT_THAT(FailureOf("<Template key='Self'/>"), testing::HasSubstr("The template Self needs itself"));
  // Only the start is compared, because the rest of this message is not fixed here.
  EXPECT_THAT(FailureOf("<Rect>\n<Animator controller='none'/></Rect>"), testing::StartsWith("test.xml:2: Animator: "));
  // The template itself is valid, but its root has no SampleView to hand out.
  EXPECT_THROW(Assets::Load<SampleView>("Plain"), ContentException);
}

TEST_F(TemplateTests, AMissingServiceLeavesNothingBehind) {
  Container empty;
  const size_t roots = Scenes::Roots().size();
  const auto sample = Template::Parse(kSample, "test.xml");
  // Inject asks for an int that this container lacks. The half-built objects must be gone after
  // the step, and no OnCreate may have run.
  EXPECT_THROW(sample->Instantiate(empty), std::logic_error);
  Loop::Step();
  EXPECT_EQ(Scenes::Roots().size(), roots);
  EXPECT_EQ(SampleView::journal, "");
}

TEST_F(TemplateTests, UnusedContentIsForgotten) {
  Write("Inner", kSample);
  std::weak_ptr<const SampleView> loaded;
  {
    const Asset<SampleView> held = Assets::Load<SampleView>("Inner");
    loaded = held.Share();
    Assets::UnloadUnused();
    // Unloading spares what is still held, so a second load returns the same content rather than a
    // new copy.
    EXPECT_EQ(Assets::Load<SampleView>("Inner"), held);
  }
  // Letting go of the last Asset does not free the content yet; it stays loaded until UnloadUnused
  // is called.
  EXPECT_FALSE(loaded.expired());
  Assets::UnloadUnused();
  EXPECT_TRUE(loaded.expired());
}

}  // namespace
}  // namespace engine

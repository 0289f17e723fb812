/*
 * Opens the debug page from its template, clicks its buttons as a player would and compares the
 * shown text with what the real client gets from the local backend. The fixture fills a container
 * with the module and a few test bindings, then creates the page from it; by then the base class
 * has already started the backend and logged in. The one test is a single story whose order
 * matters: states saved early on are shown by later buttons, and the preferences and the backend
 * go last.
 */
#include "engine/data/Prefs.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/IApplicationEventsProvider.h"
#include "game/online/ZephraneModule/Feature/ZephraneApiExample.h"
#include "game/online/ZephraneModule/Feature/ZephraneGlobalInstaller.h"
#include "tests/Player.h"
#include "tests/online/ZephraneModule/BackendTestBed.h"

namespace game {
namespace {

using testing::HasSubstr;
using testing::StartsWith;

class DiagnosticsTest : public BackendTestBed {
 protected:
  // The bindings come before the page, because the page is instantiated from this container. The
  // step then gives it a first frame before any click.
  DiagnosticsTest() {
    engine::Player::Open();
    project.Install<ZephraneGlobalInstaller>();
    project.Bind<IDebugMode>().To<ScriptedDebugMode>().AsSingle();
    project.Bind<IInternetConnectionChecker>().To<Connection>().AsSingle();
    project.Bind<IApplicationEventsProvider>().AsSingle();
    page = engine::Assets::Load<engine::Template>("Debug/ZephraneApiExample")->Instantiate(project);
    Loop::Step();
  }
  // The page goes before the container it was built from; the base class stops the backend and the
  // loop after that.
  ~DiagnosticsTest() override {
    page->Destroy();
    project.Dispose();
  }

  static std::string TextOf(const char* name) { return engine::Player::Find(name).Get<engine::Text>()->GetText(); }
  // What the page says when a button's call is over.
  std::string Answer(int button) {
    engine::Player::Click("button" + std::to_string(button));
    // Clicking returns no task, so the loop gets a tenth of a second to bring the answer to the
    // page.
    Loop::RunFor(0.1);
    return TextOf("responseText");
  }

  engine::Container project;
  Ref<SceneObject> page;
};

TEST_F(DiagnosticsTest, EveryButtonShowsItsAnswer) {
  EXPECT_THAT(Answer(1), StartsWith("Zephrane auth status: True. UserId: "));
  // The backend's clock stands at 1'800'000'000 seconds, which is 01/15/2027 08:00:00 UTC. The
  // creation date shows the day alone, the server time below the hour as well.
  EXPECT_THAT(TextOf("responseText"), HasSubstr(". UserCreationDate: 01/15/2027 00:00:00. IsNewlyCreated : True"));
  EXPECT_THAT(TextOf("sessionTimerText"), StartsWith("Session expiration in: "));
  EXPECT_EQ(Answer(2), "Session refreshed!");
  EXPECT_EQ(Answer(3), "pong");
  EXPECT_EQ(Answer(6), "No states found!");
  const auto example = page->GetAllBelow<ZephraneApiExample>().at(0);
  // Called directly, as the states to save are an argument. An empty map is answered with a
  // message of its own.
  Finish(example->SaveMyStates({}));
  EXPECT_EQ(TextOf("responseText"), "No dataToUpload to upload!");
  Finish(example->SaveMyStates({{"mood", "calm"}}));
  EXPECT_EQ(TextOf("responseText"), "Data uploaded successfully!");
  EXPECT_EQ(Answer(6), "State with key: mood has value: calm");

  const std::pair<int, const char*> parts[] = {{8, "App config: {\"key\":\"AppConfig\""},
                                               {9, "Hello"},
                                               {7, "Server time: 01/15/2027 08:00:00"},
                                               {11, "No value found for key: testBackupKey"},
                                               {10, "No value found for key: testBackupKey"},
                                               {12, "No value found for key: testBackupKey"},
                                               {14, "Custom properties: []"}};
  // Only the beginnings are compared; the button's number is printed when one differs.
  for (const auto& [button, text] : parts) EXPECT_THAT(Answer(button), StartsWith(text)) << button;
  EXPECT_THAT(Answer(4), HasSubstr("mood"));
  engine::Player::Shoot("diagnostics");

  EXPECT_NE(engine::Prefs::GetText("InstallID"), "");
  EXPECT_EQ(Answer(13), "All preferences were cleared");
  EXPECT_EQ(engine::Prefs::GetText("InstallID"), "");
  StopBackend();
  engine::Player::Click("button3");
  // An unavailable backend is asked again after waits of 1, 1.5, 2.25 and 3.375 seconds, so the
  // failure shows after about 8 seconds and the usual tenth would be too short.
  Loop::RunFor(10);
  EXPECT_THAT(TextOf("responseText"), StartsWith("Unavailable: "));
}

}  // namespace
}  // namespace game

/*
 * Opens the popups for errors and for lost internet through the navigation and checks what the
 * player's clicks lead to. The fixture sends HTTP requests to a scripted transport that fails or
 * answers 200 depending on isOnline, and Open leaves the result of a popup in answer once there is
 * one. The tests run the loop for set times between the clicks, and those times are part of what
 * is checked.
 */
#include "engine/net/ScriptedTransport.h"
#include "engine/widgets/Button.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "tests/Calls.h"
#include "tests/GameModules.h"
#include "tests/Results.h"

namespace game {
namespace {

using engine::Player;

class ErrorPopups : public GameModules {
 protected:
  ErrorPopups() { engine::Http::SetTransport(transport); }

  void Open(const AnsweringRoute<bool>& route) {
    // Drops the result of a popup opened before, so that nullopt means that this one has not
    // answered yet.
    answer.reset();
    engine::Keep(navigation.NavigateAndWaitForAnswer(route, false, Options()), answer).Forget();
    Loop::RunFor(0.5);
  }
  void Open(const Route& route) {
    answer.reset();
    engine::Keep(navigation.NavigateAndWaitForClose(route, Options()), answer).Forget();
    Loop::RunFor(0.5);
  }
  static NavigationOptions Options() {
    return NavigationOptions({{NavigationParams::ErrorMessage, "out of order"}}).OnTop();
  }
  static bool CanRetry() { return Player::Find("retryButton").Get<engine::Button>()->Interactable(); }

  bool isOnline = false;
  // The lambda reads isOnline at each request, so a test can bring the network back while a popup
  // is open.
  const std::shared_ptr<engine::ScriptedTransport> transport =
      std::make_shared<engine::ScriptedTransport>([this](const engine::HttpRequest&) -> engine::HttpAnswer {
        if (!isOnline) throw engine::HttpException(engine::HttpError::Connection, "no network");
        return {200};
      });
  INavigation& navigation = project.Resolve<INavigation>();
  std::optional<bool> answer;
};

TEST_F(ErrorPopups, WaitForTheInternetAsLongAsItTakes) {
  GiveConsent();
  Open(NavigationRoutes::ConnectionLostInternetPopupPresenter);
  EXPECT_EQ(engine::CountCalls(R"("internet lost popup shown","parameters":{"error message":"out of order"})"), 1);
  Player::Click("retryButton");
  EXPECT_FALSE(CanRetry());
  // The button is still locked 0.9 s after the click and free after 1.1 s: a failed try holds it
  // for about a second.
  Loop::RunFor(0.9);
  EXPECT_FALSE(CanRetry());
  Loop::RunFor(0.2);
  EXPECT_TRUE(CanRetry());
  EXPECT_EQ(answer, std::nullopt);

  isOnline = true;
  Player::Click("retryButton");
  Loop::RunFor(0.5);
  // Success is not instant either: there is no answer after 0.5 s, but there is one after 1.2 s.
  EXPECT_EQ(answer, std::nullopt);
  Loop::RunFor(0.7);
  EXPECT_EQ(answer, true);
  // Find throws for an object that is not there, which shows that the popup has gone and has not
  // merely answered.
  EXPECT_THROW(Player::Find("retryButton"), std::invalid_argument);
}

TEST_F(ErrorPopups, MayBeGivenUpWhereTheInternetIsNotNeeded) {
  isOnline = true;
  Open(NavigationRoutes::ConnectionLostInternetClosablePopupPresenter);
  Player::Click("retryButton");
  Player::Click("closeButton");
  Loop::RunFor(0.3);
  EXPECT_EQ(answer, false);
  // The retry was clicked before the popup was closed. Two more seconds show that its outcome does
  // not turn the answer into true afterwards.
  Loop::RunFor(2);
  EXPECT_EQ(answer, false);
}

TEST_F(ErrorPopups, TellOfFailuresAndStayWhileThePlayerWritesToSupport) {
  Open(NavigationRoutes::ErrorPopup);
  EXPECT_EQ(engine::CountCalls(R"("connection error popup shown","parameters":{"error message":"out of order"})"), 1);
  Player::Click("supportButton");
  EXPECT_EQ(answer, std::nullopt);
  Player::Click("closeButton");
  Loop::RunFor(0.3);
  EXPECT_EQ(answer, true) << "it was there, and has closed";
}

}  // namespace
}  // namespace game

/*
 * Checks the start step that waits for the login: which popup a failed login brings, when the step
 * finishes, and that cancelling the start ends it. The login is scripted, so a test decides when
 * it fails or succeeds; Fail also runs the loop to give a popup time to open. The same failure can
 * lead to different popups, as isOnline decides whether the network answers.
 */
#include "engine/net/ScriptedTransport.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"
#include "game/start/SplashModule/Feature/BackendCommands.h"
#include "tests/GameModules.h"
#include "tests/start/SplashModule/ScriptedLogin.h"

namespace game {
namespace {

using engine::Player;

class LoginStep : public GameModules {
 protected:
  LoginStep() {
    engine::Http::SetTransport(network);
    // The login has to be bound before the command is created from the same container.
    module->Bind<IZephraneAuthManager>().ToInstance(login);
    command = module->Create<ZephraneInitializeCommand>();
  }

  void Fail(StatusCode status) {
    login.OnLoginFailed.Raise(std::make_exception_ptr(RpcException(status, "no answer")));
    Loop::RunFor(0.5);
  }
  std::optional<Route> Popup() const { return navigation.GetCurrentWindow(); }

  ScriptedLogin login;
  bool isOnline = true;
  const std::shared_ptr<engine::ScriptedTransport> network =
      std::make_shared<engine::ScriptedTransport>([this](const engine::HttpRequest&) -> engine::HttpAnswer {
        if (!isOnline) throw engine::HttpException(engine::HttpError::Connection, "no network");
        return {200};
      });
  INavigation& navigation = project.Resolve<INavigation>();
  const std::shared_ptr<engine::Container> module = project.CreateChild();
  std::shared_ptr<ZephraneInitializeCommand> command;
};

TEST_F(LoginStep, WaitsAndTellsThePlayerOnce) {
  // Without a network even an Internal status is shown as lost internet; SaysWhatIsWrong has the
  // same status with the network up, and gets the error popup.
  isOnline = false;
  const Task<> step = command->ExecuteAsync({});
  EXPECT_EQ(login.attempts, 1);
  Fail(StatusCode::Internal);
  EXPECT_EQ(Popup(), NavigationRoutes::ConnectionLostInternetPopupPresenter);
  Fail(StatusCode::Internal);
  // An empty previous window shows that the second failure has not put another popup over the
  // first.
  EXPECT_EQ(navigation.GetPreviousWindow(), "");
  EXPECT_FALSE(step.IsFinished());

  login.Succeed();
  Loop::RunFor(0.3);
  EXPECT_EQ(Popup(), std::nullopt);
  EXPECT_TRUE(step.IsFinished());
  // The player is authorized by now, so the command finishes at once and attempts stays at 1.
  EXPECT_TRUE(command->ExecuteAsync({}).IsFinished());
  EXPECT_EQ(login.attempts, 1);
}

TEST_F(LoginStep, SaysWhatIsWrong) {
  const Task<> step = command->ExecuteAsync({});
  Fail(StatusCode::Internal);
  EXPECT_EQ(Popup(), NavigationRoutes::ErrorPopup);
  Player::Click("closeButton");
  Loop::RunFor(0.3);
  EXPECT_EQ(Popup(), std::nullopt);
  Fail(StatusCode::Unavailable);  // the player hears of it again, instead of waiting for nothing
  EXPECT_EQ(Popup(), NavigationRoutes::ConnectionLostInternetPopupPresenter);
}

TEST_F(LoginStep, TellsNothingThatIsOverAlready) {
  // Fail runs the loop for 0.5 s, well within these 3, so the login succeeds before the network
  // has answered. The 5 s below outlast that answer, which must no longer open a popup.
  network->seconds = 3;
  const Task<> step = command->ExecuteAsync({});
  Fail(StatusCode::Unavailable);
  login.Succeed();
  Loop::RunFor(5);
  EXPECT_TRUE(step.IsFinished());
  EXPECT_EQ(Popup(), std::nullopt);
}

TEST_F(LoginStep, EndsWithTheStart) {
  CancellationTokenSource start;
  const Task<> step = command->ExecuteAsync(start.get_token());
  start.request_stop();
  Loop::Step();
  EXPECT_TRUE(step.IsFinished());
  // A failure that comes after the step has ended must not open a popup.
  Fail(StatusCode::Internal);
  EXPECT_EQ(Popup(), std::nullopt);
}

}  // namespace
}  // namespace game

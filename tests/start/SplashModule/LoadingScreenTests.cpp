/*
 * Runs the lobby loader with a start sequence whose second step aborts twice, and checks that
 * closing the error popup resumes at the failed step instead of at the beginning. Each step adds
 * its letter to a shared journal, which so shows both the order and the number of tries.
 */
#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/GameCommon/Infrastructure/InitializationAbortedException.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/start/SplashModule/Feature/LobbyLoaderPresenter.h"
#include "game/start/SplashModule/Feature/SplashModuleConstants.h"
#include "tests/GameModules.h"

namespace game {
namespace {

std::string journal;

template <char name, int failures = 0>
struct Step final : ICommand {
  Task<> ExecuteAsync(CancellationToken) override {
    journal += name;
    // The letter is added before it is counted, so Step<'b', 2> throws at the counts 1 and 2 and
    // passes at 3, while a step with 0 failures passes at its first try.
    if (std::ranges::count(journal, name) <= failures) throw InitializationAbortedException("enough");
    return CompletedTask();
  }
};

using LoadingScreen = GameModules;

TEST_F(LoadingScreen, SaysThatTheStartWasAbortedAndGoesOnFromThere) {
  journal.clear();
  GiveConsent();
  const std::shared_ptr<engine::Container> module = project.CreateChild();
  CreateCompositeCommand(*module, SplashModuleConstants::InitializeSequenceCommandId)
      .AddCommand<Step<'a'>>()
      .AddCommand<Step<'b', 2>>()
      .AddCommand<Step<'c'>>()
      .BindAsSequence();
  CreateCompositeCommand(*module, SplashModuleConstants::InitializeAsyncOperationsCommandId).BindAsAsync();
  module->BindAlsoIn<INavigationRoutePresenter>(project).To<LobbyLoaderPresenter>().AsTransient().WithId(
      NavigationRoutes::LobbyLoading);

  project.Resolve<INavigation>()
      .Navigate(NavigationRoutes::LobbyLoading, NavigationOptions().OnTop().DontDestroyOnSceneLoad())
      .Forget();
  // The first popup comes after "ab" and the second after "abb". Closing the second lets b pass at
  // its third try, and c follows.
  for (const char* before : {"ab", "abb"}) {
    Loop::RunFor(0.5);
    EXPECT_EQ(journal, before);
    engine::Player::Click("ErrorPopupView/Window/closeButton");
  }
  Loop::RunFor(0.3);
  EXPECT_EQ(journal, "abbbc");
}

}  // namespace
}  // namespace game

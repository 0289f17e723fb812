/*
 * Changes scenes under a loading popup, with the game state at Loading meanwhile. Navigate picks
 * the config for the route and the one to fall back on; LoadSceneAsync then runs Show through
 * TryToShow, which turns a failure into a value so that the next attempt can follow while the
 * screen is still covered. At the end the popup is closed and the mode and state of the shown
 * scene are set. The current route, which openings update too, decides both the fallback and what
 * a reload enters.
 */
#include "game/base/SceneTransitionModule/Feature/SceneTransitionService.h"

#include "engine/core/Loop.h"
#include "engine/templates/Assets.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"

namespace game {

SceneTransitionService::SceneTransitionService(INavigation& navigation, IGlobalStateManager& globalStateManager,
                                               ISceneLoader& sceneLoader,
                                               ICompositeCommandFactory& compositeCommandFactory,
                                               std::vector<SceneTransitionConfig*> configs)
    : _navigation(navigation),
      _globalStateManager(globalStateManager),
      _sceneLoader(sceneLoader),
      _compositeCommandFactory(compositeCommandFactory),
      _configs(std::move(configs)),
      _sceneOpened(navigation.OnOpenWindowHandler().Subscribe([this](const Route& route) {
        // A fallback to the earlier scene opens its route, which puts that route back here after
        // Navigate had set the new one.
        if (route.IsScene() && route != NavigationRoutes::LoadingScene) _currentSceneRoute = route;
      })) {}

Task<> SceneTransitionService::Navigate(Route sceneRoute, RouteParameters parameters) {
  const SceneTransitionConfig* const config = FindConfig(sceneRoute);
  if (!config) {
    const bool isKnown = std::ranges::any_of(_configs, [&](auto* one) { return one->sceneRoute == sceneRoute; });
    throw std::invalid_argument((isKnown ? "Default scene" : "Scene") + std::string(" transition config for route ") +
                                sceneRoute.ToString() + " not found");
  }
  // Both configs are chosen while the old state still holds; once LoadSceneAsync has set Loading,
  // those bound to another source state would no longer match. The old route must also be read
  // before it is overwritten.
  const SceneTransitionConfig* const before = _currentSceneRoute ? FindConfig(*_currentSceneRoute) : nullptr;
  _currentSceneRoute = sceneRoute;
  return LoadSceneAsync(*config, before, std::move(parameters));
}

Task<> SceneTransitionService::ReloadCurrentScene() {
  if (!_currentSceneRoute) throw std::invalid_argument("There is no scene to load again");
  return Navigate(*_currentSceneRoute, {});
}

const SceneTransitionConfig* SceneTransitionService::FindConfig(const Route& sceneRoute) const {
  const SceneTransitionConfig* forAllStates = nullptr;
  for (const SceneTransitionConfig* const config : _configs) {
    if (config->sceneRoute != sceneRoute) continue;
    if (config->sourceGameState == _globalStateManager.CurrentState()) return config;
    // The search goes on, since a config for the present state wins even when declared later. With
    // one for all states first and one from Lobby second, Lobby takes the second and any other
    // state the first.
    if (!config->sourceGameState && !forAllStates) forAllStates = config;
  }
  return forAllStates;
}

Task<> SceneTransitionService::LoadSceneAsync(const SceneTransitionConfig& config, const SceneTransitionConfig* before,
                                              RouteParameters parameters) {
  const GameState stateBefore = _globalStateManager.CurrentState();
  _globalStateManager.SetGameState(GameState::Loading);
  co_await _navigation.Navigate(config.loadingPopupRoute,
                                NavigationOptions().KeepMemory().OnTop().DontDestroyOnSceneLoad());
  const SceneTransitionConfig* shown = &config;
  // The parameters are copied, as a later try needs them again.
  std::exception_ptr failure = co_await TryToShow(config, parameters);
  if (failure) {
    // The failure is kept even when the earlier scene comes back, so the caller still gets it at
    // the end.
    shown = before;
    std::exception_ptr secondFailure;
    if (before) secondFailure = co_await TryToShow(*before, {});
    if (secondFailure) shown = nullptr;
  }
  while (!shown) {  // there is no screen to go back to
    const bool triesAgain = co_await TellOfFailure();
    if (!triesAgain) break;
    failure = co_await TryToShow(config, parameters);
    if (!failure) shown = &config;
  }
  _navigation.TryToClose(config.loadingPopupRoute);
  if (shown && shown->sceneGameMode) _globalStateManager.SetGameMode(*shown->sceneGameMode);
  // The builder's Bind refuses a config without a game state, which is why this is read unchecked.
  // With no scene shown, the state from before the change returns.
  _globalStateManager.SetGameState(shown ? *shown->sceneGameState : stateBefore);
  if (failure) std::rethrow_exception(failure);
}

Task<bool> SceneTransitionService::TellOfFailure() {
  NavigationOptions options({{NavigationParams::ErrorMessage, "No scene could be opened"}});
  return _navigation.NavigateAndWaitForClose(NavigationRoutes::ErrorPopup,
                                             options.KeepMemory().OnTop().DontDestroyOnSceneLoad());
}

Task<std::exception_ptr> SceneTransitionService::TryToShow(const SceneTransitionConfig& config,
                                                           RouteParameters parameters) {
  try {
    co_await Show(config, std::move(parameters));
  } catch (...) {
    if (Loop::IsShuttingDown()) throw;
    co_return std::current_exception();  // also a cancellation: the player must not be left behind the loading popup
  }
  co_return nullptr;
}

Task<> SceneTransitionService::Show(const SceneTransitionConfig& config, RouteParameters parameters) {
  co_await _navigation.Navigate(NavigationRoutes::LoadingScene, NavigationOptions().KeepMemory());
  co_await _sceneLoader.LoadSceneAsync(config.sceneName);
  if (!config.compositeCommandId.empty()) {
    ICompositeCommand& command = _compositeCommandFactory.Create(config.compositeCommandId);
    co_await command.ExecuteAsync({});
  }
  engine::Assets::UnloadUnused();

  const bool isOpen =
      co_await _navigation.Navigate(config.sceneRoute, NavigationOptions(std::move(parameters)).KeepMemory());
  // Navigate can report a screen that did not open as false; thrown here, it reaches TryToShow
  // like other failures.
  if (!isOpen) throw std::runtime_error(config.sceneRoute.ToString() + " did not open");
  co_await engine::Frames(3);
}

}  // namespace game

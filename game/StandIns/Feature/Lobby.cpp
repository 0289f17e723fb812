/*
 * Brings up the lobby and leads from it into play. The installer binds the screen and the scene
 * transition, the presenter loads the scene at the first start and begins the music, and the view
 * labels the play button and navigates to the gameplay scene on a tap.
 */
#include "game/StandIns/Feature/Lobby.h"

#include "engine/templates/Template.h"
#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"

namespace game::stand_ins {

static const engine::ComponentClass<LobbyView> registered;

void LobbyView::Bind(engine::Fields& fields) { fields("playButton", playButton)("playText", playText); }

// Has to run before OnCreate, which uses these pointers at once.
void LobbyView::Inject(engine::Container& container) {
  _transitions = &container.Resolve<ISceneTransitionService>();
  _multimediaController = &container.Resolve<IMultimediaController>();
  _journey = &container.Resolve<ILevelProgressManager>();
  _l12 = &container.Resolve<IL12>();
}

void LobbyView::OnCreate() {
  NameLevel();
  // Both subscriptions are kept in members because their callbacks capture this and must not
  // outlast the view.
  _languageChanged = _l12->OnChangeLanguage.Subscribe([this] { NameLevel(); });
  _played = playButton->Clicked.Subscribe([this] {
    _multimediaController->PlaySound(AudioSoundParams::GameButtonClick);
    _multimediaController->PlayHapticFeedback(VibrationPattern::Selection);
    _multimediaController->StopMusic(MusicContext::Lobby);
    // The tap handler does not wait for the navigation to end.
    _transitions->Navigate(NavigationRoutes::GameplayScene).Forget();
  });
}

void LobbyView::NameLevel() {
  // A saved level is offered to be continued, otherwise a new one to be started. The level's
  // number goes into either text, and a missing text leaves the label empty.
  const std::string textId = _journey->IsLevelInProgress() ? "lobby_journey_popup/continue_level_action"
                                                           : "lobby_journey_popup/start_new_level_action";
  playText->SetText(_l12->Format(textId, {std::to_string(_journey->CurrentLevel())}).value_or(""));
}

engine::Task<> LobbyPresenter::AfterInit() {
  // Read once before the wait, so that the load and the change of state below go together even if
  // the state changes in between.
  const bool isFirst = _globalStateManager.CurrentState() == GameState::InitialLoading;
  if (isFirst) co_await _sceneLoader.LoadSceneAsync(SceneConstants::LobbyScene);
  _multimediaController.PlayMusic(MusicContext::Lobby);
  // Set only after the scene is loaded. On later visits the state is left alone here, as the
  // transition bound below names it.
  if (isFirst) _globalStateManager.SetGameState(GameState::Lobby);
}

void LobbyInstaller::InstallBindings(engine::Container& project) const {
  BindScreen<LobbyPresenter>(project, NavigationRoutes::LobbyScene);
  // The transition below refers to this command by the same id, so the two strings must change
  // together.
  CreateCompositeCommand(project, "LobbyCompositeCommand").BindAsAsync();
  CreateSceneTransitionTo(project, NavigationRoutes::LobbyScene)
      .WithSceneName(SceneConstants::LobbyScene)
      .WithSceneGameState(GameState::Lobby)
      .WithSceneGameMode(GameMode::None)
      .WithCompositeCommandId("LobbyCompositeCommand")
      .Bind();
}

}  // namespace game::stand_ins

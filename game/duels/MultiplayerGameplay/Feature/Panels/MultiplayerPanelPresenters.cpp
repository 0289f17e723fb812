#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelPresenters.h"

#include "engine/core/Waits.h"

namespace game {
namespace {

constexpr double kSecondsToPoint = 0.8;

}  // namespace

void GameplayMultiplayerBoostersPanelPresenter::Initialize(Ref<SceneObject> container,
                                                           std::shared_ptr<ISynchronizedGameSession> session) {
  _container = container;
  _buttons->Initialize(*container);
  _buttons->Follow(*session);
  _reactions.Add(*session, *this, &GameplayMultiplayerBoostersPanelPresenter::StartRound);
}

void GameplayMultiplayerPointerPresenter::Initialize(InteractionPointerView& view,
                                                     std::shared_ptr<ISynchronizedGameSession> session) {
  using Self = GameplayMultiplayerPointerPresenter;
  _view = view;
  _view->UpdateCanvasVisibility(0);
  _reactions.Add(*session, *this, &Self::Point<KeyboardLetterPointerVisualizationAction>);
  _reactions.Add(*session, *this, &Self::Point<PhraseLetterPointerVisualizationAction>);
  _reactions.Add(*session, *this, &Self::Point<BoosterPointerVisualizationAction>);
}

template <class Action>
Task<> GameplayMultiplayerPointerPresenter::Point(Action action, CancellationToken token) {
  if (action.sessionType == SessionType::Player) co_return;
  _view->UpdateCanvasVisibility(0);
  _view->SetPosition(action.position);
  _view->UpdateCanvasVisibility(1);
  co_await engine::Delay(kSecondsToPoint, token);
  if (_view) _view->UpdateCanvasVisibility(0);
}

}  // namespace game

#include "game/lobby/Lobby/Feature/Road/BaseLevelView.h"

#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {

void BaseLevelView::Bind(Fields& fields) {
  fields("animator", animator)("stone", stone)("characterContainer", characterContainer);
  fields.Optional("levelNumber", levelNumber);
}

void BaseLevelView::Initialize(int number, int levelIndex, JourneyLevelState levelState, GameModeType gameMode) {
  _levelNumber = number;
  _levelIndex = levelIndex;
  _levelState = levelState;
  _gameMode = gameMode;
  if (levelNumber) levelNumber->SetText(std::to_string(number));
}

void BaseLevelView::SetCurrentLevel(bool isCurrentLevel) {
  _isCurrentLevel = isCurrentLevel;
  animator->SetBool("Current", isCurrentLevel);
  if (!isCurrentLevel && _levelState == JourneyLevelState::Completed) SetCompleteState();
}

Task<> BaseLevelView::Play(engine::AnimationId trigger, CancellationToken token) {
  co_await engine::Quiet(AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, token));
}

void LobbyOrdinaryLevelView::Bind(Fields& fields) {
  BaseLevelView::Bind(fields);
  fields("mechanicImage", mechanicImage);
}

void LobbyOrdinaryLevelView::SetMechanicSprite(const Asset<engine::Sprite>& sprite) {
  if (sprite) mechanicImage->SetSprite(sprite);
  mechanicImage->Owner().SetActive(bool(sprite));
}

void LobbyHardLevelView::Bind(Fields& fields) {
  LobbyOrdinaryLevelView::Bind(fields);
  fields("hardLevelIndicator", hardLevelIndicator);
}

void LobbyHardLevelView::SetMechanicSprite(const Asset<engine::Sprite>& sprite) {
  LobbyOrdinaryLevelView::SetMechanicSprite(sprite);
  hardLevelIndicator->SetActive(bool(sprite));
}

}  // namespace game

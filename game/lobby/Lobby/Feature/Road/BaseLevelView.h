#pragma once

#include "engine/animation/Animator.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"
#include "game/lobby/Lobby/Infrastructure/GameModeType.h"

namespace game {

// A stone of the road, with the anchor on which the character stands.
class BaseLevelView : public Component {
 public:
  void Initialize(int number, int levelIndex, JourneyLevelState levelState, GameModeType gameMode);

  int LevelNumber() const { return _levelNumber; }
  // Its place on the road.
  int LevelIndex() const { return _levelIndex; }
  JourneyLevelState LevelState() const { return _levelState; }
  void SetLevelState(JourneyLevelState levelState) { _levelState = levelState; }
  GameModeType GameMode() const { return _gameMode; }
  bool IsCurrentLevel() const { return _isCurrentLevel; }
  Ref<engine::Rect> RectTransform() const { return GetRect(); }
  Ref<SceneObject> CharacterContainer() const { return characterContainer; }
  // The middle of the stone, above that of the cell.
  void SetHeight(float height) { stone->SetAnchoredPosition({0, height}); }
  float Height() const { return stone->AnchoredPosition().y; }

  void SetCompleteState() { animator->SetTrigger("Completed"); }
  // A completed level looks current, too, until the character leaves it.
  void SetCurrentLevel(bool isCurrentLevel);
  // The character leaves the stone, comes to it, or walks past it. They end with the animation, also where the stone
  // goes before.
  Task<> PlayLeaveAnimationAsync(CancellationToken token) { return Play("Jump", std::move(token)); }
  Task<> PlayAcceptAnimationAsync(CancellationToken token) { return Play("Receive", std::move(token)); }
  Task<> PlaySkipAnimationAsync(CancellationToken token) { return Play("SkipLevelJump", std::move(token)); }

  // What waits there; without a picture it shows nothing.
  virtual void SetMechanicSprite(const Asset<engine::Sprite>&) {}

  void Bind(Fields& fields) override;

 private:
  Task<> Play(engine::AnimationId trigger, CancellationToken token);

  Ref<engine::Animator> animator;
  Ref<engine::Text> levelNumber;
  Ref<engine::Rect> stone;
  Ref<SceneObject> characterContainer;

  int _levelNumber = 0;
  int _levelIndex = 0;
  JourneyLevelState _levelState = JourneyLevelState::NotStarted;
  GameModeType _gameMode = GameModeType::Basic;
  bool _isCurrentLevel = false;
};

class StarLevelView final : public BaseLevelView {
 public:
  static inline const ComponentClass<StarLevelView> registered;
};
class RandomLevelView final : public BaseLevelView {
 public:
  static inline const ComponentClass<RandomLevelView> registered;
};

class LobbyOrdinaryLevelView : public BaseLevelView {
 public:
  static inline const ComponentClass<LobbyOrdinaryLevelView> registered;

  void SetMechanicSprite(const Asset<engine::Sprite>& sprite) override;
  void Bind(Fields& fields) override;

 private:
  Ref<engine::Image> mechanicImage;
};

class LobbyHardLevelView final : public LobbyOrdinaryLevelView {
 public:
  static inline const ComponentClass<LobbyHardLevelView> registered;

  void SetMechanicSprite(const Asset<engine::Sprite>& sprite) override;
  void Bind(Fields& fields) override;

 private:
  Ref<SceneObject> hardLevelIndicator;
};

}  // namespace game

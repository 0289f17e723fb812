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
class BaseLevelView : public engine::Component {
 public:
  void Initialize(int number, int levelIndex, JourneyLevelState levelState, GameModeType gameMode);

  int LevelNumber() const { return _levelNumber; }
  // Its place on the road.
  int LevelIndex() const { return _levelIndex; }
  JourneyLevelState LevelState() const { return _levelState; }
  void SetLevelState(JourneyLevelState levelState) { _levelState = levelState; }
  GameModeType GameMode() const { return _gameMode; }
  bool IsCurrentLevel() const { return _isCurrentLevel; }
  engine::Ref<engine::Rect> RectTransform() const { return GetRect(); }
  engine::Ref<engine::SceneObject> CharacterContainer() const { return characterContainer; }
  // The middle of the stone, above that of the cell.
  void SetHeight(float height) { stone->SetAnchoredPosition({0, height}); }
  float Height() const { return stone->AnchoredPosition().y; }

  void SetCompleteState() { animator->SetTrigger("Completed"); }
  // A completed level looks current, too, until the character leaves it.
  void SetCurrentLevel(bool isCurrentLevel);
  // The character leaves the stone, comes to it, or walks past it. They end with the animation, also where the stone
  // goes before.
  engine::Task<> PlayLeaveAnimationAsync(engine::CancellationToken token) { return Play("Jump", std::move(token)); }
  engine::Task<> PlayAcceptAnimationAsync(engine::CancellationToken token) { return Play("Receive", std::move(token)); }
  engine::Task<> PlaySkipAnimationAsync(engine::CancellationToken token) {
    return Play("SkipLevelJump", std::move(token));
  }

  // What waits there; without a picture it shows nothing.
  virtual void SetMechanicSprite(const engine::Asset<engine::Sprite>&) {}

  void Bind(engine::Fields& fields) override;

 private:
  engine::Task<> Play(engine::AnimationId trigger, engine::CancellationToken token);

  engine::Ref<engine::Animator> animator;
  engine::Ref<engine::Text> levelNumber;
  engine::Ref<engine::Rect> stone;
  engine::Ref<engine::SceneObject> characterContainer;

  int _levelNumber = 0;
  int _levelIndex = 0;
  JourneyLevelState _levelState = JourneyLevelState::NotStarted;
  GameModeType _gameMode = GameModeType::Basic;
  bool _isCurrentLevel = false;
};

class StarLevelView final : public BaseLevelView {
 public:
  static inline const engine::ComponentClass<StarLevelView> registered;
};
class RandomLevelView final : public BaseLevelView {
 public:
  static inline const engine::ComponentClass<RandomLevelView> registered;
};

class LobbyOrdinaryLevelView : public BaseLevelView {
 public:
  static inline const engine::ComponentClass<LobbyOrdinaryLevelView> registered;

  void SetMechanicSprite(const engine::Asset<engine::Sprite>& sprite) override;
  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Image> mechanicImage;
};

class LobbyHardLevelView final : public LobbyOrdinaryLevelView {
 public:
  static inline const engine::ComponentClass<LobbyHardLevelView> registered;

  void SetMechanicSprite(const engine::Asset<engine::Sprite>& sprite) override;
  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::SceneObject> hardLevelIndicator;
};

}  // namespace game

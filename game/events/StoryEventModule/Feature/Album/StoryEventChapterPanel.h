#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Effect.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "game/events/StoryEventModule/Infrastructure/StoryEventModel.h"

namespace game {

enum class StoryEventChapterProgressItemState { NotStarted = 0, InProgress = 1, Completed = 2 };

// A part of a chapter's picture that is wrapped until its levels are won. The label on the paper fills with each.
class StoryEventChapterImagePart final : public Component {
 public:
  void Bind(Fields& fields) override;

  // `displayTotal` is the number of the level that opens the part.
  void SetImagePartProgress(int completed, int total, int displayTotal, StoryEventChapterProgressItemState state);
  Task<> PlayProgressAnimation(int completed, int total, CancellationToken token);
  Task<> PlayDissolveAnimation(CancellationToken token);
  // The levels of the parts before it are won.
  void Light();

 private:
  Ref<SceneObject> label;
  Ref<engine::Text> totalText;
  Ref<engine::Image> progressImage;
  Ref<engine::Effect> dissolveEffect;

  static inline const ComponentClass<StoryEventChapterImagePart> registered;
};

// A step on the strip below the picture, one for each part of it.
class StoryEventChapterProgressItem final : public Component {
 public:
  void Bind(Fields& fields) override;

  void SetState(StoryEventChapterProgressItemState state) { animator->SetInteger("State", static_cast<int>(state)); }
  void SetTotalProgress(int displayAmount);
  Task<> PlayInProgressAnimation(CancellationToken token);
  Task<> PlayCompleteAnimation(CancellationToken token);

 private:
  Ref<engine::Animator> animator;
  std::vector<Ref<engine::Text>> totalProgressTexts;

  static inline const ComponentClass<StoryEventChapterProgressItem> registered;
};

// The page of a chapter: its picture in parts, and how far the player is. A part that the template lacks is an error in
// the log.
class StoryEventChapterPanel final : public Component {
 public:
  void Bind(Fields& fields) override;

  void ShowProgress(const StoryEventChapterModel& chapter);
  // The whole picture, without the seams between its parts.
  void ShowChapterCompleted();

  // The number on the label goes up, and its colour moves on.
  Task<> PlayImageProgressAnimation(int imageIndex, int completed, int total, CancellationToken token);
  Task<> PlayCompleteAnimationOnProgressPanel(int imageIndex, CancellationToken token);
  Task<> PlayImagePartDissolveAnimation(int imageIndex, CancellationToken token);
  Task<> PlayProgressPanelInProgressAnimation(int imageIndex, CancellationToken token);
  // A light passes over the whole picture.
  Task<> PlayCompleteImageEffect(CancellationToken token);

 private:
  bool HasPart(int imageIndex) const;

  std::vector<Ref<StoryEventChapterProgressItem>> progressItems;
  std::vector<Ref<StoryEventChapterImagePart>> imageParts;
  std::vector<Ref<SceneObject>> chapterInProgressObjects, chapterCompletedObjects;
  Ref<engine::Effect> completedImageEffect;

  static inline const ComponentClass<StoryEventChapterPanel> registered;
};

}  // namespace game

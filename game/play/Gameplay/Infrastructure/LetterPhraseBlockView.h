#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"
#include "game/levels/LevelsModule/Infrastructure/PhraseLetterModel.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"
#include "game/play/Gameplay/Infrastructure/BasePhraseBlockView.h"
#include "game/play/Gameplay/Infrastructure/ILetterCollectibleFactory.h"

namespace game {

// One letter of the phrase: its code, the letter that may be shown above it, and what lies on them. Its animator
// decides what can be seen.
class LetterPhraseBlockView final : public BasePhraseBlockView {
 public:
  // These play a state and end with it. On an inactive cell they end at once and change nothing.
  engine::Task<> OpenAsync(engine::CancellationToken token) { return PlayAnimationAsync("Opening", token); }
  engine::Task<> DeselectAsync(engine::CancellationToken token) { return PlayAnimationAsync("Hidden", token); }
  engine::Task<> SelectAsync(engine::CancellationToken token) { return PlayAnimationAsync("Selected", token); }
  engine::Task<> ShowMistakeAsync(engine::CancellationToken token) { return PlayAnimationAsync("Misstake", token); }
  engine::Task<> GetDownAsync(engine::CancellationToken token) { return PlayAnimationAsync("GetDown", token); }
  engine::Task<> UnblockAsync(engine::CancellationToken token) { return PlayAnimationAsync("Unblock", token); }
  engine::Task<> CompleteLetterStateAsync(engine::CancellationToken token);
  // Neighbours with consecutive numbers flip in different ways.
  engine::Task<> FlipAsync(int index, engine::CancellationToken token);

  void Select() { SetTrigger("Selected"); }
  void SetIdleLetterState(PhraseLetterState state);
  // Marks it as one of the cells that share the selected code.
  void SetHighlightLetterState(PhraseLetterState state);

  bool LooksBlocked() const { return animator->IsState("BlockerHidden"); }

  void SetLetter(char16_t letter);
  void SetCode(int code);
  void SetCodeImage(std::shared_ptr<const engine::Sprite> picture);
  void DisableCipher();
  // Lights so many of the dots.
  void SetIndicator(int activeDots);
  const engine::Ref<engine::SceneObject>& DotContainer() const { return dotContainer; }

  void SetBlockerView(engine::Ref<BaseBlockerView> view);
  const engine::Ref<BaseBlockerView>& BlockerView() const { return _blockerView; }
  void DestroyBlocker();
  void SetCollectibleItemView(engine::Ref<LetterCollectibleItemView> view);
  const engine::Ref<LetterCollectibleItemView>& CollectibleItemView() const { return _collectibleItemView; }

  engine::Event<LetterPhraseBlockView&> LetterButtonClicked;
  void SimulateLetterClick() { letterButton->Click(); }

  int lineIndex = 0;  // where it stands in the phrase

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _click = {}; }

 private:
  void SetTrigger(engine::AnimationId trigger);
  engine::Task<> PlayAnimationAsync(engine::AnimationId trigger, engine::CancellationToken token);

  engine::Ref<engine::Animator> animator;
  std::vector<std::string> flipAnimationTriggers;
  engine::Ref<engine::Text> letterText;
  engine::Ref<engine::Text> codeText;
  engine::Ref<engine::Image> codeImage;
  engine::Ref<engine::Button> letterButton;
  engine::Ref<engine::SceneObject> blockerSpawnRoot;
  engine::Ref<engine::SceneObject> collectibleItemSpawnRoot;
  engine::Ref<engine::SceneObject> dotContainer;
  std::vector<engine::Ref<engine::Image>> dots;

  engine::Ref<BaseBlockerView> _blockerView;
  engine::Ref<LetterCollectibleItemView> _collectibleItemView;
  engine::Subscription _click;

  static inline const engine::ComponentClass<LetterPhraseBlockView> registered;
};

}  // namespace game

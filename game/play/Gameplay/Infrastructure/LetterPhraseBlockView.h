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
  Task<> OpenAsync(CancellationToken token) { return PlayAnimationAsync("Opening", token); }
  Task<> DeselectAsync(CancellationToken token) { return PlayAnimationAsync("Hidden", token); }
  Task<> SelectAsync(CancellationToken token) { return PlayAnimationAsync("Selected", token); }
  Task<> ShowMistakeAsync(CancellationToken token) { return PlayAnimationAsync("Misstake", token); }
  Task<> GetDownAsync(CancellationToken token) { return PlayAnimationAsync("GetDown", token); }
  Task<> UnblockAsync(CancellationToken token) { return PlayAnimationAsync("Unblock", token); }
  Task<> CompleteLetterStateAsync(CancellationToken token);
  // Neighbours with consecutive numbers flip in different ways.
  Task<> FlipAsync(int index, CancellationToken token);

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
  const Ref<SceneObject>& DotContainer() const { return dotContainer; }

  void SetBlockerView(Ref<BaseBlockerView> view);
  const Ref<BaseBlockerView>& BlockerView() const { return _blockerView; }
  void DestroyBlocker();
  void SetCollectibleItemView(Ref<LetterCollectibleItemView> view);
  const Ref<LetterCollectibleItemView>& CollectibleItemView() const { return _collectibleItemView; }

  Event<LetterPhraseBlockView&> LetterButtonClicked;
  void SimulateLetterClick() { letterButton->Click(); }

  int lineIndex = 0;  // where it stands in the phrase

  void Bind(Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _click = {}; }

 private:
  void SetTrigger(engine::AnimationId trigger);
  Task<> PlayAnimationAsync(engine::AnimationId trigger, CancellationToken token);

  Ref<engine::Animator> animator;
  std::vector<std::string> flipAnimationTriggers;
  Ref<engine::Text> letterText;
  Ref<engine::Text> codeText;
  Ref<engine::Image> codeImage;
  Ref<engine::Button> letterButton;
  Ref<SceneObject> blockerSpawnRoot;
  Ref<SceneObject> collectibleItemSpawnRoot;
  Ref<SceneObject> dotContainer;
  std::vector<Ref<engine::Image>> dots;

  Ref<BaseBlockerView> _blockerView;
  Ref<LetterCollectibleItemView> _collectibleItemView;
  Subscription _click;

  static inline const ComponentClass<LetterPhraseBlockView> registered;
};

}  // namespace game

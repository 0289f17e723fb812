#pragma once

#include "engine/animation/Tween.h"
#include "engine/templates/Asset.h"
#include "engine/widgets/ScrollView.h"
#include "game/play/Gameplay/Infrastructure/BasePhraseBlockView.h"

namespace game {

// The phrase with its lines, which scrolls where it is too long for the screen.
class GameplayPhraseView : public Component {
 public:
  bool IsContentOverflowed() const;
  // Another phrase begins at the top. Lines that it does not need take no room.
  void BeginPhrase(int lineCount);
  // Puts a block at the end of its line. Lines are made as they are needed, so none may be left out.
  void AddPhraseBlock(BasePhraseBlockView& view, int lineIndex);
  // By no more than it takes to show the whole line. Ends at once where there is nothing to do.
  Task<> ScrollToLineIndexIfNeeded(int lineIndex, float duration, CancellationToken token);
  Ref<engine::Rect> GetScrollHandleRectTransform() const { return scrollRect->Handle(); }
  engine::Vector2 GetScrollVerticalBarPosition() const { return scrollRect->Bar()->WorldPosition(); }

  // By their index. They stay when a shorter phrase follows.
  const std::vector<Ref<engine::Rect>>& PhraseLines() const { return _phraseLines; }

  void Bind(Fields& fields) override;
  void Inject(engine::Container& container) override { _container = &container; }
  void OnLayout() override;
  void OnRectChanged() override;

 private:
  // Lets the lines stand closer where that keeps the phrase from scrolling. Only the closest have smaller letters.
  void FitLines();

  Ref<engine::Rect> phraseLinesContainer;
  Ref<engine::ScrollView> scrollRect;
  Asset<SceneObject> phraseLinePrefab;
  float lineHeight = 0, leastLineHeight = 0, cellHeight = 0;

  std::vector<Ref<engine::Rect>> _phraseLines;
  std::optional<engine::Tween> _scroll;
  engine::Vector2 _scrollEnd;
  int _lineInView = 0;
  engine::Container* _container = nullptr;

  static inline const ComponentClass<GameplayPhraseView> registered;
};

}  // namespace game

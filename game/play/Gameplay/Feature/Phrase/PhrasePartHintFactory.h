#pragma once

#include "game/base/Core/Infrastructure/IGameObjectFactory.h"
#include "game/play/Gameplay/Feature/Phrase/PhrasePartHintView.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"

namespace game {

// Frames the letters between two cells of one line, whose places are settled. The frame ends with the first cell.
class PhrasePartHintFactory {
 public:
  PhrasePartHintFactory(IGameObjectFactory& gameObjectFactory, const Asset<PhrasePartHintView>& prefab)
      : _gameObjectFactory(gameObjectFactory), _prefab(prefab) {}

  Ref<PhrasePartHintView> Create(const LetterPhraseBlockView& start, const LetterPhraseBlockView& end) {
    const Ref<PhrasePartHintView> view = _gameObjectFactory.CreateFromComponentOnPrefab(*_prefab);
    view->Owner().SetParent(start.Owner(), false);
    view->Owner().SetFirst();
    view->SetSize(end.GetRect().LocalPosition().x - start.GetRect().LocalPosition().x);
    return view;
  }

 private:
  IGameObjectFactory& _gameObjectFactory;
  const Asset<PhrasePartHintView> _prefab;
};

}  // namespace game

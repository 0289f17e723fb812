#pragma once

#include "engine/scene/SceneObject.h"
#include "game/play/Gameplay/Feature/Panels/GameplayPieceOfPaperView.h"

namespace game {

// The corner of the play screen in which papers lie.
class GameplayCornerPaperView final : public Component {
 public:
  const std::vector<Ref<GameplayPieceOfPaperView>>& Papers() const { return papers; }
  void Show() { Owner().SetActive(true); }
  void Hide() { Owner().SetActive(false); }

  void Bind(Fields& fields) override;

 private:
  std::vector<Ref<GameplayPieceOfPaperView>> papers;

  static inline const ComponentClass<GameplayCornerPaperView> registered;
};

}  // namespace game

#pragma once

#include "engine/scene/SceneObject.h"
#include "game/play/Gameplay/Feature/Panels/GameplayPieceOfPaperView.h"

namespace game {

// The corner of the play screen in which papers lie.
class GameplayCornerPaperView final : public engine::Component {
 public:
  const std::vector<engine::Ref<GameplayPieceOfPaperView>>& Papers() const { return papers; }
  void Show() { Owner().SetActive(true); }
  void Hide() { Owner().SetActive(false); }

  void Bind(engine::Fields& fields) override;

 private:
  std::vector<engine::Ref<GameplayPieceOfPaperView>> papers;

  static inline const engine::ComponentClass<GameplayCornerPaperView> registered;
};

}  // namespace game

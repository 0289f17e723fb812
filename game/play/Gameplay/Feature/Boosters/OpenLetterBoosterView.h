#pragma once

#include "engine/animation/Animator.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/levels/BoostSystemModule/Infrastructure/IBoosterViewCreator.h"

namespace game {

// The lamp glows up when it is spent.
class OpenLetterBoosterView final : public BaseBoosterView {
 public:
  static inline const ComponentClass<OpenLetterBoosterView> registered;

  void Bind(Fields& fields) override {
    BaseBoosterView::Bind(fields);
    fields("animator", animator);
  }

 protected:
  void ActivateState() override {
    BaseBoosterView::ActivateState();
    animator->SetTrigger("BoosterActivated");
  }

 private:
  Ref<engine::Animator> animator;
};

class OpenLetterViewFactory final : public BaseBoosterViewFactory {
 public:
  using BaseBoosterViewFactory::BaseBoosterViewFactory;
  std::string BoosterId() const override { return BoosterIds::OpenLetterBooster; }

 protected:
  std::string AssetPath() const override { return "Boosters/OpenLetter"; }
};

}  // namespace game

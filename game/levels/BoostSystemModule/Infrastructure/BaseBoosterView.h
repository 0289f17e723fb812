#pragma once

#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"

namespace game {

// How a booster's button looks. `Activated` is the moment in which one is spent.
enum class BoosterState { Locked, Inactive, Ready, Activated, RequiredAd, LostConnection };

// The button of a booster, with a badge that shows how many there are or how to get more.
class BaseBoosterView : public Component {
 public:
  Event<> OnClick;

  void Bind(Fields& fields) override;
  void OnCreate() override;

  void SetBoosterState(BoosterState state, int count);
  // It can't be used for now, and looks so.
  void SetOverlayActive(bool isActive) {
    inactiveOverlayPanel->SetActive(isActive);
    badges->SetActive(!isActive);
  }

 protected:
  virtual void ActivateState() { interactableButton->SetInteractable(false); }

 private:
  using Panel = Ref<SceneObject>;

  Ref<engine::Button> interactableButton;
  Ref<engine::Text> countText;
  Panel badges;
  Panel countPanel;
  Panel adPanel;
  Panel lostConnectionPanel;
  Panel inactiveOverlayPanel;
  Subscription _clicks;
};

}  // namespace game

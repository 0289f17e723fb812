#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"

namespace game {

// Tells of an update and leads to it.
class ForceUpdatePopupView : public engine::Component {
 public:
  engine::Event<> UpdateClicked;

  void SetLocalization(std::string title, std::string description, std::string update);

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _updateClick.Unsubscribe(); }

 private:
  engine::Ref<engine::Button> updateBtn;
  engine::Ref<engine::Text> titleText;
  engine::Ref<engine::Text> descriptionText;
  engine::Ref<engine::Text> updateBtnText;
  engine::Subscription _updateClick;
};

// The same for an update that can wait.
class SoftUpdateAppPopupView final : public ForceUpdatePopupView {
 public:
  engine::Event<> ClosedButtonClicked;

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  engine::Ref<engine::Button> closeBtn;
  engine::Subscription _closeClick;
};

}  // namespace game

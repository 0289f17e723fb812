#pragma once

#include "engine/widgets/Button.h"

namespace game {

class ErrorPopupView final : public engine::Component {
 public:
  engine::Event<> ClosePressed;
  engine::Event<> SupportPressed;

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicks.clear(); }

 private:
  engine::Ref<engine::Button> closeButton;
  engine::Ref<engine::Button> supportButton;
  std::vector<engine::Subscription> _clicks;
};

}  // namespace game

#pragma once

#include "engine/widgets/Button.h"

namespace game {

// Only a popup that may be closed has a close button.
class ConnectionLostInternetPopupView final : public engine::Component {
 public:
  engine::Event<> RetryButtonClicked;
  engine::Event<> CloseClicked;

  void SetRetryButtonInteractability(bool isInteractable) { retryButton->SetInteractable(isInteractable); }

  void Bind(engine::Fields& fields) override;
  void OnEnable() override;
  void OnDisable() override { _clicks.clear(); }

 private:
  engine::Ref<engine::Button> retryButton;
  engine::Ref<engine::Button> closeButton;
  std::vector<engine::Subscription> _clicks;
};

}  // namespace game

#pragma once

#include "game/start/ErrorsModule/Feature/ConnectionLostInternetPopupPresenter.h"

namespace game {

// The player may also give up; then it closes with false.
class ConnectionLostInternetClosablePopupPresenter final : public ConnectionLostInternetPopupPresenter {
 public:
  using ConnectionLostInternetPopupPresenter::ConnectionLostInternetPopupPresenter;

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/ConnectionLostClosablePopup"; }
  void AfterSpawn() override {
    ConnectionLostInternetPopupPresenter::AfterSpawn();
    _closeClicked = PopupView()->CloseClicked.Subscribe([this] {
      Feedback().Tapped();
      Close(false);
    });
  }

 private:
  engine::Subscription _closeClicked;
};

}  // namespace game

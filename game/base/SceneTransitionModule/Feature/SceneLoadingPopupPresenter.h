#pragma once

#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/base/SceneTransitionModule/Feature/SceneLoadingPopupView.h"

namespace game {

// Is open once the screen is covered.
class SceneLoadingPopupPresenter final : public PopupPresenter<SceneLoadingPopupView> {
 public:
  explicit SceneLoadingPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner) : PopupPresenter(popupsViewsSpawner) {}

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/SceneLoadingPopup"; }
  engine::Task<> AfterInit() override {
    co_await PopupPresenter::AfterInit();
    co_await PopupView()->FadeInAsync();
  }
  engine::Task<> BeforeClose() override { return PopupView()->FadeOutAsync(); }
};

}  // namespace game

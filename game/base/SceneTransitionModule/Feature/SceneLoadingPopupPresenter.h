#pragma once

#include <malloc.h>

#include "engine/core/Waits.h"
#include "engine/draw/Sprite.h"
#include "engine/templates/Assets.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"
#include "game/base/SceneTransitionModule/Feature/SceneLoadingPopupView.h"

namespace game {

// Is open once the screen is covered.
class SceneLoadingPopupPresenter final : public PopupPresenter<SceneLoadingPopupView> {
 public:
  explicit SceneLoadingPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner) : PopupPresenter(popupsViewsSpawner) {}

 protected:
  std::string PopupViewPrefabKey() const override { return "Popups/SceneLoadingPopup"; }
  Task<> AfterInit() override {
    co_await PopupPresenter::AfterInit();
    co_await PopupView()->FadeInAsync();
  }
  Task<> BeforeClose() override { return PopupView()->FadeOutAsync(); }
  // Only now its own pictures can go, and those of popups that closed beneath it. They are as large as the screen.
  Task<> AfterClose() override {
    co_await engine::NextFrame();
    engine::Assets::UnloadUnused();
    engine::Sprite::ForgetUnseen();
    malloc_trim(0);
  }
};

}  // namespace game

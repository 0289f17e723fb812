#pragma once

#include "game/base/GameCommon/Infrastructure/BaseSimpleTapPopupView.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"

namespace game {

// Base of popups that only tell something: a subclass names the template, the sounds and the vibrations.
template <class TPopupView>
class BaseSimpleTapPopupPresenter : public PopupPresenter<TPopupView> {
 protected:
  BaseSimpleTapPopupPresenter(IPopupsViewsSpawner& popupsViewsSpawner, IL12& l12,
                              IMultimediaController& multimediaController)
      : PopupPresenter<TPopupView>(popupsViewsSpawner), _l12(l12), _multimediaController(multimediaController) {}

  virtual std::string ShowPopupSound() const = 0;
  virtual std::string HidePopupSound() const = 0;
  virtual VibrationPattern ShowPopupHaptic() const = 0;
  virtual VibrationPattern HidePopupHaptic() const = 0;
  // Prepares the view, which has its texts already, before it shows itself.
  virtual engine::Task<> BeforeShowPopup() { return engine::CompletedTask(); }

  engine::Task<> AfterInit() override {
    co_await PopupPresenter<TPopupView>::AfterInit();
    Play(ShowPopupSound(), ShowPopupHaptic());
    this->PopupView()->LocalizationComponent().Localize(_l12);
    co_await BeforeShowPopup();
    co_await this->PopupView()->ShowAsync();
    WaitForClose().Forget();
  }
  engine::Task<> BeforeClose() override {
    return this->PopupView() ? this->PopupView()->HideAsync() : engine::CompletedTask();
  }

  virtual engine::Task<> WaitForClose() {
    co_await this->PopupView()->WaitForClose();
    Play(HidePopupSound(), HidePopupHaptic());
    this->Close();
  }

  IL12& L12() const { return _l12; }
  IMultimediaController& MultimediaController() const { return _multimediaController; }

 private:
  void Play(const std::string& sound, VibrationPattern haptic) {
    _multimediaController.PlaySound(sound);
    if (haptic != VibrationPattern::None) _multimediaController.PlayHapticFeedback(haptic);
  }

  IL12& _l12;
  IMultimediaController& _multimediaController;
};

}  // namespace game

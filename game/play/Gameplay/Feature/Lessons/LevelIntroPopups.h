/*
 * Two popups that close without any input from the player. The shared base waits for the view's
 * animation, then for an optional extra time, and closes. The subclasses supply the template path,
 * sound, vibration and extra time, and the star level one also writes the theme of its level into
 * the view.
 */
#pragma once

#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"

// The short announcements of hard and star levels, which go by themselves.
namespace game {

struct HardLevelPopupView final : PopupView {
  static inline const ComponentClass<HardLevelPopupView> registered;
};
struct StarLevelPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("themeText", themeText);
  }

  Ref<engine::Text> themeText;
  static inline const ComponentClass<StarLevelPopupView> registered;
};

template <class View>
class LevelIntroPopupPresenter : public Popup<View> {
 protected:
  LevelIntroPopupPresenter(PopupServices& services, PopupStyle style, double showTime)
      : Popup<View>(services, std::move(style)), _showTime(showTime) {}

  Task<> Run(CancellationToken token) override {
    // The explicit this is needed because the base class depends on View: a bare PopupView would
    // name the struct of that name, not the inherited method.
    co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(this->PopupView()->animator, token);
    // The hard level popup passes 0.5 and stays half a second longer; the star level popup passes
    // 0, skips the delay and closes as soon as the animation ends.
    if (_showTime > 0) co_await engine::Delay(_showTime, token);
    this->Close();
  }

 private:
  const double _showTime;  // once it stands
};

class HardLevelPopupPresenter final : public LevelIntroPopupPresenter<HardLevelPopupView> {
 public:
  explicit HardLevelPopupPresenter(PopupServices& services)
      : LevelIntroPopupPresenter(
            services, {"Popups/HardLevelPopup", AudioSoundParams::HardLevelStart, VibrationPattern::Warning}, 0.5) {}
};

class StarLevelPopupPresenter final : public LevelIntroPopupPresenter<StarLevelPopupView> {
 public:
  explicit StarLevelPopupPresenter(PopupServices& services)
      : LevelIntroPopupPresenter(
            services, {"Popups/StarLevelPopup", AudioSoundParams::StarLevelStart, VibrationPattern::Warning}, 0) {}

 protected:
  void Prepare(StarLevelPopupView& view) override {
    // Whoever opens this popup must pass a level under kLevelParameter, as it is dereferenced
    // here. A level without a theme gives an empty text.
    view.themeText->SetText(Parameter(kLevelParameter)->levelLocalization.theme.value_or(""));
  }
};

}  // namespace game

#pragma once

#include "engine/core/Waits.h"
#include "engine/scene/Canvas.h"
#include "engine/widgets/Button.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/base/Helpers/Infrastructure/AtMost.h"
#include "game/base/NavigationModule/Infrastructure/PopupPresenter.h"

namespace game {

// Base of the views of popups. Their templates may have an animator that knows "Show" and "Hidden", and texts by id.
struct PopupView : Component {
  void Bind(Fields& fields) override {
    fields.Optional("animator", animator).Optional("localizationTextComponent", localizationTextComponent);
  }

  Ref<engine::Animator> animator;
  Ref<LocalizationTextComponent> localizationTextComponent;
};

// How a popup looks, sounds and feels.
struct PopupStyle {
  std::string prefab;  // the key of the view's template
  std::string openSound = AudioSoundParams::PopupOpen;
  VibrationPattern openVibration = VibrationPattern::LightImpact;
  std::string tapSound = AudioSoundParams::GameButtonClick;
  VibrationPattern tapVibration = VibrationPattern::Selection;
  bool ignoresFirstTaps = false;

  // For whatever costs something, and for what comes unasked and goes at a tap: it opens under a thumb that meant what
  // lay there before.
  PopupStyle IgnoringFirstTaps() && {
    ignoresFirstTaps = true;
    return std::move(*this);
  }
};

// Base of the logic of popups: it gives the view its texts, shows and hides it, and ends with the popup what was begun
// for it. A popup that asks something names the type of the answer, as its route does.
template <class View, class Answer = void>
class Popup : public PopupPresenter<View> {
  static constexpr bool kAnswers = !std::is_void_v<Answer>;

 public:
  using AnswerType = Answer;

 protected:
  Popup(PopupServices& services, PopupStyle style)
      : PopupPresenter<View>(services.spawner), _services(services), _style(std::move(style)) {}

  // Fills the view: it has its texts by id, and nobody sees it yet.
  virtual void Prepare(View&) {}
  // The same where it takes time.
  virtual Task<> PrepareAsync() { return CompletedTask(); }
  // What goes on by itself while the popup is open. The token ends when it begins to close.
  virtual Task<> Run(CancellationToken) { return CompletedTask(); }

  // Does this at every tap on the button, after the tap was heard and felt, until the popup begins to close.
  void OnTap(const Ref<engine::Button>& button, std::function<void()> action) {
    UntilClose(button->Clicked.Subscribe([this, action] {
      const auto self = this->shared_from_this();  // the action may close the popup
      PlayTap();
      action();
    }));
  }
  void PlayTap() { _services.feedback.Play(_style.tapSound, _style.tapVibration); }
  // Keeps what listens to others for as long as the popup is open.
  void UntilClose(Subscription subscription) { _subscriptions.push_back(std::move(subscription)); }
  // Ends when the popup begins to close.
  CancellationToken OpenToken() const { return _open.get_token(); }

  using PopupPresenter<View>::Close;
  void Close(std::conditional_t<kAnswers, Answer, std::monostate> answer) requires kAnswers {
    this->CloseWith(std::move(answer));
  }

  PopupServices& Services() const { return _services; }
  const PopupStyle& Style() const { return _style; }

  std::string PopupViewPrefabKey() const override { return _style.prefab; }

  Task<> AfterInit() override {
    co_await PopupPresenter<View>::AfterInit();
    if (_style.ignoresFirstTaps) IgnoreFirstTaps().Forget();
    _services.feedback.Play(_style.openSound, _style.openVibration);
    if (this->PopupView()->localizationTextComponent)
      this->PopupView()->localizationTextComponent->Localize(_services.l12);
    Prepare(*this->PopupView());
    co_await PrepareAsync();
    if (this->IsClosing()) co_return;
    Run(OpenToken()).Forget();
    co_await engine::Quiet(Animate("Show", OpenToken()));  // whoever is quick need not wait for its end
  }
  Task<> BeforeClose() override {
    Release();
    // A change of scenes is covered, and may be over before an animation is.
    if (!this->PopupView() || _services.states.CurrentState() == GameState::Loading) co_return;
    co_await AtMost(kLongestHiding, Animate("Hidden"));
  }
  Task<> OnClose() override {
    Release();
    return PopupPresenter<View>::OnClose();
  }

 private:
  static constexpr double kLongestHiding = 2;
  static constexpr double kFirstTaps = 0.7;

  // They end on its dim, and don't reach what lies below either.
  Task<> IgnoreFirstTaps() {
    SceneObject& view = this->PopupView()->Owner();
    Ref<engine::CanvasGroup> group = view.Get<engine::CanvasGroup>();
    if (!group) group = view.Add<engine::CanvasGroup>();
    group->SetInteractable(false);
    co_await engine::Delay(kFirstTaps, group->DestroyToken());
    group->SetInteractable(true);
  }

  Task<> Animate(engine::AnimationId trigger, CancellationToken token = {}) {
    const auto& animator = this->PopupView()->animator;
    return animator ? AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger, std::move(token)) : CompletedTask();
  }
  void Release() {
    _open.request_stop();
    _subscriptions.clear();
  }

  PopupServices& _services;
  const PopupStyle _style;
  CancellationTokenSource _open;
  std::vector<Subscription> _subscriptions;
};

}  // namespace game

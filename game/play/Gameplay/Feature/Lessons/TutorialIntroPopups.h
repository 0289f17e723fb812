/*
 * Two popups on top of SimpleTapPopup, each made of a view that binds its widgets by key and a
 * presenter that fills them. The lesson popup is generic: its style comes from outside and its
 * signs are optional, so the same pair of classes fits many templates. The gift popup has a fixed
 * style and its own Run, which closes it on a timer.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherImagesView.h"
#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"

// What explains something new to the player, and goes at a tap.
namespace game {

struct TutorialIntroPopupView final : SimpleTapPopupView {
  void Bind(Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    // May stay null, because the same view class serves templates without signs. Code that uses it
    // has to test it first, as Prepare does.
    fields.Optional("cipherImagesView", cipherImagesView);
  }

  Ref<CipherImagesView> cipherImagesView;  // the signs of a star level
  static inline const ComponentClass<TutorialIntroPopupView> registered;
};

class TutorialIntroPopupPresenter final : public SimpleTapPopup<TutorialIntroPopupView> {
 public:
  // The installer supplies the style for each route; the services and the image provider are left
  // to the container.
  TutorialIntroPopupPresenter(PopupStyle style, PopupServices& services, ICipherImageProvider& cipherImageProvider)
      : SimpleTapPopup(services, std::move(style)), _cipherImageProvider(cipherImageProvider) {}

 protected:
  void Prepare(TutorialIntroPopupView& view) override;

 private:
  ICipherImageProvider& _cipherImageProvider;
};

struct TutorialGiftPopupView final : SimpleTapPopupView {
  void Bind(Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    // Unlike the signs above, these are not optional: Prepare uses all three without a test, so a
    // template for this view must have them.
    fields("amountText", amountText)("tooltipText", tooltipText)("tooltipPanel", tooltipPanel);
  }

  Ref<engine::Text> amountText, tooltipText;
  Ref<SceneObject> tooltipPanel;
  static inline const ComponentClass<TutorialGiftPopupView> registered;
};

// Shows the gift that its caller has given. It goes by itself after a second.
class TutorialGiftPopupPresenter final : public SimpleTapPopup<TutorialGiftPopupView> {
 public:
  explicit TutorialGiftPopupPresenter(PopupServices& services)
      : SimpleTapPopup(services, {"Popups/Tutorial/TutorialGiftPopup", AudioSoundParams::TutorialGift,
                                  VibrationPattern::Success}) {}

 protected:
  void Prepare(TutorialGiftPopupView& view) override;
  Task<> Run(CancellationToken token) override;
};

}  // namespace game

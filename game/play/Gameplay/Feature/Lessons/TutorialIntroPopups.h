#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherImagesView.h"
#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"

// What explains something new to the player, and goes at a tap.
namespace game {

struct TutorialIntroPopupView final : SimpleTapPopupView {
  void Bind(engine::Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    fields.Optional("cipherImagesView", cipherImagesView);
  }

  engine::Ref<CipherImagesView> cipherImagesView;  // the signs of a star level
  static inline const engine::ComponentClass<TutorialIntroPopupView> registered;
};

class TutorialIntroPopupPresenter final : public SimpleTapPopup<TutorialIntroPopupView> {
 public:
  TutorialIntroPopupPresenter(PopupStyle style, PopupServices& services, ICipherImageProvider& cipherImageProvider)
      : SimpleTapPopup(services, std::move(style)), _cipherImageProvider(cipherImageProvider) {}

 protected:
  void Prepare(TutorialIntroPopupView& view) override;

 private:
  ICipherImageProvider& _cipherImageProvider;
};

struct TutorialGiftPopupView final : SimpleTapPopupView {
  void Bind(engine::Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    fields("amountText", amountText)("tooltipText", tooltipText)("tooltipPanel", tooltipPanel);
  }

  engine::Ref<engine::Text> amountText, tooltipText;
  engine::Ref<engine::SceneObject> tooltipPanel;
  static inline const engine::ComponentClass<TutorialGiftPopupView> registered;
};

// Shows the gift that its caller has given. It goes by itself after a second.
class TutorialGiftPopupPresenter final : public SimpleTapPopup<TutorialGiftPopupView> {
 public:
  explicit TutorialGiftPopupPresenter(PopupServices& services)
      : SimpleTapPopup(services, {"Popups/Tutorial/TutorialGiftPopup", AudioSoundParams::TutorialGift,
                                  VibrationPattern::Success}) {}

 protected:
  void Prepare(TutorialGiftPopupView& view) override;
  engine::Task<> Run(engine::CancellationToken token) override;
};

}  // namespace game

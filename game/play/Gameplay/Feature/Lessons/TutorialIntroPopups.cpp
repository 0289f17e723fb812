/*
 * Fills two tap popups from the parameters of their route. Both Prepare methods let SimpleTapPopup
 * do its part first. The lesson popup then replaces the sample signs of its template, while the
 * gift popup shows an amount and an optional description and later closes by itself.
 */
#include "game/play/Gameplay/Feature/Lessons/TutorialIntroPopups.h"

#include "engine/data/Log.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

void TutorialIntroPopupPresenter::Prepare(TutorialIntroPopupView& view) {
  SimpleTapPopup::Prepare(view);
  // Templates without signs stop here, so this method asks them for no level.
  if (!view.cipherImagesView) return;
  // A failure to find the cipher or its images is only logged, so the lesson still opens.
  try {
    const CipherType cipherType = GetCipherType(*Parameter(kLevelParameter));
    view.cipherImagesView->SetImages(
        _cipherImageProvider.GetSampleCipherImage(cipherType, view.cipherImagesView->ImagesCount()));
  } catch (const std::exception& exception) {
    Log::Exception(exception);  // the signs of the template remain
  }
}

void TutorialGiftPopupPresenter::Prepare(TutorialGiftPopupView& view) {
  SimpleTapPopup::Prepare(view);
  const std::string description = Parameter(NavigationParams::Description);
  view.tooltipPanel->SetActive(!description.empty());
  view.tooltipText->SetText(description);
  view.amountText->SetText(std::to_string(Parameter(NavigationParams::PriceAmount)));
}

Task<> TutorialGiftPopupPresenter::Run(CancellationToken token) {
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(PopupView()->animator, token);
  // The second counts from the end of the animation, so the popup is on screen for longer than
  // that in all.
  co_await engine::Delay(1, token);
  Close();
}

}  // namespace game

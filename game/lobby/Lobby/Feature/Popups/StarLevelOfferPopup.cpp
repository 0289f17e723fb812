#include "game/lobby/Lobby/Feature/Popups/StarLevelOfferPopup.h"

#include "game/base/Helpers/Infrastructure/Turn.h"

namespace game {

void StarLevelOfferPopupView::Bind(Fields& fields) {
  PopupView::Bind(fields);
  fields("closeButton", closeButton)("playButton", playButton)("cipherImagesView", cipherImagesView);
  fields("adsButtonIconObject", adsButtonIconObject)("playButtonIconObject", playButtonIconObject);
  fields("interactiveHintView", interactiveHintView);
}

void StarLevelOfferPopupPresenter::Prepare(StarLevelOfferPopupView& view) {
  _level = Parameter(kJourneyLevelModelParameter);
  view.cipherImagesView->SetImages(
      _cipherImageProvider.GetSampleCipherImage(Level().cipherType, view.cipherImagesView->ImagesCount()));
  const bool isFree = _starLevelService.IsFreeStarLevelAvailable(_userProfileSettings.LanguageCode());
  view.playButtonIconObject->SetActive(isFree);
  view.adsButtonIconObject->SetActive(!isFree);
  UntilClose(view.closeButton->Clicked.Subscribe([this] { ProcessCloseTap(); }));
  UntilClose(view.playButton->Clicked.Subscribe([this] { ProcessPlayTap().Forget(); }));
  UntilClose(
      view.interactiveHintView->HintInteracted.Subscribe([this] { PopupView()->interactiveHintView->HideHint(); }));
  _starLevelAnalytics.SendStarLevelOfferShownEvent(Level().levelNumber, Level().levelId, Level().cipherType);
}

void StarLevelOfferPopupPresenter::ProcessCloseTap() {
  if (!std::exchange(_isSkipClickedBefore, true)) {
    Services().feedback.Play(AudioSoundParams::HintToggle, VibrationPattern::Selection);
    SendResult("Decline1");
    PopupView()->interactiveHintView->ShowHint();
    return;
  }
  if (_isActivating) return;
  PlayTap();
  SendResult("Decline2");
  _starLevelService.SkipStarLevel(Level().levelNumber, Level().levelId, _userProfileSettings.LanguageCode());
  Close(StarLevelOfferResult::Declined);
}

Task<> StarLevelOfferPopupPresenter::ProcessPlayTap() {
  const Turn turn(_isActivating);
  if (!turn) co_return;
  PlayTap();
  const std::string language = _userProfileSettings.LanguageCode();
  const bool isFree = _starLevelService.IsFreeStarLevelAvailable(language);
  if (!isFree) {
    const RewardAdResult ad = co_await _gameplayAdManager.RequestRewardWithErrorPopupAsync("star level", OpenToken());
    if (!ad.hasReward || IsClosing()) co_return;  // the player may try again, or walk past
  }
  _starLevelService.ActivateStarLevel(Level().levelNumber, Level().levelId, language);
  SendResult("Accept");
  Close(isFree ? StarLevelOfferResult::Accepted : StarLevelOfferResult::AcceptedAndPaid);
}

void StarLevelOfferPopupPresenter::SendResult(const std::string& result) {
  _starLevelAnalytics.SendStarLevelOfferShownResultEvent(Level().levelNumber, Level().levelId, Level().cipherType,
                                                         result);
}

}  // namespace game

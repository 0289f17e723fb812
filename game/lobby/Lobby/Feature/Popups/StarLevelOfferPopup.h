#pragma once

#include "game/base/GameCommon/Infrastructure/InteractiveHintView.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherImagesView.h"
#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelAnalytics.h"
#include "game/levels/LevelsModule/Infrastructure/IStarLevelService.h"
#include "game/lobby/Lobby/Infrastructure/StarLevelOfferResult.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

struct StarLevelOfferPopupView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<engine::Button> closeButton, playButton;
  Ref<SceneObject> adsButtonIconObject, playButtonIconObject;  // whether it costs an ad
  Ref<CipherImagesView> cipherImagesView;
  Ref<InteractiveHintView> interactiveHintView;
  static inline const ComponentClass<StarLevelOfferPopupView> registered;
};

// Offers a star level, for free or for an ad. The first tap on the cross only explains; the next walks past it.
class StarLevelOfferPopupPresenter final : public Popup<StarLevelOfferPopupView, StarLevelOfferResult> {
 public:
  StarLevelOfferPopupPresenter(PopupServices& services, ICipherImageProvider& cipherImageProvider,
                               IStarLevelService& starLevelService, IUserProfileSettings& userProfileSettings,
                               IGameplayAdManager& gameplayAdManager, IStarLevelAnalytics& starLevelAnalytics)
      : Popup(services,
              {"Popups/StarLevelOfferPopup", AudioSoundParams::StarLevelOfferPopupOpen, VibrationPattern::Warning}),
        _cipherImageProvider(cipherImageProvider),
        _starLevelService(starLevelService),
        _userProfileSettings(userProfileSettings),
        _gameplayAdManager(gameplayAdManager),
        _starLevelAnalytics(starLevelAnalytics) {}

 protected:
  void Prepare(StarLevelOfferPopupView& view) override;

 private:
  void ProcessCloseTap();
  Task<> ProcessPlayTap();
  void SendResult(const std::string& result);
  const JourneyLevelModel& Level() const { return *_level; }

  ICipherImageProvider& _cipherImageProvider;
  IStarLevelService& _starLevelService;
  IUserProfileSettings& _userProfileSettings;
  IGameplayAdManager& _gameplayAdManager;
  IStarLevelAnalytics& _starLevelAnalytics;

  std::optional<JourneyLevelModel> _level;
  bool _isSkipClickedBefore = false;
  bool _isActivating = false;  // an ad may be running
};

}  // namespace game

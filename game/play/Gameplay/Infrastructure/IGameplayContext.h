#pragma once

#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/IGameplayTutorialPresenter.h"
#include "game/shop/StoreModule/Infrastructure/IStoreButtonPresenter.h"

namespace game {

class GameplayPopupView;

// The panels of one play screen.
class IGameplayContext {
 public:
  virtual ~IGameplayContext() = default;

  virtual const std::shared_ptr<IGameplayKeyboardPresenter>& KeyboardPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayPhrasePresenter>& PhrasePresenter() const = 0;
  virtual const std::shared_ptr<IGameplayMistakesPresenter>& MistakesPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayBoostersPanelPresenter>& BoostersPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayTopPanelPresenter>& TopPanelPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayTutorialPresenter>& TutorialPresenter() const = 0;
  virtual const std::shared_ptr<IScreenLockController>& ScreenLockController() const = 0;
  virtual const std::shared_ptr<IStoreButtonPresenter>& StoreButtonPresenter() const = 0;
  virtual const std::shared_ptr<IGameplaySkipLevelPanelPresenter>& GameplaySkipLevelPanelPresenter() const = 0;
  virtual const std::shared_ptr<IGameplayCheatListener>& GameplayCheatListener() const = 0;
  virtual const std::shared_ptr<IGameplayPicturePresenter>& PicturePresenter() const = 0;

  // Gives each panel its part of the screen.
  virtual void Initialize(GameplayPopupView& popupView) = 0;
  // For another level on the same screen.
  virtual void Restart() = 0;
  virtual void Dispose() = 0;
};

}  // namespace game

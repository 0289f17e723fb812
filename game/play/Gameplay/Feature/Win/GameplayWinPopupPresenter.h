#pragma once

#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/levels/LevelRewardModule/Infrastructure/ILevelRewardService.h"
#include "game/play/Gameplay/Feature/Win/GameWinPopupView.h"
#include "game/play/Gameplay/Feature/Win/GameplayWinNextButtonTutorialPresenter.h"
#include "game/play/Gameplay/Feature/Win/WinPopupTournamentInfoPresenter.h"
#include "game/play/LetterColorizerModule/Infrastructure/IColorPatternService.h"
#include "game/player/GameAppReviewModule/Infrastructure/IGameAppReviewManager.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

// What all win popups need of the game, so that each names only what is its own.
struct WinPopupServices {
  ISceneTransitionService& transitions;
  ILevelProgressManager& progress;
  ILevelManager& levels;
  IColorPatternService& colors;
  IGameplayAdManager& ads;
  ILevelRewardService& rewards;
  IGameAppReviewManager& reviews;
  IUserProfileSettings& settings;
  const std::shared_ptr<GameplayWinNextButtonTutorialPresenter> nextButtonTutorial;
  const std::shared_ptr<WinPopupTournamentInfoPresenter> tournament;
};

// Celebrates a won level, shows its whole quote, and leads on: to the lobby, unless its type of level has another
// place. Whatever fails on the way, the player goes on.
class GameplayWinPopupPresenter : public Popup<GameWinPopupView> {
 public:
  GameplayWinPopupPresenter(PopupServices& services, std::shared_ptr<WinPopupServices> winPopupServices)
      : Popup(services, {"Popups/WinPopup", "", VibrationPattern::None}), _services(std::move(winPopupServices)) {}

 protected:
  void Prepare(GameWinPopupView& view) override;
  Task<> Run(CancellationToken token) override;
  Task<> OnClose() override;

  // "Level 12", and how it goes on: "solved".
  virtual std::string LevelCompleteTitle() const;
  virtual std::string LevelCompletedText() const;
  virtual Task<> ShowFinalQuoteAnimation(CancellationToken token);
  // Where the next button leads. It runs once at a time.
  virtual Task<> GoOn(CancellationToken token) { return NavigateToLobby(std::move(token)); }

  Task<> NavigateToLobby(CancellationToken token);
  Task<> TryShowTournamentWinFlow(CancellationToken token);
  // Opens the popup from which the level was chosen; where that is gone, the lobby.
  Task<> ReturnTo(game::Route popup, NavigationOptions options, CancellationToken token);

  const LevelModel& Level() const { return *_level; }
  WinPopupServices& WinServices() const { return *_services; }

 private:
  void SetMaterialForCheckmark(GameWinPopupView& view);
  Task<> ProcessNextButtonClick();
  bool HasNextButtonTutorial() const { return Level().levelNumber == 2; }

  const std::shared_ptr<WinPopupServices> _services;
  std::shared_ptr<const LevelModel> _level;
  bool _isGoingOn = false;
};

}  // namespace game

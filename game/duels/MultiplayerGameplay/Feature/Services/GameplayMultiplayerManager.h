#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/MultiplayerSessionFactory.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IGameplayMultiplayerManager.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"

namespace game {

class GameplayMultiplayerManager final : public Object, public IGameplayMultiplayerManager {
 public:
  GameplayMultiplayerManager(engine::Container& container, IMultiplayerLevelProgressManager& progress,
                             MultiplayerSessionFactory& sessionFactory,
                             IGameplayBoosterSelectionSessionService& boosterSelection,
                             ITutorialManager& tutorialManager, INavigation& navigation)
      : _container(container),
        _progress(progress),
        _sessionFactory(sessionFactory),
        _boosterSelection(boosterSelection),
        _tutorialManager(tutorialManager),
        _navigation(navigation) {}

  bool IsLevelTutorial() const override;
  Task<bool> TryShowBoosterSelectionPopupAsync(CancellationToken token) override;
  std::shared_ptr<ISynchronizedGameSession> CreateSession() override;
  Task<BoosterSelectionResult> GetBoosterSelectionResultAsync(CancellationToken token) override;
  std::shared_ptr<IMultiplayerSession> GetPlayerSession(PassiveBoosters selectedBoosters) override;
  Task<std::shared_ptr<IMultiplayerSession>> GetOpponentSession(std::shared_ptr<MultiplayerLevelModel> level,
                                                                std::shared_ptr<BaseProfileModel> playerProfile,
                                                                CancellationToken token) override;

 private:
  // The lesson takes its boosters without a choice, once that was explained.
  bool IsSelectionSkipped() const;

  engine::Container& _container;
  IMultiplayerLevelProgressManager& _progress;
  MultiplayerSessionFactory& _sessionFactory;
  IGameplayBoosterSelectionSessionService& _boosterSelection;
  ITutorialManager& _tutorialManager;
  INavigation& _navigation;
};

}  // namespace game

#include "game/duels/MultiplayerGameplay/Feature/MultiplayerGameplayGlobalInstaller.h"

#include "game/base/Core/Infrastructure/Module.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"
#include "game/duels/MultiplayerGameplay/Feature/Analytics/MultiplayerGameplayAnalytics.h"
#include "game/duels/MultiplayerGameplay/Feature/Boosters/GameplayBoosterSelectionSessionService.h"
#include "game/duels/MultiplayerGameplay/Feature/Indicators/ScoreIndicators.h"
#include "game/duels/MultiplayerGameplay/Feature/Popups/MultiplayerPopupsInstaller.h"
#include "game/duels/MultiplayerGameplay/Feature/Rounds/MatchRoundControllerFactory.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/MultiplayerScreenInstaller.h"
#include "game/duels/MultiplayerGameplay/Feature/Services/GameplayMultiplayerManager.h"
#include "game/duels/MultiplayerGameplay/Feature/Services/MatchResultService.h"
#include "game/duels/MultiplayerGameplay/Feature/Services/MultiplayerFocusTracker.h"
#include "game/duels/MultiplayerGameplay/Feature/Session/SynchronizedGameSession.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerTutorialItemNames.h"
#include "game/play/Gameplay/Infrastructure/GameplayCheatListener.h"
#include "game/play/TutorialModule/Infrastructure/TutorialItemConfig.h"

namespace game {
namespace {

void BindRules(Module& module) {
  module.Bind<MultiplayerGameplaySettingModel>().AsSingle();
  module.Bind<IBoosterHandler>().To<OpenLetterBoosterHandler>().AsCached();
  module.Bind<MultiplayerGameplayCheatProcessor>().AsSingle();
  module.Bind<IGameplayCheatListener>().To<GameplayCheatListener>().AsTransient();
  module.Bind<ISynchronizedGameSession>().To<SynchronizedGameSession>().AsTransient();
  module.Bind<MultiplayerSessionFactory>().AsSingle();
  module.Bind<IMatchRoundControllerFactory>().To<MatchRoundControllerFactory>().AsSingle();
}

void BindServices(Module& module) {
  module.Share<IGameplayBoosterSelectionSessionService>().To<GameplayBoosterSelectionSessionService>().AsSingle();
  module.Bind<IGameplayMultiplayerManager>().To<GameplayMultiplayerManager>().AsSingle();
  module.Bind<IMatchResultService>().To<MatchResultService>().AsSingle();
  module.Bind<IMultiplayerFocusTracker>().To<MultiplayerFocusTracker>().AsSingle();
  module.Bind<IMultiplayerAdFocusTrackerService>().To<MultiplayerAdFocusTrackerService>().AsSingle();
  module.Share<IMultiplayerGameplayAnalytics>().To<MultiplayerGameplayAnalytics>().AsSingle();
  module.Share<ScoreIndicatorFactory, engine::IInitializable>().To<ScoreIndicatorFactory>().AsSingle();
  module.Bind<IScoreIndicatorsQueue>().To<ScoreIndicatorsQueue>().AsSingle();
}

}  // namespace

void MultiplayerGameplayGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "MultiplayerGameplay");
  BindRules(module);
  BindServices(module);
  MultiplayerScreenInstaller().InstallBindings(module);
  MultiplayerPopupsInstaller().InstallBindings(module);
  for (const char* const item :
       {MultiplayerTutorialItemNames::InfoText, MultiplayerTutorialItemNames::AttemptsHighlightPanel,
        MultiplayerTutorialItemNames::TimerHighlightPanel, MultiplayerTutorialItemNames::RewardCellInfoText,
        MultiplayerTutorialItemNames::InsertPhraseInfoText, MultiplayerTutorialItemNames::KeyboardTooltipZoneInfoText,
        MultiplayerTutorialItemNames::TooltipTimerInfoTextTutorialItem})
    BindTutorialItem(module, item);
  CreateSceneTransitionTo(project, NavigationRoutes::MultiplayerGameplayScene)
      .WithSceneName(SceneConstants::GameplayScene)
      .WithSceneGameState(GameState::Gameplay)
      .WithSceneGameMode(GameMode::Multiplayer)
      .WithCompositeCommandId("GamePlayCompositeCommand")
      .Bind();
}

}  // namespace game

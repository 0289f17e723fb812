#include "game/play/Gameplay/Feature/GameplayGlobalInstaller.h"

#include "content/GameplaySettings.pb.h"
#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"
#include "game/base/Core/Infrastructure/BindAsset.h"
#include "game/base/GameCommon/Infrastructure/SceneConstants.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/base/SceneTransitionModule/Infrastructure/SceneTransitionConfig.h"
#include "game/play/Gameplay/Feature/Boosters/GameplayBoosterManager.h"
#include "game/play/Gameplay/Feature/Boosters/GameplayBoosterViewManager.h"
#include "game/play/Gameplay/Feature/Boosters/OpenLetterBooster.h"
#include "game/play/Gameplay/Feature/Boosters/OpenLetterBoosterView.h"
#include "game/play/Gameplay/Feature/Collectibles/LetterCollectibleFactory.h"
#include "game/play/Gameplay/Feature/GameplayInstaller.h"
#include "game/play/Gameplay/Feature/Lessons/LessonsInstaller.h"
#include "game/play/Gameplay/Feature/Lose/GameplayLosePopupPresenter.h"
#include "game/play/Gameplay/Feature/Pause/GameplayGuidePopupPresenter.h"
#include "game/play/Gameplay/Feature/Pause/GameplaySettingsPopupPresenter.h"
#include "game/play/Gameplay/Feature/Phrase/BlockerViewFactories.h"
#include "game/play/Gameplay/Feature/Phrase/BlockerViewFactory.h"
#include "game/play/Gameplay/Feature/Phrase/LetterPhraseBlockFactory.h"
#include "game/play/Gameplay/Feature/Phrase/PhrasePartHintFactory.h"
#include "game/play/Gameplay/Feature/Phrase/TextPhraseBlockFactory.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPopupPresenter.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPresenter.h"
#include "game/play/Gameplay/Feature/Services/ApplyPendingXpCurrencyCommand.h"
#include "game/play/Gameplay/Feature/Services/GameStateProcessors.h"
#include "game/play/Gameplay/Feature/Services/GameplayProvider.h"
#include "game/play/Gameplay/Feature/Services/ReportGameplayDayCommand.h"
#include "game/play/Gameplay/Feature/Services/ReportGameplayLoadingShownCommand.h"
#include "game/play/Gameplay/Feature/Services/RestartLevelService.h"
#include "game/play/Gameplay/Feature/Session/ActionReactor.h"
#include "game/play/Gameplay/Feature/Tutorials/GameplayTutorialInstaller.h"
#include "game/play/Gameplay/Feature/Win/WinInstaller.h"
#include "game/play/Gameplay/Infrastructure/BoosterButtons.h"
#include "game/play/Gameplay/Infrastructure/GameplaySettingModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "game/play/Gameplay/Infrastructure/KeyboardKeys.h"
#include "game/play/Gameplay/Infrastructure/PhraseCells.h"

namespace game {
namespace {

// What makes the phrase on screen.
void BindPhraseFactories(engine::Container& project) {
  BindAsset<LetterPhraseBlockView>(project, "PhraseBlocks/Letter");
  BindAsset<TextPhraseBlockView>(project, "PhraseBlocks/Text");
  project.Bind<IPhraseBlockFactory<TextPhraseBlockView>>().To<TextPhraseBlockFactory>().AsSingle();
  project.Bind<IPhraseBlockFactory<LetterPhraseBlockView>>().To<LetterPhraseBlockFactory>().AsSingle();
  project.Bind<IBlockerViewFactory>().To<BlockerViewFactory>().AsSingle();
  project.Bind<IBlockerViewSpecificFactory>().To<SingleLockerViewFactory>().AsSingle();
  project.Bind<IBlockerViewSpecificFactory>().To<DoubleLockerViewFactory>().AsSingle();
  project.Bind<IBlockerViewSpecificFactory>().To<CountdownViewFactory>().AsSingle();
  project.Bind<IBlockerViewSpecificFactory>().To<ScratchViewFactory>().AsSingle();
  BindAsset<PhrasePartHintView>(project, "PhraseBlocks/PartHint");
  project.Bind<PhrasePartHintFactory>().AsSingle();
  BindAsset<BlockersCollection>(project, "Collections/BlockersCollection");
  project.Bind<BlockerViewAssetsResourceLoader>().AsSingle();
}

}  // namespace

void GameplayGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "Gameplay");
  module.Container().Install<GameplayInstaller>();
  GameplayTutorialInstaller().InstallBindings(module);
  LessonsInstaller().InstallBindings(module);
  WinInstaller().InstallBindings(module);
  BindScreen<GameplayPopupPresenter>(module, NavigationRoutes::GameplayPopup);
  BindScreen<GameplayPresenter>(module, NavigationRoutes::GameplayScene);
  BindScreen<DailyChallengeGameplayPresenter>(module, NavigationRoutes::DailyChallengeGameplayScene);
  BindScreen<StoryEventGameplayPresenter>(module, NavigationRoutes::StoryEventGameplayScene);
  BindScreen<HolidayStoryEventGameplayPresenter>(module, NavigationRoutes::HolidayStoryEventGameplayScene);
  BindScreen<GameplaySettingsPopupPresenter>(module, NavigationRoutes::GameplaySettingsPopup);
  BindScreen<GameplayTutorialSettingsPopupPresenter>(module, NavigationRoutes::GameplayTutorialSettingsPopup);
  BindScreen<GameplayGuidePopupPresenter>(module, NavigationRoutes::GameplayGuidePopup);
  BindScreen<GameplayLosePopupPresenter>(module, NavigationRoutes::LosePopup);

  CreateCompositeCommand(project, "GamePlayCompositeCommand")
      .AddCommand<ReportGameplayLoadingShownCommand>()
      .AddCommand<ReportGameplayDayCommand>()
      .AddCommand<ApplyPendingXpCurrencyCommand>()
      .BindAsAsync();
  CreateSceneTransitionTo(project, NavigationRoutes::GameplayScene)
      .WithSceneName(SceneConstants::GameplayScene)
      .WithSceneGameState(GameState::Gameplay)
      .WithSceneGameMode(GameMode::Standard)
      .WithCompositeCommandId("GamePlayCompositeCommand")
      .Bind();
  BindPhraseFactories(project);

  module.Share<GameplaySettingModel>().AsSingle();
  project.Bind<IBoosterViewFactory>().To<OpenLetterViewFactory>().AsSingle();
  project.Bind<IBoosterFactory>().To<OpenLetterBoosterFactory>().AsSingle();
  module.Share<IGameplayBoosterManager>().To<GameplayBoosterManager>().AsSingle();
  // One for each screen, so that an old one which closes late can't take the new one's buttons.
  module.Share<IGameplayBoosterViewManager>().To<GameplayBoosterViewManager>().AsTransient();
  project.Bind<ILetterCollectibleFactory>().To<LetterCollectibleFactory>().AsSingle();
  module.Share<IActionReactor>().To<ActionReactor>().AsTransient();
  module.Share<PhraseCells>().AsTransient();
  module.Share<KeyboardKeys>().AsTransient();
  module.Share<BoosterButtons>().AsTransient();
  module.Share<IGameplayProvider>().To<GameplayProvider>().AsSingle();
  module.Share<IRestartLevelService>().To<RestartLevelService>().AsSingle();
  project.Bind<engine::IInitializable, engine::IDisposable>().To<GameplayTimeProcessor>().AsSingle();
  project.Bind<engine::IInitializable, engine::IDisposable>().To<ScreenSleepProcessor>().AsSingle();
}

}  // namespace game

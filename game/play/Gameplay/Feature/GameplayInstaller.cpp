#include "game/play/Gameplay/Feature/GameplayInstaller.h"

#include "content/GameplaySettings.pb.h"
#include "game/play/Gameplay/Feature/Analytics/GameplayAnalytics.h"
#include "game/play/Gameplay/Feature/Boosters/BoosterProcessor.h"
#include "game/play/Gameplay/Feature/Boosters/GameplayBoostersPanelPresenter.h"
#include "game/play/Gameplay/Feature/Boosters/OpenLetterBoosterProcessor.h"
#include "game/play/Gameplay/Feature/Cheats/GameplayCheats.h"
#include "game/play/Gameplay/Feature/Lose/GameplayLosePopupPresenter.h"
#include "game/play/Gameplay/Feature/Lose/HollidayEventLoseWarningPopup.h"
#include "game/play/Gameplay/Feature/Panels/GameplayKeyboardPresenter.h"
#include "game/play/Gameplay/Feature/Panels/GameplayMistakesPresenter.h"
#include "game/play/Gameplay/Feature/Panels/GameplayPicturePresenter.h"
#include "game/play/Gameplay/Feature/Panels/GameplaySkipLevelPanelPresenter.h"
#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelPresenter.h"
#include "game/play/Gameplay/Feature/Pause/GameplaySettingsPopupPresenter.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintPresenter.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePresenter.h"
#include "game/play/Gameplay/Feature/Rules/AnalyticsMistakeAction.h"
#include "game/play/Gameplay/Feature/Rules/CornerPaperCorrectMoveAction.h"
#include "game/play/Gameplay/Feature/Rules/CountdownCorrectMoveAction.h"
#include "game/play/Gameplay/Feature/Rules/LockerCorrectMoveAction.h"
#include "game/play/Gameplay/Feature/Rules/PhraseHintCarriageIndexChangeAction.h"
#include "game/play/Gameplay/Feature/Rules/PhraseHintCorrectMoveAction.h"
#include "game/play/Gameplay/Feature/Rules/PhraseHintMistakeAction.h"
#include "game/play/Gameplay/Feature/Rules/ScratchCorrectMoveAction.h"
#include "game/play/Gameplay/Feature/Rules/TrackHintUsedAction.h"
#include "game/play/Gameplay/Feature/Screen/DefaultGameSessionPresenter.h"
#include "game/play/Gameplay/Feature/Screen/GameplayContext.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPresenter.h"
#include "game/play/Gameplay/Feature/Screen/PictureGameSessionPresenter.h"
#include "game/play/Gameplay/Feature/Screen/WinPopupRouteResolver.h"
#include "game/play/Gameplay/Feature/Services/GameplayManager.h"
#include "game/play/Gameplay/Feature/Session/GameSessionFactory.h"
#include "game/play/Gameplay/Feature/Session/PictureGameSession.h"
#include "game/play/Gameplay/Feature/Session/TutorialGameSession.h"
#include "game/play/Gameplay/Infrastructure/GameSessionModel.h"
#include "game/play/Gameplay/Infrastructure/GameplayCheatListener.h"
#include "game/play/Gameplay/Infrastructure/GameplayControls.h"
#include "game/play/Gameplay/Infrastructure/ReviveService.h"

namespace game {
namespace {

// Each request makes a new session with its presenter.
template <class Session, class Presenter>
void BindGameSession(engine::Container& container, GameSessionType type, const ControlsMode* controlsMode) {
  container.Bind<IGameSessionPresenter>().WithId(type).template To<Presenter>().AsTransient();
  container.Bind<GameSessionModel>().WithId(type).ToFactory([type, controlsMode](engine::Container& requester) {
    return std::make_shared<GameSessionModel>(requester.Resolve<IControlsService>(),
                                              requester.ResolveShared<IGameSessionPresenter>(type),
                                              requester.Create<Session>(), controlsMode);
  });
}

}  // namespace

void GameplayInstaller::InstallBindings(engine::Container& container) const {
  container.Bind<IBoosterProcessor>().To<BoosterProcessor>().AsSingle();
  container.Bind<IBoosterTypeProcessor>().To<OpenLetterBoosterProcessor>().AsCached();

  container.Bind<IGameplayCheatListener>().To<GameplayCheatListener>().AsTransient();
  container.Bind<IGameplayCheatProcessor>().To<GameplayCheatProcessor>().AsSingle();
  container.Bind<ICheatTypeProcessor>().To<GameplayWinCheatProcessor>().AsCached();
  container.Bind<ICheatTypeProcessor>().To<GameplayLoseCheatProcessor>().AsCached();
  container.Bind<ICheatTypeProcessor>().To<GameplayWinPictureCheatProcessor>().AsCached();

  container.Bind<IGameplayBoostersPanelPresenter>().To<GameplayBoostersPanelPresenter>().AsTransient();
  container.Bind<IGameplayKeyboardPresenter>().To<GameplayKeyboardPresenter>().AsTransient();
  container.Bind<IGameplayMistakesPresenter>().To<GameplayMistakesPresenter>().AsTransient();
  container.Bind<IGameplayTopPanelPresenter>().To<GameplayTopPanelPresenter>().AsTransient();
  container.Bind<IGameplaySkipLevelPanelPresenter>().To<GameplaySkipLevelPanelPresenter>().AsTransient();
  container.Bind<IGameplayPicturePresenter>().To<GameplayPicturePresenter>().AsTransient();
  container.Bind<GameplayCornerPaperPresenter>();
  container.Bind<GameplayQuoteHintPresenter>();
  container.Bind<IGameplayPhrasePresenter>().To<GameplayPhrasePresenter>().AsTransient();
  container.Bind<IGameplayPhrasePartHintPresenter>().To<GameplayPhrasePartHintPresenter>().AsTransient();

  container.Bind<IGameplayContext>().To<GameplayContext>().AsTransient();

  container.Bind<ITutorialGameSession>().To<TutorialGameSession>().AsTransient();
  container.Bind<IGameSessionFactory>().To<GameSessionFactory>().AsSingle();
  BindGameSession<GameSession, DefaultGameSessionPresenter>(container, GameSessionType::Default, nullptr);
  BindGameSession<PictureGameSession, PictureGameSessionPresenter>(container, GameSessionType::Picture,
                                                                   &GameplayControlsModes::PictureMode);

  container.Bind<IGameplayManager>().To<GameplayManager>().AsSingle();
  container.Bind<IGameplayAnalytics>().To<GameplayAnalytics>().AsSingle();
  container.Bind<IWinPopupRouteResolver>().To<WinPopupRouteResolver>().AsSingle();
  container.Bind<ReviveModel>().AsSingle();
  container.Bind<ReviveService>().AsSingle();
  container.Bind<GameplayRevivePopupPresenter>();
  container.Bind<LoseStreakConfirmationPresenter>();
  container.Bind<LoseHolidayCollectiblesConfirmationPresenter>();
  container.Bind<EventLoseWarningPopupRouteResolver>().AsSingle();
  container.Bind<GameplaySettingsPopupModel>().AsSingle();

  container.Bind<ICorrectMoveAction>().To<LockerCorrectMoveAction>().AsCached();
  container.Bind<ICorrectMoveAction>().To<CornerPaperCorrectMoveAction>().AsCached();
  container.Bind<ICorrectMoveAction>().To<CountdownCorrectMoveAction>().AsCached();
  container.Bind<ICorrectMoveAction>().To<ScratchCorrectMoveAction>().AsCached();
  container.Bind<ICorrectMoveAction>().To<PhraseHintCorrectMoveAction>().AsCached();
  container.Bind<IMistakeAction>().To<AnalyticsMistakeAction>().AsCached();
  container.Bind<IMistakeAction>().To<PhraseHintMistakeAction>().AsCached();
  container.Bind<ICarriageIndexChangeAction>().To<PhraseHintCarriageIndexChangeAction>().AsCached();
  container.Bind<IHintUsedAction>().To<TrackHintUsedAction>().AsCached();
  container.Bind<ActionProcessor>().AsSingle();
}

}  // namespace game

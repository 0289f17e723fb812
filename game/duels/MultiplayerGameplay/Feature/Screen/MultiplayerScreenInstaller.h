#pragma once

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/base/NavigationModule/Infrastructure/RouteBinding.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerKeyboardPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerPhrasePresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/GameplayMultiplayerTopPanelPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Panels/MultiplayerPanelPresenters.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/DuelEarlyTerminationPopup.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerContext.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPopupPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/GameplayMultiplayerPresenter.h"
#include "game/duels/MultiplayerGameplay/Feature/Screen/TurnChangePopup.h"

namespace game {

// The scene of a duel, its table, and whose turn it is there.
struct MultiplayerScreenInstaller {
  void InstallBindings(Module& module) const {
    BindScreen<GameplayMultiplayerPresenter>(module, NavigationRoutes::MultiplayerGameplayScene);
    BindScreen<GameplayMultiplayerPopupPresenter>(module, NavigationRoutes::MultiplayerGameplayPopup);
    BindScreen<TurnChangePopupPresenter>(module, NavigationRoutes::TurnChangePopup);
    BindScreen<DuelEarlyTerminationPopupPresenter>(module, NavigationRoutes::DuelEarlyTerminationPopup);

    module.Bind<IGameplayMultiplayerContext>().To<GameplayMultiplayerContext>().AsTransient();
    module.Bind<IGameplayMultiplayerKeyboardPresenter>().To<GameplayMultiplayerKeyboardPresenter>().AsTransient();
    module.Bind<IGameplayMultiplayerPhrasePresenter>().To<GameplayMultiplayerPhrasePresenter>().AsTransient();
    module.Bind<IGameplayMultiplayerBoostersPanelPresenter>()
        .To<GameplayMultiplayerBoostersPanelPresenter>()
        .AsTransient();
    module.Bind<IGameplayMultiplayerTopPanelPresenter>().To<GameplayMultiplayerTopPanelPresenter>().AsTransient();
    module.Bind<IGameplayMultiplayerPointerPresenter>().To<GameplayMultiplayerPointerPresenter>().AsTransient();
    module.Bind<IGameplayMultiplayerTutorialPresenter>().To<GameplayMultiplayerTutorialPresenter>().AsTransient();
  }
};

}  // namespace game

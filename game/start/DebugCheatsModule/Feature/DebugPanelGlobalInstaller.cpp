#include "game/start/DebugCheatsModule/Feature/DebugPanelGlobalInstaller.h"

#include "engine/platform/OptionsPanel.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/start/DebugCheatsModule/Feature/DebugCheatNotifier.h"
#include "game/start/DebugCheatsModule/Feature/DebugPanelManager.h"
#include "game/start/DebugCheatsModule/Feature/EventCheats.h"
#include "game/start/DebugCheatsModule/Feature/PlayCheats.h"
#include "game/start/DebugCheatsModule/Feature/PlayerCheats.h"
#include "game/start/DebugCheatsModule/Feature/ProgressCheats.h"
#include "game/start/DebugCheatsModule/Feature/ServiceCheats.h"
#include "game/start/DebugCheatsModule/Feature/ValidatorCheats.h"
#include "game/start/DebugCheatsModule/Feature/WordCheats.h"

namespace game {
namespace {

template <class... Cheats>
void BindCheats(Module& module) {
  const auto bind = [&module]<class Cheat>(std::type_identity<Cheat>) {
    if constexpr (std::derived_from<Cheat, engine::IDisposable>)
      module.Share<IDebugCheat, engine::IDisposable>().template To<Cheat>().AsSingle();
    else
      module.Share<IDebugCheat>().template To<Cheat>().AsSingle();
  };
  (bind(std::type_identity<Cheats>()), ...);
}

}  // namespace

void DebugPanelGlobalInstaller::InstallBindings(engine::Container& project) const {
  Module module(project, "DebugPanel");
  module.Share<engine::IOptionsPanel>().To<engine::OptionsPanel>().AsSingle();
  module.Share<IDebugCheatNotifier>().To<DebugCheatNotifier>().AsSingle();
  module.Share<IDebugPanelProvider>().To<DebugPanelManager>().AsSingle();

  // In the order in which they stand in the panel.
  BindCheats<AdvertisementCheat, AppIconsCheat, ResetPlayerPrefsCheat, UserProfileCheat, SegmentCheat,
             EncryptionNumberShiftCheat, JourneyProgressCheat, ConfigValidatorCheat, MultiplayerConfigValidatorCheat,
             DailyMissionsCheat, LevelsCheat, GameplayOutcomeCheat, HapticPresetsCheat, GameplayBoostersCheat,
             LineBreakerCheat, TutorialCheat, NoAdsTemporaryOfferCheat, DailyChallengeCheat, FirebaseCheat,
             StoreSegmentationCheat, StoryEventCheat, HolidayStoryEventCheat, ProfileItemsCheat, ConsentCheat,
             TournamentCheat>(module);
}

}  // namespace game

#include "game/levels/LevelsModule/Feature/LevelsModuleGlobalInstaller.h"

#include "content/Messages.h"
#include "game/base/Core/Infrastructure/Module.h"
#include "game/levels/JourneyCoreModule/Infrastructure/EventLevelManager.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockCornerPaperFactory.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockCountdownFactory.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockLetterFactory.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockLockerFactory.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockPictureFactory.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockScratchFactory.h"
#include "game/levels/LevelsModule/Feature/Blocks/PhraseBlockTextFactory.h"
#include "game/levels/LevelsModule/Feature/Building/AlphabetService.h"
#include "game/levels/LevelsModule/Feature/Building/CornerPaperService.h"
#include "game/levels/LevelsModule/Feature/Building/LevelService.h"
#include "game/levels/LevelsModule/Feature/Building/LineBreakerService.h"
#include "game/levels/LevelsModule/Feature/Building/PhrasePartHintService.h"
#include "game/levels/LevelsModule/Feature/Building/PhraseService.h"
#include "game/levels/LevelsModule/Feature/Building/PictureService.h"
#include "game/levels/LevelsModule/Feature/Building/ScratchesService.h"
#include "game/levels/LevelsModule/Feature/Journey/StarLevelAnalytics.h"
#include "game/levels/LevelsModule/Feature/Journey/StarLevelService.h"
#include "game/levels/LevelsModule/Feature/Pictures/PictureSpriteLoader.h"
#include "game/levels/LevelsModule/Feature/Saving/LevelDataConverter.h"
#include "game/levels/LevelsModule/Feature/Validation/ConfigValidatorInstaller.h"

namespace game {

// The block factories place their blocks in this order.
void LevelsModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  project.Install<ConfigValidatorInstaller>();

  Module module(project, "LevelsModule");
  module.Share<IPhraseService>().To<PhraseService>().AsSingle();
  module.Share<IAlphabetService>().To<AlphabetService>().AsSingle();
  module.Share<ILineBreakerService>().To<LineBreakerService>().AsSingle();
  module.Share<IPhrasePartHintService>().To<PhrasePartHintService>().AsSingle();
  module.Share<IPictureService>().To<PictureService>().AsSingle();
  module.Bind<ICornerPaperService>().To<CornerPaperService>().AsSingle();
  module.Bind<IScratchesService>().To<ScratchesService>().AsSingle();
  module.Share<ILevelService>().To<LevelService>().AsSingle();
  module.Share<IStarLevelService>().To<StarLevelService>().AsSingle();
  module.Share<IStarLevelAnalytics>().To<StarLevelAnalytics>().AsSingle();
  module.Share<ILevelDataConverter>().To<LevelDataConverter>().AsSingle();
  module.Share<LevelLocalizationProvider>().AsSingle();
  project.Bind<EventLevelServices>().AsSingle();

  project.Bind<PictureSpriteProvider, IPictureSpriteProvider>().To<PictureSpriteProvider>().AsSingle();
  project.Bind<JourneyNextPictureIdsProvider>().AsSingle();
  project.Bind<engine::IInitializable, engine::IDisposable>().To<PictureSpriteLoader>().AsSingle();

  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockTextFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockPictureFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockScratchFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockCornerPaperFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockDoubleLockerFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockSingleLockerFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockCountdownFactory>().AsCached();
  module.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockLetterFactory>().AsCached();
}

}  // namespace game

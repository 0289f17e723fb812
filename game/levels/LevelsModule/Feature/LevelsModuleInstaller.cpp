#include "game/levels/LevelsModule/Feature/LevelsModuleInstaller.h"

#include "content/Messages.h"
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
#include "game/levels/LevelsModule/Feature/Saving/LevelDataConverter.h"

namespace game {

void LevelsModuleInstaller::InstallBindings(engine::Container& container) const {
  container.Bind<IPhraseService>().To<PhraseService>().AsSingle();
  container.Bind<IAlphabetService>().To<AlphabetService>().AsSingle();
  container.Bind<ILineBreakerService>().To<LineBreakerService>().AsSingle();
  container.Bind<IPhrasePartHintService>().To<PhrasePartHintService>().AsSingle();
  container.Bind<IPictureService>().To<PictureService>().AsSingle();
  container.Bind<ICornerPaperService>().To<CornerPaperService>().AsSingle();
  container.Bind<IScratchesService>().To<ScratchesService>().AsSingle();
  container.Bind<ILevelService>().To<LevelService>().AsSingle();
  container.Bind<ILevelDataConverter>().To<LevelDataConverter>().AsSingle();
  container.Bind<LevelLocalizationProvider>().AsSingle();

  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockTextFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockPictureFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockScratchFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockCornerPaperFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockDoubleLockerFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockSingleLockerFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockCountdownFactory>().AsCached();
  container.Bind<ISpecificPhraseBlockFactory>().To<PhraseBlockLetterFactory>().AsCached();
}

}  // namespace game

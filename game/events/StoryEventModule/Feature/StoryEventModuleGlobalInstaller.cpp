#include "game/events/StoryEventModule/Feature/StoryEventModuleGlobalInstaller.h"

#include "game/events/StoryEventModule/Feature/StoryEventMusicGroupProvider.h"

namespace game {
namespace {

template <class StoryEventService>
void BindMusicGroup(engine::Container& project, MusicContext context) {
  project.Bind<IMusicContextRemoteGroupProvider>()
      .ToFactory([context](engine::Container& container) {
        return std::make_shared<StoryEventMusicGroupProvider>(context, container.Resolve<StoryEventService>());
      })
      .AsCached();
}

}  // namespace

void StoryEventModuleGlobalInstaller::InstallBindings(engine::Container& project) const {
  BindMusicGroup<IStoryEventService>(project, MusicContext::StoryEventAlbumPopup);
  BindMusicGroup<IStoryEventService>(project, MusicContext::StoryEventLevel);
  BindMusicGroup<IHolidayStoryEventService>(project, MusicContext::HolidayStoryEventAlbumPopup);
  BindMusicGroup<IHolidayStoryEventService>(project, MusicContext::HolidayStoryEventLevel);
}

}  // namespace game

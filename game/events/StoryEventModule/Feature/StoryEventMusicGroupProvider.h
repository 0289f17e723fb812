/*
 * Names the remote asset group that holds the music for one fixed context. The event service is
 * asked at each call, so a provider made before an event is active still gives the right group
 * later.
 */
#pragma once

#include "game/base/GameCommon/Infrastructure/MusicContext.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"

namespace game {

// The music of an event comes with the event's own asset group.
class StoryEventMusicGroupProvider final : public IMusicContextRemoteGroupProvider {
 public:
  StoryEventMusicGroupProvider(game::MusicContext musicContext, const IBaseStoryEventService& storyEventService)
      : _musicContext(musicContext), _storyEventService(storyEventService) {}

  // The method hides the enum's name within the class, hence the game:: before the type.
  game::MusicContext MusicContext() const override { return _musicContext; }
  std::string GetGroupName() const override {
    // The local pointer keeps the event alive while its group is copied.
    const auto event = _storyEventService.ActiveStoryEvent();
    return event ? event->remoteResourcesGroup : "";
  }

 private:
  const game::MusicContext _musicContext;
  const IBaseStoryEventService& _storyEventService;
};

}  // namespace game

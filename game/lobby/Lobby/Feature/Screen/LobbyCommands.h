/*
 * Gives small steps of the lobby's loading the common form of ICommand: reporting the loading
 * screen, trying to begin an event, preloading an event's resources. The event commands are
 * templates over the service, so the story event and the holiday story event share one logic and
 * differ in service and offer name. Reporting and activation do their work at once and return a
 * finished task, while preloading hands back the service's own.
 */
#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyAnalytics.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// What happens behind the curtain on the way into the lobby.
namespace game {

class ReportLobbyLoadingShownCommand final : public ICommand {
 public:
  explicit ReportLobbyLoadingShownCommand(ILobbyAnalytics& lobbyAnalytics) : _lobbyAnalytics(lobbyAnalytics) {}
  Task<> ExecuteAsync(CancellationToken) override {
    _lobbyAnalytics.SendLoadingScreenShownEvent();
    return CompletedTask();
  }

 private:
  ILobbyAnalytics& _lobbyAnalytics;
};

// Looks whether the next event can begin.
template <class Service>
class ActivateEventCommand : public ICommand {
 public:
  Task<> ExecuteAsync(CancellationToken) override {
    // Both conditions must hold: the offer is in some state other than Inactive, and the service
    // waits for its next event. In any other state the service is left alone, so running the
    // command again doesn't start an event over one that is under way.
    if (_offerManager.GetOfferState(_offerName) != OfferState::Inactive &&
        _storyEventService.State().Value() == StoryEventState::WaitingForNextEvent)
      _storyEventService.TryActivateNextAvailableEvent();
    return CompletedTask();
  }

 protected:
  // Protected, so that the command is built only through a subclass that pairs a service with its
  // offer name.
  ActivateEventCommand(IOfferManager& offerManager, Service& storyEventService, const char* offerName)
      : _offerManager(offerManager), _storyEventService(storyEventService), _offerName(offerName) {}

 private:
  IOfferManager& _offerManager;
  Service& _storyEventService;
  // A copy of the characters, so the command doesn't depend on how long the caller's pointer stays
  // valid.
  const std::string _offerName;
};
struct ActivateStoryEventCommand final : ActivateEventCommand<IStoryEventService> {
  ActivateStoryEventCommand(IOfferManager& offerManager, IStoryEventService& storyEventService)
      : ActivateEventCommand(offerManager, storyEventService, OfferNames::StoryEventOffer) {}
};
struct ActivateHolidayStoryEventCommand final : ActivateEventCommand<IHolidayStoryEventService> {
  ActivateHolidayStoryEventCommand(IOfferManager& offerManager, IHolidayStoryEventService& storyEventService)
      : ActivateEventCommand(offerManager, storyEventService, OfferNames::HolidayStoryEventOffer) {}
};

template <class Service>
class PreloadEventResourcesCommand final : public ICommand {
 public:
  explicit PreloadEventResourcesCommand(Service& storyEventService) : _storyEventService(storyEventService) {}
  Task<> ExecuteAsync(CancellationToken token) override {
    // The command ends when the preloading does, and a failure in it reaches whoever awaits the
    // command.
    return _storyEventService.TryPreloadResourcesAsync(std::move(token));
  }

 private:
  Service& _storyEventService;
};
using PreloadStoryEventResourcesCommand = PreloadEventResourcesCommand<IStoryEventService>;
using PreloadHolidayStoryEventResourcesCommand = PreloadEventResourcesCommand<IHolidayStoryEventService>;

}  // namespace game

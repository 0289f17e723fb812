#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/events/HolidayEventOffer/Infrastructure/IHolidayEventOfferService.h"
#include "game/events/StoryEventModule/Infrastructure/IBaseStoryEventService.h"
#include "game/events/StoryEventOfferModule/Infrastructure/IStoryEventOfferService.h"
#include "game/events/Tournament/Infrastructure/ITournamentEndHandlerProcess.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/lobby/Lobby/Infrastructure/ILobbyActionService.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"

namespace game {

// Lets events begin, sell and end between two levels. An event whose tutorial is due is introduced by that instead of
// its own popup.
class LobbyOfferActions final : public Object {
 public:
  LobbyOfferActions(ILobbyActionService& lobbyActionService, ITutorialManager& tutorialManager,
                    ITutorialService& tutorialService, IOfferManager& offerManager, IStoryEventService& storyEvent,
                    IHolidayStoryEventService& holidayStoryEvent, IStoryEventOfferService& storyEventOfferService,
                    IHolidayStoryEventOfferService& holidayStoryEventOfferService,
                    IHolidayEventOfferService& holidayEventOfferService, ITimeProviderSwitcher& clock,
                    ITournamentSessionModel& tournament, ITournamentEndHandlerProcess& tournamentEnd)
      : _lobbyActionService(lobbyActionService),
        _tutorialManager(tutorialManager),
        _tutorialService(tutorialService),
        _offerManager(offerManager),
        _storyEvent(storyEvent),
        _holidayStoryEvent(holidayStoryEvent),
        _storyEventOfferService(storyEventOfferService),
        _holidayStoryEventOfferService(holidayStoryEventOfferService),
        _holidayEventOfferService(holidayEventOfferService),
        _clock(clock),
        _tournament(tournament),
        _tournamentEnd(tournamentEnd) {}

  // Anew for each visit to the lobby.
  void RegisterActions();

 private:
  // `Start` and `End` are the actions, `Introduce` that of the tutorial.
  template <class Start, class End, class Introduce>
  void RegisterStoryEvent(IBaseStoryEventService& event, IBaseStoryEventOfferService& service, StoryEventType type,
                          TutorialType tutorial);
  Task<> StartStoryEvent(IBaseStoryEventService& event, IBaseStoryEventOfferService& service, StoryEventType type,
                         TutorialType tutorial, LobbyAction introduce, CancellationToken token);
  Task<> OpenHolidayOffer(CancellationToken token);
  Task<> IntroduceTournament(TutorialType tutorial, LobbyAction introduce, CancellationToken token);
  // Holds up the queue only while the player looks at the result, or soon will: without network the prize comes later.
  Task<> EndTournament(CancellationToken token);

  ILobbyActionService& _lobbyActionService;
  ITutorialManager& _tutorialManager;
  ITutorialService& _tutorialService;
  IOfferManager& _offerManager;
  IStoryEventService& _storyEvent;
  IHolidayStoryEventService& _holidayStoryEvent;
  IStoryEventOfferService& _storyEventOfferService;
  IHolidayStoryEventOfferService& _holidayStoryEventOfferService;
  IHolidayEventOfferService& _holidayEventOfferService;
  ITimeProviderSwitcher& _clock;
  ITournamentSessionModel& _tournament;
  ITournamentEndHandlerProcess& _tournamentEnd;
};

}  // namespace game

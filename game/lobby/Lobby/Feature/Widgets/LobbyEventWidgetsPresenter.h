#pragma once

#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "game/lobby/Lobby/Feature/Widgets/EventWidgetsView.h"
#include "game/lobby/Lobby/Infrastructure/LobbyPresenters.h"

namespace game {

// Keeps the widgets of events in their order.
class LobbyEventWidgetsPresenter final : public ILobbyEventWidgetsPresenter {
 public:
  explicit LobbyEventWidgetsPresenter(IL12& l12) : _l12(l12) {}

  void Initialize(EventWidgetsView& view, ILobbyContext& lobbyContext) override;
  Task<> ScrollToWidgetSmoothAsync(std::string offerName, float seconds, CancellationToken token) override;

 private:
  IL12& _l12;
  Ref<EventWidgetsView> _view;
  std::vector<std::shared_ptr<IOfferPresenter>> _eventWidgetPresenters;
};

}  // namespace game

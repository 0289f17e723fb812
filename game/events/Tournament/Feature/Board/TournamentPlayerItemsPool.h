#pragma once

#include "engine/core/Container.h"
#include "game/events/Tournament/Feature/Board/PlayersListItemView.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"

namespace game {

// Rows of leaderboards, which are used again and again. The first ones are there before a leaderboard opens.
class TournamentPlayerItemsPool final : public engine::IInitializable {
 public:
  TournamentPlayerItemsPool(engine::Container& container, ITournamentSettingsProvider& settingsProvider)
      : _container(container), _settingsProvider(settingsProvider) {}
  void Initialize() override;

  // An active row, the last child of `parent`.
  Ref<PlayersListItemView> Spawn(Ref<SceneObject> parent);
  void Despawn(PlayersListItemView& row);

 private:
  void Pregenerate();
  Ref<PlayersListItemView> CreateObject(Ref<SceneObject> parent);

  engine::Container& _container;
  ITournamentSettingsProvider& _settingsProvider;
  Ref<SceneObject> _parent;  // inactive
  std::vector<Ref<PlayersListItemView>> _free;
  Subscription _tournamentComes;
};

}  // namespace game

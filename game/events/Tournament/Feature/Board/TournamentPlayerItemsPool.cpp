#include "game/events/Tournament/Feature/Board/TournamentPlayerItemsPool.h"

#include "engine/templates/Template.h"

namespace game {

void TournamentPlayerItemsPool::Initialize() {
  _tournamentComes = _settingsProvider.Initialized.Subscribe([this] { Pregenerate(); });
}

void TournamentPlayerItemsPool::Pregenerate() {
  constexpr int kPreparedRows = 5;
  if (_parent) return;
  _parent = SceneObject::Create("[TournamentPool]", engine::Scenes::Lasting());
  _parent->SetActive(false);
  for (int i = 0; i < kPreparedRows; ++i) _free.push_back(CreateObject(_parent));
}

Ref<PlayersListItemView> TournamentPlayerItemsPool::CreateObject(Ref<SceneObject> parent) {
  const auto prefab = engine::Assets::Load<PlayersListItemView>("PlaceLeaderbord_Simple");
  return engine::Instantiate(_container, prefab, std::move(parent));
}

Ref<PlayersListItemView> TournamentPlayerItemsPool::Spawn(Ref<SceneObject> parent) {
  Pregenerate();
  if (_free.empty()) return CreateObject(std::move(parent));
  const Ref<PlayersListItemView> row = _free.back();
  _free.pop_back();
  row->Owner().SetParent(std::move(parent), false);
  return row;
}

void TournamentPlayerItemsPool::Despawn(PlayersListItemView& row) {
  row.Owner().SetParent(_parent, false);
  if (row.Owner().Parent() == _parent) _free.push_back(row);  // one that is about to end stays where it is
}

}  // namespace game

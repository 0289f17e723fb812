#include "game/play/Gameplay/Feature/Phrase/BlockersCollection.h"

#include "engine/templates/Template.h"

namespace game {

void BlockerData::Bind(engine::Fields& fields) { fields("type", type)("prefab", prefab); }

void BlockersCollection::Bind(engine::Fields& fields) { fields("blockers", blockers); }

}  // namespace game

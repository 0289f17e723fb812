/*
 * Names the template fields from which the blocker list and each of its entries are read.
 */
#include "game/play/Gameplay/Feature/Phrase/BlockersCollection.h"

#include "engine/templates/Template.h"

namespace game {

void BlockerData::Bind(Fields& fields) { fields("type", type)("prefab", prefab); }

void BlockersCollection::Bind(Fields& fields) { fields("blockers", blockers); }

}  // namespace game

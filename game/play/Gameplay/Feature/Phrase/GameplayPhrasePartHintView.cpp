#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintView.h"

#include "engine/templates/Template.h"

namespace game {

void GameplayPhrasePartHintView::Bind(Fields& fields) { fields("animator", animator)("hintText", hintText); }

}  // namespace game

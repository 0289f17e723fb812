#include "game/play/Gameplay/Infrastructure/TextPhraseBlockView.h"

#include "engine/templates/Template.h"

namespace game {

void TextPhraseBlockView::Bind(engine::Fields& fields) { fields("blockText", blockText); }

}  // namespace game

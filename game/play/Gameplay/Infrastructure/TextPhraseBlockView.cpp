#include "game/play/Gameplay/Infrastructure/TextPhraseBlockView.h"

#include "engine/templates/Template.h"

namespace game {

void TextPhraseBlockView::Bind(Fields& fields) { fields("blockText", blockText); }

}  // namespace game

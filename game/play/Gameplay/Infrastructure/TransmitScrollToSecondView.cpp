#include "game/play/Gameplay/Infrastructure/TransmitScrollToSecondView.h"

#include "engine/templates/Template.h"

namespace game {

void TransmitScrollToSecondView::Bind(Fields& fields) { fields("scrollRect", scrollRect); }

}  // namespace game

#include "game/play/Gameplay/Infrastructure/TransmitScrollToSecondView.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<TransmitScrollToSecondView> registered;

void TransmitScrollToSecondView::Bind(engine::Fields& fields) { fields("scrollRect", scrollRect); }

}  // namespace game

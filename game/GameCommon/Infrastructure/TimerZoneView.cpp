/*
 * Registers the timer view as a component and binds its text as "timerText".
 */
#include "game/GameCommon/Infrastructure/TimerZoneView.h"

#include "engine/templates/Template.h"

namespace game {

static const engine::ComponentClass<TimerZoneView> registered;

void TimerZoneView::Bind(engine::Fields& fields) { fields("timerText", timerText); }

}  // namespace game

/*
 * Writes the start string and the time, in a format known only at run time; fmt throws on an
 * invalid format.
 */
#include "game/base/GameCommon/Infrastructure/TimerZoneView.h"

#include <fmt/chrono.h>

#include "engine/templates/Template.h"

namespace game {

void TimerZoneView::SetTimerText(std::chrono::seconds time, const std::string& format) {
  timerText->SetText(_startString + fmt::format(fmt::runtime("{:" + format + "}"), time));
}

void TimerZoneView::Bind(Fields& fields) { fields("timerText", timerText); }

}  // namespace game

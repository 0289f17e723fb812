#include "game/events/Tournament/Infrastructure/TournamentStreakLosePanelView.h"

#include "engine/templates/Fields.h"

namespace game {

void TournamentStreakLosePanelView::Bind(Fields& fields) {
  fields("animator", animator)("activeMultiplayerText", activeMultiplayerText);
  fields("passiveMultiplayerText", passiveMultiplayerText);
}

void TournamentStreakLosePanelView::SetMultiplayer(const std::string& text) {
  activeMultiplayerText->SetText(text);
  passiveMultiplayerText->SetText(text);
}

}  // namespace game

/*
 * Runs the popups around a level with one class. The route picks the template, and Prepare fills
 * in the texts and ties each button to its name. With buttons the popup waits for a tap, which
 * Process carries out; without any, Run closes it after its animation.
 */
#include "game/StandIns/Feature/PlayPopups.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/levels/LevelsModule/Infrastructure/GameResultData.h"
#include "game/play/Gameplay/Infrastructure/LosePopupResult.h"

namespace game::stand_ins {

using engine::Task;

void PlainPopupView::Bind(engine::Fields& fields) {
  PopupView::Bind(fields);
  fields("sound", sound).Optional("buttons", buttons).Optional("reviveButton", reviveButton);
}

// Goes through all texts below the view, so several of the same name all get the text.
void PlainPopupView::SetText(const std::string& name, const std::string& text) {
  for (const auto& field : Owner().GetAllBelow<engine::Text>())
    if (field->Owner().Name() == name) field->SetText(text);
}

// "Win Popup" has the template "Popups/WinPopup".
std::string PlainPopup::PopupViewPrefabKey() const {
  std::string name = Route().Path();
  std::erase(name, ' ');
  return "Popups/" + name;
}

void PlainPopup::Prepare(PlainPopupView& view) {
  // The level is optional here: without it the template's own texts stay.
  if (const auto level = Parameter(kLevelParameter)) ShowLevel(view, *level);
  if (view.reviveButton) view.reviveButton->Owner().SetActive(_reviveService.IsFreeReviveAvailable());
  // The lambda copies the button's reference, since the loop variable is gone by the time of a
  // tap.
  for (const auto& button : view.buttons) OnTap(button, [this, button] { Process(button->Owner().Name()); });
  Services().feedback.Play(view.sound, VibrationPattern::None);
}

Task<> PlainPopup::Run(engine::CancellationToken token) {
  // Returning here does not close the popup; that is left to the buttons.
  if (!PopupView()->buttons.empty()) co_return;
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(PopupView()->animator, token);
  co_await engine::Delay(0.5, token);
  Close();
}

void PlainPopup::ShowLevel(PlainPopupView& view, const LevelModel& level) {
  // Types other than star and hard get the basic label.
  const char* const label = level.levelType == LevelType::Star   ? "star_level/common/level_info_text"
                            : level.levelType == LevelType::Hard ? "gameplay_win_popup/hard_level_number_info"
                                                                 : "gameplay_win_popup/basic_level_number_info";
  view.SetText("levelCompleteText", Services().l12[label].value_or("") + " " + std::to_string(level.levelNumber));
  view.SetText("fullQuoteText", level.levelLocalization.quoteFull);
  view.SetText("copyRightText", level.levelLocalization.copyright);
  view.SetText("themeText", level.levelLocalization.theme.value_or(""));
}

// The buttons for next, lobby and restart read the level, so a popup that has them must be opened
// with the level parameter.
void PlainPopup::Process(const std::string& button) {
  const auto level = Parameter(kLevelParameter);
  const auto goToLobby = [&](GameResultData result) {
    _transitions.Navigate(NavigationRoutes::LobbyScene, {{kGameResultParameter, result}}).Forget();
  };
  if (button == "nextButton") return goToLobby(GameResultData::Success(level->levelType));
  if (button == "backToLobbyButton") return goToLobby(GameResultData::Fail(level->levelType));
  if (button == "reviveButton") {
    // Activated before the close, so whoever receives the result finds the revive already in
    // force.
    _reviveService.ActivateRevive();
    return Close(LosePopupResult::Revive);
  }
  // A restart goes on to the plain close below, without a result. A button of an unknown name only
  // closes the popup.
  if (button == "restartButton") _restartLevelService.Restart(level->levelType);
  Close();
}

}  // namespace game::stand_ins

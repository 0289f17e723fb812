#include "game/StandIns/Feature/PlayPopups.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/base/GameCommon/Infrastructure/GameResultData.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/play/Gameplay/Infrastructure/LosePopupResult.h"

namespace game::stand_ins {

using engine::Task;

static const engine::ComponentClass<PlainPopupView> registered;

void PlainPopupView::Bind(engine::Fields& fields) {
  fields("animator", animator)("localizationTextComponent", localizationTextComponent)("sound", sound);
  fields.Optional("buttons", buttons).Optional("reviveButton", reviveButton);
}

Task<> PlainPopupView::Animate(engine::AnimationId trigger) {
  return AnimatorHelpers::PlayTriggerAwaitEnd(animator, trigger);
}

Task<std::string> PlainPopupView::WaitForButton() {
  std::vector<Task<>> clicks;
  for (const auto& button : buttons) clicks.push_back(button->NextClick());
  auto click = engine::WhenAny(std::move(clicks));
  const auto clicked = co_await click;
  co_return buttons[clicked.index]->Owner().Name();
}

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

Task<> PlainPopup::AfterInit() {
  co_await PopupPresenter::AfterInit();
  PopupView()->localizationTextComponent->Localize(_l12);
  if (const auto level = GetRouteParameter<std::shared_ptr<LevelModel>>("LevelModel")) ShowLevel(*level);
  if (PopupView()->reviveButton) PopupView()->reviveButton->Owner().SetActive(_reviveService.IsFreeReviveAvailable());
  _multimedia.PlaySound(PopupView()->sound);
  Run().Forget();
}

// A change of scenes is covered, and may be over before an animation is.
Task<> PlainPopup::BeforeClose() {
  if (_globalStateManager.CurrentState() == GameState::Loading) return engine::CompletedTask();
  return PopupView()->Animate("Hidden");
}

void PlainPopup::ShowLevel(const LevelModel& level) {
  const char* const label = level.levelType == LevelType::Star   ? "star_level/common/level_info_text"
                            : level.levelType == LevelType::Hard ? "gameplay_win_popup/hard_level_number_info"
                                                                 : "gameplay_win_popup/basic_level_number_info";
  PopupView()->SetText("levelCompleteText", _l12[label].value_or("") + " " + std::to_string(level.levelNumber));
  PopupView()->SetText("fullQuoteText", level.levelLocalization.quoteFull);
  PopupView()->SetText("copyRightText", level.levelLocalization.copyright);
  PopupView()->SetText("themeText", level.levelLocalization.theme.value_or(""));
}

Task<> PlainPopup::Run() {
  Task<> shown = PopupView()->Animate("Show");
  if (PopupView()->HasButtons()) {  // a quick player need not wait for the animation
    const std::string button = co_await PopupView()->WaitForButton();
    _multimedia.PlaySound(AudioSoundParams::GameButtonClick);
    _multimedia.PlayHapticFeedback(VibrationPattern::Selection);
    Process(button);
  } else {
    co_await std::move(shown);
    co_await engine::Delay(0.5);
    Close();
  }
}

void PlainPopup::Process(const std::string& button) {
  const auto level = GetRouteParameter<std::shared_ptr<LevelModel>>("LevelModel");
  const auto goToLobby = [&](GameResultData result) {
    _transitions.Navigate(NavigationRoutes::LobbyScene, {{"GameResultData", result}}).Forget();
  };
  if (button == "nextButton") return goToLobby(GameResultData::Success(level->levelType));
  if (button == "backToLobbyButton") return goToLobby(GameResultData::Fail(level->levelType));
  if (button == "reviveButton") {
    _reviveService.ActivateRevive();
    return Close(LosePopupResult::Revive);
  }
  if (button == "restartButton") _restartLevelService.Restart(level->levelType);
  Close();
}

}  // namespace game::stand_ins

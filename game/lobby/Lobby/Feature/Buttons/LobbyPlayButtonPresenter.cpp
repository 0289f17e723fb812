/*
 * Chooses which play button the lobby shows, captions it and passes on the first tap. Initialize
 * picks a game mode from the player's progress, has the factory create the matching view and then
 * fills in its texts. Caption and mode label are worked out separately: the caption follows the
 * current level, the label follows the chosen mode.
 */
#include "game/lobby/Lobby/Feature/Buttons/LobbyPlayButtonPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void LobbyPlayButtonPresenter::Initialize(Ref<SceneObject> container,
                                          const std::vector<JourneyLevelModel>& levelModels) {
  // The mode decides both the template and the label, so it is worked out once and used for both.
  const GameModeType gameMode = ChooseGameMode(levelModels);
  _button = _playButtonsViewFactory.CreatePlayButton(container, gameMode);
  _button->Owner().SetActive(!levelModels.empty());  // a language may have nothing to play
  _clicked = _button->PlayButtonClicked.Subscribe([this] { ProcessClick(); });
  _button->SetDescription(Caption());
  ShowModeLabel(gameMode);
}

// A star level that is only offered shows the button of the level after it.
GameModeType LobbyPlayButtonPresenter::ChooseGameMode(const std::vector<JourneyLevelModel>& levelModels) {
  if (levelModels.empty()) return GameModeType::Basic;
  // Has to precede the look at the current level: with everything completed, play goes on with
  // random levels.
  if (_levelProgressManager.IsAllLevelsCompleted()) return GameModeType::Random;
  const JourneyLevelModel current = _levelProgressManager.GetCurrentJourneyLevel();
  // A star level already begun keeps its own button, as does a current level of another type.
  if (current.levelType != LevelType::Star || _levelProgressManager.IsLevelInProgress())
    return ToGameModeType(current.levelType);
  // Example: if the current star level is followed by a hard one, the hard button appears. If the
  // star level is last in the list or not in it, the basic button does.
  const auto star = std::ranges::find(levelModels, current.levelId, &JourneyLevelModel::levelId);
  if (star == levelModels.end() || star + 1 == levelModels.end()) return GameModeType::Basic;
  return ToGameModeType((star + 1)->levelType);
}

std::string LobbyPlayButtonPresenter::Caption() {
  if (_levelProgressManager.IsAllLevelsCompleted()) return _l12["lobby_journey_popup/play_random_action"].value_or("");
  const JourneyLevelModel current = _levelProgressManager.GetCurrentJourneyLevel();
  const std::string number = std::to_string(current.levelNumber);
  // A level not yet begun is announced with its number, whatever its type.
  if (!_levelProgressManager.IsLevelInProgress())
    return _l12.Format("lobby_journey_popup/start_new_level_action", {number}).value_or("");
  // A star level in progress gets an empty string in place of its number.
  return _l12.Format("lobby_journey_popup/continue_level_action", {current.levelType == LevelType::Star ? "" : number})
      .value_or("");
}

void LobbyPlayButtonPresenter::ShowModeLabel(GameModeType gameMode) {
  // at() below throws for a mode without an entry, so a new mode for this button needs a line
  // here.
  static const std::map<GameModeType, const char*> textIds = {
      {GameModeType::Hard, "lobby_journey_popup/play_btn_hard_mode_label"},
      {GameModeType::Star, "star_level/common/info_text"},
      {GameModeType::Basic, "solo_level/common/info_text"},
      {GameModeType::Random, "solo_level/common/info_text"}};
  _button->SetModeLabel(_l12[textIds.at(gameMode)].value_or(""));
  // Only the solo view has this panel; for the other views the cast gives null. The panel is shown
  // only where duels exist as the alternative.
  if (auto* const solo = dynamic_cast<SoloPlayLevelButton*>(_button.Get()))
    solo->SetLabelPanelActive(_multiplayerFeatureStatus.IsFeatureEnabled());
}

void LobbyPlayButtonPresenter::ProcessClick() {
  // A second tap is dropped, so sound and event come once per presenter.
  if (_state == PlayButtonState::Pressed) return;
  _state = PlayButtonState::Pressed;
  _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  PlayButtonClicked.Raise();
}

}  // namespace game

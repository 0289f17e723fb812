#include "game/levels/RuntimeConfigurationModule/Feature/LevelCompletionPreloadService.h"

#include "game/levels/RuntimeConfigurationModule/Feature/LevelBatchRequest.h"

namespace game {

void LevelCompletionPreloadService::Initialize() {
  _levelCompleted =
      _levelManager.LevelCompleted.Subscribe([this](LevelType levelType) { OnLevelCompleted(levelType); });
  _languageCodeChanged = _userProfileSettings.LanguageCodeChanged.Subscribe(
      [this](const std::string& languageCode) { OnLanguageCodeChanged(languageCode); });
}

void LevelCompletionPreloadService::Dispose() {
  _levelCompleted.Unsubscribe();
  _languageCodeChanged.Unsubscribe();
  _preloads.request_stop();
}

void LevelCompletionPreloadService::OnLevelCompleted(LevelType levelType) {
  if (levelType == LevelType::StoryEvent) return;  // the event fetches its levels itself
  _levelsPreloadService
      .EnsurePreloadNextPackAsync(PreloadReason::LevelCompleted, ToLevelGroup(levelType),
                                  _userProfileSettings.LanguageCode(), _preloads.get_token())
      .Forget();
}

void LevelCompletionPreloadService::OnLanguageCodeChanged(const std::string& newLanguageCode) {
  if (_globalStateManager.CurrentState() != GameState::Lobby) return;
  _levelsPreloadService.RunPrefetchManualAsync(PreloadReason::LanguageChanged, {newLanguageCode}, _preloads.get_token())
      .Forget();
}

}  // namespace game

#include "game/start/SplashModule/Feature/ContentCommands.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"

namespace game {

Task<> InitializeInAppProductsCommand::ExecuteAsync(CancellationToken token) {
  Start(std::move(token)).Forget();
  return CompletedTask();
}

Task<> InitializeInAppProductsCommand::Start(CancellationToken token) {
  const ActionDisposable end([this] { _start.hasEnded = true; });
  co_await _store.Initialize(std::move(token));
}

Task<> WaitInitializeInAppProductsCommand::ExecuteAsync(CancellationToken token) {
  return engine::Until([this] { return _store.Initialized() || _start.hasEnded; }, std::move(token));
}

Task<> ProfileItemsInitializeCommand::ExecuteAsync(CancellationToken) {
  _profileService.TryInitWithDefaultValues();
  _rewardsProvider.Initialize();
  return CompletedTask();
}

Task<> StarLevelsInitializeCommand::ExecuteAsync(CancellationToken) {
  const int levelNumber = _levelProgressManager.CurrentLevel();
  const std::string language = _userProfileSettings.LanguageCode();
  if (!_levelProgressManager.IsLevelInProgress()) {
    if (const auto offered = _starLevelService.TryGetActiveStarLevel(levelNumber, language))
      _starLevelService.SkipStarLevel(levelNumber, offered->levelId, language);
  }
  if (!_starLevelService.IsActive() && _levelProgressManager.IsStarLevelInProgress())
    _levelProgressManager.RejectLevel();
  return CompletedTask();
}

}  // namespace game

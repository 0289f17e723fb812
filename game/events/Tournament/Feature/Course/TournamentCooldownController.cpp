/*
 * Finds the next tournament and starts it. One search runs when a cycle finishes, and more follow
 * the closing of gameplay scenes for as long as the last search brought nothing. Both events lead
 * to the same search, which admits one run at a time and hands its find to the initializer. The
 * subscriptions made in Initialize last until LateDispose.
 */
#include "game/events/Tournament/Feature/Course/TournamentCooldownController.h"

#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {
namespace {

constexpr int kThrottleAmount = 3;

}  // namespace

void TournamentCooldownController::Initialize() {
  Log::Info("[Tournament] TournamentCooldownController initialized");
  _cycleFinished = _sessionModel.TournamentCycleFinished.Subscribe([this] { TryInitializeTournamentAsync().Forget(); });
  _windowClosed = _navigation.OnCloseWindowHandler().Subscribe([this](const Route& route) { OnWindowClosed(route); });
}

void TournamentCooldownController::LateDispose() {
  _cycleFinished.Unsubscribe();
  _windowClosed.Unsubscribe();
}

Task<> TournamentCooldownController::TryInitializeTournamentAsync() {
  const Turn turn(_isInInitializationProgress);
  if (!turn) co_return;
  // Set before the request, so a search that throws leaves the cooldown on and later closings can
  // try again.
  _isInCooldown = true;
  const auto tournament = co_await _interactor.GetAvailableTournamentAsync({});
  if (!tournament) {
    Log::Info("[Tournament] No available tournament received");
    co_return;
  }
  _isInCooldown = false;
  _initializer.InitializeTournamentAsync(*tournament, {}).Forget();
}

void TournamentCooldownController::OnWindowClosed(const Route& route) {
  if (_isInInitializationProgress || !_isInCooldown || !(route == NavigationRoutes::GameplayScene)) return;
  Log::Info("[Tournament] GameScene has been closed");
  // Counts of 1 and 2 stop here and 3 goes on; closings during a search don't reach this count.
  if (++_tryCount < kThrottleAmount) return;
  Log::Info("[Tournament] Throttle amount reached, trying to initialize tournament");
  _tryCount = 0;
  TryInitializeTournamentAsync().Forget();
}

}  // namespace game

#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/events/Tournament/Feature/Course/TournamentInitializer.h"

namespace game {

// Looks for the next tournament when one has ended, and while there is none, after every third visit to a level.
class TournamentCooldownController final : public Object,
                                           public engine::IInitializable,
                                           public engine::ILateDisposable {
 public:
  TournamentCooldownController(ITournamentInteractor& interactor, INavigation& navigation,
                               TournamentInitializer& initializer, ITournamentSessionModel& sessionModel)
      : _interactor(interactor), _navigation(navigation), _initializer(initializer), _sessionModel(sessionModel) {}

  void Initialize() override;
  void LateDispose() override;

 private:
  Task<> TryInitializeTournamentAsync();
  void OnWindowClosed(const Route& route);

  ITournamentInteractor& _interactor;
  INavigation& _navigation;
  TournamentInitializer& _initializer;
  ITournamentSessionModel& _sessionModel;

  int _tryCount = 0;
  bool _isInInitializationProgress = false;
  bool _isInCooldown = false;  // the last search found nothing
  Subscription _cycleFinished, _windowClosed;
};

}  // namespace game

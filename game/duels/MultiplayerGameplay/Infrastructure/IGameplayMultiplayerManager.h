#pragma once

#include "game/duels/MultiplayerGameplay/Infrastructure/IGameplayBoosterSelectionSessionService.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerSession.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/ISynchronizedGameSession.h"

namespace game {

// Brings a duel about: choose the boosters, create the phrase, wait for the choice, then create both sides.
class IGameplayMultiplayerManager {
 public:
  virtual ~IGameplayMultiplayerManager() = default;
  // The next duel is that of the lesson.
  virtual bool IsLevelTutorial() const = 0;
  // Ends when the popup has opened, with whether the way is free: false where it should have opened and didn't. In the
  // lesson there may be none.
  virtual Task<bool> TryShowBoosterSelectionPopupAsync(CancellationToken token) = 0;
  // From now on the duel counts as started.
  virtual std::shared_ptr<ISynchronizedGameSession> CreateSession() = 0;
  virtual Task<BoosterSelectionResult> GetBoosterSelectionResultAsync(CancellationToken token) = 0;
  virtual std::shared_ptr<IMultiplayerSession> GetPlayerSession(PassiveBoosters selectedBoosters) = 0;
  // Ends when the search for the opponent has been shown.
  virtual Task<std::shared_ptr<IMultiplayerSession>> GetOpponentSession(std::shared_ptr<MultiplayerLevelModel> level,
                                                                        std::shared_ptr<BaseProfileModel> playerProfile,
                                                                        CancellationToken token) = 0;
};

}  // namespace game

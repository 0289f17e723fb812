#pragma once

#include "game/levels/LevelsModule/Infrastructure/LevelModel.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// The ad that may interrupt long play between two moves. It is due while its state is Ready.
class IAdBreakOfferService : public IOfferService {
 public:
  // Counts its breaks in the level, which it holds until the timer stops.
  virtual void StartGameplayTimer(std::shared_ptr<LevelModel> level) = 0;
  virtual void StopGameplayTimer() = 0;
  // Ends when the ad break is over; at once where none is due.
  virtual Task<> TriggerAdBreak(CancellationToken token) = 0;
  // Told the level after each move that neither won nor lost.
  virtual void UpdateConditionsWithMoveResult(std::shared_ptr<LevelModel> level) = 0;
};

}  // namespace game

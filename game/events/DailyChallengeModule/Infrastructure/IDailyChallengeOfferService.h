#pragma once

#include "game/base/Helpers/Infrastructure/Date.h"
#include "game/shop/OffersModule/Infrastructure/IOfferService.h"

namespace game {

// A calendar with a level for each day. The offer is `Active` while it is locked, and `Ready` to play.
class IDailyChallengeOfferService : public IOfferService {
 public:
  // The journey level that opens it.
  virtual int UnlockLevel() const = 0;
  // Other days cost an ad.
  virtual bool IsFreeDayToPlay(const Date& selectedDay) const = 0;
  // Gives up the daily level in progress; the new day's level is built when its scene opens. Ask
  // IDailyChallengeOfferDataService::HasLevels first.
  virtual void StartDayChallenge(const Date& day) = 0;

  // For testers:
  virtual void CompleteMonth(int year, int month) = 0;
  virtual void ResetMonth(int year, int month) = 0;
  virtual void CompleteDay(const Date& date) = 0;
  virtual void ResetDay(const Date& date) = 0;
};

}  // namespace game

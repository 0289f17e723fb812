#pragma once

#include <set>

#include "content/DailyChallengeLevelsCollection.pb.h"
#include "content/OffersCollection.pb.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferDataService.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsLoaderGroupProvider.h"

namespace game {

// Days of long ago may still hold their levels, so all from the first of these to the newest are needed.
class DailyChallengeLevelsLoaderProvider final : public BaseLevelsLoaderProvider<content::DailyChallengeLevelsItem> {
 public:
  DailyChallengeLevelsLoaderProvider(LevelLocalizationProvider& levels, IDailyChallengeOfferDataService& dataService,
                                     const OffersCollection& offers)
      : BaseLevelsLoaderProvider(levels), _dataService(dataService), _offers(offers) {}

  LevelGroup Group() const override { return LevelGroup::DailyChallenge; }
  // As the offer says when it is first asked for.
  bool IsSupportedLanguage(const std::string& languageCode) const override;
  int GetCurrentProgressIndex(const std::string& languageCode) const override;
  std::optional<LevelChunk> TryGetPreloadWindow(const std::string& languageCode) const override;

 private:
  // None where the offer is missing or broken.
  std::set<std::string> ReadSupportedLanguages() const;

  IDailyChallengeOfferDataService& _dataService;
  const OffersCollection& _offers;
  mutable std::optional<std::set<std::string>> _supportedLanguages;
};

}  // namespace game

#include "game/events/DailyChallengeModule/Feature/Levels/DailyChallengeLevelsLoaderProvider.h"

#include <algorithm>

#include "game/events/DailyChallengeModule/Infrastructure/DailyChallengeOfferModel.h"
#include "game/levels/RuntimeConfigurationModule/Infrastructure/Chunking.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

bool DailyChallengeLevelsLoaderProvider::IsSupportedLanguage(const std::string& languageCode) const {
  if (!_supportedLanguages) _supportedLanguages = ReadSupportedLanguages();
  return _supportedLanguages->contains(languageCode);
}

std::set<std::string> DailyChallengeLevelsLoaderProvider::ReadSupportedLanguages() const {
  const auto offer = std::ranges::find(_offers, OfferNames::DailyChallengeOffer, &content::OffersItem::Id);
  if (offer == _offers.end()) return {};
  try {
    const auto model = _dataService.CreateOfferModel(*offer);
    if (model) return static_cast<const DailyChallengeOfferModel&>(*model).supportedLanguages;
  } catch (const std::exception& exception) {  // other levels can be played all the same
    Log::Exception(exception);
  }
  return {};
}

int DailyChallengeLevelsLoaderProvider::GetCurrentProgressIndex(const std::string& languageCode) const {
  const std::optional<int> lowest = _dataService.GetMinReservedLevelIndex(languageCode);
  return lowest.value_or(_dataService.GetMaxReservedLevelIndex(languageCode));
}

std::optional<LevelChunk> DailyChallengeLevelsLoaderProvider::TryGetPreloadWindow(
    const std::string& languageCode) const {
  const int first = GetCurrentProgressIndex(languageCode);
  const int last = std::max(first, _dataService.GetMaxReservedLevelIndex(languageCode));
  const int start = Chunking::GetAlignedChunk(first).start;
  const int end = Chunking::NextBoundary(last) + (Chunking::ShouldPrefetch(last) ? Chunking::ChunkSize : 0);
  return LevelChunk{start, end - start};
}

}  // namespace game

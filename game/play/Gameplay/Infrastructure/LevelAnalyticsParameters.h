#pragma once

#include "game/levels/LevelsModule/Infrastructure/PhraseModel.h"
#include "game/outside/AnalyticsModule/Infrastructure/AnalyticsValue.h"
#include "game/shop/AdvertisementModule/Infrastructure/AdRecords.h"

// What analytics hears of levels and duels alike.
namespace game {

// At the beginning: how much of the phrase stands open, and where the banner below it came from.
void AddEntryParameters(AnalyticsParameters& parameters, const PhraseModel& phrase, const AdInfo& banner);

// Letters by their indexes, as one text; an empty list is left out.
void AddIndexes(AnalyticsParameters& parameters, const std::string& name, const std::vector<int>& indexes);

}  // namespace game

#pragma once

#include "engine/widgets/ScrollView.h"
#include "game/levels/LevelsModule/Infrastructure/JourneyLevelModel.h"
#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/UpcomingFeaturesPreviewView.h"

namespace game {

struct UpcomingFeaturesPreviewPresenterData {
  Ref<UpcomingFeaturesPreviewView> upcomingFeaturesPreviewView;
  std::vector<JourneyLevelModel> levelModels;         // of the cells, in their order
  std::vector<Ref<engine::Rect>> cellViewTransforms;  // in the same order
  bool isLevelChanged = false;
  Ref<engine::ScrollView> journeyScrollRect;
};

// Tells the player beside the road how far the next new thing is. Whoever shows a road gets a new one.
class IUpcomingFeaturesPreviewPresenter {
 public:
  virtual ~IUpcomingFeaturesPreviewPresenter() = default;
  virtual void Initialize(UpcomingFeaturesPreviewPresenterData data) = 0;
  // `isLevelChanged` after a won level, whose road already shows the next star level.
  virtual void UpdateView(bool isLevelChanged) = 0;
  virtual void Dispose() = 0;
};

}  // namespace game

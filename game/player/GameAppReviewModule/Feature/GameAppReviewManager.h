#pragma once

#include "content/GameplaySettings.pb.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"
#include "game/player/GameAppReviewModule/Feature/RateUsDialog.h"
#include "game/player/GameAppReviewModule/Infrastructure/IGameAppReviewManager.h"

namespace game {

class GameAppReviewManager final : public IGameAppReviewManager, public engine::IDisposable {
 public:
  GameAppReviewManager(const GameplaySettings& settings, RateUsDialog& rateUsDialog)
      : _settings(settings), _rateUsDialog(rateUsDialog) {}

  void CheckAndRequestReview(int level) override {
    if (level != _settings->RateUsLevel() && level != _settings->RateUsRepeat()) return;
    CancelAndDispose(_prompt);
    _rateUsDialog.ShowRateUsDialogAsync(_prompt.emplace().get_token()).Forget();
  }
  void Dispose() override { CancelAndDispose(_prompt); }

 private:
  const GameplaySettings& _settings;
  RateUsDialog& _rateUsDialog;
  std::optional<CancellationTokenSource> _prompt;
};

}  // namespace game

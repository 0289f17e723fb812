#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/shop/AdBreakOfferModule/Infrastructure/IAdBreakOfferService.h"
#include "game/shop/AdMediatorModule/Infrastructure/IAdTriggerHandlerRegistry.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsOfferService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

namespace game {

// After how many seconds of play a level may be interrupted.
struct AdBreakOfferModel : OfferModel {
  int basicLevelsTimeout = 0;
  int hardLevelsTimeout = 0;
  int specialLevelsTimeout = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("basicLevelsTimeout", basicLevelsTimeout)("hardLevelsTimeout", hardLevelsTimeout);
    fields("specialLevelsTimeout", specialLevelsTimeout);
  }
};

struct AdBreakOfferDataService final : BaseOfferDataService<AdBreakOfferModel> {
  AdBreakOfferDataService() : BaseOfferDataService(OfferNames::AdBreakOffer) {}
};

// Counts the time of a level, and once that has passed, interrupts it after the next good move.
class AdBreakOfferService final : public BaseOfferService<AdBreakOfferModel, IAdBreakOfferService>,
                                  public engine::IDisposable {
 public:
  AdBreakOfferService(ILevelProgressManager& levelProgressManager, IAdTriggerHandlerRegistry& triggerHandlers,
                      INoAdsOfferService& noAdsOffer, INavigation& navigation)
      : BaseOfferService(OfferNames::AdBreakOffer, levelProgressManager),
        _triggerHandlers(triggerHandlers),
        _noAdsOffer(noAdsOffer),
        _navigation(navigation) {}

  void StartGameplayTimer(std::shared_ptr<LevelModel> level) override;
  void StopGameplayTimer() override;
  Task<> TriggerAdBreak(CancellationToken token) override;
  void UpdateConditionsWithMoveResult(std::shared_ptr<LevelModel> level) override;
  void Dispose() override;

 protected:
  void InitializeService() override;
  void Initialize() override { State().SetValue(IsOfferAvailable() ? OfferState::Active : OfferState::Inactive); }
  bool IsOfferAvailable() override {
    return _noAdsOffer.State().Value() != OfferState::Collected && BaseOfferService::IsOfferAvailable();
  }

 private:
  static constexpr int kPhraseHiddenLettersMinAmount = 3;

  Task<> RunTimer(std::shared_ptr<LevelModel> level, CancellationToken token);
  Task<bool> ShowAdBreak(std::shared_ptr<LevelModel> level, CancellationToken token);
  int TimeoutOf(LevelType levelType) const;
  // Whoever waits for a break goes on.
  void EndAdBreak() {
    if (State().Value() == OfferState::Ready) State().SetValue(OfferState::Active);
  }

  IAdTriggerHandlerRegistry& _triggerHandlers;
  INoAdsOfferService& _noAdsOffer;
  INavigation& _navigation;

  int _completedAlphabetLetters = 0;
  // There while a good move may bring the break.
  std::optional<engine::CompletionSource<>> _trigger;
  CancellationTokenSource _timer;
  Subscription _noAdsState;
};

}  // namespace game

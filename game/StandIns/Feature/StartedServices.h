#pragma once

#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsPreloadService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// Services of which the game needs no more yet than that they start.
namespace game::stand_ins {

// An offer that never opens.
struct AbsentOffer final : IOfferService, IOfferDataService {
  explicit AbsentOffer(std::string name) : name(std::move(name)) {}
  const std::string& OfferName() const override { return name; }
  ReactiveProperty<OfferState>& State() override { return state; }
  void Initialize(std::shared_ptr<OfferModel>) override {}
  std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem&) override { return nullptr; }
  void SaveOfferModel(const OfferModel&) override {}
  std::string name;
  ReactiveProperty<OfferState> state;
};

// All levels come with the configuration.
struct LevelPacks final : ILevelsPreloadService {
  engine::Task<bool> CheckPreloadOnStartupAsync(std::vector<std::string>, std::string,
                                                engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }
  engine::Task<> RunPrefetchManualAsync(PreloadReason, std::vector<std::string>, engine::CancellationToken) override {
    return engine::CompletedTask();
  }
  engine::Task<bool> EnsurePreloadNextPackAsync(PreloadReason, LevelGroup, std::string,
                                                engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }
  engine::Task<bool> EnsurePreloadPackAsync(PreloadReason, LevelGroup, std::string, int, int,
                                            engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }
  engine::Task<bool> EnsurePreloadForGroupAsync(PreloadReason, LevelGroup, std::string,
                                                engine::CancellationToken) override {
    return engine::CompletedTask(true);
  }
};

}  // namespace game::stand_ins

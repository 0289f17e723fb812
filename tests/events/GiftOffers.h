#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferRewardService.h"
#include "tests/GameModules.h"

namespace game {

// Starts one offer again and again, on days of June 2026, with what it saved before.
class GiftOffers : public GameModules, protected IOfferRewardService {
 protected:
  ~GiftOffers() override {
    if (stop) stop();
    engine::Clock::Set(std::nullopt);
  }

  void SetClock(int day, int hour, int minute = 0) {
    using namespace std::chrono;
    const engine::LocalTime june{local_days{2026y / 6 / 1}};
    engine::Clock::Set(engine::Clock::ToUtc(june + days(day - 1) + hours(hour) + minutes(minute)));
    project.Resolve<ITimeProviderSwitcher>().Initialize(true);
  }

  template <class Service>
  std::shared_ptr<Service> StartOffer(const char* module, const std::string& name, const std::string& metadata) {
    if (stop) stop();
    content::OffersItem row;
    row.set_id(name);
    row.set_level(1);
    row.set_metadata(metadata);
    IOfferRewardService& gifts = *this;
    const auto service = project.Resolve<engine::Container>(module).Create<Service>(gifts);
    for (const auto& data : project.ResolveAll<IOfferDataService>())
      if (data->OfferName() == name) static_cast<IOfferService&>(*service).Initialize(data->CreateOfferModel(row));
    stop = [service] { service->Dispose(); };
    return service;
  }

  bool CollectReward(const std::string&, const std::map<std::string, int>& reward) override {
    if (!isInventoryOpen) return false;
    for (const auto& [item, amount] : reward) lamps += amount;
    return true;
  }

  int lamps = 0;
  bool isInventoryOpen = true;
  std::function<void()> stop;
};

}  // namespace game

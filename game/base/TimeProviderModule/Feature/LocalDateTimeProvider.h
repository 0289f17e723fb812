#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ILocalDateTimeProvider.h"

namespace game {

class LocalDateTimeProvider final : public ILocalDateTimeProvider {
 public:
  DateTime UtcNow() override { return engine::Clock::UtcNow(); }
  DateTime LocalNow() override { return AsDateTime(engine::Clock::LocalNow()); }
  // The device's local reading, unlike UtcNow.
  engine::Task<DateTime> GetServerDateTime(engine::CancellationToken) override {
    return engine::CompletedTask(LocalNow());
  }
  engine::Task<bool> Sync(engine::CancellationToken) override { return engine::CompletedTask(true); }
  void SetServerTime(DateTime) override {}
};

}  // namespace game

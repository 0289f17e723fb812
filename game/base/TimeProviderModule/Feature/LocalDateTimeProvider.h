#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ILocalDateTimeProvider.h"

namespace game {

class LocalDateTimeProvider final : public ILocalDateTimeProvider {
 public:
  DateTime UtcNow() override { return engine::Clock::UtcNow(); }
  DateTime LocalNow() override { return AsDateTime(engine::Clock::LocalNow()); }
  // The device's local reading, unlike UtcNow.
  Task<DateTime> GetServerDateTime(CancellationToken) override { return CompletedTask(LocalNow()); }
  Task<bool> Sync(CancellationToken) override { return CompletedTask(true); }
  void SetServerTime(DateTime) override {}
};

}  // namespace game

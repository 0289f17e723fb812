#pragma once

#include "game/base/TimeProviderModule/Infrastructure/ITimeProviderSwitcher.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/UserSettingsModule/Infrastructure/IUserProfileSettings.h"
#include "tests/GameModules.h"
#include "tests/Results.h"
#include "tests/duels/Duels.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {

// What the player has; it outlives the game.
struct Stock {
  MemoryInventory inventory;
};

// The game with its shipped duels, and a new player with some lamps. Chance is the same every time.
class ShippedDuels : protected Stock, public GameModules {
 protected:
  ShippedDuels() {
    engine::Random::Seed(30);
    engine::Clock::Set(engine::UtcTime(std::chrono::days(20'000)));
    LoadShippedContent(project);
    project.Resolve<ITimeProviderSwitcher>().Initialize(true);
    project.Resolve<IUserProfileSettings>().SetLanguageCode("en");
    inventory.Add("booster/openLetter", 5);
    inventory.Add("currency/xp", 0);
    project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
  }

  ~ShippedDuels() override { engine::Clock::Set(std::nullopt); }
};

// The same for duels without screens.
class DuelRoom : public ShippedDuels {
 protected:
  template <class T>
  T& Service() {
    return duels.container.Resolve<T>();
  }

  // What a task yields at once.
  template <class T>
  static T Keep(Task<T> task) {
    std::optional<T> result;
    engine::Keep(std::move(task), result).Forget();
    return result.value();
  }

  Duels duels{project};
};

}  // namespace game

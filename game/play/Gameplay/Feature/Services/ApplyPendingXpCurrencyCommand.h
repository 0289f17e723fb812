#pragma once

#include "game/base/CommandsCommon/Infrastructure/ICommand.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"

namespace game {

// Experience that was earned and held back counts from now on.
class ApplyPendingXpCurrencyCommand final : public ICommand {
 public:
  explicit ApplyPendingXpCurrencyCommand(ICurrencyManager& currencyManager) : _currencyManager(currencyManager) {}

  Task<> ExecuteAsync(CancellationToken) override {
    _currencyManager.ApplyPendingTransactionById(CurrencyIds::Xp);
    return CompletedTask();
  }

 private:
  ICurrencyManager& _currencyManager;
};

}  // namespace game

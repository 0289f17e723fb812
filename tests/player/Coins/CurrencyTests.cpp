/*
 * Checks that the currency manager keeps its amounts as item counts in the current inventory and
 * reports changes by currency id. The tests put counts into an in-memory inventory, call the
 * manager, and then compare the inventory, the recorded transactions and the ids collected by a
 * listener. Changes can also be queued in the user profile as pending transactions, which reach
 * the inventory only when they are applied.
 */
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/player/UserProfile/Infrastructure/CurrencyData.h"
#include "tests/GameModules.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {
namespace {

constexpr const char* kXp = CurrencyIds::Xp;
constexpr const char* kHoliday = CurrencyIds::Holiday;

class Currencies : public GameModules {
 protected:
  Currencies() {
    project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
    engine::Clock::Set(std::chrono::sys_days(std::chrono::year(2024) / 5 / 31));
  }

  MemoryInventory inventory;
  // Member initializers run before the constructor body, so the manager is resolved and subscribed
  // to while the inventory is not yet set. It therefore has to look up the current inventory later
  // than at its creation.
  ICurrencyManager& currencies = project.Resolve<ICurrencyManager>();
  std::vector<std::string> changed;
  // Declared after changed and so destroyed before it, as the callback writes into that vector.
  Subscription changes =
      currencies.OnCurrencyAmountChanged.Subscribe([this](const std::string& id) { changed.push_back(id); });
};

TEST_F(Currencies, AreItemsOfTheInventory) {
  inventory.counts = {{kXp, 5}};
  EXPECT_TRUE(currencies.TryAdd(kXp, 10, "duel", "win"));
  EXPECT_EQ(currencies.GetAmountById(kXp), 15);
  const SeveralItem& item = inventory.transactions.at(0).at(0);
  EXPECT_EQ(std::tie(item.itemId, item.amount, item.previousAmount, item.updatedAmount, item.source, item.reason),
            std::make_tuple(kXp, 10, 5, 15, "duel", "win"));
  EXPECT_EQ(item.performedAt, TimestampHelper::ToUnixTimestamp(AsDateTime(engine::Clock::LocalNow())));
  EXPECT_EQ(item.transactionId, std::to_string(item.performedAt));

  // One more than the 15 held is refused as a whole. The refusal raises no event: changed holds
  // two ids, from the addition and from the subtraction of exactly 15.
  EXPECT_FALSE(currencies.TrySubtract(kXp, 16, "", ""));
  EXPECT_TRUE(currencies.TrySubtract(kXp, 15, "", ""));
  EXPECT_EQ(currencies.GetAmountById(kXp), 0);
  EXPECT_EQ(changed, std::vector<std::string>(2, kXp));
  EXPECT_THROW(currencies.GetAmountById("currency/none"), std::out_of_range);
}

TEST_F(Currencies, CostNothingWhileTheyAreUnlimited) {
  inventory.counts = {{kHoliday, 5}};
  currencies.AddUnlimited(kHoliday, "", "");
  // Adding the unlimited state twice leaves a count of 1, so a single removal ends it.
  currencies.AddUnlimited(kHoliday, "", "");
  EXPECT_EQ(inventory.counts.at(CurrencyIds::UnlimitedHoliday), 1);
  EXPECT_TRUE(currencies.TrySubtract(kHoliday, 3, "", ""));
  // The price must still be covered by what the player holds: with 5 held, paying 3 succeeds and
  // leaves 5, but 6 is refused.
  EXPECT_FALSE(currencies.TrySubtract(kHoliday, 6, "", ""));
  EXPECT_EQ(currencies.GetAmountById(kHoliday), 5);
  currencies.RemoveUnlimited(kHoliday, "", "");
  EXPECT_FALSE(currencies.IsCurrencyUnlimited(kHoliday));
  // This currency has no unlimited form, so the call changes nothing and doesn't fail.
  currencies.AddUnlimited(kXp, "", "");
  EXPECT_FALSE(currencies.IsCurrencyUnlimited(kXp));
}

TEST_F(Currencies, KeepChangesForLater) {
  currencies.AddPendingTransaction(kXp, 20, "duel", "win");
  currencies.AddPendingTransaction(kHoliday, 1, "level", "item");
  currencies.AddPendingTransaction(kXp, -5, "duel", "fine");
  // Queued without a check against the amount, so the pending sum may go below zero: 20 - 5 - 100
  // = -85.
  currencies.AddPendingTransaction(kXp, -100, "duel", "too much");
  EXPECT_EQ(currencies.GetPendingTransactionAmount(kXp), -85);

  // Whoever hears of the first change may add another.
  const auto listener = currencies.OnCurrencyAmountChanged.Subscribe([this](const std::string&) {
    if (changed.size() == 1) currencies.AddPendingTransaction(kXp, 1, "level", "later");
  });
  // Entries are applied one by one in the order they were added: 0 + 20 = 20, then 20 - 5 = 15,
  // then -100 is refused and dropped. The entry added by the listener during this call stays
  // queued, so two remain: that one and the holiday entry.
  currencies.ApplyPendingTransactionById(kXp);
  EXPECT_EQ(currencies.GetAmountById(kXp), 15);
  EXPECT_EQ(currencies.GetPendingTransactionAmount(kXp), 1);
  EXPECT_EQ(currencies.GetPendingTransactionAmount(kHoliday), 1);
  EXPECT_EQ(project.Resolve<IUserProfile>().Get<CurrencyData>().pendingTransactions.size(), 2u);
}

TEST_F(Currencies, ApplyAChangeOnceEvenWhereAListenerFails) {
  currencies.AddPendingTransaction(kXp, 20, "duel", "win");
  auto listener = currencies.OnCurrencyAmountChanged.Subscribe(
      [](const std::string&) { throw std::runtime_error("no screen to show it on"); });
  // The listener's exception doesn't come out of this call, and the entry is already off the
  // queue. The second call therefore adds nothing and the amount stays at 20 instead of 40.
  currencies.ApplyPendingTransactionById(kXp);
  listener.Unsubscribe();
  currencies.ApplyPendingTransactionById(kXp);
  EXPECT_EQ(currencies.GetAmountById(kXp), 20);
  EXPECT_THROW(currencies.AddPendingTransaction("currency/none", 1, "", ""), std::out_of_range);
}

// A null inventory reads as an amount of 0 and refuses additions; neither call throws.
TEST_F(Currencies, AreNoneBeforeThereIsAnInventory) {
  project.Resolve<IInventoryProvider>().SetCurrentInventory(nullptr);
  EXPECT_EQ(currencies.GetAmountById(kXp), 0);
  EXPECT_FALSE(currencies.TryAdd(kXp, 1, "", ""));
}

}  // namespace
}  // namespace game

/*
 * Keeps counts in memory and applies transactions at once, so that game code can earn and spend
 * without a backend. Its tasks are finished when they are returned, and tests need no frames to
 * wait for them. The provider refers to the one inventory it was given, which must outlive it, and
 * ignores any attempt to choose another.
 */
#pragma once

#include <map>

#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"

namespace game {

// An inventory without a backend, for tests of what is earned and spent:
//   project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
struct MemoryInventory final : IInventory {
  std::string InventoryName() const override { return "memory"; }
  bool IsInitialized() const override { return true; }
  bool IsProcessingSync() const override { return false; }
  const std::vector<InventoryItemDto>& CurrentItems() const override { return items; }
  Task<> InitializeAsync() override { return CompletedTask(); }
  Task<bool> RefreshUserBalanceAsync() override { return CompletedTask(isOnline); }
  Task<> SyncCachedInventoryAsync(std::string) override { return CompletedTask(); }
  InventoryItemDto GetItemById(const std::string& itemId) const override { return {itemId, "", GetCount(itemId), {}}; }
  int32_t GetCount(const std::string& itemId) const override {
    const auto found = counts.find(itemId);
    return found == counts.end() ? 0 : found->second;
  }
  bool IsUnlimitedItemActive(const std::string&) const override { return false; }
  DateTime GetUnlimitedItemExpirationDate(const std::string&) const override { return {}; }
  bool MakeInventoryTransaction(std::vector<SeveralItem> changes) override {
    // Works on a copy, so a refusal leaves counts, transactions and listeners untouched. The sum
    // is checked after each line, which makes their order matter: with 10, the lines -6, 2, -6
    // pass and -6, -6, 2 don't.
    std::map<std::string, int32_t> after = counts;
    for (const SeveralItem& change : changes)
      if ((after[change.itemId] += change.amount) < 0) return false;
    counts = std::move(after);
    transactions.push_back(std::move(changes));
    // Raised last, so that listeners already read the new counts.
    OnInventoryUpdated.Raise();
    return true;
  }

  // Lists an item in the balance, as the backend does with every item that it knows.
  void Add(const std::string& itemId, int32_t count) {
    // Transactions change counts but not this list, so CurrentItems keeps the number given here
    // while GetItemById follows the current one.
    items.push_back({itemId, "", count, {}});
    counts[itemId] = count;
  }

  bool isOnline = true;
  std::vector<InventoryItemDto> items;
  std::map<std::string, int32_t> counts;
  std::vector<std::vector<SeveralItem>> transactions;
};

// Hands it out.
struct MemoryInventoryProvider final : IInventoryProvider {
  explicit MemoryInventoryProvider(IInventory& inventory) : inventory(inventory) {}
  IInventory* CurrentInventory() const override { return &inventory; }
  void SetCurrentInventory(IInventory*) override {}
  void SetCurrentInventory(InventoryType) override {}
  Task<IInventory*> GetCurrentInventoryAsync(CancellationToken) override { return CompletedTask(&inventory); }
  Task<IInventory*> GetCurrentInventoryInitializedAsync(CancellationToken) override {
    return CompletedTask(&inventory);
  }
  IInventory& inventory;
};

}  // namespace game

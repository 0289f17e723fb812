/*
 * Drives an inventory against the test backend and compares three things: the count the player
 * sees, the amount the backend stores, and the transactions still cached on the device. Changes
 * enter through Change, wait in localData and reach the backend on Sync, while Spoil, StopBackend
 * and the transport's fields disturb the upload. Restart builds the local data and the inventory
 * anew over the same file handlers, so nothing held only in those two objects outlives it. Tests
 * begin with a grant of 10 and a login, hence the expected counts near 10.
 */
#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryLocalData.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryProvider.h"
#include "game/online/ZephraneModule/Feature/Inventory/ZephraneInventory.h"
#include "tests/online/ZephraneModule/BackendTestBed.h"

namespace game {
namespace {

using backend::Fault;

constexpr char kHint[] = "booster/openLetter";
// Compared with the whole request path in Spoil, so that logins and balance queries pass
// undisturbed.
constexpr char kUpdate[] = "/zephrane.protocol.functional.economy.v1.EconomyV1Service/UpdateUserBalance";

struct FixedClock final : IServerDateTimeProvider {
  DateTime UtcNow() override { return now; }
  DateTime LocalNow() override { return now; }
  Task<DateTime> GetServerDateTime(CancellationToken) override { return CompletedTask(now); }
  Task<bool> Sync(CancellationToken) override { return CompletedTask(true); }
  void SetServerTime(DateTime) override {}
  // Stands still unless a test moves it, so changes made in a row share one second. Here
  // ToUnixTimestamp turns seconds into a DateTime; the call in Change goes the other way.
  DateTime now = TimestampHelper::ToUnixTimestamp(int64_t{1'800'000'000});
};

class InventoryTest : public BackendTestBed {
 protected:
  struct User final : IUserIdProvider {
    std::string UserId() const override { return ZephraneClientAPI::UserId(); }
  };

  // The grant comes before the login so that the balance which the login brings already holds the
  // 10.
  InventoryTest() {
    Grant(10);
    Login();
    Restart();
  }

  // The game ends, whatever it was doing, and is started again.
  void Restart() {
    localData.emplace(migrator, files);
    inventory = std::make_shared<ZephraneInventory>(player, *localData, clock, guard);
    Finish(inventory->InitializeAsync());
  }

  void Grant(int64_t amount) {
    backend->ChangeUser(ZephraneClientAPI::UserId(), [&](phrasewalk::backend::UserRecord& user) {
      (*user.mutable_amounts())[kHint] += amount;
      // The version moves with the amount, because an upload names the version it starts from and
      // one above it as the new one.
      user.set_balance_version(user.balance_version() + 1);
    });
  }
  int64_t AmountOnBackend() {
    int64_t amount = 0;
    backend->ChangeUser(ZephraneClientAPI::UserId(),
                        [&](phrasewalk::backend::UserRecord& user) { amount = (*user.mutable_amounts())[kHint]; });
    return amount;
  }

  bool Change(int amount) { return Change(std::vector{amount}); }
  // Makes one transaction of several lines. Each line starts from the count before the
  // transaction: with 10, {5, -1} gives 10 to 15 and 10 to 9, no running total. The second serves
  // as the id, so lines and transactions of one second share it.
  bool Change(const std::vector<int>& amounts) {
    std::vector<SeveralItem> lines;
    const int64_t now = TimestampHelper::ToUnixTimestamp(clock.LocalNow());
    const int count = inventory->GetCount(kHint);
    for (const int amount : amounts)
      lines.push_back({kHint, amount, now, std::to_string(now), "test", "test", count, count + amount});
    return inventory->MakeInventoryTransaction(std::move(lines));
  }
  // Waits for the task to end, which doesn't tell whether the upload got through.
  void Sync() { Finish(inventory->SyncCachedInventoryAsync("")); }

  // How the backend's answers to the next uploads get lost.
  void Spoil(std::vector<Fault> faults) {
    // The counter lives in the callback, and each upload takes one fault. With {TruncateAnswer,
    // None, TruncateAnswer} the first and third answers are damaged, and from the fourth on
    // nothing happens.
    backend->SetFaults([faults = std::move(faults), next = size_t{0}](const std::string& path) mutable {
      return path == kUpdate && next < faults.size() ? faults[next++] : Fault::None;
    });
  }

  // Declared in the order of their dependence: files takes user, migrator takes files. The
  // inventory comes last and is therefore released first, while its localData still exists.
  User user;
  EncryptedFilesHandler files{user};
  CachedFilesMigrator migrator{files};
  FixedClock clock;
  std::optional<InventoryLocalData> localData;
  std::shared_ptr<ZephraneInventory> inventory;
};

TEST_F(InventoryTest, WhatWasSpentOfflineIsTakenOnceAfterARestart) {
  EXPECT_EQ(inventory->GetCount(kHint), 10);
  StopBackend();
  EXPECT_TRUE(Change(-3));
  EXPECT_TRUE(Change(-3));
  Sync();
  EXPECT_EQ(inventory->GetCount(kHint), 4);

  // The backend still has 10 here, so the 4 after the restart is that balance with the cached -6
  // on top. Taking the 6 twice would end at -2.
  StartBackend();
  Login();
  Restart();
  EXPECT_EQ(inventory->GetCount(kHint), 4);
  Sync();
  EXPECT_EQ(inventory->GetCount(kHint), 4);
  EXPECT_EQ(AmountOnBackend(), 4);
  EXPECT_TRUE(localData->GetCachedTransactionsIds().empty());
}

TEST_F(InventoryTest, ASessionThatIsOverDelaysAnUploadOnly) {
  backend->EndSessions();
  EXPECT_TRUE(Change(-3));
  EXPECT_TRUE(guard.repeat.empty());
  Sync();
  EXPECT_FALSE(guard.repeat.empty());  // asked for a new login
  Login();
  Sync();
  EXPECT_EQ(inventory->GetCount(kHint), 7);
  EXPECT_EQ(AmountOnBackend(), 7);
}

// The upload was applied, and the game never heard of it.
TEST_F(InventoryTest, AnUploadWithoutAnAnswerCountsOnce) {
  // The lists of 20 outlast the attempts of one Sync, so the transaction stays cached and its
  // outcome unknown. The shorter ones run out in time; faults.size() < 20 tells the two groups
  // apart below.
  const std::vector<Fault> cases[] = {
      {Fault::LoseAnswer},
      {Fault::TruncateAnswer, Fault::None, Fault::TruncateAnswer},  // the second is refused for its version
      std::vector(20, Fault::TruncateAnswer),
      std::vector(20, Fault::LoseAnswer),
  };
  for (const std::vector<Fault>& faults : cases) {
    const int before = inventory->GetCount(kHint);
    // A new second gives this round an id of its own, 1800000001 in the first.
    clock.now += std::chrono::seconds(1);
    Change({5, -1});
    Spoil(faults);
    Sync();
    EXPECT_EQ(localData->GetCachedTransactionsIds().empty(), faults.size() < 20);
    EXPECT_EQ(inventory->GetCount(kHint), before + 4);
    EXPECT_EQ(AmountOnBackend(), before + 4);
    EXPECT_EQ(Finish(inventory->RefreshUserBalanceAsync()), faults.size() < 20) << "no balance counts while in doubt";
    EXPECT_EQ(inventory->GetCount(kHint), before + 4);
    StartBackend();
    Login();
    Restart();
    EXPECT_EQ(inventory->GetCount(kHint), before + 4);
    // A further change shows that the doubtful one was neither lost nor doubled: the first round
    // goes from 10 to 14 and then 13, where the second begins.
    EXPECT_TRUE(Change(-1));
    Sync();
    EXPECT_EQ(inventory->GetCount(kHint), before + 3);
    EXPECT_EQ(AmountOnBackend(), before + 3);
    EXPECT_FALSE(localData->BalanceBeforeUpload());
  }
}

// Otherwise what is bought next would never come.
TEST_F(InventoryTest, TheBalanceGoesOnAfterARefusedUpload) {
  // The player sees 9 after this, the backend has 10 and then 15 with the grant. The refreshed
  // balance less the cached 1 gives 14. A refusal leaves no doubt about the outcome, so the
  // refresh may succeed.
  Change(-1);
  transport->refused = "UpdateUserBalance";
  Sync();
  Grant(5);
  EXPECT_TRUE(Finish(inventory->RefreshUserBalanceAsync()));
  EXPECT_EQ(inventory->GetCount(kHint), 14);
}

TEST_F(InventoryTest, AnUploadThatArrivesTwiceCountsOnce) {
  Change(5);
  // Delivers the same request a second time; applied twice, it would give 20.
  transport->repeated = "UpdateUserBalance";
  Sync();
  EXPECT_EQ(inventory->GetCount(kHint), 15);
  EXPECT_EQ(AmountOnBackend(), 15);
  EXPECT_TRUE(localData->GetCachedTransactionsIds().empty());
}

TEST_F(InventoryTest, WhatIsSpentDuringAnUploadWaitsForTheNext) {
  Change(5);
  auto sync = inventory->SyncCachedInventoryAsync("");
  while (!transport->requests.back().url.ends_with("UpdateUserBalance")) Loop::Step();
  // Too late for the upload under way, which carries only the +5. The backend therefore stands at
  // 15 while the player sees 13, until the next Sync.
  EXPECT_TRUE(Change(-2));
  Sync();  // does nothing while the other runs
  Finish(std::move(sync));
  EXPECT_FALSE(inventory->IsProcessingSync());
  EXPECT_EQ(inventory->GetCount(kHint), 13);
  EXPECT_EQ(AmountOnBackend(), 15);
  Sync();
  EXPECT_EQ(AmountOnBackend(), 13);
}

TEST_F(InventoryTest, EqualChangesOfOneSecondAllCount) {
  // The first and third change are equal in every field, 10 to 9 with the same id. Dropping one as
  // a duplicate would miss the expected 10 - 1 + 1 - 1 - 1 - 1 = 7.
  for (const int change : {-1, 1, -1}) {
    Change(change);
    Sync();
  }
  Change(-1);
  Change(-1);
  Sync();
  EXPECT_EQ(inventory->GetCount(kHint), 7);
  EXPECT_EQ(AmountOnBackend(), 7);
}

TEST_F(InventoryTest, ACountNeverFallsBelowZero) {
  // A transaction is taken whole or not at all, judged by its sum: -6 and -6 ask for 12 of 10,
  // while a further 2 brings the sum to -10 and the count to 0. The possible case stands last
  // because it uses up the 10.
  struct Case {
    std::vector<int> amounts;
    bool isPossible;
  };
  // The order of the lines means nothing.
  for (const Case& change :
       {Case{{-11}, false}, Case{{-6, -6}, false}, Case{{5, -12}, false}, Case{{-6, -6, 2}, true}}) {
    EXPECT_EQ(Change(change.amounts), change.isPossible) << testing::PrintToString(change.amounts);
    EXPECT_EQ(inventory->GetCount(kHint), change.isPossible ? 0 : 10);
  }
  EXPECT_EQ(localData->GetCachedTransactionsIds().size(), 1u);
}

// Each upload also says, item by item, what the player sees; that itself must count for nothing.
TEST_F(InventoryTest, AGiftOfTheBackendCountsOnceWhileItIsReported) {
  Grant(2);
  // Collects the count at every announcement, so a passing 10 or 14 would show up next to the 12.
  std::set<int> counts;
  const auto updates = inventory->OnInventoryUpdated.Subscribe([&] { counts.insert(inventory->GetCount(kHint)); });
  Sync();
  EXPECT_THAT(counts, testing::ElementsAre(12));

  const auto request = LastSent<wire::economy::v1::UpdateUserBalanceRequest>("UpdateUserBalance");
  EXPECT_EQ(request.new_version(), request.source_version() + 1);
  EXPECT_EQ(request.operations_size(), static_cast<int>(inventory->CurrentItems().size()));
  const auto& line = request.operations(0);
  EXPECT_EQ(line.item_name(), kHint);
  EXPECT_EQ(line.previous_amount(), 10);
  EXPECT_EQ(line.delta_amount(), 2);
  EXPECT_EQ(line.updated_amount(), 12);
  EXPECT_EQ(request.operations(1).delta_amount(), 0);
}

TEST_F(InventoryTest, ChangesAreMadeInLocalTimeAndSentInUtc) {
  const char* const zone = std::getenv("TZ");
  const std::string before = zone ? zone : "";
  // In this notation the sign is reversed: UTC-2 lies two hours ahead. The fixed second is taken
  // as local time and sent 7200 lower, while the id keeps the local second.
  setenv("TZ", "UTC-2", 1);
  tzset();
  Change(-1);
  Sync();
  const auto request = LastSent<wire::economy::v1::UpdateUserBalanceRequest>("UpdateUserBalance");
  EXPECT_EQ(request.operations(0).performed_at().seconds(), 1'800'000'000 - 2 * 3600);
  EXPECT_EQ(request.operations(0).transaction_id(), "1800000000");
  zone ? setenv("TZ", before.c_str(), 1) : unsetenv("TZ");
  tzset();
}

TEST_F(InventoryTest, TellsWhenItIsReady) {
  std::vector<std::string> events;
  inventory = std::make_shared<ZephraneInventory>(player, *localData, clock, guard);
  const auto ready = inventory->OnInventoryInitialized.Subscribe(
      [&] { events.push_back(inventory->IsInitialized() ? "late" : "initialized"); });
  const auto loaded = inventory->OnBalanceLoaded.Subscribe([&] { events.push_back("loaded"); });
  // Without the balance from the login, the 10 has to be fetched. The second InitializeAsync must
  // raise neither event again, and "late" would mean that the flag was set before the listeners
  // heard.
  player.includes.clear_user_balance();
  Finish(inventory->InitializeAsync());
  Finish(inventory->InitializeAsync());
  EXPECT_THAT(events, testing::ElementsAre("loaded", "initialized"));
  EXPECT_EQ(inventory->GetCount(kHint), 10);
  EXPECT_EQ(inventory->GetItemById("unknown").RemainingUses, 0);
}

TEST_F(InventoryTest, TheProviderHandsItOutOnceItIsChosen) {
  inventory = std::make_shared<ZephraneInventory>(player, *localData, clock, guard);
  const auto provider = std::make_shared<InventoryProvider>(std::vector<IInventory*>{inventory.get()});
  int changes = 0;
  const auto changed = provider->CurrentInventoryChanged.Subscribe([&] { ++changes; });
  auto ready = provider->GetCurrentInventoryInitializedAsync({});
  CancellationTokenSource impatient;
  auto cancelled = provider->GetCurrentInventoryAsync(impatient.get_token());
  impatient.request_stop();
  EXPECT_EQ(Finish(std::move(cancelled)), nullptr);

  provider->SetCurrentInventory(InventoryType::Zephrane);
  // Being chosen isn't enough: the step gives the waiting task a chance to finish too early,
  // before the inventory is initialized.
  Loop::Step();
  EXPECT_FALSE(ready.IsFinished());
  Finish(inventory->InitializeAsync());
  EXPECT_EQ(Finish(std::move(ready)), inventory.get());

  // This value leaves the choice as it is and announces nothing. The next type has no inventory in
  // the provider's list, so the choice becomes nullptr, which is the second change.
  provider->SetCurrentInventory(static_cast<InventoryType>(5));
  EXPECT_EQ(provider->CurrentInventory(), inventory.get());
  provider->SetCurrentInventory(InventoryType::PlayFab);
  EXPECT_EQ(provider->CurrentInventory(), nullptr);
  EXPECT_EQ(changes, 2);
}

}  // namespace
}  // namespace game

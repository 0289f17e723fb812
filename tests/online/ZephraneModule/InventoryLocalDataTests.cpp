/*
 * Checks what the inventory keeps on disk: transactions that wait for their upload, the note of an
 * upload under way, and single items. A restart is played by building another InventoryLocalData
 * over the same folder, so what it knows must come from the files. Some tests write files
 * themselves through the same encrypted handler, to set up states that a broken-off run or damage
 * would leave behind. The last test needs no files and adds transactions together.
 */
#include <gmock/gmock.h>

#include <filesystem>

#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "game/online/ZephraneModule/Feature/Inventory/InventoryLocalData.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

using engine::Files;
using testing::ElementsAre;

struct User final : IUserIdProvider {
  std::string UserId() const override { return "42"; }
};

SeveralItem Line(const std::string& itemId, int amount) { return {itemId, amount, 100, "100", "shop", "reward", 1, 2}; }

class InventoryLocalDataTest : public testing::Test {
 protected:
  InventoryLocalDataTest() { Files::SetDataFolder(folder); }

  InventoryLocalData Start() { return {migrator, files}; }
  std::vector<std::string> KeptFiles() const { return Files::List(folder + "/inventory"); }

  // The order of these members matters: the handler is built from the user and the migrator from
  // the handler, and they are destroyed in reverse.
  const engine::TestFolder folder;
  engine::LogCapture log;
  User user;
  EncryptedFilesHandler files{user};
  CachedFilesMigrator migrator{files};
};

TEST_F(InventoryLocalDataTest, TransactionsOfOneSecondOutliveARestartInTheirOrder) {
  {
    InventoryLocalData data = Start();
    EXPECT_THAT(data.GetCachedTransactionsIds(), ElementsAre());
    // Three transactions share the id "100". A taken id gets a zero appended until it is free, so
    // they are kept as "100", "1000" and "10000".
    for (int amount = 1; amount <= 3; ++amount) data.AddTransactionToCache({"100", 100, {Line("coins", amount)}});
    data.AddTransactionToCache({"101", 101, {Line("coins", 4), Line("hint", -1)}});
    // Takes away the second of the three, with amount 2. Removing an unknown id does nothing.
    data.RemoveTransactionFromCache("1000");
    data.RemoveTransactionFromCache("none");
  }
  InventoryLocalData data = Start();
  EXPECT_THAT(data.GetCachedTransactionsIds(), ElementsAre("100", "10000", "101"));
  std::vector<int> amounts;
  for (const SeveralItem* const line : data.GetAllCachedInventoryItems()) amounts.push_back(line->amount);
  EXPECT_THAT(amounts, ElementsAre(1, 3, 4, -1));
  const SeveralItem& line = data.GetCachedTransaction("10000")->items[0];
  EXPECT_EQ(engine::Json::Write(line), engine::Json::Write(Line("coins", 3)));
  // The longer id names the cached transaction only; the line inside still carries the id it came
  // with.
  EXPECT_EQ(line.transactionId, "100");
}

TEST_F(InventoryLocalDataTest, AnUploadStaysInDoubtUntilItsAnswer) {
  // This object is gone at the end of the statement, so the balance found below was read from
  // disk.
  Start().BeginUpload({Line("coins", 5)});
  {
    InventoryLocalData data = Start();
    ASSERT_TRUE(data.BalanceBeforeUpload());
    EXPECT_EQ(data.BalanceBeforeUpload()->at(0).amount, 5);
    data.AddTransactionToCache({"100", 100, {Line("coins", 1)}});
    data.AddTransactionToCache({"101", 101, {Line("coins", 2)}});
    // An upload is already in doubt, so beginning another must not replace the balance noted
    // first: it still has one line, not none.
    data.BeginUpload({});
    EXPECT_EQ(data.BalanceBeforeUpload()->size(), 1u);
    // Ending the upload removes the transactions it covered and the note itself. "101" came later
    // and stays for the next upload.
    data.EndUpload({"100"});
    EXPECT_THAT(data.GetCachedTransactionsIds(), ElementsAre("101"));
  }
  EXPECT_FALSE(Start().BalanceBeforeUpload());

  // The last run ended between the answer and the removal.
  files.WriteEncryptedFile("inventoryUpload", folder + "/inventoryUpload", R"({"balance":[],"transactionIds":["101"]})",
                           PasswordType::DeviceIdBased);
  // The note names "101" as already uploaded, so the start finishes the removal instead of
  // offering the transaction for a second upload. The note is then gone as well.
  EXPECT_THAT(Start().GetCachedTransactionsIds(), ElementsAre());
  EXPECT_FALSE(Start().BalanceBeforeUpload());
}

// What can't be understood must not stop the start; only what is worth nothing is deleted.
TEST_F(InventoryLocalDataTest, StartsWhateverTheFilesHold) {
  const std::string inventory = folder + "/inventory/";
  Start().AddTransactionToCache({"100", 100, {Line("coins", 5)}});
  // Five bad or odd neighbours for one good transaction: an empty text, broken JSON, an entry
  // under the other password type with most fields absent, a file that was never encrypted, and a
  // link to itself.
  files.WriteEncryptedFile("101", inventory + "101", "", PasswordType::DeviceIdBased);
  files.WriteEncryptedFile("102", inventory + "102", "[no transaction", PasswordType::DeviceIdBased);
  files.WriteEncryptedFile("103", inventory + "103", R"({"items":[{"itemId":"old"}]})",
                           PasswordType::ServerUserIdBased);
  Files::Write(inventory + "104.actk", "damaged");
  std::filesystem::create_symlink("105.actk", inventory + "105.actk");  // can't be read

  // "103" is still accepted, in spite of its password type and its missing fields.
  EXPECT_THAT(Start().GetCachedTransactionsIds(), ElementsAre("100", "103"));
  EXPECT_THAT(KeptFiles(), ElementsAre("100.actk", "103.actk"));
  // The link can't be read, which says nothing about its worth, so it must stay. It is checked
  // separately because the list of files does not show it.
  EXPECT_TRUE(std::filesystem::is_symlink(inventory + "105.actk"));
  EXPECT_TRUE(log.Has("Cached data for 101 either failed to read or empty"));
}

TEST_F(InventoryLocalDataTest, KeepsSingleItemsByTheLastPartOfTheirId) {
  // Created before the items are saved by other objects, yet it finds them, so single items are
  // not just remembered from the start.
  const InventoryLocalData data = Start();
  InventoryLocalData(migrator, files).SaveItemToCache(Line("boosters/hint", 1));
  InventoryLocalData(migrator, files).SaveItemToCache(Line("gifts/hint", 2));
  // Both ids end in "hint" and share one place, so the later amount, 2, has replaced the 1.
  EXPECT_EQ(data.GetItemFromCache("boosters/hint").amount, 2);
  try {
    data.GetItemFromCache("boosters/none");
    FAIL();
  } catch (const std::exception& exception) {
    EXPECT_STREQ(exception.what(), "#Inventory#: item none not found in cache");
  }
}

TEST(InventoryTransactions, JoinIntoWhatChangesInTheEnd) {
  const InventoryTransactionDto spent{"1", 20, {Line("coins", 3), Line("hint", 1), Line("coins", -3)}};
  const InventoryTransactionDto won{"2", 10, {Line("hint", 2), Line("frame", 1)}};
  // Coins come to 3 - 3 = 0 and drop out, hints to 1 + 2 = 3, and the frame stays. The sum bears
  // the earlier date, 10 rather than 20.
  const InventoryTransactionDto sum = spent + won;
  EXPECT_EQ(sum.creationDate, 10);
  ASSERT_EQ(sum.items.size(), 2u);
  EXPECT_EQ(sum.items[0].itemId, "hint");
  EXPECT_EQ(sum.items[0].amount, 3);
  EXPECT_EQ(sum.items[1].itemId, "frame");
  // With nothing to join, lines stay as they are.
  EXPECT_EQ((spent + InventoryTransactionDto()).items.size(), 3u);
}

}  // namespace
}  // namespace game

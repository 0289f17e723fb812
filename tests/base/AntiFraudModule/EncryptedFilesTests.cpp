#include <filesystem>

#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "game/base/AntiFraudModule/Feature/CachedFilesMigrator.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

using engine::Files;
constexpr PasswordType kDevice = PasswordType::DeviceIdBased, kUser = PasswordType::ServerUserIdBased;

struct User final : IUserIdProvider {
  std::string UserId() const override { return id; }
  std::string id = "42";
};

class EncryptedFiles : public testing::Test {
 protected:
  EncryptedFiles() { Files::SetDataFolder(folder); }

  const engine::TestFolder folder;
  engine::LogCapture log;
  User user;
  EncryptedFilesHandler handler{user};
  CachedFilesMigrator migrator{handler};
};

TEST_F(EncryptedFiles, AreReadWithTheirOwnPasswordOnly) {
  const std::string path = folder + "/record";
  handler.WriteEncryptedFile("record", path, "Grüße", kDevice);
  EXPECT_EQ(handler.ReadEncryptedFile("record.actk", path + ".actk", kDevice), "Grüße");
  EXPECT_TRUE(handler.IsFileExistsAndValid("record", path, kDevice));
  EXPECT_FALSE(handler.IsFileExistsAndValid("record", path, kUser));
  EXPECT_FALSE(handler.IsFileExistsAndValid("record", folder + "/none", kDevice));
  EXPECT_EQ(handler.ReadEncryptedFile("none", folder + "/none", kDevice), "");
  EXPECT_TRUE(log.Lines().empty());

  EXPECT_EQ(handler.ReadEncryptedFileBytes("record", path, kUser), std::nullopt);
  EXPECT_EQ(handler.ReadEncryptedFile("other", path, kDevice), "");
  EXPECT_EQ(log.Lines().size(), 2u);
}

TEST_F(EncryptedFiles, ADamagedOneIsReportedOnceAndReadAsAbsent) {
  Files::Write(folder + "/record.actk", "something else");
  EXPECT_EQ(handler.ReadEncryptedFile("record", folder + "/record", kDevice), "");
  EXPECT_EQ(handler.ReadEncryptedFile("record", folder + "/record", kDevice), "");
  EXPECT_EQ(log.Lines().size(), 1u);
}

TEST_F(EncryptedFiles, OnlyUselessOnesAreDeleted) {
  const auto exists = [this](const std::string& name) { return Files::Exists(folder + "/" + name + ".actk"); };
  const auto remove = [this](const std::string& name) {
    handler.DeleteUselessFile(name, folder + "/" + name, kDevice);
  };
  handler.WriteEncryptedFile("fine", folder + "/fine", "text", kDevice);
  handler.WriteEncryptedFile("empty", folder + "/empty", "", kDevice);
  handler.WriteEncryptedFile("foreign", folder + "/foreign", "text", kUser);
  for (const char* const name : {"fine", "empty", "foreign", "none"}) remove(name);
  EXPECT_TRUE(exists("fine"));
  EXPECT_FALSE(exists("empty"));
  EXPECT_FALSE(exists("foreign"));

  // A link that leads to itself can't be read, whoever asks.
  std::filesystem::create_symlink("unreadable.actk", folder + "/unreadable.actk");
  remove("unreadable");
  EXPECT_TRUE(std::filesystem::is_symlink(folder + "/unreadable.actk"));
}

TEST_F(EncryptedFiles, TheUsersPasswordFollowsTheLogin) {
  handler.WriteEncryptedFile("a", folder + "/a", "text", kUser);
  user.id = "43";
  EXPECT_EQ(handler.ReadEncryptedFile("a", folder + "/a", kUser), "");
  user.id = "42";
  EXPECT_EQ(handler.ReadEncryptedFile("a", folder + "/a", kUser), "text");
}

TEST_F(EncryptedFiles, GetANewPasswordByteForByte) {
  const std::string path = folder + "/id", bytes("\0\xff\n\0", 4);
  handler.WriteEncryptedFileBytes("id", path, bytes, kUser);
  EXPECT_TRUE(migrator.MigrateFileToNewPassword("id", path, kUser, kDevice));
  EXPECT_EQ(handler.ReadEncryptedFileBytes("id", path, kDevice), bytes);
  EXPECT_FALSE(migrator.MigrateFileToNewPassword("id", path, kUser, kDevice));

  handler.WriteEncryptedFileBytes("empty", folder + "/empty", "", kUser);
  EXPECT_FALSE(migrator.MigrateFileToNewPassword("empty", folder + "/empty", kUser, kDevice));
  EXPECT_FALSE(Files::Exists(folder + "/empty.actk"));

  handler.WriteEncryptedFileBytes("x.json", folder + "/x.json", "{}", kUser);
  EXPECT_FALSE(migrator.MigrateFileToNewPassword("x.json", folder + "/x.json", kUser, kDevice));
  EXPECT_TRUE(handler.IsFileExistsAndValid("x.json", folder + "/x.json", kUser));
}

TEST_F(EncryptedFiles, ReplacePlainOnes) {
  Files::Write(folder + "/cache/segments.json", "{}");
  Files::Write(folder + "/cache/levels", "levels");
  Files::Write(folder + "/cache/notes.txt", "notes");
  EXPECT_TRUE(migrator.CheckIfMigrationNeeded(folder + "/cache/segments.json"));
  EXPECT_TRUE(migrator.CheckIfMigrationNeeded(folder + "/cache/levels"));
  EXPECT_FALSE(migrator.CheckIfMigrationNeeded(folder + "/cache/notes.txt"));
  EXPECT_FALSE(migrator.CheckIfMigrationNeeded(folder + "/cache/none"));
  EXPECT_TRUE(migrator.GetDataToMigrate(folder + "/none").empty());

  migrator.MigrateFromOldFilesToEncrypted(folder + "/cache");
  EXPECT_EQ(Files::List(folder + "/cache"), (std::vector<std::string>{"levels.actk", "notes.txt", "segments.actk"}));
  EXPECT_EQ(handler.ReadEncryptedFile("segments", folder + "/cache/segments", kDevice), "{}");
}

// Where the new file can't be written, the old one must still be there.
TEST_F(EncryptedFiles, MigrationSurvivesAFailedWrite) {
  Files::Write(folder + "/cache/segments.json", "{}");
  std::filesystem::create_directories(folder + "/cache/segments.actk/full");
  migrator.MigrateFromOldFilesToEncrypted(folder + "/cache");
  EXPECT_EQ(Files::Read(folder + "/cache/segments.json"), "{}");
  EXPECT_TRUE(log.Has("occured while writing file"));

  struct FullDisk final : IEncryptedFilesHandler {
    explicit FullDisk(IEncryptedFilesHandler& disk) : disk(disk) {}
    bool WriteEncryptedFile(const std::string&, const std::string&, const std::string&, PasswordType) override {
      return false;
    }
    bool WriteEncryptedFileBytes(const std::string&, const std::string&, const std::string&, PasswordType) override {
      return false;
    }
    std::string ReadEncryptedFile(const std::string& name, const std::string& path, PasswordType type) override {
      return disk.ReadEncryptedFile(name, path, type);
    }
    bool IsFileExistsAndValid(const std::string& name, const std::string& path, PasswordType type) override {
      return disk.IsFileExistsAndValid(name, path, type);
    }
    std::optional<std::string> ReadEncryptedFileBytes(const std::string& name, const std::string& path,
                                                      PasswordType type) override {
      return disk.ReadEncryptedFileBytes(name, path, type);
    }
    void DeleteUselessFile(const std::string&, const std::string&, PasswordType) override {}
    IEncryptedFilesHandler& disk;
  } fullDisk(handler);
  handler.WriteEncryptedFile("id", folder + "/id", "coins", kUser);
  EXPECT_FALSE(CachedFilesMigrator(fullDisk).MigrateFileToNewPassword("id", folder + "/id", kUser, kDevice));
  EXPECT_EQ(handler.ReadEncryptedFile("id", folder + "/id", kUser), "coins");
}

}  // namespace
}  // namespace game

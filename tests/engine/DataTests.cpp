/*
 * Checks the storage side of the engine, from text and byte conversions up to files, protected
 * files and preferences. FilesTest points the data folder at a test folder, and tests switch it to
 * another folder and back so that preferences are read from disk again instead of from memory.
 * Damage is made by hand, by cutting or flipping bytes, and the last test kills a saving process
 * at random moments. What is checked is that a reader finds either whole content or a clear
 * failure.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>
#include <zlib.h>

#include <filesystem>
#include <thread>

#include "engine/core/Loop.h"
#include "engine/data/Base64.h"
#include "engine/data/Files.h"
#include "engine/data/Guid.h"
#include "engine/data/Gzip.h"
#include "engine/data/Log.h"
#include "engine/data/Prefs.h"
#include "engine/data/ProtectedFile.h"
#include "engine/data/Random.h"
#include "engine/data/Unicode.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

TEST(Logs, OnlyExceptionsPassWhenSoSet) {
  LogCapture log;
  // Without arguments the text is taken literally, so braces in it do no harm.
  Log::Info("as it is: {}");
  Log::Warning("{} of {}", 1, "two");
  Log::Allow({});
  Log::Error("lost");
  Log::Exception(std::runtime_error("kept"));
  // The filter is global and would otherwise silence later tests in this process.
  Log::AllowAll();
  EXPECT_EQ(log.Lines(), (std::vector<std::string>{"info: as it is: {}", "warning: 1 of two", "exception: kept"}));
}

TEST(Randoms, StayInTheirRangeAndRepeatWithTheSeed) {
  const auto draw = [] {
    Random::Seed(7);
    std::vector<int> numbers;
    // The upper bound is exclusive: -1, 0 and 1 can come, 2 cannot. With 300 draws each of them
    // turns up.
    for (int i = 0; i < 300; ++i) numbers.push_back(Random::Int(-1, 2));
    return numbers;
  };
  const std::vector<int> numbers = draw();
  EXPECT_EQ(std::set<int>(numbers.begin(), numbers.end()), (std::set<int>{-1, 0, 1}));
  EXPECT_EQ(draw(), numbers);
  // An empty range yields its lower bound.
  EXPECT_EQ(Random::Int(0, 0), 0);
}

TEST(Unicode, ConvertsBothWaysAndReplacesWhatIsNoText) {
  EXPECT_EQ(ToUtf16("Її ğ😀"), u"Її ğ😀");
  EXPECT_EQ(ToUtf8(u"Її ğ😀"), "Її ğ😀");
  // 0xFF cannot occur in UTF-8, and below, 0xD83D is the first half of a surrogate pair without
  // its second; each becomes one replacement character.
  EXPECT_EQ(ToUtf16("a\xFF"), u"a\uFFFD");
  EXPECT_EQ(ToUtf8(std::u16string(1, char16_t(0xD83D))), "\uFFFD");
}

// Packs the text as one gzip member in a single deflate call, so the buffer must hold the whole
// output from the start. The 32 extra bytes leave room for the gzip wrapper, which is larger than
// the one compressBound reckons with.
std::string Zip(const std::string& text) {
  std::string zipped(compressBound(text.size()) + 32, 0);
  z_stream stream{};
  // Adding 16 to the window bits makes zlib write a gzip header and trailer instead of its own.
  deflateInit2(&stream, 9, Z_DEFLATED, MAX_WBITS + 16, 9, Z_DEFAULT_STRATEGY);
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
  stream.avail_in = text.size();
  stream.next_out = reinterpret_cast<Bytef*>(zipped.data());
  stream.avail_out = zipped.size();
  deflate(&stream, Z_FINISH);
  zipped.resize(stream.total_out);
  deflateEnd(&stream);
  return zipped;
}

TEST(Gzips, InflateWholeDataOnly) {
  std::string text;
  for (int i = 0; i < 30000; ++i) text += std::to_string(i);
  const std::string zipped = Zip(text);
  EXPECT_EQ(Gzip::Inflate(zipped, text.size()), text);
  // Two members in a row are valid gzip and come out as one text.
  EXPECT_EQ(Gzip::Inflate(zipped + Zip("more"), text.size() + 4), text + "more");
  // Nothing at all, bytes that are not gzip, and data that lacks only the last byte of its
  // trailer.
  for (const std::string& broken : {std::string(), std::string("[]"), zipped.substr(0, zipped.size() - 1)})
    EXPECT_THROW(Gzip::Inflate(broken, text.size()), std::runtime_error);
  // The second argument is a limit: one byte too few makes it throw instead of returning a
  // shortened text.
  EXPECT_THROW(Gzip::Inflate(zipped, text.size() - 1), std::runtime_error);
}

TEST(Base64s, Decode) {
  // The line break in the input is skipped. The expected text is split because "\xFFab" would be
  // read as one long hex escape, and its length is given because it begins with a zero byte.
  EXPECT_EQ(Base64::Decode("AP9h\nYg=="), std::string("\0\xFF"
                                                      "ab",
                                                      4));
  EXPECT_EQ(Base64::Decode("YWI"), "ab");
  EXPECT_EQ(Base64::Decode(""), "");
  // One character carries too few bits for a byte, a hyphen is outside the alphabet, and padding
  // may stand only at the end.
  for (const char* const broken : {"Y", "YW-I", "YW=I"}) EXPECT_THROW(Base64::Decode(broken), std::invalid_argument);
}

TEST(Guids, AreNewEachTimeAndOfTheUsualForm) {
  const std::string guid = Guid::New();
  EXPECT_THAT(guid, testing::MatchesRegex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}"));
  EXPECT_NE(Guid::New(), guid);
}

class FilesTest : public testing::Test {
 protected:
  FilesTest() { Files::SetDataFolder(folder); }
  // Runs while the folder still exists, since members are destroyed after the destructor's body.
  ~FilesTest() override { Loop::Shutdown(); }
  const TestFolder folder;
};

TEST_F(FilesTest, AreWrittenListedAndDeleted) {
  EXPECT_EQ(Files::Read(folder + "/none"), std::nullopt);
  // Creates the missing folder on the way; the zero byte and the line break must come back
  // unchanged.
  Files::Write(folder + "/deep/b", std::string("\0\n", 2));
  Files::Write(folder + "/deep/a", "");
  std::filesystem::create_directory(folder + "/deep/c");
  EXPECT_EQ(Files::Read(folder + "/deep/b"), std::string("\0\n", 2));
  // Sorted by name, not by time of writing, and without the subfolder c.
  EXPECT_EQ(Files::List(folder + "/deep"), (std::vector<std::string>{"a", "b"}));
  EXPECT_TRUE(Files::Delete(folder + "/deep/a"));
  EXPECT_FALSE(Files::Delete(folder + "/deep/a"));
  Files::DeleteTree(folder + "/deep");
  EXPECT_TRUE(Files::List(folder + "/deep").empty());
  // A missing file is an empty optional, but a path that exists and cannot be read as a file
  // throws.
  EXPECT_THROW(Files::Read(folder), std::system_error);
}

TEST_F(FilesTest, ManyWritersOfOneFileLeaveOneOfTheirTexts) {
  const std::string path = folder + "/shared";
  {
    std::vector<std::jthread> writers;
    for (char text = 'a'; text < 'e'; ++text)
      writers.emplace_back([&path, text] {
        // Each letter has its own length, 1000 for a up to 4000 for d, so a mixture or a leftover
        // tail of a longer text would show.
        for (int i = 0; i < 25; ++i) Files::Write(path, std::string(1000 * (text - 'a' + 1), text));
      });
  }
  // The writers have joined at the end of the block above, so nothing changes the file any more.
  const std::string text = Files::Read(path).value();
  EXPECT_EQ(text, std::string(1000 * (text[0] - 'a' + 1), text[0]));
  // The text itself is the only entry: no writer left a temporary file behind.
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 1);
}

TEST_F(FilesTest, ProtectedOnesOpenWithTheirPasswordAlone) {
  const std::string path = folder + "/record";
  EXPECT_EQ(ProtectedFile::Write(path, "Tiefe Wasser", "right"), "");
  EXPECT_EQ(Files::Read(path + ".actk")->find("Wasser"), std::string::npos);
  EXPECT_EQ(ProtectedFile::Read(path, "right").bytes, "Tiefe Wasser");
  EXPECT_EQ(ProtectedFile::Read(path, "wrong").error, "the password is wrong");
  // A wrong password must not count as damage: the file stays in place and still opens with the
  // right one.
  EXPECT_EQ(ProtectedFile::Read(path, "right").bytes, "Tiefe Wasser");
  // A missing file is no error; only its bytes are absent.
  EXPECT_EQ(ProtectedFile::Read(folder + "/none", "right").error, "");
  EXPECT_EQ(std::filesystem::status(folder + "/installation.key").permissions(),
            std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
  // The parent here is a file, so no folder can be made. Write reports this as text and does not
  // throw.
  EXPECT_NE(ProtectedFile::Write(path + ".actk/below", "", ""), "");
}

TEST_F(FilesTest, DamagedProtectedOnesAreSetAside) {
  LogCapture log;
  // The name already has its ending, and none is added a second time.
  const std::string path = folder + "/record.actk";
  ProtectedFile::Write(path, "text", "password");
  const std::string intact = Files::Read(path).value();
  std::string changed = intact;
  changed.back() ^= 1;
  // An empty file, one cut to 40 bytes, and one of full length with a single bit flipped at its
  // end.
  for (const std::string& damaged : {std::string(), intact.substr(0, 40), changed}) {
    Files::Write(path, damaged);
    const ProtectedFile::Content content = ProtectedFile::Read(path, "password");
    EXPECT_EQ(content.bytes, std::nullopt);
    EXPECT_EQ(content.error, "the file is damaged");
    EXPECT_FALSE(Files::Exists(path));
    EXPECT_EQ(Files::Read(path + ".damaged~"), damaged);
  }
  // The file that was set aside is still in the folder, so the list leaves out names that end in a
  // tilde.
  EXPECT_EQ(Files::List(folder), std::vector<std::string>{"installation.key"});
}

template <class T>
class PrefsTest : public FilesTest {};
using AllPrefs = testing::Types<Prefs, ObscuredPrefs>;
// Runs each PrefsTest once for the plain and once for the obscured preferences.
TYPED_TEST_SUITE(PrefsTest, AllPrefs);

TYPED_TEST(PrefsTest, OutlastTheGame) {
  // Asking for a value in another folder drops what is held in memory, so on the way back only
  // what was saved can be found. The fixture is a template here, hence this-> for its members.
  const auto restart = [this] {
    Files::SetDataFolder(this->folder + "/other");
    EXPECT_FALSE(TypeParam::Has("number"));
    Files::SetDataFolder(this->folder);
  };
  TypeParam::Set("number", 5);
  TypeParam::Set("text", "п'ять");
  // A frame saves pending changes. "lost" is set after it and never saved, so it does not survive
  // the restart.
  Loop::Step();
  TypeParam::Set("lost", 1);
  restart();
  EXPECT_EQ(TypeParam::GetInt("number"), 5);
  EXPECT_EQ(TypeParam::GetText("text"), "п'ять");
  // A number is not turned into text; the fallback is returned instead.
  EXPECT_EQ(TypeParam::GetText("number", "no text"), "no text");
  EXPECT_FALSE(TypeParam::Has("lost"));

  TypeParam::Delete("number");
  TypeParam::Save();
  restart();
  EXPECT_FALSE(TypeParam::Has("number"));
  TypeParam::DeleteAll();
  EXPECT_FALSE(TypeParam::Has("text"));
}

TYPED_TEST(PrefsTest, AreLostOnlyWithBothTheirFiles) {
  LogCapture log;
  Log::Allow({});  // as on a player's device
  const std::string end = std::is_same_v<TypeParam, Prefs> ? ".json" : ".actk";
  const std::string first = this->folder + "/preferences" + end, second = this->folder + "/preferences.copy" + end;
  // Saves both files afresh, removes the first byte of those named, and tells whether the number
  // survives a reload.
  const auto isKeptWithout = [&](const std::vector<std::string>& damaged) {
    TypeParam::Set("number", 5);
    TypeParam::Save();
    for (const std::string& path : damaged) Files::Write(path, Files::Read(path)->substr(1));
    Files::SetDataFolder(this->folder + "/other");
    TypeParam::Has("number");
    Files::SetDataFolder(this->folder);
    return TypeParam::Has("number");
  };
  EXPECT_TRUE(isKeptWithout({first}));
  EXPECT_TRUE(isKeptWithout({second}));
  EXPECT_FALSE(isKeptWithout({first, second}));
  EXPECT_TRUE(Files::Exists(first + ".damaged~"));
  // One for each damaged file in the three rounds, 1 + 1 + 2. They are logged as exceptions, as
  // nothing else passes the filter.
  EXPECT_EQ(log.Errors().size(), 4u);
  Log::AllowAll();
}

TEST_F(FilesTest, PreferencesWithOneWrongBitComeFromTheirCopy) {
  Prefs::Set("number", 5);
  Prefs::Save();
  const std::string path = folder + "/preferences.json";
  std::string text = Files::Read(path).value();
  // '5' is 0x35 and turns into '4', still a digit. The syntax does not reveal such damage, so the
  // content itself has to be checked.
  text[text.find('5')] ^= 1;
  Files::Write(path, text);
  Files::SetDataFolder(folder + "/other");
  Prefs::Has("number");
  Files::SetDataFolder(folder);
  EXPECT_EQ(Prefs::GetInt("number"), 5);
}

TEST_F(FilesTest, AProcessKilledWhileItSavesLeavesEachFileOldOrNew) {
  constexpr int kLength = 100'000;
  // Neighbouring rounds use different letters, so a file of one letter tells its round, and a
  // mixed or short one matches neither.
  const auto content = [](int round) { return std::string(kLength, static_cast<char>('a' + round % 20)); };
  for (int kill = 0; kill < 100; ++kill) {
    int pipes[2];
    ASSERT_EQ(pipe(pipes), 0);
    // The child saves without end and reports a round only when all its files are written; it
    // leaves this loop only by being killed or by _exit, which skips the parent's cleanup code.
    const pid_t saver = fork();
    if (saver == 0) {
      for (int round = 0;; ++round) {
        Files::Write(folder + "/plain", content(round));
        ProtectedFile::Write(folder + "/protected", content(round), "password");
        Prefs::Set("round", content(round));
        Prefs::Save();
        if (write(pipes[1], &round, sizeof round) < 0) _exit(1);
      }
    }
    int saved = 0;
    // Blocks until the first round is complete, so each file exists before the kill can come.
    ASSERT_EQ(read(pipes[0], &saved, sizeof saved), static_cast<ssize_t>(sizeof saved));
    // A random stretch of counting moves the kill to any point of a save; volatile keeps the
    // compiler from removing the empty loop. The :: below is needed because the loop variable
    // hides the function.
    for (volatile int wait = Random::Int(0, 1'000'000); wait > 0;) wait = wait - 1;
    ::kill(saver, SIGKILL);
    waitpid(saver, nullptr, 0);
    // The parent's own writing end must be closed as well, or the reads below would wait for ever
    // instead of meeting the end of the pipe.
    close(pipes[1]);
    // Empties the pipe to learn the last round that was reported as complete.
    for (int round; read(pipes[0], &round, sizeof round) > 0;) saved = round;
    close(pipes[0]);

    Files::SetDataFolder(folder + "/other");
    // Makes the parent forget the preferences of the round before, so they are read from what the
    // killed child left.
    Prefs::Has("round");
    Files::SetDataFolder(folder);
    // If round 6 was the last reported, the kill fell in round 7, and each file may hold 6 or 7 on
    // its own, but no mixture. The value() calls also fail the test if a file is missing or
    // damaged.
    for (const std::string& found :
         {Files::Read(folder + "/plain").value(), ProtectedFile::Read(folder + "/protected", "password").bytes.value(),
          Prefs::GetText("round")})
      ASSERT_TRUE(found == content(saved) || found == content(saved + 1)) << "after " << kill << " kills";
  }
}

}  // namespace
}  // namespace engine

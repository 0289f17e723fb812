#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <thread>

#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/data/Random.h"
#include "engine/data/Unicode.h"

namespace engine {
namespace {

TEST(Logs, OnlyExceptionsPassWhenSoSet) {
  LogCapture log;
  Log::Info("as it is: {}");
  Log::Warning("{} of {}", 1, "two");
  Log::SetExceptionsOnly(true);
  Log::Error("lost");
  Log::Exception(std::runtime_error("kept"));
  Log::SetExceptionsOnly(false);
  EXPECT_EQ(log.Lines(), (std::vector<std::string>{"info: as it is: {}", "warning: 1 of two", "exception: kept"}));
}

TEST(Randoms, StayInTheirRangeAndRepeatWithTheSeed) {
  const auto draw = [] {
    Random::Seed(7);
    std::vector<int> numbers;
    for (int i = 0; i < 300; ++i) numbers.push_back(Random::Int(-1, 2));
    return numbers;
  };
  const std::vector<int> numbers = draw();
  EXPECT_EQ(std::set<int>(numbers.begin(), numbers.end()), (std::set<int>{-1, 0, 1}));
  EXPECT_EQ(draw(), numbers);
  EXPECT_EQ(Random::Int(0, 0), 0);
}

TEST(Unicode, ConvertsBothWaysAndReplacesWhatIsNoText) {
  EXPECT_EQ(ToUtf16("Її ğ😀"), u"Її ğ😀");
  EXPECT_EQ(ToUtf8(u"Її ğ😀"), "Її ğ😀");
  EXPECT_EQ(ToUtf16("a\xFF"), u"a\uFFFD");
  EXPECT_EQ(ToUtf8(std::u16string(1, char16_t(0xD83D))), "\uFFFD");
}

class FilesTest : public testing::Test {
 protected:
  FilesTest() { std::filesystem::create_directories(folder); }
  ~FilesTest() override { std::filesystem::remove_all(folder); }
  const std::string folder = std::filesystem::temp_directory_path() / ("phrasewalk-" + std::to_string(getpid()));
};

TEST_F(FilesTest, AreWrittenListedAndDeleted) {
  EXPECT_EQ(Files::Read(folder + "/none"), std::nullopt);
  Files::Write(folder + "/deep/b", std::string("\0\n", 2));
  Files::Write(folder + "/deep/a", "");
  std::filesystem::create_directory(folder + "/deep/c");
  EXPECT_EQ(Files::Read(folder + "/deep/b"), std::string("\0\n", 2));
  EXPECT_EQ(Files::List(folder + "/deep"), (std::vector<std::string>{"a", "b"}));
  EXPECT_TRUE(Files::Delete(folder + "/deep/a"));
  EXPECT_FALSE(Files::Delete(folder + "/deep/a"));
  Files::DeleteTree(folder + "/deep");
  EXPECT_TRUE(Files::List(folder + "/deep").empty());
  EXPECT_THROW(Files::Read(folder), std::system_error);
}

TEST_F(FilesTest, ManyWritersOfOneFileLeaveOneOfTheirTexts) {
  const std::string path = folder + "/shared";
  {
    std::vector<std::jthread> writers;
    for (char text = 'a'; text < 'e'; ++text)
      writers.emplace_back([&path, text] {
        for (int i = 0; i < 25; ++i) Files::Write(path, std::string(1000 * (text - 'a' + 1), text));
      });
  }
  const std::string text = Files::Read(path).value();
  EXPECT_EQ(text, std::string(1000 * (text[0] - 'a' + 1), text[0]));
  EXPECT_EQ(std::distance(std::filesystem::directory_iterator(folder), {}), 1);
}

}  // namespace
}  // namespace engine

/*
 * Checks how records are written to JSON, read back, filled and copied by way of the one Describe
 * that each record has. Describe names the fields in order, and the same list serves both
 * directions. Level holds one field of each supported kind, with defaults that mostly differ from
 * zero, so that the tests can tell a kept default from a value that was reset.
 */
#include <gtest/gtest.h>

#include "engine/data/Json.h"

namespace engine {
namespace {

// The gap before 7 shows that the number itself is written, not the position in the list.
enum class Mood { Calm, Wild = 7 };

struct Letter {
  std::u16string sign;
  int count = 3;

  bool operator==(const Letter&) const = default;
  template <class Fields>
  void Describe(Fields& fields) {
    fields("Sign", sign)("count", count);
  }
};

struct Level {
  int64_t id = 1;
  bool open = true;
  float share = 0.1f;
  double exact = 0;
  Mood mood = Mood::Calm;
  std::string name = "new";
  std::optional<std::string> note;
  std::vector<Letter> letters;
  std::map<std::string, int> counts;
  std::map<Mood, bool> moods;
  std::shared_ptr<Letter> shared;
  Letter own;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("Id", id)("open", open)("share", share)("exact", exact)("mood", mood)("name", name)("note", note);
    fields("letters", letters)("counts", counts)("moods", moods)("shared", shared)("own", own);
    // Worked out from the letters when written; there is no field to read it into.
    fields.Derived("IsLong", letters.size() > 1);
  }
};

// Follows the order in Describe exactly, since the text is compared as a whole. It holds the
// smallest int64_t, a float that must come out as 0.1 and not with the digits of a double, and a
// control character that has to stay escaped.
constexpr char kFull[] =
    R"({"Id":-9223372036854775808,"open":false,"share":0.1,"exact":1e+300,"mood":7,"name":"\"\n\u0001ї","note":null,)"
    R"("letters":[{"Sign":"Ї","count":1},{"Sign":"","count":0}],"counts":{"a":1,"b":2},"moods":{"7":true},)"
    R"("shared":{"Sign":"x","count":2},"own":{"Sign":"","count":5},"IsLong":true})";

TEST(Jsons, ARecordIsWrittenInOrderAndReadBackWhole) {
  const auto level = Json::Read<Level>(kFull);
  EXPECT_EQ(level.id, std::numeric_limits<int64_t>::min());
  EXPECT_EQ(level.name, "\"\n\u0001ї");
  EXPECT_EQ(level.letters.at(0), (Letter{u"Ї", 1}));
  EXPECT_EQ(Json::Write(level), kFull);
}

TEST(Jsons, WhatIsMissingIsZeroInANewRecordAndStaysInAnExistingOne) {
  // Read starts from zero, not from the defaults in the struct: the count of the empty letter
  // becomes 0, not 3. A null does the same for a record or an enum, and an unknown key is skipped
  // with all it holds.
  const auto read = Json::Read<Level>(R"({"unknown":[{}],"letters":[{}],"own":null,"mood":null})");
  EXPECT_EQ(Json::Write(read), R"({"Id":0,"open":false,"share":0,"exact":0,"mood":0,"name":"","note":null,)"
                               R"("letters":[{"Sign":"","count":0}],"counts":{},"moods":{},"shared":null,)"
                               R"("own":{"Sign":"","count":0},"IsLong":false})");
  Level filled;
  // Fill keeps what the text doesn't mention, inside nested records too, and an element added to a
  // list begins with its defaults, so its count is 3.
  Json::Fill(filled, R"({"own":{"Sign":"a"},"letters":[{}]})");
  EXPECT_EQ(filled.name, "new");
  EXPECT_EQ(filled.own, (Letter{u"a", 3}));
  EXPECT_EQ(filled.letters.at(0).count, 3);
}

TEST(Jsons, KeysMatchInAnyCaseWhereAskedTheExactOneFirst) {
  EXPECT_EQ(Json::Read<Letter>(R"({"Count":4})").count, 0);
  EXPECT_EQ(Json::Read<Letter>(R"({"COUNT":4,"sign":"s"})", JsonKeys::AnyCase), (Letter{u"s", 4}));
  // With both spellings present the exact one wins, although it comes second.
  EXPECT_EQ(Json::Read<Letter>(R"({"COUNT":4,"count":5})", JsonKeys::AnyCase).count, 5);
}

TEST(Jsons, WhatDoesNotFitFailsAndNamesItsPlace) {
  // Fields that lead to the fault are named from the outside in, as in "own: count". The large
  // numbers are one above the greatest int and the greatest int64_t, so they must fail rather than
  // wrap around.
  const std::pair<const char*, const char*> cases[] = {
      {"", "parse error"},
      {"[]", "expected an object, found array"},
      {R"({"own":{"count":"4"}})", "own: count: expected a whole number, found string"},
      {R"({"own":{"count":2147483648}})", "own: count: 2147483648 is no whole number"},
      {R"({"own":{"count":0.5}})", "own: count: 0.5 is no whole number"},
      {R"({"Id":9223372036854775808})", "Id: 9223372036854775808 is no whole number"},
      {R"({"name":1})", "name: expected a text"},
      {R"({"letters":{}})", "letters: expected a list"},
      {R"({"moods":{"wild":true}})", "moods: the key \"wild\" is no whole number"},
  };
  for (const auto& [text, message] : cases) {
    try {
      Json::Read<Level>(text);
      ADD_FAILURE() << text;
    } catch (const JsonException& exception) {
      EXPECT_NE(std::string(exception.what()).find(message), std::string::npos) << exception.what();
    }
  }
  EXPECT_EQ(Json::Read<std::optional<Letter>>("null"), std::nullopt);
}

TEST(Records, ADeepCopySharesNothing) {
  Level level;
  level.shared = std::make_shared<Letter>();
  const Level copy = DeepCopy(level);
  // Changing the original shows whether the copy has a letter of its own; with a shared pointer it
  // would read 9 as well.
  level.shared->count = 9;
  EXPECT_EQ(copy.shared->count, 3);
}

}  // namespace
}  // namespace engine

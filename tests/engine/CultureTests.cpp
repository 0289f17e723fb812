/*
 * Checks the culture table: lookup by name, country and currency data, and the letter rules that
 * differ between languages. Get throws for an unknown name, while Find returns null.
 */
#include <gtest/gtest.h>

#include "engine/data/Culture.h"

namespace engine {
namespace {

TEST(Cultures, AreFoundInAnyCaseAndKnowTheirCountry) {
  const Culture& brazil = Culture::Get("PT-br");
  EXPECT_EQ(brazil.Name(), "pt-BR");
  EXPECT_EQ(brazil.Language(), "pt");
  EXPECT_EQ(brazil.Country(), "BR");
  EXPECT_EQ(brazil.CurrencyCode(), "BRL");
  EXPECT_EQ(brazil.CurrencySymbol(), "R$");
  EXPECT_EQ(brazil.DecimalSeparator(), ",");
  EXPECT_EQ(brazil.GroupSeparator(), ".");
  for (const char* name : {"de", "en", "es", "fr", "en-gb", "it", "pt", "tr", "uk"})
    EXPECT_NE(Culture::Find(name), nullptr) << name;
  EXPECT_EQ(Culture::Find("engb"), nullptr);
  EXPECT_THROW(Culture::Get("xx"), std::invalid_argument);
  // Portuguese without a country has no currency to show.
  EXPECT_EQ(Culture::Get("pt").CurrencySymbol(), "");
}

TEST(Cultures, ChangeTheCaseOfLettersTheirOwnWay) {
  const Culture& turkish = Culture::Get("tr");
  const Culture& ukrainian = Culture::Get("uk");
  // Turkish pairs i with İ and ı with I, so the same letter gives another capital than in English.
  EXPECT_EQ(turkish.ToUpper(u'i'), u'İ');
  EXPECT_EQ(turkish.ToLower(u'I'), u'ı');
  EXPECT_EQ(Culture::Get("en").ToUpper(u'i'), u'I');
  EXPECT_EQ(ukrainian.ToUpper(u'ї'), u'Ї');
  // The result is a single char16_t, so ß becomes the capital ẞ and not SS.
  EXPECT_EQ(Culture::Get("de").ToUpper(u'ß'), u'ẞ');
  EXPECT_EQ(turkish.ToUpper("ılık çay iç"), "ILIK ÇAY İÇ");
  EXPECT_EQ(ukrainian.ToLower("ҐАНОК"), "ґанок");
  EXPECT_EQ(Culture::Get("").ToUpper("en-gb"), "EN-GB");
}

TEST(Cultures, TellLettersAndCompareInAnyCase) {
  // Ranging over a literal includes its closing zero, which must not count as a letter.
  for (const char16_t letter : u"aÉğїß") EXPECT_EQ(Culture::IsLetter(letter), letter != 0);
  for (const char16_t other : u"1 '-’") EXPECT_FALSE(Culture::IsLetter(other));
  EXPECT_TRUE(Culture::EqualInAnyCase("Їжак", "їЖАК"));
  EXPECT_FALSE(Culture::EqualInAnyCase("Їжак", "їжа"));
}

}  // namespace
}  // namespace engine

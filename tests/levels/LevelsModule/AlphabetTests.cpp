/*
 * Checks the way from a language's alphabet to the signs on the screen: keyboard rows, upper and
 * lower case, phrases that fit a language, the codes an encryptor deals out and the images for
 * those codes. The fixture is both a GoogleTest fixture and a LevelsTestBed, so a test gets a
 * container of its own. Most checks go through the alphabet storage, which also supplies the
 * alphabet that the encryptors need.
 */
#include <set>

#include "engine/data/Culture.h"
#include "game/levels/AlphabetProviderModule/Infrastructure/IAlphabetStorage.h"
#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"
#include "game/levels/EncryptionModule/Infrastructure/IEncryptorFactory.h"
#include "game/levels/LevelsModule/Infrastructure/IAlphabetService.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {
namespace {

struct Alphabets : testing::Test, LevelsTestBed {
  // The base classes are constructed before this member, so the container is ready to resolve
  // from.
  IAlphabetStorage& storage = container.Resolve<IAlphabetStorage>();
};

TEST_F(Alphabets, EveryLanguageHasItsKeyboard) {
  std::map<std::string, std::vector<size_t>> rows;
  for (const AlphabetData& alphabet : storage.GetAllAlphabetsData()) {
    // The phrase is a single letter, yet the keyboard must hold the whole alphabet: the rows add
    // up to 26 keys for "en", 29 for "tr" and 33 for "uk".
    AlphabetLetters letters = container.Resolve<IAlphabetService>().CreateAlphabetLetters(
        std::u16string(1, alphabet.letters[0].lowercaseLetter), alphabet.languageCode, CipherType::Numbers);
    EXPECT_NO_THROW(AlphabetLettersWithDiacritics{letters}) << alphabet.languageCode;
    for (const auto& row : container.Resolve<IAlphabetService>().GetKeyboardLines(letters, alphabet.languageCode))
      rows[alphabet.languageCode].push_back(row.size());
  }
  EXPECT_EQ(rows, (std::map<std::string, std::vector<size_t>>{{"en", {10, 9, 7}},
                                                              {"en-gb", {10, 9, 7}},
                                                              {"de", {10, 9, 7}},
                                                              {"es", {10, 10, 7}},
                                                              {"fr", {10, 10, 6}},
                                                              {"it", {10, 9, 7}},
                                                              {"pt", {10, 9, 7}},
                                                              {"tr", {10, 11, 8}},
                                                              {"uk", {12, 11, 10}}}));
}

// Turkish has two letters i, each with a capital of its own; other languages have one, whatever the device speaks.
TEST_F(Alphabets, CaseGoesByTheLanguageOfTheLevel) {
  // The culture is set by a static call and put back in the last line. The checks in between are
  // EXPECT, which go on after a failure, so the line is still reached.
  engine::Culture::SetCurrent(engine::Culture::Get("tr-TR"));
  EXPECT_TRUE(storage.IsLetterInAlphabet("en", u'I'));
  EXPECT_FALSE(storage.IsLetterInAlphabet("en", u'\u0130'));
  EXPECT_EQ(storage.GetAlphabetDataByLanguageCode("en")->MainLetterOf(u'I'), u'i');
  EXPECT_EQ(storage.GetAlphabetDataByLanguageCode("tr")->MainLetterOf(u'I'), u'\u0131');
  EXPECT_EQ(storage.GetAlphabetDataByLanguageCode("tr")->MainLetterOf(u'\u0130'), u'i');
  engine::Culture::SetCurrent(engine::Culture::Get("en-US"));
}

TEST_F(Alphabets, APhraseBelongsToTheLanguagesOfAllItsLetters) {
  // Digits, spaces and punctuation don't count against a phrase, and letters with diacritics
  // belong to the language.
  EXPECT_TRUE(storage.IsPhraseInAlphabet("de", u"Grüße, 7 Äpfel!"));
  // One foreign letter is enough to refuse a phrase. An empty phrase and an unknown language give
  // false as well, not an exception.
  EXPECT_FALSE(storage.IsPhraseInAlphabet("uk", u"так ы"));
  EXPECT_FALSE(storage.IsPhraseInAlphabet("en", u""));
  EXPECT_FALSE(storage.IsPhraseInAlphabet("nl", u"a"));
}

TEST_F(Alphabets, EveryLetterOfAPhraseHasACodeWithoutGaps) {
  const AlphabetData& english = *storage.GetAlphabetDataByLanguageCode("en");
  auto& factory = container.Resolve<IEncryptorFactory>();
  // The same input is encrypted many times, so that codes which differ from call to call are tried
  // in many arrangements.
  for (int i = 0; i < 50; ++i) {
    const auto numbers = factory.CreateEncryptor(u"Eé, a bad bee", english, CipherType::Numbers);
    std::set<int> codes;
    for (const char16_t letter : std::u16string(u"eabd")) codes.insert(numbers->TryEncrypt(letter).value());
    // The phrase has four different letters once case and accents are set aside: e, a, b and d.
    // They share the codes 1 to 4, and x, which isn't in it, has none.
    EXPECT_EQ(codes, (std::set{1, 2, 3, 4}));
    EXPECT_EQ(numbers->TryEncrypt(u'É'), numbers->TryEncrypt(u'e'));
    EXPECT_EQ(numbers->TryEncrypt(u'x'), std::nullopt);

    // Code c shows letter c of the alphabet, which must not give the letter away.
    const auto letters = factory.CreateEncryptor(u"qwertyuiop", english, CipherType::Letters);
    for (int code = 0; code < 10; ++code)
      EXPECT_NE(letters->TryDecrypt(code), english.letters[code].lowercaseLetter) << code;
  }
}

TEST_F(Alphabets, EveryCodeHasASignOfItsOwn) {
  auto& images = container.Resolve<ICipherImageProvider>();
  // The numbers have no images, as the check for Numbers below shows, so they are not among these
  // types.
  for (int type = 1; type < 7; ++type) {
    std::set<std::vector<uint32_t>> signs;
    // 33 codes are enough for the longest alphabet, the Ukrainian one with 12 + 11 + 10 keys. Code
    // 33 is the first one outside.
    for (int code = 0; code < 33; ++code)
      signs.insert(images.Provide(static_cast<CipherType>(type), code)->At(48, 48)->data);
    // The set drops equal pixel data, so 33 entries mean that no two codes of a type look alike at
    // this size.
    EXPECT_EQ(signs.size(), 33u) << type;
  }
  EXPECT_THROW(images.Provide(CipherType::Letters, 33), std::out_of_range);
  EXPECT_THROW(images.Provide(CipherType::Numbers, 1), std::out_of_range);
  EXPECT_EQ(images.GetSampleCipherImage(CipherType::NoteMono, 3).size(), 3u);
}

}  // namespace
}  // namespace game

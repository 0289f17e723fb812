#include "game/levels/LevelsModule/Feature/Building/AlphabetService.h"

#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"

namespace game {

AlphabetLetters AlphabetService::CreateAlphabetLetters(std::u16string_view phrase, const std::string& languageCode,
                                                       CipherType cipherType) {
  const AlphabetData& alphabet = Alphabet(languageCode);
  const std::unique_ptr<IEncryptor> encryptor = _encryptorFactory.CreateEncryptor(phrase, alphabet, cipherType);
  AlphabetLetters letters;
  letters.reserve(alphabet.letters.size());
  for (const LetterAttributes& letter : alphabet.letters) {
    std::optional<CipherModel> cipher;
    if (const std::optional<int> code = encryptor->TryEncrypt(letter.lowercaseLetter))
      cipher = CipherModel{*code, cipherType};
    letters.emplace_back(letter.lowercaseLetter, letter.isVowel, letter.lowercaseDiacriticLetters, alphabet.cultureInfo,
                         cipher);
  }
  return letters;
}

void AlphabetService::UpdateLetterStates(AlphabetLetters& alphabetLetters) {
  for (AlphabetLetterModel& letter : alphabetLetters) {
    const auto opened =
        std::count_if(letter.phraseLetters.begin(), letter.phraseLetters.end(),
                      [](const PhraseLetterModel* slot) { return slot->state == PhraseLetterState::Opened; });
    if (opened == 0)
      letter.state = AlphabetLetterState::Active;
    else if (opened < static_cast<std::ptrdiff_t>(letter.phraseLetters.size()))
      letter.state = AlphabetLetterState::InProgress;
    else
      CompleteAlphabetLetter(letter);
  }
}

std::vector<std::vector<AlphabetLetterModel*>> AlphabetService::GetKeyboardLines(AlphabetLetters& alphabetLetters,
                                                                                 const std::string& languageCode) {
  std::vector<std::vector<AlphabetLetterModel*>> lines;
  auto next = alphabetLetters.begin();
  for (const int count : Alphabet(languageCode).keyboardLinesLetterCount) {
    std::vector<AlphabetLetterModel*>& line = lines.emplace_back();
    for (int i = 0; i < count && next != alphabetLetters.end(); ++i) line.push_back(&*next++);
  }
  return lines;
}

const AlphabetData& AlphabetService::Alphabet(const std::string& languageCode) {
  if (const AlphabetData* const alphabet = _alphabetStorage.GetAlphabetDataByLanguageCode(languageCode))
    return *alphabet;
  throw std::invalid_argument("There is no alphabet for the language " + languageCode + ".");
}

}  // namespace game

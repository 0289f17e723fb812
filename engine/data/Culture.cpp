#include "engine/data/Culture.h"

#include <unicode/locid.h>
#include <unicode/uchar.h>
#include <unicode/ucurr.h>
#include <unicode/unistr.h>
#include <unicode/unum.h>

#include <algorithm>
#include <atomic>
#include <stdexcept>

#include "engine/data/Unicode.h"

namespace engine {
namespace {

std::atomic<const Culture*> current = nullptr;

std::string Symbol(const std::string& id, UNumberFormatSymbol symbol) {
  UErrorCode error = U_ZERO_ERROR;
  UNumberFormat* const format = unum_open(UNUM_DECIMAL, nullptr, 0, id.c_str(), nullptr, &error);
  char16_t text[16];
  const int32_t length = unum_getSymbol(format, symbol, text, std::size(text), &error);
  unum_close(format);
  return U_SUCCESS(error) ? ToUtf8({text, static_cast<size_t>(length)}) : "";
}

icu::UnicodeString FromUtf8(std::string_view text) {
  return icu::UnicodeString::fromUTF8(icu::StringPiece(text.data(), text.size()));
}

char16_t Only(const icu::UnicodeString& changed, char16_t original) {
  return changed.length() == 1 ? changed[0] : original;
}

}  // namespace

Culture::Culture(std::string id) : _id(std::move(id)), _name(_id) {
  std::replace(_name.begin(), _name.end(), '_', '-');
}

const std::vector<Culture>& Culture::All() {
  static const std::vector<Culture> all = [] {
    std::vector<Culture> cultures;
    int32_t count = 0;
    const icu::Locale* const locales = icu::Locale::getAvailableLocales(count);
    for (int32_t i = 0; i < count; ++i)
      if (!*locales[i].getVariant()) cultures.push_back(Culture(locales[i].getName()));
    std::sort(cultures.begin(), cultures.end(), [](const Culture& a, const Culture& b) { return a._name < b._name; });
    return cultures;
  }();
  return all;
}

const Culture* Culture::Find(std::string_view name) {
  static const Culture none("");
  if (name.empty()) return &none;
  for (const Culture& culture : All())
    if (EqualNames(culture._name, name)) return &culture;
  return nullptr;
}

const Culture& Culture::Get(std::string_view name) {
  if (const Culture* const culture = Find(name)) return *culture;
  throw std::invalid_argument("There is no culture \"" + std::string(name) + "\"");
}

const Culture& Culture::Current() {
  if (const Culture* const set = current) return *set;
  static const Culture& device = []() -> const Culture& {
    const icu::Locale& locale = icu::Locale::getDefault();
    const std::string language = locale.getLanguage();
    for (const std::string& name : {language + "-" + locale.getCountry(), language})
      if (const Culture* const culture = Find(name)) return *culture;
    return Get("en-US");
  }();
  return device;
}
void Culture::SetCurrent(const Culture& culture) { current = &culture; }

std::string Culture::Language() const { return icu::Locale(_id.c_str()).getLanguage(); }
std::string Culture::Country() const { return icu::Locale(_id.c_str()).getCountry(); }

std::string Culture::CurrencyCode() const {
  UErrorCode error = U_ZERO_ERROR;
  char16_t code[4];
  const int32_t length = ucurr_forLocale(_id.c_str(), code, std::size(code), &error);
  return U_SUCCESS(error) ? ToUtf8({code, static_cast<size_t>(length)}) : "";
}

std::string Culture::CurrencySymbol() const {
  UErrorCode error = U_ZERO_ERROR;
  const std::u16string code = ToUtf16(CurrencyCode());
  if (code.empty()) return "";
  int32_t length = 0;
  const char16_t* const symbol = ucurr_getName(code.c_str(), _id.c_str(), UCURR_SYMBOL_NAME, nullptr, &length, &error);
  return ToUtf8({symbol, static_cast<size_t>(length)});
}

std::string Culture::DecimalSeparator() const { return Symbol(_id, UNUM_DECIMAL_SEPARATOR_SYMBOL); }
std::string Culture::GroupSeparator() const { return Symbol(_id, UNUM_GROUPING_SEPARATOR_SYMBOL); }

std::string Culture::ToUpper(std::string_view text) const {
  std::string changed;
  return FromUtf8(text).toUpper(icu::Locale(_id.c_str())).toUTF8String(changed);
}
std::string Culture::ToLower(std::string_view text) const {
  std::string changed;
  return FromUtf8(text).toLower(icu::Locale(_id.c_str())).toUTF8String(changed);
}
char16_t Culture::ToUpper(char16_t letter) const {
  if (letter == u'ß') return u'ẞ';  // the library only knows the two letters SS
  return Only(icu::UnicodeString(letter).toUpper(icu::Locale(_id.c_str())), letter);
}
char16_t Culture::ToLower(char16_t letter) const {
  return Only(icu::UnicodeString(letter).toLower(icu::Locale(_id.c_str())), letter);
}

bool Culture::IsLetter(char16_t character) { return u_isalpha(character); }

bool Culture::EqualInAnyCase(std::string_view a, std::string_view b) {
  return FromUtf8(a).caseCompare(FromUtf8(b), U_FOLD_CASE_DEFAULT) == 0;
}

}  // namespace engine

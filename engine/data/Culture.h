#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

// How a language, or a language in a country, writes things.
class Culture {
 public:
  // All that the device knows, sorted by name.
  static const std::vector<Culture>& All();
  // By name, in any letter case; nothing where there is none. The empty name is the culture of no language.
  static const Culture* Find(std::string_view name);
  // The same, but a name that is unknown is an error.
  static const Culture& Get(std::string_view name);
  // The one that the device's interface is in.
  static const Culture& Current();
  static void SetCurrent(const Culture& culture);

  // "pt-BR", or "pt" for the language in no certain country.
  const std::string& Name() const { return _name; }
  // "pt"
  std::string Language() const;
  // "BR", or empty
  std::string Country() const;
  // "BRL" and "R$", or empty
  std::string CurrencyCode() const;
  std::string CurrencySymbol() const;
  std::string DecimalSeparator() const;
  std::string GroupSeparator() const;

  std::string ToUpper(std::string_view text) const;
  std::string ToLower(std::string_view text) const;
  // A letter whose other form is more than one character stays as it is.
  char16_t ToUpper(char16_t letter) const;
  char16_t ToLower(char16_t letter) const;

  static bool IsLetter(char16_t character);
  static bool EqualInAnyCase(std::string_view a, std::string_view b);

 private:
  explicit Culture(std::string id);

  std::string _id;  // as the library spells it: "pt_BR"
  std::string _name;
};

}  // namespace engine

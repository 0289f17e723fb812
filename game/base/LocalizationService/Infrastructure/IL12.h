#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Event.h"
#include "engine/data/Culture.h"

namespace game {

class ILocalizationProvider {
 public:
  virtual ~ILocalizationProvider() = default;
  // The text in a language, named like its column of the text table ("engb"); nothing where that column is absent.
  virtual std::optional<std::string> GetLocalizationText(const std::string& languageId, const std::string& id) = 0;
};

// All texts that the player reads, by text id in the current language. A missing text is empty or nothing, and logged.
class IL12 {
 public:
  virtual ~IL12() = default;
  Event<> OnChangeLanguage;

  // Nothing where no culture has the name of the current language.
  virtual const engine::Culture* GetCurrentLanguageCulture() const = 0;
  // A lower-case culture name, such as "en-gb".
  virtual std::string CurrentLanguageID() const = 0;
  virtual std::optional<std::string> operator[](const std::string& textId) const = 0;
  // The text with the arguments in the places of "{0}", "{1}" and so on; nothing where the text is empty.
  virtual std::optional<std::string> Format(const std::string& textId, const std::vector<std::string>& args) const = 0;
  // The text in another language; nothing where there is no such language.
  virtual std::optional<std::string> InLanguage(const std::string& textId, const std::string& languageId) const = 0;
  // False, and no change, where the game does not offer the language.
  virtual bool TrySetLocalization(const std::string& languageId) = 0;
  // The languages that the build has texts for.
  virtual std::vector<std::string> GetAllLanguages() const = 0;
  // Whether it is the lower-case name of a culture.
  virtual bool CultureExists(const std::string& name) const = 0;
  virtual void SetLocalizationProvider(ILocalizationProvider& provider) = 0;
};

}  // namespace game

#pragma once

#include <string>
#include <vector>

namespace game {

// Chooses the language of the interface and the levels, which is one: "en", "en-gb" and so on.
class ILanguageService {
 public:
  virtual ~ILanguageService() = default;
  virtual bool IsLanguageSet() const = 0;
  // Whether new players choose it in a popup.
  virtual bool IsManualLanguageSelection() const = 0;
  virtual std::string CurrentLanguage() const = 0;
  // What the configuration offers and the build has texts for; never nothing.
  virtual std::vector<std::string> GetSupportedLanguages() const = 0;
  // At the start of the game: keeps the player's language while it is offered, else takes one that fits the device.
  virtual void AutoSelectLanguage() = 0;
  // At the player's wish: levels in progress are given up.
  virtual void ChangeLanguage(const std::string& code) = 0;
  virtual void SetLanguage(const std::string& code) = 0;
};

}  // namespace game

#pragma once

#include "engine/core/Container.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"

namespace game {

// The interface languages of the build, as lower-case culture names.
struct LanguagesAsset {
  std::vector<std::string> languages;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("languages", languages);
  }
};

// Knows the current language, and asks the installed provider for the texts.
class L12 final : public IL12, public engine::IInitializable {
 public:
  void Initialize() override;

  const engine::Culture* GetCurrentLanguageCulture() const override { return engine::Culture::Find(_languageId); }
  std::string CurrentLanguageID() const override { return _languageId; }
  std::optional<std::string> operator[](const std::string& textId) const override {
    return GetLocalizationText(_languageId, textId);
  }
  std::optional<std::string> Format(const std::string& textId, const std::vector<std::string>& args) const override;
  std::optional<std::string> InLanguage(const std::string& textId, const std::string& languageId) const override;
  bool TrySetLocalization(const std::string& languageId) override;
  std::vector<std::string> GetAllLanguages() const override { return _languagesAsset.languages; }
  bool CultureExists(const std::string& name) const override;
  void SetLocalizationProvider(ILocalizationProvider& provider) override { _provider = &provider; }

 private:
  std::optional<std::string> GetLocalizationText(const std::string& languageId, const std::string& id) const;

  LanguagesAsset _languagesAsset;
  std::string _languageId = "en";
  ILocalizationProvider* _provider = nullptr;
};

}  // namespace game

#pragma once

#include "engine/templates/Template.h"

namespace game {

struct Language {
  std::string id;
  Asset<engine::Sprite> sprite;

  void Bind(Fields& fields) { fields("id", id)("sprite", sprite); }
};

// The languages with their flags, in the order in which players see them.
class LanguageCollection final : public Component {
 public:
  static inline const ComponentClass<LanguageCollection> registered;

  const std::vector<Language>& Languages() const { return languages; }
  // Nothing for a language that is not listed.
  Asset<engine::Sprite> GetLanguageSprite(const std::string& languageId) const {
    const auto found = std::ranges::find(languages, languageId, &Language::id);
    return found == languages.end() ? Asset<engine::Sprite>() : found->sprite;
  }

  void Bind(Fields& fields) override { fields("languages", languages); }

 private:
  std::vector<Language> languages;
};

}  // namespace game

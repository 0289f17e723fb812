#pragma once

#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/Find.h"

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
    const auto* const found = Find(languages, languageId, &Language::id);
    return found ? found->sprite : Asset<engine::Sprite>();
  }

  void Bind(Fields& fields) override { fields("languages", languages); }

 private:
  std::vector<Language> languages;
};

}  // namespace game

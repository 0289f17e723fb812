#include "game/player/UserSettingsModule/Feature/LanguageSelectionRules.h"

#include "content/LanguageConditionsCollection.pb.h"
#include "engine/data/Unicode.h"

namespace game {

using content::LanguageConditionsItem;
using engine::EqualNames;

LanguageRuleResult BaseLanguageSelectionRule::Accept(const std::string& language,
                                                     const LanguageSelectionContext& context) {
  if (language.empty() || !engine::Culture::Find(language)) return std::nullopt;
  for (const std::string& available : context.availableLanguages)
    if (EqualNames(available, language)) return available;
  return std::nullopt;
}

LanguageRuleResult BaseLanguageConditionRule::TryResolve(const LanguageSelectionContext& context) const {
  for (const LanguageConditionsItem& row : _conditions)
    if (Fits(row, context)) return Accept(row.result(), context);
  return std::nullopt;
}

bool BaseLanguageConditionRule::MatchesLanguage(const LanguageConditionsItem& row, const engine::Culture& culture) {
  const auto isThis = [&](const std::string& name) { return EqualNames(name, culture.Name()); };
  return std::any_of(row.language().begin(), row.language().end(), isThis);
}

bool BaseLanguageConditionRule::MatchesCountry(const LanguageConditionsItem& row, const std::string& country) {
  return EqualNames(row.country(), country);
}

bool MatchCountryAndLanguageRule::Fits(const LanguageConditionsItem& row,
                                       const LanguageSelectionContext& context) const {
  return MatchesCountry(row, context.countryCode) && MatchesLanguage(row, context.culture);
}

bool MatchLanguageOnlyRule::Fits(const LanguageConditionsItem& row, const LanguageSelectionContext& context) const {
  return row.country().empty() && MatchesLanguage(row, context.culture);
}

bool MatchCountryOnlyRule::Fits(const LanguageConditionsItem& row, const LanguageSelectionContext& context) const {
  return row.language().empty() && MatchesCountry(row, context.countryCode);
}

}  // namespace game

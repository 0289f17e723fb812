#pragma once

#include <optional>

#include "engine/data/Culture.h"
#include "game/online/ProjectItems/Infrastructure/CmsCollections.h"

namespace content {
class LanguageConditionsItem;
}

namespace game {

// What is known when a language is chosen for a device.
struct LanguageSelectionContext {
  const engine::Culture& culture;
  std::string countryCode;
  std::vector<std::string> availableLanguages;
  std::string fallback;
};

// The language that a rule chose, or nothing where it does not match.
using LanguageRuleResult = std::optional<std::string>;

class ILanguageSelectionRule {
 public:
  virtual ~ILanguageSelectionRule() = default;
  // The lower number is tried first.
  virtual int Priority() const = 0;
  virtual LanguageRuleResult TryResolve(const LanguageSelectionContext& context) const = 0;
};

// Accepts only what is on offer, and answers as the offer spells it: the device says "en-GB" for "en-gb".
class BaseLanguageSelectionRule : public ILanguageSelectionRule {
 protected:
  static LanguageRuleResult Accept(const std::string& language, const LanguageSelectionContext& context);
};

// Base of the rules that read the configured conditions. The first row that fits decides, even where its result is not
// on offer.
class BaseLanguageConditionRule : public BaseLanguageSelectionRule {
 public:
  explicit BaseLanguageConditionRule(const LanguageConditionsCollection& conditions) : _conditions(conditions) {}
  LanguageRuleResult TryResolve(const LanguageSelectionContext& context) const final;

 protected:
  virtual bool Fits(const content::LanguageConditionsItem& row, const LanguageSelectionContext& context) const = 0;

  static bool MatchesLanguage(const content::LanguageConditionsItem& row, const engine::Culture& culture);
  static bool MatchesCountry(const content::LanguageConditionsItem& row, const std::string& country);

 private:
  const LanguageConditionsCollection& _conditions;
};

struct MatchCountryAndLanguageRule final : BaseLanguageConditionRule {
  using BaseLanguageConditionRule::BaseLanguageConditionRule;
  int Priority() const override { return 0; }
  bool Fits(const content::LanguageConditionsItem& row, const LanguageSelectionContext& context) const override;
};

struct MatchLanguageOnlyRule final : BaseLanguageConditionRule {
  using BaseLanguageConditionRule::BaseLanguageConditionRule;
  int Priority() const override { return 1; }
  bool Fits(const content::LanguageConditionsItem& row, const LanguageSelectionContext& context) const override;
};

struct MatchCountryOnlyRule final : BaseLanguageConditionRule {
  using BaseLanguageConditionRule::BaseLanguageConditionRule;
  int Priority() const override { return 2; }
  bool Fits(const content::LanguageConditionsItem& row, const LanguageSelectionContext& context) const override;
};

// The device's language with its country, "en-GB".
struct FallbackFullLanguageRule final : BaseLanguageSelectionRule {
  int Priority() const override { return 3; }
  LanguageRuleResult TryResolve(const LanguageSelectionContext& context) const override {
    return Accept(context.culture.Name(), context);
  }
};

// The device's language alone, "en".
struct FallbackShortLanguageRule final : BaseLanguageSelectionRule {
  int Priority() const override { return 4; }
  LanguageRuleResult TryResolve(const LanguageSelectionContext& context) const override {
    return Accept(context.culture.Language(), context);
  }
};

}  // namespace game

/*
 * Decides whether names and values may go to the app analytics service. The public checks combine
 * two helpers, one for length and one for reserved prefixes, and event names must also start with
 * a letter and stay off a list. Parameters reuse the check for event names and add one for the
 * value's text. Nothing is shortened or corrected here: the answer is only yes or no, and the
 * caller decides what to drop.
 */
#include "game/outside/FirebaseAnalyticsModule/Feature/EventParameterValidator.h"

#include <fmt/format.h>
#include <unicode/uchar.h>

#include "engine/data/Unicode.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

// The underscore is part of each prefix: "ga_start" is refused, while "game_start" passes.
constexpr std::string_view kReservedPrefixes[] = {"firebase_", "google_", "ga_"};
// Needed beside the prefixes, as a name such as "error" passes all the other checks.
constexpr std::string_view kReservedEventNames[] = {"ad_activeview",
                                                    "ad_click",
                                                    "ad_exposure",
                                                    "ad_query",
                                                    "ad_reward",
                                                    "adunit_exposure",
                                                    "app_clear_data",
                                                    "app_exception",
                                                    "app_remove",
                                                    "app_store_refund",
                                                    "app_store_subscription_cancel",
                                                    "app_store_subscription_convert",
                                                    "app_store_subscription_renew",
                                                    "app_update",
                                                    "app_upgrade",
                                                    "dynamic_link_app_open",
                                                    "dynamic_link_app_update",
                                                    "dynamic_link_first_open",
                                                    "error",
                                                    "firebase_campaign",
                                                    "first_open",
                                                    "first_visit",
                                                    "in_app_purchase",
                                                    "notification_dismiss",
                                                    "notification_foreground",
                                                    "notification_open",
                                                    "notification_receive",
                                                    "os_update",
                                                    "session_start",
                                                    "session_start_with_rollout",
                                                    "user_engagement"};

// Empty text never passes. The conversion matters because std::string counts bytes: "é" is two
// bytes in UTF-8 but one UTF-16 unit, and an emoji outside the basic plane counts as two units.
bool HasLength(const std::string& text, size_t longest) {
  return !text.empty() && engine::ToUtf16(text).size() <= longest;
}
bool HasReservedPrefix(const std::string& name) {
  return std::any_of(std::begin(kReservedPrefixes), std::end(kReservedPrefixes),
                     [&](std::string_view prefix) { return name.starts_with(prefix); });
}

}  // namespace

bool EventParameterValidator::IsValidUserPropertyProperty(const std::string& property) {
  return HasLength(property, 36);
}
bool EventParameterValidator::IsValidUserPropertyName(const std::string& name) {
  return HasLength(name, 24) && !HasReservedPrefix(name);
}
// The order matters: HasLength refuses an empty name before the first unit is read. A digit or an
// underscore in front fails, and so does a character made of two units, since its first half is no
// letter. Letters of other alphabets pass.
bool EventParameterValidator::IsValidEventName(const std::string& eventName) {
  return HasLength(eventName, 40) && u_isalpha(engine::ToUtf16(eventName)[0]) && !HasReservedPrefix(eventName) &&
         !Contains(kReservedEventNames, eventName);
}
// The value is measured as text, so a number counts by its written form: 12345 has length 5. A
// value whose text is empty fails as well.
bool EventParameterValidator::IsValidParameter(const std::string& key, const AnalyticsValue& value) {
  return IsValidEventName(key) && HasLength(ToText(value), 100);
}

// Handles whichever type the value holds. A type added to AnalyticsValue must be one that fmt can
// format, or this does not compile.
std::string EventParameterValidator::ToText(const AnalyticsValue& value) {
  return std::visit([](const auto& typed) { return fmt::format("{}", typed); }, value);
}

}  // namespace game

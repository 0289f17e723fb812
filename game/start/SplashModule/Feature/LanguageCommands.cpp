#include "game/start/SplashModule/Feature/LanguageCommands.h"

#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {

Task<> L12InitializeCommand::ExecuteAsync(CancellationToken token) {
  const bool wasChosenBefore = !_userProfile.IsUserNewlyCreated() && _languageService.IsLanguageSet();
  _languageService.AutoSelectLanguage();
  if (wasChosenBefore) co_return;

  const char* reason = "auto";
  if (_languageService.IsManualLanguageSelection()) {
    const std::string chosen = co_await _navigation.NavigateAndWaitForAnswer(
        NavigationRoutes::LanguagePopup, "", NavigationOptions().KeepMemory().OnTop(), token);
    engine::ThrowIfCancelled(token);
    // A popup that did not come up has no answer; the language chosen above stays.
    if (!chosen.empty()) {
      _languageService.SetLanguage(chosen);
      reason = "manual";
    }
  }
  const std::string language = engine::Culture::Get("").ToUpper(_l12.CurrentLanguageID());
  _analytics.SendEvent("language set", {{"players language", language}, {"reason", reason}});
}

}  // namespace game

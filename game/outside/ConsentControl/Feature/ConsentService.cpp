/*
 * Gets the player's consent at launch and tells listeners once it is known. LaunchAsync repeats
 * TryToLaunch until it succeeds; after a failure it checks the connection and, when offline, waits
 * for a popup to close. Consents the platform already has and consents given just now both end in
 * ProcessConsentResponse, which requests the TCF string and raises OnConsentResponseReceived.
 * CheckConsentAsync can also be called by itself to ask again.
 */
#include "game/outside/ConsentControl/Feature/ConsentService.h"

#include "engine/core/Loop.h"
#include "engine/core/Waits.h"
#include "engine/data/Culture.h"
#include "engine/data/Log.h"
#include "engine/data/Prefs.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/NavigationModule/Infrastructure/NavigationParams.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"

namespace game {
namespace {

constexpr char kOldConsent[] = "GDPR";
constexpr double kLongestTcfWait = 5;

void LogForTesters(const std::vector<engine::IConsent::Given>& consents) {
  for (const engine::IConsent::Given& consent : consents) {
    Log::Info("[UC Test] Data processor: {}", consent.dataProcessor);
    Log::Info("[UC Test] Template id: {}", consent.templateId);
    Log::Info("[UC Test] Status: {}", consent.status);
    Log::Info("[UC Test] Version: {}", consent.version);
    Log::Info("[UC Test] Essential: {}", consent.isEssential);
    Log::Info("[UC Test] Type: {}", consent.type);
    Log::Info("[UC Test] History: {}", consent.history);
  }
}

}  // namespace

// The country code is empty until the platform has initialised, so before that the answer is false
// for players in the USA too.
bool ConsentService::IsUsaRegion() const { return engine::Culture::EqualInAnyCase(_countryCode, "US"); }

Task<> ConsentService::LaunchAsync(bool isDebugMode, CancellationToken token) {
  // Either the caller's token or Dispose ends the loop.
  const engine::LinkedTokenSource linked = CreateLinkedTokenSource(std::move(token), _lifetime.get_token());
  while (true) {
    const bool isKnown = co_await TryToLaunch(isDebugMode, linked.Token());
    if (isKnown) co_return;
    co_await CheckConnection(linked.Token());
    // Where the platform fails although the connection is fine, this puts a frame between two
    // tries.
    co_await engine::NextFrame(linked.Token());
  }
}

Task<bool> ConsentService::TryToLaunch(bool isDebugMode, CancellationToken token) {
  try {
    _platform.SetDebugMode(isDebugMode);
    const engine::IConsent::Status status = co_await _platform.Initialize();
    // Initialize takes no token, so a cancellation during the wait is noticed here, before the
    // result is used.
    engine::ThrowIfCancelled(token);
    // An error reported as text joins the path of thrown ones: it is logged and leads to another
    // try.
    if (!status.error.empty()) throw std::runtime_error(status.error);
    // Set before the consents are processed, so that listeners of OnConsentResponseReceived can
    // already ask IsUsaRegion.
    _countryCode = status.countryCode;
    if (status.shouldCollect)
      co_await CheckConsentAsync(token);
    else
      co_await ProcessConsentResponse(status.consents, token);
    co_return true;
  } catch (const std::exception& exception) {
    Log::Error("[Usercentrics] initialize error: {}", exception.what());
  }
  co_return false;
}

Task<> ConsentService::CheckConnection(CancellationToken token) {
  const bool isConnected = co_await _internetConnectionChecker.CheckInternetConnectionAsync(token);
  if (isConnected) co_return;
  NavigationOptions options({{NavigationParams::Source, "consent"}});
  co_await _navigation.NavigateAndWaitForClose(NavigationRoutes::ConnectionLostInternetPopupPresenter, options.OnTop(),
                                               token);
}

Task<> ConsentService::CheckConsentAsync(CancellationToken token) {
  // Linked again because callers outside LaunchAsync bring a token that knows nothing of Dispose.
  const engine::LinkedTokenSource linked = CreateLinkedTokenSource(std::move(token), _lifetime.get_token());
  const engine::IConsent::Response response = co_await _platform.ShowFirstLayer();
  engine::ThrowIfCancelled(linked.Token());
  if (!response.hasAnswered) Loop::Quit();
  co_await ProcessConsentResponse(response.consents, linked.Token());
}

Task<> ConsentService::ProcessConsentResponse(Consents consents, CancellationToken token) {
  engine::Prefs::Delete(kOldConsent);
  if (_platform.IsDebugMode()) LogForTesters(consents);
  auto requesting = RequestTcf();
  // The first answer is held back until the TCF request ends or 5 seconds have passed, whichever
  // comes first. Later answers are announced without this wait.
  if (!_isInitialized) {
    std::vector<Task<>> ends;
    ends.push_back(std::move(requesting));
    ends.push_back(engine::Delay(kLongestTcfWait, token, engine::TimeKind::Real));  // nothing begins before
    co_await engine::WhenAny(std::move(ends));
    // Set before the event, so listeners find IsInitialized true.
    _isInitialized = true;
  }
  OnConsentResponseReceived.Raise();
}

Task<> ConsentService::RequestTcf() {
  if (!_platform.IsInitialized()) co_return;
  // The old string belongs to earlier consents. With nothing stored, IsUserHasTcf counts the
  // string as possibly there.
  _tcfString.reset();
  Log::Info("[Usercentrics] Requesting TCF data...");
  try {
    const std::optional<std::string> tcfString = co_await _platform.RequestTcfString();
    // An answer without a string is kept as an empty one, which makes IsUserHasTcf false. After an
    // exception nothing is stored, and it stays true.
    _tcfString = tcfString.value_or("");
    Log::Info("[Usercentrics] TCF data received. TCString: {}", tcfString.value_or("No TCString available"));
  } catch (const std::exception& exception) {
    Log::Error("[Usercentrics] No TCF data: {}", exception.what());  // the player's answer holds without it
  }
}

void ConsentService::Dispose() {
  _lifetime.request_stop();
  _isInitialized = false;
}

}  // namespace game

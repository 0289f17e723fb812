#include "game/online/ZephraneModule/Feature/ZephraneApiExample.h"

#include <fmt/chrono.h>
#include <google/protobuf/util/json_util.h>

#include "engine/data/Json.h"
#include "engine/data/Prefs.h"
#include "engine/data/Random.h"
#include "engine/device/Device.h"
#include "engine/templates/Template.h"
#include "game/online/ZephraneModule/Feature/RpcExceptionHandler.h"
#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"

namespace game {

namespace {

constexpr char kTestKey[] = "testBackupKey";
constexpr char kTestValue[] = "testValue12-3467%$#";

std::string ToText(DateTime time) {
  return fmt::format("{:%m/%d/%Y %H:%M:%S}", std::chrono::floor<std::chrono::seconds>(time));
}
const char* ToText(bool flag) { return flag ? "True" : "False"; }
std::string ToText(const google::protobuf::Message& message) {
  std::string text;
  if (!google::protobuf::util::MessageToJsonString(message, &text).ok()) text = message.ShortDebugString();
  return text;
}
template <class T>
std::string ToText(const google::protobuf::RepeatedPtrField<T>& messages) {
  std::string text;
  for (const T& message : messages) text += (text.empty() ? "" : ", ") + ToText(message);
  return "[" + text + "]";
}

}  // namespace

void ZephraneApiExample::Bind(Fields& fields) {
  fields("button1", buttons[0])("button2", buttons[1])("button3", buttons[2])("button4", buttons[3]);
  fields.Optional("button5", buttons[4]);  // does nothing
  fields("button6", buttons[5])("button7", buttons[6])("button8", buttons[7])("button9", buttons[8]);
  fields("button10", buttons[9])("button11", buttons[10])("button12", buttons[11])("button13", buttons[12]);
  fields("button14", buttons[13])("responseText", responseText)("sessionTimerText", sessionTimerText);
}

void ZephraneApiExample::Inject(engine::Container& container) {
  _userProperties = &container.Resolve<IZephraneUserProperties>();
  _authManager = &container.Resolve<IZephraneAuthManager>();
  _appConfigProvider = &container.Resolve<IAppConfigProvider>();
  _sessionExpirationHandler = &container.Resolve<IZephraneSessionExpirationHandler>();
  _serverDateTimeProvider = &container.Resolve<IServerDateTimeProvider>();
  _stateStorage = &container.Resolve<IZephraneStateStorage>();
  _androidSharedPrefs = &container.Resolve<IAndroidSharedPrefsWrapper>();
  _optionsPanel = container.TryResolve<engine::IOptionsPanel>();
  Log::Info("Injection successfully done!");
}

Task<> ZephraneApiExample::AttachButtons() {
  if (engine::Device::Info().platform != engine::Platform::Desktop) {
    if (_optionsPanel) _optionsPanel->Initialize();
    co_await engine::Delay(0.5, DestroyToken());
  }
  Attach(1, &ZephraneApiExample::Authenticate);
  Attach(2, &ZephraneApiExample::RefreshSession);
  Attach(3, &ZephraneApiExample::TestPingAsync);
  Attach(4, &ZephraneApiExample::ListMyStates);
  Attach(6, &ZephraneApiExample::GetMyState);
  Attach(7, &ZephraneApiExample::GetServerTime);
  Attach(8, &ZephraneApiExample::GetAppConfig);
  Attach(9, &ZephraneApiExample::TestSayAsync);
  Attach(10, &ZephraneApiExample::WriteToAndroidSharedPrefs);
  Attach(11, &ZephraneApiExample::ReadFromAndroidSharedPrefs);
  Attach(12, &ZephraneApiExample::DeleteFromAndroidSharedPrefs);
  Attach(13, &ZephraneApiExample::ClearAllPreferences);
  Attach(14, &ZephraneApiExample::ListCustomProperties);
  _subscriptions.push_back(_sessionExpirationHandler->OnReauthenticate.Subscribe([this] { Authenticate().Forget(); }));
}

void ZephraneApiExample::Attach(int slot, Task<> (ZephraneApiExample::*action)()) {
  _subscriptions.push_back(buttons[slot - 1]->Clicked.Subscribe([this, action] { (this->*action)().Forget(); }));
}

void ZephraneApiExample::OnDestroy() { _subscriptions.clear(); }

void ZephraneApiExample::Show(std::string text) {
  if (responseText) responseText->SetText(std::move(text));  // the page may be gone before the answer comes
}

Task<> ZephraneApiExample::Authenticate() {
  co_await _authManager->AuthenticateAsync();
  Show(fmt::format("Zephrane auth status: {}. UserId: {}. UserCreationDate: {}. IsNewlyCreated : {}",
                   ToText(_authManager->IsAuthorized()), _authManager->UserId(),
                   ToText(std::chrono::floor<std::chrono::days>(_authManager->UserCreationDate())),
                   ToText(_authManager->IsNewlyCreatedUser())));
  ShowSessionCountDown().Forget();
}

Task<> ZephraneApiExample::ShowSessionCountDown() {
  const auto countDown = [this] { return _sessionExpirationHandler->GetSessionExpirationCountDown(); };
  Task<> known = engine::Until([countDown] { return !countDown().empty(); }, DestroyToken());
  co_await known;
  while (true) {
    sessionTimerText->SetText("Session expiration in: " + countDown());
    co_await engine::Delay(1, DestroyToken());
  }
}

Task<> ZephraneApiExample::RefreshSession() {
  _sessionExpirationHandler->RefreshSession();
  Show("Session refreshed!");
  return CompletedTask();
}

Task<> ZephraneApiExample::TestPingAsync() {
  try {
    const auto response = co_await ZephraneClientAPI::Ping({});
    Show(response.pong());
  } catch (const std::exception& exception) {
    Show(exception.what());
    RpcExceptionHandler::PrintRpcExceptionDetails(std::current_exception(), true);
  }
}

Task<> ZephraneApiExample::TestSayAsync() {
  try {
    const auto response = co_await ZephraneClientAPI::Say({});
    Show(response.greeting_message());
  } catch (const std::exception& exception) {
    Show(exception.what());
    RpcExceptionHandler::PrintRpcExceptionDetails(std::current_exception(), true);
  }
}

Task<> ZephraneApiExample::ListMyStates() { co_await ListMyStatesAsync(); }

Task<wire::statestorage::v1::ListMyStatesResponse> ZephraneApiExample::ListMyStatesAsync() {
  auto response = co_await _stateStorage->ListMyStatesAsync();
  Show("List of states: " + ToText(response.states()));
  co_return response;
}

Task<> ZephraneApiExample::GetMyState() {
  const auto list = co_await ListMyStatesAsync();
  if (list.states().empty()) {
    Show("No states found!");
    co_return;
  }
  const std::string key = list.states(engine::Random::Int(0, list.states_size())).key();
  const auto response = co_await _stateStorage->GetMyStateAsync(key);
  Show("State with key: " + key + " has value: " + response.state().string_value());
}

Task<> ZephraneApiExample::GetServerTime() {
  const DateTime time = co_await _serverDateTimeProvider->GetServerDateTime();
  Show("Server time: " + ToText(time));
}

Task<> ZephraneApiExample::GetAppConfig() {
  const auto response = co_await _appConfigProvider->GetAppConfig();
  Show("App config: " + ToText(response.config()));
}

Task<> ZephraneApiExample::ListCustomProperties() {
  const auto response = co_await _userProperties->ListCustomUserPropertiesAsync();
  Show("Custom properties: " + ToText(response.properties()));
}

Task<> ZephraneApiExample::WriteToAndroidSharedPrefs() {
  if (_androidSharedPrefs->WriteKey(kTestKey, kTestValue))
    Show(fmt::format("Value written to sharedPrefs: {} : {}", kTestKey, kTestValue));
  return CompletedTask();
}

Task<> ZephraneApiExample::ReadFromAndroidSharedPrefs() {
  const std::string value = _androidSharedPrefs->ReadKey(kTestKey);
  Show(value.empty() ? fmt::format("No value found for key: {}", kTestKey)
                     : fmt::format("Value from sharedPrefs: {} : {}", kTestKey, value));
  return CompletedTask();
}

Task<> ZephraneApiExample::DeleteFromAndroidSharedPrefs() {
  if (_androidSharedPrefs->DeleteKey(kTestKey)) Show(fmt::format("Value deleted from sharedPrefs: {}", kTestKey));
  return CompletedTask();
}

Task<> ZephraneApiExample::ClearAllPreferences() {
  engine::Prefs::DeleteAll();
  Show("All preferences were cleared");
  return CompletedTask();
}

Task<> ZephraneApiExample::SaveMyStates(std::map<std::string, std::string> dataToUpload) {
  if (dataToUpload.empty()) {
    Show("No dataToUpload to upload!");
    co_return;
  }
  Show("Data to upload: " + engine::Json::Write(dataToUpload));
  co_await engine::Delay(1);
  Show("Attempt to upload data... ");
  co_await engine::Delay(1);
  const bool isSaved = co_await _stateStorage->SaveMyStatesAsync(dataToUpload);
  if (isSaved) Show("Data uploaded successfully!");
}

}  // namespace game

#pragma once

#include "engine/platform/IOptionsPanel.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/base/TimeProviderModule/Infrastructure/IServerDateTimeProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IAndroidSharedPrefsWrapper.h"
#include "game/online/ZephraneModule/Infrastructure/IAppConfigProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneSessionExpirationHandler.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneStateStorage.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneUserProperties.h"

namespace game {

// A page for developers: each button makes one call to the backend and shows the answer as a text.
class ZephraneApiExample final : public Component {
 public:
  void Bind(Fields& fields) override;
  void Inject(engine::Container& container) override;
  void OnStart() override { AttachButtons().Forget(); }
  void OnDestroy() override;

  // No button does this.
  Task<> SaveMyStates(std::map<std::string, std::string> dataToUpload);

 private:
  Task<> AttachButtons();
  void Attach(int slot, Task<> (ZephraneApiExample::*action)());
  void Show(std::string text);
  Task<> ShowSessionCountDown();

  Task<> Authenticate();
  Task<> RefreshSession();
  Task<> TestPingAsync();
  Task<> TestSayAsync();
  Task<> ListMyStates();
  Task<> GetMyState();
  Task<> GetServerTime();
  Task<> GetAppConfig();
  Task<> ListCustomProperties();
  Task<> WriteToAndroidSharedPrefs();
  Task<> ReadFromAndroidSharedPrefs();
  Task<> DeleteFromAndroidSharedPrefs();
  Task<> ClearAllPreferences();

  Task<wire::statestorage::v1::ListMyStatesResponse> ListMyStatesAsync();

  IZephraneUserProperties* _userProperties = nullptr;
  IZephraneAuthManager* _authManager = nullptr;
  IAppConfigProvider* _appConfigProvider = nullptr;
  IZephraneSessionExpirationHandler* _sessionExpirationHandler = nullptr;
  IServerDateTimeProvider* _serverDateTimeProvider = nullptr;
  IZephraneStateStorage* _stateStorage = nullptr;
  IAndroidSharedPrefsWrapper* _androidSharedPrefs = nullptr;
  engine::IOptionsPanel* _optionsPanel = nullptr;

  std::array<Ref<engine::Button>, 14> buttons;
  Ref<engine::Text> responseText;
  Ref<engine::Text> sessionTimerText;
  std::vector<Subscription> _subscriptions;

  static inline const ComponentClass<ZephraneApiExample> registered;
};

}  // namespace game

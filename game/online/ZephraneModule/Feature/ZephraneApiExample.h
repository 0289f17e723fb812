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
class ZephraneApiExample final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;
  void Inject(engine::Container& container) override;
  void OnStart() override { AttachButtons().Forget(); }
  void OnDestroy() override;

  // No button does this.
  engine::Task<> SaveMyStates(std::map<std::string, std::string> dataToUpload);

 private:
  engine::Task<> AttachButtons();
  void Attach(int slot, engine::Task<> (ZephraneApiExample::*action)());
  void Show(std::string text);
  engine::Task<> ShowSessionCountDown();

  engine::Task<> Authenticate();
  engine::Task<> RefreshSession();
  engine::Task<> TestPingAsync();
  engine::Task<> TestSayAsync();
  engine::Task<> ListMyStates();
  engine::Task<> GetMyState();
  engine::Task<> GetServerTime();
  engine::Task<> GetAppConfig();
  engine::Task<> ListCustomProperties();
  engine::Task<> WriteToAndroidSharedPrefs();
  engine::Task<> ReadFromAndroidSharedPrefs();
  engine::Task<> DeleteFromAndroidSharedPrefs();
  engine::Task<> ClearAllPreferences();

  engine::Task<wire::statestorage::v1::ListMyStatesResponse> ListMyStatesAsync();

  IZephraneUserProperties* _userProperties = nullptr;
  IZephraneAuthManager* _authManager = nullptr;
  IAppConfigProvider* _appConfigProvider = nullptr;
  IZephraneSessionExpirationHandler* _sessionExpirationHandler = nullptr;
  IServerDateTimeProvider* _serverDateTimeProvider = nullptr;
  IZephraneStateStorage* _stateStorage = nullptr;
  IAndroidSharedPrefsWrapper* _androidSharedPrefs = nullptr;
  engine::IOptionsPanel* _optionsPanel = nullptr;

  std::array<engine::Ref<engine::Button>, 14> buttons;
  engine::Ref<engine::Text> responseText;
  engine::Ref<engine::Text> sessionTimerText;
  std::vector<engine::Subscription> _subscriptions;

  static inline const engine::ComponentClass<ZephraneApiExample> registered;
};

}  // namespace game

#pragma once

#include "engine/core/Waits.h"
#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/base/Helpers/Infrastructure/IDebugMode.h"
#include "game/online/ZephraneModule/Infrastructure/IServerNotificationsProcessor.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneAuthManager.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneStateStorage.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/IUserProfileReset.h"

namespace game {

// Keeps each record in memory, in an encrypted file of its own, and on the backend.
class UserProfile final : public Object, public IUserProfile, public IUserProfileReset {
 public:
  UserProfile(IZephraneAuthManager& authManager, IZephraneStateStorage& stateStorage,
              IServerNotificationsProcessor& notificationsProcessor, IEncryptedFilesHandler& encryptedFilesHandler,
              IDebugMode& debugMode)
      : _authManager(authManager),
        _stateStorage(stateStorage),
        _notificationsProcessor(notificationsProcessor),
        _encryptedFilesHandler(encryptedFilesHandler),
        _debugMode(debugMode) {}

  bool Inited() const override { return _inited; }
  std::string UserId() const override { return _authManager.UserId(); }
  bool IsUserNewlyCreated() const override { return _authManager.IsNewlyCreatedUser(); }
  bool IsTestUser() const override { return _isTestUser; }
  DateTime UserCreationDate() const override { return _authManager.UserCreationDate(); }
  void Initialize() override;
  Task<> UploadCachedDataAsync(float delayBeforeUpload) override;
  void ResetRecords() override;
  void StopSaving() override { _isSaving = false; }

 protected:
  ProfileRecord& Find(std::type_index type) const override;
  void Store(ProfileRecord& record) override;

 private:
  using Texts = std::map<std::string, std::string>;  // by the names of the records

  void SetUserProfileData();
  // An empty text stands for a file that is there and can't be read just now.
  Texts GetCachedData();
  // False where texts were there and none could be used.
  bool Load(ProfileRecord& record, const Texts& cached, const Texts& fetched);
  template <class T>
  ProfileRecordOf<T>& Record() const {
    return static_cast<ProfileRecordOf<T>&>(*_records.at(detail::kProfileRecordType<T>));
  }
  void UpdateRegistrationDate();
  void UpdateUserTesterState();
  int GetUpdateDelayInSeconds() const;
  Task<> StartUpdatesLoop(int delay);
  void ExecuteServerNotifications();

  IZephraneAuthManager& _authManager;
  IZephraneStateStorage& _stateStorage;
  IServerNotificationsProcessor& _notificationsProcessor;
  IEncryptedFilesHandler& _encryptedFilesHandler;
  IDebugMode& _debugMode;
  const ProfileRecords _records = MakeProfileRecords();
  // Uploads go one by one, or a late one could bring an older text back.
  engine::Semaphore _upload{1};
  bool _inited = false;
  bool _isTestUser = false;
  bool _isSaving = true;
};

}  // namespace game

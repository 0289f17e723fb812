#pragma once

#include "engine/core/Container.h"
#include "game/online/ZephraneModule/Infrastructure/IAndroidSharedPrefsWrapper.h"

namespace game {

// The game's plug-in on Android, whose methods are called by their names.
class ISharedPrefsProvider {
 public:
  virtual ~ISharedPrefsProvider() = default;
  virtual std::string Call(const std::string& method, const std::vector<std::string>& arguments) = 0;
};

class AndroidSharedPrefsWrapper final : public IAndroidSharedPrefsWrapper, public engine::IDisposable {
 public:
  bool WriteBackupKey(const std::string& key, const std::string& value) override;
  std::string ReadBackupKey(const std::string& key) override;
  bool DeleteBackupKey(const std::string& key) override;
  bool WriteKey(const std::string& key, const std::string& value) override;
  std::string ReadKey(const std::string& key) override;
  bool DeleteKey(const std::string& key) override;
  void Dispose() override { _provider.reset(); }

  // Makes the plug-in at its first use. Only a build for Android has one.
  static inline std::function<std::unique_ptr<ISharedPrefsProvider>()> CreateProvider;

 private:
  // Nothing where there is no Android, or after a failure, which is logged.
  std::optional<std::string> Call(const char* method, const std::vector<std::string>& arguments, const char* purpose);

  std::unique_ptr<ISharedPrefsProvider> _provider;
};

}  // namespace game

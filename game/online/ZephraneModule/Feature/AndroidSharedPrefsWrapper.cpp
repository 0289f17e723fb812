#include "game/online/ZephraneModule/Feature/AndroidSharedPrefsWrapper.h"

#include "engine/data/Log.h"
#include "engine/device/Device.h"

namespace game {

std::optional<std::string> AndroidSharedPrefsWrapper::Call(const char* method,
                                                           const std::vector<std::string>& arguments,
                                                           const char* purpose) {
  if (engine::Device::Info().platform != engine::Platform::Android) return std::nullopt;
  try {
    if (!_provider) _provider = CreateProvider();
    return _provider->Call(method, arguments);
  } catch (const std::exception& exception) {
    Log::Error("Error {} key: {}", purpose, exception.what());
    return std::nullopt;
  }
}

bool AndroidSharedPrefsWrapper::WriteBackupKey(const std::string& key, const std::string& value) {
  return Call("writeToBackup", {key, value}, "writing backup").has_value();
}
std::string AndroidSharedPrefsWrapper::ReadBackupKey(const std::string& key) {
  return Call("readFromBackup", {key}, "reading backup").value_or("");
}
bool AndroidSharedPrefsWrapper::DeleteBackupKey(const std::string& key) {
  return Call("clearBackupPref", {key}, "deleting backup").has_value();
}
bool AndroidSharedPrefsWrapper::WriteKey(const std::string& key, const std::string& value) {
  return Call("write", {key, value}, "writing").has_value();
}
std::string AndroidSharedPrefsWrapper::ReadKey(const std::string& key) {
  return Call("read", {key}, "reading").value_or("");
}
bool AndroidSharedPrefsWrapper::DeleteKey(const std::string& key) {
  return Call("clearPref", {key}, "deleting").has_value();
}

}  // namespace game

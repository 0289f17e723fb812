#pragma once

#include <string>

namespace game {

// Two more stores for small texts that Android offers. Elsewhere nothing is kept: writes answer false, reads are empty.
class IAndroidSharedPrefsWrapper {
 public:
  virtual ~IAndroidSharedPrefsWrapper() = default;
  virtual bool WriteBackupKey(const std::string& key, const std::string& value) = 0;
  virtual std::string ReadBackupKey(const std::string& key) = 0;
  virtual bool DeleteBackupKey(const std::string& key) = 0;
  virtual bool WriteKey(const std::string& key, const std::string& value) = 0;
  virtual std::string ReadKey(const std::string& key) = 0;
  virtual bool DeleteKey(const std::string& key) = 0;
};

}  // namespace game

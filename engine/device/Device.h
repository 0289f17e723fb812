#pragma once

#include <string>
#include <string_view>
#include <vector>

namespace engine {

enum class Platform { Desktop, Android, Ios };
enum class NetworkKind { None, Mobile, Local };

// What the game runs as and on. All of it may be set, by the command line or a test, before the game asks.
struct DeviceInfo {
  std::string appId = "com.phrasewalk.game";
  std::string appVersion = "1.0.0";
  bool isDevelopment = false;
  std::string launchAddress;  // that opened the game, if any did

  Platform platform = Platform::Desktop;
  std::string id;  // stays the same for this installation
  std::string model;
  std::string system;
  std::string cpu;
  std::string gpu;
  int memoryMegabytes = 0;
  std::string country;  // "UA", or empty
  NetworkKind network = NetworkKind::Local;
  bool hasAccelerometer = false;
  bool hasGyroscope = false;
  bool hasLocation = false;
};

class Device {
 public:
  static DeviceInfo& Info();

  // Hands an address to whatever opens its kind: "https", "http", "mailto" and the page "app-settings:", where the
  // system has the game's settings. Others are logged and refused.
  static void OpenUrl(const std::string& url);
  static void SetClipboard(const std::string& text);
  // Keeps the screen from sleeping, or leaves that to the system again.
  static void KeepAwake(bool awake);
  static void Quit();
};

// While it lives, what the game asks of the device is written down here instead of being done. For tests.
class DeviceRecorder {
 public:
  DeviceRecorder();
  ~DeviceRecorder();
  DeviceRecorder(const DeviceRecorder&) = delete;
  DeviceRecorder& operator=(const DeviceRecorder&) = delete;

  // "open https://…", "clipboard …", "awake on", "awake off", "quit"
  std::vector<std::string> actions;
};

}  // namespace engine

#include "engine/device/Device.h"

#include <SDL.h>
#include <ifaddrs.h>
#include <net/if.h>

#include "engine/core/Loop.h"
#include "engine/data/Culture.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/data/ProtectedFile.h"
#include "engine/data/Unicode.h"

namespace engine {
namespace {

DeviceRecorder* recorder = nullptr;

// True when the action is only to be written down.
bool IsRecorded(std::string action) {
  if (recorder) recorder->actions.push_back(std::move(action));
  return recorder;
}

// What follows a label in a file that describes the system; empty where it says nothing.
std::string ValueIn(const std::string& path, std::string_view label) {
  std::string text;
  try {
    text = Files::Read(path).value_or("");
  } catch (const std::system_error&) {
    return "";  // some of them are not for everybody
  }
  const size_t start = text.find(label);
  if (start == std::string::npos) return "";
  const size_t first = text.find_first_not_of(" \t:=\"", start + label.size());
  if (first == std::string::npos) return "";
  // Whoever built the machine may have written in another encoding, which no message takes.
  return ToUtf8(ToUtf16(text.substr(first, text.find_first_of("\"\n", first) - first)));
}

NetworkKind FindNetwork() {
  ifaddrs* interfaces = nullptr;
  if (getifaddrs(&interfaces) != 0) return NetworkKind::None;
  const std::unique_ptr<ifaddrs, decltype(&freeifaddrs)> owner(interfaces, freeifaddrs);
  for (const ifaddrs* one = interfaces; one; one = one->ifa_next)
    if ((one->ifa_flags & IFF_RUNNING) && !(one->ifa_flags & IFF_LOOPBACK)) return NetworkKind::Local;
  return NetworkKind::None;
}

DeviceInfo Describe() {
  DeviceInfo info;
#ifdef DEVELOPMENT
  info.isDevelopment = true;
#endif
  info.id = ProtectedFile::InstallationId();
  info.model = ValueIn("/sys/class/dmi/id/product_name", "");
  info.system = ValueIn("/etc/os-release", "PRETTY_NAME");
  info.cpu = ValueIn("/proc/cpuinfo", "model name");
  if (SDL_RendererInfo renderer; SDL_GetRenderDriverInfo(0, &renderer) == 0) info.gpu = renderer.name;
  info.memoryMegabytes = SDL_GetSystemRAM();
  info.country = Culture::Current().Country();
  info.network = FindNetwork();
  return info;
}

}  // namespace

DeviceInfo& Device::Info() {
  static DeviceInfo info = Describe();
  return info;
}

void Device::OpenUrl(const std::string& url) {
  const bool isKnown =
      url.starts_with("https://") || url.starts_with("http://") || url.starts_with("mailto:") || url == "app-settings:";
  const bool isClean = std::none_of(url.begin(), url.end(), [](unsigned char c) { return c <= ' ' || c == 0x7F; });
  if (!isKnown || !isClean) return Log::Error("This address is not opened: {}", url);
  if (IsRecorded("open " + url)) return;
  if (SDL_OpenURL(url.c_str()) != 0) Log::Error("The address {} was not opened: {}", url, SDL_GetError());
}

void Device::SetClipboard(const std::string& text) {
  if (IsRecorded("clipboard " + text)) return;
  if (SDL_SetClipboardText(text.c_str()) != 0) Log::Error("The clipboard was not set: {}", SDL_GetError());
}

void Device::KeepAwake(bool awake) {
  if (IsRecorded(awake ? "awake on" : "awake off")) return;
  awake ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

void Device::Quit() {
  if (!IsRecorded("quit")) Loop::Quit();
}

DeviceRecorder::DeviceRecorder() { recorder = this; }
DeviceRecorder::~DeviceRecorder() { recorder = nullptr; }

}  // namespace engine

/*
 * Passes nine addresses to Device::OpenUrl: the first three must reach the recorder as actions,
 * unchanged and in order, while the other six must open nothing and leave six log lines between
 * them.
 */
#include <gtest/gtest.h>

#include "engine/data/Log.h"
#include "engine/device/Device.h"

namespace engine {
namespace {

TEST(Devices, OpenSafeAddressesAlone) {
  DeviceRecorder device;
  LogCapture log;
  const std::string opened[] = {"https://a.example/?q=%20&b=$(c)", "http://a.example",
                                "mailto:help@a.example?subject=S"};
  for (const std::string& url : opened) Device::OpenUrl(url);
  // A good start isn't enough: the fifth address is refused for its line break.
  for (const char* const url :
       {"", "file:///etc/passwd", "--help", "a.example", "https://a.example\n--help", "javascript:1"})
    Device::OpenUrl(url);
  EXPECT_EQ(device.actions, (std::vector<std::string>{"open " + opened[0], "open " + opened[1], "open " + opened[2]}));
  EXPECT_EQ(log.Lines().size(), 6u);
}

}  // namespace
}  // namespace engine

#include "engine/data/Log.h"

#include <spdlog/logger.h>
#include <spdlog/sinks/stdout_color_sinks.h>

#include <atomic>
#include <mutex>

namespace engine {
namespace {

std::atomic<bool> exceptionsOnly = false;
std::mutex captureMutex;
LogCapture* capture = nullptr;

struct Level {
  std::string_view name;
  spdlog::level::level_enum level;
};
constexpr Level kLevels[] = {{"info", spdlog::level::info},
                             {"warning", spdlog::level::warn},
                             {"error", spdlog::level::err},
                             {"exception", spdlog::level::critical}};

// It is never destroyed: whatever ends late may still log.
spdlog::logger& Logger() {
  static spdlog::logger& logger = [&]() -> spdlog::logger& {
    auto* const made = new spdlog::logger("", std::make_shared<spdlog::sinks::stderr_color_sink_mt>());
    made->set_pattern("%H:%M:%S.%e %^%v%$");
    return *made;
  }();
  return logger;
}

}  // namespace

void Log::Write(LogLevel level, std::string_view text) {
  if (exceptionsOnly && level != LogLevel::Exception) return;
  const Level& kind = kLevels[static_cast<int>(level)];
  const std::string line = fmt::format("{}: {}", kind.name, text);
  {
    std::lock_guard lock(captureMutex);
    if (capture) return capture->_lines.push_back(line);
  }
  Logger().log(kind.level, spdlog::string_view_t(line));
}

void Log::SetExceptionsOnly(bool only) { exceptionsOnly = only; }

LogCapture::LogCapture() {
  std::lock_guard lock(captureMutex);
  _outer = std::exchange(capture, this);
}
LogCapture::~LogCapture() {
  std::lock_guard lock(captureMutex);
  capture = _outer;
}

std::vector<std::string> LogCapture::Lines() const {
  std::lock_guard lock(captureMutex);
  return _lines;
}
bool LogCapture::Has(std::string_view part) const {
  for (const std::string& line : Lines())
    if (line.find(part) != std::string::npos) return true;
  return false;
}

}  // namespace engine

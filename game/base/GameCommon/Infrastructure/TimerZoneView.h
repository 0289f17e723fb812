#pragma once

#include <chrono>

#include "engine/widgets/Text.h"

namespace game {

// The place of a running time in a view, with the words before it.
class TimerZoneView final : public Component {
 public:
  // The format is that of std::chrono, such as "%H:%M:%S".
  void SetTimerText(std::chrono::seconds time, const std::string& format);
  void SetLocalization(std::string startString) { _startString = std::move(startString); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> timerText;
  std::string _startString;

  static inline const ComponentClass<TimerZoneView> registered;
};

}  // namespace game

#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"

namespace engine {

// Fills the screen like an advertisement: it can be closed once it has been seen for long enough.
class AdView final : public Component {
 public:
  void Bind(Fields& fields) override;

  // Ends when the player may close it.
  Task<> CountDown(int seconds);
  // Ends when the player has closed it.
  Task<> Closed();

 private:
  Ref<Text> _countdown;
  Ref<Button> _closeButton;

  static inline const ComponentClass<AdView> registered;
};

}  // namespace engine

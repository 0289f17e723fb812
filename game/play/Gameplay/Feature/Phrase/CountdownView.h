#pragma once

#include "engine/widgets/Text.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

// A counter that frees its letter at zero.
class CountdownView final : public BaseBlockerView {
 public:
  void SetCounter(int value) { mainText->SetText(std::to_string(value)); }
  void SetIdle() { animator->SetTrigger("Idle"); }
  Task<> PlayCompleteAsync(CancellationToken token) { return PlayAsync("Unlock", token); }
  // The next value rolls in; where that is cancelled, the previous one stays.
  Task<> PlayTransitionAsync(int previousValue, int nextValue, CancellationToken token);

  void Bind(Fields& fields) override;

 private:
  Ref<engine::Text> mainText;
  Ref<engine::Text> nextText;

  static inline const ComponentClass<CountdownView> registered;
};

}  // namespace game

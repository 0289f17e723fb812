#pragma once

#include "engine/widgets/Text.h"
#include "game/play/Gameplay/Infrastructure/BaseBlockerView.h"

namespace game {

// A counter that frees its letter at zero.
class CountdownView final : public BaseBlockerView {
 public:
  void SetCounter(int value) { mainText->SetText(std::to_string(value)); }
  void SetIdle() { animator->SetTrigger("Idle"); }
  engine::Task<> PlayCompleteAsync(engine::CancellationToken token) { return PlayAsync("Unlock", token); }
  // The next value rolls in; where that is cancelled, the previous one stays.
  engine::Task<> PlayTransitionAsync(int previousValue, int nextValue, engine::CancellationToken token);

  void Bind(engine::Fields& fields) override;

 private:
  engine::Ref<engine::Text> mainText;
  engine::Ref<engine::Text> nextText;

  static inline const engine::ComponentClass<CountdownView> registered;
};

}  // namespace game

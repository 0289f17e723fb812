#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"

namespace game {

// The first thing that players see.
class LobbyLoaderPopupView final : public engine::Component {
 public:
  void Bind(engine::Fields& fields) override;

  // From 0 to 1; the text beside the bar shows whole percents.
  void SetProgressBarValue(float value);
  // Ends when the view has gone out of sight.
  engine::Task<> CloseAsync(engine::CancellationToken token);

 private:
  engine::Ref<engine::Slider> progressBar;
  engine::Ref<engine::Text> progressText;
  engine::Ref<engine::Animator> animator;

  static inline const engine::ComponentClass<LobbyLoaderPopupView> registered;
};

}  // namespace game

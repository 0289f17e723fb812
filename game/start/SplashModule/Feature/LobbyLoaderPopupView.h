#pragma once

#include "engine/animation/Animator.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Text.h"

namespace game {

// The first thing that players see.
class LobbyLoaderPopupView final : public Component {
 public:
  void Bind(Fields& fields) override;

  // From 0 to 1; the text beside the bar shows whole percents.
  void SetProgressBarValue(float value);
  // Ends when the view has gone out of sight.
  Task<> CloseAsync(CancellationToken token);

 private:
  Ref<engine::Slider> progressBar;
  Ref<engine::Text> progressText;
  Ref<engine::Animator> animator;

  static inline const ComponentClass<LobbyLoaderPopupView> registered;
};

}  // namespace game

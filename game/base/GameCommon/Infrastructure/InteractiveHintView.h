#pragma once

#include <optional>

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/BasicHintView.h"

namespace game {

// A hint that tells of the first press after it was shown, wherever that is. Its user then hides it.
class InteractiveHintView final : public BasicHintView {
 public:
  Event<> HintInteracted;

  void ShowHint() override;
  void HideHint() override;
  // Ends with the next such press; show the hint first. A second wait cancels the first.
  Task<> WaitForInteractionAsync(CancellationToken token = {});

 private:
  Task<> WatchForInteraction(CancellationToken token);

  std::optional<CancellationTokenSource> _watch;
  std::optional<engine::CompletionSource<>> _interaction;

  static inline const ComponentClass<InteractiveHintView> registered;
};

}  // namespace game

#pragma once

#include "engine/core/Task.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// A reward on screen.
class BaseRewardView : public Component {
 public:
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  void Bind(Fields& fields) override;

  virtual void SetRewardAmount(int amount) = 0;
  virtual void ShowRewardAmount(bool isOn) = 0;
  virtual void ShowShine(bool isOn) = 0;
  // Lets it appear.
  virtual void Show() = 0;
  // Ends when it has gone to the player.
  virtual Task<> ClaimAsync(CancellationToken token) = 0;

 private:
  Ref<LocalizationTextComponent> localizationTextComponent;
};

}  // namespace game

#pragma once

#include "engine/core/Task.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

namespace game {

// A reward on screen.
class BaseRewardView : public engine::Component {
 public:
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  void Bind(engine::Fields& fields) override;

  virtual void SetRewardAmount(int amount) = 0;
  virtual void ShowRewardAmount(bool isOn) = 0;
  virtual void ShowShine(bool isOn) = 0;
  // Lets it appear.
  virtual void Show() = 0;
  // Ends when it has gone to the player.
  virtual engine::Task<> ClaimAsync(engine::CancellationToken token) = 0;

 private:
  engine::Ref<LocalizationTextComponent> localizationTextComponent;
};

}  // namespace game

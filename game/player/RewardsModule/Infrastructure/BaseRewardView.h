#pragma once

#include "engine/core/Task.h"
#include "engine/templates/Asset.h"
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

// A new view of so many of an item, with its texts. Nothing for an item without a template.
Ref<BaseRewardView> CreateRewardView(const Asset<BaseRewardView>& prefab, int amount, IL12& l12,
                                     engine::Container& container, Ref<SceneObject> parent = nullptr);

}  // namespace game

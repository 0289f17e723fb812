#pragma once

#include "engine/core/Task.h"
#include "engine/draw/Looks.h"
#include "engine/scene/Component.h"
#include "engine/widgets/Receivers.h"

namespace engine {

// Something to tap. Its look shows whether it is pressed or disabled, and what stands on it moves along.
class Button final : public Component, public IClickReceiver, public IPressReceiver {
 public:
  void Bind(Fields& fields) override;
  void OnDisable() override;
  void Draw(Painter& painter) override;
  void Surround(Surroundings& surroundings) const override;
  bool CatchesTap(Vector2 point) const override;
  void OnClick(Vector2 point) override;
  void OnPress(bool isDown) override;

  Event<> Clicked;
  // Ends with the next click.
  Task<> NextClick(CancellationToken token = {});
  // Clicks it by code, also when it is not interactable.
  void Click();

  bool Interactable() const { return _interactable; }
  void SetInteractable(bool interactable);
  const Look* GetLook() const { return _look; }
  void SetLook(const Look& look);
  LookState State() const;

 private:
  const Look* _look = nullptr;
  bool _interactable = true;
  bool _isPressed = false;

  static inline const ComponentClass<Button> registered;
};

}  // namespace engine

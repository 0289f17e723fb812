#pragma once

#include "engine/core/Event.h"
#include "engine/draw/Looks.h"
#include "engine/scene/Component.h"
#include "engine/widgets/Receivers.h"

namespace engine {

class ToggleGroup;

// A switch that a tap turns on or off.
class Toggle final : public Component, public IClickReceiver {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override;
  void OnDestroy() override;
  void Draw(Painter& painter) override;
  bool CatchesTap(Vector2 point) const override;
  void OnClick(Vector2 point) override;

  // Raised with the new value, only when it changes.
  Event<bool> Changed;
  bool IsOn() const { return _isOn; }
  void Set(bool isOn);
  // The same without raising Changed, neither here nor in the group.
  void SetQuiet(bool isOn);
  bool Interactable() const { return _interactable; }
  void SetInteractable(bool interactable);

  // By default the nearest group above it.
  void SetGroup(Ref<ToggleGroup> group);

 private:
  void Change(bool isOn, bool isQuiet);

  const Look* _look = nullptr;
  Ref<ToggleGroup> _group;
  bool _isOn = false;
  bool _interactable = true;

  static inline const ComponentClass<Toggle> registered;
};

// Keeps exactly one of its toggles on.
class ToggleGroup final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  void OnStart() override;

 private:
  friend class Toggle;
  std::vector<Ref<Toggle>> _toggles;

  static inline const ComponentClass<ToggleGroup> registered;
};

}  // namespace engine

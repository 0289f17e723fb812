#pragma once

#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/widgets/Receivers.h"
#include "engine/widgets/Text.h"

namespace engine {

// A line of text that the player writes.
class TextInput final : public Component, public IClickReceiver {
 public:
  void Bind(Fields& fields) override;
  void OnDisable() override;
  void OnUpdate() override;
  void Draw(Painter& painter) override;
  void OnClick(Vector2 point) override;

  // Raised with every change of the text, inside the call that makes it.
  Event<const std::string&> Changed;
  const std::string& GetText() const { return _text; }
  void SetText(std::string text);
  // The most letters that fit; 0 for any number.
  int Limit() const { return _limit; }
  void SetLimit(int letters);
  bool Interactable() const { return _interactable; }
  void SetInteractable(bool interactable);

  // Takes the keyboard, until something else is tapped.
  void Activate();
  void Deactivate();
  bool IsActivated() const;

 private:
  friend class Input;
  void Type(std::string_view text);
  void Erase();

  const Look* _look = nullptr;
  Ref<engine::Text> _label;
  std::string _text;
  int _limit = 0;
  bool _interactable = true;
};

}  // namespace engine

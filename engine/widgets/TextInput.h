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
  void OnCreate() override;
  void OnDisable() override;
  void Draw(Painter& painter) override;
  bool CatchesTap(Vector2 point) const override;
  void OnClick(Vector2 point) override;

  // Raised with every change of the text, inside the call that makes it.
  Event<const std::string&> Changed;
  const std::string& GetText() const { return _text; }
  void SetText(std::string text);
  // The most letters that the player can write; 0 for any number.
  int Limit() const { return _limit; }
  bool Interactable() const { return _interactable; }
  void SetInteractable(bool interactable);
  // What shows the text.
  Text& Label() const { return *_label; }

  // Takes the keyboard, until something else is tapped.
  void Activate();
  void Deactivate();
  bool IsActivated() const;
  // The one that has the keyboard, if any.
  static Ref<TextInput> Activated();

  // Adds to the end, or takes the last letter away, as the player does.
  void Type(std::string_view text);
  void Erase();

 private:
  const Look* _look = nullptr;
  Ref<Text> _label;
  std::string _text;
  int _limit = 0;
  bool _interactable = true;

  static inline const ComponentClass<TextInput> registered;
};

}  // namespace engine

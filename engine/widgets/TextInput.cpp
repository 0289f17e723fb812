/*
 * Keeps the written text and copies it to a label, which draws it; the input itself draws its
 * background and the caret. Type and Erase build a whole new text and hand it to SetText, which
 * updates the label before it raises Changed. All inputs share `activated`, so at most one has the
 * keyboard.
 */
#include "engine/widgets/TextInput.h"

#include "engine/draw/Painter.h"
#include "engine/scene/Canvas.h"
#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace engine {

namespace {

Ref<TextInput> activated;

// In UTF-8 the further bytes of a letter have the form 10xxxxxx. Of the two bytes C3 A9, only C3
// begins a letter.
bool BeginsLetter(char byte) { return (byte & 0xC0) != 0x80; }

}  // namespace

void TextInput::Bind(Fields& fields) {
  fields("label", _label)("look", _look)("text", _text)("limit", _limit)("interactable", _interactable);
}

void TextInput::OnCreate() { _label->SetText(_text); }
void TextInput::OnDisable() { Deactivate(); }

void TextInput::Draw(Painter& painter) {
  const LookState state = !_interactable ? LookState::Disabled : IsActivated() ? LookState::On : LookState::Normal;
  if (_look) painter.Draw(*_look, state, GetRect().Bounds());
  if (!IsActivated()) return;

  const Rect& label = _label->GetRect();
  const TextStyle& style = _label->Style();
  const Vector2 place = label.Bounds().min + _label->Lines().LetterAt(_text.size());
  // The caret's place is in the label's coordinates and goes through the world into those of this
  // input, where it is drawn.
  const Vector2 foot = GetRect().ToLocal(label.ToWorld(place));
  Box caret;
  caret.fill = style.color;
  painter.Draw(caret, {foot + Vector2{2, style.size * -0.2f}, foot + Vector2{6, style.size * 0.8f}});
}

bool TextInput::CatchesTap(Vector2 point) const { return GetRect().Contains(point); }

void TextInput::OnClick(Vector2) {
  if (CanvasGroup::Allows(Owner())) Activate();
}

void TextInput::SetText(std::string text) {
  if (text == _text) return;
  _text = std::move(text);
  _label->SetText(_text);
  Redraw();
  const std::string now = _text;  // a handler may change it again
  Changed.Raise(now);
}

void TextInput::SetInteractable(bool interactable) {
  _interactable = interactable;
  if (!interactable) Deactivate();
  Redraw();
}

void TextInput::Activate() {
  if (!_interactable || !IsActive()) return;
  // The former input gives the keyboard up first, so that it is redrawn without its caret.
  if (activated) activated->Deactivate();
  activated = *this;
  Redraw();
}
void TextInput::Deactivate() {
  // Without this check, disabling some other input would take the keyboard from the active one.
  if (!IsActivated()) return;
  activated = nullptr;
  Redraw();
}
bool TextInput::IsActivated() const { return activated == this; }
Ref<TextInput> TextInput::Activated() { return activated; }

void TextInput::Type(std::string_view text) {
  std::string longer = _text;
  auto letters = std::count_if(_text.begin(), _text.end(), BeginsLetter);
  for (const char byte : text) {
    if (static_cast<unsigned char>(byte) < 0x20) continue;
    // The limit counts letters, not bytes: with a limit of 3 and "ab" written, typing "cd" adds
    // only "c". Stopping at a first byte never leaves half a letter.
    if (BeginsLetter(byte) && _limit > 0 && ++letters > _limit) break;
    longer += byte;
  }
  SetText(std::move(longer));
}

void TextInput::Erase() {
  // Takes off the further bytes of the last letter, then its first byte; an empty text stays as it
  // is.
  std::string shorter = _text;
  while (!shorter.empty() && !BeginsLetter(shorter.back())) shorter.pop_back();
  if (!shorter.empty()) shorter.pop_back();
  SetText(std::move(shorter));
}

}  // namespace engine

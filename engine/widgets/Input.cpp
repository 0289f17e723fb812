/*
 * Collects input in a queue and works it off in the loop's Input stage, so receivers are called
 * from there and in the order of arrival. The static Input functions only append, apart from the
 * end of a pause, which also goes straight to the loop. A press picks its click, press and drag
 * receivers once, and the moves and the release that follow go to these. Pointer reads the state
 * that the last round of work left behind.
 */
#include "engine/widgets/Input.h"

#include <deque>

#include "engine/core/Loop.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneTree.h"
#include "engine/widgets/Pointer.h"
#include "engine/widgets/Receivers.h"
#include "engine/widgets/TextInput.h"

namespace engine {

namespace {

constexpr float kDragDistance = 16;  // in layout units

// The kind decides which of the other fields count; the rest keep their defaults.
struct Happening {
  enum class Kind { Move, Down, Up, Wheel, Text, Key, Focus, Pause } kind;
  Vector2 point = {};
  Vector2 turns = {};
  std::string text = {};
  Input::Key key = {};
  bool value = false;
};
using Kind = Happening::Kind;

// The nearest active component of a kind on the object and above it.
template <class T>
Ref<T> Nearest(Ref<SceneObject> object) {
  // A receiver must also be a Component, or the cast throws. An inactive one is passed over and
  // the search goes on upwards.
  for (; object; object = object->Parent())
    for (const Ref<T>& receiver : object->GetAll<T>())
      if (dynamic_cast<const Component&>(*receiver).IsActive()) return receiver;
  return nullptr;
}

Ref<SceneObject> Topmost(Vector2 point) {
  const auto objects = SceneTree::At(point);
  return objects.empty() ? nullptr : objects[0];
}

// Turns what the player does into presses, clicks and drags.
class Hand {
 public:
  std::deque<Happening> happenings;
  Vector2 point;
  bool pressed = false;
  bool isDown = false;

  void Work() {
    pressed = false;
    // Down, Up, Down, Up arriving together take three frames: the first Down, then Up and the
    // second Down, then the last Up.
    while (!happenings.empty()) {
      // Whoever watches for a press sees it before the click, however quick the finger is.
      if (happenings.front().kind == Kind::Up && pressed) return;
      const Happening happening = std::move(happenings.front());
      // Taken out before it is handled, so a happening whose handler throws is not handled again.
      happenings.pop_front();
      detail::CallGuarded([&] { Take(happening); });
    }
  }

  void Forget() { *this = {}; }

 private:
  void Take(const Happening& happening) {
    switch (happening.kind) {
      case Kind::Move:
        return MoveTo(happening.point);
      case Kind::Down:
        return Press(happening.point);
      case Kind::Up:
        // The release point counts as a last move, so it can still begin a drag and thereby cancel
        // the click.
        MoveTo(happening.point);
        return Release();
      case Kind::Wheel:
        if (const auto receiver = Nearest<IDragReceiver>(Topmost(happening.point))) receiver->OnWheel(happening.turns);
        return;
      case Kind::Text:
        if (const auto input = TextInput::Activated()) input->Type(happening.text);
        return;
      case Kind::Key:
        // The panel key never reaches the text input; of the others, Erase deletes and the rest
        // end the typing.
        if (happening.key == Input::Key::Panel) return Input::PanelKey().Raise();
        if (const auto input = TextInput::Activated())
          happening.key == Input::Key::Erase ? input->Erase() : input->Deactivate();
        return;
      case Kind::Focus:
        return SceneTree::SetFocus(happening.value);
      case Kind::Pause:
        SceneTree::SetPaused(happening.value);
        return Loop::SetPaused(happening.value);
    }
  }

  void Press(Vector2 at) {
    point = _start = at;
    pressed = isDown = true;
    const Ref<SceneObject> object = Topmost(at);
    _click = Nearest<IClickReceiver>(object);
    _press = Nearest<IPressReceiver>(object);
    _drag = Nearest<IDragReceiver>(object);
    _isDragging = false;
    // A press on the active text input itself keeps it active; a press anywhere else, or on
    // nothing, ends the typing before the new receiver hears of it.
    if (const auto input = TextInput::Activated(); input && _click != dynamic_cast<IClickReceiver*>(input.Get()))
      input->Deactivate();
    if (_press) _press->OnPress(true);
  }

  void MoveTo(Vector2 to) {
    const Drag drag{_start, to, to - point};
    point = to;
    if (!isDown || !_drag || drag.delta == Vector2()) return;
    if (!_isDragging) {
      const float scale = dynamic_cast<const Component&>(*_drag).GetRect().WorldScale().x;
      // At a scale of 2 the finger must get 32 away from the start: 31 is still a click, 32 begins
      // the drag.
      if ((to - _start).Length() < kDragDistance * scale) return;
      _isDragging = true;
      // From here on the gesture is a drag: the click is dropped and the pressed receiver let go
      // before the drag receiver is told.
      _click = nullptr;
      LetGo();
      _drag->OnBeginDrag({_start, to, {}});
    }
    // Tested again because callbacks have run since the first test. The delta covers the last move
    // only: after two moves of 10 at scale 1, the drag begins at 20 with a delta of 10.
    if (_drag) _drag->OnDrag(drag);
  }

  void Release() {
    // An Up without a Down before it, as after Forget, does nothing.
    if (!std::exchange(isDown, false)) return;
    LetGo();
    if (_isDragging && _drag) _drag->OnEndDrag({_start, point, {}});
    const Ref<IClickReceiver> click = std::exchange(_click, nullptr);
    _drag = nullptr;
    // It is a click only if the release point leads to the same receiver as the press did. The
    // members are already cleared when the handler runs.
    if (click && Nearest<IClickReceiver>(Topmost(point)) == click) click->OnClick(point);
  }

  void LetGo() {
    // The exchange empties the member first, so a press gets a single OnPress(false), at the start
    // of a drag or at the release.
    if (const Ref<IPressReceiver> press = std::exchange(_press, nullptr)) press->OnPress(false);
  }

  Vector2 _start;
  Ref<IClickReceiver> _click;
  Ref<IPressReceiver> _press;
  Ref<IDragReceiver> _drag;
  bool _isDragging = false;
};

Hand& TheHand() {
  // The outer static makes the two hooks register once, however often the function is called.
  static Hand& hand = []() -> Hand& {
    static Hand hand;
    Loop::On(Stage::Input, [] { hand.Work(); });
    Loop::OnShutdown([] { hand.Forget(); });
    return hand;
  }();
  return hand;
}

// Joins the frame loop when the program starts.
[[maybe_unused]] const Hand& ready = TheHand();

void Add(Happening happening) { TheHand().happenings.push_back(std::move(happening)); }

}  // namespace

void Input::PointerMoved(Vector2 point) { Add({Kind::Move, point}); }
void Input::PointerDown(Vector2 point) { Add({Kind::Down, point}); }
void Input::PointerUp(Vector2 point) { Add({Kind::Up, point}); }
void Input::Wheel(Vector2 point, Vector2 turns) { Add({Kind::Wheel, point, turns}); }
void Input::Typed(std::string text) { Add({.kind = Kind::Text, .text = std::move(text)}); }
void Input::KeyPressed(Key key) { Add({.kind = Kind::Key, .key = key}); }
Event<>& Input::PanelKey() {
  static Event<> event;
  return event;
}
void Input::FocusChanged(bool hasFocus) { Add({.kind = Kind::Focus, .value = hasFocus}); }
void Input::PauseChanged(bool isPaused) {
  // The queue is emptied only by the loop's own stage, so the loop hears of the end of a pause at
  // once; the queued entry then tells the scene tree in order.
  if (!isPaused) Loop::SetPaused(false);
  Add({.kind = Kind::Pause, .value = isPaused});
}
bool Input::WantsText() { return static_cast<bool>(TextInput::Activated()); }

// A release that still waits in the queue does not show here yet.
Vector2 Pointer::Position() { return TheHand().point; }
bool Pointer::Pressed() { return TheHand().pressed; }
bool Pointer::IsDown() { return TheHand().isDown; }
std::vector<Ref<SceneObject>> Pointer::WidgetsUnder() { return SceneTree::At(Position()); }

}  // namespace engine

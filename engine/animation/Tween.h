#pragma once

#include "engine/animation/Ease.h"
#include "engine/animation/Property.h"
#include "engine/core/CompletionSource.h"
#include "engine/core/Vector2.h"

namespace engine {

namespace detail {
struct TweenState;
}

enum class LoopKind { Restart, Yoyo };

// What becomes of a tween when the wait for it is cancelled.
enum class OnCancel {
  Leave,              // it goes on
  Kill,               // it stays where it is
  KillWithCallbacks,  // the same, and what was to follow its end is called
  Complete,           // it jumps to its end
};

// Moves a value over game time, after the animators. It starts by itself, and goes on when nobody holds it any more;
// copies are the same tween. It dies with the object that it moves.
class Tween {
 public:
  // Shows how far the movement is, from 0 to 1.
  using Show = std::function<void(float progress)>;

  // From the value that is there when the tween begins.
  template <class T>
  static Tween To(Property<T> property, std::type_identity_t<T> to, float seconds) {
    return Move<T>(std::move(property), std::nullopt, to, seconds);
  }
  template <class T>
  static Tween FromTo(Property<T> property, std::type_identity_t<T> from, std::type_identity_t<T> to, float seconds) {
    return Move<T>(std::move(property), from, to, seconds);
  }
  // In an arc that rises so high above the straight way.
  static Tween Jump(Property<Vector2> position, Vector2 to, float height, float seconds);
  // Along a smooth curve through all the points, at an even pace.
  static Tween Path(Property<Vector2> position, std::vector<Vector2> points, float seconds);

  // These return the tween itself, so that calls can be chained.
  Tween& SetEase(Ease ease);
  Tween& SetDelay(float seconds);
  // How often it plays, or -1 for ever.
  Tween& Loops(int count, LoopKind kind = LoopKind::Restart);
  Tween& SetId(std::string id);
  // Called when it has reached its end.
  Tween& OnComplete(std::function<void()> callback);
  // Called when it is over, whether it reached its end or not; after OnComplete.
  Tween& OnKill(std::function<void()> callback);

  // Neither completed nor killed; it may be resting.
  bool IsActive() const;
  // Ends it where it is, or first moves it to its end and runs OnComplete.
  void Kill(bool complete = false);
  // Back to the beginning, delay included, to rest there until Play; a tween that is over can be played again.
  Tween& Rewind();
  Tween& Play();

  // The active tweens of an id, resting ones included.
  static std::vector<Tween> List(const std::string& id);
  static void PlayAll(const std::string& id);

 protected:
  explicit Tween(std::shared_ptr<detail::TweenState> state) : _state(std::move(state)) {}

  // `begin` looks at what is there and returns how to show the movement.
  static Tween Start(std::function<bool()> exists, std::function<Show()> begin, float seconds);

  std::shared_ptr<detail::TweenState> _state;

 private:
  friend class Sequence;
  friend Task<> Await(Tween tween, CancellationToken token, OnCancel onCancel, bool throws);

  template <class T>
  static Tween Move(Property<T> property, std::optional<T> from, T to, float seconds) {
    std::function<bool()> exists = property.exists;
    return Start(
        std::move(exists),
        [property = std::move(property), from, to]() -> Show {
          const T start = from ? *from : property.get();
          return [set = property.set, start, to](float progress) { set(Mix(start, to, progress)); };
        },
        seconds);
  }
};

// Several tweens as one, made of steps: each begins when the one appended before it has ended. What a step is to be,
// loops and delay included, is said before it is added.
class Sequence : public Tween {
 public:
  Sequence();

  Sequence& Append(Tween tween);
  // Begins together with the step before it.
  Sequence& Join(Tween tween);
  Sequence& Wait(float seconds);
  Sequence& Call(std::function<void()> callback);

 private:
  Sequence& Add(double start, Tween tween);
};

// Ends when the tween is over. A cancellation does to the tween what `onCancel` says, inside the call that cancels;
// then the wait throws, or ends normally.
Task<> Await(Tween tween, CancellationToken token = {}, OnCancel onCancel = OnCancel::Kill, bool throws = true);

}  // namespace engine

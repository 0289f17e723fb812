#pragma once

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/animation/AnimatedProperty.h"
#include "engine/animation/Ease.h"

namespace engine {

// Stands for the name of a state or a parameter of a controller; made once, it is cheaper than the name.
struct AnimationId {
  constexpr AnimationId() = default;
  constexpr AnimationId(std::string_view name) {
    uint32_t hash = 2166136261;
    for (const char letter : name) hash = (hash ^ static_cast<unsigned char>(letter)) * 16777619;
    value = static_cast<int>(hash);
  }
  constexpr AnimationId(const char* name) : AnimationId(std::string_view(name)) {}
  AnimationId(const std::string& name) : AnimationId(std::string_view(name)) {}

  constexpr bool operator==(const AnimationId&) const = default;

  int value = 0;
};

// How an object animates, as data that all animators of its kind share: states, what leads to them, and what moves in
// each.
//
//   <Controller entry="Idle">
//     <State name="Idle"/>
//     <State name="Show" next="Idle">
//       <Tween node="Window" property="scale" from="0.8" seconds="0.35" ease="BackOut"/>
//       <Event at="0.2" call="OnAppeared"/>
//     </State>
//   </Controller>
//
// `State`: `on` is what leads to it, unless set the trigger of its own name: triggers or true bools (`Opened`), false
// bools (`!Opened`) or ints (`Step=2`), one of which is enough. `from` allows it from one state only, `afterEnd` only
// once the state before has ended. `next` follows by itself, `loop` repeats. `seconds` is by default the end of what
// happens in it.
//
// `Tween`: `node` is the path of names from the animated object, by default the object itself. What is left out of
// `from` and `to` is the value before or that of the template. `at` is when it begins; without `seconds` the value
// jumps. `ease` is a value of Ease.
//
// `Event`: calls a method of a component of the animated object, with `value` if it takes one.
class Controller {
 public:
  struct Track {
    size_t node;
    const AnimatedProperty* property;
  };
  struct Tween {
    float at = 0;
    float seconds = 0;
    Ease ease = Ease::QuadOut;
    std::optional<AnimatedValue> from;
    std::optional<AnimatedValue> to;
  };
  // All that happens to one track in a state, in order.
  struct Curve {
    size_t track;
    std::vector<Tween> tweens;

    float End() const { return tweens.back().at + tweens.back().seconds; }
    AnimatedValue At(float time, const AnimatedValue& initial) const;
  };
  struct Event {
    float at = 0;
    std::string call;
    std::string value;
  };
  // A parameter that is set, or has this number.
  struct Condition {
    AnimationId parameter;
    std::optional<int> number;
  };
  struct State {
    static constexpr int kNone = -1;

    std::string name;
    AnimationId id;
    float seconds = 0;
    bool loop = false;
    int next = kNone;
    std::vector<Curve> curves;
    std::vector<Event> events;

    std::vector<Condition> on;  // any of these leads here
    int from = kNone;
    bool afterEnd = false;
  };

  // Throws ContentException with file, line and reason.
  static std::shared_ptr<const Controller> Load(const std::string& key);
  static std::shared_ptr<const Controller> Parse(std::string_view xml, const std::string& fileName);

  int entry = 0;
  std::vector<State> states;
  std::vector<std::string> nodes;  // by their paths
  std::vector<Track> tracks;
};

}  // namespace engine

/*
 * Plays the states of a controller on an object and the nodes below it. Setting a parameter can
 * enter a state at once; otherwise the shared Frame steps the listed animators, which look for a
 * way out of their state, advance the time and show the curves. An animator whose state has
 * nothing more to show rests outside the list until Enter lists it again. Bind has to find the
 * nodes before OnCreate reads them, and OnCreate has to fill the targets before OnEnable enters
 * the first state.
 */
#include "engine/animation/Animator.h"

#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "engine/templates/Template.h"

namespace engine {

static const ComponentClass<Animator> registered;

// An event that was passed in this step; the controller may end with the object that is called.
struct Animator::Raised {
  Ref<Animator> animator;
  // Keeps the event alive, which is part of the controller, even when a call destroys the
  // animator.
  std::shared_ptr<const Controller> controller;
  const Controller::Event* event;

  void Call() const {
    if (!animator) return;
    bool called = false;
    for (const Ref<Component>& component : animator->Owner().GetAll<Component>())
      if (component) called |= Fields::Call(*component, event->call, event->value);
    if (!called) Log::Error("Nothing has the method \"{}\" that an animation calls", event->call);
  }
};

// All animators in which something happens.
struct Animator::Frame {
  std::vector<Ref<Animator>> animators;

  static Frame& Instance() {
    static Frame frame;
    [[maybe_unused]] static const bool registered = [] {
      Loop::On(Stage::Animators, [] { frame.Step(); });
      Loop::OnShutdown([] { frame.animators.clear(); });
      return true;
    }();
    return frame;
  }

  void Step() {
    const float delta = Time::Delta();
    std::vector<Raised> raised;
    // An animator that is listed during this loop waits for the next step. An index stays valid
    // when the list grows; an iterator might not.
    for (size_t i = 0, count = animators.size(); i < count; ++i) {
      Animator* const animator = animators[i].Get();
      if (animator && animator->IsActive() && !animator->_restingSince) animator->Step(delta, raised);
    }
    std::erase_if(animators, [](const Ref<Animator>& animator) {
      if (!animator) return true;
      animator->_isListed = animator->IsActive() && !animator->_restingSince;
      return !animator->_isListed;
    });
    // Called after the list is settled, since the methods may start, stop or destroy animators.
    for (const Raised& event : raised) detail::CallGuarded([&event] { event.Call(); });
  }
};

void Animator::SetTrigger(AnimationId trigger) {
  // A trigger that is set twice is held once, as the latest.
  ResetTrigger(trigger);
  _parameters.push_back({trigger, 1, true});
  Follow(trigger);
}
void Animator::ResetTrigger(AnimationId trigger) {
  std::erase_if(_parameters, [trigger](const Parameter& p) { return p.isTrigger && p.id == trigger; });
}
void Animator::ResetAllTriggers() {
  std::erase_if(_parameters, [](const Parameter& p) { return p.isTrigger; });
}
void Animator::SetInteger(AnimationId parameter, int value) {
  // An unchanged value leads nowhere, so setting true again does not begin its state anew.
  if (Value(parameter) == value) return;
  std::erase_if(_parameters, [parameter](const Parameter& p) { return p.id == parameter; });
  // 0 is held by absence, which Value reads as 0. It is followed as well, for conditions such as
  // "!open".
  if (value != 0) _parameters.push_back({parameter, value, false});
  Follow(parameter);
}

AnimationId Animator::StateId() const { return Current().id; }

// At rest the time comes from the clock: an animator that came to rest at 2, three seconds ago, at
// speed 0.5 is at 3.5.
float Animator::StateTime() const { return _restingSince ? _time + (Time::Now() - *_restingSince) * _speed : _time; }

float Animator::NormalizedTime() const {
  const float time = StateTime();
  if (Current().seconds > 0) return time / Current().seconds;
  // A state without a length is at 0 when entered and past its end from the first step on: 0.1
  // seconds give 1.1.
  return time > 0 ? 1 + time : 0;
}

const std::string& Animator::Clip() const {
  static const std::string none;
  return Current().seconds > 0 || !Current().curves.empty() ? Current().name : none;
}

void Animator::SetSpeed(float speed) {
  // Settles the time so far at the old speed before the new one counts.
  _time = StateTime();
  if (_restingSince) _restingSince = Time::Now();
  _speed = speed;
}

void Animator::Bind(Fields& fields) {
  fields("controller", _controller)("speed", _speed);
  if (!_controller || !_nodes.empty()) return;
  for (const std::string& path : _controller->nodes) {
    Ref<SceneObject>& node = _nodes.emplace_back(path.empty() ? Ref<SceneObject>(Owner()) : Owner().Find(path));
    if (!node) fields(path, node);  // says where it is missing
  }
}

void Animator::OnCreate() {
  for (const Controller::Track& track : _controller->tracks) {
    const AnimatedValue value = track.property->get(*_nodes[track.node]);
    _targets.push_back({value, value});
  }
}

void Animator::OnEnable() {
  Enter(_controller->states[_controller->entry]);
  // A copy, since Follow removes a trigger that it uses. Parameters that were set while the
  // animator was inactive take effect here.
  for (const Parameter& parameter : std::vector(_parameters)) Follow(parameter.id);
}

void Animator::OnDisable() {
  _time = StateTime();
  _restingSince.reset();
}

int Animator::Value(AnimationId parameter) const {
  for (const Parameter& p : _parameters)
    if (p.id == parameter) return p.value;
  return 0;
}

// Whether the condition leads to the state from here and now.
bool Animator::IsOpen(const Controller::State& state, const Controller::Condition& condition) const {
  if (state.from != Controller::State::kNone && state.from != _state) return false;
  if (state.afterEnd && NormalizedTime() <= 1) return false;
  const int value = Value(condition.parameter);
  return condition.number ? value == *condition.number : value != 0;
}

// Enters the first state that the parameter leads to.
bool Animator::Follow(AnimationId parameter) {
  if (!IsActive()) return false;
  for (const Controller::State& state : _controller->states) {
    for (const Controller::Condition& condition : state.on) {
      if (condition.parameter != parameter || !IsOpen(state, condition)) continue;
      // Used up before Enter, because showing the new state can already lead on to another.
      ResetTrigger(parameter);
      Enter(state);
      return true;
    }
  }
  return false;
}

// Triggers wait for any state that they lead to, bools and numbers only for a way out of the state that is current:
// otherwise a true one would lead back to its state for ever.
bool Animator::FollowWaiting() {
  // A successful Follow has removed the trigger from this very list, so the loop must end there.
  for (const Parameter& parameter : _parameters)
    if (parameter.isTrigger && Follow(parameter.id)) return true;
  for (const Controller::State& state : _controller->states) {
    if (state.from != _state) continue;
    for (const Controller::Condition& condition : state.on) {
      if (!IsOpen(state, condition)) continue;
      Enter(state);
      return true;
    }
  }
  return false;
}

void Animator::Enter(const Controller::State& state) {
  // The index comes from the address, so the state must be an element of the controller's list and
  // not a copy.
  _state = static_cast<int>(&state - _controller->states.data());
  _time = 0;
  _round = 0;
  _nextEvent = 0;
  _isInTransition = true;
  _restingSince.reset();
  if (!std::exchange(_isListed, true)) Frame::Instance().animators.push_back(this);

  std::vector<const Controller::Curve*> curves(_targets.size());
  for (const Controller::Curve& curve : Current().curves) curves[curve.track] = &curve;
  // What appears by it may already lead on to another state.
  for (size_t track = 0; track < curves.size() && &state == &Current(); ++track) Show(track, curves[track]);
}

void Animator::Step(float delta, std::vector<Raised>& raised) {
  delta *= _speed;
  if (delta <= 0) return;
  _isInTransition = false;
  // Taken before the time moves on, so that the end is shown before the state is left. A state of
  // 0.5 seconds in steps of 0.2 shows its end at 0.6 and goes to its next state in the step after.
  const bool hadEnded = NormalizedTime() > 1;
  if (FollowWaiting()) return;
  const Controller::State& state = Current();
  if (hadEnded && state.next != Controller::State::kNone) return Enter(_controller->states[state.next]);

  const float before = _time;
  _time += delta;
  // Comes before the curves, as it counts the rounds that Show takes off the time.
  CollectEvents(raised);
  const bool repeats = state.loop && state.seconds > 0 && !(state.curves.empty() && state.events.empty());
  for (const Controller::Curve& curve : state.curves) {
    if (&state != &Current()) return;
    if (repeats || before < curve.End()) Show(curve.track, &curve);
  }
  // Waiting parameters have been tried since the end, and later ones are followed as soon as they
  // are set, so the animator can leave the list without missing them.
  if (hadEnded && !repeats) _restingSince = Time::Now();
}

void Animator::CollectEvents(std::vector<Raised>& raised) {
  const Controller::State& state = Current();
  const bool repeats = state.loop && state.seconds > 0;
  // One long step can pass an event several times. With a loop of 1 second, an event at 0.3 and a
  // step from 0.9 to 2.4, it is raised for 1.3 and for 2.3, and the round ends up as 2.
  while (true) {
    for (; _nextEvent < state.events.size(); ++_nextEvent) {
      if (_round * state.seconds + state.events[_nextEvent].at > _time) return;
      raised.push_back({this, _controller.Share(), &state.events[_nextEvent]});
    }
    if (!repeats || (_round + 1) * state.seconds > _time) return;
    ++_round;
    _nextEvent = 0;
  }
}

// A track without a curve stands as in the template.
void Animator::Show(size_t track, const Controller::Curve* curve) {
  Target& target = _targets[track];
  const float time = _time - static_cast<float>(_round) * Current().seconds;
  const AnimatedValue value = curve ? curve->At(time, target.initial) : target.initial;
  if (value == target.shown) return;
  // Noted before the property is set, since that may enter another state, which has to compare
  // with this value.
  target.shown = value;
  const auto& [node, property] = _controller->tracks[track];
  if (_nodes[node]) property->set(*_nodes[node], value);
}

}  // namespace engine

#pragma once

#include "engine/animation/Controller.h"
#include "engine/scene/Component.h"
#include "engine/templates/Asset.h"

namespace engine {

// Moves its object and those below it through the states of a controller. What the controller animates it sets itself;
// other code leaves it alone. An inactive animator stands still, and begins anew when it is activated.
class Animator final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  // A parameter acts inside the call: when it leads to another state, that is the current one, at time 0, on return. A
  // trigger that leads nowhere stays set until one state is entered by it or it is reset.
  void SetTrigger(AnimationId trigger);
  void ResetTrigger(AnimationId trigger);
  void ResetAllTriggers();
  void SetBool(AnimationId parameter, bool value) { SetInteger(parameter, value); }
  void SetInteger(AnimationId parameter, int value);

  bool IsState(AnimationId state) const { return StateId() == state; }
  AnimationId StateId() const;
  // How often the state has played: 1 is its end, and time runs on after it.
  float NormalizedTime() const;
  // True from a change of state until the next step.
  bool IsInTransition() const { return _isInTransition; }
  // The name of what plays; empty in a state in which nothing happens.
  const std::string& Clip() const;

  float Speed() const { return _speed; }
  void SetSpeed(float speed);

  void Bind(Fields& fields) override;
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

 private:
  struct Parameter {
    AnimationId id;
    int value;
    bool isTrigger;
  };
  struct Target {
    AnimatedValue initial;  // that of the template
    AnimatedValue shown;
  };
  struct Raised;
  struct Frame;

  const Controller::State& Current() const { return _controller->states[_state]; }
  float StateTime() const;
  int Value(AnimationId parameter) const;
  bool IsOpen(const Controller::State& state, const Controller::Condition& condition) const;
  bool Follow(AnimationId parameter);
  bool FollowWaiting();
  void Enter(const Controller::State& state);
  void Step(float delta, std::vector<Raised>& raised);
  void CollectEvents(std::vector<Raised>& raised);
  void Show(size_t track, const Controller::Curve* curve);

  Asset<Controller> _controller;
  std::vector<Ref<SceneObject>> _nodes;  // those of the controller
  std::vector<Target> _targets;          // one for each of its tracks
  std::vector<Parameter> _parameters;    // those that are set, the latest last
  float _speed = 1;

  int _state = 0;
  float _time = 0;
  int _round = 0;
  size_t _nextEvent = 0;
  bool _isInTransition = false;
  bool _isListed = false;
  std::optional<float> _restingSince;
};

}  // namespace engine

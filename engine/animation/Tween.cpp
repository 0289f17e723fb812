#include "engine/animation/Tween.h"

#include "engine/core/Loop.h"

namespace engine {
namespace {

using detail::CallGuarded;

constexpr double kTolerance = 1e-6;  // frames of 1/60 s do not add up to whole seconds exactly

}  // namespace

struct detail::TweenState {
  enum class Phase { Playing, Resting, Part, Over };
  struct Step {
    double start;
    std::shared_ptr<TweenState> tween;  // or else:
    std::function<void()> call;

    double End() const { return start + (tween ? tween->Length() : 0); }
  };

  std::function<bool()> exists;
  std::function<Tween::Show()> begin;  // a sequence has steps instead
  Tween::Show show;
  std::vector<Step> steps;

  double seconds = 0;
  double delay = 0;
  int loops = 1;
  LoopKind kind = LoopKind::Restart;
  Ease ease = Ease::QuadOut;
  std::string id;

  Phase phase = Phase::Playing;
  bool isListed = false;
  double time = 0;
  int pass = 0;
  double walked = -1;  // how far a sequence has played its steps; -1 is before the first one
  std::vector<std::function<void()>> onComplete;
  std::vector<std::function<void()>> onKill;
  CompletionSource<> over;

  bool IsEndless() const { return loops < 0 && seconds > 0; }
  double Length() const {
    return IsEndless() ? std::numeric_limits<double>::infinity() : delay + seconds * std::max(loops, 1);
  }

  // Shows how things stand after so many seconds; false when the object has gone.
  bool Seek(double at) {
    if (begin && !exists()) return false;
    if (begin && !show) {
      if (at < delay) return true;
      show = begin();
    }
    if (seconds <= 0) return ShowPass(1);
    const double passes = std::max(at - delay, 0.0) / seconds;
    const int reached = static_cast<int>(IsEndless() ? passes : std::min(passes, std::max(loops, 1) - 1.0));
    for (; !begin && pass < reached; ++pass)  // a sequence leaves no step out
      if (!ShowPass(1) || (kind == LoopKind::Restart && !ShowPass(0))) return false;
    pass = reached;
    return ShowPass(std::min(passes - pass, 1.0));
  }

  bool ShowPass(double progress) {
    if (kind == LoopKind::Yoyo && pass % 2 == 1) progress = 1 - progress;
    const float eased = Eased(ease, static_cast<float>(progress));
    if (!begin) return eased * seconds < walked ? WalkBack(eased * seconds) : Walk(eased * seconds);
    show(eased);
    return true;
  }

  // Plays the steps between the last moment and this one.
  bool Walk(double to) {
    const double from = std::exchange(walked, to);
    const Phase before = phase;
    for (size_t i = 0; i < steps.size() && steps[i].start <= to && phase == before; ++i) {
      const Step& step = steps[i];
      const double end = step.End();
      if (end <= from) continue;
      if (step.call) CallGuarded(step.call);
      if (!step.tween) continue;
      if (!step.tween->Seek(std::min(to, end) - step.start)) return false;
      if (end <= to) step.tween->End(true);
    }
    return true;
  }
  // Later steps return to where they began before the earlier ones do.
  bool WalkBack(double to) {
    const double from = std::exchange(walked, to > 0 ? to : -1);
    for (auto step = steps.rbegin(); step != steps.rend(); ++step)
      if (step->tween && step->start < from && !step->tween->Seek(std::max(to - step->start, 0.0))) return false;
    return true;
  }

  void Advance(double delta) {
    time += delta;
    const bool isEnd = time >= Length() - kTolerance;
    bool isThere = false;
    CallGuarded([&] { isThere = Seek(isEnd ? Length() : time); });
    if (phase == Phase::Playing && (isEnd || !isThere)) End(isThere);
  }

  void End(bool completed) {
    if (phase == Phase::Over) return;
    phase = Phase::Over;
    const auto completions = std::exchange(onComplete, {});
    const auto kills = std::exchange(onKill, {});
    for (const Step& step : steps)
      if (step.tween) step.tween->End(completed);
    if (completed)
      for (const auto& completion : completions) CallGuarded(completion);
    for (const auto& kill : kills) CallGuarded(kill);
    over.SetResult();
  }
};

namespace {

using detail::TweenState;
using Phase = TweenState::Phase;

struct Tweens {
  std::vector<std::shared_ptr<TweenState>> playing;
  std::vector<std::weak_ptr<TweenState>> named;

  static Tweens& Instance() {
    static Tweens tweens;
    [[maybe_unused]] static const bool registered = [] {
      Loop::On(Stage::Tweens, [] { tweens.Step(); });
      Loop::OnShutdown([] { tweens = {}; });
      return true;
    }();
    return tweens;
  }

  void Play(const std::shared_ptr<TweenState>& tween) {
    tween->phase = Phase::Playing;
    if (!std::exchange(tween->isListed, true)) playing.push_back(tween);
  }

  void Step() {
    const double delta = Time::Delta();
    for (size_t i = 0, count = playing.size(); i < count; ++i) {
      const std::shared_ptr<TweenState> tween = playing[i];
      if (tween->phase == Phase::Playing) tween->Advance(delta);
    }
    std::erase_if(playing, [](const auto& tween) {
      tween->isListed = tween->phase == Phase::Playing;
      return !tween->isListed;
    });
  }
};

}  // namespace

Tween Tween::Start(std::function<bool()> exists, std::function<Show()> begin, float seconds) {
  auto state = std::make_shared<TweenState>();
  state->exists = std::move(exists);
  state->begin = std::move(begin);
  state->seconds = seconds;
  Tweens::Instance().Play(state);
  return Tween(std::move(state));
}

Tween Tween::Jump(Property<Vector2> position, Vector2 to, float height, float seconds) {
  std::function<bool()> exists = position.exists;
  std::function<Show()> begin = [position = std::move(position), to, height]() -> Show {
    return [set = position.set, from = position.get(), to, height](float progress) {
      set(Mix(from, to, progress) + Vector2{0, height * 4 * progress * (1 - progress)});
    };
  };
  return Start(std::move(exists), std::move(begin), seconds);
}

Tween Tween::Path(Property<Vector2> position, std::vector<Vector2> points, float seconds) {
  if (points.empty()) throw std::invalid_argument("A path needs points");
  constexpr int pieces = 10;  // straight ones between two points
  std::vector<Vector2> line = {points.front()};
  std::vector<float> lengths = {0};
  for (size_t i = 0; i + 1 < points.size(); ++i) {
    const Vector2 a = points[std::max<size_t>(i, 1) - 1], b = points[i], c = points[i + 1],
                  d = points[std::min(i + 2, points.size() - 1)];
    for (int piece = 1; piece <= pieces; ++piece) {
      const float t = static_cast<float>(piece) / pieces;
      const Vector2 bend = (a * 2 - b * 5 + c * 4 - d) * t + (b * 3 - a - c * 3 + d) * (t * t);
      const Vector2 next = b + (c - a + bend) * (t / 2);
      lengths.push_back(lengths.back() + (next - line.back()).Length());
      line.push_back(next);
    }
  }
  const Show show = [set = position.set, line = std::move(line), lengths = std::move(lengths)](float progress) {
    const float way = progress * lengths.back();
    const size_t next = std::lower_bound(lengths.begin(), lengths.end(), way) - lengths.begin();
    if (next == 0 || next == line.size()) return set(next == 0 ? line.front() : line.back());
    set(Mix(line[next - 1], line[next], (way - lengths[next - 1]) / (lengths[next] - lengths[next - 1])));
  };
  return Start(
      position.exists, [show] { return show; }, seconds);
}

Tween& Tween::SetEase(Ease ease) {
  _state->ease = ease;
  return *this;
}
Tween& Tween::SetDelay(float seconds) {
  _state->delay = seconds;
  return *this;
}
Tween& Tween::Loops(int count, LoopKind kind) {
  _state->loops = count;
  _state->kind = kind;
  return *this;
}
Tween& Tween::SetId(std::string id) {
  auto& named = Tweens::Instance().named;
  std::erase_if(named, [this](const auto& tween) { return tween.expired() || tween.lock() == _state; });
  named.push_back(_state);
  _state->id = std::move(id);
  return *this;
}
Tween& Tween::OnComplete(std::function<void()> callback) {
  _state->onComplete.push_back(std::move(callback));
  return *this;
}
Tween& Tween::OnKill(std::function<void()> callback) {
  _state->onKill.push_back(std::move(callback));
  return *this;
}

bool Tween::IsActive() const { return _state->phase != Phase::Over; }

void Tween::Kill(bool complete) {
  if (_state->phase == Phase::Part || !IsActive()) return;
  const std::shared_ptr<TweenState> state = _state;
  if (complete) CallGuarded([&] { state->Seek(state->IsEndless() ? state->delay + state->seconds : state->Length()); });
  state->End(complete);
}

Tween& Tween::Rewind() {
  if (!IsActive()) _state->over = {};
  _state->phase = Phase::Resting;
  _state->time = 0;
  if (_state->begin || _state->walked >= 0) {
    _state->pass = 0;
    _state->Seek(_state->delay);
  }
  return *this;
}
Tween& Tween::Play() {
  if (_state->phase == Phase::Resting) Tweens::Instance().Play(_state);
  return *this;
}

std::vector<Tween> Tween::List(const std::string& id) {
  std::vector<Tween> found;
  for (const auto& named : Tweens::Instance().named)
    if (auto state = named.lock(); state && state->id == id && state->phase != Phase::Over)
      found.push_back(Tween(std::move(state)));
  return found;
}
void Tween::PlayAll(const std::string& id) {
  for (Tween& tween : List(id)) tween.Play();
}

Sequence::Sequence() : Tween(Start({}, {}, 0)) { SetEase(Ease::Linear); }

Sequence& Sequence::Add(double start, Tween tween) {
  TweenState& part = *tween._state;
  if (part.IsEndless()) throw std::invalid_argument("A step of a sequence must end");
  part.phase = Phase::Part;
  _state->steps.push_back({start, tween._state, {}});
  _state->seconds = std::max(_state->seconds, start + part.Length());
  return *this;
}
Sequence& Sequence::Append(Tween tween) { return Add(_state->seconds, std::move(tween)); }
Sequence& Sequence::Join(Tween tween) {
  return Add(_state->steps.empty() ? 0 : _state->steps.back().start, std::move(tween));
}
Sequence& Sequence::Wait(float seconds) {
  _state->seconds += seconds;
  return *this;
}
Sequence& Sequence::Call(std::function<void()> callback) {
  _state->steps.push_back({_state->seconds, nullptr, std::move(callback)});
  return *this;
}

Task<> Await(Tween tween, CancellationToken token, OnCancel onCancel, bool throws) {
  if (!tween.IsActive()) co_return;
  try {
    co_await tween._state->over.Wait(std::move(token));
    co_return;
  } catch (const OperationCanceledException&) {
  }
  if (onCancel == OnCancel::KillWithCallbacks)
    tween._state->End(true);
  else if (onCancel != OnCancel::Leave)
    tween.Kill(onCancel == OnCancel::Complete);
  if (throws) throw OperationCanceledException();
}

}  // namespace engine

#pragma once

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/ActionDisposable.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

// Base of what plays the tutorials of a screen, one at a time.
template <class Tutorial>
class TutorialRunner : public Object {
 protected:
  using Tutorials = std::map<TutorialType, std::shared_ptr<Tutorial>>;

  // Two tutorials of one type are an error.
  explicit TutorialRunner(const std::vector<std::shared_ptr<Tutorial>>& tutorials) {
    for (const auto& tutorial : tutorials)
      if (!_tutorials.emplace(tutorial->TutorialType(), tutorial).second)
        throw std::invalid_argument("Two tutorials are " + ToStringValue(tutorial->TutorialType()));
  }

  // A skipped tutorial ends like a finished one; where its screen has gone, all that waits for it is cancelled too.
  // However it ends, it leaves nothing on the screen.
  Task<> Play(std::shared_ptr<Tutorial> tutorial, CancellationToken token) {
    _active = tutorial;
    const ActionDisposable end([this, tutorial] {
      tutorial->Dispose();
      if (_active == tutorial) _active = nullptr;
    });
    const bool isCancelled = co_await engine::Quiet(tutorial->PlayTutorial(token));
    engine::ThrowIfCancelled(token);
    if (isCancelled && tutorial->IsPlaying()) throw engine::OperationCanceledException();
  }
  void DisposeActive() {
    if (const auto active = std::exchange(_active, nullptr)) active->Dispose();
  }

  const Tutorials& All() const { return _tutorials; }
  const std::shared_ptr<Tutorial>& Active() const { return _active; }

 private:
  Tutorials _tutorials;
  std::shared_ptr<Tutorial> _active;
};

}  // namespace game

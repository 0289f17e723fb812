/*
 * Runs a share from 0 to 1 over the set seconds and writes it on each update into the paint of the
 * Image that the same object must carry.
 */
#include "engine/widgets/Effect.h"

#include "engine/core/Time.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Image.h"

namespace engine {

void Effect::Bind(Fields& fields) { fields("kind", _kind)("seconds", _seconds); }

void Effect::Play() {
  _time = 0;
  _isPlaying = _seconds > 0;
  Show(_isPlaying ? 0 : 1);
}

void Effect::OnUpdate() {
  if (!_isPlaying) return;
  _time += Time::Delta();
  // Settled before the share, so the last step shows exactly 1: of 2 seconds, 0.5 gives 0.25 and
  // 2.01 gives 1.
  _isPlaying = _time < _seconds;
  Show(_isPlaying ? _time / _seconds : 1);
}

void Effect::Show(float share) {
  const Ref<Image> image = Owner().Get<Image>();
  (_kind == Kind::Dissolve ? image->_paint.dissolved : image->_paint.shine) = share;
  Redraw();
}

}  // namespace engine

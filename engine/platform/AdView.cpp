/*
 * Runs the two phases of a shown ad: CountDown hides the close button until the time is up, then
 * Closed waits for the click.
 */
#include "engine/platform/AdView.h"

#include "engine/core/Waits.h"
#include "engine/templates/Template.h"

namespace engine {

void AdView::Bind(Fields& fields) { fields("countdown", _countdown)("closeButton", _closeButton); }

Task<> AdView::CountDown(int seconds) {
  _closeButton->Owner().SetActive(false);
  for (; seconds > 0; --seconds) {
    _countdown->SetText(std::to_string(seconds));
    co_await Delay(1, DestroyToken(), TimeKind::Real);
  }
  _countdown->Owner().SetActive(false);
  _closeButton->Owner().SetActive(true);
}

Task<> AdView::Closed() {
  co_await _closeButton->NextClick(DestroyToken());
  // Removes the parent with this view in it, so nothing here may be used afterwards.
  Owner().Parent()->Destroy();
}

}  // namespace engine

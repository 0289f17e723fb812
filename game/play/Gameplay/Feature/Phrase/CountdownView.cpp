/*
 * Binds the counter's two texts and rolls from one value to the next.
 */
#include "game/play/Gameplay/Feature/Phrase/CountdownView.h"

#include "engine/templates/Template.h"

namespace game {

void CountdownView::Bind(Fields& fields) {
  BaseBlockerView::Bind(fields);
  fields("mainText", mainText)("nextText", nextText);
}

Task<> CountdownView::PlayTransitionAsync(int previousValue, int nextValue, CancellationToken token) {
  // From 3 to 2, the main text shows 3 and the next text 2 until the animation ends; then the main
  // text takes over the 2.
  SetCounter(previousValue);
  nextText->SetText(std::to_string(nextValue));
  co_await PlayAsync("Transition", token);
  SetCounter(nextValue);
}

}  // namespace game

/*
 * Passes animation events on to handlers registered by event name. The template calls OnEvent for
 * a bare name and OnEventAnimationEvent for a name with values; WaitForEventAsync lets a coroutine
 * wait for a bare one.
 */
#include "game/base/Helpers/Infrastructure/AnimationEventsReceiver.h"

#include <sstream>

#include "engine/templates/Template.h"

namespace game {

bool ParseValue(std::string_view text, AnimationEvent& value) {
  std::istringstream parts{std::string(text)};
  // Name and number are required, the real is optional: "Shot 3" and "Shot 3 0.5" pass, "Shot" and
  // "Shot 3 0.5 x" do not. A refused text may leave value partly filled.
  if (!(parts >> value.name >> value.number)) return false;
  parts >> std::ws;
  return parts.eof() || (parts >> value.real && (parts >> std::ws).eof());
}

void AnimationEventsReceiver::Bind(Fields& fields) {
  fields("OnEvent", this, &AnimationEventsReceiver::OnEvent);
  fields("OnEventAnimationEvent", this, &AnimationEventsReceiver::OnEventAnimationEvent);
}

void AnimationEventsReceiver::OnEvent(const std::string& eventName) { _events[eventName].plain.Raise(); }

void AnimationEventsReceiver::OnEventAnimationEvent(const AnimationEvent& animationEvent) {
  const Handlers& handlers = _events[animationEvent.name];
  // Both kinds of handler are called for each event, even if the text gave no real.
  handlers.number.Raise(animationEvent.number);
  handlers.real.Raise(animationEvent.real);
}

Task<> AnimationEventsReceiver::WaitForEventAsync(std::string eventName, CancellationToken token) {
  engine::CompletionSource<> source;
  // Lives as long as the wait, and is dropped when that ends or is cancelled.
  const Subscription subscription = SubscribeToEvent(eventName, [source]() mutable { source.SetResult(); });
  co_await source.Wait(token);
}

}  // namespace game

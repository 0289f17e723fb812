#include "game/base/Helpers/Infrastructure/TweenHelper.h"

namespace game {

using engine::OnCancel;

Task<> TweenHelper::PlayAsync(const std::string& id, OnCancel onCancel, CancellationToken token) {
  engine::Tween::PlayAll(id);
  std::vector<Task<>> waits;
  for (const engine::Tween& tween : engine::Tween::List(id)) waits.push_back(Await(tween, token, onCancel));
  return WhenAll(std::move(waits));
}

Task<> TweenHelper::PlayAsync(const std::vector<Ref<engine::TweenComponent>>& animations, OnCancel onCancel,
                              CancellationToken token) {
  std::vector<Task<>> waits;
  for (const auto& animation : animations) waits.push_back(PlayAsync(animation, onCancel, token));
  return WhenAll(std::move(waits));
}

Task<> TweenHelper::PlayAsync(Ref<engine::TweenComponent> animation, OnCancel onCancel, CancellationToken token) {
  engine::Tween tween = animation->Make();
  tween.Rewind().Play();
  return Await(tween, std::move(token), onCancel);
}

}  // namespace game

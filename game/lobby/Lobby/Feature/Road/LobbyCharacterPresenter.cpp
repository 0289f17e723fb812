#include "game/lobby/Lobby/Feature/Road/LobbyCharacterPresenter.h"

#include "engine/scene/Rect.h"
#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"

namespace game {

void LobbyCharacterPresenter::Initialize(Ref<SceneObject> container) {
  _container = container;
  Spawn();
  RegisterActionReactions();
  _characterChanged = _characterController.CharacterChanged.Subscribe([this] { Spawn(); });
}

void LobbyCharacterPresenter::Dispose() {
  _characterChanged.Unsubscribe();
  _jumpLanded.Unsubscribe();
}

void LobbyCharacterPresenter::Spawn() {
  const Ref<BaseCharacterView> earlier = _character;
  _character = _characterController.SpawnCurrentCharacter(_container);
  if (earlier) earlier->Owner().Destroy();
  if (!_character) return;
  _jumpLanded = _character->JumpLanded.Subscribe(
      [this] { _multimediaController.PlayHapticFeedback(VibrationPattern::Selection); });
}

void LobbyCharacterPresenter::DetachCharacter() {
  if (_character) _character->SetParent(nullptr, true);
}
void LobbyCharacterPresenter::AttachCharacter(Ref<SceneObject> container) {
  if (!_character) return;
  _character->SetParent(container, true);
  _character->GetRect().SetAnchoredPosition({});
}

void LobbyCharacterPresenter::RegisterActionReactions() {
  ILobbyActionService& service = _lobbyActionService;
  service.RegisterActionReaction<CharacterJumpToNextLevelAction>([this](auto action, auto token) {
    const bool isAfterStar = action.completeLevelGameMode == GameModeType::Star;
    const char* const sound =
        isAfterStar ? AudioSoundParams::LobbyStarLevelCompleted : AudioSoundParams::LobbyJourneyNextLevel;
    return MoveTo(action.nextLevelContainer, CharacterAnimationType::JumpSuccess, sound, token);
  });
  service.RegisterActionReaction<CharacterSkipLevelJumpAction>([this](auto action, auto token) {
    return MoveTo(action.nextLevelContainer, CharacterAnimationType::SkipJump,
                  AudioSoundParams::LobbyStarLevelChipFallDown, token);
  });
  service.RegisterActionReaction<CharacterIdleJumpAction>([this](auto, auto token) {
    _multimediaController.PlaySound(AudioSoundParams::LobbyJourneyStay);
    return Play(CharacterAnimationType::JumpIdle, token);
  });
  service.RegisterActionReaction<CharacterIdleAction>([this](auto, auto) {
    if (_character) _character->PlayAnimation(CharacterAnimationType::Idle);
    return CompletedTask();
  });
  service.RegisterActionReaction<CharacterEarnedXpAction>(
      [this](auto action, auto token) { return CelebrateXp(action, token); });
  service.RegisterActionReaction<CharacterLostXpAction>(
      [this](auto action, auto token) { return MournXp(action, token); });
}

Task<> LobbyCharacterPresenter::MoveTo(Ref<SceneObject> container, CharacterAnimationType animationType,
                                       const std::string& sound, CancellationToken token) {
  _container = container;
  _multimediaController.PlaySound(sound);
  if (!_character) return CompletedTask();
  return _character->PlayAnimationAtTargetAsync(animationType, container, std::move(token));
}

Task<> LobbyCharacterPresenter::Play(CharacterAnimationType animationType, CancellationToken token) {
  return _character ? _character->PlayAnimationAsync(animationType, std::move(token)) : CompletedTask();
}

Task<> LobbyCharacterPresenter::CelebrateXp(CharacterEarnedXpAction, CancellationToken token) {
  if (!_character) co_return;
  _character->PlayCupAnimation(true);
  co_await Play(CharacterAnimationType::JumpWithEarnedScore, token);
  if (_character) _character->PlayAnimation(CharacterAnimationType::Idle);
}

Task<> LobbyCharacterPresenter::MournXp(CharacterLostXpAction, CancellationToken token) {
  if (!_character) return CompletedTask();
  _character->PlayCupAnimation(false);
  return _character->PlayEmotion(CharacterEmotionType::Sadness, std::move(token));
}

}  // namespace game

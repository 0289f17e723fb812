#include "game/player/MainCharacterModule/Feature/CharacterController.h"

namespace game {

Ref<BaseCharacterView> CharacterFactory::SpawnCharacter(const std::string& characterID, Ref<SceneObject> parent) {
  const CharacterData& character = _characterDatabase.GetCharacterDataByID(characterID);
  if (character.characterID.empty() || !character.characterPrefab) {
    _logService.LogError("Character with ID " + characterID + " not found. Failed to spawn character.");
    return nullptr;
  }
  const auto view = _gameObjectFactory.CreateFromComponentOnPrefab(*character.characterPrefab);
  const std::string pictures = "characters/" + character.characterID;
  view->SetPictures(engine::Assets::Load<engine::Sprite>(pictures + "-head"),
                    engine::Assets::Load<engine::Sprite>(pictures + "-body"));
  if (parent) view->SetParent(parent, false);
  return view;
}

void CharacterController::SetCurrentCharacterID(const std::string& characterID) {
  CharacterInfo info = Info();
  info.characterID = characterID;
  _userProfile.Set(std::move(info));
  CharacterChanged.Raise();
}

void CharacterController::SetNickname(const std::string& nickname) {
  CharacterInfo info = Info();
  info.nickname = nickname;
  _userProfile.Set(std::move(info));
  NicknameChanged.Raise();
}

}  // namespace game

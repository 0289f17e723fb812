#pragma once

#include "game/player/MainCharacterModule/Infrastructure/ICharacterDatabase.h"

namespace game {

// Puts characters on the screen.
class ICharacterFactory {
 public:
  virtual ~ICharacterFactory() = default;
  // Nothing, and an error in the log, where there is no such character and no default one.
  virtual Ref<BaseCharacterView> SpawnCharacter(const std::string& characterID, Ref<SceneObject> parent) = 0;
  virtual std::vector<std::string> GetExistingCharacterIDs() const = 0;
  virtual std::string GetTutorialCharacterID() const = 0;
};

// The player's character and name.
class ICharacterController {
 public:
  virtual ~ICharacterController() = default;
  Event<> CharacterChanged;
  Event<> NicknameChanged;

  virtual std::string CharacterID() const = 0;
  virtual std::string Nickname() const = 0;
  virtual void SetCurrentCharacterID(const std::string& characterID) = 0;
  virtual void SetNickname(const std::string& nickname) = 0;

  virtual Ref<BaseCharacterView> SpawnCharacterByID(const std::string& characterID, Ref<SceneObject> parent) = 0;
  virtual Ref<BaseCharacterView> SpawnCurrentCharacter(Ref<SceneObject> parent) = 0;
  virtual Ref<BaseCharacterView> SpawnDefaultCharacterID(Ref<SceneObject> parent) = 0;
  virtual Asset<engine::Sprite> GetCharacterSpriteByID(const std::string& characterID) const = 0;
  virtual Asset<engine::Sprite> GetCharacterCurrentSpriteByID() const = 0;
};

}  // namespace game

#pragma once

#include "game/player/MainCharacterModule/Infrastructure/BaseCharacterView.h"

namespace game {

// A character that ships with the game. Its pictures are named after its id: "characters/walker" is the portrait, with
// "-head" and "-body" the parts of the figure.
struct CharacterData {
  std::string characterID;  // empty stands for nobody
  Asset<BaseCharacterView> characterPrefab;
  Asset<engine::Sprite> characterIcon;
  bool isTutorialCharacter = false;
  bool isDefault = false;

  void Bind(Fields& fields);
};

class ICharacterDatabase {
 public:
  virtual ~ICharacterDatabase() = default;
  // An unknown id is an error in the log, and gives the default character.
  virtual const CharacterData& GetCharacterDataByID(const std::string& id) const = 0;
  // Those that players can be, in their order.
  virtual std::vector<std::string> GetExistingCharacterIDs() const = 0;
  // Empty where there is none.
  virtual std::string GetTutorialCharacterID() const = 0;
  virtual std::string GetDefaultCharacterID() const = 0;
  virtual Asset<engine::Sprite> GetCharacterIcon(const std::string& characterID) const = 0;
};

}  // namespace game

#pragma once

namespace game {

// Ids of items in the player's inventory. Those that end in "/" begin the ids of their kind.
struct InventoryItems {
  static constexpr char PuzzlePiece[] = "PP";
  static constexpr char BoosterHintID[] = "boosters/hint";  // not the hint of the play screen, "booster/openLetter"
  static constexpr char ProfileAvatarId[] = "profile/avatar/";
  static constexpr char BananaAvatarItemName[] = "profile/avatar/banana";
  static constexpr char AvocadoAvatarItemName[] = "profile/avatar/avocado";
  static constexpr char CactusAvatarItemName[] = "profile/avatar/cactus";
  static constexpr char ProfileFrameId[] = "profile/frame/";
  static constexpr char GoldenFrameItemName[] = "profile/frame/golden";
  static constexpr char BlueFrameItemName[] = "profile/frame/blue";
  static constexpr char RedFrameItemName[] = "profile/frame/red";
};

}  // namespace game

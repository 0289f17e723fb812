#pragma once

namespace game {

struct ProfileConstants {
  static constexpr int ItemsOnShelf = 3;
  // One more shelf of avatars that are still to come.
  static constexpr int LockedAvatarItemsAtTheEnd = 3;

  static constexpr int NicknameMinSymbols = 2;
  static constexpr char NicknameTemplate[] = "Banana{0}";

  // Under which the ads and the store know where the player is.
  static constexpr char AdPlacementCharacter[] = "character gift";
  static constexpr char AdPlacementFrame[] = "frame gift";
  static constexpr char PurchasePlacementCharacter[] = "player profile character";
  static constexpr char PurchasePlacementFrame[] = "player profile frame";

  // Why an item was unlocked.
  static constexpr char ReasonRewards[] = "rewards";
  static constexpr char ReasonInApp[] = "inapp";
  static constexpr char ReasonLevelProgress[] = "level progress";
  static constexpr char ReasonSpecial[] = "special";

  // What the inventory is told of the profile's items.
  static constexpr char SourceProfile[] = "profile";
  static constexpr char ReasonReward[] = "reward";
  static constexpr char ReasonCheat[] = "cheat";

  static constexpr char NotificationStatusId[] = "PlayerProfile";
};

}  // namespace game

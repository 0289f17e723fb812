#pragma once

namespace game {

// How a profile item is won.
enum class ProfileSourceType { None = 0, Journey = 1, Ads = 2, Purchase = 3, DailyChallenge = 4, Gift = 5 };

enum class ProfileItemType { None = 0, Avatar = 1, Frame = 2 };

}  // namespace game

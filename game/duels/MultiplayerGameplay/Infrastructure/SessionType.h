#pragma once

namespace game {

// The sides of a duel.
enum class SessionType { Player, Opponent };

constexpr SessionType OtherSide(SessionType side) {
  return side == SessionType::Player ? SessionType::Opponent : SessionType::Player;
}

// Something that each side has: Sides<int> scores{10, 5}; scores[SessionType::Opponent] is 5.
template <class T>
struct Sides {
  T player;
  T opponent;

  T& operator[](SessionType side) { return side == SessionType::Player ? player : opponent; }
  const T& operator[](SessionType side) const { return side == SessionType::Player ? player : opponent; }
};

}  // namespace game

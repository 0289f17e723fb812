#pragma once

#include <utility>

namespace game {

// Lets one at a time through: who comes meanwhile finds the flag taken, and is false. Gives it back at its end:
//   const Turn turn(_isGoingOn);
//   if (turn) co_await GoOn(OpenToken());
class [[nodiscard]] Turn {
 public:
  explicit Turn(bool& isTaken) : _isTaken(isTaken), _isMine(!std::exchange(isTaken, true)) {}
  Turn(const Turn&) = delete;
  Turn& operator=(const Turn&) = delete;
  ~Turn() {
    if (_isMine) _isTaken = false;
  }
  explicit operator bool() const { return _isMine; }

 private:
  bool& _isTaken;
  const bool _isMine;
};

}  // namespace game

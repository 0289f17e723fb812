#pragma once

#include <stdexcept>
#include <string>

namespace game {

// The backend can't be reached: the call may be made again when it can.
class ConnectionLostException : public std::runtime_error {
 public:
  ConnectionLostException() : std::runtime_error("The connection to the backend is lost") {}
};

// This tournament can't go on.
class TournamentFatalException : public std::runtime_error {
 public:
  explicit TournamentFatalException(const std::string& message)
      : std::runtime_error("[Tournament fatal exception]: " + message) {}
};

class TournamentScoreNotAcceptedException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

class UserAlreadyParticipatingException : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

}  // namespace game

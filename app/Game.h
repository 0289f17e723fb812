#pragma once

#include "backend/LocalBackend.h"
#include "engine/core/Container.h"

namespace game {

// The whole game, from its start to its end. Frames run outside: in the window's loop, or step by step in a test.
class Game {
 public:
  struct Options {
    std::string launchAddress;   // that opened the game, if any did
    std::string dataFolder;      // where the game keeps its data; the user's own folder unless set
    std::string backendAddress;  // "host:port"; without one the game brings a backend of its own
  };

  // Throws where the game cannot even begin.
  explicit Game(const Options& options);
  ~Game();

  engine::Container& Project() { return _project; }
  // Null when the game was given the address of another.
  backend::LocalBackend* Backend() { return _backend.get(); }

 private:
  Game() = default;
  void FindBackend(std::string address);

  std::unique_ptr<backend::LocalBackend> _backend;
  engine::Container _project;
};

}  // namespace game

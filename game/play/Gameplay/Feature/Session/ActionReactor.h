#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Infrastructure/IActionReactor.h"

namespace game {

class ActionReactor final : public Object, public IActionReactor {
 public:
  void KeepAlive(std::shared_ptr<const void> object) override { _kept.push_back(std::move(object)); }

 protected:
  Subscription Register(std::type_index type, Reaction reaction) override;
  Task<> Execute(std::type_index type, std::shared_ptr<const void> action, CancellationToken token) override;

 private:
  struct Entry {
    std::type_index type;
    std::shared_ptr<bool> active;
    Reaction reaction;
  };
  std::vector<std::shared_ptr<Entry>> _reactions;
  std::vector<std::shared_ptr<const void>> _kept;
};

}  // namespace game

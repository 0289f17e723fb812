#pragma once

#include "engine/core/Container.h"
#include "game/base/CommandsCommon/Infrastructure/ICompositeCommandFactory.h"

namespace game {

class CompositeCommandFactory final : public ICompositeCommandFactory {
 public:
  explicit CompositeCommandFactory(engine::Container& container) : _container(container) {}
  ICompositeCommand& Create(const std::string& compositeCommandId) override {
    return _container.Resolve<ICompositeCommand>(compositeCommandId);
  }

 private:
  engine::Container& _container;
};

}  // namespace game

#pragma once

#include "engine/core/Container.h"
#include "game/base/CommandsCommon/Infrastructure/ICompositeCommand.h"
#include "game/base/Core/Infrastructure/TypeName.h"

namespace game {

// Gives a plain command a progress: 0 until it ends, however it ends, then 1.
std::shared_ptr<IProgressCommand> AdaptProgress(std::shared_ptr<ICommand> command, std::string name);

// Declares a composite command in an installer:
//   CreateCompositeCommand(container, "LobbyCompositeCommand").AddCommand<A>().AddCommand<B>().BindAsSequence();
// The composite and its commands are made once, at the first request, and serve every later run.
class CompositeCommandBuilder {
 public:
  CompositeCommandBuilder(engine::Container& container, std::string id) : _container(container), _id(std::move(id)) {}

  template <class Command>
  CompositeCommandBuilder& AddCommand() {
    static_assert(std::is_base_of_v<ICommand, Command>);
    _commands.push_back([](engine::Container& commands) {
      if constexpr (std::is_base_of_v<IProgressCommand, Command>) {
        commands.Bind<IProgressCommand>().template To<Command>();
      } else {
        commands.Bind<IProgressCommand>().ToFactory([](engine::Container& container) {
          return AdaptProgress(container.Create<Command>(), ShortTypeName<Command>());
        });
      }
    });
    return *this;
  }

  // The commands run one after another.
  void BindAsSequence();
  // The commands run side by side.
  void BindAsAsync();

 private:
  template <class Composite>
  void BindAs();

  engine::Container& _container;
  std::string _id;
  std::vector<std::function<void(engine::Container&)>> _commands;
};

inline CompositeCommandBuilder CreateCompositeCommand(engine::Container& container, std::string id) {
  return {container, std::move(id)};
}

}  // namespace game

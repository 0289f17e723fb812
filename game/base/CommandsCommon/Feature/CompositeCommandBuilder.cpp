#include "game/base/CommandsCommon/Infrastructure/CompositeCommandBuilder.h"

#include "game/base/CommandsCommon/Feature/AsyncCompositeCommand.h"
#include "game/base/CommandsCommon/Feature/ProgressCommandAdapter.h"
#include "game/base/CommandsCommon/Feature/SequenceCompositeCommand.h"

namespace game {

std::shared_ptr<IProgressCommand> AdaptProgress(std::shared_ptr<ICommand> command, std::string name) {
  return std::make_shared<ProgressCommandAdapter>(std::move(command), std::move(name));
}

template <class Composite>
void CompositeCommandBuilder::BindAs() {
  const auto install = [addCommands = _commands](engine::Container& commands) {
    for (const auto& addCommand : addCommands) addCommand(commands);
    commands.Bind<ICompositeCommand>().To<Composite>().AsSingle();
  };
  _container.Bind<ICompositeCommand>().WithId(_id).FromInstaller(install).AsCached();
}

void CompositeCommandBuilder::BindAsSequence() { BindAs<SequenceCompositeCommand>(); }
void CompositeCommandBuilder::BindAsAsync() { BindAs<AsyncCompositeCommand>(); }

}  // namespace game

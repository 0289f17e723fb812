#include <cstdio>

#include "Folders.h"
#include "app/Game.h"
#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "engine/draw/Looks.h"
#include "engine/draw/Window.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"

namespace {

constexpr char kHelp[] =
    "phrasewalk [options]\n"
    "  --link ADDRESS       starts as if this address had opened the game\n"
    "  --data FOLDER        keeps the game's data here, not in $XDG_DATA_HOME/phrasewalk\n"
    "  --backend HOST:PORT  plays with this backend, not with one of the game's own; its key belongs into\n"
    "                       content/settings/ZephraneSharedSettings.json\n"
    "  --gallery            shows every widget and look\n"
    "  --help               shows this text\n";

void ShowGallery(engine::Window& window) {
  engine::Container container;
  engine::Assets::Load<engine::Template>("Gallery")->Instantiate(container);
  window.Run();
  engine::SceneTree::Quit();
  engine::Loop::Shutdown();
}

}  // namespace

int main(int argc, char** argv) {
  game::Game::Options options;
  const std::map<std::string_view, std::string*> values = {
      {"--link", &options.launchAddress}, {"--data", &options.dataFolder}, {"--backend", &options.backendAddress}};
  bool showsGallery = false;
  for (int i = 1; i < argc; ++i) {
    const std::string_view option = argv[i];
    if (const auto value = values.find(option); value != values.end() && i + 1 < argc) {
      *value->second = argv[++i];
    } else if (option == "--gallery") {
      showsGallery = true;
    } else {
      const bool asksForHelp = option == "--help";
      std::fputs(kHelp, asksForHelp ? stdout : stderr);
      return asksForHelp ? 0 : 2;
    }
  }
  try {
    engine::Looks::Load(std::string(kContentFolder) + "/looks.xml");
    engine::Window window("Phrasewalk");
    if (showsGallery) {
      ShowGallery(window);
    } else {
      game::Game game(options);
      window.Run();
    }
    return 0;
  } catch (const std::exception& exception) {
    engine::Log::Exception(exception);
    return 1;
  }
}

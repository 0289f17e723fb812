/*
 * Reads the options, loads the looks, opens one window and runs either the gallery or the game in
 * it. Each try builds a new Game; when that fails, a template with a button is shown in the same
 * window, and only a tap on the button leads to another try. The exit code is 0 after a normal
 * end, 1 after an exception or a start that was given up, and 2 after wrong options.
 */
#include <cstdio>

#include "Folders.h"
#include "app/Game.h"
#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "engine/draw/Looks.h"
#include "engine/draw/Window.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"

namespace {

constexpr char kHelp[] =
    "phrasewalk [options]\n"
    "  --link ADDRESS       starts as if this address had opened the game\n"
    "  --data FOLDER        keeps the game's data here, not in $XDG_DATA_HOME/phrasewalk\n"
    "  --backend HOST:PORT  plays with this backend, not with one of the game's own; its key stands in the data\n"
    "                       folder: {\"productionKey\": \"...\"} in ZephraneSharedSettings.json\n"
    "  --gallery            shows every widget and look\n"
    "  --help               shows this text\n";

// Shows a template without a game, until the window closes or the player taps this button; true if it was the button.
bool Show(const std::string& templateKey, engine::Window& window, const std::string& buttonPath = "") {
  engine::Container container;
  const auto shown = engine::Assets::Load<engine::Template>(templateKey)->Instantiate(container);
  bool isTapped = false;
  engine::Subscription tapped;
  if (!buttonPath.empty())
    tapped = shown->Find(buttonPath)->Get<engine::Button>()->Clicked.Subscribe([&isTapped] {
      isTapped = true;
      engine::Loop::Quit();
    });
  window.Run();
  // The window is used again afterwards, so the scenes and the loop of this template must end
  // before the next try.
  engine::SceneTree::Quit();
  engine::Loop::Shutdown();
  return isTapped;
}

// False when the game could not start.
bool Play(const game::Game::Options& options, engine::Window& window) {
  // Declared outside the try block so that the game lives through window.Run(); its destructor
  // cleans up on return.
  std::optional<game::Game> game;
  try {
    game.emplace(options);
  } catch (const std::exception& exception) {
    engine::Log::Exception(exception);
    return false;
  }
  window.Run();
  return true;
}

}  // namespace

int main(int argc, char** argv) {
  game::Game::Options options;
  const std::map<std::string_view, std::string*> values = {
      {"--link", &options.launchAddress}, {"--data", &options.dataFolder}, {"--backend", &options.backendAddress}};
  bool showsGallery = false;
  for (int i = 1; i < argc; ++i) {
    const std::string_view option = argv[i];
    // The next argument is taken as it stands, even if it looks like an option. A "--data" at the
    // very end has no value, so it falls through to the help text and exit code 2.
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
      Show("Gallery", window);
      return 0;
    }
    while (!Play(options, window))
      if (!Show("StartTrouble", window, "Window/tryAgain")) return 1;
    return 0;
  } catch (const std::exception& exception) {
    engine::Log::Exception(exception);
    return 1;
  }
}

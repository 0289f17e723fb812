#include <cstdio>

#include "Folders.h"
#include "engine/core/Container.h"
#include "engine/core/Loop.h"
#include "engine/data/Log.h"
#include "engine/draw/Looks.h"
#include "engine/draw/Window.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"

namespace {

constexpr char kHelp[] =
    "phrasewalk [options]\n"
    "  --gallery   shows every widget and look\n"
    "  --help      shows this text\n";

void Run(bool showsGallery) {
  engine::Looks::Load(std::string(kContentFolder) + "/looks.xml");
  engine::Window window("Phrasewalk");
  engine::Container container;
  if (showsGallery) engine::Assets::Load<engine::Template>("Gallery")->Instantiate(container);
  window.Run();
  engine::SceneTree::Quit();
  engine::Loop::Shutdown();
}

}  // namespace

int main(int argc, char** argv) {
  bool showsGallery = false;
  for (int i = 1; i < argc; ++i) {
    const std::string_view option = argv[i];
    if (option == "--gallery") {
      showsGallery = true;
    } else {
      const bool asksForHelp = option == "--help";
      std::fputs(kHelp, asksForHelp ? stdout : stderr);
      return asksForHelp ? 0 : 2;
    }
  }
  try {
    Run(showsGallery);
    return 0;
  } catch (const std::exception& exception) {
    engine::Log::Error(exception.what());
    return 1;
  }
}

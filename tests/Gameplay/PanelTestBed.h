#pragma once

#include "engine/data/Log.h"
#include "engine/templates/Template.h"
#include "game/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/LocalizationService/Infrastructure/IL12.h"
#include "tests/LevelsModule/LevelsTestBed.h"
#include "tests/Player.h"

namespace game {

// A panel alone on the screen, with the rules behind it.
struct PanelTestBed : LevelsTestBed {
  explicit PanelTestBed(float height = 1920);
  ~PanelTestBed();

  // Fills the screen with a panel's template, placed as in the play screen.
  template <class View>
  View& Show(const std::string& key) {
    canvas =
        engine::Template::Parse("<Canvas><Template key='" + key + "'/></Canvas>", "test.xml")->Instantiate(container);
    return *canvas->GetAllBelow<View>().at(0);
  }
  // The presenter that the play screen would get.
  template <class Presenter>
  std::shared_ptr<Presenter> Make() {
    return Module().ResolveShared<Presenter>();
  }
  engine::Container& Module() { return container.Resolve<engine::Container>("Gameplay"); }
  // What was heard and felt since the last call, without folders.
  std::string Played() { return std::exchange(played, {}); }

  std::string played;
  engine::Ref<engine::SceneObject> canvas;
  engine::LogCapture log;
};

}  // namespace game

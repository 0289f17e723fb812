#pragma once

#include "engine/templates/Template.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"
#include "tests/Player.h"
#include "tests/levels/LevelsModule/LevelsTestBed.h"

namespace game {

// A panel alone on the screen, with the rules behind it.
struct PanelTestBed : LevelsTestBed {
  explicit PanelTestBed(float height = 1920);
  ~PanelTestBed();

  // Puts a panel on the screen, given as in templates.
  template <class View>
  View& Show(const std::string& xml) {
    canvas = engine::Template::Parse("<Canvas>" + xml + "</Canvas>", "test.xml")->Instantiate(container);
    return *canvas->GetAllBelow<View>().at(0);
  }
  // The presenter that the play screen would get.
  template <class Presenter>
  std::shared_ptr<Presenter> Make() {
    return Module().ResolveShared<Presenter>();
  }
  engine::Container& Module() { return container.Resolve<engine::Container>("Gameplay"); }

  Ref<SceneObject> canvas;
};

// What a wait for the player ended with, if it has.
template <class T>
std::optional<T> ResultOf(Task<T>& wait) {
  std::optional<T> result;
  const auto read = [](Task<T> task, std::optional<T>* to) -> Task<> { *to = co_await task; };
  if (wait.IsFinished()) read(std::move(wait), &result).Forget();
  return result;
}

}  // namespace game

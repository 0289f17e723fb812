/*
 * Times how a phrase is laid out from its level, with the game's modules but without painting.
 * SetUp builds the container, the canvas and the presenter and lets a first session settle before
 * the measuring begins. The benchmark then hands over the same session on each pass, and TearDown
 * lets go of session, presenter and lock before the container they came from.
 */
#include <benchmark/benchmark.h>

#include "Folders.h"
#include "app/Modules.h"
#include "engine/core/Loop.h"
#include "engine/scene/Screen.h"
#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/play/Gameplay/Feature/Session/GameSession.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"

namespace game {
namespace {

// A phrase of seven lines on the screen, of which all but a few letters are hidden.
struct PhraseBench : benchmark::Fixture {
  void SetUp(benchmark::State&) override {
    engine::Looks::Load(std::string(kContentFolder) + "/looks.xml");
    engine::Screen::SetSize({1080, 1920});
    container = std::make_shared<engine::Container>();
    InstallModules(*container);
    canvas = engine::Template::Parse("<Canvas><Template key='Gameplay/Phrase'/></Canvas>", "bench.xml")
                 ->Instantiate(*container);
    // Gameplay has a container of its own, from which presenter and session come; the lock and the
    // level service are resolved from the outer one.
    engine::Container& gameplay = container->Resolve<engine::Container>("Gameplay");
    presenter = gameplay.ResolveShared<IGameplayPhrasePresenter>();
    lock = container->ResolveShared<IScreenLockController>();
    presenter->Initialize(*canvas->GetAllBelow<GameplayPhraseView>().at(0), *lock);

    LevelLocalizationConfig text;
    text.quoteShort = u"Plants never ask what time it is, and still they are on time.";
    // Positions 0 to 4, the letters "Plant", are left out of the cipher; 5, the "s" after them, is
    // the first one included and is the letter selected below.
    for (int i = 5; i < static_cast<int>(text.quoteShort.size()); ++i) text.cipherIndices.push_back(i);
    session = gameplay.Create<GameSession>();
    session->Initialize(container->Resolve<ILevelService>().CreateLevel(
        1, "bench", "en", false, text, CipherType::Numbers, LevelType::Basic, MechanicType::None));
    presenter->SetGameSession(session);
    presenter->SelectLetter(5, false);
    Loop::RunFor(1);
  }
  void TearDown(benchmark::State&) override {
    session.reset();
    presenter.reset();
    lock.reset();
    Loop::Shutdown();
    container.reset();
  }

  std::shared_ptr<engine::Container> container;
  Ref<SceneObject> canvas;
  std::shared_ptr<IGameplayPhrasePresenter> presenter;
  std::shared_ptr<IScreenLockController> lock;
  std::shared_ptr<IGameSession> session;
};

// From the level to its cells in their places.
BENCHMARK_DEFINE_F(PhraseBench, BuildAPhrase)(benchmark::State& state) {
  for (auto _ : state) {
    presenter->SetGameSession(session);
    // Work that the presenter leaves for the next frame falls into this step, so it counts for the
    // pass that caused it.
    Loop::Step();
  }
}
BENCHMARK_REGISTER_F(PhraseBench, BuildAPhrase)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace game

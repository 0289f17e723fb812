/*
 * Measures with Google Benchmark what a frame of a large list costs, and what it costs to make and
 * destroy a smaller one. Both lists come from a template that MakeList builds as text, with the
 * looks loaded first, and each benchmark shuts the loop down after its last round.
 */
#include <benchmark/benchmark.h>

#include "Folders.h"
#include "engine/core/Loop.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneTree.h"
#include "engine/templates/Template.h"

namespace engine {
namespace {

// A list of so many buttons with an icon and a text each.
std::shared_ptr<const Template> MakeList(int buttons) {
  Looks::Load(std::string(kContentFolder) + "/looks.xml");
  std::string xml = "<Canvas><VerticalGroup name='list' fill='parent' spacing='4'>";
  for (int i = 0; i < buttons; ++i)
    xml +=
        "<Button look='card-small' size='900 40'><Image look='badge' anchor='left' x='10' size='30 30'/>"
        "<Text look='label' fill='parent' text='Play on'/></Button>";
  return Template::Parse(xml + "</VerticalGroup></Canvas>", "bench.xml");
}

// What a frame of 300 widgets costs, of which the given number move, up to the rasterising.
void FrameOfManyWidgets(benchmark::State& state) {
  Container container;
  const Ref<SceneObject> screen = MakeList(100)->Instantiate(container);
  const Ref<SceneObject> list = screen->Find("list");
  Painter painter;
  float way = 0;
  for (auto _ : state) {
    // Alternates between 5 and 0, so that each round moves the icons to another place than the
    // last.
    way = way == 0 ? 5 : 0;
    for (int i = 0; i < state.range(0); ++i) list->Child(i).Child(0).GetRect().SetAnchoredPosition({way, way});
    Loop::Step();
    if (!SceneTree::NeedsDrawing()) continue;
    painter.Begin(1080, 1920, {});
    SceneTree::Draw(painter);
  }
  Loop::Shutdown();
}
BENCHMARK(FrameOfManyWidgets)->Arg(0)->Arg(40)->Unit(benchmark::kMicrosecond);

void InstantiateSixtyNodes(benchmark::State& state) {
  Container container;
  // 19 buttons of three nodes, the group and the canvas make 59 nodes. Parsing them stays outside
  // the timing.
  const std::shared_ptr<const Template> list = MakeList(19);
  for (auto _ : state) {
    list->Instantiate(container)->Destroy();
    // The step that follows the destruction is not measured.
    state.PauseTiming();
    Loop::Step();
    state.ResumeTiming();
  }
  Loop::Shutdown();
}
BENCHMARK(InstantiateSixtyNodes)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine

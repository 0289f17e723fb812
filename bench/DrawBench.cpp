/*
 * Draws the same gallery into a painter over and over, where the benchmark's argument decides what
 * differs from the frame before. A flag flips on each pass and switches either the background
 * colour, the scroll position or the look of a key between two values, so that successive frames
 * get different input.
 */
#include <benchmark/benchmark.h>

#include "Folders.h"
#include "engine/core/Loop.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneTree.h"
#include "engine/scene/Screen.h"
#include "engine/templates/Template.h"
#include "engine/widgets/ScrollView.h"

namespace engine {
namespace {

// Draws the gallery at 1080x1920, pixels included: the whole picture, or what scrolling changes, or one moving key.
enum Change { Everything, Scrolling, OneKey };

void DrawGallery(benchmark::State& state) {
  Looks::Load(std::string(kContentFolder) + "/looks.xml");
  Screen::SetSize({1080, 1920});
  Container container;
  const Ref<SceneObject> gallery = Assets::Load<Template>("Gallery")->Instantiate(container);
  const Ref<ScrollView> scroll = gallery->GetAllBelow<ScrollView>().at(0);
  Loop::Step();
  Painter painter;
  bool odd = false;
  for (auto _ : state) {
    odd = !odd;
    if (state.range(0) == Scrolling) scroll->SetPosition({0, odd ? 0.5f : 0.51f});
    painter.Begin(1080, 1920, Looks::GetColor(state.range(0) == Everything && odd ? "card" : "paper"));
    SceneTree::Draw(painter);
    if (state.range(0) == OneKey) {
      // The key is placed in the painter's own coordinates, so a transform set while the tree was
      // drawn must not shift it.
      painter.SetTransform({});
      painter.Draw(Looks::Get("key"), odd ? LookState::On : LookState::Normal, {{500, 200}, {592, 332}});
    }
    painter.Finish();
  }
  Loop::Shutdown();
}
BENCHMARK(DrawGallery)->ArgName("change")->Arg(Everything)->Arg(Scrolling)->Arg(OneKey)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine

/*
 * Times single steps of the loop on a screen parsed from template text, once without animators and
 * once with forty, so the difference between the two results is what the moving widgets cost.
 */
#include <benchmark/benchmark.h>

#include "engine/animation/Animator.h"
#include "engine/core/Loop.h"
#include "engine/templates/Template.h"

namespace engine {
namespace {

// A screen of 300 widgets, of which the given number move all the time; nothing is rasterised.
void AnimatedScreen(benchmark::State& state) {
  std::string xml = "<Rect fill=\"parent\">";
  for (int i = 0; i < 150; ++i) {
    xml += "<Image size=\"80 80\" x=\"" + std::to_string(i) + "\"><Rect name=\"Window\" size=\"40 40\"/>";
    if (i < state.range(0)) xml += "<Animator controller=\"popup\"/>";
    xml += "</Image>";
  }
  Container container;
  const Ref<SceneObject> screen = Template::Parse(xml + "</Rect>", "bench.xml")->Instantiate(container);
  std::vector<Ref<Animator>> animators = screen->GetAllBelow<Animator>();
  int frame = 0;
  for (auto _ : state) {
    // The first pass has frame 0 and fires at once, then come frames 15, 30 and so on; with the
    // argument 0 the list is empty and nothing is triggered.
    if (frame++ % 15 == 0)
      for (const Ref<Animator>& animator : animators) animator->SetTrigger("Show");
    Loop::Step();
  }
  screen->Destroy();
}
BENCHMARK(AnimatedScreen)->Arg(0)->Arg(40)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace engine

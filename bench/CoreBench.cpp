/*
 * Times two basic parts of the engine: a task that waits for ten thousand frames while the loop is
 * stepped to its end, and a container that resolves a class with eight constructor parameters.
 */
#include <benchmark/benchmark.h>

#include "engine/core/Container.h"
#include "engine/core/Loop.h"

namespace {

void WaitForFrames(benchmark::State& state) {
  for (auto _ : state) {
    const engine::Task<> task = engine::Frames(10000);
    while (!task.IsFinished()) engine::Loop::Step();
  }
  engine::Loop::Shutdown();
}
BENCHMARK(WaitForFrames)->Unit(benchmark::kMicrosecond);

template <int number>
struct Service {};

struct Consumer {
  Consumer(Service<0>&, Service<1>&, Service<2>&, Service<3>&, Service<4>&, Service<5>&, Service<6>&, Service<7>&) {}
};

void ResolveWithEightDependencies(benchmark::State& state) {
  engine::Container container;
  // Unfolds into one binding for each index from 0 to 7, which are the eight services that
  // Consumer takes.
  [&]<int... i>(std::integer_sequence<int, i...>) { (container.Bind<Service<i>>().AsSingle(), ...); }
  (std::make_integer_sequence<int, 8>());
  container.Bind<Consumer>().AsTransient();
  for (auto _ : state) benchmark::DoNotOptimize(container.ResolveShared<Consumer>());
}
BENCHMARK(ResolveWithEightDependencies);

}  // namespace

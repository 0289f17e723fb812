#include "engine/data/Random.h"

#include <random>

namespace engine {
namespace {

std::mt19937_64& Generator() {
  thread_local std::mt19937_64 generator(std::random_device{}());
  return generator;
}

}  // namespace

int Random::Int(int from, int below) {
  if (below <= from) return from;
  return std::uniform_int_distribution<int>(from, below - 1)(Generator());
}

float Random::Float() { return std::uniform_real_distribution<float>(0, 1)(Generator()); }

void Random::Seed(uint64_t seed) { Generator().seed(seed); }

}  // namespace engine

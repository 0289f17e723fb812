#pragma once

#include "game/levels/RuntimeConfigurationModule/Infrastructure/ILevelsLoaderGroupProvider.h"

namespace game {

// Levels are fetched in chunks that begin at multiples of their size.
struct Chunking {
  static constexpr int ChunkSize = 100;
  // This close to the end of a chunk the next one is fetched too.
  static constexpr int PrefetchThreshold = 10;

  static LevelChunk GetChunkByIndex(int chunkIndex) { return {chunkIndex * ChunkSize, ChunkSize}; }
  static LevelChunk GetAlignedChunk(int index) { return GetChunkByIndex(index / ChunkSize); }
  static int NextBoundary(int index) { return GetAlignedChunk(index).start + ChunkSize; }
  static bool ShouldPrefetch(int index) { return PrefetchThreshold >= NextBoundary(index) - index; }
};

}  // namespace game

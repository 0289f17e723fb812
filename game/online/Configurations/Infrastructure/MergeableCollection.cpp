#include "game/online/Configurations/Infrastructure/MergeableCollection.h"

#include <algorithm>

namespace game {

std::vector<LoadedRange> BuildRuns(const std::vector<int>& positions) {
  std::vector<LoadedRange> runs;
  for (const int position : positions) {
    if (runs.empty() || runs.back().end + 1 != position)
      runs.push_back({position, position});
    else
      runs.back().end = position;
  }
  return runs;
}

void MarkRangeLoaded(std::vector<LoadedRange>& ranges, LoadedRange added) {
  const auto first =
      std::ranges::find_if(ranges, [&](const LoadedRange& range) { return range.end + 1 >= added.start; });
  auto last = first;
  for (; last != ranges.end() && last->start <= added.end + 1; ++last) {
    added.start = std::min(added.start, last->start);
    added.end = std::max(added.end, last->end);
  }
  ranges.insert(ranges.erase(first, last), added);
}

}  // namespace game

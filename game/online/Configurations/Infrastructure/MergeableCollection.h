#pragma once

#include <map>

#include "game/online/Configurations/Infrastructure/ConfigurationCollection.h"
#include "game/online/Configurations/Infrastructure/IMergeableCollection.h"

namespace game {

// Positions that are counted as loaded, first and last included.
struct LoadedRange {
  int start;
  int end;

  bool operator==(const LoadedRange&) const = default;
};

// Cuts ascending positions into runs without gaps.
std::vector<LoadedRange> BuildRuns(const std::vector<int>& positions);
// Adds a range to sorted ones, and joins those that overlap or touch.
void MarkRangeLoaded(std::vector<LoadedRange>& ranges, LoadedRange added);

// The levels of a group by their number: level 1 is at index 0. Of two levels with one number the later one stays.
template <class Container>
class MergeableCollection final : public ConfigurationCollection<Container>, public IMergeableCollection {
 public:
  using Item = typename ConfigurationCollection<Container>::Item;

  // Drops what was merged before. Everything up to the highest level counts as loaded, gaps included.
  void ConsumeConfigurationData(const ConfigDataStructure& config) override {
    ConfigurationCollection<Container>::ConsumeConfigurationData(config);
    _byIndex = Place(this->_items);
    _loadedRanges.clear();
    if (!_byIndex.empty()) _loadedRanges.push_back({0, _byIndex.rbegin()->first});
  }

  MergeApplyResult TryMerge(const ConfigDataStructure& data) override {
    const std::map<int, const Item*> placed = Place(this->Parse(data));
    if (placed.empty()) return {};
    std::vector<int> positions;
    for (const auto& [index, item] : placed) {
      _byIndex[index] = item;
      positions.push_back(index);
    }
    MergeApplyResult longest;
    for (const LoadedRange& run : BuildRuns(positions)) {
      MarkRangeLoaded(_loadedRanges, run);
      const int length = run.end - run.start + 1;
      if (length > longest.count) longest = {true, run.start, length};
    }
    this->_items.clear();
    for (const auto& [index, item] : _byIndex) this->_items.push_back(item);
    return longest;
  }

  bool IsRangeLoaded(int start, int count) const override {
    if (count < 1) return true;
    for (const LoadedRange& range : _loadedRanges)
      if (range.start <= start && start <= range.end) return count - 1 <= range.end - start;
    return false;
  }

  // Nothing where no level has this place.
  const Item* TryGetItemAtIndex(int index) const {
    const auto found = _byIndex.find(index);
    return found == _byIndex.end() ? nullptr : found->second;
  }
  // All that have a place, in their order.
  const std::map<int, const Item*>& ItemsByIndex() const { return _byIndex; }

  const std::vector<LoadedRange>& LoadedRanges() const { return _loadedRanges; }

 private:
  // Levels without a positive number have no place.
  static std::map<int, const Item*> Place(const ConfigurationCollectionBase::ItemList& items) {
    std::map<int, const Item*> placed;
    for (const google::protobuf::Message* message : items) {
      const auto* item = static_cast<const Item*>(message);
      if (item->LevelNumber() > 0) placed[item->LevelNumber() - 1] = item;
    }
    return placed;
  }

  std::map<int, const Item*> _byIndex;
  std::vector<LoadedRange> _loadedRanges;
};

}  // namespace game

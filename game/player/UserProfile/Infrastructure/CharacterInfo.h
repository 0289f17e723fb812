#pragma once

#include <cstdint>
#include <limits>
#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace game {

// How far the player is with an avatar or a frame.
struct ProfileItemData {
  static constexpr int64_t kNotReceived = std::numeric_limits<int64_t>::min();  // no date

  ProfileItemData() = default;
  explicit ProfileItemData(std::string itemId) : itemId(std::move(itemId)), receiptTimestamp(kNotReceived) {}

  std::string itemId;
  int progress = 0;
  bool isNew = false;
  int64_t receiptTimestamp = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("itemId", itemId)("progress", progress)("isNew", isNew)("receiptTimestamp", receiptTimestamp);
  }
};

// Who the player is to others. Copies share the items, so that whoever holds an item sees its progress.
struct CharacterInfo {
  std::optional<std::string> nickname;
  std::string characterID = "default";
  std::string frameID = "default";
  std::vector<std::shared_ptr<ProfileItemData>> itemsData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("nickname", nickname)("characterID", characterID)("frameID", frameID)("itemsData", itemsData);
  }
};

}  // namespace game

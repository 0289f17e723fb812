/*
 * Keeps points in time under ids, as a plain list. Nothing here keeps an id from appearing twice,
 * so whoever adds a record has to look for it first.
 */
#pragma once

#include <cstdint>
#include <string>
#include <vector>

namespace game {

struct TimeRecordData {
  std::string id;
  int64_t time = 0;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("time", time);
  }
};

struct TimeRecordsData {
  std::vector<TimeRecordData> records;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("records", records);
  }
};

}  // namespace game

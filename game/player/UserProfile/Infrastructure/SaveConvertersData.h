/*
 * Remembers converters of saves by id, each with a version kept as text. A new record lists none,
 * which is the same as no converter having run.
 */
#pragma once

#include <string>
#include <vector>

namespace game {

struct SaveConverterVersionData {
  std::string id;
  std::string version;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("id", id)("version", version);
  }
};

// Which converters of older saves have run.
struct SaveConvertersData {
  std::vector<SaveConverterVersionData> versionsData;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("versionsData", versionsData);
  }
};

}  // namespace game

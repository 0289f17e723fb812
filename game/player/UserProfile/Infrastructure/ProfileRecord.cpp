/*
 * Collects a maker for each class of records while the program's globals are initialized, and
 * later builds one default record of each. A class has to be registered before MakeProfileRecords
 * runs, or it is missing from the result.
 */
#include "game/player/UserProfile/Infrastructure/ProfileRecord.h"

#include "game/base/Core/Infrastructure/TypeName.h"

namespace game {
namespace {

std::map<std::type_index, detail::MakeProfileRecord>& Registered() {
  // Made at the first call, as registrations come from globals of other source files, whose order
  // of initialization isn't fixed.
  static std::map<std::type_index, detail::MakeProfileRecord> registered;
  return registered;
}

}  // namespace

std::type_index detail::RegisterProfileRecord(std::type_index type, MakeProfileRecord make) {
  // A type that is already there keeps its first maker, so registering it again does no harm.
  Registered().emplace(type, make);
  return type;
}

ProfileRecords MakeProfileRecords() {
  ProfileRecords records;
  for (const auto& [type, make] : Registered()) records.emplace(type, make(ShortTypeName(type)));
  return records;
}

}  // namespace game

#pragma once

#include <map>
#include <memory>
#include <string>
#include <string_view>
#include <typeindex>

#include "engine/data/Json.h"

namespace game {

// One record of the player's state. The name of its class is also that of its file and of its text on the backend, so
// no two classes of records share a name.
class ProfileRecord {
 public:
  virtual ~ProfileRecord() = default;
  virtual std::string ToJson() const = 0;
  // Throws engine::JsonException, and keeps the value, where the text is no such record.
  virtual void FromJson(std::string_view text) = 0;
  virtual void SetToDefault() = 0;
};

template <engine::Record T>
class ProfileRecordOf final : public ProfileRecord {
 public:
  std::string ToJson() const override { return engine::Json::Write(value); }
  void FromJson(std::string_view text) override { value = engine::Json::Read<T>(text); }
  void SetToDefault() override { value = T(); }

  T value;
};

using ProfileRecords = std::map<std::type_index, std::unique_ptr<ProfileRecord>>;

// Every record that any module of the program reads or sets through IUserProfile, with its default value.
ProfileRecords MakeProfileRecords();

namespace detail {

using MakeProfileRecord = std::unique_ptr<ProfileRecord> (*)();
std::type_index RegisterProfileRecord(std::type_index type, MakeProfileRecord make);

// A class of records makes itself known before the program starts, just by being used.
template <class T>
const std::type_index kProfileRecordType = RegisterProfileRecord(typeid(T), []() -> std::unique_ptr<ProfileRecord> {
  return std::make_unique<ProfileRecordOf<T>>();
});

}  // namespace detail
}  // namespace game

#pragma once

#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <typeindex>

#include "engine/data/Json.h"

namespace game {

// One record of the player's state.
class ProfileRecord {
 public:
  explicit ProfileRecord(std::string name) : name(std::move(name)) {}
  virtual ~ProfileRecord() = default;
  virtual std::string ToJson() const = 0;
  // Throws engine::JsonException, and keeps the value, where the text is no such record.
  virtual void FromJson(std::string_view text) = 0;

  // That of its class, of its file and of its text on the backend; no two classes share one.
  const std::string name;
  // How often it changed, and how many of these changes the backend knows.
  int changes = 0;
  int uploadedChanges = 0;
  // The first change that its file lacks, as it could not be written.
  std::optional<int> unwrittenChange;
};

template <engine::Record T>
class ProfileRecordOf final : public ProfileRecord {
 public:
  using ProfileRecord::ProfileRecord;
  std::string ToJson() const override { return engine::Json::Write(value); }
  void FromJson(std::string_view text) override { value = engine::Json::Read<T>(text); }

  T value;
};

using ProfileRecords = std::map<std::type_index, std::unique_ptr<ProfileRecord>>;

// Every record that any module of the program reads or sets through IUserProfile, with its default value.
ProfileRecords MakeProfileRecords();

namespace detail {

using MakeProfileRecord = std::unique_ptr<ProfileRecord> (*)(std::string name);
std::type_index RegisterProfileRecord(std::type_index type, MakeProfileRecord make);

// A class of records makes itself known before the program starts, just by being used.
template <class T>
const std::type_index kProfileRecordType =
    RegisterProfileRecord(typeid(T), [](std::string name) -> std::unique_ptr<ProfileRecord> {
      return std::make_unique<ProfileRecordOf<T>>(std::move(name));
    });

}  // namespace detail
}  // namespace game

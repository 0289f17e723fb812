#pragma once

#include <google/protobuf/message.h>

#include <memory>
#include <optional>

#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"

namespace game {

// What all settings have in common, whatever their message.
class ConfigurationSettingsBase : public IConfigurationConsumer {
 public:
  const std::string& ConfigName() const override { return _message->GetDescriptor()->name(); }

  // Bytes are merged into what is there already. A variant that an earlier load brought is not read again.
  void AddConfigurationData(const std::vector<ConfigDataStructure>& data) override;
  void ConsumeConfigurationData(const ConfigDataStructure& config) override;

  // The content of a variant of the last load; nothing, with a line in the log, when it had no such variant.
  const google::protobuf::Message* GetVariant(const std::string& variantId) const;
  // The first variant that came as bytes.
  std::optional<std::string> GetCurrentVariantID() const;

 protected:
  explicit ConfigurationSettingsBase(std::unique_ptr<google::protobuf::Message> message)
      : _message(std::move(message)) {}

  const std::unique_ptr<google::protobuf::Message> _message;

 private:
  struct Variant {
    std::string name;
    std::shared_ptr<const google::protobuf::Message> json;  // nothing for bytes, which are in the settings themselves
  };
  std::vector<Variant> _variants;

  // What the last AddConfigurationData made, until it is consumed.
  std::vector<Variant> _newVariants;
  std::unique_ptr<google::protobuf::Message> _newMessage;
};

// One message of settings, filled by the remote configuration: settings->ErrorsPerLevel(). Until then, and where a
// field is absent, it reads 0 or "".
template <class Message>
class ConfigurationSettings final : public ConfigurationSettingsBase {
 public:
  ConfigurationSettings() : ConfigurationSettingsBase(std::make_unique<Message>()) {}

  const Message& operator*() const { return static_cast<const Message&>(*_message); }
  const Message* operator->() const { return &**this; }
};

}  // namespace game

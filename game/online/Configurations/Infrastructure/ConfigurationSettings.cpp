#include "game/online/Configurations/Infrastructure/ConfigurationSettings.h"

#include <algorithm>

#include "engine/data/Log.h"
#include "game/online/Configurations/Infrastructure/MessageParser.h"

namespace game {

using google::protobuf::Message;

void ConfigurationSettingsBase::AddConfigurationData(const std::vector<ConfigDataStructure>& data) {
  std::vector<Variant> variants = _variants;
  std::erase_if(variants, [&](const Variant& variant) {
    return std::ranges::find(data, variant.name, &ConfigDataStructure::variantName) == data.end();
  });
  std::unique_ptr<Message> message(_message->New());
  message->CopyFrom(*_message);
  for (const ConfigDataStructure& entry : data) {
    if (std::ranges::find(variants, entry.variantName, &Variant::name) != variants.end()) continue;
    std::shared_ptr<Message> json;
    if (entry.contentType == ConfigurationContentType::Json) {
      json.reset(_message->New());
      ParseJson(*json, entry.content);
    } else {
      MergeBytes(*message, entry.content);
    }
    variants.push_back({entry.variantName, json});
  }
  _newVariants = std::move(variants);
  _newMessage = std::move(message);
}

void ConfigurationSettingsBase::ConsumeConfigurationData(const ConfigDataStructure& config) {
  if (_newMessage) {
    _message->GetReflection()->Swap(_message.get(), _newMessage.get());
    _newMessage.reset();
    _variants = std::move(_newVariants);
  }
  if (config.contentType != ConfigurationContentType::Json) return;
  const std::unique_ptr<Message> json(_message->New());
  ParseJson(*json, config.content);
  std::vector<const google::protobuf::FieldDescriptor*> named;
  json->GetReflection()->ListFields(*json, &named);
  for (const google::protobuf::FieldDescriptor* field : named)
    _message->GetReflection()->ClearField(_message.get(), field);
  _message->MergeFrom(*json);
}

const Message* ConfigurationSettingsBase::GetVariant(const std::string& variantId) const {
  const auto variant = std::ranges::find(_variants, variantId, &Variant::name);
  if (variant != _variants.end()) return variant->json ? variant->json.get() : _message.get();
  Log::Error("Variant {} not found in {}", variantId, ConfigName());
  return nullptr;
}

std::optional<std::string> ConfigurationSettingsBase::GetCurrentVariantID() const {
  const auto variant = std::ranges::find(_variants, nullptr, &Variant::json);
  return variant == _variants.end() ? std::nullopt : std::optional(variant->name);
}

}  // namespace game

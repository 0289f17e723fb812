/*
 * Builds one settings message out of variants that come as bytes or as JSON. AddConfigurationData
 * prepares a merged copy and a new variant list; ConsumeConfigurationData puts both in place and
 * lays the chosen JSON over the result. Bytes go into the shared message, while each JSON variant
 * is also kept as a message of its own for GetVariant.
 */
#include "game/online/Configurations/Infrastructure/ConfigurationSettings.h"

#include <algorithm>

#include "engine/data/Log.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/Configurations/Infrastructure/MessageParser.h"

namespace game {

using google::protobuf::Message;

void ConfigurationSettingsBase::AddConfigurationData(const std::vector<ConfigDataStructure>& data) {
  std::vector<Variant> variants = _variants;
  std::erase_if(variants, [&](const Variant& variant) {
    return !Contains(data, variant.name, &ConfigDataStructure::variantName);
  });
  // Merging into a copy keeps the current settings whole if an entry fails to parse.
  std::unique_ptr<Message> message(_message->New());
  message->CopyFrom(*_message);
  for (const ConfigDataStructure& entry : data) {
    // Merging the same bytes again would append their repeated fields a second time.
    if (Contains(variants, entry.variantName, &Variant::name)) continue;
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
    // Swaps contents instead of pointers, so references to the settings stay valid and show the
    // new values.
    _message->GetReflection()->Swap(_message.get(), _newMessage.get());
    _newMessage.reset();
    _variants = std::move(_newVariants);
  }
  if (config.contentType != ConfigurationContentType::Json) return;
  const std::unique_ptr<Message> json(_message->New());
  ParseJson(*json, config.content);
  std::vector<const google::protobuf::FieldDescriptor*> named;
  // MergeFrom appends to repeated fields, so those set in the JSON are cleared first: a list 1, 2
  // with 3 in the JSON becomes 3, not 1, 2, 3. Other fields keep their values.
  json->GetReflection()->ListFields(*json, &named);
  for (const google::protobuf::FieldDescriptor* field : named)
    _message->GetReflection()->ClearField(_message.get(), field);
  _message->MergeFrom(*json);
}

const Message* ConfigurationSettingsBase::GetVariant(const std::string& variantId) const {
  if (const auto* const variant = Find(_variants, variantId, &Variant::name))
    return variant->json ? variant->json.get() : _message.get();
  Log::Error("Variant {} not found in {}", variantId, ConfigName());
  return nullptr;
}

std::optional<std::string> ConfigurationSettingsBase::GetCurrentVariantID() const {
  const auto* const variant = Find(_variants, nullptr, &Variant::json);
  return variant ? std::optional(variant->name) : std::nullopt;
}

}  // namespace game

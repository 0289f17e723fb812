/*
 * Turns downloaded variants into lists of item pointers and shows one of them to readers.
 * AddConfigurationData parses a load into a staged list, and ConsumeConfigurationData then makes
 * that list current and selects a variant. Until the second call, readers keep seeing the old
 * items. The parsed containers own the messages behind the pointers and are kept with the
 * collection, so joining and switching variants copies pointers only.
 */
#include "game/online/Configurations/Infrastructure/ConfigurationCollection.h"

#include <algorithm>
#include <unordered_set>

#include "engine/data/Log.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/online/Configurations/Infrastructure/MessageParser.h"

namespace game {
namespace {

using google::protobuf::Message;

// "OffersContainer" carries the items of "OffersCollection".
std::string CollectionName(const Message& container) {
  const std::string& name = container.GetDescriptor()->name();
  // Cuts off nine characters without checking them, so the message type must have a name ending in
  // "Container".
  return name.substr(0, name.size() - std::string_view("Container").size()) + "Collection";
}

// Both lists in order, each item once.
ConfigurationCollectionBase::ItemList Join(const ConfigurationCollectionBase::ItemList& first,
                                           const ConfigurationCollectionBase::ItemList& second) {
  ConfigurationCollectionBase::ItemList joined;
  std::unordered_set<std::string> seen;
  // Items are compared by the key of their value, not by address, since each load parses new
  // messages. Joining a, b with b, c gives a, b, c, with b from the first list.
  for (const auto* list : {&first, &second})
    for (const Message* item : *list)
      if (seen.insert(ValueKey(*item)).second) joined.push_back(item);
  return joined;
}

}  // namespace

ConfigurationCollectionBase::ConfigurationCollectionBase(const Message& emptyContainer)
    : _emptyContainer(emptyContainer), _name(CollectionName(emptyContainer)) {}

ConfigurationCollectionBase::ItemList ConfigurationCollectionBase::Parse(const ConfigDataStructure& config) {
  std::unique_ptr<Message> container(_emptyContainer.New());
  if (config.contentType == ConfigurationContentType::Protobuf) {
    MergeBytes(*container, config.content);
  } else {
    try {
      // The content is a bare array, while the parser fills a message. Wrapping makes [{"id":"x"}]
      // into {"Items": [{"id":"x"}]}.
      ParseJson(*container, "{\"Items\": " + std::string(config.content) + "}");
    } catch (const std::exception& e) {
      Log::Error("Error parsing json: {} for collection {}", e.what(), _name);
      return {};
    }
  }
  // The container must have a repeated message field with exactly this name; the result is used
  // without a check.
  const google::protobuf::FieldDescriptor* field = container->GetDescriptor()->FindFieldByName("Items");
  const google::protobuf::Reflection& reflection = *container->GetReflection();
  ItemList list(reflection.FieldSize(*container, field));
  for (size_t i = 0; i < list.size(); ++i)
    list[i] = &reflection.GetRepeatedMessage(*container, field, static_cast<int>(i));
  // Moving the pointer leaves the message where it is, so the addresses in the list stay valid. An
  // empty container is freed at once.
  if (!list.empty()) _containers.push_back(std::move(container));
  return list;
}

void ConfigurationCollectionBase::AddConfigurationData(const std::vector<ConfigDataStructure>& data) {
  // Works on a copy, so an exception while parsing leaves the current variants as they were.
  // Variants that this load does not name are dropped from the copy.
  std::vector<Variant> variants = _variants;
  std::erase_if(variants, [&](const Variant& variant) {
    return !Contains(data, variant.name, &ConfigDataStructure::variantName);
  });
  for (const ConfigDataStructure& entry : data) {
    ItemList items = Parse(entry);
    if (items.empty()) {
      Log::Error("[Configurations] No items found after parsing {} variant {}", _name, entry.variantName);
      continue;
    }
    const auto variant = std::ranges::find(variants, entry.variantName, &Variant::name);
    if (variant == variants.end())
      variants.push_back({entry.variantName, std::move(items)});
    else
      variant->items = Join(variant->items, items);
  }
  _newVariants = std::move(variants);
}

void ConfigurationCollectionBase::ConsumeConfigurationData(const ConfigDataStructure& config) {
  // Without a staged load the current variants stay, so a call can also just switch to another of
  // them.
  if (_newVariants) _variants = std::move(*_newVariants);
  _newVariants.reset();
  _isFilled = true;
  const auto variant = std::ranges::find(_variants, config.variantName, &Variant::name);
  // For an unknown variant the previous items stay in place.
  if (variant != _variants.end())
    _items = variant->items;
  else
    Log::Error("Variant {} not found in {}", config.variantName, _name);
}

ConfigurationCollectionBase::ItemList ConfigurationCollectionBase::GetVariant(const std::string& variantId) const {
  if (const auto* const variant = Find(_variants, variantId, &Variant::name)) return variant->items;
  Log::Error("Variant {} not found in {}", variantId, _name);
  return {};
}

std::optional<std::string> ConfigurationCollectionBase::GetCurrentVariantID() const {
  return _variants.empty() ? std::nullopt : std::optional(_variants.front().name);
}

}  // namespace game

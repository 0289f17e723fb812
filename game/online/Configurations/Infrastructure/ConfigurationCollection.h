#pragma once

#include <google/protobuf/message.h>

#include <iterator>
#include <memory>
#include <optional>

#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"

namespace game {

// What all collections have in common, whatever their items.
class ConfigurationCollectionBase : public IConfigurationConsumer {
 public:
  using ItemList = std::vector<const google::protobuf::Message*>;

  const std::string& ConfigName() const override { return _name; }

  // New items go behind those that an earlier load brought for the same variant; equal ones are kept once. A variant
  // without items is reported and left out.
  void AddConfigurationData(const std::vector<ConfigDataStructure>& data) override;
  void ConsumeConfigurationData(const ConfigDataStructure& config) override;

  // Whether a load has brought this collection, even if it was empty.
  bool IsFilled() const { return _isFilled; }

  // The items of a variant of the last load; none, with a line in the log, when it had no such variant.
  ItemList GetVariant(const std::string& variantId) const;
  // The first variant of the last load.
  std::optional<std::string> GetCurrentVariantID() const;

 protected:
  explicit ConfigurationCollectionBase(const google::protobuf::Message& emptyContainer);

  // The items in bytes or in a JSON array; none, with a line in the log, for other JSON. Other bytes are an error.
  // What is parsed stays in memory while the collection lives, so that readers may keep an item.
  ItemList Parse(const ConfigDataStructure& config);

  ItemList _items;

 private:
  struct Variant {
    std::string name;
    ItemList items;
  };

  const google::protobuf::Message& _emptyContainer;
  const std::string _name;
  std::vector<std::unique_ptr<google::protobuf::Message>> _containers;
  std::vector<Variant> _variants;
  std::optional<std::vector<Variant>> _newVariants;  // made by AddConfigurationData, until it is consumed
  bool _isFilled = false;
};

// A list of items, filled by the remote configuration and empty until then: for (const auto& offer : offers) …
// `Container` is the message that carries them.
template <class Container>
class ConfigurationCollection : public ConfigurationCollectionBase {
 public:
  using Item = typename std::remove_cvref_t<decltype(std::declval<const Container&>().items())>::value_type;

  class Iterator {
   public:
    using iterator_category = std::forward_iterator_tag;
    using value_type = Item;
    using difference_type = std::ptrdiff_t;
    using pointer = const Item*;
    using reference = const Item&;

    Iterator() = default;
    explicit Iterator(ItemList::const_iterator at) : _at(at) {}
    reference operator*() const { return static_cast<reference>(**_at); }
    pointer operator->() const { return &**this; }
    Iterator& operator++() {
      ++_at;
      return *this;
    }
    Iterator operator++(int) { return Iterator(_at++); }
    bool operator==(const Iterator&) const = default;

   private:
    ItemList::const_iterator _at;
  };

  ConfigurationCollection() : ConfigurationCollectionBase(Container::default_instance()) {}

  Iterator begin() const { return Iterator(_items.begin()); }
  Iterator end() const { return Iterator(_items.end()); }
  size_t size() const { return _items.size(); }
  bool empty() const { return _items.empty(); }
};

}  // namespace game

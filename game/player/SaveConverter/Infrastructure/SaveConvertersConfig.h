#pragma once

#include "engine/core/Container.h"
#include "game/player/SaveConverter/Infrastructure/ISaveConverter.h"

namespace game {

// The converters that belong together, bound under their id.
struct SaveConverterSet {
  SaveConverters converters;
};

// Declares a set in an installer:
//   CreateSaveConverterConfig(project).WithId("PostCommsnds").WithSaveConverter<PlayerProfileConverter118>().Bind();
class SaveConvertersConfigBuilder {
 public:
  explicit SaveConvertersConfigBuilder(engine::Container& container) : _container(container) {}

  SaveConvertersConfigBuilder& WithId(std::string id) {
    _id = std::move(id);
    return *this;
  }
  template <class T>
  SaveConvertersConfigBuilder& WithSaveConverter() {
    _makers.push_back([](engine::Container& container) { return container.Create<T>(); });
    return *this;
  }
  void Bind() const {
    const auto make = [makers = _makers](engine::Container& container) {
      auto set = std::make_shared<SaveConverterSet>();
      for (const Maker& makeConverter : makers) set->converters.push_back(makeConverter(container));
      return set;
    };
    _container.Bind<SaveConverterSet>().WithId(_id).ToFactory(make).AsCached();
  }

 private:
  using Maker = std::function<std::shared_ptr<ISaveConverter>(engine::Container&)>;

  engine::Container& _container;
  std::string _id;
  std::vector<Maker> _makers;
};

inline SaveConvertersConfigBuilder CreateSaveConverterConfig(engine::Container& container) {
  return SaveConvertersConfigBuilder(container);
}

}  // namespace game

#pragma once

#include "game/base/Core/Infrastructure/Factories.h"
#include "game/base/Core/Infrastructure/TypeName.h"

namespace game {

// The key of a class is its name without the namespace.
class TypeKeysProviderDefault final : public IKeysProvider<std::type_index, std::string> {
 public:
  std::string ProvideKey(const std::type_index& type) const override { return ShortTypeName(type); }
};

}  // namespace game

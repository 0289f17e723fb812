#include "game/base/Core/Infrastructure/TypeName.h"

#include "engine/core/Container.h"

namespace game {

std::string ShortTypeName(std::type_index type) {
  const std::string full = engine::detail::NameOf(type);
  const size_t end = full.find('<');
  const size_t start = full.rfind("::", end);
  return start == std::string::npos ? full.substr(0, end) : full.substr(start + 2, end - start - 2);
}

}  // namespace game

#include "engine/scene/Ref.h"

#include "engine/core/Container.h"

namespace engine {

DeadReferenceException::DeadReferenceException(const std::type_info& type)
    : std::logic_error("There is no " + detail::NameOf(type) + " any more, or never was") {}

}  // namespace engine

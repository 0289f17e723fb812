#pragma once

namespace zephrane::protocol::functional {}

namespace game {

// The backend's messages and services, by area: wire::auth::v1::Session.
namespace wire = zephrane::protocol::functional;

}  // namespace game

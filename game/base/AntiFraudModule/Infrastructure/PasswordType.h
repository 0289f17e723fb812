#pragma once

namespace game {

// Where the password of an encrypted file comes from.
enum class PasswordType { DeviceIdBased = 0, ServerUserIdBased = 1, OfflineModeBased = 2 };

}  // namespace game

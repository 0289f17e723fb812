#pragma once

#include "game/base/Helpers/Infrastructure/EnumNames.h"

namespace game {

// How the codes of a level look: as numbers, or as pictures of one set.
enum class CipherType { Numbers, Letters, CrystalColor, NoteColor, NoteMono, ShapeColor, ShapeMono };

inline CipherType ToCipherType(std::string_view text) { return FromName<CipherType>(text); }
inline bool IsValidCipherType(std::string_view text) { return IsNameOf<CipherType>(text); }

// How analytics calls the type: its name in small letters.
std::string ToAnalyticsValue(CipherType cipherType);

}  // namespace game

#pragma once

namespace game {

enum class BadWordsWritingSystemType { Cyrillic = 0, Chinese = 1, Japanese = 2, Latin = 3 };

}  // namespace game

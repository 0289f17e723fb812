#pragma once

#include <gtest/gtest.h>

#include "engine/scene/Rect.h"
#include "engine/widgets/Text.h"

namespace game {

// Names each text with an id, or each text in sight, that has too little room.
inline void ExpectRoomForTexts(engine::SceneObject& object, const std::string& place, bool onlyWithId = false) {
  for (const auto& text : object.GetAllBelow<engine::Text>()) {
    if (onlyWithId ? text->TextId().empty() : !text->IsActive()) continue;
    const engine::Vector2 room = text->GetRect().Size(), size = text->Lines().Size();
    EXPECT_TRUE(text->GetText().empty() || (size.x <= room.x + 1 && size.y <= room.y + 1))
        << place << ", " << text->Owner().Name() << " (" << room.x << " x " << room.y << "): " << text->GetText();
  }
}

}  // namespace game

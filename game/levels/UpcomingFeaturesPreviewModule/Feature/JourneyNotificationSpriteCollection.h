#pragma once

#include "engine/draw/Sprite.h"
#include "engine/templates/Template.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

struct NotificationSpriteData {
  std::string id;
  Asset<engine::Sprite> sprite;

  void Bind(Fields& fields) { fields("id", id)("sprite", sprite); }
};

// The icon of each new thing on the journey.
class JourneyNotificationSpriteCollection final : public Component {
 public:
  static inline const ComponentClass<JourneyNotificationSpriteCollection> registered;

  std::vector<NotificationSpriteData> notificationSpriteData;

  void Bind(Fields& fields) override { fields("notificationSpriteData", notificationSpriteData); }

  // Nothing where it has none.
  Asset<engine::Sprite> GetNotificationSprite(const std::string& id) const {
    const auto* const data = Find(notificationSpriteData, id, &NotificationSpriteData::id);
    return data ? data->sprite : Asset<engine::Sprite>();
  }
};

}  // namespace game

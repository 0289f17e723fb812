#pragma once

#include "engine/draw/Sprite.h"
#include "engine/templates/Template.h"

namespace game {

struct NotificationSpriteData {
  std::string id;
  engine::Asset<engine::Sprite> sprite;

  void Bind(engine::Fields& fields) { fields("id", id)("sprite", sprite); }
};

// The icon of each new thing on the journey.
class JourneyNotificationSpriteCollection final : public engine::Component {
 public:
  static inline const engine::ComponentClass<JourneyNotificationSpriteCollection> registered;

  std::vector<NotificationSpriteData> notificationSpriteData;

  void Bind(engine::Fields& fields) override { fields("notificationSpriteData", notificationSpriteData); }

  // Nothing where it has none.
  engine::Asset<engine::Sprite> GetNotificationSprite(const std::string& id) const {
    const auto data = std::ranges::find(notificationSpriteData, id, &NotificationSpriteData::id);
    return data == notificationSpriteData.end() ? engine::Asset<engine::Sprite>() : data->sprite;
  }
};

}  // namespace game

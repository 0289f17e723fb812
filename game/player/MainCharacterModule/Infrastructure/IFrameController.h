#pragma once

#include "engine/core/Event.h"
#include "engine/templates/Template.h"

namespace game {

enum class FrameType { Regular, Exclusive };

// A ring around portraits.
struct FrameCollectionItem {
  std::string id;
  Asset<engine::Sprite> sprite;
  FrameType frameType = FrameType::Regular;

  void Bind(Fields& fields) { fields("id", id)("sprite", sprite)("frameType", frameType); }
};

// The player's frame, and all others.
class IFrameController {
 public:
  virtual ~IFrameController() = default;
  Event<> OnFrameChanged;

  virtual std::string FrameID() const = 0;
  virtual void SetCurrentFrameID(const std::string& frameID) = 0;
  // An unknown frame has the picture of the default one.
  virtual Asset<engine::Sprite> GetFrameSpriteByID(const std::string& frameID) const = 0;
  virtual bool Contains(const std::string& frameID) const = 0;
  virtual const FrameCollectionItem& GetDefaultFrame() const = 0;
  virtual Asset<engine::Sprite> GetCurrentFrameSprite() const = 0;
  // In their order.
  virtual std::vector<std::string> GetAllFrameIds() const = 0;
  virtual std::vector<std::string> GetAllFrameIdsByType(FrameType frameType) const = 0;
};

}  // namespace game

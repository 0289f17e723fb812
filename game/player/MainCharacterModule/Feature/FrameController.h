#pragma once

#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/UserProfile/Infrastructure/CharacterInfo.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

// All frames, as content lists them.
class FramesCollection final : public Component {
 public:
  static inline const ComponentClass<FramesCollection> registered;

  std::string defaultFrame;
  std::vector<FrameCollectionItem> frames;

  void Bind(Fields& fields) override { fields("defaultFrame", defaultFrame)("frames", frames); }
};

class FrameController final : public IFrameController {
 public:
  // A default frame that is not in the list is an error.
  FrameController(IUserProfile& userProfile, Asset<FramesCollection>& collection);

  std::string FrameID() const override { return _userProfile.Get<CharacterInfo>().frameID; }
  void SetCurrentFrameID(const std::string& frameID) override;
  Asset<engine::Sprite> GetFrameSpriteByID(const std::string& frameID) const override;
  bool Contains(const std::string& frameID) const override { return Find(frameID); }
  const FrameCollectionItem& GetDefaultFrame() const override { return *_defaultFrame; }
  Asset<engine::Sprite> GetCurrentFrameSprite() const override { return GetFrameSpriteByID(FrameID()); }
  std::vector<std::string> GetAllFrameIds() const override;
  std::vector<std::string> GetAllFrameIdsByType(FrameType frameType) const override;

 private:
  const FrameCollectionItem* Find(const std::string& frameID) const;

  IUserProfile& _userProfile;
  const Asset<FramesCollection> _collection;
  const FrameCollectionItem* const _defaultFrame;
};

}  // namespace game

#include "game/player/MainCharacterModule/Feature/FrameController.h"

#include <algorithm>

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

FrameController::FrameController(IUserProfile& userProfile, Asset<FramesCollection>& collection)
    : _userProfile(userProfile), _collection(collection), _defaultFrame(Find(collection->defaultFrame)) {
  if (!_defaultFrame) throw std::invalid_argument("There is no default frame " + collection->defaultFrame);
}

const FrameCollectionItem* FrameController::Find(const std::string& frameID) const {
  return game::Find(_collection->frames, frameID, &FrameCollectionItem::id);
}

void FrameController::SetCurrentFrameID(const std::string& frameID) {
  _userProfile.Change<CharacterInfo>([&](auto& info) { info.frameID = frameID; });
  OnFrameChanged.Raise();
}

Asset<engine::Sprite> FrameController::GetFrameSpriteByID(const std::string& frameID) const {
  const FrameCollectionItem* const frame = Find(frameID);
  return frame && frame->sprite ? frame->sprite : _defaultFrame->sprite;
}

std::vector<std::string> FrameController::GetAllFrameIds() const {
  std::vector<std::string> ids;
  for (const FrameCollectionItem& frame : _collection->frames) ids.push_back(frame.id);
  return ids;
}

std::vector<std::string> FrameController::GetAllFrameIdsByType(FrameType frameType) const {
  std::vector<std::string> ids;
  for (const FrameCollectionItem& frame : _collection->frames)
    if (frame.frameType == frameType) ids.push_back(frame.id);
  return ids;
}

}  // namespace game

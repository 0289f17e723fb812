#pragma once

#include "game/events/Tournament/Infrastructure/ITournamentProfileService.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"

namespace game {

// The player owns some frames: the others wear them too, each one of them by chance.
class TournamentProfileService final : public ITournamentProfileService {
 public:
  TournamentProfileService(ICharacterController& characterController, IFrameController& frameController,
                           IInventoryProvider& inventoryProvider)
      : _characterController(characterController),
        _frameController(frameController),
        _inventoryProvider(inventoryProvider) {}

  std::vector<SessionAvatarData> GetSessionAvatars(const std::vector<LeaderboardPlayer>& leaderboardPlayers) override;
  Asset<engine::Sprite> GetAvatarById(const std::string& characterId) const override {
    return _characterController.GetCharacterSpriteByID(characterId);
  }
  void ResetSessionAvatars() override { _frames.clear(); }

 private:
  void DrawFrames(const std::vector<LeaderboardPlayer>& players);
  // Of the frames that the player owns.
  std::vector<Asset<engine::Sprite>> FramePool() const;

  ICharacterController& _characterController;
  IFrameController& _frameController;
  IInventoryProvider& _inventoryProvider;
  std::map<std::string, Asset<engine::Sprite>> _frames;  // by the names of those who had rows when they were drawn
};

}  // namespace game

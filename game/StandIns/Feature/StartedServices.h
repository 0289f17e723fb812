#pragma once

#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileItemsRewardsProvider.h"
#include "game/player/ProfileModule/Infrastructure/IProfileService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/OfferNames.h"

// Services of which the game needs no more yet than that they start.
namespace game::stand_ins {

// An offer that never opens.
struct AbsentOffer final : IOfferService, IOfferDataService {
  explicit AbsentOffer(std::string name) : name(std::move(name)) {}
  const std::string& OfferName() const override { return name; }
  ReactiveProperty<OfferState>& State() override { return state; }
  void Initialize(std::shared_ptr<OfferModel>) override {}
  std::shared_ptr<OfferModel> CreateOfferModel(const content::OffersItem&) override { return nullptr; }
  void SaveOfferModel(const OfferModel&) override {}
  std::string name;
  ReactiveProperty<OfferState> state;
};

struct ProfileItems final : IProfileService, IProfileItemsProvider, IProfileItemsRewardsProvider {
  ProfileItems(ICharacterDatabase& characterDatabase, ICharacterController& characterController,
               IFrameController& frameController)
      : characterDatabase(characterDatabase),
        characterController(characterController),
        frameController(frameController) {}

  void TryInitWithDefaultValues() override {
    const std::vector<std::string> characters = characterDatabase.GetExistingCharacterIDs();
    if (std::ranges::find(characters, characterController.CharacterID()) == characters.end())
      characterController.SetCurrentCharacterID(characterDatabase.GetDefaultCharacterID());
    if (!frameController.Contains(frameController.FrameID()))
      frameController.SetCurrentFrameID(frameController.GetDefaultFrame().id);
  }
  engine::Task<> CollectPendingRewardsAsync(engine::CancellationToken) override { return engine::CompletedTask(); }
  void SaveModel(const ProfileModel&) override {}
  const Items& CacheItems() override { return items; }
  void Initialize() override {}

  ICharacterDatabase& characterDatabase;
  ICharacterController& characterController;
  IFrameController& frameController;
  Items items;
};

}  // namespace game::stand_ins

#pragma once

#include "Folders.h"
#include "app/BackendRoute.h"
#include "app/Game.h"
#include "engine/data/Files.h"
#include "engine/draw/Looks.h"
#include "engine/scene/Screen.h"
#include "engine/templates/Assets.h"
#include "game/duels/MultiplayerCore/Infrastructure/IMultiplayerLevelProgressManager.h"
#include "game/events/DailyChallengeModule/Infrastructure/DailyChallengeOfferData.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelProgressManager.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/UserProfile/Infrastructure/CharacterInfo.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"
#include "game/player/UserProfile/Infrastructure/SettingsData.h"

namespace game {

// What a player has, and how much of it; a name or a setting is there once. Each begins with the name of the file or
// folder that keeps it on the device.
using Belongings = std::map<std::string, int>;

// The whole game without a screen, as the tools play it. Its data lie in a folder, with those of its own backend.
class PlayedGame {
 public:
  explicit PlayedGame(const std::string& folder, engine::Vector2 screen = {1080, 1920}) : _game(Open(folder, screen)) {
    Log::AllowAll();  // a tool wants to hear what players are spared
  }

  template <class T>
  T& Service() {
    return _game.Project().Resolve<T>();
  }
  IUserProfile& Profile() { return Service<IUserProfile>(); }
  IInventory& Inventory() { return *Service<IInventoryProvider>().CurrentInventory(); }
  backend::LocalBackend& Backend() { return *_game.Backend(); }
  std::shared_ptr<engine::IHttpTransport> RouteToBackend() {
    return std::make_shared<BackendRoute>(Backend().Host(),
                                          engine::Files::Read(Backend().CertificateFile()).value_or(""));
  }

  // False until the start has got through to the backend.
  bool IsPlayerKnown() {
    const IInventory* const inventory = Service<IInventoryProvider>().CurrentInventory();
    return inventory && inventory->IsInitialized() && Profile().Inited();
  }
  // All that may become more until the next start, but not less.
  Belongings PlayersBelongings() {
    Belongings all;
    all["account/" + Profile().UserId()] = 1;
    all["JourneyData/won levels"] = Service<ILevelProgressManager>().CompletedLevels();
    all["DailyChallengeOfferData/won levels"] = Profile().Get<DailyChallengeOfferData>().totalLevelsCompleted;
    all["MultiplayerProgressData/duels"] = Service<IMultiplayerLevelProgressManager>().AmountOfCompletedDuels();
    all["SettingsData/" + engine::Json::Write(Profile().Get<SettingsData>())] = 1;
    all["CharacterInfo/" + Profile().Get<CharacterInfo>().nickname.value_or("")] = 1;
    for (const InventoryItemDto& item : Inventory().CurrentItems())
      if (IsKept(item.ItemId)) all["inventory/" + item.ItemId] = Inventory().GetCount(item.ItemId);
    return all;
  }

 private:
  static Game::Options Open(const std::string& folder, engine::Vector2 screen) {
    engine::Assets::UnloadUnused();  // templates of a game before know its looks
    engine::Looks::Load(std::string(kContentFolder) + "/looks.xml");
    engine::Screen::SetSize(screen);
    return {"", folder, ""};
  }
  // Experience is lost in duels, events take what was theirs along, and paid days pass.
  static bool IsKept(const std::string& itemId) {
    return !itemId.starts_with("currency/") && !itemId.starts_with("holiday/") && itemId != "noAds/days";
  }

  Game _game;
};

// Says what there was before and is gone; nothing where all is there.
inline std::string FindLoss(const Belongings& before, const Belongings& now) {
  for (const auto& [what, count] : before) {
    const auto found = now.find(what);
    const int left = found == now.end() ? 0 : found->second;
    if (left < count) return fmt::format("{} of {} {} are gone", count - left, count, what);
  }
  return "";
}

}  // namespace game

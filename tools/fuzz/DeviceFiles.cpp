/*
 * Spoils one stored file of a played game and checks that the next start copes with it. The
 * constructor plays once in a healthy folder and notes what the player has right after the upload
 * and at the end. A round copies that folder, spoils one file of the copy, starts a game there,
 * and compares its belongings with what the player is still owed. The healthy folder stays
 * untouched, so no round depends on another.
 */
#include "tools/fuzz/DeviceFiles.h"

#include "engine/data/ProtectedFile.h"
#include "engine/device/Device.h"
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/levels/JourneyCoreModule/Infrastructure/ILevelManager.h"
#include "game/online/ZephraneModule/Infrastructure/InventoryChange.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "tests/online/Configurations/GameStart.h"
#include "tools/Dice.h"

namespace game {

using engine::Files;

namespace {

constexpr int kLevels = 15, kHints = 7;

void EnterLobby(PlayedGame& game) {
  IGlobalStateManager& state = game.Service<IGlobalStateManager>();
  if (!Loop::RunUntil([&state] { return state.CurrentState() == GameState::Lobby; }))
    throw std::runtime_error("The game doesn't start");
}

void WinLevels(PlayedGame& game) {
  ILevelManager& levels = game.Service<ILevelManager>();
  for (int i = 0; i < kLevels; ++i)
    levels.CompleteLevel(levels.CreateLevelByType(LevelType::Basic, false)->levelType, 10);
}

void GiveHints(PlayedGame& game) {
  ChangeItem(game.Service<IInventoryProvider>(), game.Service<IServerDateTimeProvider>(), BoosterIds::OpenLetterBooster,
             kHints, "fuzz", "fuzz");
}

void Upload(PlayedGame& game) {
  const Task<> records = game.Profile().UploadCachedDataAsync(0), items = game.Inventory().SyncCachedInventoryAsync();
  Loop::RunUntil([&] { return records.IsFinished() && items.IsFinished() && !game.Inventory().IsProcessingSync(); });
}

// Any file but the backend's.
std::string PickFile(const std::string& folder) {
  std::vector<std::string> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    if (entry.is_regular_file() && !entry.path().string().starts_with(folder + "/backend"))
      files.push_back(entry.path());
  // A directory iterator has no fixed order. Sorted, the same dice pick the same file again.
  std::ranges::sort(files);
  return files[Below(files.size())];
}

void Damage(const std::string& file) {
  std::string bytes = Files::Read(file).value();
  const int kind = Below(4);
  if (kind == 0) {
    // Returns at once, as the write at the end would create the file again.
    Files::Delete(file);
    return;
  }
  if (kind == 1) bytes.clear();
  if (kind == 2) bytes.resize(Below(bytes.size()));
  // Flips a single bit, so the byte surely changes: 0x41 becomes 0x43 with bit 1.
  if (kind == 3 && !bytes.empty()) bytes[Below(bytes.size())] ^= static_cast<char>(1 << Below(8));
  Files::Write(file, bytes);
}

// Writes a name into a record that this version has never heard of.
void MakeNewer(const std::string& file) {
  NoUser user;
  EncryptedFilesHandler files(user);
  const std::string name = std::filesystem::path(file).stem();
  std::string json = files.ReadEncryptedFile(name, file, PasswordType::DeviceIdBased);
  std::vector<size_t> quotes;
  for (size_t at = json.find('"'); at != json.npos; at = json.find('"', at + 1)) quotes.push_back(at);
  if (quotes.empty()) return;
  // Quotes come in pairs, so an even index opens a text, be it a key or a value. In {"count":"a"}
  // they stand at 1, 7, 9 and 11; with start 2, the one character at 10 gives way to the new word.
  const size_t start = Below(quotes.size() / 2) * 2;
  json.replace(quotes[start] + 1, quotes[start + 1] - quotes[start] - 1, "tomorrow");
  // Encrypted as before, so that only the content is strange, not the file.
  files.WriteEncryptedFile(name, file, json, PasswordType::DeviceIdBased);
}

}  // namespace

DeviceFiles::DeviceFiles(std::string folder) : _healthy(folder + "/healthy"), _damaged(folder + "/damaged") {
  PlayedGame game(_healthy);
  Loop::RunUntil([&game] { return game.IsPlayerKnown(); });
  game.Service<ITutorialService>().CompleteTutorial(TutorialType::BasicGameplay);  // or the first level comes first
  EnterLobby(game);
  WinLevels(game);
  GiveHints(game);
  Upload(game);
  _uploaded = game.PlayersBelongings();
  GiveHints(game);
  game.Profile().Change<SettingsData>([](auto& settings) { settings.isMusicOn = false; });
  _all = game.PlayersBelongings();
}

void DeviceFiles::TryOne() const {
  // Must come first: without an option to overwrite, the copy fails on files that are already
  // there.
  Files::DeleteTree(_damaged);
  std::filesystem::copy(_healthy, _damaged, std::filesystem::copy_options::recursive);
  Files::SetDataFolder(_damaged);
  const std::string file = PickFile(_damaged);
  const bool isNewer = file.find("/userProfile/") != file.npos && Below(2);
  isNewer ? MakeNewer(file) : Damage(file);
  engine::Device::Info().id = engine::ProtectedFile::InstallationId();  // a new process would ask for it anew

  PlayedGame game(_damaged);
  Log::Info("{} {}", file, isNewer ? "comes from a newer version" : "is damaged");
  EnterLobby(game);
  const std::string loss = FindLoss(Owed(file, isNewer), game.PlayersBelongings());
  if (!loss.empty()) throw std::runtime_error(loss);
}

Belongings DeviceFiles::Owed(const std::string& damagedFile, bool isNewer) const {
  const auto isHeldThere = [&damagedFile](const auto& thing) {
    // Only the part of the key before the first slash counts: "a/b" is held in a file whose path
    // contains "a".
    return damagedFile.find(thing.first.substr(0, thing.first.find('/'))) != damagedFile.npos;
  };
  Belongings owed;
  for (const auto& thing : _all)
    if (!isHeldThere(thing)) owed.insert(thing);
  // What the spoiled file held is owed as it was at the upload. If the file comes from a newer
  // version, nothing of it is asked for.
  for (const auto& thing : _uploaded)
    if (isHeldThere(thing) && !isNewer) owed.insert(thing);
  return owed;
}

}  // namespace game

#pragma once

#include <filesystem>

#include "content/Messages.h"
#include "engine/core/CompletionSource.h"
#include "engine/core/Container.h"
#include "engine/data/Log.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/play/Gameplay/Infrastructure/GameSessionModel.h"
#include "game/play/Gameplay/Infrastructure/IGameplayManager.h"
#include "tests/levels/JourneyCoreModule/CountingLevelManager.h"
#include "tests/levels/LevelsModule/WillingAds.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"
#include "tests/player/UserProfile/MemoryProfile.h"
#include "tests/player/UserProfile/MemorySettings.h"

namespace game {

// Levels and the rules of play as the game installs them, without a screen: whatever happens is reacted to at once.
struct LevelsTestBed {
  // With the profile of another bed, it is the same player's next start.
  explicit LevelsTestBed(std::shared_ptr<MemoryProfile> profile = std::make_shared<MemoryProfile>());
  ~LevelsTestBed();

  // From now on moves are counted and not written to the disk.
  void SaveNothing();

  // Changes some of the settings, given as JSON. At first all mechanics are on and the third mistake loses.
  void SetSettings(std::string_view json);
  // Fills a collection with the items of its container message.
  template <class Collection>
  void Fill(const google::protobuf::Message& items) {
    const std::string bytes = items.SerializeAsString();
    container.Resolve<Collection>().AddConfigurationData({{"default", bytes}});
    container.Resolve<Collection>().ConsumeConfigurationData({"default", bytes});
  }
  // A level of this phrase in the current language; "_" follows each letter that starts hidden.
  std::shared_ptr<LevelModel> Build(std::u16string_view marked, LevelLocalizationConfig config = {},
                                    MechanicType mechanics = MechanicType::None,
                                    LevelType levelType = LevelType::Basic);

  // Plays a stage of the level. Every record that is fired is noted by its name.
  std::shared_ptr<IGameSession> Play(std::shared_ptr<LevelModel> level,
                                     GameSessionType type = GameSessionType::Default);
  std::vector<std::string> Fired() { return std::exchange(fired, {}); }
  // What was heard and felt since the last call, without folders.
  std::string Played() { return std::exchange(played, {}); }

  const engine::LogCapture log;
  std::vector<std::string> fired;
  std::string played;
  const std::shared_ptr<CountingLevelManager> levelManager = std::make_shared<CountingLevelManager>();
  // While it is set, reactions wait for it.
  std::optional<engine::CompletionSource<>> animation;
  MemorySettings settings;
  std::string& language = settings.language;
  MemoryInventory inventory;
  const std::shared_ptr<MemoryProfile> profile;
  const std::filesystem::path folder;
  const std::shared_ptr<WillingAds> ads = std::make_shared<WillingAds>();
  engine::Container container;
};

// Puts a blocker on a letter, which it blocks.
template <class Block, class... Args>
Block& PutBlocker(LevelModel& level, int letter, PhraseBlockType type, Args... args) {
  PhraseLetterModel& blocked = level.phrase.letters[letter];
  auto block = std::make_unique<Block>(blocked.letter, type, letter, args...);
  Block& put = *block;
  int place = blocked.blockIndex;
  for (int i = 0; i < blocked.lineIndex; ++i) place -= static_cast<int>(level.phrase.lines[i].blocks.size());
  PhraseLineModel& line = level.phrase.lines[blocked.lineIndex];
  std::erase_if(line.specificPhraseBlocksModel.phraseBlocksLetters,
                [&blocked](const auto& entry) { return entry.letter == &blocked; });
  line.specificPhraseBlocksModel.Add(put, blocked);
  line.blocks[place] = std::move(block);
  blocked.state = PhraseLetterState::Blocked;
  return put;
}

// Types the letter that solves the selected one.
Task<> TypeSolution(IGameSession& session);
// Wins the stage as somebody who knows the phrase.
void Solve(IGameSession& session);

}  // namespace game

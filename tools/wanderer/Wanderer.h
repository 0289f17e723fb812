#pragma once

#include <set>

#include "engine/device/Device.h"
#include "engine/scene/SceneObject.h"
#include "game/play/Gameplay/Infrastructure/GameSessionModel.h"
#include "tools/PlayedGame.h"
#include "tools/wanderer/Road.h"

namespace game {

// A player made of dice. Each step says in a line what it does. Any call throws where a player would complain.
class Wanderer {
 public:
  // What the player is after for a while: places whose path holds one of these words are tapped far more often.
  struct Mood {
    const char* name;
    std::vector<const char*> likes;
  };

  // Keeps the game's data in the folder. Each seed has its favourite mood.
  Wanderer(std::string folder, unsigned seed);
  ~Wanderer();

  void Step();
  // Comes back once more, and waits until every payment has its answer.
  void Finish();
  std::string Summary() const;

 private:
  // Where a finger reaches something.
  struct Place {
    std::string path;  // the names that lead there
    engine::Vector2 centre;
  };

  // The game and the world around it.
  void StartGame();
  // Whoever kills it finds what was written until then.
  void EndGame(bool isKilled);
  void ComeBack(bool isKilled);
  void StartAnew() { ComeBack(Below(2)); }
  void GoAway();
  void ChangeNetwork();
  void ChangeAdsAndPayments();
  // One that fills the screen, which only a window shows.
  void SitThroughAd();

  // The player's will.
  void ChangeMood();
  // In the settings. Every other choice is English, the first of the list, as much is there in English only.
  void ChangeLanguage();
  // Prefers places that were rarely tapped, and those that the mood likes. All that share a path are as one.
  const Place& Choose(const std::vector<Place>& places) const;
  double WishFor(const std::string& path) const;

  // The player's hands.
  void Swipe();
  void TapSomething();
  bool TapIfThere(const std::string& name);
  static std::vector<Place> FindPlaces();
  // These are false where there is nothing to type.
  bool Type();
  bool TypeInLevel();
  bool TypeInDuel();
  // Now and then it is another letter's.
  bool PressKey(const AlphabetLetterModel& letter);
  const GameSessionModel* StageInPlay();

  // The player's complaints.
  [[noreturn]] void Complain(const std::string& what) const;
  void CheckLog();
  void CheckPurchase(const std::string& line);
  void CheckWonLevels();
  void CheckWayOn(const std::vector<Place>& places);
  void CheckPayments();
  // What the game has said since the last call, which is also written down.
  std::vector<std::string> TakeLog();

  const std::string _folder;
  const Mood& _favourite;
  const bool _pays = Below(2);
  const engine::DeviceRecorder _links;  // nothing is opened outside the game
  std::optional<engine::LogCapture> _log{std::in_place};
  Network _network = Network::Fine;
  std::optional<PlayedGame> _game;

  const Mood* _mood;
  int _lettersPerMistake = 25;
  std::map<std::string, int> _taps;  // by path
  std::set<std::string> _paths;      // that were there at the last tap
  int _vainTaps = 0, _idleSteps = 0;
  bool _waitsForStore = false;  // since the player has tapped on something to buy
  int _steps = 0, _starts = 0, _wonLevels = 0;
};

}  // namespace game

#pragma once

#include <map>
#include <string>
#include <vector>

namespace sounds {

struct Partial {
  double ratio;  // to the note's frequency
  double loudness;
};

struct Instrument {
  double attack = 0.002;  // seconds
  double decay = 0.2;     // seconds until a third is left
  bool isHeld = false;    // sounds as long as the note lasts, then fades
  std::vector<Partial> partials;
};

struct Note {
  const Instrument* instrument;
  double loudness;
  double frequency;
  double start, length;  // seconds
};

struct Sound {
  std::vector<Note> notes;
  double length = 0;      // seconds from the first note to the end of the last
  double loudness = 0.5;  // of the loudest moment; 1 is the most that a file holds
  double room = 0;        // how much of the room is heard
  bool isLoop = false;
};

// All sounds of the game as notes. The format is explained in content/sounds/score.txt.
class Score {
 public:
  // Throws std::runtime_error with the line and the reason.
  explicit Score(const std::string& text);

  std::map<std::string, Instrument> instruments;
  std::map<std::string, Sound> sounds;            // by key
  std::map<std::string, std::string> sameSounds;  // a further key and the one whose sound it shares
};

}  // namespace sounds

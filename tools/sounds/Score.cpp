/*
 * Turns the text of a score into instruments, sounds and shared keys. The constructor hands line
 * after line to one Parser, which remembers the sound, the step and the voice it is in, so a
 * line's meaning depends on those before it. An instrument has to stand above the voices that use
 * it, a sound above its voices, and a sound above the "same" line that names it. Whatever a line
 * throws gets the line's number on its way out.
 */
#include "tools/sounds/Score.h"

#include <cmath>
#include <sstream>
#include <stdexcept>

namespace sounds {
namespace {

// "F#4" as a frequency: A4 is 440 Hz.
double Frequency(const std::string& note) {
  // A letter's position is its distance from C in semitones, and the blanks are the sharps
  // between. An empty note is looked up as a blank, so the check for blanks refuses it too.
  static const std::string letters = "C D EF G A B";
  const size_t semitone = letters.find(note.empty() ? ' ' : note[0]);
  const bool isSharp = note.size() == 3 && note[1] == '#';
  if (semitone == std::string::npos || letters[semitone] == ' ' || note.size() != (isSharp ? 3 : 2) ||
      !std::isdigit(note.back()))
    throw std::runtime_error("\"" + note + "\" is no note");
  // Counts semitones from C0. A4 gives 9 + 48 = 57 and so 440 Hz; F#4 gives 5 + 1 + 48 = 54, three
  // semitones lower, about 370 Hz.
  const int key = static_cast<int>(semitone) + isSharp + 12 * (note.back() - '0');
  return 440 * std::pow(2, (key - 57) / 12.0);
}

// Throws both when the line has ended and when the next word can't be read as a T.
template <class T>
T Next(std::istringstream& words, const std::string& what) {
  T value;
  if (!(words >> value)) throw std::runtime_error("here should be " + what);
  return value;
}

// Reads the lines one after another.
class Parser {
 public:
  explicit Parser(Score& score) : _score(score) {}

  void Read(const std::string& line) {
    std::istringstream words(line);
    std::string first;
    if (!(words >> first) || first[0] == '#') return;
    if (first == "instrument")
      ReadInstrument(words);
    else if (first == "sound")
      ReadSound(words);
    else if (first == "same")
      ReadSame(words);
    else if (!_sound)
      throw std::runtime_error("\"" + first + "\" belongs to no sound");
    else if (first == "|")
      ReadNotes(words);
    else
      ReadVoice(first, words);
  }

 private:
  void ReadInstrument(std::istringstream& words) {
    Instrument& instrument = _score.instruments[Next<std::string>(words, "a name")];
    // The partials have to come last: their pairs are read until a read fails, and that ends this
    // loop as well.
    for (std::string word; words >> word;) {
      if (word == "attack")
        instrument.attack = Next<double>(words, "seconds");
      else if (word == "decay")
        instrument.decay = Next<double>(words, "seconds");
      else if (word == "held")
        instrument.isHeld = true;
      else if (word == "partials")
        for (Partial partial; words >> partial.ratio >> partial.loudness;) instrument.partials.push_back(partial);
      else
        throw std::runtime_error("an instrument has no \"" + word + "\"");
    }
  }

  void ReadSound(std::istringstream& words) {
    // A map keeps its elements in place, so the pointer stays good while further sounds are added.
    _sound = &_score.sounds[Next<std::string>(words, "a key")];
    for (std::string word; words >> word;) {
      if (word == "step")
        _step = Next<double>(words, "seconds");
      else if (word == "loud")
        _sound->loudness = Next<double>(words, "a loudness");
      else if (word == "room")
        _sound->room = Next<double>(words, "a loudness");
      else if (word == "loop")
        _sound->isLoop = true;
      else
        throw std::runtime_error("a sound has no \"" + word + "\"");
    }
  }

  void ReadSame(std::istringstream& words) {
    const std::string key = Next<std::string>(words, "a key"), other = Next<std::string>(words, "a second key");
    if (!_score.sounds.contains(other)) throw std::runtime_error("there is no sound \"" + other + "\"");
    _score.sameSounds[key] = other;
  }

  void ReadVoice(const std::string& name, std::istringstream& words) {
    const auto instrument = _score.instruments.find(name);
    if (instrument == _score.instruments.end()) throw std::runtime_error("there is no instrument \"" + name + "\"");
    // Each voice begins at 0 again, so the voices of a sound play together. The step is the one in
    // force now.
    _voice = {&instrument->second, Next<double>(words, "a loudness"), 0, 0, _step};
    std::string word = Next<std::string>(words, "\":\"");
    // With a step of 0.1, "x2" makes every note of this voice last 0.2 seconds.
    if (word[0] == 'x') {
      _voice.length = _step * std::stod(word.substr(1));
      word = Next<std::string>(words, "\":\"");
    }
    if (word != ":") throw std::runtime_error("here should be \":\"");
    ReadNotes(words);
  }

  void ReadNotes(std::istringstream& words) {
    for (std::string word; words >> word;) {
      if (word == "|") continue;
      std::istringstream chord(word);
      // A "." adds no note, but the time below still moves on. With a step of 0.1, "C4 . E4+G4"
      // starts C4 at 0 and both E4 and G4 at 0.2, and the length becomes 0.3.
      for (std::string note; word != "." && std::getline(chord, note, '+');) {
        _voice.frequency = Frequency(note);
        _sound->notes.push_back(_voice);
      }
      _voice.start += _voice.length;
      _sound->length = std::max(_sound->length, _voice.start);
    }
  }

  Score& _score;
  Sound* _sound = nullptr;
  // Stays as it is from one sound to the next until a sound names its own.
  double _step = 0.1;
  Note _voice{};  // the next note of the voice that is being read
};

}  // namespace

Score::Score(const std::string& text) {
  Parser parser(*this);
  std::istringstream lines(text);
  int number = 0;
  for (std::string line; std::getline(lines, line);) {
    ++number;
    try {
      parser.Read(line);
    } catch (const std::exception& error) {
      throw std::runtime_error("line " + std::to_string(number) + ": " + error.what());
    }
  }
}

}  // namespace sounds

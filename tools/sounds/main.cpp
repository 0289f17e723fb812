// Plays the score into a file per sound.
//   render-sounds SCORE-FILE OUTPUT-FOLDER
#include <filesystem>
#include <fstream>
#include <iostream>
#include <sstream>

#include "tools/sounds/Player.h"

namespace {

constexpr int kRate = 44100;
constexpr int kMusicRate = 22050;  // music has no high notes, and is long

// A key may contain slashes; the folders it names are made first.
void Write(const std::filesystem::path& folder, const std::string& key, const std::string& bytes) {
  const std::filesystem::path file = folder / (key + ".wav");
  std::filesystem::create_directories(file.parent_path());
  std::ofstream stream(file, std::ios::binary);
  stream << bytes;
  // Flushing here brings a failed write to light, which the stream's destructor would swallow.
  if (!stream.flush()) throw std::runtime_error("can't write " + file.string());
}

}  // namespace

int main(int count, char** arguments) {
  if (count != 3) {
    std::cerr << "render-sounds SCORE-FILE OUTPUT-FOLDER\n";
    return 2;
  }
  try {
    std::ostringstream text;
    text << std::ifstream(arguments[1]).rdbuf();
    const sounds::Score score(text.str());
    // Everything is rendered before the first file is written, so an error in the score leaves the
    // output folder untouched.
    std::map<std::string, std::string> files;
    for (const auto& [key, sound] : score.sounds) {
      const int rate = sound.isLoop ? kMusicRate : kRate;
      files[key] = sounds::ToWav(sounds::Play(sound, rate), rate);
    }
    // The other sound is already among the files, as Score refuses a "same" line whose sound it
    // doesn't know.
    for (const auto& [key, other] : score.sameSounds) files[key] = files[other];
    for (const auto& [key, bytes] : files) Write(arguments[2], key, bytes);
  } catch (const std::exception& error) {
    std::cerr << arguments[1] << ", " << error.what() << "\n";
    return 1;
  }
}

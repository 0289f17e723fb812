/*
 * Synthesizes a sound from its notes and stores it as a WAV file. Play sums the partials of the
 * notes as sine waves in one buffer with room for the tail, adds echoes, folds the tail of a loop
 * over its start, and scales the peak to the wanted loudness. The echoes must come before the
 * fold, or they would be cut at the seam, and the scaling after it, because folding changes the
 * peak.
 */
#include "tools/sounds/Player.h"

#include <algorithm>
#include <cmath>
#include <cstdint>
#include <numbers>

namespace sounds {
namespace {

constexpr double kTail = 4;       // seconds in which everything has faded
constexpr float kSilence = 1e-4;  // what nobody hears

// Loudness of a partial at a time of its note. Higher partials fade sooner, as wood and metal do.
double Envelope(const Note& note, double ratio, double time) {
  const Instrument& instrument = *note.instrument;
  const double attack = std::min(1.0, time / instrument.attack);
  // Such a note fades from its start, whatever its length. A partial of ratio 4 fades twice as
  // fast as one of ratio 1.
  if (!instrument.isHeld) return attack * std::exp(-time * std::sqrt(ratio) / instrument.decay);
  const double overtime = std::max(0.0, time - note.length);
  // A held note stays at full loudness until its length is over. Squaring makes the attack
  // gentler: halfway through it the loudness is a quarter.
  return attack * attack * std::exp(-overtime / instrument.decay);
}

void Add(const Note& note, int rate, std::vector<float>& samples) {
  const size_t start = static_cast<size_t>(note.start * rate);
  for (const Partial& partial : note.instrument->partials) {
    const double frequency = note.frequency * partial.ratio;
    // Tones above half the rate would come out as false lower ones, and 0.45 keeps a margin. At a
    // rate of 44100 whatever lies above 19845 Hz is dropped.
    if (frequency > rate * 0.45) continue;
    const double turn = 2 * std::numbers::pi * frequency / rate;
    for (size_t i = 0; start + i < samples.size(); ++i) {
      const double time = static_cast<double>(i) / rate;
      const double loudness = note.loudness * partial.loudness * Envelope(note, partial.ratio, time);
      // A note is also silent as it begins, so the loop may end only after the attack and the
      // length; from there on the loudness just falls.
      if (loudness < kSilence && time > note.length && time > note.instrument->attack) break;
      samples[start + i] += static_cast<float>(loudness * std::sin(turn * static_cast<double>(i)));
    }
  }
}

// A small wooden room: echoes that come back at times without a common measure, each duller than the last.
void AddRoom(double amount, int rate, std::vector<float>& samples) {
  // Each echo is fed from the dry sound, not from what the other echoes have added.
  const std::vector<float> dry = samples;
  for (const double seconds : {0.0297, 0.0371, 0.0411, 0.0437}) {
    std::vector<float> echo(static_cast<size_t>(seconds * rate));
    float dull = 0;
    for (size_t i = 0; i < dry.size(); ++i) {
      // The slot still holds what was stored one round of the buffer ago, so it must be read
      // before it is overwritten.
      float& past = echo[i % echo.size()];
      samples[i] += static_cast<float>(amount) * 0.25f * past;
      dull += 0.5f * (past - dull);
      // The factor below 1 makes the echoes die out.
      past = dry[i] + 0.78f * dull;
    }
  }
}

}  // namespace

std::vector<float> Play(const Sound& sound, int rate) {
  const size_t length = static_cast<size_t>(sound.length * rate);
  std::vector<float> samples(length + static_cast<size_t>(kTail * rate));
  for (const Note& note : sound.notes) Add(note, rate, samples);
  if (sound.room > 0) AddRoom(sound.room, rate, samples);

  if (sound.isLoop) {
    // A loop shorter than the tail is covered several times: one of 1 second gets its 4 seconds of
    // tail in four layers. The length must be at least one sample, as it is the divisor.
    for (size_t i = length; i < samples.size(); ++i) samples[i % length] += samples[i];
    samples.resize(length);
  }
  // Starting above zero avoids a division by zero when all samples are silent.
  float loudest = kSilence;
  for (const float sample : samples) loudest = std::max(loudest, std::abs(sample));
  for (float& sample : samples) sample *= static_cast<float>(sound.loudness) / loudest;
  // Trimming or fading the end would make the seam of a loop audible.
  if (sound.isLoop) return samples;

  // The end of the tail, which nobody hears, goes.
  while (!samples.empty() && std::abs(samples.back()) < 0.005 * sound.loudness) samples.pop_back();
  const size_t fade = std::min(samples.size(), static_cast<size_t>(rate / 30));
  // Counted from the end, so the last sample becomes 0 and the sound stops without a click.
  for (size_t i = 0; i < fade; ++i) samples[samples.size() - 1 - i] *= static_cast<float>(i) / static_cast<float>(fade);
  return samples;
}

std::string ToWav(const std::vector<float>& samples, int rate) {
  std::string bytes;
  const auto number = [&bytes](uint32_t value, int size) {
    for (int i = 0; i < size; ++i) bytes += static_cast<char>(value >> (8 * i));
  };
  const uint32_t size = static_cast<uint32_t>(samples.size() * 2);
  bytes += "RIFF";
  // The size counts what follows it: 4 bytes of "WAVE", 24 of the format chunk, 8 of the data
  // header, then the samples.
  number(36 + size, 4);
  bytes += "WAVEfmt ";
  number(16, 4);
  number(1, 2);  // plain samples
  number(1, 2);  // channels
  number(static_cast<uint32_t>(rate), 4);
  number(static_cast<uint32_t>(rate) * 2, 4);
  number(2, 2);
  number(16, 2);  // bits
  bytes += "data";
  number(size, 4);
  // Samples must lie between -1 and 1 to fit 16 bits. The low two bytes of a negative number are
  // its two's complement, so -1 is written as FF FF.
  for (const float sample : samples) number(static_cast<uint32_t>(std::lround(sample * 32767)), 2);
  return bytes;
}

}  // namespace sounds

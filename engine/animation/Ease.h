#pragma once

namespace engine {

// How a movement spends its time. The first is the usual one: it sets off at full speed and settles.
enum class Ease { QuadOut, Linear, QuadIn, QuadInOut, SineInOut, CircIn, BackOut };

// How much of the way is done after this share of the time; both run from 0 to 1, only BackOut overshoots.
float Eased(Ease ease, float time);

}  // namespace engine

/*
 * Converts sets of mechanics between names and bits, with one table serving both directions.
 */
#include "game/levels/LevelsModule/Infrastructure/MechanicType.h"

#include <utility>

namespace game {
namespace {

// The order here is the order of names in ToMechanicString and the priority in
// GetFirstMechanicType. A mechanic without a row is skipped by all three functions.
constexpr std::pair<MechanicType, const char*> kMechanics[] = {
    {MechanicType::SingleLocker, "SingleLocker"}, {MechanicType::DoubleLocker, "DoubleLocker"},
    {MechanicType::Pictures, "Pictures"},         {MechanicType::CornerPaper, "CornerPaper"},
    {MechanicType::Countdown, "Countdown"},       {MechanicType::Scratch, "Scratch"}};

}  // namespace

MechanicType ToMechanicType(const std::vector<std::string>& names) {
  constexpr int none = static_cast<int>(MechanicType::None);
  int mechanics = none;
  for (const std::string& name : names) {
    if (name == "None") mechanics &= ~none;
    for (const auto& [mechanic, known] : kMechanics)
      if (name == known) mechanics = (mechanics | static_cast<int>(mechanic)) & ~none;
  }
  return static_cast<MechanicType>(mechanics);
}

std::string ToMechanicString(MechanicType mechanics) {
  std::string text;
  for (const auto& [mechanic, name] : kMechanics) {
    if (!Has(mechanics, mechanic)) continue;
    if (!text.empty()) text += ',';
    text += name;
  }
  return text;
}

MechanicType GetFirstMechanicType(MechanicType mechanics) {
  // Table order decides, not the order in which names were given: Countdown with Pictures yields
  // Pictures.
  for (const auto& [mechanic, name] : kMechanics)
    if (Has(mechanics, mechanic)) return mechanic;
  return MechanicType::None;
}

}  // namespace game

#include "game/play/TutorialModule/Feature/TutorialService.h"

#include <algorithm>

#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

bool IsCompleted(const TutorialData& data, std::string_view name) { return Contains(data.completedTutorials, name); }
void Complete(TutorialData& data, std::string_view name) {
  if (!IsCompleted(data, name)) data.completedTutorials.emplace_back(name);
}

}  // namespace

bool TutorialService::IsTutorialCompleted(TutorialType tutorialType) const {
  return IsCompleted(_userProfile.Get<TutorialData>(), ToStringValue(tutorialType));
}

void TutorialService::CompleteTutorial(TutorialType tutorialType) {
  _userProfile.Change<TutorialData>([&](auto& data) { Complete(data, ToStringValue(tutorialType)); });
}

void TutorialService::ResetTutorial(TutorialType tutorialType) {
  _userProfile.Change<TutorialData>(
      [&](auto& data) { std::erase(data.completedTutorials, ToStringValue(tutorialType)); });
}

void TutorialService::CompleteAllTutorials() {
  _userProfile.Change<TutorialData>([&](auto& data) {
    for (const TutorialType type : engine::ValuesOf<TutorialType>()) Complete(data, ToStringValue(type));
  });
}

}  // namespace game

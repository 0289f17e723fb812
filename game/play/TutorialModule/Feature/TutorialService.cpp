#include "game/play/TutorialModule/Feature/TutorialService.h"

#include <algorithm>

namespace game {
namespace {

bool IsCompleted(const TutorialData& data, std::string_view name) {
  return std::ranges::find(data.completedTutorials, name) != data.completedTutorials.end();
}
void Complete(TutorialData& data, std::string_view name) {
  if (!IsCompleted(data, name)) data.completedTutorials.emplace_back(name);
}

}  // namespace

bool TutorialService::IsTutorialCompleted(TutorialType tutorialType) const {
  return IsCompleted(_userProfile.Get<TutorialData>(), ToStringValue(tutorialType));
}

void TutorialService::CompleteTutorial(TutorialType tutorialType) {
  TutorialData data = _userProfile.Get<TutorialData>();
  Complete(data, ToStringValue(tutorialType));
  _userProfile.Set(std::move(data));
}

void TutorialService::ResetTutorial(TutorialType tutorialType) {
  TutorialData data = _userProfile.Get<TutorialData>();
  std::erase(data.completedTutorials, ToStringValue(tutorialType));
  _userProfile.Set(std::move(data));
}

void TutorialService::CompleteAllTutorials() {
  TutorialData data = _userProfile.Get<TutorialData>();
  for (const TutorialType type : engine::ValuesOf<TutorialType>()) Complete(data, ToStringValue(type));
  _userProfile.Set(std::move(data));
}

}  // namespace game

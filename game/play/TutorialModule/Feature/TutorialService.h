#pragma once

#include "game/play/TutorialModule/Infrastructure/ITutorialService.h"
#include "game/play/TutorialModule/Infrastructure/TutorialData.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class TutorialService final : public ITutorialService {
 public:
  explicit TutorialService(IUserProfile& userProfile) : _userProfile(userProfile) {}

  bool IsTutorialCompleted(TutorialType tutorialType) const override;
  void CompleteTutorial(TutorialType tutorialType) override;
  void ResetTutorial(TutorialType tutorialType) override;
  void ResetAllTutorials() override { _userProfile.Set(TutorialData()); }
  void CompleteAllTutorials() override;

 private:
  IUserProfile& _userProfile;
};

}  // namespace game

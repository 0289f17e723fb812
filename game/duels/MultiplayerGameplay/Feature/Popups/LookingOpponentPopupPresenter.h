#pragma once

#include "game/duels/MultiplayerGameplay/Feature/Popups/LookingOpponentPopupView.h"
#include "game/duels/MultiplayerGameplay/Feature/Tutorials/TutorialLookingOpponentPresenter.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/duels/PassiveBoostersModule/Infrastructure/IPassiveBoosterViewFactory.h"
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"

namespace game {

// Somebody sits down opposite, and the topic of the phrase is found. It takes no taps; its opening ends with it, and so
// does whoever waits for it.
class LookingOpponentPopupPresenter : public Popup<LookingOpponentPopupView> {
 public:
  LookingOpponentPopupPresenter(PopupServices& services, IMultiplayerLevelCategoryService& categoryService,
                                IPassiveBoosterViewFactory& boosterViewFactory, ICharacterFactory& characterFactory)
      : Popup(services, {.prefab = "Popups/LookingOpponentPopup",
                         .openSound = AudioSoundParams::MultiplayerMatching,
                         .openVibration = VibrationPattern::Success}),
        _categoryService(categoryService),
        _boosterViewFactory(boosterViewFactory),
        _characterFactory(characterFactory) {}

 protected:
  void Prepare(LookingOpponentPopupView& view) override;
  Task<> PrepareAsync() override;
  virtual std::string XpLabel(SessionType side, int currentXp) const;

 private:
  void ShowParticipant(SessionType side, const BaseProfileModel& profile);
  Task<> PresentAsync(CancellationToken token);
  Task<> PresentParticipantsAsync(CancellationToken token);

  IMultiplayerLevelCategoryService& _categoryService;
  IPassiveBoosterViewFactory& _boosterViewFactory;
  ICharacterFactory& _characterFactory;
};

// The same before the lesson's duel: it says who is who.
class LookingOpponentPopupForTutorialPresenter final : public LookingOpponentPopupPresenter {
 public:
  LookingOpponentPopupForTutorialPresenter(PopupServices& services, IMultiplayerLevelCategoryService& categoryService,
                                           IPassiveBoosterViewFactory& boosterViewFactory,
                                           ICharacterFactory& characterFactory,
                                           std::shared_ptr<ILookingOpponentTutorialPresenter> tutorial)
      : LookingOpponentPopupPresenter(services, categoryService, boosterViewFactory, characterFactory),
        _tutorial(std::move(tutorial)) {}

 protected:
  void Prepare(LookingOpponentPopupView& view) override;
  Task<> BeforeClose() override;
  std::string XpLabel(SessionType side, int currentXp) const override;

 private:
  const std::shared_ptr<ILookingOpponentTutorialPresenter> _tutorial;
};

}  // namespace game

#pragma once

#include "game/base/GameCommon/Infrastructure/PopupServices.h"
#include "game/events/Tournament/Infrastructure/ITournamentSessionModel.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/play/TutorialModule/Infrastructure/BaseTutorialPresenter.h"

namespace game {

struct TournamentMainPopupView;

struct TournamentTutorialItemNames {
  static constexpr char TournamentMainPopupStep1[] = "TournamentMainPopupStep1";
  static constexpr char TournamentMainPopupStep2[] = "TournamentMainPopupStep2";
  static constexpr char TournamentMainPopupStep3[] = "TournamentMainPopupStep3";
};

// Explains the tournament's board with three cards, when the player opens it for the first time.
class TournamentBaseRulesTutorialPresenter final : public BaseTutorialPresenter {
 public:
  TournamentBaseRulesTutorialPresenter(std::shared_ptr<TutorialServices> services, IPopupFeedback& feedback,
                                       ITournamentSessionModel& sessionModel,
                                       ITournamentSettingsProvider& settingsProvider)
      : BaseTutorialPresenter(std::move(services)),
        _feedback(feedback),
        _sessionModel(sessionModel),
        _settingsProvider(settingsProvider) {}

  // Before it plays.
  void Initialize(TournamentMainPopupView& popup);
  game::TutorialType TutorialType() const override { return TutorialType::TournamentBaseRules; }

 protected:
  std::vector<Step> GetTutorialSteps() override;
  std::vector<std::string> GetTutorialStepsNames() override;
  Task<> InitializeTutorial(CancellationToken token) override;

 private:
  // The player's own row stays bright meanwhile.
  Task<> ShowTable(CancellationToken token);
  Task<> ShowCard(size_t card, CancellationToken token);

  IPopupFeedback& _feedback;
  ITournamentSessionModel& _sessionModel;
  ITournamentSettingsProvider& _settingsProvider;
  Ref<SceneObject> _ownRow;
  std::vector<Ref<IInteractableTutorialItem>> _cards;
};

}  // namespace game

#pragma once

#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/events/Tournament/Feature/Board/TournamentBaseRulesTutorialPresenter.h"
#include "game/events/Tournament/Feature/Board/TournamentPlayersListAnimationPresenter.h"
#include "game/events/Tournament/Infrastructure/ITournamentAnalyticsSender.h"
#include "game/events/Tournament/Infrastructure/ITournamentInteractor.h"

namespace game {

struct TournamentMainPopupView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("tournamentScrollPopupView", tournamentScrollPopupView)("tutorialContainer", tutorialContainer);
  }

  Ref<TournamentReviewWidgetView> tournamentScrollPopupView;
  Ref<SceneObject> tutorialContainer;

  static inline const ComponentClass<TournamentMainPopupView> registered;
};

// The board of the running tournament. The player opens it in the lobby, and it comes by itself after a won level. It
// closes when the tournament ends.
class TournamentMainPopupPresenter final : public Popup<TournamentMainPopupView> {
 public:
  TournamentMainPopupPresenter(PopupServices& services, ITournamentSessionModel& sessionModel,
                               std::shared_ptr<TournamentPlayersListAnimationPresenter> widget,
                               ITournamentStreakProvider& streakProvider, ICrashlyticsManager& crashlytics,
                               ITournamentAnalyticsSender& analyticsSender, ITutorialManager& tutorialManager,
                               std::shared_ptr<TournamentBaseRulesTutorialPresenter> rulesTutorial,
                               ITournamentInteractor& interactor)
      : Popup(services, {"Popups/TournamentsMainPopup", "", VibrationPattern::None}),
        _sessionModel(sessionModel),
        _widget(std::move(widget)),
        _streakProvider(streakProvider),
        _crashlytics(crashlytics),
        _analyticsSender(analyticsSender),
        _tutorialManager(tutorialManager),
        _rulesTutorial(std::move(rulesTutorial)),
        _interactor(interactor) {}

 protected:
  void Prepare(TournamentMainPopupView& view) override;
  Task<> Run(CancellationToken token) override;
  Task<> OnClose() override;

 private:
  void InitializeWidget(TournamentReviewWidgetView& view);
  // Ends quietly where the popup closes meanwhile.
  Task<> HideAndClose(CancellationToken token);

  ITournamentSessionModel& _sessionModel;
  const std::shared_ptr<TournamentPlayersListAnimationPresenter> _widget;
  ITournamentStreakProvider& _streakProvider;
  ICrashlyticsManager& _crashlytics;
  ITournamentAnalyticsSender& _analyticsSender;
  ITutorialManager& _tutorialManager;
  const std::shared_ptr<TournamentBaseRulesTutorialPresenter> _rulesTutorial;
  ITournamentInteractor& _interactor;
};

}  // namespace game

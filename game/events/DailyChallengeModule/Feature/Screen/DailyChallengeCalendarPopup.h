#pragma once

#include "engine/scene/Rect.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/base/SceneTransitionModule/Infrastructure/ISceneTransitionService.h"
#include "game/events/DailyChallengeModule/Feature/Calendar/DailyChallengeCalendarController.h"
#include "game/events/DailyChallengeModule/Feature/DailyChallengeAnalytics.h"
#include "game/events/DailyChallengeModule/Feature/Screen/CalendarMonthView.h"
#include "game/events/DailyChallengeModule/Infrastructure/IDailyChallengeOfferService.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/shop/AdMediatorModule/Infrastructure/IGameplayAdManager.h"

namespace game {

class DailyChallengeCalendarTutorialPresenter;

struct DailyChallengeCalendarPopupView final : PopupView {
  void Bind(Fields& fields) override;

  Ref<CalendarMonthView> monthView;
  Ref<engine::Animator> monthAnimator;  // shows the days, or the whole picture
  Ref<engine::Text> monthTitleText, selectedDayText, playButtonText;
  Ref<engine::Button> closeButton, playButton, nextMonthButton, previousMonthButton;
  Ref<SceneObject> completedDayInfoPanel;  // in place of the play button
  Ref<SceneObject> playButtonAds;          // the day costs an ad
  Ref<SceneObject> fallenPapers;           // lie where the play button would be
  Ref<SceneObject> tutorialTransform;
  static inline const ComponentClass<DailyChallengeCalendarPopupView> registered;
};

// The calendar of the daily challenge: the player chooses a day and plays it, and each day that is won uncovers a piece
// of the month's picture.
class DailyChallengeCalendarPopupPresenter final : public Popup<DailyChallengeCalendarPopupView> {
 public:
  DailyChallengeCalendarPopupPresenter(PopupServices& services, IMultimediaController& multimediaController,
                                       DailyChallengeCalendarController& calendar,
                                       IDailyChallengeOfferService& offerService,
                                       IDailyChallengeOfferDataService& offerDataService,
                                       ISceneTransitionService& sceneTransitionService,
                                       IGameplayAdManager& gameplayAdManager, DailyChallengeAnalytics& analytics,
                                       ITutorialManager& tutorialManager,
                                       std::shared_ptr<DailyChallengeCalendarTutorialPresenter> tutorial);

  // What the lesson needs:
  const Ref<SceneObject>& TutorialTransform() const { return PopupView()->tutorialTransform; }
  // The origin for a day that is not in sight.
  engine::Vector2 GetDayCellPosition(const Date& date) const;
  engine::Vector2 GetPlayButtonPosition() const { return PopupView()->playButton->GetRect().WorldPosition(); }
  // Goes to the level of the chosen day, unless the player thinks better of it. Until then all taps are ignored.
  Task<> PlayDailyChallenge();

 protected:
  void Prepare(DailyChallengeCalendarPopupView& view) override;
  Task<> Run(CancellationToken token) override;
  Task<> OnClose() override;

 private:
  using Cell = CalendarMonthView::Cell;
  using Month = std::shared_ptr<const DailyChallengeCalendarMonthModel>;

  void ShowMonth(const Month& month);
  Task<> LoadMonthImage(Month month, CancellationToken token);
  void ShowDay(const DailyChallengeCalendarDayModel& day);
  void OnSelectedDayChanged(const Date& selectedDay);
  // Null for a day that is not in sight.
  Cell CellOf(const Date& date) const;

  void PrepareReveal();
  // The day that was just won opens, and with the last one the whole picture.
  Task<> Reveal(CancellationToken token);
  Task<> RevealPicture(CancellationToken token);
  bool HasLesson() const;

  void ListenToPlayer();
  void Listen(const Ref<engine::Button>& button, std::function<void()> action);
  void OnCellTapped(int cellIndex);
  Task<> CloseCalendar();
  Task<> TryPlay(CancellationToken token);
  // Whether the chosen day may start, and whether it was paid for.
  struct Entry {
    bool isOpen = false;
    bool isPaid = false;
  };
  Task<Entry> StartSelectedDay(CancellationToken token);
  void SendAction(CalendarActionType action) {
    _analytics.SendCalendarActionEvent(action, _offerDataService.GetLevelIdInProgress());
  }

  IMultimediaController& _multimediaController;
  DailyChallengeCalendarController& _calendar;
  IDailyChallengeOfferService& _offerService;
  IDailyChallengeOfferDataService& _offerDataService;
  ISceneTransitionService& _sceneTransitionService;
  IGameplayAdManager& _gameplayAdManager;
  DailyChallengeAnalytics& _analytics;
  ITutorialManager& _tutorialManager;
  const std::shared_ptr<DailyChallengeCalendarTutorialPresenter> _tutorial;

  std::vector<Cell> _days;  // those in sight, from the first on
  Date _lastSelectedDay;
  CancellationTokenSource _grid;  // ends what goes on with the month in sight
  bool _isLeaving = false;        // for a level or the lobby, unless something or the player prevents it
};

}  // namespace game

#pragma once

#include "game/base/GameCommon/Infrastructure/SimpleTapPopup.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/events/Tournament/Infrastructure/ITournamentSettingsProvider.h"
#include "game/events/Tournament/Infrastructure/ITournamentStreaks.h"

namespace game {

struct TournamentWelcomePopupView final : SimpleTapPopupView {
  static inline const ComponentClass<TournamentWelcomePopupView> registered;
};

// Introduces the tournament.
class TournamentWelcomePopupPresenter final : public SimpleTapPopup<TournamentWelcomePopupView> {
 public:
  explicit TournamentWelcomePopupPresenter(PopupServices& services)
      : SimpleTapPopup(services,
                       {"Popups/TournamentWelcomePopup", AudioSoundParams::PopupOpen, VibrationPattern::Warning}) {}
};

// The step of a streak, such as "x2".
class TournamentStreakViewPanel final : public Component {
 public:
  void Bind(Fields& fields) override { fields("multiplayerText", multiplayerText); }
  // Goes where the streak stands on no step.
  void Show(const std::vector<StreakData>& streaks) {
    const StreakData* const active = Find(streaks, true, &StreakData::isActive);
    Owner().SetActive(active);
    if (active) multiplayerText->SetText(active->text);
  }

 private:
  Ref<engine::Text> multiplayerText;

  static inline const ComponentClass<TournamentStreakViewPanel> registered;
};

struct TournamentStreakSavedPopupView final : SimpleTapPopupView {
  void Bind(Fields& fields) override {
    SimpleTapPopupView::Bind(fields);
    fields("streakView", streakView);
  }

  Ref<TournamentStreakViewPanel> streakView;

  static inline const ComponentClass<TournamentStreakSavedPopupView> registered;
};

// A second chance has kept the player's streak.
class TournamentStreakSavedPopupPresenter final : public SimpleTapPopup<TournamentStreakSavedPopupView> {
 public:
  TournamentStreakSavedPopupPresenter(PopupServices& services, ITournamentSettingsProvider& settingsProvider,
                                      ITournamentStreakProvider& streakProvider)
      : SimpleTapPopup(services,
                       {"Popups/WinStreakSaverPopup", AudioSoundParams::PopupOpen, VibrationPattern::Warning}),
        _settingsProvider(settingsProvider),
        _streakProvider(streakProvider) {}

 protected:
  void Prepare(TournamentStreakSavedPopupView& view) override {
    SimpleTapPopup::Prepare(view);
    view.streakView->Show(_settingsProvider.ResolveStreaks(_streakProvider.CurrentStreak()));
  }

 private:
  ITournamentSettingsProvider& _settingsProvider;
  ITournamentStreakProvider& _streakProvider;
};

struct TournamentWinPopupFrameView final : PopupView {
  void Bind(Fields& fields) override {
    PopupView::Bind(fields);
    fields("scoreText", scoreText)("streakView", streakView);
  }

  Ref<engine::Text> scoreText;
  Ref<TournamentStreakViewPanel> streakView;

  static inline const ComponentClass<TournamentWinPopupFrameView> registered;
};

// A band over the popup of a won level: what the level brought, and the step of the streak from the third win on. It
// goes with its scene.
class TournamentWinPopupFramePresenter final : public Popup<TournamentWinPopupFrameView> {
 public:
  TournamentWinPopupFramePresenter(PopupServices& services, ITournamentStreakProvider& streakProvider,
                                   ITournamentSettingsProvider& settingsProvider)
      : Popup(services, {"Popups/TournamentWinPopupFrame", "", VibrationPattern::None}),
        _streakProvider(streakProvider),
        _settingsProvider(settingsProvider) {}

 protected:
  void Prepare(TournamentWinPopupFrameView& view) override {
    const ScoreDataHistory scores = Parameter(kTournamentScoreDataHistoryParameter);
    const int64_t earned =
        scores.New.value_or(ScoreData()).trophiesCount - scores.Old.value_or(ScoreData()).trophiesCount;
    view.scoreText->SetText(std::to_string(earned));
    const int streak = _streakProvider.CurrentStreak() - 1;  // the new step lights up on the board
    view.streakView->Show(streak > 1 ? _settingsProvider.ResolveStreaks(streak) : std::vector<StreakData>());
  }

 private:
  ITournamentStreakProvider& _streakProvider;
  ITournamentSettingsProvider& _settingsProvider;
};

}  // namespace game

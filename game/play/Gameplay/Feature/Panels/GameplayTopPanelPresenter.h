/*
 * Fronts the top panel for the rest of the play screen: calls about the quote and the phrase hint
 * go straight to the presenter of that part, while the settings button is handled here. The parts
 * are shared and fixed at construction. The services are held by reference and must outlive this
 * presenter.
 */
#pragma once

#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/play/Gameplay/Feature/Panels/GameplayCornerPaperPresenter.h"
#include "game/play/Gameplay/Feature/Panels/GameplayQuoteHintPresenter.h"
#include "game/play/Gameplay/Feature/Panels/GameplayTopPanelView.h"

namespace game {

// Hands each session on to the parts of the top panel, and opens the settings.
class GameplayTopPanelPresenter : public Object, public IGameplayTopPanelPresenter {
 public:
  GameplayTopPanelPresenter(INavigation& navigation, std::shared_ptr<GameplayQuoteHintPresenter> quoteHint, IL12& l12,
                            IMultimediaController& multimediaController,
                            std::shared_ptr<IGameplayPhrasePartHintPresenter> phrasePartHint,
                            std::shared_ptr<GameplayCornerPaperPresenter> cornerPaper)
      : _navigation(navigation),
        _quoteHint(std::move(quoteHint)),
        _l12(l12),
        _multimediaController(multimediaController),
        _phrasePartHint(std::move(phrasePartHint)),
        _cornerPaper(std::move(cornerPaper)) {}

  void Initialize(GameplayTopPanelView& view) override;
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  // Needs a view with a quote hint, because the position is read from that view directly and not
  // through its presenter.
  engine::Vector2 GetTooltipQuoteButtonPosition() override { return _view->quoteHintView->GetHintButtonPosition(); }
  Task<std::string> WaitTooltipQuoteButtonClick(CancellationToken token) override {
    return _quoteHint->WaitTooltipQuoteButtonClick(std::move(token));
  }
  void ShowPhraseHint(std::shared_ptr<const PhrasePartHintModel> hint) override {
    _phrasePartHint->ShowHint(std::move(hint));
  }
  engine::Vector2 GetPhrasePartHintPosition() override { return _phrasePartHint->GetHintPosition(); }
  void Dispose() override;

 protected:
  // The tap handler calls this overload, so a derived presenter can override it to open another
  // popup and still use the one below to pass the level along.
  virtual void OpenSettings() { OpenSettings(NavigationRoutes::GameplaySettingsPopup); }
  void OpenSettings(const Route& route);

 private:
  INavigation& _navigation;
  const std::shared_ptr<GameplayQuoteHintPresenter> _quoteHint;
  IL12& _l12;
  IMultimediaController& _multimediaController;
  const std::shared_ptr<IGameplayPhrasePartHintPresenter> _phrasePartHint;
  const std::shared_ptr<GameplayCornerPaperPresenter> _cornerPaper;
  // Set by Initialize; SetGameSession and the quote button's position depend on it.
  Ref<GameplayTopPanelView> _view;
  // Replaced with each SetGameSession. The settings handler reads it at the time of the tap, so it
  // needs no new subscription for a new session.
  std::shared_ptr<IGameSession> _gameSession;
  Subscription _settingsClicked;
};

}  // namespace game

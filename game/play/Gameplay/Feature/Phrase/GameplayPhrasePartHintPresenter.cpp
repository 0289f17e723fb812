#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintPresenter.h"

#include "engine/scene/Rect.h"

namespace game {

std::shared_ptr<const PhrasePartHintModel> FindFirstHint(const IGameSession& session,
                                                         ITutorialManager& tutorialManager) {
  if (tutorialManager.IsTutorialActive(TutorialType::DailyChallengeGameplay)) return nullptr;
  const PhraseModel& phrase = session.Level()->phrase;
  return phrase.TryGetHintForLetterIndex(session.TryGetNextHiddenLetterIndex().value_or(phrase.carriageIndex));
}

void GameplayPhrasePartHintPresenter::SetGameSession(std::shared_ptr<IGameSession> gameSession) {
  _reactions.clear();
  _session = std::move(gameSession);
  if (auto hint = FindFirstHint(*_session, _tutorialManager))
    ShowHint(std::move(hint));
  else
    Hide();
  _reactions.push_back(_session->RegisterActionReaction<ShowPhrasePartHintAction>(
      [this](const ShowPhrasePartHintAction& action, const CancellationToken&) {
        Show(action.hint, action.restore);
        return CompletedTask();
      }));
  _reactions.push_back(_session->RegisterActionReaction<HidePhrasePartHintAction>(
      [this](const HidePhrasePartHintAction&, const CancellationToken&) {
        Hide();
        return CompletedTask();
      }));
}

void GameplayPhrasePartHintPresenter::Show(std::shared_ptr<const PhrasePartHintModel> hint, bool restore) {
  if (hint == _activeHint) return;
  if (!restore) ++_session->Level()->stats.definitionShown;
  _activeHint = std::move(hint);
  _view->Show(_activeHint->hint);
}

void GameplayPhrasePartHintPresenter::Hide() {
  _activeHint = nullptr;
  _view->Hide();
}

}  // namespace game

#pragma once

#include "engine/core/Object.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"

namespace game {

// The hint to the letter that a session begins with; nothing where it has none, or a tutorial is to introduce it.
std::shared_ptr<const PhrasePartHintModel> FindFirstHint(const IGameSession& session,
                                                         ITutorialManager& tutorialManager);

class GameplayPhrasePartHintPresenter final : public Object, public IGameplayPhrasePartHintPresenter {
 public:
  explicit GameplayPhrasePartHintPresenter(ITutorialManager& tutorialManager) : _tutorialManager(tutorialManager) {}

  void Initialize(GameplayPhrasePartHintView& view) override { _view = view; }
  void SetGameSession(std::shared_ptr<IGameSession> gameSession) override;
  void ShowHint(std::shared_ptr<const PhrasePartHintModel> hint) override { Show(std::move(hint), false); }
  engine::Vector2 GetHintPosition() override { return _view->GetRect().WorldPosition(); }
  void Dispose() override {}

 private:
  void Show(std::shared_ptr<const PhrasePartHintModel> hint, bool restore);
  void Hide();

  ITutorialManager& _tutorialManager;
  Ref<GameplayPhrasePartHintView> _view;
  std::shared_ptr<IGameSession> _session;
  std::shared_ptr<const PhrasePartHintModel> _activeHint;
  std::vector<Subscription> _reactions;
};

}  // namespace game

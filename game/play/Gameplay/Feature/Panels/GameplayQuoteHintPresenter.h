#pragma once

#include "game/base/ControlsModule/Infrastructure/IControlsService.h"
#include "game/base/GameCommon/Infrastructure/IMultimediaController.h"
#include "game/play/Gameplay/Feature/Panels/GameplayQuoteHintView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

namespace game {

// Tells the player where the quote comes from, as long as nothing locks that.
class GameplayQuoteHintPresenter final : public Object {
 public:
  GameplayQuoteHintPresenter(IMultimediaController& multimediaController, IControlsService& controlsService)
      : _multimediaController(multimediaController), _controlsService(controlsService) {}

  void Initialize(GameplayQuoteHintView& view);
  void SetGameSession(const std::shared_ptr<IGameSession>& gameSession);
  // Ends with the text of the bubble when its button is tapped.
  Task<std::string> WaitTooltipQuoteButtonClick(CancellationToken token) { return _click.Wait(std::move(token)); }
  void Dispose();

 private:
  // Whether the source is known and may be asked for.
  bool CanTell() const;
  void ShowButton();
  void OpenTooltip();
  void CloseTooltip();

  IMultimediaController& _multimediaController;
  IControlsService& _controlsService;
  Ref<GameplayQuoteHintView> _view;
  std::string _copyright;
  PlayerInput<std::string> _click;
  Subscription _reaction;
  std::vector<Subscription> _handlers;
};

}  // namespace game

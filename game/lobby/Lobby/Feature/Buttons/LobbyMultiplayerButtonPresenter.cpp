/*
 * Puts the duel button into the lobby and keeps its XP text, lock and badge in step with the
 * player's progress. Initialize creates the button and connects it to taps, currency changes and
 * the two score adjustment actions. Where the feature is off it returns at once, so nothing is
 * subscribed and the button reference stays empty.
 */
#include "game/lobby/Lobby/Feature/Buttons/LobbyMultiplayerButtonPresenter.h"

#include "game/base/GameCommon/Infrastructure/AudioSoundParams.h"
#include "game/lobby/Lobby/Infrastructure/LobbyActions.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"

namespace game {

void LobbyMultiplayerButtonPresenter::Initialize(Ref<SceneObject> buttonContainer) {
  if (!_multiplayerFeatureStatus.IsFeatureEnabled()) return;
  const auto button = _playButtonsViewFactory.CreatePlayButton(buttonContainer, GameModeType::Duel);
  // Casting to a reference throws std::bad_cast if the duel template carries another view, so a
  // wrong template shows up here.
  _button = dynamic_cast<DuelPlayLevelButton&>(*button);
  ShowState();
  _button->LocalizationComponent().Localize(
      _l12, LocalizationArgs{{"open_level", std::to_string(_multiplayerFeatureStatus.FeatureLevel())}});
  _subscriptions.push_back(_button->PlayButtonClicked.Subscribe([this] { ProcessClick(); }));
  _subscriptions.push_back(_currencyManager.OnCurrencyAmountChanged.Subscribe([this](const std::string& currency) {
    if (currency == CurrencyIds::Xp) ShowXp();
  }));
  // Both reactions return a finished task, so whoever awaits them does not wait for the animation.
  _lobbyActionService.RegisterActionReaction<DuelWinScoreAdjustmentAction>([this](auto, auto) {
    _button->SetXpIncreaseState(ApplyPendingXp());
    return CompletedTask();
  });
  _lobbyActionService.RegisterActionReaction<DuelFailScoreAdjustmentAction>([this](auto, auto) {
    _button->SetXpDecreaseState(ApplyPendingXp());
    return CompletedTask();
  });
}

void LobbyMultiplayerButtonPresenter::ShowState() {
  ShowXp();
  // The level the player stands at counts: with a feature level of 10, nine completed levels are
  // enough (9 + 1 >= 10).
  const bool isOpen = _levelProgressManager.CompletedLevels() + 1 >= _multiplayerFeatureStatus.FeatureLevel();
  // The badge invites to a first duel and goes once one has been started.
  _button->SetNotificationBadgeActive(isOpen && _duelProgress.AmountOfStartingDuels() < 1);
  // Stays locked during the tap tutorial even if the level is reached; UnlockButton lifts that.
  if (!isOpen || _tutorialManager.IsTutorialActive(TutorialType::MultiplayerTapButton)) _button->SetLockState();
}

void LobbyMultiplayerButtonPresenter::ShowXp() {
  _button->SetAmountXp(std::to_string(_currencyManager.GetAmountById(CurrencyIds::Xp)));
}

int LobbyMultiplayerButtonPresenter::ApplyPendingXp() {
  // Read before applying, so that the caller still has the change to show.
  const int amount = static_cast<int>(_currencyManager.GetPendingTransactionAmount(CurrencyIds::Xp));
  _currencyManager.ApplyPendingTransactionById(CurrencyIds::Xp);
  return amount;
}

void LobbyMultiplayerButtonPresenter::UnlockButton() {
  // Without the feature there is no button, and the call does nothing.
  if (_button) _button->SetUnlockState();
}

void LobbyMultiplayerButtonPresenter::ProcessClick() {
  // XP still pending is taken over before the duel opens, here without showing the change.
  _currencyManager.ApplyPendingTransactionById(CurrencyIds::Xp);
  _multimediaController.Play(AudioSoundParams::GameButtonClick, VibrationPattern::Selection);
  DuelButtonClicked.Raise();
}

}  // namespace game

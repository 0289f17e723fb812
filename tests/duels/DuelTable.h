#pragma once

#include "Folders.h"
#include "content/BatchFileEntityContainer.pb.h"
#include "engine/core/Waits.h"
#include "engine/data/Files.h"
#include "engine/data/Random.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/base/NavigationModule/Infrastructure/NavigationRoutes.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IGameplayMultiplayerManager.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMatchRoundController.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/IMultiplayerGameplayAnalytics.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/online/Configurations/Infrastructure/IConfigurationConsumer.h"
#include "game/play/Gameplay/Infrastructure/PlayerInput.h"

// Duels without a screen, for tests and benchmarks.
namespace game {

// Gives the game the configurations that the build has packed.
inline void LoadShippedContent(engine::Container& project) {
  content::BatchFileEntityContainer batches;
  const std::string folder = kGeneratedContentFolder;
  batches.ParseFromString(engine::Files::Read(folder + "/configs/batched/default.dat.gz").value());
  for (const content::BatchFileEntity& batch : batches.items()) {
    auto& consumer = project.Resolve<IConfigurationConsumer>(batch.config());
    const ConfigDataStructure data{batch.variantname(), batch.variantcontentbytes()};
    consumer.AddConfigurationData({data});
    consumer.ConsumeConfigurationData(data);
  }
}

// Opens every screen, and shows none. Banners take their time.
struct NoScreens final : Object, INavigation {
  Event<const Route&>& OnOpenWindowHandler() override { return opened; }
  Event<const Route&>& OnCloseWindowHandler() override { return closed; }
  std::string GetPreviousWindow() const override { return ""; }
  std::optional<Route> GetCurrentWindow() const override { return std::nullopt; }
  bool IsLobbyInSight() const override { return true; }
  bool IsOpen(const Route&) const override { return false; }
  Task<bool> Navigate(Route route, NavigationOptions, CancellationToken token) override {
    if (route == NavigationRoutes::TurnChangePopup) co_await engine::Delay(0.8, token);
    opened.Raise(route);
    co_return canOpen;
  }
  void Closed(INavigationRoutePresenter&, std::any) override {}
  bool TryToClose(const Route&) override { return false; }
  Task<End> Run(Route, NavigationOptions, CancellationToken) override { return CompletedTask(End()); }

  Event<const Route&> opened, closed;
  bool canOpen = true;
};

// Who sits at the table: says which letter comes next, once there is time to think.
class DuelPlayer {
 public:
  struct Choice {
    int letterIndex;
    char16_t key;
  };
  virtual ~DuelPlayer() = default;
  virtual double SecondsToThink() { return 1; }
  virtual Choice Choose(const MultiplayerLevelModel& level) = 0;
};

// Knows each letter whose number is solved elsewhere. Others it guesses, the better the more of their word stands open.
// It prefers those that bring much, but not at any risk.
class AveragePlayer final : public DuelPlayer {
 public:
  double SecondsToThink() override { return 3 + 7 * engine::Random::Float(); }
  Choice Choose(const MultiplayerLevelModel& level) override {
    const PhraseLetterModel* best = nullptr;
    float bestChance = 0, bestValue = -1;
    for (const PhraseLetterModel& letter : level.phrase.letters) {
      if (letter.state != PhraseLetterState::Hidden) continue;
      const float chance = ChanceToKnow(level, letter);
      const float value = chance * chance * chance * static_cast<float>(GetIndicatorType(letter));
      if (value <= bestValue) continue;
      best = &letter;
      bestChance = chance;
      bestValue = value;
    }
    const char16_t right = best->alphabetLetter->letter;
    return {best->index, engine::Random::Float() < bestChance ? right : WrongKey(level, right)};
  }

 private:
  static float ChanceToKnow(const MultiplayerLevelModel& level, const PhraseLetterModel& letter) {
    if (GetIndicatorType(letter) == IndicatorType::Bronze) return 1;
    const std::u16string& text = level.levelLocalization.quoteShort;
    const auto start = text.rfind(u' ', letter.rawIndex) + 1, end = std::min(text.find(u' ', start), text.size());
    float open = 0, all = 0;
    for (const PhraseLetterModel& other : level.phrase.letters) {
      if (other.rawIndex < static_cast<int>(start) || other.rawIndex >= static_cast<int>(end)) continue;
      open += other.state != PhraseLetterState::Hidden;
      ++all;
    }
    return 0.3f + 0.7f * open / all;
  }
  static char16_t WrongKey(const MultiplayerLevelModel& level, char16_t right) {
    std::u16string keys;
    for (const AlphabetLetterModel& letter : level.alphabetLetters)
      if (letter.state == AlphabetLetterState::Active && letter.letter != right) keys += letter.letter;
    return keys.empty() ? right : keys[engine::Random::Int(0, static_cast<int>(keys.size()))];
  }
};

// The screen of a duel as its rules see it: every panel is there, shows nothing, and lets somebody play. The opponent's
// pencil points as long as on the real one.
class DuelTable final : public Object,
                        public IGameplayMultiplayerContext,
                        public IGameplayMultiplayerKeyboardPresenter,
                        public IGameplayMultiplayerPhrasePresenter,
                        public IGameplayMultiplayerBoostersPanelPresenter,
                        public IGameplayMultiplayerTopPanelPresenter,
                        public IGameplayMultiplayerPointerPresenter,
                        public IGameplayMultiplayerTutorialPresenter {
 public:
  DuelTable(std::shared_ptr<ISynchronizedGameSession> phrase, std::shared_ptr<DuelPlayer> player)
      : _session(std::move(phrase)), _player(std::move(player)) {
    React<OpenCorrectPhraseLetterAction, HighlightKeyboardLetterAction, CompletePhraseLetterAction,
          CompleteKeyboardLetterAction, DisableKeyboardLetterAction, MoveCarriageAction, ScrollPhraseToLineAction,
          UpdateUsedBoosterAction, StartNewRoundAction, ChangeSessionTurnAction, CorrectParticipantInputAction,
          IncorrectParticipantInputAction, UpdateParticipantScoreAction, ShowScoreIndicatorsAction,
          UpdatePhraseLetterIndicatorAction, UsePassiveBoosterAction>();
    _reactions.push_back(_session->RegisterActionReaction<ShowIncorrectPhraseLetterAction>(
        [this](ShowIncorrectPhraseLetterAction action, CancellationToken token) {
          Note(action);
          return engine::Delay(0.8, token);
        }));
    Point<BoosterPointerVisualizationAction, KeyboardLetterPointerVisualizationAction,
          PhraseLetterPointerVisualizationAction>();
  }

  // Each record that is fired, by its name; what it holds is there until the call returns.
  Event<const std::string&, const void*> Fired;
  // Presses the lamp at the player's next turn.
  bool wantsHint = false;
  bool isLocked = false;

  const std::shared_ptr<ISynchronizedGameSession>& GameSession() const override { return _session; }
  const std::shared_ptr<IGameplayMultiplayerKeyboardPresenter>& KeyboardPresenter() const override { return _keyboard; }
  const std::shared_ptr<IGameplayMultiplayerPhrasePresenter>& PhrasePresenter() const override { return _phrase; }
  const std::shared_ptr<IGameplayMultiplayerBoostersPanelPresenter>& BoostersPresenter() const override {
    return _boosters;
  }
  const std::shared_ptr<IGameplayMultiplayerTopPanelPresenter>& TopPanelPresenter() const override { return _topPanel; }
  const std::shared_ptr<IScreenLockController>& ScreenLockController() const override { return _lock; }
  const std::shared_ptr<IGameplayMultiplayerPointerPresenter>& PointerPresenter() const override { return _pointer; }
  const std::shared_ptr<IGameplayMultiplayerTutorialPresenter>& TutorialPresenter() const override { return _tutorial; }
  void Initialize(GameplayMultiplayerPopupView&, std::shared_ptr<ISynchronizedGameSession>) override {}
  void Dispose() override {}

  void Initialize(GameplayMultiplayerKeyboardView&, std::shared_ptr<ISynchronizedGameSession>) override {}
  Task<char16_t> WaitForKey(CancellationToken token) override {
    if (_player) Play(token).Forget();
    return keys.Wait(std::move(token));
  }
  Task<ArrowDirection> WaitForArrows(CancellationToken token) override { return arrows.Wait(std::move(token)); }
  engine::Vector2 GetLetterPosition(char16_t) override { return {}; }
  void SimulateLetterButtonClick(char16_t) override {}
  void UpdateKeyboard() override {}
  void SetInputLocked(bool locked) override { isLocked = locked; }

  void Initialize(GameplayMultiplayerPhraseView&, std::shared_ptr<ISynchronizedGameSession>) override {}
  void SelectLetter(int) override {}
  Task<int> WaitForHiddenLetterSelected(CancellationToken token) override { return letters.Wait(std::move(token)); }
  Task<> PlayFlipLettersAnimationAsync(CancellationToken) override { return CompletedTask(); }
  Task<> ShowIncorrectLetter(const PhraseLetterModel&, const AlphabetLetterModel&, CancellationToken) override {
    return CompletedTask();
  }
  Task<> CompletePhraseAsync(CancellationToken) override { return CompletedTask(); }
  engine::Vector2 GetLetterCarriagePosition(int) override { return {}; }
  void SimulateLetterClick(int) override {}

  void Initialize(Ref<SceneObject>, std::shared_ptr<ISynchronizedGameSession>) override {}
  Task<std::string> WaitForBoosterUsed(CancellationToken token) override { return boosters.Wait(std::move(token)); }
  engine::Vector2 GetBoosterPosition(const std::string&) override { return {}; }
  void SetBoostersContainerEnabled(bool) override {}
  void SimulateBoosterClick(const std::string&) override {}

  void Initialize(GameplayMultiplayerTopPanelView&, std::shared_ptr<ISynchronizedGameSession>) override {}
  void SetupSessionBoosters(SessionType, const PassiveBoosters&) override {}
  void SetCharacter(SessionType, const std::string&) override {}
  void SelectTurnPLayer(SessionType, int) override {}
  void UpdateRoundTime(SessionType, float remainingTime) override { TimeShown.RaiseOrThrow(remainingTime); }
  void SetScore(SessionType, int) override {}
  engine::Vector2 GetTimerPosition(SessionType) override { return {}; }
  engine::Vector2 GetPanelTurnsPosition(SessionType) override { return {}; }

  void Initialize(InteractionPointerView&, std::shared_ptr<ISynchronizedGameSession>) override {}
  void Initialize(Ref<game::TutorialContainerView>) override {}
  const Ref<game::TutorialContainerView>& TutorialContainerView() const override { return _container; }

  Event<float> TimeShown;
  PlayerInput<char16_t> keys;
  PlayerInput<int> letters;
  PlayerInput<std::string> boosters;
  PlayerInput<ArrowDirection> arrows;

 private:
  template <class Panel>
  std::shared_ptr<Panel> Self() {
    return {std::shared_ptr<void>(), this};
  }
  template <class Action>
  void Note(const Action& action) {
    const std::string name = engine::detail::NameOf(typeid(Action));
    Fired.Raise(name.substr(name.rfind(':') + 1), &action);
  }
  template <class... Actions>
  void React() {
    (_reactions.push_back(_session->RegisterActionReaction<Actions>([this](Actions action, CancellationToken) {
      Note(action);
      return CompletedTask();
    })),
     ...);
  }
  template <class... Actions>
  void Point() {
    (_reactions.push_back(_session->RegisterActionReaction<Actions>([this](Actions action, CancellationToken token) {
      Note(action);
      return action.sessionType == SessionType::Opponent ? engine::Delay(0.8, token) : CompletedTask();
    })),
     ...);
  }

  // Selects a letter if need be, which costs no turn, and then types it.
  Task<> Play(CancellationToken token) {
    co_await engine::NextFrame(token);
    if (std::exchange(wantsHint, false)) {
      boosters.Complete("booster/openLetter");
      co_return;
    }
    if (!_choice) {
      co_await engine::Delay(_player->SecondsToThink(), token);
      _choice = _player->Choose(*_session->Level());
    }
    if (_choice->letterIndex != _session->Level()->phrase.carriageIndex)
      letters.Complete(_choice->letterIndex);
    else
      keys.Complete(std::exchange(_choice, std::nullopt)->key);
  }

  const std::shared_ptr<ISynchronizedGameSession> _session;
  const std::shared_ptr<DuelPlayer> _player;
  std::optional<DuelPlayer::Choice> _choice;
  std::vector<Subscription> _reactions;
  const std::shared_ptr<IGameplayMultiplayerKeyboardPresenter> _keyboard =
      Self<IGameplayMultiplayerKeyboardPresenter>();
  const std::shared_ptr<IGameplayMultiplayerPhrasePresenter> _phrase = Self<IGameplayMultiplayerPhrasePresenter>();
  const std::shared_ptr<IGameplayMultiplayerBoostersPanelPresenter> _boosters =
      Self<IGameplayMultiplayerBoostersPanelPresenter>();
  const std::shared_ptr<IGameplayMultiplayerTopPanelPresenter> _topPanel =
      Self<IGameplayMultiplayerTopPanelPresenter>();
  const std::shared_ptr<IGameplayMultiplayerPointerPresenter> _pointer = Self<IGameplayMultiplayerPointerPresenter>();
  const std::shared_ptr<IGameplayMultiplayerTutorialPresenter> _tutorial =
      Self<IGameplayMultiplayerTutorialPresenter>();
  const std::shared_ptr<IScreenLockController> _lock;
  const Ref<game::TutorialContainerView> _container;
};

}  // namespace game

#pragma once

#include "game/play/TutorialModule/Infrastructure/ITutorialAnalytics.h"
#include "game/play/TutorialModule/Infrastructure/ITutorialManager.h"
#include "game/play/TutorialModule/Infrastructure/TutorialItemConfig.h"

namespace game {

// A tutorial that a screen plays.
class ITutorialPresenter {
 public:
  virtual ~ITutorialPresenter() = default;
  // Raised before each step with its number, from 1, and the number of steps.
  Event<game::TutorialType, int, int> TutorialStepStarted;

  virtual game::TutorialType TutorialType() const = 0;
  // Ends with the last step; cancelled when it is skipped. One that fails counts as not played.
  virtual Task<> PlayTutorial(CancellationToken token) = 0;
  // Ends the tutorial that is playing, for good and with its reward.
  virtual void SkipTutorial() = 0;
  // The player did what the present step waits for.
  virtual void CompleteCustomStep() = 0;
};

// What every tutorial needs of the game, so that its presenter names only what is its own. Each one gets new ones,
// which know the items of its module.
struct TutorialServices {
  engine::Container& container;
  const std::shared_ptr<ITutorialItemFactory> items;
  ITutorialManager& manager;
  ITutorialAnalytics& analytics;
  IL12& l12;
};

// Base of all tutorials: plays their steps one after another, times them, and owns what they show.
class BaseTutorialPresenter : public Object, public virtual ITutorialPresenter, public engine::IDisposable {
 public:
  Task<> PlayTutorial(CancellationToken token) override;
  void SkipTutorial() override;
  void CompleteCustomStep() override { _isCustomStepInProgress = false; }
  // From the beginning until it is skipped or disposed of.
  bool IsPlaying() const { return _playing != nullptr; }
  // Ends what plays, and takes everything from the screen.
  void Dispose() override;

 protected:
  using Step = std::function<Task<>(CancellationToken)>;

  explicit BaseTutorialPresenter(std::shared_ptr<TutorialServices> services) : _services(std::move(services)) {}

  virtual std::vector<Step> GetTutorialSteps() = 0;
  // One for each step; analytics know them.
  virtual std::vector<std::string> GetTutorialStepsNames() = 0;
  // Makes the items.
  virtual Task<> InitializeTutorial(CancellationToken token) = 0;
  // By default the tutorial is then completed, and gives its reward.
  virtual Task<> AfterTutorialEnd(CancellationToken token);
  virtual Task<> BeforeStep(int, CancellationToken) { return CompletedTask(); }
  virtual Task<> AfterStep(int, CancellationToken) { return CompletedTask(); }

  // The part of the screen that the items appear in; its screen says it before the tutorial plays.
  void SetContainer(Ref<SceneObject> container) { _container = std::move(container); }
  const Ref<SceneObject>& Container() const { return _container; }
  // Makes a hidden item in the container, above those made before it. A tutorial that lacks one isn't begun.
  template <class T>
  Task<Ref<T>> Create(std::string itemName, CancellationToken token,
                      std::optional<LocalizationArgs> localizationArgs = std::nullopt) {
    Ref<T> item = co_await CreateItem<T>(itemName, _container, std::move(token), std::move(localizationArgs));
    if (!item) throw std::runtime_error("The tutorial has no " + itemName);
    co_return item;
  }
  // Makes one anywhere. Nothing, and an error in the log, where its template is missing or another kind.
  template <class T>
  Task<Ref<T>> CreateItem(std::string itemName, Ref<SceneObject> parent, CancellationToken token,
                          std::optional<LocalizationArgs> localizationArgs = std::nullopt) {
    const IsKind isKind = [](const BaseTutorialItemView& item) { return dynamic_cast<const T*>(&item) != nullptr; };
    const Ref<BaseTutorialItemView> item = co_await CreateItemOfKind(itemName, parent, isKind, localizationArgs, token);
    co_return item ? Ref<T>(dynamic_cast<T&>(*item)) : Ref<T>();
  }
  // Shows the items for as long as the player takes; they go with the wait, or with the tutorial if that is cancelled:
  //   co_await ShowDuring(_tapArea->ShowAndWaitForInteract(token), token, _highlight, _infoText);
  template <class... Items>
  Task<> ShowDuring(Task<> wait, CancellationToken token, const Ref<Items>&... items) {
    return ShowAllDuring(std::move(wait), std::move(token), {items...});
  }
  // Ends when the screen calls CompleteCustomStep.
  Task<> WaitForCustomStepCompletion(CancellationToken token);

  std::string Text(const std::string& textId, const std::vector<std::string>& arguments = {}) const {
    return _services->l12.Format(textId, arguments).value_or("");
  }
  TutorialServices& Services() const { return *_services; }
  int CurrentStepIndex() const { return _currentStepIndex; }

 private:
  using IsKind = bool (*)(const BaseTutorialItemView&);
  Task<Ref<BaseTutorialItemView>> CreateItemOfKind(std::string itemName, Ref<SceneObject> parent, IsKind isKind,
                                                   std::optional<LocalizationArgs> localizationArgs,
                                                   CancellationToken token);
  Task<> ShowAllDuring(Task<> wait, CancellationToken token, std::vector<Ref<ITutorialItem>> items);
  Task<> PlayStep(int index, Step step, CancellationToken token);
  float StepSeconds() const;
  void Cancel();

  const std::shared_ptr<TutorialServices> _services;
  Ref<SceneObject> _container;
  std::vector<Ref<BaseTutorialItemView>> _items;
  std::vector<std::string> _stepNames;
  std::shared_ptr<engine::LinkedTokenSource> _playing;  // nothing before the first play, and after a skip
  int _currentStepIndex = 0;
  float _stepStartTime = 0;
  bool _isCustomStepInProgress = false;
};

}  // namespace game

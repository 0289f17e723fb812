#pragma once

#include "engine/widgets/ScrollView.h"
#include "engine/widgets/Toggle.h"
#include "game/base/GameCommon/Infrastructure/Popup.h"
#include "game/events/StoryEventModule/Feature/Album/StoryEventChapterPanel.h"

// What albums are made of. Chapters are counted from 0; one that the template lacks is an error in the log, and the
// rest of the album is there.
namespace game {

// One tab for each chapter. The one that is open tells its name, the others only their number.
class StoryEventToggleTabsPanel final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override;

  Event<int> TabSelected;

  // Names the tabs, and opens one without raising TabSelected.
  void Init(int activeTabIndex, std::vector<std::string> inactiveTabTexts, std::vector<std::string> activeTabTexts);
  // As if the player had tapped it.
  void SelectTab(int tabIndex);
  // Marks the chapter that the player is in.
  void SetCategoryInProgress(int tabIndex);

 private:
  bool HasTab(int tabIndex) const;
  void UpdateTabTexts();

  std::vector<Ref<engine::Toggle>> toggles;
  std::vector<Ref<engine::Text>> tabTexts;
  std::vector<Ref<SceneObject>> categoryInProgressIndicators;
  std::vector<std::string> _inactiveTabTexts, _activeTabTexts;

  static inline const ComponentClass<StoryEventToggleTabsPanel> registered;
};

// The pages, of which one is in sight.
class StoryEventChaptersPanel final : public Component {
 public:
  void Bind(Fields& fields) override;

  void ShowChapter(int index);
  // A chapter to come is the same parcel as all others.
  void ShowNotStartedChapter();
  // Null where the template lacks it.
  Ref<StoryEventChapterPanel> Chapter(int index) const;

 private:
  std::vector<Ref<StoryEventChapterPanel>> chapters;
  Ref<SceneObject> notStartedChapter;

  static inline const ComponentClass<StoryEventChaptersPanel> registered;
};

// The reader of a whole story: a chapter's picture, and its text below.
class StoryEventChapterFullStoryPanel final : public Component {
 public:
  void Bind(Fields& fields) override;

  void ShowFullStory(int chapterIndex, const std::string& chapterText);

 private:
  Ref<engine::Text> chapterText;
  std::vector<Asset<engine::Sprite>> chapterImages;
  Ref<engine::Image> chapterImage;
  Ref<engine::ScrollView> scrollRect;

  static inline const ComponentClass<StoryEventChapterFullStoryPanel> registered;
};

struct StoryEventPopupView final : PopupView {
  void Bind(Fields& fields) override;

  // Either these lead through the story, or the action button does all.
  void SetNavigationButtonsActive(bool isActive);

  Ref<engine::Button> closeButton, actionButton, previousButton, nextButton;
  Ref<engine::Text> timeLeftText, buttonText;
  Ref<StoryEventToggleTabsPanel> tabsPanel;
  Ref<StoryEventChaptersPanel> chaptersPanel;
  Ref<StoryEventChapterFullStoryPanel> chapterFullStoryPanel;
  Ref<SceneObject> blockInputObject;         // takes all taps until the album is ready
  Ref<SceneObject> tutorialParentTransform;  // lessons appear in it
  static inline const ComponentClass<StoryEventPopupView> registered;
};

// The free finds above a holiday's album: to be taken, or how long they take to come.
class HolidayStoryEventItemProviderPopup final : public Component {
 public:
  void Bind(Fields& fields) override;

  void SetButtonStatus(bool isOn) { animator->SetTrigger(isOn ? "Active" : "Idle"); }
  void ShowTooltip();

  Ref<engine::Text> amountText, freeTimerText;
  Ref<engine::Button> tooltipButton, freeClaimButton;

 private:
  Ref<engine::Animator> animator, tooltipAnimator;

  static inline const ComponentClass<HolidayStoryEventItemProviderPopup> registered;
};

// What the album of a holiday has besides: its levels have a price.
struct HolidayStoryEventPopupView final : Component {
  static constexpr bool kIsAttached = true;

  void Bind(Fields& fields) override;

  // Where the player can't pay, the action button is pale, and a tap tells where more finds are.
  void SetButtonState(bool isAvailable);
  void ShowTooltip();

  Ref<SceneObject> price;
  Ref<engine::Text> itemsCountText;
  Ref<engine::Button> actionButton;
  Ref<engine::Button> notEnoughResourcesButton;  // lies over it
  Ref<engine::Animator> tooltipAnimator;
  Ref<HolidayStoryEventItemProviderPopup> itemProviderPopup;
  static inline const ComponentClass<HolidayStoryEventPopupView> registered;
};

}  // namespace game

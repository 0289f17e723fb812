#pragma once

#include "game/play/TutorialModule/Infrastructure/TutorialItemViews.h"

namespace game {

// The items that the tutorials of all screens may ask for.
struct TutorialItemNames {
  static constexpr char InteractableTutorialItem[] = "InteractableTutorialItem";
  static constexpr char InteractableScreenTutorialItem[] = "InteractableScreenTutorialItem";
  static constexpr char InteractiveHintAnimationTutorialItem[] = "AnimatedTutorialItem";
  static constexpr char FadeTutorialItem[] = "FadeTutorialItem";
  static constexpr char ToolTipInfoText[] = "ToolTipInfoTextTutorialItem";
  static constexpr char DirectionalInfoTextTutorialItem[] = "DirectionalInfoTextTutorialItem";
};

// Which template shows an item.
struct TutorialItemConfig {
  std::string itemName;
  std::string prefabKey;
};

// Gives the tutorials of a module an item of its own. `place` is the module or its container.
template <class Place>
void BindTutorialItem(Place& place, const std::string& itemName, std::string prefabKey = "") {
  if (prefabKey.empty()) prefabKey = "TutorialItems/" + itemName;
  place.template Bind<TutorialItemConfig>().ToInstance(
      std::make_shared<TutorialItemConfig>(TutorialItemConfig{itemName, prefabKey}));
}

// Loads the templates of items and keeps them: the common ones, and those of the module that asks for the factory.
class ITutorialItemFactory {
 public:
  virtual ~ITutorialItemFactory() = default;
  // Nothing, and an error in the log, where there is no such template; an unknown name is refused.
  virtual Task<Asset<BaseTutorialItemView>> Create(std::string itemName, CancellationToken token) = 0;
};

}  // namespace game

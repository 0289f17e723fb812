#pragma once

#include "engine/widgets/Text.h"
#include "game/base/LocalizationService/Infrastructure/IL12.h"

namespace game {

// The values of arguments by their names; one map serves all texts of a view.
using LocalizationArgs = std::map<std::string, std::string>;

// Knows the texts of its view that have a text id, in this and all nested objects that have no such component of their
// own.
class LocalizationTextComponent final : public Component {
 public:
  static constexpr bool kIsAttached = true;

  // Fills them in the current language, and again whenever that changes. With arguments, each text takes those that it
  // names; one that is not there is an error.
  void Localize(IL12& l12, std::optional<LocalizationArgs> args = std::nullopt);

  void OnCreate() override;
  void OnDestroy() override { _languageChanges.Unsubscribe(); }

 private:
  void Fill(const IL12& l12, const std::optional<LocalizationArgs>& args);

  std::vector<Ref<engine::Text>> _items;
  Subscription _languageChanges;

  static inline const ComponentClass<LocalizationTextComponent> registered;
};

}  // namespace game

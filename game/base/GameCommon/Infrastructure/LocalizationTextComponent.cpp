#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"

#include "engine/templates/Template.h"

namespace game {

void LocalizationTextComponent::OnCreate() {
  for (const auto& text : Owner().GetAllBelow<engine::Text>())
    if (!text->TextId().empty() && text->Owner().GetUpwards<LocalizationTextComponent>() == this)
      _items.push_back(text);
}

void LocalizationTextComponent::Localize(IL12& l12, std::optional<LocalizationArgs> args) {
  Fill(l12, args);
  _languageChanges = l12.OnChangeLanguage.Subscribe([this, &l12, args = std::move(args)] { Fill(l12, args); });
}

void LocalizationTextComponent::Fill(const IL12& l12, const std::optional<LocalizationArgs>& args) {
  for (const auto& text : _items) {
    if (!text) continue;  // the screen has dropped it
    std::vector<std::string> values;
    if (args)
      for (const std::string& name : text->ArgNames()) values.push_back(args->at(name));
    text->SetText((args ? l12.Format(text->TextId(), values) : l12[text->TextId()]).value_or(""));
  }
}

}  // namespace game

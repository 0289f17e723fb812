#pragma once

#include <climits>

#include "engine/platform/IOptionsPanel.h"
#include "game/base/Core/Infrastructure/ReactiveProperty.h"

namespace game {

// A group of options in the testers' panel.
class IDebugCheat {
 public:
  virtual ~IDebugCheat() = default;
  // Adds its options. Players' games have all groups too, and never call this.
  virtual void Initialize() = 0;
};

// Makes the options of a group, which stand under one heading. Values live in fields of the group.
class DebugCheat : public Object, public IDebugCheat {
 protected:
  using Option = std::shared_ptr<engine::PanelOption>;
  using Options = engine::IOptionsPanel::Options;

  DebugCheat(engine::IOptionsPanel& panel, std::string category) : _panel(panel), _category(std::move(category)) {}

  const std::string& Category() const { return _category; }
  void Add(const Options& options) { _panel.Add(options); }
  void Remove(const Options& options) { _panel.Remove(options); }

  Option Action(std::string label, std::function<void()> run) const;
  // What lies outside of these limits becomes the nearest of them.
  Option Number(std::string label, int& value, int lowest = INT_MIN, int highest = INT_MAX) const;
  Option Text(std::string label, std::string& value) const;
  Option Switch(std::string label, std::function<bool()> isOn, std::function<void(bool)> turn) const;
  // One of these texts; the value is its place.
  Option Choice(std::string label, std::vector<std::string> choices, int& chosen) const;
  // Can only be looked at, and follows the property.
  template <class T>
  Option Shown(std::string label, ReactiveProperty<T>& property, std::function<std::string(const T&)> toText) {
    const Option option = Make(std::move(label));
    option->get = [&property, toText] { return toText(property.Value()); };
    _shown.push_back(property.AddListener([this, option](const T&) { _panel.Refresh(*option); }, false));
    return option;
  }

 private:
  Option Make(std::string label) const;

  engine::IOptionsPanel& _panel;
  const std::string _category;
  std::vector<Subscription> _shown;
};

}  // namespace game

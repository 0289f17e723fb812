#pragma once

#include <functional>
#include <memory>
#include <string>
#include <variant>
#include <vector>

namespace engine {

// A line of the options panel: a button that runs something, or a value.
struct PanelOption {
  using Value = std::variant<bool, int, std::string>;

  std::string label;
  std::string category;
  int priority = 0;  // lower ones stand above the others of their category
  std::function<void()> run;
  std::function<Value()> get;
  std::function<void(const Value&)> set;  // none for a value that can only be looked at
  std::vector<std::string> choices;       // where there are any, the value is the index of one
};

// Options for testers, by which they look into the running game and change it.
class IOptionsPanel {
 public:
  using Options = std::vector<std::shared_ptr<PanelOption>>;

  virtual ~IOptionsPanel() = default;
  // From now on testers can open the panel.
  virtual void Initialize() = 0;
  // Options that are added together can be removed together.
  virtual void Add(const Options& options) = 0;
  virtual void Remove(const Options& options) = 0;
  // Reads the value of an option again.
  virtual void Refresh(const PanelOption& option) = 0;
  // All of them as they stand in the panel: by category, and then by priority.
  virtual Options GetOptions() const = 0;
};

}  // namespace engine

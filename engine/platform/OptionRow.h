#pragma once

#include "engine/platform/IOptionsPanel.h"
#include "engine/templates/Asset.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "engine/widgets/TextInput.h"

namespace engine {

// An option with its name, and a button or an input for its value. A tap on a choice takes the next one.
class OptionRow final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override;

  void Show(std::shared_ptr<PanelOption> option);
  const PanelOption* Option() const { return _option.get(); }
  void Refresh();

 private:
  void Press();
  void Write(const std::string& text);
  // Runs what belongs to the option; its failure goes to the log.
  void Run(const std::function<void()>& function);

  std::shared_ptr<PanelOption> _option;
  Ref<Text> _name;
  Ref<Button> _button;
  Ref<Text> _value;
  Ref<TextInput> _input;
  Subscription _pressed;
  Subscription _written;

  static inline const ComponentClass<OptionRow> registered;
};

}  // namespace engine

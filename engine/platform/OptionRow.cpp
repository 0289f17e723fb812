#include "engine/platform/OptionRow.h"

#include "engine/data/Log.h"
#include "engine/templates/Template.h"

namespace engine {
namespace {

std::string TextOf(const PanelOption& option, const PanelOption::Value& value) {
  if (const bool* const flag = std::get_if<bool>(&value)) return *flag ? "On" : "Off";
  if (const std::string* const text = std::get_if<std::string>(&value)) return *text;
  const int number = std::get<int>(value);
  if (option.choices.empty()) return std::to_string(number);
  return number >= 0 && number < std::ssize(option.choices) ? option.choices[number] : "";
}

}  // namespace

void OptionRow::Bind(Fields& fields) { fields("label", _name)("button", _button)("value", _value)("input", _input); }

void OptionRow::OnCreate() {
  _pressed = _button->Clicked.Subscribe([this] { Press(); });
}

void OptionRow::Show(std::shared_ptr<PanelOption> option) {
  _option = std::move(option);
  _name->SetText(_option->label);
  Refresh();
}

void OptionRow::Refresh() {
  if (_option->run) return _value->SetText("Run");
  Run([this] {
    const PanelOption::Value value = _option->get();
    const bool isWritten = _option->set && _option->choices.empty() && !std::holds_alternative<bool>(value);
    _input->Owner().SetActive(isWritten);
    _button->Owner().SetActive(!isWritten);
    _button->SetInteractable(_option->set != nullptr);
    _value->SetText(TextOf(*_option, value));
    _written.Unsubscribe();  // what it shows anew, nobody wrote
    _input->SetText(TextOf(*_option, value));
    _written = _input->Changed.Subscribe([this](const std::string& text) { Write(text); });
  });
}

void OptionRow::Press() {
  if (_option->run) return Run(_option->run);
  Run([this] {
    PanelOption::Value value = _option->get();
    if (bool* const flag = std::get_if<bool>(&value))
      *flag = !*flag;
    else
      value = (std::get<int>(value) + 1) % static_cast<int>(_option->choices.size());
    _option->set(value);
  });
  Refresh();
}

void OptionRow::Write(const std::string& text) {
  Run([this, &text] {
    PanelOption::Value value = _option->get();
    if (int* const number = std::get_if<int>(&value); number && !ParseValue(text, *number)) return;
    if (std::holds_alternative<std::string>(value)) value = text;
    _option->set(value);
  });
}

void OptionRow::Run(const std::function<void()>& function) {
  const std::shared_ptr<PanelOption> option = _option;
  try {
    function();
  } catch (const std::exception& exception) {
    Log::Error("{}: {}", option->label, exception.what());
  }
}

}  // namespace engine

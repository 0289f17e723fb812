#include "engine/platform/OptionsPanel.h"

#include "engine/templates/Template.h"
#include "engine/widgets/Input.h"

namespace engine {

OptionsPanel::~OptionsPanel() { Close(); }

void OptionsPanel::Initialize() {
  Record("Initialize");
  _key = Input::PanelKey().Subscribe([this] { Toggle(); });
}

void OptionsPanel::Add(const Options& options) {
  for (const auto& option : options) Record("Add", "category", option->category, "label", option->label);
  _options.insert(_options.end(), options.begin(), options.end());
  Show();
}

void OptionsPanel::Remove(const Options& options) {
  std::erase_if(_options, [&options](const auto& option) {
    return std::find(options.begin(), options.end(), option) != options.end();
  });
  Show();
}

void OptionsPanel::Refresh(const PanelOption& option) {
  if (_view) _view->Refresh(option);
}

IOptionsPanel::Options OptionsPanel::GetOptions() const {
  std::vector<std::string> categories;
  for (const auto& option : _options)
    if (std::find(categories.begin(), categories.end(), option->category) == categories.end())
      categories.push_back(option->category);
  Options sorted = _options;
  std::stable_sort(sorted.begin(), sorted.end(), [&categories](const auto& a, const auto& b) {
    const auto place = [&categories](const PanelOption& option) {
      return std::pair(std::find(categories.begin(), categories.end(), option.category), option.priority);
    };
    return place(*a) < place(*b);
  });
  return sorted;
}

void OptionsPanel::Toggle() {
  if (_view) return Close();
  const Ref<SceneObject> canvas = Instantiate(_container, Assets::Load<SceneObject>("Engine/OptionsPanel"));
  _view = canvas->GetAllBelow<OptionsPanelView>().at(0);
  _close = _view->Closed().Subscribe([this] { Close(); });
  _fold = _view->CategoryTapped.Subscribe([this](const std::string& category) {
    if (_unfolded.erase(category) == 0) _unfolded.insert(category);
    Show();
  });
  Show();
}

void OptionsPanel::Show() {
  if (_view) _view->Show(GetOptions(), _unfolded);
}

void OptionsPanel::Close() {
  _close.Unsubscribe();
  _fold.Unsubscribe();
  if (_view) _view->Owner().Parent()->Destroy();
}

}  // namespace engine

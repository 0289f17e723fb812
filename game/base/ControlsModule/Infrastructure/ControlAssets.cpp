#include "game/base/ControlsModule/Infrastructure/ControlAssets.h"

#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

using engine::ContentException;

struct ControlFile {
  std::vector<std::string> children;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("children", children);
  }
};

struct ControlDataSO {
  std::string control;
  ControlState state = ControlState::Locked;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("control", control)("state", state);
  }
};

struct ModeFile {
  std::vector<ControlDataSO> controls;

  template <class Fields>
  void Describe(Fields& fields) {
    fields("controls", controls);
  }
};

template <class File>
File Read(const std::string& key) {
  const std::string path = engine::Assets::Find("settings", key, {".json"});
  if (path.empty()) throw ContentException("There is no settings/" + key + ".json");
  try {
    return engine::Json::Read<File>(engine::Files::Read(path).value_or(""));
  } catch (const engine::JsonException& exception) {
    throw ContentException(path + ": " + exception.what());
  }
}

std::string NameOf(const std::string& key) { return key.substr(key.rfind('/') + 1); }

}  // namespace

std::shared_ptr<const ControlSO> ControlSO::Load(const std::string& key) {
  static std::vector<std::string> parents;
  if (Contains(parents, key)) throw ContentException("The control " + key + " contains itself");
  const auto control = std::make_shared<ControlSO>();
  control->name = NameOf(key);
  parents.push_back(key);
  const ActionDisposable leave([] { parents.pop_back(); });
  for (const std::string& child : Read<ControlFile>(key).children) {
    control->_held.push_back(engine::Assets::Load<ControlSO>(child));
    control->children.push_back(&*control->_held.back());
  }
  return control;
}

std::shared_ptr<const ControlsModeSO> ControlsModeSO::Load(const std::string& key) {
  const auto mode = std::make_shared<ControlsModeSO>();
  mode->name = NameOf(key);
  for (const ControlDataSO& entry : Read<ModeFile>(key).controls) {
    mode->_held.push_back(engine::Assets::Load<ControlSO>(entry.control));
    mode->controls.push_back({&*mode->_held.back(), entry.state});
  }
  return mode;
}

}  // namespace game

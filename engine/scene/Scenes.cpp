#include "engine/scene/Scenes.h"

#include "engine/core/Waits.h"
#include "engine/scene/SceneState.h"
#include "engine/templates/Template.h"

namespace engine {

void Scenes::Load(const std::string& name, Container& container) {
  const Asset<Template> scene = Assets::Load<Template>("Scenes/" + name);
  for (const Ref<SceneObject>& root : Roots())
    if (root && !root->_kept) root->Destroy();
  SceneTree::Get().scene = name;
  scene->Instantiate(container);
}

Task<> Scenes::LoadAsync(std::string name, Container& container, CancellationToken token) {
  co_await NextFrame(token);
  Load(name, container);
}

const std::string& Scenes::Current() { return SceneTree::Get().scene; }

SceneObject& Scenes::Lasting() {
  static Ref<SceneObject> lasting;
  if (!lasting) {
    lasting = SceneObject::Create("Lasting");
    lasting->Keep();
  }
  return *lasting;
}

std::vector<Ref<SceneObject>> Scenes::Roots() {
  std::vector<Ref<SceneObject>> roots;
  for (const auto& root : SceneTree::Get().roots) roots.push_back(*root);
  return roots;
}

}  // namespace engine

#include "engine/scene/SceneTree.h"

#include "engine/core/Loop.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Layout.h"
#include "engine/scene/SceneState.h"
#include "engine/scene/Screen.h"

namespace engine {

SceneTree::State& SceneTree::Get() {
  static State& state = []() -> State& {
    static State& state = *new State;  // never destroyed: the objects end at the shutdown
    Loop::On(Stage::Start, Start);
    Loop::On(Stage::Update, [] { Update(Get().updating, &Component::OnUpdate); });
    Loop::On(Stage::Layout, [] { Layout::Now(); });
    Loop::On(Stage::LateUpdate, [] { Update(Get().lateUpdating, &Component::OnLateUpdate); });
    Loop::On(Stage::SettledLayout, [] { Layout::Now(); });
    Loop::On(Stage::Free, Free);
    Loop::OnShutdown(Shutdown);
    return state;
  }();
  return state;
}

// Joins the frame loop when the program starts.
[[maybe_unused]] const bool SceneTree::isReady = (Get(), true);

bool SceneTree::NeedsDrawing() { return Get().needsDrawing; }
void SceneTree::RequestDrawing() { Get().needsDrawing = true; }

void SceneTree::RequestLayout() { Get().needsLayout = true; }

void SceneTree::PlaceAnew() {
  for (const auto& root : Get().roots) root->_rect->Invalidate();
  Get().needsDrawing = true;
}

void SceneTree::Collect(const SceneObject& object, Item above, std::vector<Item>& items) {
  if (!object._activeInHierarchy) return;
  Surroundings surroundings;
  for (const auto& component : object._components)
    if (component->_isActive) component->Surround(surroundings);

  Item item = above;
  item.object = &object;
  item.opacity *= surroundings.opacity;
  item.order = surroundings.order.value_or(above.order);
  if (item.clip && surroundings.order && object.Get<WholeScreen>()) item.clip.reset();
  items.push_back(item);

  item.opacity *= surroundings.contentOpacity;
  const Transform& toWorld = object._rect->ToWorldTransform();
  item.shift += toWorld(surroundings.contentShift) - toWorld.origin;
  if (object._rect->_clips) {
    Area area{{INFINITY, INFINITY}, {-INFINITY, -INFINITY}};
    for (const Vector2 corner : object._rect->WorldCorners()) {
      area.min = {std::min(area.min.x, corner.x), std::min(area.min.y, corner.y)};
      area.max = {std::max(area.max.x, corner.x), std::max(area.max.y, corner.y)};
    }
    area = area.Moved(item.shift);
    item.clip = item.clip ? item.clip->And(area) : area;
  }
  for (const auto& child : object._children) Collect(*child, item, items);
}

std::vector<SceneTree::Item> SceneTree::Collect() {
  std::vector<Item> items;
  const std::optional<Area> clip = Screen::HasStrip() ? std::optional(Screen::Room()) : std::nullopt;
  for (const auto& root : Get().roots) Collect(*root, {nullptr, 1, {}, 0, clip}, items);
  const auto isBelow = [](const Item& a, const Item& b) { return a.order < b.order; };
  if (!std::is_sorted(items.begin(), items.end(), isBelow)) std::stable_sort(items.begin(), items.end(), isBelow);
  return items;
}

void SceneTree::Draw(Painter& painter) {
  Get().needsDrawing = false;
  std::optional<Area> clip;
  for (const Item& item : Collect()) {
    if (item.opacity <= 0) continue;
    if (item.clip != clip) {
      if (clip) painter.PopClip();
      if (item.clip) painter.PushClip(*item.clip);
      clip = item.clip;
    }
    painter.SetTransform(Transform::Move(item.shift) * item.object->_rect->ToWorldTransform());
    painter.SetOpacity(item.opacity);
    for (const auto& component : item.object->_components)
      if (component->_isActive) detail::CallGuarded([&] { component->Draw(painter); });
  }
  if (clip) painter.PopClip();
}

std::vector<Ref<SceneObject>> SceneTree::At(Vector2 point) {
  std::vector<Ref<SceneObject>> found;
  const std::vector<Item> items = Collect();
  for (size_t i = items.size(); i-- > 0;) {
    if (items[i].clip && !items[i].clip->Contains(point)) continue;
    const auto& components = items[i].object->_components;
    const auto catches = [&](const auto& component) { return component->_isActive && component->CatchesTap(point); };
    if (std::any_of(components.begin(), components.end(), catches))
      found.push_back(const_cast<SceneObject&>(*items[i].object));
  }
  return found;
}

void SceneTree::CallAll(const std::function<void(Component&)>& function) {
  std::vector<std::shared_ptr<Component>> all;
  for (const auto& root : Get().roots)
    root->Walk([&all](const SceneObject& object) {
      all.insert(all.end(), object._components.begin(), object._components.end());
    });
  for (const auto& component : all)
    if (component->_isActive) detail::CallGuarded([&] { function(*component); });
}
void SceneTree::SetFocus(bool hasFocus) {
  CallAll([hasFocus](Component& component) { component.OnFocus(hasFocus); });
}
void SceneTree::SetPaused(bool isPaused) {
  CallAll([isPaused](Component& component) { component.OnPause(isPaused); });
}
void SceneTree::Quit() { CallAll(&Component::OnQuit); }

void SceneTree::Start() {
  const std::vector<Component*> components = std::exchange(Get().toStart, {});
  for (Component* const component : components) {
    if (!component->_isActive || std::exchange(component->_isStarted, true)) continue;
    detail::CallGuarded([&] { component->OnStart(); });
  }
}

void SceneTree::Update(const std::vector<Component*>& components, void (Component::*hook)()) {
  for (size_t i = 0, count = components.size(); i < count; ++i) {
    Component* const component = components[i];
    if (component->_isActive && component->_isStarted) detail::CallGuarded([&] { (component->*hook)(); });
  }
}

void SceneTree::Bury(std::shared_ptr<const Mortal> dead) {
  Get().buried.push_back(std::move(dead));
  Get().needsLayout = true;
}

void SceneTree::Free() {
  State& state = Get();
  if (state.buried.empty()) return;
  const auto isDead = [](const Component* component) { return !component->IsAlive(); };
  for (auto* const components : {&state.toStart, &state.updating, &state.lateUpdating, &state.layingOut})
    std::erase_if(*components, isDead);
  std::erase_if(state.moved, isDead);
  const auto buried = std::exchange(state.buried, {});
}

void SceneTree::Shutdown() {
  State& state = Get();
  while (!state.roots.empty()) state.roots.back()->Destroy();
  Free();
  state.scene.clear();
}

}  // namespace engine

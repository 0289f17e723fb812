#pragma once

#include "engine/core/Container.h"
#include "engine/scene/Scenes.h"
#include "engine/templates/Fields.h"

namespace engine {

// A screen or a part of one, read from a file: elements are objects, named after the component that they carry.
//
//   <ErrorPopupView fill="parent">
//     <Image look="card" size="860 640">
//       <Button name="closeButton" look="close" anchor="top right"/>
//     </Image>
//     <Animator controller="popup"/>
//     <Template key="Parts/Star" name="stars" count="3"/>
//   </ErrorPopupView>
//
// Every element may have a `name` and be `enabled` or not. Placement, on every object: `active`; `size`, or `width` and
// `height`; `anchor`, words such as "top right", which also sets the pivot; `x` and `y`, or `position`; `fill`, one of
// "parent", "width" and "height", with `margin` (one number, or left, top, right and bottom); `pivot`, `anchorMin`,
// `anchorMax`; `scale`; `rotation`.
//
// A name belongs to the nearest component above that has a field of this name. A path in an attribute begins at the
// nearest object of its first name, below or around.
//
// An attribute may have other values for other languages of the device: `text="Hello" text.de="Hallo"`. Most texts come
// from the game's text table instead; this is for those that must be there before it.
//
// `Template` copies another template, once or `count` times: its attributes replace those of the copy's root, `Change`
// elements those of the object at `node` or of `each` one of a name; further elements join the root or that object.
class Template {
 public:
  // Throws ContentException with file, line and reason.
  static std::shared_ptr<const Template> Load(const std::string& key);
  static std::shared_ptr<const Template> Parse(std::string_view xml, const std::string& fileName);

  ~Template();

  // The template's own objects: they are in no scene, and nothing was called on them but Bind.
  SceneObject& Prototype() const { return *_prototype; }

  // The template that an object is the root of; null when it is live.
  static const Template* Of(const SceneObject& prototype) { return prototype._template; }

  // A live copy under the parent, or as a root: fields filled, services injected, OnCreate called,
  // parents first, then OnEnable.
  Ref<SceneObject> Instantiate(Container& container, Ref<SceneObject> parent = nullptr) const;

 private:
  // Objects that are in no scene yet.
  struct Copy {
    std::shared_ptr<SceneObject> root;
    std::vector<Component*> named;  // what stands for each node
    std::vector<Component*> all;
  };
  struct Source;

  Template() = default;
  Copy Make() const;

  std::unique_ptr<Source> _source;
  std::shared_ptr<SceneObject> _prototype;
};

// A live copy of the template that an asset belongs to, under the parent or else under one that outlasts the scenes.
Ref<SceneObject> Instantiate(Container& container, const SceneObject& prototype, Ref<SceneObject> parent = nullptr);
template <class T>
Ref<T> Instantiate(Container& container, const Asset<T>& asset, Ref<SceneObject> parent = nullptr) {
  if constexpr (std::same_as<T, SceneObject>)
    return Instantiate(container, *asset, parent);
  else
    return Instantiate(container, asset->Owner(), parent)->template Get<T>();
}

// A new object of this name with one component, which gets its services; without a parent it outlasts the scenes too.
template <class T>
Ref<T> CreateComponent(Container& container, std::string objectName, Ref<SceneObject> parent = nullptr) {
  if (!parent.OrNull()) parent = Scenes::Lasting();
  return SceneObject::Create(std::move(objectName), parent)->template Add<T>(&container);
}

template <class T>
requires std::derived_from<T, Component>
struct AssetReader<T> {
  static std::shared_ptr<const T> Read(const std::string& key) {
    const std::shared_ptr<const Template> source = Assets::Load<Template>(key).Share();
    const Ref<T> component = source->Prototype().template Get<T>();
    if (!component) throw ContentException("The template " + key + " has no " + detail::NameOf(typeid(T)));
    return {source, component.Get()};
  }
};
template <>
struct AssetReader<SceneObject> {
  static std::shared_ptr<const SceneObject> Read(const std::string& key) {
    const std::shared_ptr<const Template> source = Assets::Load<Template>(key).Share();
    return {source, &source->Prototype()};
  }
};

}  // namespace engine

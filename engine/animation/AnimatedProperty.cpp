/*
 * Lets data read and set some properties of scene objects by name. Make builds each entry of the
 * table from a function that finds the right part of the object and from the getter and setter of
 * that part. Values travel as four floats through Pack and Unpack, so that callers can mix and
 * compare them without knowing their type. Named gives the entry, and its functions do the rest.
 */
#include "engine/animation/AnimatedProperty.h"

#include "engine/scene/Canvas.h"
#include "engine/scene/Rect.h"
#include "engine/scene/SceneObject.h"
#include "engine/templates/Fields.h"
#include "engine/widgets/Image.h"
#include "engine/widgets/Text.h"

namespace engine {
namespace {

AnimatedValue Pack(bool value) { return {{value ? 1.0f : 0.0f}}; }
AnimatedValue Pack(float value) { return {{value}}; }
AnimatedValue Pack(Vector2 value) { return {{value.x, value.y}}; }
AnimatedValue Pack(Color value) { return {{value.r, value.g, value.b, value.a}}; }

// A mix of false and true counts as true above a half; 0.5 itself is still false.
void Unpack(const AnimatedValue& from, bool& value) { value = from.parts[0] > 0.5f; }
void Unpack(const AnimatedValue& from, float& value) { value = from.parts[0]; }
void Unpack(const AnimatedValue& from, Vector2& value) { value = {from.parts[0], from.parts[1]}; }
void Unpack(const AnimatedValue& from, Color& value) {
  value = {from.parts[0], from.parts[1], from.parts[2], from.parts[3]};
}

template <class T>
bool Parse(std::string_view text, T& value) {
  return ParseValue(text, value);
}
// One number stands for both.
bool Parse(std::string_view text, Vector2& value) {
  // A single number is tried first: "2" gives (2, 2). Other text goes on to be read as a whole
  // vector.
  if (ParseValue(text, value.x)) return value.y = value.x, true;
  return ParseValue(text, value);
}

// A property made of a member to read and one to write; `find` gives the object that has them.
template <class T, auto find, auto read, auto write>
constexpr AnimatedProperty Make(std::string_view name) {
  // The lambdas capture nothing, so they turn into plain function pointers and the table can be
  // constexpr.
  return {name,
          [](std::string_view text, AnimatedValue& value) {
            T parsed{};
            if (!Parse(text, parsed)) return false;
            value = Pack(parsed);
            return true;
          },
          [](SceneObject& object) { return Pack(T((find(object).*read)())); },
          [](SceneObject& object, const AnimatedValue& value) {
            T unpacked{};
            Unpack(value, unpacked);
            (find(object).*write)(unpacked);
          }};
}

SceneObject& Self(SceneObject& object) { return object; }
Rect& RectOf(SceneObject& object) { return object.GetRect(); }

// An object can fade as soon as it has a group.
CanvasGroup& GroupOf(SceneObject& object) {
  // Reading the alpha comes through here too, so the group is added as soon as an animator notes
  // its initial values.
  const Ref<CanvasGroup> group = object.Get<CanvasGroup>();
  return group ? *group : *object.Add<CanvasGroup>();
}

// The colour is that of the picture or of the text.
struct Coloured {
  Ref<Image> image;
  Ref<Text> text;

  // The image goes first where an object has both.
  Color Get() const { return image ? image->GetColor() : text->GetColor(); }
  void Set(Color color) { image ? image->SetColor(color) : text->SetColor(color); }
};
Coloured ColouredOf(SceneObject& object) { return {object.Get<Image>(), object.Get<Text>()}; }

// Named returns references to these entries, and the reader of controllers tells properties apart
// by their address.
constexpr AnimatedProperty kProperties[] = {
    Make<bool, Self, &SceneObject::ActiveSelf, &SceneObject::SetActive>("active"),
    Make<float, GroupOf, &CanvasGroup::Alpha, &CanvasGroup::SetAlpha>("alpha"),
    Make<Color, ColouredOf, &Coloured::Get, &Coloured::Set>("color"),
    Make<Vector2, RectOf, &Rect::AnchoredPosition, &Rect::SetAnchoredPosition>("position"),
    Make<Vector2, RectOf, &Rect::Size, &Rect::SetSize>("size"),
    Make<Vector2, RectOf, &Rect::LocalScale, &Rect::SetLocalScale>("scale"),
    Make<float, RectOf, &Rect::LocalRotation, &Rect::SetLocalRotation>("rotation"),
};

}  // namespace

AnimatedValue Mix(const AnimatedValue& a, const AnimatedValue& b, float progress) {
  AnimatedValue mixed;
  for (size_t i = 0; i < mixed.parts.size(); ++i) mixed.parts[i] = Mix(a.parts[i], b.parts[i], progress);
  return mixed;
}

const AnimatedProperty& AnimatedProperty::Named(std::string_view name) {
  for (const AnimatedProperty& property : kProperties)
    if (property.name == name) return property;
  throw std::invalid_argument("Nothing animated is called \"" + std::string(name) + "\"");
}

AnimatedValue AnimatedProperty::Parse(std::string_view text) const {
  AnimatedValue value;
  // This calls the function pointer of the entry. Parts that the type does not use stay 0, so
  // equal values compare equal.
  if (!parse(text, value)) throw std::invalid_argument("\"" + std::string(text) + "\" is no " + std::string(name));
  return value;
}

}  // namespace engine

#pragma once

#include "engine/draw/Color.h"
#include "engine/draw/Looks.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Sides.h"
#include "engine/templates/Assets.h"
#include "engine/templates/EnumNames.h"

namespace engine {

namespace detail {
struct ElementSource;
struct TemplateFill;
}  // namespace detail

// Reads a value from the text of an attribute; false when the text is no such value.
bool ParseValue(std::string_view text, std::string& value);
bool ParseValue(std::string_view text, bool& value);
bool ParseValue(std::string_view text, int& value);
bool ParseValue(std::string_view text, int64_t& value);
bool ParseValue(std::string_view text, float& value);
bool ParseValue(std::string_view text, double& value);
bool ParseValue(std::string_view text, Vector2& value);
// One number for all sides, or four: left, top, right, bottom.
bool ParseValue(std::string_view text, Sides& value);
bool ParseValue(std::string_view text, Color& value);
bool ParseValue(std::string_view text, const Look*& value);
bool ParseValue(std::string_view text, const TextStyle*& value);
bool ParseValue(std::string_view text, const Material*& value);
template <class T>
requires std::is_enum_v<T>
bool ParseValue(std::string_view text, T& value) { return ParseEnum(text, value); }

template <class T>
concept TextValue = requires(std::string_view text, T& value) {
  ParseValue(text, value);
};

// Fills the fields of a component from its template, and finds the methods that clips call. A component names them in
// Bind, spelled as in the template:
//
//   void ErrorPopupView::Bind(Fields& fields) { fields("closeButton", closeButton)("delay", delay); }
//
// - Numbers, texts, flags, enumerations, colours, vectors and looks are attributes; a missing one leaves the default.
// - A Ref is the object or component whose name is the field's, or the one at the path in the attribute; a list of them
//   takes all of that name.
// - An Asset is an attribute with its key.
// - A record, which has a Bind(Fields&) of its own, is a child element named as the field; a list takes all of them.
class Fields {
 public:
  explicit Fields(detail::TemplateFill* fill = nullptr) : _fill(fill) {}

  // A reference, an asset or a list of them must be there.
  template <class T>
  Fields& operator()(std::string_view name, T& field) {
    Read(name, field, true);
    return *this;
  }
  // It may be left out.
  template <class T>
  Fields& Optional(std::string_view name, T& field) {
    Read(name, field, false);
    return *this;
  }
  // A method that clips call, with the event's value if it takes one.
  template <class Self, class Base, class... Args>
  Fields& operator()(std::string_view name, Self* self, void (Base::*method)(Args...)) {
    static_assert(sizeof...(Args) <= 1);
    if (const std::string* const value = CalledWith(name)) {
      std::tuple<std::remove_cvref_t<Args>...> arguments;
      if (std::apply([&](auto&... argument) { return (ParseValue(*value, argument) && ...); }, arguments))
        std::apply([&](auto&... argument) { (self->*method)(argument...); }, arguments);
      else
        FailCall(name, *value);
    }
    return *this;
  }

  // Calls the method of this name; false when the component has none.
  static bool Call(Component& component, std::string_view method, const std::string& value = {});

 private:
  friend struct detail::TemplateFill;

  template <TextValue T>
  void Read(std::string_view name, T& field, bool) {
    if (const std::string* const text = Attribute(name))
      if (!ParseValue(*text, field)) FailValue(name, *text);
  }
  template <TextValue T>
  void Read(std::string_view name, std::vector<T>& field, bool) {
    const std::string* const text = Attribute(name);
    if (!text) return;
    field.clear();
    for (const std::string_view part : Split(*text))
      if (!ParseValue(part, field.emplace_back())) FailValue(name, *text);
  }
  template <class T>
  void Read(std::string_view name, Ref<T>& field, bool required) {
    const std::vector<Component*>& named = Named(name, required);
    if (!named.empty()) field = As<T>(name, *named[0]);
  }
  template <class T>
  void Read(std::string_view name, std::vector<Ref<T>>& field, bool required) {
    const std::vector<Component*>& named = Named(name, required);
    if (!named.empty()) field.clear();
    for (Component* const component : named) field.push_back(As<T>(name, *component));
  }
  template <class T>
  void Read(std::string_view name, Asset<T>& field, bool required) {
    const std::string* const key = Attribute(name);
    if (key && !key->empty())
      field = Load<T>(*key);
    else if (required)
      FailMissing(name);
  }
  template <class T>
  void Read(std::string_view name, std::vector<Asset<T>>& field, bool required) {
    const std::string* const keys = Attribute(name);
    if (!keys) return required ? FailMissing(name) : void();
    field.clear();
    for (const std::string_view key : Split(*keys)) field.push_back(Load<T>(std::string(key)));
  }
  template <class T>
  requires requires(T& record, Fields& fields) { record.Bind(fields); }
  void Read(std::string_view name, T& record, bool required) {
    if (BeginRecord(name, 0)) {
      record.Bind(*this);
      EndRecord();
    } else if (required) {
      FailMissing(name);
    }
  }
  template <class T>
  requires requires(T& record, Fields& fields) { record.Bind(fields); }
  void Read(std::string_view name, std::vector<T>& records, bool required) {
    for (int i = 0; BeginRecord(name, i); EndRecord()) {
      if (i == 0) records.clear();
      records.emplace_back().Bind(*this);
      ++i;
    }
    if (records.empty() && required) FailMissing(name);
  }

  template <class T>
  Asset<T> Load(const std::string& key) {
    try {
      return Assets::Load<T>(key);
    } catch (const ContentException& exception) {
      Fail(exception.what());
    }
  }

  // A name stands for an object, given by its rectangle, or for one component.
  template <class T>
  Ref<T> As(std::string_view name, Component& component) {
    if constexpr (std::same_as<T, SceneObject>) {
      return component.Owner();
    } else {
      if (T* const direct = dynamic_cast<T*>(&component)) return direct;
      const Ref<T> found = component.Owner().template Get<T>();
      if (!found) FailKind(name, typeid(T));
      return found;
    }
  }

  static std::vector<std::string_view> Split(std::string_view list);
  const std::string* Attribute(std::string_view name);
  const std::vector<Component*>& Named(std::string_view name, bool required);
  bool BeginRecord(std::string_view name, int index);
  void EndRecord();
  const std::string* CalledWith(std::string_view method);
  [[noreturn]] void Fail(const std::string& reason);
  void FailValue(std::string_view name, std::string_view text);
  void FailMissing(std::string_view name);
  void FailKind(std::string_view name, const std::type_info& kind);
  void FailCall(std::string_view method, std::string_view value);

  detail::TemplateFill* _fill;
  std::string_view _method;
  const std::string* _value = nullptr;
  bool _called = false;
};

}  // namespace engine

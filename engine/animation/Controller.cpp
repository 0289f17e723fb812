/*
 * Turns the XML of an animation into a Controller and computes the values of its curves. Load
 * finds the file and hands its text to Parse, where a Reader does the work. The Reader first
 * collects the names of the states, then reads their contents, because a state may refer to one
 * further down. Tweens become curves on tracks that the states share, so that an animator keeps
 * one target for each track.
 */
#include "engine/animation/Controller.h"

#include <pugixml.hpp>
#include <sstream>

#include "engine/data/Files.h"
#include "engine/data/Lines.h"
#include "engine/templates/Fields.h"

namespace engine {
namespace {

using State = Controller::State;

// Good for one Read, which moves the controller out. It refers to the text and the file name
// without copying them, so both must outlive it.
class Reader {
 public:
  Reader(std::string_view xml, const std::string& fileName) : _xml(xml), _fileName(fileName) {}

  Controller Read() {
    pugi::xml_document document;
    const pugi::xml_parse_result result = document.load_buffer(_xml.data(), _xml.size());
    if (!result) Fail(result.offset, result.description());
    const pugi::xml_node root = document.child("Controller");
    const std::vector<pugi::xml_node> elements = Elements(root);
    for (const pugi::xml_node& element : elements) {
      State& state = _controller.states.emplace_back();
      // This pass takes the name and leaves the other attributes to ReadState, which rejects
      // unknown ones.
      At(element, [&] { Attributes(element, {{"name", To(state.name)}}, true); });
      state.id = state.name;
    }
    // A text without a Controller element ends here too, as the empty node that pugixml gives for
    // it has no children.
    if (elements.empty()) Fail(0, "there is no state");
    At(root, [&] { Attributes(root, {{"entry", ToState(_controller.entry)}}); });
    // The list of states no longer grows, so references to its elements hold, and both lists have
    // the same order.
    for (size_t i = 0; i < elements.size(); ++i) ReadState(elements[i], _controller.states[i]);
    return std::move(_controller);
  }

 private:
  using Setter = std::function<void(std::string_view)>;
  using Setters = std::map<std::string_view, Setter>;

  [[noreturn]] void Fail(ptrdiff_t offset, const std::string& reason) const {
    throw ContentException(_fileName + ":" + std::to_string(LineAt(_xml, offset)) + ": " + reason);
  }
  // Setters and readers do not know where they are in the text. They throw std::invalid_argument,
  // and the line of the element is added here.
  void At(const pugi::xml_node& node, const std::function<void()>& read) const {
    try {
      read();
    } catch (const std::invalid_argument& exception) {
      Fail(node.offset_debug(), exception.what());
    }
  }

  static std::vector<pugi::xml_node> Elements(const pugi::xml_node& parent) {
    std::vector<pugi::xml_node> elements;
    for (const pugi::xml_node& node : parent.children())
      if (node.type() == pugi::node_element) elements.push_back(node);
    return elements;
  }
  static void Attributes(const pugi::xml_node& node, const Setters& setters, bool ignoreOthers = false) {
    // The attributes that are present decide what is set, so a field whose attribute is left out
    // keeps its default.
    for (const pugi::xml_attribute& attribute : node.attributes()) {
      const auto setter = setters.find(attribute.name());
      if (setter != setters.end())
        setter->second(attribute.value());
      else if (!ignoreOthers)
        throw std::invalid_argument("unknown attribute \"" + std::string(attribute.name()) + "\"");
    }
  }

  template <class T>
  static Setter To(T& field) {
    // The setter holds a reference, so the field must still be there when the setter runs.
    return [&field](std::string_view text) {
      if (!ParseValue(text, field)) throw std::invalid_argument("\"" + std::string(text) + "\" cannot be read");
    };
  }
  // A state, by its name.
  Setter ToState(int& state) const {
    return [this, &state](std::string_view name) {
      const auto& states = _controller.states;
      // Of two states with the same name the first is taken.
      const auto found = std::find_if(states.begin(), states.end(), [name](const State& s) { return s.name == name; });
      if (found == states.end()) throw std::invalid_argument("there is no state \"" + std::string(name) + "\"");
      state = static_cast<int>(found - states.begin());
    };
  }

  void ReadState(const pugi::xml_node& element, State& state) {
    std::optional<float> seconds;
    // Without an "on" attribute a state is entered by the parameter that has its own name: "Open"
    // by "Open".
    std::string name, on = state.name;
    At(element, [&] {
      if (std::string_view(element.name()) != "State" || state.name.empty())
        throw std::invalid_argument("a <State> with a name was expected");
      // The name is known already and is read into a local, as it would otherwise count as an
      // unknown attribute.
      Attributes(element, {{"name", To(name)},
                           {"seconds", [&](std::string_view text) { To(seconds.emplace())(text); }},
                           {"loop", To(state.loop)},
                           {"next", ToState(state.next)},
                           {"on", To(on)},
                           {"from", ToState(state.from)},
                           {"afterEnd", To(state.afterEnd)}});
      std::istringstream conditions(on);
      // Blanks separate alternatives: "open level=2" gives two conditions, and either of them can
      // lead to the state.
      for (std::string condition; conditions >> condition;) state.on.push_back(ReadCondition(condition));
    });
    for (const pugi::xml_node& child : Elements(element)) {
      At(child, [&] {
        if (std::string_view(child.name()) == "Tween")
          ReadTween(child, state);
        else if (std::string_view(child.name()) == "Event")
          ReadEvent(child, state);
        else
          throw std::invalid_argument("unknown element <" + std::string(child.name()) + ">");
      });
    }
    // Curve::At and CollectEvents walk forward in time and rely on this order. What begins at the
    // same time keeps the order of the file.
    for (Controller::Curve& curve : state.curves)
      std::stable_sort(curve.tweens.begin(), curve.tweens.end(), [](auto& a, auto& b) { return a.at < b.at; });
    std::stable_sort(state.events.begin(), state.events.end(), [](auto& a, auto& b) { return a.at < b.at; });

    // The length is the latest end of a curve or time of an event: a curve that ends at 0.4 and an
    // event at 0.6 give 0.6. The "seconds" attribute replaces it, be it longer or shorter.
    for (const Controller::Curve& curve : state.curves) state.seconds = std::max(state.seconds, curve.End());
    for (const Controller::Event& event : state.events) state.seconds = std::max(state.seconds, event.at);
    if (seconds) state.seconds = *seconds;
  }

  static Controller::Condition ReadCondition(std::string_view text) {
    // "!open" asks for 0, "level=2" for exactly 2, and "open" alone, without a number, for
    // anything but 0.
    if (text.starts_with('!')) return {text.substr(1), 0};
    const size_t equals = text.find('=');
    if (equals == text.npos) return {text, std::nullopt};
    int number = 0;
    To(number)(text.substr(equals + 1));
    return {text.substr(0, equals), number};
  }

  void ReadTween(const pugi::xml_node& element, State& state) {
    Controller::Tween tween;
    std::string node, property;
    // Kept as text at first, because the property decides how they are read and its attribute may
    // come later.
    std::optional<std::string> from, to;
    const auto text = [](std::optional<std::string>& field) {
      return [&field](std::string_view text) { field = text; };
    };
    Attributes(element, {{"node", To(node)},
                         {"property", To(property)},
                         {"at", To(tween.at)},
                         {"seconds", To(tween.seconds)},
                         {"ease", To(tween.ease)},
                         {"from", text(from)},
                         {"to", text(to)}});
    const AnimatedProperty& animated = AnimatedProperty::Named(property);
    if (from) tween.from = animated.Parse(*from);
    if (to) tween.to = animated.Parse(*to);

    const size_t track = TrackOf(node, animated);
    // A state has one curve for each track, to which further tweens of the same node and property
    // are added; Enter has room for one.
    const auto same = [track](const Controller::Curve& curve) { return curve.track == track; };
    auto curve = std::find_if(state.curves.begin(), state.curves.end(), same);
    if (curve == state.curves.end()) curve = state.curves.insert(curve, {track, {}});
    curve->tweens.push_back(std::move(tween));
  }

  static void ReadEvent(const pugi::xml_node& element, State& state) {
    Controller::Event event;
    Attributes(element, {{"at", To(event.at)}, {"call", To(event.call)}, {"value", To(event.value)}});
    if (event.call.empty()) throw std::invalid_argument("an event needs something to call");
    state.events.push_back(std::move(event));
  }

  size_t TrackOf(const std::string& name, const AnimatedProperty& property) {
    // The binding goes by position, so it has to follow the order of the members of Controller.
    auto& [entry, states, nodes, tracks] = _controller;
    // An index equal to the size means that the node is new; its name is then added at just that
    // index. Tracks work the same way.
    const size_t node = std::find(nodes.begin(), nodes.end(), name) - nodes.begin();
    if (node == nodes.size()) nodes.push_back(name);
    const auto same = [&](const Controller::Track& t) { return t.node == node && t.property == &property; };
    const size_t track = std::find_if(tracks.begin(), tracks.end(), same) - tracks.begin();
    if (track == tracks.size()) tracks.push_back({node, &property});
    return track;
  }

  const std::string_view _xml;
  const std::string& _fileName;
  Controller _controller;
};

}  // namespace

// Say the initial value is 4, one tween goes to 10 from 0 to 1, and another from 2 to 3 names
// neither "from" nor "to". At 1.5 the value is 10, and from 2 to 3 it goes from 10 back to 4.
AnimatedValue Controller::Curve::At(float time, const AnimatedValue& initial) const {
  AnimatedValue value = initial;
  for (const Tween& tween : tweens) {
    const AnimatedValue from = tween.from.value_or(value);
    // Ahead of the first tween its start value already holds; between two tweens the end of the
    // earlier one stays.
    if (time < tween.at) return &tween == &tweens.front() ? from : value;
    const AnimatedValue to = tween.to.value_or(initial);
    // A tween of 0 seconds does not get in here, as the time has reached its start by now, so
    // nothing is divided by 0.
    if (time < tween.at + tween.seconds) return Mix(from, to, Eased(tween.ease, (time - tween.at) / tween.seconds));
    value = to;
  }
  return value;
}

std::shared_ptr<const Controller> Controller::Load(const std::string& key) {
  const std::filesystem::path file = Assets::Find("animations", key, {".xml"});
  const auto xml = Files::Read(file.string());
  if (!xml) throw ContentException("There is no animation \"" + key + "\"");
  return Parse(*xml, file.string());
}

std::shared_ptr<const Controller> Controller::Parse(std::string_view xml, const std::string& fileName) {
  return std::make_shared<const Controller>(Reader(xml, fileName).Read());
}

}  // namespace engine

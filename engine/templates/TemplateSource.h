#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Template.h"

namespace engine {

namespace detail {

struct Attribute {
  std::string name;
  std::string value;
  std::string place;  // file and line
  bool isUsed = false;
  std::vector<int> targets;  // the elements that its paths lead to
};

// What an element of a template says.
struct ElementSource {
  std::string tag;
  std::string place;
  std::vector<Attribute> attributes;
  std::vector<ElementSource> records;
  bool isUsed = false;
};

// An element that makes a component, and an object for it unless it is attached.
struct NodeSource : ElementSource {
  const ComponentKind* kind = nullptr;  // null for nothing but a rectangle
  std::string name;
  Rect::Placement placement;
  bool isActive = true;
  bool isEnabled = true;
  int parent = -1;  // the element of the object above, or of the own object when attached
  int scope = 0;    // the topmost element that may ask for its name
  std::vector<std::string> asked;
  std::vector<std::pair<std::string, std::vector<int>>> named;  // what stands for the names that it asks for

  bool IsAttached() const { return kind && kind->isAttached; }
};

// The filling of one component's fields.
struct TemplateFill {
  TemplateFill(std::vector<NodeSource>& nodes, int node, const std::vector<Component*>& components)
      : nodes(nodes), node(node), components(components) {}

  std::vector<NodeSource>& nodes;
  int node;
  const std::vector<Component*>& components;  // one for each node; the rectangle where it has no other
  std::vector<std::string>* asked = nullptr;  // only collects the names of references
  bool isFirst = false;                       // follows the paths
  std::vector<ElementSource*> records;
  std::vector<Component*> found;

  ElementSource& Current() const { return records.empty() ? nodes[node] : *records.back(); }
  Attribute* Find(std::string_view name);
  const std::vector<Component*>& Named(std::string_view name);
  bool BeginRecord(std::string_view name, int index);
  [[noreturn]] void Fail(const std::string& reason);
};

}  // namespace detail

struct Template::Source {
  std::vector<detail::NodeSource> nodes;
};

}  // namespace engine

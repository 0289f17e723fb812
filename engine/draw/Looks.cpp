/*
 * Reads an XML file of colours, fonts, text styles, marks, materials and looks into a book, and
 * answers lookups by name from it. A Reader goes through the entries from top to bottom and turns
 * each name it meets into a value or a pointer at once, so an entry can refer only to ones that
 * stand above it. The finished book then replaces the current one in a single step. All lookups
 * share that one book, while opened fonts are kept apart from it and outlive it.
 */
#include "engine/draw/Looks.h"

#include <pugixml.hpp>

#include "engine/data/Files.h"
#include "engine/data/Lines.h"
#include "engine/draw/Font.h"

namespace engine {
namespace {

// Things in the order of the file, each found by its name.
template <class T>
class Named {
 public:
  const T* Find(std::string_view name) const {
    const auto found = _byName.find(name);
    return found == _byName.end() ? nullptr : found->second;
  }
  // A name added twice leads to the newer value. The older one stays in the list, so pointers to
  // it hold and ForEach visits both.
  T& Add(std::string name, T value) {
    T& stored = *_all.emplace_back(std::make_unique<T>(std::move(value)));
    _byName[std::move(name)] = &stored;
    return stored;
  }
  template <class F>
  void ForEach(F function) const {
    for (const auto& value : _all) function(*value);
  }

 private:
  // Each value has its own allocation, so its address stays the same when the vector grows or the
  // whole book is moved.
  std::vector<std::unique_ptr<T>> _all;
  // std::less<> lets Find search with a string_view without building a string.
  std::map<std::string, T*, std::less<>> _byName;
};

struct Book {
  Named<Color> colors;
  Named<const Font*> fonts;
  Named<TextStyle> styles;
  Named<TextMark> marks;
  Named<Material> materials;
  Named<Look> looks;
};

// Made at the first call and empty until a Load succeeds, so lookups before that find nothing.
Book& Current() {
  static Book book;
  return book;
}

// Fonts stay open whatever is loaded next, as texts refer to them.
const Font* OpenFont(const std::string& file, std::vector<const Font*> fallbacks) {
  static std::map<std::string, std::unique_ptr<Font>> fonts;
  // Creates an empty slot for a new file. If the font then fails to open, the slot stays empty and
  // the next call tries again.
  auto& font = fonts[file];
  // The fallbacks count only when the file is first opened; later calls with the same file get
  // that font with its first fallbacks.
  if (!font) font = std::make_unique<Font>(file, std::move(fallbacks));
  return font.get();
}

// Reads one file of looks into a book.
class Reader {
 public:
  explicit Reader(std::filesystem::path file) : _file(std::move(file)) {}

  // Moves the book out at the end, so a Reader serves for one reading.
  Book Read() {
    const auto bytes = Files::Read(_file.string());
    if (!bytes) throw std::runtime_error(_file.string() + ": the file is missing");
    // Kept beyond the parsing, because Fail needs the text to turn an offset into a line.
    _bytes = *bytes;
    pugi::xml_document document;
    const auto result = document.load_buffer(_bytes.data(), _bytes.size());
    if (!result) Fail(result.offset, result.description());
    for (const pugi::xml_node& node : document.child("Looks")) {
      if (node.type() != pugi::node_element) continue;
      try {
        ReadEntry(node);
      } catch (const std::exception& exception) {
        // Whatever an entry throws gets the file and the line of its element put in front here, so
        // the functions below give only the reason.
        Fail(node.offset_debug(), exception.what());
      }
    }
    return std::move(_book);
  }

 private:
  using Setter = std::function<void(const pugi::xml_attribute&)>;
  using Setters = std::map<std::string_view, Setter>;

  [[noreturn]] void Fail(ptrdiff_t offset, const std::string& reason) const {
    throw std::runtime_error(_file.string() + ":" + std::to_string(LineAt(_bytes, offset)) + ": " + reason);
  }

  // Runs the setters in the order in which the attributes are written. An empty node has no
  // attributes and changes nothing, which ReadLook relies on for states that a look leaves out.
  static void Apply(const pugi::xml_node& node, const Setters& setters) {
    for (const pugi::xml_attribute& attribute : node.attributes()) {
      const std::string_view name = attribute.name();
      // These two are read by the callers and are no properties to set.
      if (name == "name" || name == "like") continue;
      const auto setter = setters.find(name);
      if (setter == setters.end()) throw std::runtime_error("unknown attribute \"" + std::string(name) + "\"");
      setter->second(attribute);
    }
  }

  template <class T>
  static const T& Need(const Named<T>& all, std::string_view name, const char* kind) {
    if (const T* found = all.Find(name)) return *found;
    throw std::runtime_error("there is no " + std::string(kind) + " \"" + std::string(name) + "\"");
  }

  Color ReadColor(std::string_view text) const {
    if (text == "none") return {0, 0, 0, 0};
    if (const auto color = Color::Parse(text)) return *color;
    // "ink 0.4" is the colour ink with that alpha.
    const size_t space = text.find(' ');
    // Without a space the position is npos, and substr then gives the whole text as the name.
    Color color = Need(_book.colors, text.substr(0, space), "colour");
    // The number multiplies the alpha that the colour already has: 0.5 on an alpha of 0.8 gives
    // 0.4.
    if (space != std::string_view::npos) color.a *= ReadNumber(std::string(text.substr(space + 1)));
    return color;
  }

  static float ReadNumber(const std::string& text) {
    char* end = nullptr;
    const float number = std::strtof(text.c_str(), &end);
    // The number must take up the whole text: "12px" stops at the p and is refused. strtof also
    // accepts "inf" and "nan", which isfinite turns away.
    if (text.empty() || *end || !std::isfinite(number)) throw std::runtime_error("\"" + text + "\" is not a number");
    return number;
  }

  // The setters hold references to their targets, so they may be used only while these exist.
  Setter To(Color& color) const {
    return [this, &color](const auto& attribute) { color = ReadColor(attribute.value()); };
  }
  static Setter To(float& number) {
    return [&number](const auto& attribute) { number = ReadNumber(attribute.value()); };
  }
  Setter To(const Font*& font) const {
    return [this, &font](const auto& attribute) { font = Need(_book.fonts, attribute.value(), "font"); };
  }

  void ReadEntry(const pugi::xml_node& node) {
    const std::string_view kind = node.name();
    // A missing attribute reads as an empty text, so it fails the next test just like an empty
    // name.
    const std::string name = node.attribute("name").value();
    if (name.empty()) throw std::runtime_error("a name is missing");
    if (kind == "Color") {
      Color color;
      Apply(node, {{"value", To(color)}});
      _book.colors.Add(name, color);
      // Colours and materials share the names in this list, so the later of two with the same name
      // is the one found.
      _book.materials.Add(name, {name, color, color});
    } else if (kind == "Font") {
      ReadFont(node, name);
    } else if (kind == "Text") {
      TextStyle style;
      if (const auto like = node.attribute("like")) style = Need(_book.styles, like.value(), "text style");
      // Set after the copy, which would otherwise leave the name of the base.
      style.name = name;
      Apply(node, {{"font", To(style.font)},
                   {"size", To(style.size)},
                   {"color", To(style.color)},
                   {"lineHeight", To(style.lineHeight)},
                   {"spacing", To(style.spacing)},
                   {"smallest", To(style.smallest)},
                   {"wraps", [&](const auto& attribute) { style.wraps = attribute.as_bool(); }}});
      if (!style.font) throw std::runtime_error("a font is missing");
      _book.styles.Add(name, style);
    } else if (kind == "Mark") {
      TextMark mark;
      Apply(node, {{"font", To(mark.font)},
                   {"color", [&](const auto& attribute) { mark.color = ReadColor(attribute.value()); }},
                   {"scale", To(mark.scale)}});
      _book.marks.Add(name, mark);
    } else if (kind == "Material") {
      Material material{name, {}, {0, 0, 0, 0}};
      Apply(node, {{"color", To(material.top)}, {"bottom", To(material.bottom)}});
      // Looks for the attribute rather than at the colour, so that a bottom written as "none"
      // stays transparent.
      if (!node.attribute("bottom")) material.bottom = material.top;
      _book.materials.Add(name, material);
    } else if (kind == "Look") {
      ReadLook(node, name);
    } else {
      throw std::runtime_error("unknown element <" + std::string(kind) + ">");
    }
  }

  void ReadFont(const pugi::xml_node& node, const std::string& name) {
    std::string file;
    std::vector<const Font*> fallbacks;
    Apply(node, {{"file", [&](const auto& attribute) { file = attribute.value(); }},
                 {"fallbacks", [&](const auto& attribute) {
                    // The names are separated by white space, and their order is kept.
                    std::istringstream names(attribute.value());
                    for (std::string fallback; names >> fallback;) {
                      fallbacks.push_back(Need(_book.fonts, fallback, "font"));
                    }
                  }}});
    _book.fonts.Add(name, OpenFont(file, std::move(fallbacks)));
  }

  // A look takes over all of the one that it is like: first what holds in each state, then what differs in single ones.
  void ReadLook(const pugi::xml_node& node, const std::string& name) {
    Look look;
    look.name = name;
    // Collects the look, its base, the base of that and so on, then turns the list round. For c
    // like b like a it ends as a, b, c, so that nearer looks overwrite farther ones.
    std::vector<pugi::xml_node> chain{node};
    while (const auto like = chain.back().attribute("like")) {
      const auto base = _lookNodes.find(like.value());
      if (base == _lookNodes.end()) throw std::runtime_error("there is no look \"" + std::string(like.value()) + "\"");
      chain.push_back(base->second);
    }
    std::reverse(chain.begin(), chain.end());

    // In the order of LookState, as the position here is also the index into states and sprites.
    static constexpr std::array<std::string_view, 4> kStates{"Normal", "Pressed", "Disabled", "On"};
    for (const auto& child : node.children())
      if (child.type() == pugi::node_element &&
          std::find(kStates.begin() + 1, kStates.end(), child.name()) == kStates.end())
        throw std::runtime_error("unknown state <" + std::string(child.name()) + ">");
    // Each state starts from a default box and goes through the whole chain by itself.
    for (size_t i = 0; i < look.states.size(); ++i) {
      Box& box = look.states[i];
      Setters setters{{"fill",
                       [&](const auto& attribute) {
                         box.fill = ReadColor(attribute.value());
                         // A new fill drops an inherited lower colour, which would otherwise leave
                         // a gradient towards the old look. A bottom meant to go with the fill has
                         // to be written after it.
                         box.bottom.reset();
                       }},
                      {"bottom", [&](const auto& attribute) { box.bottom = ReadColor(attribute.value()); }},
                      {"border", To(box.border)},
                      {"borderWidth", To(box.borderWidth)},
                      {"radius", To(box.radius)},
                      {"roundBelow", [&](const auto& attribute) { box.roundBelow = attribute.as_bool(); }},
                      {"ledge", To(box.ledge)},
                      {"ledgeHeight", To(box.ledgeHeight)},
                      {"sink", To(box.sink)},
                      {"contentOpacity", To(box.contentOpacity)},
                      {"sprite", [&](const auto& attribute) { look.sprites[i] = LoadSprite(attribute.value()); }}};
      for (const auto& part : chain) Apply(part, setters);
      // Runs after the shared attributes of the whole chain. If a base gives Pressed a red fill
      // and the derived look sets only a blue fill, Pressed is still red. Normal finds no child,
      // as the check above refuses that name.
      for (const auto& part : chain) Apply(part.child(kStates[i].data()), setters);
    }
    // Nodes are handles into the document that Read holds, so they are of use only while it runs.
    _lookNodes[name] = node;
    _book.looks.Add(name, std::move(look));
  }

  std::shared_ptr<const Sprite> LoadSprite(const std::string& name) {
    // Looks and states that name the same picture share one sprite within a load.
    auto& sprite = _sprites[name];
    if (!sprite) sprite = Sprite::Load(_file.parent_path() / "pictures" / name);
    return sprite;
  }

  std::filesystem::path _file;
  std::string _bytes;
  Book _book;
  std::map<std::string, std::shared_ptr<const Sprite>> _sprites;
  std::map<std::string, pugi::xml_node, std::less<>> _lookNodes;
};

template <class T>
const T& Need(const T* found, const char* kind, std::string_view name) {
  if (found) return *found;
  throw std::runtime_error("There is no " + std::string(kind) + " \"" + std::string(name) + "\".");
}

}  // namespace

// Read has to return before the assignment begins, so an exception leaves the current book
// untouched.
void Looks::Load(const std::filesystem::path& file) { Current() = Reader(file).Read(); }

const Look* Looks::Find(std::string_view name) { return Current().looks.Find(name); }
const TextStyle* Looks::FindStyle(std::string_view name) { return Current().styles.Find(name); }
const TextMark* Looks::FindMark(std::string_view name) { return Current().marks.Find(name); }
const Material* Looks::FindMaterial(std::string_view name) { return Current().materials.Find(name); }

const Look& Looks::Get(std::string_view name) { return Need(Find(name), "look", name); }
const TextStyle& Looks::Style(std::string_view name) { return Need(FindStyle(name), "text style", name); }
const Material& Looks::GetMaterial(std::string_view name) { return Need(FindMaterial(name), "material", name); }

Color Looks::GetColor(std::string_view nameOrHex) {
  // Hex text is tried first, so it wins over a colour with the same name.
  if (const auto color = Color::Parse(nameOrHex)) return *color;
  return Need(Current().colors.Find(nameOrHex), "colour", nameOrHex);
}

std::vector<std::string> Looks::Names() {
  std::vector<std::string> names;
  // Goes through the list, not the map, which would give the names sorted.
  Current().looks.ForEach([&](const Look& look) { names.push_back(look.name); });
  return names;
}

std::vector<std::string> Looks::StyleNames() {
  std::vector<std::string> names;
  Current().styles.ForEach([&](const TextStyle& style) { names.push_back(style.name); });
  return names;
}

}  // namespace engine

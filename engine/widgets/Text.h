#pragma once

#include "engine/draw/TextLayout.h"
#include "engine/scene/Component.h"

namespace engine {

// Shows a text within its rectangle. `<style=name>` changes the style inside it, `<link=id>` marks a link. Where the
// template says `catchesTaps`, it takes the taps on its rectangle.
class Text final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnRectChanged() override;
  void OnLayout() override;
  void Draw(Painter& painter) override;
  bool CatchesTap(Vector2 point) const override;

  const std::string& GetText() const { return _text; }
  void SetText(std::string text);
  const TextStyle& Style() const;
  void SetStyle(const TextStyle& style);
  Color GetColor() const { return _color; }
  // Multiplies the colours of the text.
  void SetColor(Color color);

  // The id of the link under a point of the screen, or an empty text.
  std::string_view LinkAt(Vector2 point) const;
  // The lines as they stand in the rectangle.
  const TextLayout& Lines() const;

  // For translation: the id of the text, and the names of its arguments.
  const std::string& TextId() const { return _textId; }
  const std::vector<std::string>& ArgNames() const { return _argNames; }

 private:
  void Forget();

  std::string _text;
  const TextStyle* _style = nullptr;
  Color _color;
  TextLayout::Options _options;
  bool _fitWidth = false;
  bool _fitHeight = false;
  bool _catchesTaps = false;
  std::string _textId;
  std::vector<std::string> _argNames;
  mutable std::optional<TextLayout> _lines;

  static inline const ComponentClass<Text> registered;
};

}  // namespace engine

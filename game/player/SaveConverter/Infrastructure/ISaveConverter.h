#pragma once

#include <string_view>
#include <vector>

namespace game {

// The version of an application: two to four numbers. One that is left out counts as lower than any: 1.18 < 1.18.0.
class Version {
 public:
  // Throws std::invalid_argument where the text is no version.
  static Version Parse(std::string_view text);

  explicit Version(std::vector<int> numbers) : _numbers(std::move(numbers)) {}
  auto operator<=>(const Version&) const = default;
  std::string ToString() const;

 private:
  std::vector<int> _numbers;
};

// Brings what older versions of the game have stored into the form of one version.
class ISaveConverter {
 public:
  virtual ~ISaveConverter() = default;
  virtual game::Version Version() const = 0;
  virtual void Convert() = 0;
};

using SaveConverters = std::vector<std::shared_ptr<ISaveConverter>>;

}  // namespace game

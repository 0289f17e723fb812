#pragma once

#include <cstdint>
#include <string>

namespace game {

// A variant of a configuration with its content, in one of two forms.
struct BatchFileEntity {
  std::string config;
  int64_t v = 0;
  std::string variantName;
  std::string variantContent;       // JSON
  std::string variantContentBytes;  // the settings message, or the container of a collection

  bool operator==(const BatchFileEntity&) const = default;

  // The JSON form.
  template <class Fields>
  void Describe(Fields& fields) {
    fields("config", config)("v", v)("variantName", variantName)("variantContent", variantContent);
  }
};

}  // namespace game

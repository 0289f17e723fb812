#pragma once

#include <cstdio>
#include <exception>

namespace engine {

// Stands in until the log is there.
struct Log {
  static void Error(const char* text) { std::fprintf(stderr, "%s\n", text); }
  static void Exception(const std::exception& exception) { Error(exception.what()); }
};

}  // namespace engine

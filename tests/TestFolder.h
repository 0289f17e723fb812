#pragma once

#include <gtest/gtest.h>

#include <filesystem>

#include "engine/data/Files.h"

namespace engine {

// The path of a folder for one test: nothing is there at first, and nothing stays.
struct TestFolder : std::string {
  TestFolder() : std::string(testing::TempDir() + "phrasewalk-test" + std::to_string(getpid())) {
    Files::DeleteTree(*this);
  }
  ~TestFolder() { Files::DeleteTree(*this); }
  TestFolder(const TestFolder&) = delete;

  operator std::filesystem::path() const { return c_str(); }
};

}  // namespace engine

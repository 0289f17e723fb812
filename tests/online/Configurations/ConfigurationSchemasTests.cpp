#include <gtest/gtest.h>

#include "game/online/ProjectItems/Infrastructure/ConfigurationSchemas.h"

namespace game {
namespace {

TEST(ConfigurationSchemas, AWritersMistakeIsNamedWithItsPlace) {
  const ConfigurationSchema& offers = *FindConfigurationSchema("OffersCollection");
  try {
    ParseConfiguration(offers, R"([{"id": "a"}, {"id": "b", "levle": 3}, {"id": "c"}])");
    FAIL();
  } catch (const std::exception& e) {
    EXPECT_STREQ(e.what(), "(Items[1]) levle: Cannot find field.");
  }
}

}  // namespace
}  // namespace game

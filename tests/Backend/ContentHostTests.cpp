#include <gtest/gtest.h>

#include "Folders.h"
#include "backend/ContentHost.h"
#include "content/Messages.h"

namespace backend {
namespace {

template <class Collection>
Collection Parse(const content::BatchFileEntity& batch) {
  Collection collection;
  EXPECT_TRUE(collection.ParseFromString(batch.variantcontentbytes()));
  return collection;
}

TEST(ContentHostTest, ServesLevelsOfARangeWithTheirTexts) {
  const ContentHost host(kGeneratedContentFolder);
  const std::string file = "/configs/com.phrasewalk.game/prod/batched/default.dat.gz";
  const auto body = host.Answer(
      file, "GameplaySettings,GlobalJourneyLevelsCollection[5:8],LevelLocalizationENCollection,LanguageSettings");
  ASSERT_TRUE(body);
  content::BatchFileEntityContainer batches;
  ASSERT_TRUE(batches.ParseFromString(*body));
  ASSERT_EQ(batches.items_size(), 4);
  const auto levels = Parse<content::GlobalJourneyLevelsContainer>(batches.items(1));
  ASSERT_EQ(levels.items_size(), 3);
  EXPECT_EQ(levels.items(0).levelnumber(), 6);
  const auto texts = Parse<content::LevelLocalizationENContainer>(batches.items(2));
  ASSERT_EQ(texts.items_size(), 3);
  EXPECT_EQ(texts.items(0).id(), levels.items(0).leveliden());

  EXPECT_GT(host.Answer(file, "")->size(), body->size());
  EXPECT_FALSE(host.Answer("/configs/com.phrasewalk.game/prod/../../secret", ""));
  EXPECT_FALSE(host.Answer("/other", ""));
  EXPECT_TRUE(host.Answer("/dlc-prod/com.phrasewalk.game/manifest.json", ""));
}

}  // namespace
}  // namespace backend

#include <gtest/gtest.h>

#include "engine/core/Container.h"
#include "engine/data/Log.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "tests/Player.h"

namespace {

using namespace engine;

// Leaves pictures of the whole gallery, to be looked at.
class GalleryTests : public testing::TestWithParam<int> {};

TEST_P(GalleryTests, ShowsEverything) {
  const int height = GetParam();
  Player::Open({1080, static_cast<float>(height)});
  LogCapture log;
  Container container;
  const Ref<SceneObject> gallery = Assets::Load<Template>("Gallery")->Instantiate(container);
  Loop::Step();
  const Ref<ScrollView> scroll = gallery->GetAllBelow<ScrollView>().at(0);
  constexpr int kPictures = 4;
  for (int i = 0; i < kPictures; ++i) {
    scroll->SetPosition({0, 1 - i / (kPictures - 1.0f)});
    if (i == kPictures - 1) Player::Click("playEffects");
    Loop::RunFor(0.5);
    Player::Shoot("gallery-1080x" + std::to_string(height) + "-" + std::to_string(i + 1));
  }
  EXPECT_EQ(log.Lines(), std::vector<std::string>());
  Loop::Shutdown();
}

INSTANTIATE_TEST_SUITE_P(Phones, GalleryTests, testing::Values(1920, 2340));

}  // namespace

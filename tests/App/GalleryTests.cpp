#include <gtest/gtest.h>

#include "engine/core/Container.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/ScrollView.h"
#include "tests/Player.h"

namespace {

using namespace engine;

// Leaves pictures of the whole gallery, to be looked at.
class GalleryPictures : public testing::TestWithParam<int> {};

TEST_P(GalleryPictures, ShowsEverything) {
  const int height = GetParam();
  Player::Open({1080, static_cast<float>(height)});
  LogCapture log;
  Container container;
  const Ref<SceneObject> gallery = Assets::Load<Template>("Gallery")->Instantiate(container);
  Loop::Step();
  const Ref<ScrollView> scroll = gallery->GetAllBelow<ScrollView>().at(0);
  constexpr int kPictures = 5;
  for (int i = 0; i < kPictures; ++i) {
    scroll->SetPosition({0, 1 - i / (kPictures - 1.0f)});
    if (i == kPictures - 1) Player::Click("playEffects");
    Loop::RunFor(0.5);
    Player::Shoot("gallery-1080x" + std::to_string(height) + "-" + std::to_string(i + 1));
  }
  EXPECT_EQ(log.Lines(), std::vector<std::string>());
  Loop::Shutdown();
}

TEST(GalleryTests, KnowsEveryLook) {
  Player::Open();
  const std::string gallery = Files::Read(std::string(kContentFolder) + "/templates/Gallery.xml").value();
  std::vector<std::string> names = Looks::Names();
  for (const std::string& name : Looks::StyleNames()) names.push_back(name);
  for (const std::string& name : names) {
    EXPECT_NE(gallery.find("=\"" + name + "\""), std::string::npos) << name << " is missing in the gallery";
  }
}

INSTANTIATE_TEST_SUITE_P(Phones, GalleryPictures, testing::Values(1920, 2340));

}  // namespace

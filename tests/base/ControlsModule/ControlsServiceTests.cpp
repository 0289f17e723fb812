#include <gtest/gtest.h>

#include "engine/data/Files.h"
#include "game/base/ControlsModule/Feature/ControlsService.h"
#include "game/base/ControlsModule/Infrastructure/ControlAssets.h"
#include "tests/TestFolder.h"

namespace game {
namespace {

class ControlsServiceTest : public testing::Test {
 protected:
  ControlsServiceTest() { service.Initialize(); }

  const Control quote{"QuoteControl", {}};
  const Control panel{"Panel", {&quote, &quote}};
  const ControlsMode gameplay{"Gameplay", {{&panel, ControlState::Unlocked}}};
  const ControlsMode picture{"Picture", {{&quote, ControlState::Locked}}};
  ControlsService service;
  std::string heard;
  const Subscription subscription =
      service.Subscribe(quote, [this](ControlState state) { heard += state == ControlState::Locked ? "L" : "U"; });
};

TEST_F(ControlsServiceTest, ALockWinsOverEveryUnlock) {
  EXPECT_EQ(service.GetControlState(quote), ControlState::Locked);
  const ControlsHandle first = service.EnableMode(gameplay);
  const ControlsHandle lock = service.EnableMode(picture);
  const ControlsHandle second = service.EnableMode(gameplay);
  EXPECT_EQ(heard, "UL");
  lock->Dispose();
  first->Dispose();
  EXPECT_EQ(heard, "ULU");
  first->Dispose();  // only logs
  EXPECT_EQ(service.GetControlState(quote), ControlState::Unlocked);
}

TEST_F(ControlsServiceTest, ANewContextStartsLockedAndGivesTheOldOneBack) {
  const ControlsHandle mode = service.EnableMode(gameplay);
  {
    const ControlsHandle context = service.PushContext("Popup");
    EXPECT_EQ(service.ActiveContext().Name(), "Popup");
    EXPECT_EQ(heard, "UL");
    const ControlsHandle inner = service.EnableMode(gameplay);
    EXPECT_EQ(heard, "ULU");
    inner->Dispose();
  }
  EXPECT_EQ(heard, "ULULU");
}

TEST_F(ControlsServiceTest, ModesMayBeDescribedInTheContent) {
  const engine::TestFolder folder;
  engine::Assets::AddFolder(folder);
  const auto write = [&](const std::string& name, const char* json) {
    engine::Files::Write(folder + "/settings/Controls/" + name + ".json", json);
  };
  write("Key", "{}");
  write("Keyboard", R"({"children": ["Controls/Key"]})");
  write("Typing", R"({"controls": [{"control": "Controls/Keyboard", "state": 1}]})");
  write("Loop", R"({"children": ["Controls/Loop"]})");
  {
    const auto key = engine::Assets::Load<ControlSO>("Controls/Key");
    const auto typing = engine::Assets::Load<ControlsModeSO>("Controls/Typing");
    const ControlsHandle mode = service.EnableMode(*typing);
    EXPECT_EQ(service.GetControlState(*key), ControlState::Unlocked);
    EXPECT_EQ(key->name, "Key");
  }
  EXPECT_THROW(engine::Assets::Load<ControlSO>("Controls/Loop"), engine::ContentException);
  EXPECT_THROW(engine::Assets::Load<ControlsModeSO>("Controls/Missing"), engine::ContentException);
  engine::Assets::RemoveFolder(folder);
  engine::Assets::UnloadUnused();
}

}  // namespace
}  // namespace game

/*
 * Checks the characters on a real screen: how they are spawned, hop, land and show emotions, and
 * how the chosen character, frame and nickname are kept in the user profile. The fixture builds a
 * canvas with numbered places, and the tests spawn views into them through the controller.
 * Animations advance only while a test runs the loop, so each test decides at which moment it
 * looks or takes a picture.
 */
#include "game/player/MainCharacterModule/Infrastructure/ICharacterController.h"
#include "game/player/MainCharacterModule/Infrastructure/IFrameController.h"
#include "game/player/UserProfile/Infrastructure/CharacterInfo.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using engine::Player;

class Characters : public GameModules {
 protected:
  // Lays out eleven places in rows of four. Place6, for example, gets x = 6 % 4 * 240 - 360 = 120
  // and y = 500 - 6 / 4 * 400 = 100, since the division drops the remainder.
  Characters() {
    std::string places;
    for (int i = 0; i < 11; ++i)
      places += "<Rect name=\"Place" + std::to_string(i) + "\" anchor=\"center\" x=\"" +
                std::to_string(i % 4 * 240 - 360) + "\" y=\"" + std::to_string(500 - i / 4 * 400) + "\"/>";
    const std::string xml = "<Canvas name=\"Screen\"><Image look=\"paper\" fill=\"parent\"/>" + places + "</Canvas>";
    screen = engine::Template::Parse(xml, "test.xml")->Instantiate(project);
  }
  Ref<BaseCharacterView> Spawn(const std::string& id, int place) {
    return controller.SpawnCharacterByID(id, screen->Find("Place" + std::to_string(place)));
  }

  ICharacterController& controller = project.Resolve<ICharacterController>();
  Ref<SceneObject> screen;
};

TEST_F(Characters, AllElevenHopLandAndMourn) {
  std::vector<std::string> ids = project.Resolve<ICharacterDatabase>().GetExistingCharacterIDs();
  EXPECT_EQ(ids.size(), 10u);
  EXPECT_EQ(ids[0], "walker");
  // The database doesn't list the tutorial character among the existing ones, so it is added by
  // hand and makes the eleventh.
  ids.push_back(project.Resolve<ICharacterDatabase>().GetTutorialCharacterID());
  std::vector<Ref<BaseCharacterView>> all;
  std::vector<Subscription> subscriptions;
  int landed = 0;
  for (const std::string& id : ids) {
    // The number of views so far is the number of the next free place, so no two characters share
    // one.
    all.push_back(Spawn(id, static_cast<int>(all.size())));
    subscriptions.push_back(all.back()->JumpLanded.Subscribe([&] { ++landed; }));
  }
  Loop::RunFor(0.5);
  Player::Shoot("characters");

  std::vector<Task<>> hops;
  for (const auto& character : all) hops.push_back(character->PlayAnimationAsync(CharacterAnimationType::JumpIdle, {}));
  // A quarter of a second is still within the hop: the picture shows them in the air and nobody
  // has landed.
  Loop::RunFor(0.25);
  Player::Shoot("characters-hop");
  EXPECT_EQ(landed, 0);
  Loop::RunFor(2);
  EXPECT_EQ(landed, 11);
  for (const auto& hop : hops) EXPECT_TRUE(hop.IsFinished());
  for (const auto& character : all) character->PlayEmotion(CharacterEmotionType::Sadness, {}).Forget();
  Loop::RunFor(0.8);
  Player::Shoot("characters-mourn");
  EXPECT_EQ(lines.Lines().size(), 1u) << lines.Lines().back();
}

TEST_F(Characters, StandOnTheirNewStoneWhenTheyHaveLanded) {
  const auto walker = Spawn("walker", 0);
  const engine::Vector2 before = walker->GetRect().WorldPosition();
  const auto hop = walker->PlayAnimationAtTargetAsync(CharacterAnimationType::JumpSuccess, screen->Find("Place6"), {});
  // The call must not move the character at once; it has to travel from where it stood.
  EXPECT_EQ(walker->GetRect().WorldPosition(), before);
  float landedAt = 0;
  // The position is taken inside the event, since by the end of the run it has settled. At the
  // moment of landing up to 25 units from the anchor are allowed, at the end none.
  const auto landed = walker->JumpLanded.Subscribe([&] { landedAt = walker->GetRect().AnchoredPosition().Length(); });
  Loop::RunFor(2);
  EXPECT_TRUE(hop.IsFinished());
  EXPECT_NEAR(landedAt, 0, 25);
  EXPECT_EQ(walker->GetRect().AnchoredPosition(), engine::Vector2());
}

TEST_F(Characters, AnUnknownOneBecomesTheDefaultOne) {
  // The stored id is reported as it is, although no such character exists; only spawning and the
  // sprite lookup fall back to the walker.
  EXPECT_EQ(controller.CharacterID(), "default");
  EXPECT_TRUE(controller.SpawnCurrentCharacter(screen->Find("Place0")));
  EXPECT_EQ(controller.GetCharacterCurrentSpriteByID(), controller.GetCharacterSpriteByID("walker"));

  IFrameController& frames = project.Resolve<IFrameController>();
  EXPECT_EQ(frames.GetCurrentFrameSprite(), frames.GetFrameSpriteByID("wood"));
  EXPECT_EQ(frames.GetAllFrameIdsByType(FrameType::Exclusive).size(), 3u);
}

TEST_F(Characters, AreChosenForGood) {
  int changes = 0;
  const auto changed = controller.CharacterChanged.Subscribe([&] { ++changes; });
  controller.SetCurrentCharacterID("robot");
  controller.SetCurrentCharacterID("robot");
  controller.SetNickname("Mara");
  // Three setter calls give two notices; the repeated id has nothing new to tell.
  EXPECT_EQ(changes, 2);
  const CharacterInfo& info = project.Resolve<IUserProfile>().Get<CharacterInfo>();
  EXPECT_EQ(info.characterID + " " + info.nickname.value_or(""), "robot Mara");
}

}  // namespace
}  // namespace game

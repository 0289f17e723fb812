#include "game/base/Core/Infrastructure/CustomRandomizer.h"

namespace game {
namespace {

struct Player {
  std::string NickName;
  int coins = -1;
  double share = 5;
  std::shared_ptr<int> nothing = std::make_shared<int>(3);

  template <class Fields>
  void Describe(Fields& fields) {
    fields("NickName", NickName)("coins", coins)("share", share)("nothing", nothing);
  }
};

TEST(Randomizer, FillsTextsAndNumbers) {
  Player player;
  CustomRandomizer::Randomize(player);
  EXPECT_EQ(player.NickName, "fake-string-nickname");
  EXPECT_GE(player.coins, 0);
  EXPECT_EQ(player.share, 0);
  EXPECT_FALSE(player.nothing);
}

}  // namespace
}  // namespace game

/*
 * Checks the letter materials that the pattern service hands out, by position in a cyclic row and
 * as a random sample.
 */
#include "game/play/LetterColorizerModule/Infrastructure/IColorPatternService.h"
#include "tests/GameModules.h"

namespace game {
namespace {

using ColorPatterns = GameModules;

TEST_F(ColorPatterns, GoRoundInARowAndDifferInASample) {
  IColorPatternService& colors = project.Resolve<IColorPatternService>();
  const auto row = colors.GetPattern(ColorPatternType::Cyclic);
  EXPECT_EQ(row->GetMaterialForLetter(0, 9).name, "leaf");
  EXPECT_EQ(row->GetMaterialForLetter(5, 9).name, "sea");

  const auto sample = colors.GetRandomMaterials(4);
  // The set drops duplicates, so size 4 means four different materials.
  EXPECT_EQ(std::set(sample.begin(), sample.end()).size(), 4u);
  EXPECT_THROW(colors.GetRandomMaterials(5), std::logic_error);
}

}  // namespace
}  // namespace game

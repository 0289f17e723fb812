#include "content/Messages.h"
#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "engine/widgets/Text.h"
#include "game/duels/MultiplayerGameplay/Infrastructure/MultiplayerPopupOptions.h"
#include "game/play/Gameplay/Infrastructure/KeyboardLetterView.h"
#include "game/start/SplashModule/Feature/LocalizationProvider.h"
#include "tests/Calls.h"
#include "tests/duels/DuelRoom.h"

namespace game {
namespace {

using engine::Player;
using enum PassiveBoosterType;

// The screen of a duel, at which both sides sit already.
class Match : public ShippedDuels {
 protected:
  void SitDown(const std::vector<PassiveBoosterType>& ofPlayer, const std::vector<PassiveBoosterType>& ofOpponent,
               engine::Vector2 screen = {1080, 1920}) {
    engine::Screen::SetSize(screen);
    IL12& l12 = project.Resolve<IL12>();
    l12.SetLocalizationProvider(*texts);
    l12.TrySetLocalization("en");
    DuelSetup duels(project);
    sides = duels.MakeSides(DifficultyType::Easy, duels.BoostersOf(ofPlayer), duels.BoostersOf(ofOpponent));
    phrase = duels.MakeAnyPhrase();
    const MultiplayerGamePopupOptions options{phrase, sides, false};
    project.Resolve<INavigation>()
        .Navigate(NavigationRoutes::MultiplayerGameplayPopup, {{kMultiplayerGamePopupOptions, options}})
        .Forget();
  }

  // Taps the key of a letter.
  void Type(char16_t letter) {
    for (const auto& key : Player::Find("keyboardView").GetAllBelow<KeyboardLetterView>())
      if (key->Owner().GetAllBelow<engine::Text>().front()->GetText() ==
          engine::ToUtf8(std::u16string(1, engine::Culture::Get("en").ToUpper(letter))))
        return Player::Press(key->GetRect().WorldPosition());
    FAIL() << "no key";
  }
  char16_t Solution() const { return GetSelectedPhraseLetter(phrase->Level()->phrase).alphabetLetter->letter; }

  const std::shared_ptr<LocalizationProvider> texts = project.Create<LocalizationProvider>();
  std::shared_ptr<ISynchronizedGameSession> phrase;
  Sides<std::shared_ptr<IMultiplayerSession>> sides;
};

TEST_F(Match, Pictures) {
  SitDown({FirstTurn, DoubleHint}, {PlusPlayerTimeBig, MinusOpponentTimeSmall});
  Loop::RunFor(0.5);
  Player::Shoot("duel-turn");
  Loop::RunFor(1);
  Player::Shoot("duel");
  Type(Solution());
  Loop::RunFor(0.3);
  Player::Shoot("duel-points");
  Player::Click("playerBoosters/infoButton");
  Loop::RunFor(0.4);
  Player::Shoot("duel-boosters-bubble");
  Loop::RunFor(21);
  Player::Shoot("duel-low");
  for (int i = 0; i < 30; ++i) {
    Loop::RunFor(0.4);
    Player::Shoot("duel-opponent-" + std::to_string(i));
  }
  for (const std::string& line : lines.Lines()) std::puts(line.c_str());
}

}  // namespace
}  // namespace game

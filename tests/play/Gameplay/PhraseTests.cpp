/*
 * Drives the phrase panel and the hint banner of the gameplay screen through their presenters,
 * views and sessions, and checks cell looks, sounds, scrolling and input locks. A bed builds a
 * level from a marked string, in which an underscore hides the letter before it; Open hands the
 * session to the presenter and lets the first selection settle. A case then types, taps or moves
 * the carriage, runs Loop for a while and reads animator states or texts back from the canvas.
 * Animations go on while Loop runs, so the seconds given are part of what is checked.
 */
#include "game/base/GameCommon/Infrastructure/IScreenLockController.h"
#include "game/events/StoryEventModule/Infrastructure/ILevelCollectiblesService.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherImagesView.h"
#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"
#include "game/levels/LevelsModule/Infrastructure/ILevelService.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/play/Gameplay/Feature/Phrase/GameplayPhrasePartHintView.h"
#include "game/play/Gameplay/Feature/Phrase/PhrasePartHintView.h"
#include "game/play/Gameplay/Infrastructure/GameplayPanels.h"
#include "game/play/Gameplay/Infrastructure/GameplayPhraseView.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"
#include "tests/play/Gameplay/PanelTestBed.h"

namespace game {
namespace {

using engine::Player;

// Counts who keeps the player from tapping.
struct CountingLock final : IScreenLockController {
  void Initialize(IInputBlockable&) override {}
  // Requests are counted, not merged, so a block without its matching unblock leaves the count
  // above 0. Cases expect 1 while the selection jumps onto a freed letter and 0 when the panel is
  // at rest.
  void RequestBlockInput() override { ++blocks; }
  void RequestUnblockInput() override { --blocks; }
  int blocks = 0;
};

// The phrase of a level, alone on the screen.
struct Phrase : PanelTestBed {
  // The members below are built before this body runs, so view, presenter and lock exist when they
  // are joined here. The height decides how many lines fit: eight overflow 1920, while nine still
  // fit 2340.
  explicit Phrase(float height = 1920) : PanelTestBed(height) {
    SetSettings(R"({"tutorialCopyCipherHighlight": 1})");
    presenter->Initialize(view, lock);
  }
  // May be called again on the same bed to replace the level. The presenter needs the session
  // before a letter of it can be selected. The half second lets the opening animations settle, so
  // that a case can read states such as Selected at once.
  void Open(std::shared_ptr<LevelModel> level) {
    session = Play(std::move(level));
    presenter->SetGameSession(session);
    presenter->SelectLetter(session->Level()->phrase.carriageIndex, false);
    Loop::RunFor(0.5);
  }
  // Counts the letters in text order without the spaces: in "a_b_ b_c_b_" the second b is cell 2,
  // not 3.
  LetterPhraseBlockView& Cell(int letter) { return *canvas->GetAllBelow<LetterPhraseBlockView>().at(letter); }
  bool Is(int letter, engine::AnimationId state) {
    return Cell(letter).Owner().Get<engine::Animator>()->IsState(state);
  }
  // Whether the whole line can be seen.
  bool Shows(int line) {
    // The line is measured in the viewport's own coordinates, so the answer follows the current
    // scroll position. The margin of 1 at both ends keeps rounding from making a line that just
    // fits count as cut off.
    const engine::Rect& viewport = *canvas->GetAllBelow<engine::ScrollView>().at(0)->Viewport();
    const engine::Area area = view.PhraseLines().at(line)->BoundsIn(viewport);
    return area.min.y > viewport.Bounds().min.y - 1 && area.max.y < viewport.Bounds().max.y + 1;
  }
  // The letters as the player sees them, "_" for hidden ones.
  std::string Read() {
    std::string text;
    for (const auto& cell : canvas->GetAllBelow<LetterPhraseBlockView>()) {
      // Activity is asked for in the whole hierarchy, so an open letter in an inactive cell also
      // reads as "_".
      const auto letter = cell->Owner().Find("letterText");
      text += letter->ActiveInHierarchy() ? letter->Get<engine::Text>()->GetText() : "_";
    }
    return text;
  }
  // Starts each input without waiting for its end, then runs the loop. With few seconds the next
  // letter arrives while the animations of the last one are still going, which the cases about
  // fast typing depend on.
  void Type(std::u16string_view letters, double seconds) {
    for (const char16_t letter : letters) {
      session->ProcessInputAsync(letter, {}).Forget();
      Loop::RunFor(seconds);
    }
  }

  GameplayPhraseView& view = Show<GameplayPhraseView>("<Template key='Gameplay/Phrase'/>");
  std::shared_ptr<IGameplayPhrasePresenter> presenter = Make<IGameplayPhrasePresenter>();
  CountingLock lock;
  std::shared_ptr<IGameSession> session;
};

constexpr LockerSideState kBothSides = LockerSideState::Left | LockerSideState::Right;

// Every look of a cell, a kind in each line.
TEST(PhraseCells, EveryStateOfACell) {
  Phrase bed;
  // The four words give a row each: cells 0 to 6 are letter states, 7 to 13 blockers, 14 to 20
  // cipher types and 21 to 28 animations caught on their way.
  const auto level = bed.Build(u"p_l_a_n_e_t_s_ b_r_i_c_k_l_y_ f_l_o_w_i_n_g_ m_o_u_n_t_a_i_n_");
  auto& letters = level->phrase.letters;
  letters[1].state = PhraseLetterState::Opened;
  letters[2].state = PhraseLetterState::Completed;
  letters[3].state = PhraseLetterState::Blocked;

  PutBlocker<LockerPhraseBlockModel>(*level, 7, PhraseBlockType::SingleLocker, kBothSides, LockerSideState::None);
  PutBlocker<LockerPhraseBlockModel>(*level, 8, PhraseBlockType::DoubleLocker, kBothSides, LockerSideState::None);
  PutBlocker<LockerPhraseBlockModel>(*level, 9, PhraseBlockType::DoubleLocker, kBothSides, LockerSideState::Left);
  PutBlocker<LockerPhraseBlockModel>(*level, 10, PhraseBlockType::DoubleLocker, kBothSides, LockerSideState::Right);
  PutBlocker<CountdownPhraseBlockModel>(*level, 11, PhraseBlockType::Countdown, 3);
  PutBlocker<CountdownPhraseBlockModel>(*level, 12, PhraseBlockType::Countdown, 12);
  PutBlocker<ScratchPhraseBlockModel>(*level, 13, PhraseBlockType::Scratch, ScratchState::InProgress);
  // Comes after PutBlocker, so the letter is Hidden whatever state the blocker gave it.
  letters[13].state = PhraseLetterState::Hidden;

  // Casts 0 to 6 to the cipher types and pairs them with 10 to 16. The seven letters of "flowing"
  // all differ, so no assignment replaces the cipher that an earlier one gave.
  for (int type = 0; type < 7; ++type)
    letters[14 + type].alphabetLetter->cipher = CipherModel{10 + type, static_cast<CipherType>(type)};
  // Has to be set before Open, which selects the letter at this index.
  level->phrase.carriageIndex = 4;
  bed.Open(level);
  const auto cells = bed.canvas->GetAllBelow<LetterPhraseBlockView>();
  cells[5]->SetHighlightLetterState(PhraseLetterState::Hidden);
  cells[6]->SetHighlightLetterState(PhraseLetterState::Opened);
  Loop::RunFor(0.2);

  cells[21]->OpenAsync({}).Forget();
  cells[22]->ShowMistakeAsync({}).Forget();
  cells[23]->CompleteLetterStateAsync({}).Forget();
  cells[24]->DeselectAsync({}).Forget();
  cells[25]->UnblockAsync({}).Forget();
  // In the picture the five animations above are 0.07 seconds under way, while the three below
  // have only just begun.
  Loop::RunFor(0.07);
  cells[26]->FlipAsync(0, {}).Forget();
  cells[27]->FlipAsync(1, {}).Forget();
  cells[28]->GetDownAsync({}).Forget();
  Player::Shoot("phrase-states");
  EXPECT_EQ(bed.log.Errors(), std::vector<std::string>());
}

const std::tuple<const char*, std::u16string> kLongPhrases[] = {
    {"en", u"Plants never ask what time it is, and still they are on time."},
    {"uk", u"Борщ лікує все, крім бажання взяти добавку."},
    {"de", u"Wer Äpfel mag, übt Öfen & süße Grüße – täglich!"},
    {"tr", u"İyi çay, ılık ışık, güzel söz: gün budur."},
    {"fr", u"L'été, même l'âne rêve d'ombre où ça sent bon."},
};

// Long phrases in several languages, half solved.
class PhrasePictures : public testing::TestWithParam<int> {};

TEST_P(PhrasePictures, ReadWellInEveryLanguage) {
  for (const auto& [language, phrase] : kLongPhrases) {
    Phrase bed(static_cast<float>(GetParam()));
    bed.language = language;
    LevelLocalizationConfig config;
    config.quoteShort = phrase;
    // Takes three positions out of five: 0, 1, 2, then 5, 6, 7, leaving 3 and 4 readable. The
    // count runs over the whole text, spaces and punctuation included, so the words are cut at
    // different places.
    for (int i = 0; i < static_cast<int>(phrase.size()); ++i)
      if (i % 5 < 3) config.cipherIndices.push_back(i);
    bed.Open(bed.container.Resolve<ILevelService>().CreateLevel(1, "test", language, false, config, CipherType::Numbers,
                                                                LevelType::Basic, MechanicType::None));
    // Five languages at two heights give ten pictures, each with a name of its own.
    Player::Shoot(std::string("phrase-") + language + "-1080x" + std::to_string(GetParam()));
    EXPECT_EQ(bed.log.Errors(), std::vector<std::string>());
  }
}
INSTANTIATE_TEST_SUITE_P(Phones, PhrasePictures, testing::Values(1920, 2340));

TEST(PhraseTests, TypedLettersOpenAndTheSelectionMovesOn) {
  Phrase bed;
  bed.Open(bed.Build(u"a_b_ b_c_b_"));
  EXPECT_TRUE(bed.Is(0, "Selected"));
  bed.Type(u"a", 0.5);
  // Played returns what was played since it was last asked, so the call after the next letter
  // doesn't see these sounds again.
  EXPECT_EQ(bed.Played(), "positive haptic8 ");
  EXPECT_EQ(bed.Read(), "A____");
  EXPECT_TRUE(bed.Is(0, "Completed"));
  EXPECT_TRUE(bed.Is(1, "Selected"));
  // The hidden cells with the same code as the selected one are highlighted with it: b lies at 1,
  // 2 and 4.
  EXPECT_TRUE(bed.Is(2, "HiddenHighlight"));
  EXPECT_TRUE(bed.Is(4, "HiddenHighlight"));

  bed.Type(u"b", 0.5);
  EXPECT_EQ(bed.Played(), "");  // others of its kind are still hidden
  EXPECT_TRUE(bed.Is(1, "IdleHighlight"));
  EXPECT_TRUE(bed.Is(2, "Selected"));
  bed.Type(u"b", 0.5);
  // Selecting c takes the highlight from the b cells. Cell 1 is open but not completed, because
  // the b at 4 is still hidden, and 4 falls back to its plain hidden look.
  EXPECT_TRUE(bed.Is(3, "Selected"));
  EXPECT_TRUE(bed.Is(1, "IdleOpening"));
  EXPECT_TRUE(bed.Is(4, "IdleHidden"));
  bed.Type(u"cb", 0.5);
  EXPECT_EQ(bed.Read(), "ABBCB");
  EXPECT_EQ(bed.log.Errors(), std::vector<std::string>());
}

TEST(PhraseTests, ALessonSelectsAnotherLetterAlone) {
  Phrase bed;
  bed.Open(bed.Build(u"a_b_ b_c_b_"));
  // Goes to the presenter directly instead of moving the session's carriage, and passes true where
  // Open passes false. Cell 0 loses its selection although it is unsolved.
  bed.presenter->SelectLetter(1, true);
  Loop::RunFor(0.3);
  EXPECT_TRUE(bed.Is(0, "Hidden"));
  EXPECT_TRUE(bed.Is(2, "HiddenHighlight"));
  bed.presenter->SelectLetter(3, true);
  // Selecting the same letter twice must end as once does: c selected and both b cells without a
  // highlight.
  bed.presenter->SelectLetter(3, true);
  Loop::RunFor(0.3);
  EXPECT_TRUE(bed.Is(1, "Hidden"));
  EXPECT_TRUE(bed.Is(2, "IdleHidden"));
  EXPECT_TRUE(bed.Is(3, "Selected"));
}

TEST(PhraseTests, AFastTypistSeesTheSameInTheEnd) {
  Phrase bed;
  bed.Open(bed.Build(u"t_h_e_ m_a_p_ h_a_s_ t_e_a_"));
  // Ten letters come without a pause, so their animations overlap. There are twelve cells; the
  // last e and a stay hidden, and the selection ends on cell 10.
  bed.Type(u"themaphast", 0);
  Loop::RunFor(0.6);
  EXPECT_EQ(bed.Read(), "THEMAPHAST__");
  EXPECT_TRUE(bed.Is(10, "Selected"));
  EXPECT_TRUE(bed.Is(3, "Completed"));
  // Overlapping inputs must give back as many locks as they took.
  EXPECT_EQ(bed.lock.blocks, 0);
}

TEST(PhraseTests, AWrongLetterShowsForAMomentOnly) {
  Phrase bed;
  bed.Open(bed.Build(u"a_b_a_"));
  const auto& letters = bed.session->Level()->phrase.letters;
  // Cell 0 holds an a and gets the letter of cell 1 as the wrong one, so B stands there until the
  // cell returns to hidden and selected.
  bed.presenter->ShowIncorrectLetter(letters[0], *letters[1].alphabetLetter, {}).Forget();
  Loop::RunFor(0.2);
  EXPECT_EQ(bed.Read(), "B__");
  Loop::RunFor(1);
  EXPECT_EQ(bed.Read(), "___");
  EXPECT_TRUE(bed.Is(0, "Selected"));
  // Read follows without a loop step, so the texts must be in place when the call returns, before
  // an animation has had time to run.
  bed.presenter->CompletePhraseAsync({}).Forget();
  EXPECT_EQ(bed.Read(), "ABA");
}

TEST(PhraseTests, TheSolvedPhraseFlipsAndSettlesWithinASecond) {
  Phrase bed;
  bed.Open(bed.Build(u"see_ds_ ask ever so."));
  bed.Type(u"es", 0.5);
  std::vector<const PhraseLetterModel*> letters;
  // These point into the session's own letters, so the session has to outlive the animation.
  for (const PhraseLetterModel& letter : bed.session->Level()->phrase.letters) letters.push_back(&letter);
  // The task is kept so that its end can be checked. Cells start one after another: after 0.3
  // seconds 0 and 1 turn to different sides while 7, the k of "ask", still waits, and 0.8 seconds
  // later the whole row is done.
  const Task<> flip = bed.presenter->PlayFlipLettersAnimationAsync(letters, {});
  Loop::RunFor(0.3);
  EXPECT_TRUE(bed.Is(0, "FlipLeft"));
  EXPECT_TRUE(bed.Is(1, "FlipRight"));
  EXPECT_TRUE(bed.Is(7, "Completed"));  // its turn comes later
  Player::Shoot("phrase-flip");
  Loop::RunFor(0.8);
  EXPECT_TRUE(flip.IsFinished());
  EXPECT_TRUE(bed.Is(7, "GetDown"));
}

TEST(PhraseTests, OnlyHiddenLettersCanBeTapped) {
  Phrase bed;
  bed.Open(bed.Build(u"ab_a_"));
  // Presses the place that the presenter gives for the letter, so the tap arrives through the
  // pointer like a player's.
  const auto tap = [&bed](int letter) {
    Player::Press(bed.presenter->GetLetterPosition(bed.session->Level()->phrase.letters[letter]));
  };
  tap(2);  // nobody waits
  EXPECT_EQ(bed.Played(), "button haptic0 ");
  // The tap above isn't kept for a later wait. There is one wait at a time, so the second call
  // ends the first and stays open until a hidden letter is tapped; its result is that letter's
  // index.
  Task<int> first = bed.presenter->WaitForHiddenLetterSelected({});
  Task<int> second = bed.presenter->WaitForHiddenLetterSelected({});
  EXPECT_TRUE(first.IsFinished());  // cancelled by the second
  tap(0);
  EXPECT_EQ(bed.Played(), "");
  EXPECT_FALSE(second.IsFinished());
  tap(2);
  EXPECT_EQ(ResultOf(second), 2);
}

TEST(PhraseTests, ALongPhraseFollowsTheSelection) {
  Phrase bed;
  bed.Open(bed.Build(u"a_nanas bananas bananas bananas bananas ba_nanas bananas ba_nanas"));
  EXPECT_TRUE(bed.presenter->IsContentOverflowed());
  EXPECT_TRUE(bed.Shows(0));
  EXPECT_FALSE(bed.Shows(7));
  bed.session->DirectionalMoveCarriageAsync(ArrowDirection::Left, {}).Forget();
  Loop::RunFor(0.4);
  EXPECT_TRUE(bed.Shows(7));
  // The way back to the top has begun when a line that can still be seen is selected.
  bed.session->DirectionalMoveCarriageAsync(ArrowDirection::Right, {}).Forget();
  Loop::Step();
  bed.session->DirectionalMoveCarriageAsync(ArrowDirection::Right, {}).Forget();
  Loop::RunFor(0.6);
  EXPECT_TRUE(bed.Shows(5));

  // A short phrase on the same bed must not inherit the overflow or the scroll position of the
  // long one.
  bed.Open(bed.Build(u"a_b_"));
  EXPECT_FALSE(bed.presenter->IsContentOverflowed());
  EXPECT_TRUE(bed.Shows(0));
}

TEST(PhraseTests, SevenLinesStandCloserBeforeTheyScroll) {
  Phrase bed;
  // Seven lines still fit the height of 1920, where the eight of the case above overflow.
  bed.Open(bed.Build(u"ba_nanas ba_nanas ba_nanas ba_nanas ba_nanas ba_nanas b_a_n_a_nas"));
  Player::Shoot("phrase-seven-lines");
  EXPECT_FALSE(bed.presenter->IsContentOverflowed());
  const auto codeSize = [&bed] { return bed.Cell(0).Owner().Find("codeText")->GetRect().Size(); };
  const engine::Vector2 dense = codeSize();
  // "bananas" has seven letters and fills a line, so cell 7 stands right under cell 0.
  constexpr int kBelow = 7;  // in the second line
  EXPECT_GT(bed.Cell(0).GetRect().Size().y, 120) << "room for a letter and its code";
  // Corner 0 is the lower left and corner 1 the upper left, so the first cell may touch the one
  // under it but not overlap it.
  EXPECT_GE(bed.Cell(0).GetRect().WorldCorners()[0].y, bed.Cell(kBelow).GetRect().WorldCorners()[1].y);
  bed.Open(bed.Build(u"a_b_"));
  // The code isn't shrunk to make seven lines fit: codeText has the same size here, where the cell
  // has its full height of 148.
  EXPECT_EQ(codeSize(), dense);
  EXPECT_EQ(bed.Cell(0).GetRect().Size().y, 148);
}

TEST(PhraseTests, ASmallerWindowStillShowsTheSelectedLine) {
  Phrase bed(2340);
  bed.Open(bed.Build(u"a_nanas bananas bananas bananas bananas bananas bananas bananas ba_nanas"));
  // Nine lines fit into 2340 but not into 1920, so the changes of size below switch scrolling on
  // and off.
  EXPECT_FALSE(bed.presenter->IsContentOverflowed());
  engine::Screen::SetSize({1080, 1920});
  Loop::Step();
  EXPECT_TRUE(bed.Shows(0));
  EXPECT_FALSE(bed.Shows(8));
  engine::Screen::SetSize({1080, 2340});
  bed.session->DirectionalMoveCarriageAsync(ArrowDirection::Left, {}).Forget();
  Loop::RunFor(0.5);
  engine::Screen::SetSize({1080, 1920});
  Loop::Step();
  EXPECT_TRUE(bed.Shows(8));
}

TEST(PhraseTests, AScrollGoesOnEvenlyWhileThePlayerTypes) {
  Phrase bed;
  bed.Open(bed.Build(u"a_nanas bananas bananas bananas bananas bananas bananas bananas bananas b_a_n_a_n_a_s"));
  const engine::Rect& content = *bed.canvas->GetAllBelow<engine::ScrollView>().at(0)->Content();
  const float start = content.AnchoredPosition().y;
  std::vector<float> steps;
  for (int i = 0; i < 30; ++i) {
    const float before = content.AnchoredPosition().y;
    // Moves at steps 0, 6, 12, 18 and 24. The first wraps to the last line, whose seven letters
    // are all hidden, so the other four stay in that line and the scroll keeps its target.
    if (i % 6 == 0) bed.session->DirectionalMoveCarriageAsync(ArrowDirection::Left, {}).Forget();
    Loop::Step();
    steps.push_back(content.AnchoredPosition().y - before);
  }
  const float way = content.AnchoredPosition().y - start;
  EXPECT_GT(way, 100);
  // No step may cover a fifth of the way: for a way of 500, each must stay below 100. A scroll
  // that jumped at a key press would show up as one large step.
  EXPECT_LT(*std::max_element(steps.begin(), steps.end()), way / 5);
}

struct PhraseBlockers : testing::Test, Phrase {
  // Looks at the view on the cell, which stays until its closing animation is over, even when the
  // letter can already be typed.
  bool HasBlocker(int letter) { return static_cast<bool>(Cell(letter).BlockerView()); }
};

TEST_F(PhraseBlockers, LockersOpenAndLetTheirLettersGo) {
  const auto level = Build(u"a_b_c_d_e_f_g_");
  PutBlocker<LockerPhraseBlockModel>(*level, 1, PhraseBlockType::SingleLocker, kBothSides, LockerSideState::None);
  PutBlocker<LockerPhraseBlockModel>(*level, 4, PhraseBlockType::DoubleLocker, kBothSides, LockerSideState::None);
  Open(level);
  // One solved neighbour is enough for the single locker: a frees cell 1 although the c on its
  // other side is still hidden.
  Type(u"a", 0);
  Loop::Step();
  EXPECT_EQ(lock.blocks, 1);  // the selection jumps onto the freed letter
  Loop::RunFor(0.8);
  EXPECT_EQ(lock.blocks, 0);
  EXPECT_FALSE(HasBlocker(1));
  EXPECT_TRUE(Is(1, "Selected"));
  EXPECT_EQ(Played(), "unlock positive haptic8 ");

  // Solving d opens one side of the double locker at 4, which therefore stays. The selection
  // passes over it to f, and solving that opens the other side.
  Type(u"bcd", 0.6);
  EXPECT_TRUE(HasBlocker(4));
  EXPECT_TRUE(Is(4, "BlockerHidden"));
  Type(u"f", 1);
  EXPECT_FALSE(HasBlocker(4));
  EXPECT_TRUE(Is(4, "Unblock"));
  EXPECT_EQ(log.Errors(), std::vector<std::string>());
}

TEST_F(PhraseBlockers, AFreedLetterIsMarkedWhenItsCodeIsSelectedBeforeTheLockHasGone) {
  const auto level = Build(u"a_b_c_d_b_");
  PutBlocker<LockerPhraseBlockModel>(*level, 1, PhraseBlockType::SingleLocker, kBothSides, LockerSideState::None);
  Open(level);
  session->ChangeCarriageIndexAsync(2, {}).Forget();
  // Solving c frees cell 1, but after 0.12 seconds the lock is still on it. Typing d then selects
  // the other b at 4, and cell 1 must show that highlight once its lock has gone.
  Type(u"c", 0.12);
  EXPECT_TRUE(HasBlocker(1));
  Type(u"d", 0.5);
  EXPECT_TRUE(Is(4, "Selected"));
  EXPECT_TRUE(Is(1, "HiddenHighlight"));
}

TEST_F(PhraseBlockers, ALetterThatIsSolvedBeforeItsCounterHasGoneStaysSolved) {
  const auto level = Build(u"a_b_c_d_");
  PutBlocker<CountdownPhraseBlockModel>(*level, 2, PhraseBlockType::Countdown, 1);
  Open(level);
  Type(u"a", 0);
  EXPECT_TRUE(HasBlocker(2));
  // The a brought the counter to 0, so c is accepted while the counter's view is still closing.
  // The end of that animation must not turn the solved c back into a hidden letter.
  Type(u"bc", 0.05);
  Loop::RunFor(1);
  EXPECT_FALSE(HasBlocker(2));
  EXPECT_EQ(Read(), "ABC_");
  EXPECT_EQ(lock.blocks, 0);
}

TEST_F(PhraseBlockers, CountersCountDownHoweverFastOneTypes) {
  const auto level = Build(u"a_b_c_d_e_f_");
  PutBlocker<CountdownPhraseBlockModel>(*level, 5, PhraseBlockType::Countdown, 4);
  Open(level);
  const auto shown = [this] {
    // Call this only while the counter lies on cell 5, because the blocker view is used without a
    // check.
    return Cell(5).BlockerView()->Owner().Find("Dial/mainText")->Get<engine::Text>()->GetText();
  };
  EXPECT_EQ(shown(), "4");
  // Two letters in quick succession must both count: 4 becomes 2, and then c and d bring it to 0
  // and remove it.
  Type(u"ab", 0.03);
  Loop::RunFor(0.5);
  EXPECT_EQ(shown(), "2");
  Type(u"cd", 0.5);
  EXPECT_FALSE(HasBlocker(5));
  EXPECT_EQ(log.Errors(), std::vector<std::string>());
}

TEST_F(PhraseBlockers, AScreenThatClosesEndsItsAnimationsInSilence) {
  // The canvas is destroyed, so each moment needs a bed of its own. The typed a opens the locker
  // at 1 and takes the counter at 4 from 1 to 0, and the screen closes at different points of
  // these animations.
  for (const double seconds : {0.0, 0.05, 0.2, 0.3, 0.4}) {
    Phrase bed;
    const auto level = bed.Build(u"a_b_c_d_e_f_");
    PutBlocker<LockerPhraseBlockModel>(*level, 1, PhraseBlockType::SingleLocker, kBothSides, LockerSideState::None);
    PutBlocker<CountdownPhraseBlockModel>(*level, 4, PhraseBlockType::Countdown, 1);
    PutBlocker<LockerPhraseBlockModel>(*level, 3, PhraseBlockType::DoubleLocker, kBothSides, LockerSideState::Right);
    bed.Open(level);
    bed.Type(u"a", seconds);
    bed.canvas->Destroy();
    // Gives whatever is still waiting time to go on without its views.
    Loop::RunFor(1);
    EXPECT_EQ(bed.log.Errors(), std::vector<std::string>()) << seconds;
  }
}

TEST_F(PhraseBlockers, ScratchCardsHideTheCodeUntilItIsSolved) {
  LevelLocalizationConfig text;
  text.scratchesAmount = 1;
  // The cards come with the level, through scratchesAmount and the mechanic, and not from
  // PutBlocker.
  Open(Build(u"a_a_", text, MechanicType::Scratch));
  EXPECT_TRUE(HasBlocker(0));
  EXPECT_FALSE(Cell(0).Owner().Find("codeText")->ActiveSelf());
  Type(u"aa", 0.8);
  EXPECT_FALSE(HasBlocker(0));
  EXPECT_FALSE(HasBlocker(1));
}

// Only the picture's letters can be seen, and what lies on the others holds nothing up.
TEST_F(PhraseBlockers, ThePictureStageShowsItsPartAlone) {
  LevelLocalizationConfig text;
  // The range counts the spaces of the text, which cells leave out: characters 8 and 9 are h and
  // i, in cells 7 and 8.
  text.picture = PictureConfig{8, 9, "boat"};
  const auto level = Build(u"abcdefg h_i_ jklmno_p_q_", text, MechanicType::Pictures);
  ASSERT_TRUE(level->HasPicture());
  PutBlocker<CountdownPhraseBlockModel>(*level, 15, PhraseBlockType::Countdown, 1);
  session = Play(level, GameSessionType::Picture);
  presenter->SetGameSession(session);
  // Has to follow SetGameSession, which brings the whole phrase back, as its second call below
  // shows.
  presenter->SetPicture(*level->picture);
  Loop::Step();
  EXPECT_EQ(Read(), "_________________");
  EXPECT_TRUE(Cell(7).IsActive());
  EXPECT_TRUE(Cell(8).IsActive());
  EXPECT_FALSE(Cell(6).IsActive());
  EXPECT_FALSE(Cell(9).IsActive());
  Type(u"h", 0.5);
  // The counter of 1 lies on p, outside the picture. It still goes down with h and leaves its
  // letter hidden but free.
  EXPECT_EQ(level->phrase.letters[15].state, PhraseLetterState::Hidden);
  EXPECT_FALSE(HasBlocker(15));
  presenter->SetGameSession(session);
  Loop::Step();
  EXPECT_TRUE(Cell(9).IsActive());
}

TEST_F(PhraseBlockers, FramesMarkTheHintedPartThatIsSelected) {
  LevelLocalizationConfig text;
  // Ranges count the space and include their last character: 4 to 6 is "def", which is letters 3
  // to 5.
  text.hints = {{0, 2, "one"}, {4, 6, "two"}};
  Open(Build(u"a_b_c_ d_e_f_", text));
  const auto isSelected = [this](int frame) {
    return canvas->GetAllBelow<PhrasePartHintView>().at(frame)->Owner().Get<engine::Animator>()->IsState("Selected");
  };
  // Begins with 3 because Open has already selected 0, and ends on 0 so that abc can be typed
  // next.
  for (const int letter : {3, 0}) {
    session->ChangeCarriageIndexAsync(letter, {}).Forget();
    Loop::RunFor(0.5);
    EXPECT_EQ(isSelected(0), letter == 0);
    EXPECT_EQ(isSelected(1), letter == 3);
  }
  Type(u"abc", 0.1);
  Player::Shoot("phrase-hints-dissolving");
  Loop::RunFor(1);
  EXPECT_TRUE(isSelected(1));
  Player::Shoot("phrase-hints");
  session->ChangeCarriageIndexAsync(4, {}).Forget();
  // A move within the same part must leave its frame selected in the very next step.
  Loop::Step();
  EXPECT_TRUE(isSelected(1));
  EXPECT_EQ(log.Errors(), std::vector<std::string>());
}

struct Candies final : ILevelCollectiblesService, ILetterCollectibleFactory {
  bool CanShowCollectibles() const override { return true; }
  int ItemsOnLevel(LevelType) const override { return 3; }
  void Initialize() override {}
  Ref<LetterCollectibleItemView> Create(LevelType) override {
    return SceneObject::Create("candy")->Add<LetterCollectibleItemView>();
  }
};

TEST(PhraseTests, EventItemsLieOnHiddenLettersOnly) {
  Phrase bed;
  bed.Module().Bind<ILevelCollectiblesService, ILetterCollectibleFactory>().To<Candies>().AsSingle();
  // The first presenter was made before the binding, so a new one takes over the same view and
  // lock.
  bed.presenter = bed.Make<IGameplayPhrasePresenter>();
  bed.presenter->Initialize(bed.view, bed.lock);
  // Only b and e are hidden, in cells 1 and 4, so two items appear although ItemsOnLevel gives 3.
  bed.Open(bed.Build(u"ab_cde_fgh"));
  for (int letter = 0; letter < 8; ++letter)
    EXPECT_EQ(static_cast<bool>(bed.Cell(letter).CollectibleItemView()), letter == 1 || letter == 4) << letter;
}

// Parts that other screens use too.
TEST(PhraseTests, ASecondPlaceCanScrollAndSampleSignsShow) {
  Phrase bed;
  bed.Open(bed.Build(u"a_nanas bananas bananas bananas bananas bananas bananas bananas"));
  // The content is 99 high in a view of 10, so there is something to scroll. The large image
  // catches the drag and passes it on to that view.
  const auto handle = engine::Template::Parse(R"(
      <Canvas>
        <ScrollView name="scrollRect" size="10 10"><Rect name="viewport" fill="parent"><Rect name="content" size="10 99"/>
        </Rect></ScrollView>
        <Image size="400 400" y="-500" catchesTaps="true"><TransmitScrollToSecondView scrollRect="scrollRect"/></Image>
        <CipherImagesView>
          <cipherImageGroups images="One, Too"/><cipherImageGroups images="Two"/>
          <Image name="One"/><Image name="Too"/><Image name="Two"/>
        </CipherImagesView>
      </Canvas>)",
                                              "test.xml")
                          ->Instantiate(bed.container);
  const auto content = handle->Find("scrollRect/viewport/content");
  Loop::Step();
  const float before = content->GetRect().AnchoredPosition().y;
  Player::Drag({540, 400}, {540, 420});
  EXPECT_GT(content->GetRect().AnchoredPosition().y, before);

  const auto signs = handle->GetAllBelow<CipherImagesView>().at(0);
  const auto samples = bed.container.Resolve<ICipherImageProvider>().GetSampleCipherImage(CipherType::ShapeColor, 2);
  // Groups are counted, not images: One and Too share the first sample, and Two shows the second.
  ASSERT_EQ(signs->ImagesCount(), 2);
  signs->SetImages(samples);
  const auto shown = [&signs](const char* image) {
    return signs->Owner().Find(image)->Get<engine::Image>()->GetSprite().Share();
  };
  EXPECT_EQ(shown("One"), samples[0]);
  EXPECT_EQ(shown("Too"), samples[0]);
  EXPECT_EQ(shown("Two"), samples[1]);
}

TEST(PhraseTests, TheBannerShowsTheHintToTheSelectedPart) {
  PanelTestBed bed;
  const auto presenter = bed.Make<IGameplayPhrasePartHintPresenter>();
  auto& banner = bed.Show<GameplayPhrasePartHintView>(
      "<GameplayPhrasePartHintView><Animator controller='toggle'/><Text "
      "name='hintText'/></GameplayPhrasePartHintView>");
  presenter->Initialize(banner);
  // What it says, and how many hints were counted as seen.
  const auto shown = [&](const std::shared_ptr<IGameSession>& session) {
    const bool isShown = banner.Owner().Get<engine::Animator>()->IsState("Show");
    return (isShown ? banner.Owner().Find("hintText")->Get<engine::Text>()->GetText() : "nothing") + " " +
           std::to_string(session->Level()->stats.definitionShown);
  };

  LevelLocalizationConfig text;
  // In "abc de f" the ranges cover b and c, then d and e, which are letters 1 to 4. The f at 5 has
  // no hint.
  text.hints = {{1, 2, "one"}, {4, 5, "two"}};
  const auto session = bed.Play(bed.Build(u"ab_c_ d_e_ f_", text));
  presenter->SetGameSession(session);
  EXPECT_EQ(shown(session), "one 1");
  session->DirectionalMoveCarriageAsync(ArrowDirection::Right, {}).Forget();
  EXPECT_EQ(shown(session), "one 1");
  session->ProcessInputAsync(u'x', {}).Forget();  // it hides for the mistake and comes back
  EXPECT_EQ(shown(session), "one 1");
  session->DirectionalMoveCarriageAsync(ArrowDirection::Right, {}).Forget();
  // A hint counts when the selection enters its part, not for each letter in it, so moving from b
  // to c left the count at 1. Coming back from f counts part two again, which gives 3.
  EXPECT_EQ(shown(session), "two 2");
  session->ChangeCarriageIndexAsync(5, {}).Forget();
  EXPECT_EQ(shown(session), "nothing 2");
  session->ChangeCarriageIndexAsync(3, {}).Forget();
  EXPECT_EQ(shown(session), "two 3");
  const auto restarted = bed.Play(bed.Build(u"a_b"));
  presenter->SetGameSession(restarted);
  EXPECT_EQ(shown(restarted), "nothing 0");
}

}  // namespace
}  // namespace game

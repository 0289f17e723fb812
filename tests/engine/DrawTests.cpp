/*
 * Checks text layout, fonts, the loading of looks, the painter and sprites, partly with the real
 * content folder and partly with small inputs made on the spot. The looks are loaded once for the
 * suite and shared by its tests, so the test of failing loads relies on the earlier looks staying
 * in place. Painter tests follow one cycle of Begin, drawing and Finish, where Finish returns the
 * areas that differ from the picture before. Sprites answer at once, if need be with coarser
 * pixels, and catch up later; the last tests pin down when that happens and when memory is given
 * back.
 */
#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

#include "Folders.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/draw/Font.h"
#include "engine/draw/Painter.h"

namespace engine {
namespace {

const std::filesystem::path kContent = kContentFolder;

class DrawTests : public testing::Test {
 protected:
  static void SetUpTestSuite() { Looks::Load(kContent / "looks.xml"); }

  // Set anew for each test, after SetUpTestSuite has loaded the looks it refers to.
  const TextStyle& style = Looks::Style("quote");
};

// Wrapping comes first, and letters shrink only when that isn't enough. The long sentence still
// needs three lines and is too high for 200, so it shrinks; the single long word has no place to
// break and shrinks to fit the width of 500.
TEST_F(DrawTests, TextsWrapAndShrinkIntoTheirBox) {
  const struct {
    const char* text;
    Vector2 box;
    int lines;
    bool shrinks;
  } cases[] = {
      {"", {600, 400}, 1, false},
      {"A seed asks time", {900, 400}, 1, false},
      {"A seed asks time", {400, 400}, 2, false},
      {"A seed\nasks time", {900, 400}, 2, false},
      {"A seed asks time before it gives shade", {400, 200}, 3, true},
      {"Donaudampfschifffahrt", {500, 400}, 1, true},
  };
  for (const auto& [text, box, lines, shrinks] : cases) {
    SCOPED_TRACE(text);
    const TextLayout layout(text, style, box);
    EXPECT_EQ(layout.LineCount(), lines);
    EXPECT_LE(layout.Size().x, box.x);
    // The height may exceed the box by up to half a line before the text counts as too large.
    EXPECT_LE(layout.Size().y, box.y + style.size * style.lineHeight / 2);
    for (const auto& run : layout.GetContent()->runs) EXPECT_EQ(run.size < style.size, shrinks);
  }
}

TEST_F(DrawTests, MarksAreNoText) {
  const TextStyle& small = Looks::Style("small");
  const TextLayout plain("2/3 rules", small, {600, 100});
  const TextLayout marked("<style=af>2</style>/3 <link=\"https://a.b/c\">rules</link>", small, {600, 100});
  EXPECT_NEAR(marked.Size().x, plain.Size().x, 4);
  // The marks leave three pieces, "2", "/3 " and "rules", yet only two runs are expected: a link
  // alone starts no new run.
  ASSERT_EQ(marked.GetContent()->runs.size(), 2u);
  EXPECT_EQ(marked.GetContent()->runs[0].color, Looks::GetColor("ink"));
  // Letters are counted without the marks: in "2/3 rules" letter 6 is the "l" inside the link and
  // letter 1 is the slash outside it. The small offset moves the point from the letter's corner
  // into the letter.
  EXPECT_EQ(marked.LinkAt(marked.LetterAt(6) + Vector2{2, 2}), "https://a.b/c");
  EXPECT_EQ(marked.LinkAt(marked.LetterAt(1) + Vector2{2, 2}), "");

  // A "<" that begins no mark is ordinary text, so all eight characters, spaces included, must
  // remain.
  const TextLayout other("a < b <3", small, {600, 100});
  EXPECT_EQ(other.GetContent()->runs[0].letters.size(), 8u);
}

TEST_F(DrawTests, FallbacksShowWhatAFontLacks) {
  // The char32_t literal gives one element for each letter, whatever its length in UTF-8. Wrapping
  // it in a string drops the closing zero, which a loop over the bare literal would also visit.
  for (const char32_t letter : std::u32string(U"AğİşıЇґєЩß€Ω★")) {
    EXPECT_TRUE(style.font->HasGlyph(letter)) << static_cast<uint32_t>(letter);
  }
  EXPECT_FALSE(style.font->HasGlyph(0x4E00));
}

// Draws a card with things that move, fade and turn with `time`.
void DrawCard(Painter& painter, float time) {
  painter.Begin(500, 700, Looks::GetColor("paper"));
  painter.Draw(Looks::Get("card"), LookState::Normal, {{40, 40}, {460, 460}});
  // The move changes with any step in time, the turn only with whole seconds: at 0.5 the button is
  // 30 lower and not turned, at 1.5 it is 90 lower and turned by 30.
  painter.SetTransform(Transform::Move({250, 250 + time * 60}) * Transform::Turn(std::floor(time) * 30));
  painter.Draw(Looks::Get("play"), LookState::Normal, {{-90, -40}, {90, 40}});
  painter.Draw(TextLayout("Play", Looks::Style("button-small"), {180, 80}), {-90, -40});
  // Transform, opacity and clip hold until they are changed, so each is put back before the next
  // thing that must not have it.
  painter.SetTransform({});
  painter.SetOpacity(1 - time / 4);
  // The clip ends at x = 120 and the disc reaches from 60 to 160, so its right part is cut off.
  painter.PushClip({{0, 500}, {120, 650}});
  painter.Draw(Looks::Get("round-sea"), LookState::Normal, {{60, 540}, {160, 640}});
  painter.PopClip();
  painter.SetOpacity(1);
  if (time > 1) painter.Draw(Looks::Get("dim"), LookState::Normal, {{0, 0}, {500, 700}});
  if (time > 2) painter.Draw(Looks::Get("primary"), LookState::Pressed, {{20, 20}, {480, 680}});
}

TEST_F(DrawTests, RedrawingTheChangesGivesTheWholePicture) {
  Painter painter;
  for (const float time : {0.0f, 0.5f, 1.5f, 2.5f, 1.0f}) {
    SCOPED_TRACE(time);
    DrawCard(painter, time);
    EXPECT_FALSE(painter.Finish().empty());
    Painter fresh;
    DrawCard(fresh, time);
    fresh.Finish();
    // Compared inside EXPECT_TRUE, so that a mismatch doesn't print 350,000 pixels.
    EXPECT_TRUE(painter.Picture().data == fresh.Picture().data);

    // The same card a second time changes nothing, so Finish has no area to report.
    DrawCard(painter, time);
    EXPECT_TRUE(painter.Finish().empty());
  }
}

TEST_F(DrawTests, ASmallChangeRedrawsASmallPart) {
  Painter painter;
  const auto draw = [&](LookState state) {
    painter.Begin(1080, 1920, Looks::GetColor("paper"));
    painter.Draw(Looks::Get("tray"), LookState::Normal, {{0, 0}, {1080, 520}});
    painter.Draw(Looks::Get("key"), state, {{500, 200}, {590, 330}});
    float pixels = 0;
    // Areas are added up one by one, so any overlap between them would count twice.
    for (const Area& area : painter.Finish()) pixels += area.Size().x * area.Size().y;
    return pixels;
  };
  // The first picture has nothing before it and is drawn whole. After that only the key changes
  // its state, 90 by 130 or 11,700 pixels, which leaves ample room below the limit of 90,000 for
  // edges and shadows.
  EXPECT_EQ(draw(LookState::Normal), 1080 * 1920);
  EXPECT_LT(draw(LookState::On), 300 * 300);
}

TEST_F(DrawTests, BrokenLooksSayWhereAndWhy) {
  const std::string file = testing::TempDir() + "looks.xml";
  // Each reason starts with the line of the fault, counted from 1, and is looked for right behind
  // the file name. The last case checks the line alone and leaves the wording open.
  const std::pair<const char*, const char*> cases[] = {
      {"<Looks>\n<Color name='a' value='#12345'/></Looks>", ":2: there is no colour \"#12345\""},
      {"<Looks>\n\n<Look name='a' fil='#123456'/></Looks>", ":3: unknown attribute \"fil\""},
      {"<Looks>\n<Look name='a' radius='wide'/></Looks>", ":2: \"wide\" is not a number"},
      {"<Looks>\n<Look name='a' like='b'/></Looks>", ":2: there is no look \"b\""},
      {"<Looks>\n<Font name='a' file='/no/such.ttf'/></Looks>", ":2: /no/such.ttf: can't be read"},
      {"<Looks>\n<Look name='a'>\n</Looks>", ":3: "},
  };
  for (const auto& [text, reason] : cases) {
    Files::Write(file, text);
    try {
      Looks::Load(file);
      ADD_FAILURE() << text;
    } catch (const std::exception& exception) {
      EXPECT_NE(std::string(exception.what()).find(file + reason), std::string::npos) << exception.what();
    }
  }
  // The failed loads above must not have thrown away the looks that the suite loaded at its start.
  EXPECT_TRUE(Looks::Find("card"));
}

TEST_F(DrawTests, ABrokenPictureIsLoggedOnceAndShowsNothing) {
  const std::string file = testing::TempDir() + "broken.svg";
  Files::Write(file, "<svg width='10' height='10'>\n<g></svg>");
  LogCapture log;
  const auto sprite = Sprite::Load(file);
  const auto missing = Sprite::Load("/no/such.png");
  Painter painter;
  painter.Begin(64, 64, Color());
  // Each picture is drawn twice, yet two log lines are expected in all: one for each picture, not
  // one for each attempt.
  for (int i = 0; i < 2; ++i) {
    painter.Draw(*sprite, {{0, 0}, {32, 32}});
    painter.Draw(*missing, {{0, 0}, {32, 32}});
  }
  painter.Finish();
  EXPECT_EQ(log.Lines().size(), 2u);
  EXPECT_TRUE(log.Has(file + ": line 2: "));
  EXPECT_TRUE(log.Has("/no/such.png"));
}

TEST_F(DrawTests, AllPicturesCanBeShown) {
  LogCapture log;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(kContent / "pictures")) {
    if (entry.is_directory()) continue;
    SCOPED_TRACE(entry.path());
    // The sprite is gone at the end of this statement; the returned pointer keeps the pixels alive
    // for the checks below.
    const auto pixels = Sprite::Load(entry.path())->At(64, 64);
    ASSERT_TRUE(pixels);
    EXPECT_TRUE(std::any_of(pixels->data.begin(), pixels->data.end(), [](uint32_t pixel) { return pixel != 0; }));
    const std::string bytes = Files::Read(entry.path()).value();
    // Searched for in the source, because a picture that has lost one of these elements could
    // still show enough pixels to pass the check above.
    for (const char* unknown : {"<text", "<use", "<image", "<style", "<filter", "<mask", "<clipPath"}) {
      EXPECT_EQ(bytes.find(unknown), std::string::npos) << unknown;
    }
  }
  // Comparing with an empty list, rather than checking the size, prints the unexpected lines on
  // failure.
  EXPECT_EQ(log.Lines(), std::vector<std::string>());
}

TEST_F(DrawTests, AGrowingPictureLooksAsItWillAtRest) {
  const auto sprite = Sprite::FromBytes(
      "shade",
      "<svg width='10' height='10'><linearGradient id='a' x1='0' y1='0' x2='1' y2='1'><stop offset='0'/>"
      "<stop offset='1' stop-color='#fff'/></linearGradient><rect width='10' height='10' fill='url(#a)'/></svg>");
  constexpr int kSide = 120;
  Painter painter;
  const auto draw = [&](const Transform& transform) {
    painter.Begin(kSide, kSide, Color());
    painter.SetTransform(transform);
    painter.Draw(*sprite, {{0, 0}, {kSide, kSide}});
    painter.Finish();
    return painter.Picture().data;
  };
  // Leaves pixels for a side of 100 in the sprite. The first drawing at 120 makes do with them
  // stretched and asks for another frame; the second has pixels of the right size and asks for no
  // more.
  sprite->At(100, 100);
  const auto growing = draw({});
  EXPECT_TRUE(painter.WantsAnotherFrame());
  const auto still = draw({});
  EXPECT_FALSE(painter.WantsAnotherFrame());
  // Scaling by -1 takes x to -x and the move brings it back to 120 - x, so the pixel in column x
  // lands in column 119 - x, where the loop looks for it.
  const auto mirrored = draw(Transform::Move({kSide, 0}) * Transform::Scale({-1, 1}));
  const auto blue = [](uint32_t pixel) { return static_cast<int>(pixel & 0xFF); };
  for (int y = 1; y < kSide - 1; ++y)
    for (int x = 1; x < kSide - 1; ++x) {
      const int expected = blue(still[y * kSide + x]);
      // Stretched pixels may differ by 6 steps of 255, mirrored ones by rounding only. The
      // outermost pixels are left out, as edges blend with the empty background.
      ASSERT_NEAR(blue(growing[y * kSide + x]), expected, 6) << x << " " << y;
      ASSERT_NEAR(blue(mirrored[y * kSide + kSide - 1 - x]), expected, 1) << x << " " << y;
    }
}

std::shared_ptr<const Sprite> MakeSquare(const std::string& color) {
  return Sprite::FromBytes("square",
                           "<svg width='10' height='10'><rect width='10' height='10' fill='" + color + "'/></svg>");
}

TEST(SpriteTests, NoFrameWaitsForALargePicture) {
  const auto square = MakeSquare("#f00");
  // The first request can't wait for the full size, so it gets less than half of it, though
  // already in the right colour.
  const auto coarse = square->At(600, 400);
  EXPECT_LT(coarse->width, 300);
  EXPECT_EQ(coarse->data[coarse->data.size() / 2], 0xFFFF0000);
  Loop::Step();  // waits for the workers
  EXPECT_EQ(square->At(600, 400)->width, 600);
  EXPECT_EQ(square->At(610, 410)->width, 600) << "while it grows, the picture at hand will do";
}

TEST(SpriteTests, LargePicturesThatAreNoLongerDrawnGiveTheirMemoryBack) {
  const auto seen = MakeSquare("red"), gone = MakeSquare("blue");
  seen->At(600, 600), gone->At(600, 600);
  Loop::Step();
  // Weak pointers watch the pixels without keeping them alive; the pointers returned by At end
  // with this statement.
  const std::weak_ptr<const Pixels> seenPixels = seen->At(600, 600), gonePixels = gone->At(600, 600);
  // A picture survives the call if it was asked for since the one before. Both were, so both stay;
  // then only "seen" is asked for again and "gone" loses its pixels, though it can still be drawn
  // anew afterwards.
  Sprite::ForgetUnseen();
  EXPECT_FALSE(gonePixels.expired()) << "it may still be on the screen";
  seen->At(600, 600);
  Sprite::ForgetUnseen();
  EXPECT_TRUE(gonePixels.expired());
  EXPECT_FALSE(seenPixels.expired());
  EXPECT_TRUE(gone->At(600, 600));
}

}  // namespace
}  // namespace engine

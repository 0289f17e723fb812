/*
 * Runs the real window loop on SDL's dummy video driver, which needs no display. The tests queue
 * SDL events first and then call Run, which works through them and returns once the game is told
 * to quit. The driver is chosen through the environment, so it has to be set before a Window is
 * made.
 */
#include <SDL.h>
#include <gtest/gtest.h>

#include "engine/core/Container.h"
#include "engine/draw/Window.h"
#include "engine/templates/Template.h"
#include "engine/widgets/Button.h"
#include "tests/Player.h"

namespace engine {
namespace {

void PushMouse(uint32_t type, int x, int y) {
  SDL_Event event{};
  event.type = type;
  event.button.button = SDL_BUTTON_LEFT;
  event.button.x = x;
  event.button.y = y;
  SDL_PushEvent(&event);
}

TEST(WindowTests, ClicksArriveAndClosingEndsTheGame) {
  SDL_setenv("SDL_VIDEODRIVER", "dummy", 1);
  Player::Open();
  Window window("Test");
  Container container;
  const auto screen =
      Template::Parse("<Canvas><Button look='primary' anchor='bottom left' size='540 400'/></Canvas>", "test.xml");
  const Ref<Button> button = screen->Instantiate(container)->GetAllBelow<Button>().at(0);

  // SDL numbers its windows from 1, so this is the one opened above.
  SDL_Window* const shown = SDL_GetWindowFromID(1);
  ASSERT_TRUE(shown);
  int width = 0, height = 0;
  SDL_GetWindowSize(shown, &width, &height);
  EXPECT_EQ(width * 16, height * 9);
  EXPECT_EQ(Screen::Size(), (Vector2{static_cast<float>(width), static_cast<float>(height)}));

  int clicks = 0;
  // Nothing else in the test asks for the end, so Run returns because the click arrived.
  const Subscription subscription = button->Clicked.Subscribe([&] {
    ++clicks;
    SDL_SetWindowSize(shown, 300, 600);
    SDL_Event quit{};
    quit.type = SDL_QUIT;
    SDL_PushEvent(&quit);
  });
  // SDL counts y from the top and the button sits at the bottom left, so the first click misses
  // and the second hits.
  for (const int y : {10, height - 10}) {
    PushMouse(SDL_MOUSEBUTTONDOWN, 10, y);
    PushMouse(SDL_MOUSEBUTTONUP, 10, y);
  }
  window.Run();
  EXPECT_EQ(clicks, 1);
  EXPECT_EQ(Screen::Size(), (Vector2{300, 600}));
  Loop::Shutdown();
}

TEST(WindowTests, OnlyAMinimisedWindowPausesTheGame) {
  struct Witness final : Component {
    void OnPause(bool isPaused) override { journal += isPaused ? "pause " : "resume "; }
    void OnUpdate() override {
      // Ends Run by itself after three frames.
      if (++frames == 3) Loop::Quit();
    }
    std::string journal;
    int frames = 0;
  };
  SDL_setenv("SDL_VIDEODRIVER", "dummy", 1);
  Player::Open();
  Window window("Test");
  const Ref<Witness> witness = SceneObject::Create("Witness")->Add<Witness>();
  // The first restore follows a maximise, with no pause to end, so it must stay silent.
  for (const auto happened :
       {SDL_WINDOWEVENT_MAXIMIZED, SDL_WINDOWEVENT_RESTORED, SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_RESTORED}) {
    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    event.window.event = happened;
    SDL_PushEvent(&event);
  }
  window.Run();
  EXPECT_EQ(witness->journal, "pause resume ");
  Loop::Shutdown();
}

TEST(WindowTests, WithoutADisplayItSaysSo) {
  SDL_setenv("SDL_VIDEODRIVER", "nothing", 1);
  Player::Open();
  EXPECT_THROW(Window("Test"), std::runtime_error);
  // The environment belongs to the whole process, so the bad name would reach later tests.
  SDL_setenv("SDL_VIDEODRIVER", "dummy", 1);
}

}  // namespace
}  // namespace engine

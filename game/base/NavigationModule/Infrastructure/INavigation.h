#pragma once

#include <any>
#include <optional>

#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "game/base/NavigationModule/Infrastructure/NavigationOptions.h"
#include "game/base/NavigationModule/Infrastructure/Route.h"

namespace game {

class INavigation;

// The logic behind a route: opened once by the navigator, and closed by itself or at the navigator's wish.
class INavigationRoutePresenter {
 public:
  virtual ~INavigationRoutePresenter() = default;
  // Ends when the screen is ready, not when it closes.
  virtual Task<> Open(Route route, RouteParameters parameters, PopupLayer popupLayer, INavigation& navigation,
                      CancellationToken token) = 0;
  virtual void Close() = 0;
  // From the first call of Close on.
  virtual bool IsClosing() const = 0;
};

// Opens and closes all screens. What fails on the way is logged, and its caller hears only that the screen isn't there.
class INavigation {
 public:
  virtual ~INavigation() = default;

  // Raised when a screen has opened, and when it has closed.
  virtual Event<const Route&>& OnOpenWindowHandler() = 0;
  virtual Event<const Route&>& OnCloseWindowHandler() = 0;
  // The path of the screen below the newest; empty when there is none.
  virtual std::string GetPreviousWindow() const = 0;
  virtual std::optional<Route> GetCurrentWindow() const = 0;
  // Whether the player is in the lobby, and nothing lies over it.
  virtual bool IsLobbyInSight() const = 0;
  // The same, but nobody has taken it either, and no finger is down, which may be about to open something.
  bool IsLobbyFree() const;
  // Ends when that is so. Whoever opens something in the lobby by itself awaits this as the last step before.
  Task<> UntilLobbyIsFree(CancellationToken token = {});
  // What opens in several steps takes the lobby for as long as it keeps this.
  [[nodiscard]] std::shared_ptr<const void> TakeLobby();
  // Whether a screen of this route is there, also while it opens or hides: another one would be refused.
  virtual bool IsOpen(const Route& route) const = 0;
  // Ends when there is none: whoever goes on from here can open one at once.
  Task<> WaitUntilFree(Route route, CancellationToken token = {});

  // Opens a screen and ends when it has opened, with whether it is there. A route that is open already is refused; one
  // that is about to close is opened anew once it has closed.
  virtual Task<bool> Navigate(Route route, NavigationOptions options = {}, CancellationToken token = {}) = 0;
  // Opens a screen and ends when it has closed, with whether it was there. Where it was open already, this waits for
  // its end.
  Task<bool> NavigateAndWaitForClose(Route route, NavigationOptions options = {}, CancellationToken token = {});
  // The same with the player's answer; `noAnswer` where the popup closed without one or did not open.
  template <class Answer>
  Task<Answer> NavigateAndWaitForAnswer(AnsweringRoute<Answer> route, std::type_identity_t<Answer> noAnswer,
                                        NavigationOptions options = {}, CancellationToken token = {}) {
    return AnswerOf<Answer>(Run(route, std::move(options), std::move(token)), std::move(noAnswer));
  }

  // How a presenter reports that it has closed, with its answer if it has one.
  virtual void Closed(INavigationRoutePresenter& presenter, std::any answer = {}) = 0;
  // Asks a screen to close, without waiting for it; false when it is not there.
  virtual bool TryToClose(const Route& route) = 0;

 protected:
  // How the opening of a screen ended.
  struct End {
    End(bool screenWasThere = false, std::any itsAnswer = {})
        : wasThere(screenWasThere), answer(std::move(itsAnswer)) {}
    bool wasThere;
    std::any answer;
  };
  // Opens a screen and ends when it has closed.
  virtual Task<End> Run(Route route, NavigationOptions options, CancellationToken token) = 0;

 private:
  std::weak_ptr<const void> _takenLobby;

  template <class Answer>
  static Task<Answer> AnswerOf(Task<End> running, Answer noAnswer) {
    End end = co_await running;
    if (!end.answer.has_value()) co_return noAnswer;
    co_return std::any_cast<Answer>(std::move(end.answer));
  }
};

// As NavigateAndWaitForClose, but a cancellation also closes the screen.
Task<> NavigateAndAutoCloseOnCancel(INavigation& navigation, Route route, NavigationOptions options = {},
                                    CancellationToken token = {});

}  // namespace game

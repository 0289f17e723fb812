#pragma once

#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace engine {

// Brings messages to the player while the game is closed.
class IPush {
 public:
  // A message that arrived while the game is open; a handler may keep it from being shown.
  struct Message {
    std::string text;
    bool isShown = true;
  };
  struct State {
    bool isPermitted = false;
    bool canAsk = true;  // whether the player can still be asked for permission
    bool isSubscribed = false;
    std::string subscriptionId;

    template <class Fields>
    void Describe(Fields& fields) {
      fields("isPermitted", isPermitted)("canAsk", canAsk);
      fields("isSubscribed", isSubscribed)("subscriptionId", subscriptionId);
    }
  };

  virtual ~IPush() = default;
  virtual void Start(const std::string& appId) = 0;
  // Removes the game's messages that the device still shows.
  virtual void ClearTray() = 0;
  Event<Message&> Arriving;

  virtual State GetState() const = 0;
  // With `orSettings` a player who has refused before is led to the settings of the device.
  virtual Task<bool> AskPermission(bool orSettings) = 0;
  virtual void Login(const std::string& userId) = 0;
  virtual void SetTag(const std::string& tag, const std::string& value) = 0;
};

}  // namespace engine

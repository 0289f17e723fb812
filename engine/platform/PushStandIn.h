/*
 * Writes down the calls for push messages, and answers from scripts or from the state that
 * AskPermission last left.
 */
#pragma once

#include "engine/platform/IPush.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Is permitted as soon as it asks.
class PushStandIn final : public StandIn, public IPush {
 public:
  PushStandIn() : StandIn("Push") {}

  void Start(const std::string&) override { Record("Start"); }
  void ClearTray() override { Record("ClearTray"); }
  // Fields that a scripted state leaves out come from _state. Unlike the other operations, this
  // one records no call.
  State GetState() const override { return Scripted("GetState", _state); }
  Task<bool> AskPermission(bool orSettings) override;
  void Login(const std::string& userId) override { Record("Login", "userId", userId); }
  void SetTag(const std::string& tag, const std::string& value) override {
    Record("SetTag", "tag", tag, "value", value);
  }

 private:
  State _state;
};

}  // namespace engine

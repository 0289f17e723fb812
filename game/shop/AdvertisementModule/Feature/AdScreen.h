#pragma once

#include "engine/core/Container.h"
#include "game/shop/AdvertisementModule/Feature/AdFormats.h"

namespace game {

// Puts ads on the whole screen, and sees each show to its one end, whatever the network tells of it: an ad that does
// not appear has failed, one that says nothing more counts as closed. What comes after the end is no longer heard.
class AdScreen final : public Object, public engine::IDisposable {
 public:
  struct Channel {
    using Id = const std::string&;
    Event<Id> RewardReceived;
    Event<Id> Hidden;
    Event<Id, const SdkError&> DisplayFailed;
  };

  explicit AdScreen(engine::IAdMediation& mediation);

  Channel& Of(AdUnitType type) { return _channels.at(static_cast<size_t>(type)); }
  // Fails where the network refuses at once; then nothing is told of this ad.
  void Show(AdUnitType type, const std::string& adUnitId, const std::string& placement = "");
  void Dispose() override { _disposed.request_stop(); }

 private:
  static constexpr int kSecondsToAppear = 10;
  static constexpr int kSecondsToEnd = 5;  // while the game can be seen again

  // An ad that was asked for and is not over.
  struct Shown {
    int number = 0;
    bool isDisplayed = false;
  };

  void Follow(AdUnitType type);
  Task<> Await(AdUnitType type, std::string adUnitId, int number);
  // Whether the show still lasted.
  bool End(const std::string& adUnitId) { return _shown.erase(adUnitId) > 0; }

  engine::IAdMediation& _mediation;
  std::array<Channel, 3> _channels;
  std::map<std::string, Shown> _shown;  // by ad unit
  int _lastNumber = 0;
  std::vector<Subscription> _subscriptions;
  CancellationTokenSource _disposed;
};

}  // namespace game

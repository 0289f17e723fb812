#pragma once

namespace game {

// How many ads the pools hold ready.
class IAdPools {
 public:
  virtual ~IAdPools() = default;
  virtual int ReadyInterstitialsCount() const = 0;
  virtual int ReadyRewardedCount() const = 0;
};

}  // namespace game

#pragma once

#include "game/base/Core/Infrastructure/IBigNumberFormatter.h"

namespace game {

class BigNumberFormatter final : public IBigNumberFormatter {
 public:
  std::string Format(const BigNumber& bigNumber) const override;
  std::string FormatToLower(const BigNumber& bigNumber) const override;
  std::string FormatToBigger(const BigNumber& bigNumber) const override;
};

}  // namespace game

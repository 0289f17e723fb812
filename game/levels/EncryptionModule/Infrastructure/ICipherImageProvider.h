#pragma once

#include <memory>
#include <vector>

#include "engine/draw/Sprite.h"
#include "game/levels/EncryptionModule/Infrastructure/CipherType.h"

namespace game {

// The signs that stand for codes, for all cipher types but numbers.
class ICipherImageProvider {
 public:
  virtual ~ICipherImageProvider() = default;
  virtual std::shared_ptr<const engine::Sprite> Provide(CipherType cipherType, int code) = 0;
  // So many different signs of the type, at random.
  virtual std::vector<std::shared_ptr<const engine::Sprite>> GetSampleCipherImage(CipherType cipherType,
                                                                                  int imagesCount) = 0;
};

}  // namespace game

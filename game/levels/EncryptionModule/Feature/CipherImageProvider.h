#pragma once

#include <map>

#include "game/levels/EncryptionModule/Infrastructure/ICipherImageProvider.h"

namespace game {

// Draws the signs from a few strokes each: code c takes path c of every layer, counted round. Layers of 3 and 11 paths,
// say, give 33 signs of which no two are alike.
class CipherImageProvider final : public ICipherImageProvider {
 public:
  // As many as the longest alphabet has letters.
  static constexpr int SignCount = 33;

  CipherImageProvider();

  std::shared_ptr<const engine::Sprite> Provide(CipherType cipherType, int code) override;
  std::vector<std::shared_ptr<const engine::Sprite>> GetSampleCipherImage(CipherType cipherType,
                                                                          int imagesCount) override;

 private:
  using Signs = std::vector<std::shared_ptr<const engine::Sprite>>;
  const Signs& SignsOf(CipherType cipherType) const;

  std::map<CipherType, Signs> _signs;
};

}  // namespace game

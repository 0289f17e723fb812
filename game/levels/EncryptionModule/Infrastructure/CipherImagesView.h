#pragma once

#include "engine/widgets/Image.h"

namespace game {

// Images that all show the same sign.
struct CipherImageGroup {
  std::vector<engine::Ref<engine::Image>> images;

  void Bind(engine::Fields& fields);
};

// Shows what the signs of a cipher look like, one sign in each group.
class CipherImagesView final : public engine::Component {
 public:
  int ImagesCount() const { return static_cast<int>(cipherImageGroups.size()); }
  // As many as there are groups.
  void SetImages(const std::vector<std::shared_ptr<const engine::Sprite>>& images);

  void Bind(engine::Fields& fields) override;

 private:
  std::vector<CipherImageGroup> cipherImageGroups;

  static inline const engine::ComponentClass<CipherImagesView> registered;
};

}  // namespace game

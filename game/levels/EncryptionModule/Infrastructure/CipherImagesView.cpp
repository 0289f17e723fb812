#include "game/levels/EncryptionModule/Infrastructure/CipherImagesView.h"

#include "engine/templates/Template.h"

namespace game {

void CipherImageGroup::Bind(Fields& fields) { fields("images", images); }

void CipherImagesView::Bind(Fields& fields) { fields("cipherImageGroups", cipherImageGroups); }

void CipherImagesView::SetImages(const std::vector<std::shared_ptr<const engine::Sprite>>& images) {
  for (size_t i = 0; i < cipherImageGroups.size(); ++i)
    for (const auto& image : cipherImageGroups[i].images) image->SetSprite({"", images.at(i)});
}

}  // namespace game

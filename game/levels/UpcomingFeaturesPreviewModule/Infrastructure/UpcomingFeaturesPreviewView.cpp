#include "game/levels/UpcomingFeaturesPreviewModule/Infrastructure/UpcomingFeaturesPreviewView.h"

namespace game {

void UpcomingFeaturesPreviewView::Bind(Fields& fields) {
  fields("root", root)("tail", tail)("icon", icon)("localizationTextComponent", localizationTextComponent);
}

void UpcomingFeaturesPreviewView::SetIcon(const Asset<engine::Sprite>& sprite) {
  if (!sprite) return;
  icon->SetSprite(sprite);
  icon->SetNativeSize();
}

void UpcomingFeaturesPreviewView::SetActive(bool isActive) { root->Owner().SetActive(isActive); }

void UpcomingFeaturesPreviewView::UpdateTailPos() {
  if (_target) tail->SetLocalScale({root->WorldPosition().x > _target->WorldPosition().x ? -1.0f : 1.0f, 1});
}

}  // namespace game

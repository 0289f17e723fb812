/*
 * Binds a button and a list of effects, and plays all of them on each click.
 */
#include "app/GalleryView.h"

#include "engine/templates/Template.h"

void GalleryView::Bind(engine::Fields& fields) { fields("playEffects", _playEffects)("effects", _effects); }

void GalleryView::OnCreate() {
  _click = _playEffects->Clicked.Subscribe([this] {
    for (const auto& effect : _effects) effect->Play();
  });
}

#pragma once

#include <filesystem>
#include <string>

#include "Folders.h"
#include "engine/core/Loop.h"
#include "engine/draw/Painter.h"
#include "engine/scene/SceneTree.h"
#include "engine/scene/Screen.h"

// Leaves a picture of the screen as it is now, in build/test/shots/.
inline void SaveShot(const std::string& name) {
  const engine::Vector2 size = engine::Screen::Size();
  engine::Painter painter;
  do {
    painter.Begin(static_cast<int>(size.x), static_cast<int>(size.y), engine::Looks::GetColor("paper"));
    engine::SceneTree::Draw(painter);
    painter.Finish();
  } while (painter.WantsAnotherFrame());
  painter.SavePng(std::filesystem::path(kShotsFolder) / (name + ".png"));
}

#include "game/levels/LevelsModule/Feature/Pictures/PictureSpriteLoader.h"

namespace game {
namespace {

// The current level and the two after it.
constexpr int kPreloadLevelOffset = 3;

}  // namespace

void PictureSpriteLoader::Initialize() {
  _states = _globalStateManager.RegisterObserver(*this);
  _completions = _levelManager.LevelCompleted.Subscribe([this](LevelType) { RefreshState(); });
  _jumps = _levelProgressManager.CurrentLevelChanged.Subscribe([this](int) { RefreshState(); });
  _languageChanges = _l12.OnChangeLanguage.Subscribe([this] { RefreshState(); });
}

void PictureSpriteLoader::OnGameStateChanged(GameState newState) {
  if (_wasInLobby || newState != GameState::Lobby) return;
  _wasInLobby = true;
  RefreshState();
}

void PictureSpriteLoader::RefreshState() {
  if (!_wasInLobby) return;
  const std::set<std::string> needed = _nextPictureIdsProvider.GetNextPictureIds(kPreloadLevelOffset);
  for (const std::string& id : needed)
    if (const auto [load, isNew] = _loads.try_emplace(id); isNew) Load(id, load->second.get_token()).Forget();
  std::erase_if(_loads, [&](auto& load) {
    auto& [id, source] = load;
    if (needed.contains(id)) return false;
    source.request_stop();
    _pictures.Remove(id);
    GroupOf(id).CleanCacheAsync().Forget();
    return true;
  });
}

Task<> PictureSpriteLoader::Load(std::string pictureId, CancellationToken token) {
  IRemoteResourcesGroup& group = GroupOf(pictureId);
  co_await group.RefreshStateAsync(token);
  if (group.State().Value() == RemoteResourcesGroupState::NotLoaded) co_await group.PreloadAsync(token);
  if (group.State().Value() != RemoteResourcesGroupState::Loaded) co_return;
  const Asset<engine::Sprite> picture = co_await group.PreloadAssetAsync<engine::Sprite>(pictureId, token);
  if (picture && !token.stop_requested()) _pictures.Add(pictureId, picture.Share());
}

IRemoteResourcesGroup& PictureSpriteLoader::GroupOf(const std::string& pictureId) const {
  return _remoteResourcesGroupProvider.GetGroup("PictureOnLevel/" + pictureId);
}

// The files stay: the next start needs them for a saved level.
void PictureSpriteLoader::Dispose() {
  _states.Unsubscribe();
  _completions.Unsubscribe();
  _jumps.Unsubscribe();
  _languageChanges.Unsubscribe();
  for (auto& [id, source] : _loads) {
    source.request_stop();
    GroupOf(id).CleanPreloadedContent();
  }
  _loads.clear();
}

}  // namespace game

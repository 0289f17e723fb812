#pragma once

#include "engine/widgets/ScrollView.h"
#include "game/events/Tournament/Feature/Board/CurrentPlayerListItemView.h"
#include "game/events/Tournament/Feature/Board/TournamentPlayerItemsPool.h"

namespace game {

// What a leaderboard shows.
struct PlayersListContent {
  struct Entry {
    LeaderboardPlayer player;
    SessionAvatarData portrait;
  };
  std::vector<Entry> others;  // best first
  Entry me;
  std::optional<int> oldPlace;                          // where the player was before the last level
  std::optional<int64_t> oldTrophies;                   // and with how many trophies
  std::map<int, std::vector<StoreRewardData>> rewards;  // by place
};

// The leaderboard. The three leaders stand above the others, which scroll, and the player's own row floats over all. It
// begins with the player's old place, and shows the climb to the new one.
class PlayersListView final : public Component {
 public:
  void Bind(Fields& fields) override;
  void OnCreate() override;
  void OnDisable() override;

  // Ends when it can be seen and scrolled.
  Task<> InitializeAsync(PlayersListContent content, TournamentPlayerItemsPool& pool, CancellationToken token);
  // Once, after that. `scrollSmoothAction` is called before a long way.
  Task<> ScrollToPlaceAsync(int newPlace, std::function<void()> scrollSmoothAction, CancellationToken token);

  // Everything that begins from now on goes five times as fast, until it is reset.
  void ForceAnimations() { SetForced(true); }
  void ResetForcingAnimations() { SetForced(false); }

  CurrentPlayerListItemView& CurrentPlayerView() const { return *currentPlayerView; }

  // The player wants to know what a place wins.
  Event<> GiftClicked;
  // The list scrolls so fast that it can be heard.
  Event<> ScrollIsActive;

 private:
  using Row = Ref<PlayersListItemView>;

  void BuildRows();
  void BuildRow(PlayersListItemView& row, const PlayersListContent::Entry& entry);
  void BuildCurrentPlayer();
  Task<> PlaceCurrentPlayer(CancellationToken token);
  void OnEmptyPlaceChanged(bool isClosed);

  Task<> ClimbToLeaders(int newPlace, CancellationToken token);
  void DropLastLeader(const CancellationToken& token);
  Task<> ClimbInList(int newPlace, CancellationToken token);
  void Renumber(int newPlace, const CancellationToken& token);
  // The last one that the player overtakes.
  Row TargetRow(int newPlace) const;
  // Where the player's row lies once the empty place has opened above this one.
  engine::Vector2 PlaceAbove(const PlayersListItemView& row) const;

  // How much further up the list has to be for one point of the screen to come to the other, as a share of its way.
  float ScrollStep(engine::Vector2 item, engine::Vector2 target) const;
  Task<> ScrollToGlobalPositionAsync(engine::Vector2 item, engine::Vector2 target, CancellationToken token);
  // Brings the list to its top while something opens in it.
  Task<> GlideToTop(Task<> opening, float seconds, CancellationToken token);
  void OnScrolled(float position);
  void SetForced(bool isForced);
  // For one way of the list or of a row.
  float ScrollSeconds() const;

  const std::vector<StoreRewardData>& RewardsOf(int place) const;
  Asset<engine::Sprite> MedalOf(int place) const;

  Ref<CurrentPlayerListItemView> currentPlayerView;
  Ref<EmptyPlaceView> emptyPLace;
  std::vector<Row> leadersViewsPool;
  Ref<SceneObject> leadersContentParent, regularContentParent;
  Ref<engine::Rect> bottomClampMarker;
  Ref<engine::ScrollView> scrollRect;
  std::vector<Asset<engine::Sprite>> placesImages;  // medals
  Ref<SceneObject> locker;                          // keeps taps from the list

  PlayersListContent _content;
  int _startPlace = 0;
  std::map<int, Row> _playerViews, _leaderViews;  // by the places that they have after the climb
  std::vector<Row> _usedItemViews;                // the pool's
  TournamentPlayerItemsPool* _pool = nullptr;
  Row _lastPlaceLeaderView;
  float _emptyPlaceHeight = 0;  // while it is open, in pixels
  bool _isForced = false;
  float _lastSoundTime = 0;
  std::vector<Subscription> _gifts;
  Subscription _emptyPlaceChanges, _scrolls;

  static inline const ComponentClass<PlayersListView> registered;
};

}  // namespace game

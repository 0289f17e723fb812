/*
 * Runs tournaments in which players share a room and simulated rivals take the seats left over.
 * Joining finds or opens a room, scores are added to the player's participation, and once the end
 * has passed the reward can be claimed, which opens the way to the next tournament. The
 * leaderboard is stored nowhere: Room builds it anew from the participations, the clock and the
 * plan. Methods that alter the record set changesUser on the call, and a Refusal is thrown before
 * anything is altered.
 */
#include <algorithm>
#include <set>

#include "backend/Rivals.h"
#include "backend/Services.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace backend {

using google::protobuf::Closure;
using google::protobuf::RpcController;
using phrasewalk::backend::Participation;
using phrasewalk::backend::TournamentPlan;
using phrasewalk::backend::UserRecord;
using namespace zephrane::protocol::functional::tournament::v1;  // NOLINT: all messages here come from it

namespace {

constexpr char kNobody[] = "Player";
constexpr int64_t kRoomIsOpenFor = 6 * 60 * 60;

// A player in a room.
struct Seat {
  const UserRecord* user;
  const Participation* participation;
};

class Tournaments final : public TournamentService {
 public:
  explicit Tournaments(Shared& shared)
      : _shared(shared), _plan(shared.content.tournament()), _streakWorth(_plan.metadata()) {}

  // An unclaimed tournament is listed alone, as the next one cannot be joined before the reward is
  // claimed. After that the claimed one is followed by the next, whose start is the moment of
  // asking.
  void ListTournaments(RpcController* controller, const ListTournamentsRequest*, ListTournamentsResponse* response,
                       Closure*) override {
    const UserRecord& user = AsCall(controller).User();
    if (!user.participations().empty()) {
      const Participation& last = *user.participations().rbegin();
      *response->add_user_tournaments() = Describe(last);
      if (!last.is_claimed()) return;
    }
    UserTournament& next = *response->add_user_tournaments();
    next.set_status(USER_TOURNAMENT_STATUS_NOT_PARTICIPATING);
    *next.mutable_tournament() = Describe(NextKey(user), _shared.now().seconds());
  }

  void JoinTournament(RpcController* controller, const JoinTournamentRequest* request, JoinTournamentResponse* response,
                      Closure*) override {
    Call& call = AsCall(controller);
    UserRecord& user = call.User();
    if (!user.participations().empty() && !user.participations().rbegin()->is_claimed())
      throw Refusal(StatusCode::FailedPrecondition, "Already there", "TOURNAMENT_ERROR_REASON_ALREADY_PARTICIPATING");
    // NextKey counts the participations, so this check has to come before a new one is added.
    if (request->tournament_key() != NextKey(user))
      throw Refusal(StatusCode::NotFound, "No such tournament is open",
                    "TOURNAMENT_ERROR_REASON_ELIGIBLE_TOURNAMENT_NOT_FOUND");
    Participation& participation = *user.add_participations();
    participation.set_participation_uid(NewUid());
    participation.set_tournament_key(request->tournament_key());
    *participation.mutable_start_time() = _shared.now();
    // Needs the uid and start time set above, and sets the end time that Add checks against. With
    // the scores added first, the end would still be 0 and they would be turned away as too late.
    EnterRoom(user, participation);
    for (const TournamentScores& scores : request->scores()) Add(scores, participation);
    call.changesUser = true;

    response->set_participation_uid(participation.participation_uid());
    FillState(user, participation, request->window_requests(), *response);
  }

  void AddTournamentScore(RpcController* controller, const AddTournamentScoreRequest* request,
                          AddTournamentScoreResponse* response, Closure*) override {
    Call& call = AsCall(controller);
    Participation& participation = Find(call.User(), request->participation_uid());
    int accepted = 0;
    for (const TournamentScores& scores : request->scores()) accepted += Add(scores, participation);
    // Refused only when nothing of what was sent counts: one score in time among late ones is
    // enough, and an empty list simply asks for the state.
    if (accepted == 0 && !request->scores().empty())
      throw Refusal(StatusCode::FailedPrecondition, "Earned too late", "TOURNAMENT_ERROR_REASON_SCORES_NOT_ACCEPTED");
    call.changesUser = true;
    See(participation);
    FillState(call.User(), participation, request->window_requests(), *response);
    FillPendingReward(call.User(), participation, *response);
  }

  void GetTournamentState(RpcController* controller, const GetTournamentStateRequest* request,
                          GetTournamentStateResponse* response, Closure*) override {
    Call& call = AsCall(controller);
    UserRecord& user = call.User();
    Participation& participation = Find(user, request->participation_uid());
    See(participation);
    call.changesUser = true;
    FillState(user, participation, request->window_requests(), *response);
    FillPendingReward(user, participation, *response);
  }

  void ClaimTournamentReward(RpcController* controller, const ClaimTournamentRewardRequest* request,
                             ClaimTournamentRewardResponse* response, Closure*) override {
    Call& call = AsCall(controller);
    Participation& participation = Find(call.User(), request->participation_uid());
    // A repeated claim gets the answer of the first one, so a client that lost it learns its prize
    // without being credited twice.
    if (participation.has_claim_answer()) return response->CopyFrom(participation.claim_answer());
    if (participation.is_claimed())
      throw Refusal(StatusCode::FailedPrecondition, "Claimed before", "TOURNAMENT_ERROR_REASON_REWARD_ALREADY_CLAIMED");
    if (!IsOver(participation))
      throw Refusal(StatusCode::FailedPrecondition, "Not over yet", "TOURNAMENT_ERROR_REASON_REWARD_NOT_READY");
    const LeaderboardParticipant me = PlaceOf(call.User(), participation);
    response->set_position(me.position());
    response->set_score(me.score());
    if (const TournamentPositionReward* prize = PrizeFor(me.position())) {
      *response->mutable_reward()->mutable_rewards() = prize->rewards();
      for (const RewardItem& item : prize->rewards()) AddAmount(call.User(), item.name(), item.amount());
      // One step for the whole prize, however many items it has; without a prize the balance and
      // its version stay as they are.
      call.User().set_balance_version(call.User().balance_version() + 1);
    }
    participation.set_is_claimed(true);
    *participation.mutable_claim_answer() = *response;
    call.changesUser = true;
  }

 private:
  static std::string NextKey(const UserRecord& user) {
    return "tournament-" + std::to_string(user.participations_size() + 1);
  }
  // Looks only among the given player's participations, so the uid of somebody else's counts as
  // unknown. The reference points into the record: what is changed through it is changed for the
  // player.
  static Participation& Find(UserRecord& user, const std::string& uid) {
    for (Participation& participation : *user.mutable_participations())
      if (participation.participation_uid() == uid) return participation;
    throw Refusal(StatusCode::NotFound, "No such participation", "TOURNAMENT_ERROR_REASON_PARTICIPATION_NOT_FOUND");
  }
  // The end second itself is already over, just as Add refuses a score of that second.
  bool IsOver(const Participation& participation) const {
    return _shared.now().seconds() >= participation.end_time().seconds();
  }

  // Counts what was earned in time, whenever it arrives; and once, as a client that got no answer sends it again.
  static bool Add(const TournamentScores& scores, Participation& participation) {
    // Whole seconds and the amount identify a score: 5 at second 100, sent twice, adds 5 once. The
    // repeat still returns true, so that AddTournamentScore does not refuse it.
    const int64_t time = scores.added_at().seconds();
    if (time >= participation.end_time().seconds()) return false;
    for (const TournamentScores& counted : participation.counted())
      if (counted.added_at().seconds() == time && counted.add_score() == scores.add_score()) return true;
    *participation.add_counted() = scores;
    participation.set_score(participation.score() + scores.add_score());
    *participation.mutable_last_score_added_at() = scores.added_at();
    return true;
  }

  Tournament Describe(const std::string& key, int64_t start) const {
    Tournament tournament;
    tournament.set_key(key);
    tournament.set_name(_plan.name());
    tournament.mutable_start_time()->set_seconds(start);
    tournament.mutable_end_time()->set_seconds(start + _plan.duration_seconds());
    *tournament.mutable_rewards() = _plan.rewards();
    tournament.set_max_participants_per_room(_plan.room_size());
    *tournament.mutable_metadata() = _plan.metadata();
    return tournament;
  }

  UserTournament Describe(const Participation& participation) const {
    UserTournament tournament;
    tournament.set_status(participation.is_claimed() ? USER_TOURNAMENT_STATUS_COMPLETED
                          : IsOver(participation)    ? USER_TOURNAMENT_STATUS_REWARD_PENDING
                                                     : USER_TOURNAMENT_STATUS_PARTICIPATING);
    *tournament.mutable_tournament() = Describe(participation.tournament_key(), participation.start_time().seconds());
    tournament.set_participation_uid(participation.participation_uid());
    *tournament.mutable_start_time() = participation.start_time();
    *tournament.mutable_end_time() = participation.end_time();
    if (participation.has_last_score_added_at())
      *tournament.mutable_last_score_added_at() = participation.last_score_added_at();
    return tournament;
  }

  // Into the newest room that is still open, or into a new one.
  void EnterRoom(const UserRecord& user, Participation& participation) const {
    const int64_t now = participation.start_time().seconds();
    const Participation* room = nullptr;
    for (const auto& [uid, other] : _shared.users.All()) {
      // The player's own participations never offer a room: the new one is in the list already and
      // has no room yet.
      if (other.get() == &user) continue;
      for (const Participation& one : other->participations()) {
        // A room takes players in its first six hours, while it has a seat left. The age is
        // negative where the clock was set back behind the room's start; such a room is passed
        // over.
        const int64_t age = now - one.room_start_time().seconds();
        const bool isOpen = age >= 0 && age < kRoomIsOpenFor && now < one.end_time().seconds() &&
                            static_cast<int>(PlayersOf(one.room_uid()).size()) < _plan.room_size();
        if (isOpen && (!room || one.room_start_time().seconds() > room->room_start_time().seconds())) room = &one;
      }
    }
    participation.set_room_uid(room ? room->room_uid() : participation.participation_uid());
    *participation.mutable_room_start_time() = room ? room->room_start_time() : participation.start_time();
    // The end counts from the room's start, so that all in it finish together: with a duration of
    // 24 hours and a room open for 5, a newcomer has 19 left.
    participation.mutable_end_time()->set_seconds(participation.room_start_time().seconds() + _plan.duration_seconds());
    See(participation);
  }

  // Notes how far the clock had come when the player last saw the room, and never moves that back.
  // Room goes by the latest of these times, so the rivals lose no trophies when the clock is set
  // back.
  void See(Participation& participation) const {
    participation.mutable_seen_time()->set_seconds(
        std::max(_shared.now().seconds(), participation.seen_time().seconds()));
  }

  // Players who have claimed still hold their seats here. The pointers lead into the store's
  // records and do not own them.
  std::vector<Seat> PlayersOf(const std::string& room) const {
    std::vector<Seat> players;
    for (const auto& [uid, user] : _shared.users.All())
      for (const Participation& participation : user->participations())
        if (participation.room_uid() == room) players.push_back({user.get(), &participation});
    return players;
  }

  // The player's room, best first, and the player before all others of the same score. The rivals play on with the
  // clock and stop at the end; each player has taken the seat of one.
  std::vector<LeaderboardParticipant> Room(const UserRecord& user, const Participation& participation) const {
    std::vector<Seat> players = PlayersOf(participation.room_uid());
    // The player goes first for two reasons: the stable sort below then keeps them ahead of equal
    // scores, and AddRow gives them their name without a number. Seats are matched by address, so
    // user must be the store's own record and not a copy.
    std::ranges::stable_partition(players, [&](const Seat& seat) { return seat.user == &user; });
    std::vector<LeaderboardParticipant> room;
    std::set<std::string> names;
    int64_t now = _shared.now().seconds();
    for (const Seat& seat : players) {
      const std::string& name = seat.user->profile().name();
      AddRow(room, names, name.empty() ? kNobody : name, seat.user->profile().avatar(), seat.participation->score());
      now = std::max(now, seat.participation->seen_time().seconds());
    }
    // After the end the hour stands still, and with it the rivals' scores.
    now = std::min(now, participation.end_time().seconds());
    const double hours = static_cast<double>(now - participation.room_start_time().seconds()) / 3600;
    // Rivals are numbered from 0, so when a player joins, the last number drops out and the others
    // keep their scores: 30 seats and 3 players leave rivals 0 to 26, and a fourth player removes
    // 26. Without names there are no rivals, which also keeps the remainder below from dividing by
    // zero.
    const int rivals = _plan.rival_names().empty() ? 0 : _plan.room_size() - static_cast<int>(players.size());
    for (int i = 0; i < rivals; ++i)
      AddRow(room, names, _plan.rival_names(i % _plan.rival_names_size()),
             _plan.rival_avatars().empty() ? "" : _plan.rival_avatars(i % _plan.rival_avatars_size()),
             Rival(participation.room_uid(), i).Score(hours, _streakWorth));
    std::ranges::stable_sort(room, std::greater(), &LeaderboardParticipant::score);
    for (size_t i = 0; i < room.size(); ++i) room[i].set_position(static_cast<int>(i) + 1);
    return room;
  }

  // Names differ within a room: a second Ada is "Ada 2".
  static void AddRow(std::vector<LeaderboardParticipant>& room, std::set<std::string>& names, const std::string& name,
                     const std::string& avatar, int64_t score) {
    std::string ownName = name;
    // The insertion fails while a name is taken: with "Ada" and "Ada 2" there, the next Ada
    // becomes "Ada 3".
    for (int i = 2; !names.insert(ownName).second; ++i) ownName = name + ' ' + std::to_string(i);
    LeaderboardParticipant& row = room.emplace_back();
    row.set_name(ownName);
    row.set_avatar(avatar);
    row.set_score(score);
  }

  // Searching by score is enough, since Room puts the player before all others with the same
  // score. The participation must be the stored one, or its score may not be found.
  LeaderboardParticipant PlaceOf(const UserRecord& user, const Participation& participation) const {
    const std::vector<LeaderboardParticipant> room = Room(user, participation);
    return *std::ranges::find(room, participation.score(), &LeaderboardParticipant::score);
  }

  const TournamentPositionReward* PrizeFor(int position) const {
    for (const TournamentPositionReward& reward : _plan.rewards())
      if (reward.position() == position) return &reward;
    return nullptr;
  }

  template <class Requests, class Response>
  void FillState(const UserRecord& user, const Participation& participation, const Requests& requests,
                 Response& response) const {
    *response.mutable_user_tournament() = Describe(participation);
    *response.mutable_me() = PlaceOf(user, participation);
    const std::vector<LeaderboardParticipant> room = Room(user, participation);
    for (const LeaderboardWindowRequest& request : requests) {
      // The first window shows the whole room: the game ranks anew on its own, and gaps would mislead it.
      const bool isWhole = response.leaderboard_windows().empty() || request.size() <= 0;
      const int size = isWhole ? static_cast<int>(room.size()) : request.size();
      // Centres the window on a position counted from 1: position 10 with size 5 starts at index 7
      // and shows positions 8 to 12. Near the top it starts at position 1 and keeps its size; near
      // the bottom it is cut short.
      const int first = isWhole ? 0 : std::max(0, std::max(1, request.central_position()) - 1 - size / 2);
      LeaderboardWindow& window = *response.add_leaderboard_windows();
      for (int i = first; i < first + size && i < static_cast<int>(room.size()); ++i)
        *window.add_participants() = room[i];
    }
  }

  // Shows the prize between the end and the claim but credits nothing; ClaimTournamentReward does
  // that.
  template <class Response>
  void FillPendingReward(const UserRecord& user, const Participation& participation, Response& response) const {
    if (participation.is_claimed() || !IsOver(participation)) return;
    if (const TournamentPositionReward* prize = PrizeFor(PlaceOf(user, participation).position()))
      *response.mutable_pending_reward()->mutable_rewards() = prize->rewards();
  }

  Shared& _shared;
  // Stands before _streakWorth, which is built from its metadata: members are set up in the order
  // they are declared.
  const TournamentPlan& _plan;
  const StreakWorth _streakWorth;
};

}  // namespace

// The service keeps a reference to shared, which must outlive it.
void AddTournamentService(Shared& shared, Services& to) { to.push_back(std::make_unique<Tournaments>(shared)); }

}  // namespace backend

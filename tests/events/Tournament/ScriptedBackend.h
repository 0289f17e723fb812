/*
 * Answers the game's tournament requests and its questions about the internet from plain fields
 * that a test may change at any time. A request first changes the fields as the backend would,
 * then builds its answer from them with Fill or Tournament, and hands it to Answer, which notes
 * the call and lets Send delay it or fail. What a request changes is therefore in place before its
 * answer arrives. A test can end the game in between and so lose an answer to something that has
 * happened.
 */
#pragma once

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/IInternetConnectionChecker.h"
#include "game/base/Helpers/Infrastructure/DateTime.h"
#include "game/online/ZephraneModule/Infrastructure/IZephraneTournamentService.h"
#include "tests/events/Tournament/TournamentBed.h"

namespace game {

using namespace wire::tournament::v1;  // NOLINT: all messages here come from it

// The backend as a test has it: one player between Ada with 10 trophies and Ben with 2.
struct ScriptedBackend final : IZephraneTournamentService, IInternetConnectionChecker {
  // Three separate switches: without isOnline requests fail, hasInternet is only what the
  // connection checker says, and without hasTournaments the list is empty.
  bool isOnline = true, hasInternet = true, hasTournaments = true;
  double answersAfter = 0;     // seconds
  // Thrown at each sending of scores until it is set back to null. Such a sending is neither noted
  // in calls nor added to the score.
  std::exception_ptr refusal;  // of scores
  UserTournamentStatus status = USER_TOURNAMENT_STATUS_NOT_PARTICIPATING;
  int64_t score = 0;
  DateTime end;
  std::vector<wire::tournament::v1::RewardItem> prize;  // of a claim
  std::vector<std::string> calls;

  // Compares whole entries, so "add 1" doesn't count a call noted as "add 1 2".
  int Count(std::string_view call) const { return static_cast<int>(std::ranges::count(calls, call)); }

  // As if the answer to a join had been lost.
  void Begin(int64_t firstScore) {
    // A join that gets through comes here, too. The 72 hours are why tests move the clock by 73 to
    // end a tournament.
    status = USER_TOURNAMENT_STATUS_PARTICIPATING;
    score = firstScore;
    end = engine::Clock::UtcNow() + std::chrono::hours(72);
  }

  bool WasLastConnectionSuccessful() const override { return hasInternet; }
  Task<bool> CheckInternetConnectionAsync(CancellationToken) override { return CompletedTask(bool{hasInternet}); }
  Task<bool> CheckConnectionWithinSomePeriodAsync(CancellationToken, int, int) override {
    return CompletedTask(bool{hasInternet});
  }

  Task<ListTournamentsResponse> ListTournamentsAsync(std::string, CancellationToken token) override {
    ListTournamentsResponse answer;
    if (!hasTournaments) return Answer("list", answer, token);
    // The player's own tournament is then the second entry, so the game can't simply take the
    // first.
    if (status != USER_TOURNAMENT_STATUS_NOT_PARTICIPATING)  // the next one has begun already
      answer.add_user_tournaments()->set_status(USER_TOURNAMENT_STATUS_NOT_PARTICIPATING);
    *answer.add_user_tournaments() = Tournament();
    return Answer("list", answer, token);
  }
  Task<JoinTournamentResponse> JoinTournamentAsync(JoinTournamentParams params, CancellationToken token) override {
    // Thrown before Answer is reached, so a second join leaves no entry in calls.
    if (status == USER_TOURNAMENT_STATUS_PARTICIPATING) throw UserAlreadyParticipatingException("there already");
    JoinTournamentResponse answer;
    // Comes before Fill, so that the answer already shows the player in the tournament.
    if (isOnline) Begin(params.InitialScore.add_score());
    answer.set_participation_uid("participation");
    Fill(answer);
    return Answer("join", answer, token);
  }
  Task<AddTournamentScoreResponse> AddTournamentScoreAsync(std::vector<TournamentScores> scores, std::string, int32_t,
                                                           int32_t, CancellationToken token) override {
    std::string call = "add";
    // The entry lists the scores in the order in which they were sent: 1, 2, 2 and 2 in one
    // request give "add 1 2 2 2".
    for (const TournamentScores& one : scores) call += ' ' + std::to_string(one.add_score());
    if (refusal) std::rethrow_exception(refusal);
    if (isOnline)
      for (const TournamentScores& one : scores) score += one.add_score();
    AddTournamentScoreResponse answer;
    Fill(answer);
    return Answer(call, answer, token);
  }
  Task<GetTournamentStateResponse> GetTournamentStateAsync(int32_t, int32_t, std::string,
                                                           CancellationToken token) override {
    GetTournamentStateResponse answer;
    Fill(answer);
    return Answer("state", answer, token);
  }
  Task<ClaimTournamentRewardResponse> CollectTournamentRewardAsync(std::string, CancellationToken token) override {
    ClaimTournamentRewardResponse answer;
    answer.set_position(2);
    answer.set_score(score);
    for (const auto& item : prize) *answer.mutable_reward()->add_rewards() = item;
    // The prize counts as claimed from the call on, even if answersAfter still holds the answer
    // back.
    if (isOnline) status = USER_TOURNAMENT_STATUS_NOT_PARTICIPATING;
    return Answer("claim", answer, token);
  }
  Task<std::optional<wire::account::v1::UpdateMyProfileResponse>> UpdateUserProfile(std::string name, std::string,
                                                                                    CancellationToken token) override {
    return Answer("name " + name, std::optional(wire::account::v1::UpdateMyProfileResponse()), token);
  }

  UserTournament Tournament() const {
    UserTournament tournament;
    tournament.set_status(status);
    tournament.mutable_tournament()->set_key("key");
    tournament.mutable_tournament()->set_name("Market Cup");
    // The tiers travel as a list of structs in the metadata: {3, 5} for 2 trophies becomes
    // trophies 2 and streakRange [3, 5].
    auto& tiers = *(*tournament.mutable_tournament()->mutable_metadata()->mutable_fields())["streakWinTrophies"]
                       .mutable_list_value();
    for (const StreakConfiguration& tier : ThreeTiers()) {
      auto& fields = *tiers.add_values()->mutable_struct_value()->mutable_fields();
      fields["trophies"].set_number_value(tier.trophies);
      for (const int end : tier.streakRange)
        fields["streakRange"].mutable_list_value()->add_values()->set_number_value(end);
    }
    (*tournament.mutable_tournament()->mutable_metadata()->mutable_fields())["winRewardPopupLevelTypeExclusions"]
        .mutable_list_value()
        ->add_values()
        ->set_string_value("DailyChallenge");
    // Who doesn't take part has neither a participation nor an end time.
    if (status == USER_TOURNAMENT_STATUS_NOT_PARTICIPATING) return tournament;
    tournament.set_participation_uid("participation");
    tournament.mutable_end_time()->set_seconds(
        std::chrono::floor<std::chrono::seconds>(end).time_since_epoch().count());
    return tournament;
  }

 private:
  // The rows keep the order Ada, Me, Ben whatever the score is, and only their positions tell who
  // leads. With a score of 1 the player is the second row in position 3.
  template <class Response>
  void Fill(Response& answer) const {
    *answer.mutable_user_tournament() = Tournament();
    const std::pair<const char*, int64_t> players[] = {{"Ada", 10}, {"Me", score}, {"Ben", 2}};
    LeaderboardWindow& window = *answer.add_leaderboard_windows();
    for (const auto& [name, trophies] : players) {
      int place = 1;
      // One more than the number of players with more trophies, so equals share a place: at a
      // score of 10 Ada and Me are both first and Ben is third.
      for (const auto& other : players) place += other.second > trophies;
      LeaderboardParticipant& row = *window.add_participants();
      row.set_name(name);
      row.set_score(trophies);
      row.set_position(place);
      if (row.name() == "Me") *answer.mutable_me() = row;
    }
  }
  // Notes the call before it can fail, so Count includes the attempts made without network.
  template <class T>
  Task<T> Answer(std::string call, T answer, CancellationToken token) {
    calls.push_back(std::move(call));
    return Send(isOnline, answersAfter, std::move(answer), std::move(token));
  }
  // Takes all it needs by value, for it may wait. Whether the answer gets through is settled at
  // the call: a change of isOnline during the delay doesn't alter it.
  template <class T>
  static Task<T> Send(bool isOnline, double after, T answer, CancellationToken token) {
    if (after > 0) co_await engine::Delay(after, token);
    if (!isOnline) throw ConnectionLostException();
    co_return answer;
  }
};

}  // namespace game

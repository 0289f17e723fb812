// Plays the real game without a screen and ends it by force at random moments, again and again, while answers of the
// backend get lost, are cut short, come late or are asked for twice. What the player had must be there after every
// start, exactly once: items, those held back for later among them, and records, on the device and in the end on the
// backend; and every pack that was paid, days without ads too.
//
//   kill-game [times] [seed]
//
// The game tells its player what it is about to do and what is done; the player knows by that what must be there.
#include <fcntl.h>
#include <fmt/format.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>
#include <fstream>
#include <iostream>
#include <random>
#include <set>
#include <thread>

#include "game/levels/BoostSystemModule/Infrastructure/BoosterIds.h"
#include "game/player/Coins/Infrastructure/CurrencyIds.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"
#include "game/shop/AdMediatorModule/Infrastructure/AdFacades.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IInAppProductStorage.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IPurchaseService.h"
#include "game/shop/NoAdsModule/Infrastructure/INoAdsTemporaryOfferService.h"
#include "tools/Dice.h"
#include "tools/PlayedGame.h"

// A record like any other.
struct PlayedMoves {
  int count = 0;
  template <class Fields>
  void Describe(Fields& fields) {
    fields("count", count);
  }
};

namespace {

using engine::Loop;

constexpr const char* kItem = game::CurrencyIds::Holiday;
constexpr int kSome = 1000;
constexpr const char* kHint = game::BoosterIds::OpenLetterBooster;
constexpr const char* kPack = "hints5";
constexpr int kHintsOfPack = 5;
constexpr const char* kDays = "noAds7";
constexpr int kDaysOfPack = 7;

// Sends some requests twice.
class RepeatingRoute final : public engine::IHttpTransport {
 public:
  explicit RepeatingRoute(std::shared_ptr<engine::IHttpTransport> route) : _route(std::move(route)) {}
  engine::Task<engine::HttpAnswer> Send(engine::HttpRequest request, engine::CancellationToken token) override {
    if (Below(20) == 0) _route->Send(request, token).Forget();
    return _route->Send(std::move(request), std::move(token));
  }

 private:
  const std::shared_ptr<engine::IHttpTransport> _route;
};

// The game's side: plays until it is killed.
class Play {
 public:
  explicit Play(const std::string& folder) : _game(folder) {}

  void Run() {
    _game.Backend().SetFaults([faults = std::mt19937(chance())](const std::string&) mutable {
      if (faults() % 10 == 0) std::this_thread::sleep_for(std::chrono::milliseconds(faults() % 50));
      constexpr std::array kFaults = {backend::Fault::LoseAnswer, backend::Fault::TruncateAnswer};
      const size_t fault = faults() % 20;
      return fault < kFaults.size() ? kFaults[fault] : backend::Fault::None;
    });
    engine::Http::SetTransport(std::make_shared<RepeatingRoute>(_game.RouteToBackend()));
    Start();
    for (;;) {
      ChangeItems();
      if (Below(3) == 0) HoldItemsBack();
      if (Below(6) == 0) GiveItemsHeldBack();
      if (Below(3) == 0) SetRecord();
      if (Below(8) == 0) SyncItems();
      if (Below(40) == 0) BuyPack(kPack);
      if (Below(80) == 0) BuyPack(kDays);
      if (Below(8) == 0) Profile().UploadCachedDataAsync(0).Forget();
      for (int frames = Below(4); frames > 0; --frames) Loop::Step();
    }
  }

  // Lets the backend have everything, and tells what it has.
  void Finish() {
    Start();
    GiveItemsHeldBack();
    SyncItems();
    auto upload = Profile().UploadCachedDataAsync(0);
    Loop::RunUntil([&] { return upload.IsFinished(); });
    const bool isDelivered = Loop::RunUntil([] { return !HasOpenPayment(); });
    if (!isDelivered) Say("hangs", 1);
    const int64_t hints = Inventory().GetCount(kHint);
    int64_t days = 0;
    _game.Backend().ChangeUser(Profile().UserId(), [hints, &days](phrasewalk::backend::UserRecord& user) {
      const auto paidFor = [&user](const char* key) {
        return std::ranges::count_if(user.invoices(), [key](const auto& invoice) {
          return invoice.is_paid() && invoice.bundle_uid() == std::string("bundle-") + key;
        });
      };
      const auto paid = paidFor(kPack);
      days = paidFor(kDays) * kDaysOfPack;
      Say("paid", paid);
      Say("missing", paid * kHintsOfPack - hints);
      Say("missing", paid * kHintsOfPack - (*user.mutable_amounts())[kHint]);
      Say("count", (*user.mutable_amounts())[kItem]);
      for (const auto& state : user.states())
        if (state.key() == "PlayedMoves") Say("moves", engine::Json::Read<PlayedMoves>(state.string_value()).count);
    });
    SayAdFreeTime(days);
    Say("finished", 0);
  }

 private:
  // Each word is out before the next thing happens.
  static void Say(const char* word, int64_t value) {
    const std::string line = fmt::format("{} {}\n", word, value);
    if (write(STDOUT_FILENO, line.data(), line.size()) < 0) std::exit(1);
  }

  template <class T>
  T& Service() {
    return _game.Service<T>();
  }
  game::IUserProfile& Profile() { return _game.Profile(); }
  game::ICurrencyManager& Currencies() { return Service<game::ICurrencyManager>(); }
  game::IInventory& Inventory() { return _game.Inventory(); }

  void Start() {
    const bool isReady = Loop::RunUntil([this] { return _game.IsPlayerKnown() && !Inventory().IsProcessingSync(); });
    if (!isReady) return Say("hangs", 0);
    Say("moves", Profile().Get<PlayedMoves>().count);
    SayCount();
  }

  // What the player sees must be right also while the backend's answer to an upload is missing.
  void SayCount() { Say("count", Currencies().GetAmountById(kItem) + Currencies().GetPendingTransactionAmount(kItem)); }

  // Each paid day keeps the ads away for a day, whichever start first heard of it.
  void SayAdFreeTime(int64_t days) {
    Loop::RunFor(2);
    const int64_t seconds = Service<game::INoAdsTemporaryOfferService>().AdFreeTimeLeft().Value();
    Say("missing", days * 24 - (seconds + 3599) / 3600);  // the first was bought less than an hour ago
    Say("missing", days > 0 && Service<game::IInterstitialAdFacade>().IsAdEnabled());
  }

  // Equal changes within a second must all count. Spends as much as is given now or held back, so that it often runs
  // out.
  void ChangeItems() {
    const bool isGift = Below(3) == 0;
    const int change = isGift ? kSome : -kSome;
    Say("change", change);
    const bool isMade = isGift ? Currencies().TryAdd(kItem, kSome, "play", "test")
                               : Currencies().TrySubtract(kItem, kSome, "play", "test");
    Say(isMade ? "changed" : "refused", change);
  }

  void HoldItemsBack() {
    Say("change", kSome);
    Currencies().AddPendingTransaction(kItem, kSome, "play", "later");
    Say("changed", kSome);
  }

  // The game takes each change off its list before it makes it. One that the end comes between is lost, never doubled.
  void GiveItemsHeldBack() {
    if (Currencies().GetPendingTransactionAmount(kItem) == 0) return;
    Say("change", -kSome);
    Currencies().ApplyPendingTransactionById(kItem);
    Say("refused", -kSome);
  }

  void SetRecord() {
    const int count = Profile().Get<PlayedMoves>().count + 1;
    Say("set", count);
    Profile().Set(PlayedMoves{count});
    Say("moves", count);
  }

  void SyncItems() {
    auto sync = Inventory().SyncCachedInventoryAsync();
    Loop::RunUntil([&] { return sync.IsFinished() && !Inventory().IsProcessingSync(); });
    SayCount();
  }

  // The store has not been told yet that all it sold has come.
  static bool HasOpenPayment() {
    return engine::Files::Read(engine::Files::DataFolder() + "/purchases.json").value_or("[]") != "[]";
  }

  void BuyPack(const char* key) {
    const auto pack = Service<game::IInAppProductStorage>().GetProductByBundleKey(key);
    if (!pack || !Service<game::IPurchaseService>().IsInitialized()) return;
    Service<game::IPurchaseService>().BuyProduct(*pack, "test", {}).Forget();
  }

  game::PlayedGame _game;
};

// The player's side: what may be there, as the last thing said may or may not have happened.
class Judge {
 public:
  // False where something is lost or there twice.
  bool Hear(const std::string& word, int64_t value) {
    if (word == "change") {
      _change = value;
    } else if (word == "changed" || word == "refused") {
      if (word == "changed") _counts = After(value);
      _change = 0;
    } else if (word == "count") {
      if (!_counts.contains(value)) return false;
      _counts = {value};
    } else if (word == "set") {
      _moves.insert(value);
    } else if (word == "moves") {
      if (!_moves.contains(value)) return false;
      _moves = {value};
    } else if (word == "missing") {
      return value == 0;
    }
    return word != "hangs";
  }

  void GameWasKilled() {
    _counts.merge(After(_change));
    _change = 0;
  }

  std::string ToText() const { return fmt::format("{} items, {} moves", Join(_counts), Join(_moves)); }

 private:
  std::set<int64_t> After(int64_t change) const {
    std::set<int64_t> changed;
    for (const int64_t count : _counts) changed.insert(count + change);
    return changed;
  }
  static std::string Join(const std::set<int64_t>& values) {
    std::string text;
    for (const int64_t value : values) text += (text.empty() ? "" : " or ") + std::to_string(value);
    return text;
  }

  std::set<int64_t> _counts = {0};
  std::set<int64_t> _moves = {0};
  int64_t _change = 0;
};

// Starts the game and kills it after this many milliseconds, or lets it end. Mostly they count from its first word, so
// that it gets to play on a busy machine too. False where the judge objects.
bool PlayOnce(Judge& judge, const std::string& folder, const std::string& mode, int milliseconds) {
  int pipes[2];
  if (pipe(pipes) != 0) throw std::runtime_error("There is no pipe");
  const std::string seed = std::to_string(chance());
  const pid_t game = fork();
  if (game == 0) {
    dup2(pipes[1], STDOUT_FILENO);
    dup2(open((folder + "/log.txt").c_str(), O_WRONLY | O_CREAT | O_TRUNC, 0600), STDERR_FILENO);
    close(pipes[0]);
    execl("/proc/self/exe", "kill-game", mode.c_str(), folder.c_str(), seed.c_str(), nullptr);
    _exit(127);
  }
  close(pipes[1]);
  std::jthread killer;
  const auto killLater = [&killer, game, milliseconds] {
    if (milliseconds == 0 || killer.joinable()) return;
    killer = std::jthread([game, milliseconds] {
      std::this_thread::sleep_for(std::chrono::milliseconds(milliseconds));
      kill(game, SIGKILL);
    });
  };
  if (Below(4) == 0) killLater();
  FILE* const heard = fdopen(pipes[0], "r");
  char word[16];
  long long value = 0;
  bool isFine = true, isFinished = false;
  while (isFine && std::fscanf(heard, "%15s %lld", word, &value) == 2) {
    killLater();
    isFine = judge.Hear(word, value);
    isFinished = std::string_view(word) == "finished";
    if (!isFine)
      std::cout << "The game says \"" << word << ' ' << value << "\", and there should be " << judge.ToText();
  }
  if (!isFine) kill(game, SIGKILL);
  std::fclose(heard);
  int status = 0;
  waitpid(game, &status, 0);
  judge.GameWasKilled();
  const bool endedAsItShould = milliseconds > 0 ? WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL : isFinished;
  if (isFine && !endedAsItShould) std::cout << "The game ended by itself";
  return isFine && endedAsItShould;
}

int KillAgainAndAgain(int times, unsigned seed) {
  chance.seed(seed);
  const std::string folder = std::filesystem::temp_directory_path() / ("kill-game-" + std::to_string(getpid()));
  std::filesystem::create_directories(folder);
  Judge judge;
  for (int i = 0; i <= times; ++i) {
    const bool isLast = i == times;
    if (!PlayOnce(judge, folder, isLast ? "--finish" : "--play", isLast ? 0 : 1 + Below(2000))) {
      std::cout << "\nat start " << i + 1 << " with the seed " << seed << "; see " << folder << std::endl;
      return 1;
    }
    std::cout << '\r' << i << " times killed: " << judge.ToText() << "    " << std::flush;
  }
  std::cout << "\nNothing was lost, and nothing came twice." << std::endl;
  std::filesystem::remove_all(folder);
  return 0;
}

}  // namespace

int main(int argc, char** argv) {
  const std::string mode = argc > 1 ? argv[1] : "200";
  if (!mode.starts_with("--"))
    return KillAgainAndAgain(std::stoi(mode), argc > 2 ? std::stoul(argv[2]) : std::random_device()());
  if (argc < 4) return 2;
  chance.seed(std::stoul(argv[3]));
  Play play(argv[2]);
  mode == "--finish" ? play.Finish() : play.Run();
  return 0;
}

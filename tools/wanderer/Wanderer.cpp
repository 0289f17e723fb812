/*
 * Plays the game by throwing dice and throws an exception as soon as something looks broken. The
 * constructor prepares the clock and the scripted services and starts the game. Each step may act
 * on some rare habits, then types or taps, and at last checks the log and the number of won
 * levels. Finish mends the network, restarts the game and looks for payments without an answer.
 * The network variable is shared with the Road under the game, and the counted taps and the mood
 * steer where the next tap goes.
 */
#include "tools/wanderer/Wanderer.h"

#include <iostream>

#include "engine/data/Culture.h"
#include "engine/data/Unicode.h"
#include "engine/platform/StandIn.h"
#include "engine/scene/SceneTree.h"
#include "engine/widgets/Receivers.h"
#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/Helpers/Infrastructure/EnumNames.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/IMultiplayerLevelService.h"
#include "game/duels/MultiplayerLevelsModule/Infrastructure/MultiplayerLevelModel.h"
#include "game/levels/LevelsModule/Infrastructure/LevelQueries.h"
#include "game/lobby/Lobby/Feature/Popups/LanguagePopup.h"
#include "game/play/Gameplay/Feature/Screen/GameplayPopupPresenter.h"
#include "game/play/Gameplay/Infrastructure/KeyboardLetterView.h"
#include "game/play/Gameplay/Infrastructure/LetterPhraseBlockView.h"
#include "game/player/UserProfile/Infrastructure/MultiplayerProgressData.h"
#include "game/player/UserProfile/Infrastructure/StoreGeneralData.h"
#include "game/player/UserSettingsModule/Infrastructure/ILanguageService.h"
#include "tests/Player.h"

namespace game {

using engine::Player;
using engine::StandIn;

namespace {

// The words are sought anywhere in a path, with their case: "rofile" fits both "Profile" and
// "profile", and the slash in "/StoryEventWidgetView" keeps the holiday's widget out. The seed
// picks the favourite by its remainder, so 23 gives the fourth, "festival".
const std::vector<Wanderer::Mood> kMoods = {
    {"anything", {}},
    {"journey", {"SoloPlayLevelButton", "HardPlayLevelButton", "nextButton", "StarLevel"}},
    {"story", {"/StoryEventWidgetView", "actionButton", "nextButton", "continueButton"}},
    {"festival", {"HolidayEvent", "HolidayStoryEventWidgetView", "actionButton", "nextButton", "freeClaimButton"}},
    {"duels", {"DuelPlayLevelButton", "activateBoosterButton", "startGameButton", "Multiplayer", "backToLobbyBtn"}},
    {"calendar", {"DailyChallenge", "nextButton"}},
    {"cup", {"Tournament", "nextButton", "SoloPlayLevelButton", "HardPlayLevelButton"}},
    {"shop", {"store", "Store", "buy", "Buy", "Offer", "collect", "Purchase"}},
    {"profile", {"rofile", "Avatar", "Character", "Claims", "nickname"}},
    {"missions", {"DailyMission", "nextButton", "SoloPlayLevelButton"}},
};

// In the middle of the festival.
constexpr std::chrono::sys_days kFirstDay(std::chrono::year(2026) / 1 / 14);

constexpr engine::Vector2 kScreens[] = {{1080, 1920}, {1080, 2340}, {1536, 2048}};

constexpr Network kTroubles[] = {Network::Slow, Network::Poor, Network::None};

// The first is the usual one.
constexpr const char* kAds[] = {"{}", R"({"isRewarded": false})", R"({"loadError": "no fill"})",
                                R"({"displayError": "no picture"})"};
constexpr const char* kPayments[] = {R"("Succeed")", R"("Defer")", R"("UserCancelled")", R"("PaymentDeclined")"};
constexpr const char* kNoPayment = R"("UserCancelled")";

// Errors that are no fault of the game: the network's, with a catalogue that is still on its way, those of ads and
// payments, calls in a session that is over or whose answer was lost, which are made again, a win after the cup's end,
// and waits that end with the game. None of them may cost the player anything.
constexpr const char* kExpectedErrors[] = {Road::kFailure,
                                           "Product data not found",
                                           "UserCancelled",
                                           "PaymentDeclined",
                                           "ExistingPurchasePending",
                                           "PermissionDenied",
                                           "ALREADY_PARTICIPATING",
                                           "SOURCE_VERSION_MISMATCH",
                                           "The balance has another",
                                           "Already there",
                                           "SCORES_NOT_ACCEPTED",
                                           "Earned too late",
                                           "was cancelled",
                                           "was canceled"};

// A step that finds no place lets half a second pass in TapSomething, so 240 of them make two
// minutes.
constexpr int kMostIdleSteps = 240, kMostVainTaps = 150;

template <class List>
const auto& PickOne(const List& all) {
  return all[Below(std::size(all))];
}
// The second throw can hit the first entry too: of four, the first comes up in 2/3 + 1/12 = 3/4 of
// the cases and each other in 1/12.
template <class List>
const auto& PickMostlyFirst(const List& all) {
  return Below(3) ? all[0] : PickOne(all);
}

bool Has(const std::string& line, const char* text) { return line.find(text) != line.npos; }

void Say(const std::string& what) { std::cout << what << std::endl; }

// Takes the object's name and those of up to three parents, which is enough to tell places apart
// without depending on the whole tree.
std::string PathOf(const SceneObject& object) {
  std::string path = object.Name();
  auto parent = object.Parent();
  for (int up = 0; parent && up < 3; parent = parent->Parent(), ++up) path = parent->Name() + "/" + path;
  return path;
}

template <class T>
std::vector<Ref<T>> FindAll() {
  std::vector<Ref<T>> all;
  for (const auto& root : engine::Scenes::Roots())
    for (const auto& one : root->GetAllBelow<T>()) all.push_back(one);
  return all;
}

// Whether a tap there ends with this object.
bool Takes(const SceneObject& object, engine::Vector2 point) {
  // The first hit may be a mere picture or text, so the tap climbs to the nearest parent that
  // receives clicks. If something else lies in front, the climb ends elsewhere.
  const auto hit = engine::SceneTree::At(point);
  Ref<SceneObject> taker = hit.empty() ? nullptr : hit.front();
  while (taker && !taker->Get<engine::IClickReceiver>()) taker = taker->Parent();
  return taker && taker.Get() == &object;
}

bool IsOnScreen(engine::Vector2 point) {
  const engine::Vector2 size = engine::Screen::Size();
  return point.x >= 0 && point.y >= 0 && point.x <= size.x && point.y <= size.y;
}

}  // namespace

Wanderer::Wanderer(std::string folder, unsigned seed)
    : _folder(std::move(folder)), _favourite(kMoods[seed % kMoods.size()]), _mood(&_favourite) {
  // The date and the scripts have to be set before the game starts, as it may ask for them at
  // once.
  engine::Clock::Set(kFirstDay);
  if (Below(4) == 0) StandIn::Script("Consent.Initialize", {R"({"countryCode": "us"})"});
  ChangeAdsAndPayments();
  StartGame();
}

// Writes down what was logged since the last check, also when a complaint ends the walk.
Wanderer::~Wanderer() { TakeLog(); }

void Wanderer::Step() {
  ++_steps;
  SitThroughAd();
  static constexpr struct {
    int inThousandSteps;
    void (Wanderer::*act)();
  } kHabits[] = {{4, &Wanderer::StartAnew},      {6, &Wanderer::GoAway},
                 {3, &Wanderer::ChangeNetwork},  {3, &Wanderer::ChangeAdsAndPayments},
                 {2, &Wanderer::ChangeLanguage}, {4, &Wanderer::ChangeMood},
                 {10, &Wanderer::Swipe}};
  // Each habit has its own throw, so several can act in one step, in the order of the table. In
  // 2000 steps a habit of 4 comes up about 8 times.
  for (const auto& habit : kHabits)
    if (Below(1000) < habit.inThousandSteps) (this->*habit.act)();
  // With the habit alone an outage would last some 333 steps on average; this cuts it to about 36.
  if (_network == Network::None && Below(40) == 0) ChangeNetwork();
  // One step in four taps without trying to type; the others tap only where nothing could be
  // typed.
  if (Below(4) == 0 || !Type()) TapSomething();
  CheckLog();
  CheckWonLevels();
}

void Wanderer::Finish() {
  // The network has to be fine before the game starts again, or the open payments could not be
  // settled in the time that follows.
  _network = Network::Fine;
  ComeBack(false);
  Loop::RunFor(200);
  CheckLog();
  CheckPayments();
}

// May say that nothing went wrong only after Finish has returned, as any complaint would have
// thrown before.
std::string Wanderer::Summary() const {
  return fmt::format("{} steps, {} starts, {} levels won, {} places seen. Nothing went wrong.", _steps, _starts,
                     _wonLevels, _taps.size());
}

void Wanderer::StartGame() {
  ++_starts;
  _game.emplace(_folder, PickOne(kScreens));
  // The route belongs to the game just made, so a new Road has to be laid over it after every
  // start.
  engine::Http::SetTransport(std::make_shared<Road>(_game->RouteToBackend(), _network));
  Loop::RunFor(3);
}

void Wanderer::EndGame(bool isKilled) {
  const engine::UtcTime now = engine::Clock::UtcNow();
  const std::string written = _folder + "-written";
  // The copy is taken while the game still runs, since ending it may write more. Putting the copy
  // back afterwards leaves the next start only what was on disk at the moment of the kill. The
  // rename also clears the copy's name for the next time.
  if (isKilled) std::filesystem::copy(_folder, written, std::filesystem::copy_options::recursive);
  _game.reset();
  if (isKilled) {
    std::filesystem::remove_all(_folder);
    std::filesystem::rename(written, _folder);
  }
  engine::Clock::Set(now);  // which ended with the game
}

void Wanderer::ComeBack(bool isKilled) {
  Say(isKilled ? "kills the game" : "ends the game");
  const bool wasKnown = _game->IsPlayerKnown();
  // Has to be read before EndGame destroys the game that holds it.
  const Belongings before = wasKnown ? _game->PlayersBelongings() : Belongings();
  EndGame(isKilled);
  StartGame();
  // Without a network the player may not be known in time; then there is nothing to compare, and
  // that is no complaint.
  const bool isKnown = Loop::RunUntil([this] { return _game->IsPlayerKnown(); }, 10);
  if (!wasKnown || !isKnown) return;
  const std::string loss = FindLoss(before, _game->PlayersBelongings());
  if (!loss.empty()) Complain(loss);
}

// Two times in three the absence is 10 to the power of 0.5 to 4.5, from 3 seconds to almost 9
// hours, with short ones as likely as long ones. Otherwise it is 100,000 to 400,000 seconds, about
// one to five days.
void Wanderer::GoAway() {
  // For seconds or hours, and now and then for days.
  const double seconds = Below(3) ? std::pow(10, 0.5 + Below(1000) * 0.004) : 1e5 * (1 + Below(4));
  Say(fmt::format("is away for {:.1f} minutes", seconds / 60));
  Player::SetFocus(false);
  Player::SetPaused(true);
  // The clock jumps while the game is paused, so that it meets the gap when it resumes, as on a
  // phone.
  engine::Clock::Set(engine::Clock::UtcNow() + std::chrono::seconds(static_cast<int64_t>(seconds)));
  Player::SetPaused(false);
  Player::SetFocus(true);
  Loop::RunFor(Below(10) * 0.1);
}

void Wanderer::ChangeNetwork() {
  // Any trouble goes back to a fine network first; one never turns straight into another.
  _network = _network == Network::Fine ? PickOne(kTroubles) : Network::Fine;
  Say("has a network that is " + ToStringValue(_network));
}

void Wanderer::ChangeAdsAndPayments() {
  // Whether this player pays at all is thrown once for the whole walk; one who doesn't cancels
  // every purchase.
  const std::string ad = PickMostlyFirst(kAds), payment = _pays ? PickMostlyFirst(kPayments) : kNoPayment;
  StandIn::Script("AdMediation.rewarded", {ad});
  StandIn::Script("AdMediation.interstitial", {PickMostlyFirst(kAds)});
  StandIn::Script("Purchases.Buy", {payment});
  Say("has ads " + ad + " and payments " + payment);
}

// A time scale of 0 is taken as the sign of an ad. Nothing else in the step is done until time
// runs again.
void Wanderer::SitThroughAd() {
  const auto isOver = [] { return engine::Time::Scale() > 0; };
  if (!isOver() && !Loop::RunUntil(isOver, 60)) Complain("An ad doesn't end");
}

void Wanderer::ChangeMood() {
  _mood = Below(2) ? &_favourite : &PickOne(kMoods);
  // Two times in three one letter in about 60 is thrown at random, otherwise one in 8.
  _lettersPerMistake = Below(3) ? 60 : 8;
  Say(std::string("is in the mood for ") + _mood->name);
}

void Wanderer::ChangeLanguage() {
  if (!TapIfThere("settingButton") || !TapIfThere("changeLanguageBtn") || !Player::IsThere("LanguagePopupView")) return;
  const auto rows = Player::Find("LanguagePopupView").GetAllBelow<LanguageItemView>();
  const bool isEnglish = _game->Service<ILanguageService>().CurrentLanguage() == "en";
  // From English any row may follow, even English itself; from another language the way leads back
  // to the first row.
  const auto& row = rows[isEnglish ? Below(rows.size()) : 0];
  row->toggle->Set(true);  // it may have to be scrolled to
  Say("chooses " + row->nameLanguageText->GetText());
  TapIfThere("selectButton");
}

void Wanderer::Swipe() {
  const engine::Vector2 size = engine::Screen::Size(), middle = size * 0.5F;
  // Each axis goes back, stays or goes on, independently. On a screen of 1080 by 1920 that is 432
  // across and 576 up or down, and one swipe in nine doesn't move at all.
  Player::Drag(middle, middle + engine::Vector2((Below(3) - 1) * 0.4F * size.x, (Below(3) - 1) * 0.3F * size.y));
}

std::vector<Wanderer::Place> Wanderer::FindPlaces() {
  std::vector<Place> places;
  // Keeps only what a tap at its centre would reach. An object with two receivers appears twice
  // under one path, which Choose evens out.
  for (const auto& receiver : FindAll<engine::IClickReceiver>()) {
    const auto& component = dynamic_cast<const Component&>(*receiver);
    const SceneObject& object = component.Owner();
    if (!component.IsActive() || !object.ActiveInHierarchy()) continue;
    const engine::Vector2 centre = object.GetRect().ToWorld(object.GetRect().Bounds().Center());
    if (IsOnScreen(centre) && Takes(object, centre)) places.push_back({PathOf(object), centre});
  }
  return places;
}

void Wanderer::TapSomething() {
  const std::vector<Place> places = FindPlaces();
  // Comes before the tap, so that it compares what is there now with what was there at the last
  // one.
  CheckWayOn(places);
  if (places.empty()) return Loop::RunFor(0.5);
  const Place& place = Choose(places);
  ++_taps[place.path];
  Say("taps " + place.path);
  Player::Press(place.centre);
  // One tap in four is followed almost at once by the next step, while what it began may still be
  // under way.
  Loop::RunFor(Below(4) ? 0.7 : 0.05);
}

bool Wanderer::TapIfThere(const std::string& name) {
  for (const Place& place : FindPlaces()) {
    // The slash makes the whole last name match, not just its end. These taps are not counted in
    // _taps, so they don't make a place less attractive.
    if (!place.path.ends_with("/" + name)) continue;
    Player::Press(place.centre);
    Loop::RunFor(1);
    return true;
  }
  return false;
}

const Wanderer::Place& Wanderer::Choose(const std::vector<Place>& places) const {
  std::map<std::string, int> counts;
  for (const Place& place : places) ++counts[place.path];
  std::vector<double> wishes;
  // Places with the same path share one wish: ten keys of equal path and wish 1 weigh 0.1 each, so
  // a keyboard doesn't drown a single button.
  for (const Place& place : places) wishes.push_back(WishFor(place.path) / counts[place.path]);
  return places[std::discrete_distribution<size_t>(wishes.begin(), wishes.end())(chance)];
}

double Wanderer::WishFor(const std::string& path) const {
  const auto tapped = _taps.find(path);
  // An untried place has 1, one tapped three times 1 / sqrt(4) = 0.5. Each fitting word of the
  // mood multiplies by ten, so a liked place falls to the level of an untried one only after 99
  // taps.
  double wish = tapped == _taps.end() ? 1 : 1 / std::sqrt(1.0 + tapped->second);
  for (const char* const word : _mood->likes)
    if (Has(path, word)) wish *= 10;
  return wish;
}

bool Wanderer::Type() {
  int letters = 0;
  // Sets out for 1 to 40 letters and stops at the first that can't be typed. The duel is asked
  // only where no level takes a letter.
  for (const int most = 1 + Below(40); letters < most && (TypeInLevel() || TypeInDuel());) ++letters;
  if (letters == 0) return false;
  Say(fmt::format("types for {} letters", letters));
  // Typing counts as getting on, so the counts that lead to a complaint begin anew.
  _idleSteps = _vainTaps = 0;
  return true;
}

// Gives null outside of play, while the screen has no model yet, and when no stage accepts input.
// The stage belongs to the game's model, so the pointer is fetched afresh for each letter.
const GameSessionModel* Wanderer::StageInPlay() {
  if (_game->Service<IGlobalStateManager>().CurrentState() != GameState::Gameplay) return nullptr;
  const auto* const screen = dynamic_cast<GameplayPopupPresenter*>(_game->Service<IGameplayProvider>().Gameplay());
  if (!screen || !screen->GameModel()) return nullptr;
  for (const auto& stage : screen->GameModel()->gameSessions)
    if (stage->presenter && stage->presenter->CanExecute()) return stage.get();
  return nullptr;
}

bool Wanderer::TypeInLevel() {
  const GameSessionModel* const stage = StageInPlay();
  if (!stage || IsAllLettersCompleted(*stage->session->Level())) return false;
  const bool hasTyped = PressKey(*GetSelectedPhraseLetter(stage->session->Level()->phrase).alphabetLetter);
  Loop::RunFor(0.17);
  return hasTyped;
}

bool Wanderer::TypeInDuel() {
  if (!Player::IsThere("GameplayMultiplayerPopupView")) return false;
  Loop::RunFor(0.8);
  const bool isPlayersTurn = Player::IsThere("playerPanel/Round") && !Player::IsThere("TurnChangePopupView");
  // During the other's turn nothing is pressed, but seven times in eight it passes for a letter,
  // so that Type keeps waiting in rounds of 0.8 seconds. The eighth ends the wait and lets the
  // player tap something.
  if (!isPlayersTurn) return Below(8);
  const std::string levelId = _game->Profile().Get<MultiplayerProgressData>().startedLevelIds.back();
  // The level is made again from its id to learn the answer. Its letters are matched with the
  // cells on screen by position.
  const auto level = _game->Service<IMultiplayerLevelService>().CreateLevel(levelId, "en");
  const auto cells = Player::Find("phraseView").GetAllBelow<LetterPhraseBlockView>();
  const auto isSelected = [](const auto& cell) { return cell->Owner().Find("Selection")->ActiveSelf(); };
  const auto selected = std::ranges::find_if(cells, isSelected) - cells.begin();
  return selected < std::ssize(level->phrase.letters) && PressKey(*level->phrase.letters[selected].alphabetLetter);
}

bool Wanderer::PressKey(const AlphabetLetterModel& letter) {
  const auto keys = FindAll<KeyboardLetterView>();
  // The keys are told apart by the text they show, so the letter is raised by the rules of its own
  // language.
  const char16_t capital = letter.cultureInfo->ToUpper(letter.letter);
  const auto isMeant = [name = engine::ToUtf8({&capital, 1})](const auto& key) {
    return key->Owner().template GetAllBelow<engine::Text>().front()->GetText() == name;
  };
  const auto right = std::ranges::find_if(keys, isMeant);
  if (right == keys.end()) return false;
  // The random key can be the right one by chance. A mistake returns true as well, as a key was
  // pressed.
  const bool isMistake = Below(_lettersPerMistake) == 0;
  Player::Press((isMistake ? PickOne(keys) : *right)->GetRect().WorldPosition());
  return true;
}

std::vector<std::string> Wanderer::TakeLog() {
  const std::vector<std::string> lines = _log->Lines();
  for (const std::string& line : lines) std::cerr << line << '\n';
  _log.reset();  // an older one would take what comes as well
  _log.emplace();
  return lines;
}

void Wanderer::Complain(const std::string& what) const {
  // The picture has to be taken before the throw, which ends the game as it unwinds.
  Player::Shoot(_folder + "/screen");
  throw std::runtime_error(what);
}

void Wanderer::CheckLog() {
  for (const std::string& line : TakeLog()) {
    const auto isIn = [&line](const char* text) { return Has(line, text); };
    const bool isError = line.starts_with("error") || line.starts_with("exception");
    // A line is excused if it contains any of the expected texts, wherever they stand.
    if (isError && std::ranges::none_of(kExpectedErrors, isIn)) Complain(line);
    CheckPurchase(line);
  }
}

// The lines have to come in their order, as the flag carries over from one to the next and from
// step to step: the popup's opening sets it, and a line of the store clears it. If the popup
// closes with the flag still set, the store was never asked, which only a bad network excuses.
void Wanderer::CheckPurchase(const std::string& line) {
  if (Has(line, "Store Purchase Loading Popup opened")) _waitsForStore = true;
  if (Has(line, "[IAP]")) _waitsForStore = false;
  if (_waitsForStore && Has(line, "Store Purchase Loading Popup closed") && _network == Network::Fine)
    Complain("A purchase failed before the store heard of it");
}

void Wanderer::CheckWonLevels() {
  if (!_game->IsPlayerKnown()) return;
  // The new count replaces the old one at once, so each check compares with the one just before,
  // also across restarts.
  const int before = std::exchange(_wonLevels, _game->Service<ILevelProgressManager>().CompletedLevels());
  if (_wonLevels < before) Complain(fmt::format("Of {} won levels {} are left", before, _wonLevels));
}

void Wanderer::CheckWayOn(const std::vector<Place>& places) {
  // A set, so that it doesn't matter how many places share a path or in which order they are
  // found.
  std::set<std::string> paths;
  for (const Place& place : places) paths.insert(place.path);
  _idleSteps = places.empty() ? _idleSteps + 1 : 0;
  // Without a network the game may wait for one.
  _vainTaps = paths == _paths && _network == Network::Fine ? _vainTaps + 1 : 0;
  _paths = std::move(paths);
  if (_idleSteps == kMostIdleSteps) Complain("There is nothing to tap for two minutes");
  if (_vainTaps == kMostVainTaps) Complain("Taps change nothing");
}

void Wanderer::CheckPayments() {
  if (!_game->IsPlayerKnown()) Complain("The game doesn't start");
  // Purchases without a transaction id are passed over; only those with one must be processed by
  // the end.
  for (const PurchaseDetails& purchase : _game->Profile().Get<StoreGeneralData>().purchasesHistory)
    if (!purchase.processed && !purchase.transactionId.empty())
      Complain("A payment has no answer: " + engine::Json::Write(purchase));
}

}  // namespace game

#include <gmock/gmock.h>

#include "engine/core/Container.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/draw/Window.h"
#include "engine/platform/AdMediationStandIn.h"
#include "engine/platform/AdView.h"
#include "engine/platform/AttributionStandIn.h"
#include "engine/platform/ConsentStandIn.h"
#include "engine/platform/OptionsPanel.h"
#include "engine/platform/ProductAnalyticsStandIn.h"
#include "engine/platform/PurchasesStandIn.h"
#include "engine/platform/PushStandIn.h"
#include "engine/platform/ReviewStandIn.h"
#include "engine/templates/Template.h"
#include "tests/Player.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::Not;

class PlatformTests : public testing::Test {
 protected:
  PlatformTests() { Files::SetDataFolder(_folder); }
  ~PlatformTests() override {
    Loop::Shutdown();
    StandIn::Reset();
  }

  // Declared before the container, so the folder is still there while the container is destroyed.
  const TestFolder _folder;
  Container container;
};

// Adds a result only when the task completes, so the size of the list tells whether an answer has
// come. The list must outlive the task.
template <class T>
Task<> Keep(Task<T> task, std::vector<T>& results) {
  T result = co_await task;
  results.push_back(std::move(result));
}

TEST_F(PlatformTests, WritesCallsDownWithoutTheirSecrets) {
  const auto analytics = std::make_shared<ProductAnalyticsStandIn>();
  analytics->Start("secret key");
  analytics->SendEvent("level \"1\" won", {{"mistakes", int64_t{2}}, {"is hard", false}, {"time", 1.5}});
  analytics->SendRevenue("coins", 1, 1.99, "secret receipt", "secret signature", "store", {});
  const auto attribution = std::make_shared<AttributionStandIn>();
  attribution->Configure("secret key", "app", false);

  EXPECT_EQ(StandIn::Calls().size(), 4);
  // Keys, receipt and signature are passed in with the word "secret", so finding it in any of the
  // four calls means that one was written down.
  EXPECT_THAT(StandIn::Calls(), Each(Not(HasSubstr("secret"))));
  // Parameters are written sorted by name, not in the order given, and quotes inside a name are
  // escaped.
  EXPECT_EQ(StandIn::Calls()[1], R"({"call":"ProductAnalytics.SendEvent","name":"level \"1\" won",)"
                                 R"("parameters":{"is hard":false,"mistakes":2,"time":1.5}})");
  EXPECT_GT(analytics->SessionId(), 0);
}

TEST_F(PlatformTests, AnswersInALaterFrameWhatWasScripted) {
  const auto push = std::make_shared<PushStandIn>();
  std::vector<bool> answers;
  // The middle answer is valid JSON but no bool, so it is logged and the default, true, is used.
  // The fourth call finds the list used up and gets the default too, without a log line.
  StandIn::Script("Push.AskPermission", {"false", "\"perhaps\"", "true"});
  for (const size_t count : {1, 2, 3, 4}) {
    // Made anew in each round, so it holds only the lines of that round.
    const LogCapture log;
    Keep(push->AskPermission(true), answers).Forget();
    EXPECT_EQ(answers.size(), count - 1);
    Loop::Step();
    EXPECT_EQ(answers.size(), count);
    EXPECT_EQ(log.Has("Push.AskPermission"), count == 2);  // that is no answer: it is as if nothing were scripted
  }
  EXPECT_THAT(answers, ElementsAre(false, true, true, true));
}

TEST_F(PlatformTests, DevelopersScriptServicesWithAFileForEachStart) {
  Files::Write(_folder + "/services.json",
               R"({"Consent.Initialize": [{"shouldCollect": true, "countryCode": "US"}, {"countryCode": "CA"}]})");
  const auto consent = std::make_shared<ConsentStandIn>();
  for (int start = 0; start < 2; ++start) {
    // Stands for a new start of the program: the script begins again with its first answer, so the
    // second round gets "US" and not "CA", and the list of calls on disk begins anew and holds one
    // line, not two.
    StandIn::UseFolder(_folder);
    std::vector<IConsent::Status> answers;
    Keep(consent->Initialize(), answers).Forget();
    Loop::Step();
    ASSERT_EQ(answers.size(), 1);
    EXPECT_TRUE(answers[0].shouldCollect);
    EXPECT_EQ(answers[0].countryCode, "US");
    EXPECT_EQ(Files::Read(_folder + "/services.jsonl"), "{\"call\":\"Consent.Initialize\"}\n");
  }
}

// Notes what it hears, and leaves every purchase open until it is told to confirm.
struct Customer : IPurchaseListener {
  void OnStarted() override { heard.push_back("started"); }
  void OnStartFailed(StartFailure reason, const std::string&) override {
    heard.push_back("start failed " + std::to_string(static_cast<int>(reason)));
  }
  bool OnPurchased(const StoreProduct& product) override {
    heard.push_back("purchased " + product.id);
    transactions.push_back(product.transactionId);
    last = product;
    // False means not yet delivered, so the store keeps the purchase open until Confirm is called.
    return false;
  }
  void OnDeferred(const StoreProduct& product) override {
    heard.push_back("deferred " + product.id);
    last = product;
  }
  void OnFailed(const StoreProduct& product, const std::string& reason) override {
    heard.push_back(reason + " " + product.id);
  }
  std::vector<std::string> heard, transactions;
  StoreProduct last;  // of which it heard
};

TEST_F(PlatformTests, PurchasesEndAsScripted) {
  using Lines = std::vector<std::string>;
  // One row for each way a purchase can go: what Buy answers, how a deferred one settles later,
  // what the listener hears and how many payments are reported. A deferred purchase reports its
  // payment only if it succeeds in the end.
  const struct {
    std::string buy, settle;
    Lines heard;
    size_t payments;
  } cases[] = {{"Succeed", "Succeed", {"purchased coins"}, 1},
               {"UserCancelled", "Succeed", {"UserCancelled coins"}, 0},
               {"Defer", "Succeed", {"deferred coins", "purchased coins"}, 1},
               {"Defer", "PaymentDeclined", {"deferred coins", "PaymentDeclined coins"}, 0}};
  for (const auto& c : cases) {
    Customer customer;
    Lines payments;
    const auto store = std::make_shared<PurchasesStandIn>(container);
    store->ReportPaymentsBy([&payments](std::string payment) {
      payments.push_back(std::move(payment));
      return CompletedTask();
    });
    // Json::Write puts the quotes around the word, as scripts are JSON texts.
    StandIn::Script("Purchases.Buy", {Json::Write(c.buy)});
    StandIn::Script("Purchases.Settle", {Json::Write(c.settle)});
    store->Start({{"coins", true, 1.99}}, customer);
    // Products are known only after the start has been answered, a frame later.
    EXPECT_EQ(store->Find("coins"), nullptr);
    Loop::Step();
    EXPECT_EQ(store->Find("coins")->priceText, "$1.99");
    customer.heard.clear();
    store->Buy("coins", "payment 7");
    EXPECT_THAT(customer.heard, ElementsAre());
    // One second more than a deferred purchase takes to settle, so the second message has come as
    // well.
    Loop::RunFor(PurchasesStandIn::kSettleSeconds + 1);
    EXPECT_EQ(customer.heard, c.heard);
    // With round brackets this makes a list of that many copies, an empty one for 0.
    EXPECT_EQ(payments, Lines(c.payments, "payment 7"));
    // Open purchases outlast the store that made them, so one left unconfirmed would be delivered
    // in the next case. A cancelled purchase leaves "last" empty here.
    store->Confirm(customer.last);
  }
}

TEST_F(PlatformTests, APurchaseIsDeliveredAgainUntilItIsConfirmed) {
  Customer customer;
  // Each call makes a new store, as a new start of the program would; only what is kept outside
  // the store carries over.
  const auto start = [&](const std::string& offer = "coins") {
    auto store = std::make_shared<PurchasesStandIn>(container);
    store->Start({{offer, true, 1.99}}, customer);
    Loop::Step();
    return store;
  };
  // The first start fails with reason 1, and null stands for a start without failure. Later starts
  // find the script used up and succeed.
  StandIn::Script("Purchases.Start", {"1", "null"});
  start();
  start()->Buy("coins", "payment");
  Loop::Step();
  // The open purchase of coins comes back although this store offers only gems. Once confirmed, it
  // is gone at the next start.
  start("gems")->Confirm(customer.last);
  start();
  EXPECT_THAT(customer.heard,
              ElementsAre("start failed 1", "started", "purchased coins", "started", "purchased coins", "started"));
  // Delivered twice, it is still one transaction, by which a game can tell a repeat from a second
  // purchase.
  EXPECT_EQ(customer.transactions[0], customer.transactions[1]);
}

TEST_F(PlatformTests, InAWindowThePlayerIsAskedBeforeMoneyIsTaken) {
  // Lets SDL open a window without a screen; it has to be set before the window is made.
  setenv("SDL_VIDEODRIVER", "dummy", 1);
  Player::Open();
  const Window window("Test");
  Customer customer;
  const auto store = std::make_shared<PurchasesStandIn>(container);
  store->Start({{"coins", true, 1.99}, {"gems", true, 2.99}}, customer);
  Loop::Step();
  const auto buy = [&] {
    customer.heard.clear();
    store->Buy("coins", "payment");
    Loop::Step();
  };
  buy();
  store->Buy("gems", "payment");
  // Taps count only once the sheet has been open for a while: those at 0 and 0.5 seconds do
  // nothing, the one at 1 second pays. This wait runs on although the time scale is 0.
  Player::Click("payButton");
  Loop::RunFor(0.5);
  Player::Click("payButton");  // the second tap of a hurried finger
  EXPECT_THAT(customer.heard, ElementsAre("ExistingPurchasePending gems")) << "one sheet at a time";
  EXPECT_EQ(Time::Scale(), 0) << "the game waits behind it";
  Loop::RunFor(0.5);
  Player::Click("payButton");
  EXPECT_THAT(customer.heard, ElementsAre("ExistingPurchasePending gems", "purchased coins"));
  EXPECT_FALSE(Player::IsThere("PaymentView"));
  // Without this the purchase would stay open and could be delivered again later in the test.
  store->Confirm(customer.last);

  buy();
  Loop::RunFor(1);
  Player::Click("cancelButton");
  EXPECT_THAT(customer.heard, ElementsAre("UserCancelled coins"));
  EXPECT_EQ(Time::Scale(), 1);

  buy();
  Loop::RunFor(1);
  EXPECT_TRUE(Player::IsThere("PaymentView"));
  // Ends the loop while the sheet is open. The listener hears nothing, not even a cancellation.
  Loop::Shutdown();
  EXPECT_THAT(customer.heard, ElementsAre()) << "the window was closed: nothing was bought";

  // With a scripted answer the purchase completes in the next frame, without a sheet to tap.
  StandIn::Script("Purchases.Buy", {R"("Succeed")"});
  buy();
  EXPECT_THAT(customer.heard, ElementsAre("purchased coins")) << "who scripts the answer isn't asked";
}

TEST_F(PlatformTests, AdsLoadShowAndRewardAsPlanned) {
  // Each plan is the JSON that scripts one ad unit, and an empty one takes the usual course. With
  // a load error, Show fails because no ad is ready, and the load error is heard once more
  // afterwards.
  const struct {
    std::string plan;
    std::vector<std::string> heard;
  } cases[] = {{"{}", {"loaded", "displayed", "paid", "rewarded", "hidden"}},
               {R"({"isRewarded":false})", {"loaded", "displayed", "paid", "hidden"}},
               {R"({"loadError":"no fill"})", {"no fill", "The ad is not ready", "no fill"}},
               {R"({"displayError":"broken"})", {"loaded", "broken"}}};
  for (const auto& [plan, expected] : cases) {
    std::vector<std::string> heard;
    const auto ads = std::make_shared<AdMediationStandIn>(container);
    IAdMediation::Channel& channel = ads->Of(AdFormat::Rewarded);
    // Holds its text by value and takes any arguments, so it fits events of different kinds.
    const auto note = [&heard](std::string text) { return [&heard, text](auto&&...) { heard.push_back(text); }; };
    const auto fail = [&heard](const std::string&, const IAdMediation::Error* error, auto...) {
      heard.push_back(error->message);
    };
    // Kept in a named array so that they last until the events have been compared, and declared
    // after the list they write to, so they end before it.
    const Subscription subscriptions[] = {
        channel.Loaded.Subscribe(note("loaded")),    channel.Displayed.Subscribe(note("displayed")),
        channel.RevenuePaid.Subscribe(note("paid")), channel.RewardReceived.Subscribe(note("rewarded")),
        channel.Hidden.Subscribe(note("hidden")),    channel.LoadFailed.Subscribe(fail),
        channel.DisplayFailed.Subscribe(fail)};
    StandIn::Script("AdMediation.unit", {plan});
    ads->Load(AdFormat::Rewarded, "unit");
    // Loading takes a frame, so the ad can't be ready right after the call.
    EXPECT_FALSE(ads->IsReady(AdFormat::Rewarded, "unit"));
    Loop::Step();
    ads->Show(AdFormat::Rewarded, "unit", "");
    // An ad can be shown once: even after a good load, Show has used it up.
    EXPECT_FALSE(ads->IsReady(AdFormat::Rewarded, "unit"));
    Loop::RunFor(6);
    EXPECT_EQ(heard, expected) << plan;
  }
}

TEST_F(PlatformTests, AnAdCanBeClosedOnceItWasSeen) {
  Player::Open();
  const Ref<SceneObject> canvas = Instantiate(container, Assets::Load<SceneObject>("Engine/Advertisement"));
  const Ref<AdView> view = canvas->GetAllBelow<AdView>().at(0);
  // Hides the close button for two seconds. Each step below is a frame of one second, so the
  // button is absent after the first and there after the second.
  view->CountDown(2).Forget();
  const Task<> watching = view->Closed();
  Loop::Step(1);
  EXPECT_FALSE(canvas->Find("AdView/closeButton")->ActiveSelf());
  Loop::Step(1);
  EXPECT_TRUE(canvas->Find("AdView/closeButton")->ActiveSelf());
  Player::Shoot("advertisement");
  EXPECT_FALSE(watching.IsFinished());
  // Closing finishes the waiting task and destroys the whole canvas, which leaves the reference
  // empty.
  Player::Click("AdView/closeButton");
  EXPECT_TRUE(watching.IsFinished());
  EXPECT_FALSE(canvas);
}

TEST_F(PlatformTests, TestersRunAndChangeOptionsInThePanel) {
  Player::Open();
  const auto panel = std::make_shared<OptionsPanel>(container);
  const auto press = [] {
    Input::KeyPressed(Input::Key::Panel);
    Loop::Step();
  };
  press();
  EXPECT_THROW(Player::Find("OptionsPanelView"), std::invalid_argument);  // not initialised yet
  panel->Initialize();

  int runs = 0, language = 1, level = 7;
  bool isOpen = false;
  // Leaves the functions and choices empty. What is filled in later decides the kind of row: run
  // makes a command, get alone shows a value, get with set can be changed.
  const auto option = [](std::string label, std::string category, int priority = 0) {
    return std::make_shared<PanelOption>(PanelOption{std::move(label), std::move(category), priority, {}, {}, {}, {}});
  };
  // Ties an option to a local variable by reference. The panel hands over a variant, and std::get
  // takes the type of the variable from it, throwing if it holds another one.
  const auto value = [](std::shared_ptr<PanelOption> option, auto& value) {
    option->get = [&value] { return value; };
    option->set = [&value](const PanelOption::Value& to) {
      value = std::get<std::remove_reference_t<decltype(value)>>(to);
    };
    return option;
  };
  const auto win = option("Win the level", "Levels", 1);
  win->run = [&runs] {
    // Counted before the throw, so the test can see both that it ran and that the panel caught and
    // logged the exception.
    ++runs;
    throw std::runtime_error("no level is running");
  };
  const auto chosen = value(option("Language", "Settings"), language);
  chosen->choices = {"Deutsch", "English"};
  const auto seen = option("Player", "Settings");
  seen->get = [] { return "0815"; };
  panel->Add({win, chosen, value(option("Level", "Levels"), level), seen});
  panel->Add({value(option("Sound", "Settings"), isOpen)});

  press();
  Loop::Step();
  const Ref<SceneObject> rows = Player::Find("OptionsPanelView/ScrollView/viewport/content");
  EXPECT_TRUE(rows->GetAllBelow<OptionRow>().empty()) << "categories begin folded";
  // The second heading is opened first: opening the first one adds rows below it and would move
  // the second to another index.
  for (const int heading : {1, 0}) {
    const Rect& rect = rows->Child(heading).GetRect();
    Player::Press(rect.ToWorld(rect.Bounds().Center()));
  }
  std::vector<std::string> labels;
  for (const auto& row : rows->GetAllBelow<OptionRow>()) labels.push_back(row->Option()->label);
  // Rows are grouped by category and then go by priority: "Win the level" was added first, but its
  // priority of 1 puts it behind "Level" with 0.
  EXPECT_THAT(labels, ElementsAre("Level", "Win the level", "Language", "Player", "Sound"));
  Player::Shoot("options-panel");

  const auto tap = [&rows](int row, const char* widget) {
    // Rows are looked up anew for each tap, as an earlier one may have changed them.
    const Rect& rect = rows->GetAllBelow<OptionRow>()[row]->Owner().Find(widget)->GetRect();
    Player::Press(rect.ToWorld(rect.Bounds().Center()));
  };
  {
    const LogCapture log;
    tap(1, "button");
    EXPECT_TRUE(log.Has("Win the level: no level is running"));
  }
  // The typed 2 is added behind the 7 already there, which gives 72.
  tap(0, "input");
  Player::Write("2");
  // Steps through the choices and wraps around: from 1, the last of two, to 0. The row of the
  // player, tapped next, has no setter and changes nothing, and the last tap turns the sound on.
  tap(2, "button");
  tap(3, "button");
  tap(4, "button");
  EXPECT_THAT((std::vector{runs, level, language, int{isOpen}}), ElementsAre(1, 72, 0, 1));

  // Removing an option updates the open panel at once, leaving four of five rows.
  panel->Remove({win});
  EXPECT_EQ(rows->GetAllBelow<OptionRow>().size(), 4);
  Player::Click("OptionsPanelView/closeButton");
  EXPECT_FALSE(rows);
}

}  // namespace
}  // namespace engine

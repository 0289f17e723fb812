#include "engine/data/Prefs.h"
#include "game/online/Configurations/Feature/ConfigsProxyResolver.h"
#include "game/player/UserProfile/Infrastructure/UserData.h"
#include "game/start/SplashModule/Feature/BackendCommands.h"
#include "game/start/SplashModule/Feature/ConfigurationCommands.h"
#include "tests/GameModules.h"
#include "tests/start/SplashModule/ScriptedLogin.h"

namespace game {
namespace {

// Loads nothing and notes for whom; new players come to the segment "default".
struct Configurations final : IConfigurationsManager {
  Event<>& OnConfigurationsLoaded() override { return loaded; }
  bool Inited() const override { return true; }
  std::string CurrentSegment() const override { return segment; }
  std::string CurrentMediaSource() const override { return ""; }
  std::vector<std::string> SegmentNames() const override { return {}; }
  const std::map<std::string, std::vector<ConfigVariantForSegment>>& ConfigsVersions() const override {
    return versions;
  }
  // Notes the request as segment, media source and previous media source, so a player without any
  // of them leaves ",,". An empty segment becomes "default", and another one is kept as it was
  // asked for.
  Task<> LoadCollections(UserSegmentData user, CancellationToken) override {
    requests.push_back(user.segmentName + "," + user.mediaSource + "," + user.prevMediaSource);
    segment = user.segmentName.empty() ? "default" : user.segmentName;
    // Lets a test change something in the middle of a load, before its task is returned.
    if (duringLoad) duringLoad();
    return CompletedTask();
  }
  // Notes the domain and the number of collections, then passes the user on to the other overload,
  // so one such load leaves two entries in requests.
  Task<> LoadCollections(ConfigLoadOptions options, UserSegmentData user, CancellationToken token) override {
    requests.push_back(options.baseDomain + " " +
                       std::to_string(options.configBatchRequest.value().GetAllCollections().size()));
    return LoadCollections(std::move(user), std::move(token));
  }
  void RegisterErrorsObserver(std::function<Task<>()>) override {}
  void Reset() override {}

  Event<> loaded;
  std::string segment;
  std::map<std::string, std::vector<ConfigVariantForSegment>> versions{{"AdsSettings", {{"AdsSettings", "a", 7}}}};
  std::vector<std::string> requests;
  std::function<void()> duringLoad;
};

class Segments : public GameModules {
 protected:
  using Names = std::vector<std::string>;

  Segments() {
    // One test sets MediaSourceVersion, which changes whether campaigns count, so no test may
    // start with preferences left by another.
    engine::ObscuredPrefs::DeleteAll();
    module->Bind<IZephraneAuthManager>().ToInstance(login);
    module->Bind<IServerNotificationsProcessor>().ToInstance(notifications);
    module->Bind<IConfigurationsManager>().ToInstance(configurations);
    module->Bind<IAttributionWrapper>().ToInstance(campaign);
    module->Bind<IConfigsProxyResolver>().To<ConfigsProxyResolver>().AsSingle();
    module->Bind<SegmentAnalytics>().AsSingle();
    login.isAuthorized = true;
    profile.Initialize();
  }

  template <class Command>
  void Run() {
    module->Create<Command>()->ExecuteAsync({}).Forget();
  }
  void SetUserData(const std::string& segment, const std::string& mediaSource) {
    // Begins with a fresh UserData, so a test starts from these two values and not from what an
    // earlier run stored.
    UserData data;
    data.segmentName = segment;
    data.mediaSource = mediaSource;
    profile.Set(data);
  }
  std::string StoredSegment() const { return profile.Get<UserData>().segmentName.value_or(""); }
  // "old>new" for every report since the last call.
  std::string Reported() {
    std::string all;
    for (const std::string& call : engine::StandIn::Calls()) {
      const auto value = [&](const std::string& name) {
        // The 4 stands for the two quotes around the name, the colon and the quote that opens the
        // value. For "new segment" that is 11 + 4 = 15 characters to skip, and the value runs to
        // the next quote.
        const size_t start = call.find("\"" + name + "\":\"") + name.size() + 4;
        return call.substr(start, call.find('"', start) - start);
      };
      if (call.find("user segment set") != std::string::npos)
        all += value("previous segment") + ">" + value("new segment") + " ";
    }
    engine::StandIn::Reset();
    return all;
  }

  ScriptedLogin login;
  DeletedNotifications notifications;
  Configurations configurations;
  ScriptedCampaign campaign;
  const std::shared_ptr<engine::Container> module = project.CreateChild();
  IUserProfile& profile = project.Resolve<IUserProfile>();
};

TEST_F(Segments, OfNewPlayersAreChosenWithTheirFirstConfiguration) {
  Run<SetSegmentCommand>();
  EXPECT_EQ(configurations.requests, Names{",,"});
  EXPECT_EQ(StoredSegment(), "default");
  EXPECT_EQ(Reported(), ">default ");
  // The segment is stored by now, so a second run finds no change to report.
  Run<SetSegmentCommand>();
  EXPECT_EQ(Reported(), "");
}

TEST_F(Segments, ComeThroughTheBackendsProxyWhereThereIsOne) {
  auto& fields = *login.bundle.mutable_app_config()->mutable_struct_value()->mutable_fields();
  fields["configsProxyUrl"].set_string_value("proxy.test");
  Run<SetSegmentCommand>();
  // This is a single load: the first entry comes from the overload with options, the second from
  // the one it calls. The 26 is the number of collections asked for, and has to follow when that
  // changes.
  EXPECT_EQ(configurations.requests, Names({"proxy.test 26", ",,"}));
}

TEST_F(Segments, FollowTheCampaignOfThoseWhoBeganWithIt) {
  SetUserData("vip", "friends");
  campaign.mediaSource = "radio";
  Run<SetSegmentCommand>();  // began before campaigns counted
  // Without the mark in the preferences the campaign's "radio" is passed over, and the stored
  // "friends" serves as both the present and the previous source. The exchange empties the list
  // for the next run.
  EXPECT_EQ(std::exchange(configurations.requests, {}), Names{"vip,friends,friends"});
  EXPECT_EQ(Reported(), "");

  engine::ObscuredPrefs::Set("MediaSourceVersion", "MediaSourceVersion");
  // With the mark set, "radio" takes over and "friends" goes along as the previous source. The
  // segment is reported although it stays the same.
  Run<SetSegmentCommand>();
  EXPECT_EQ(std::exchange(configurations.requests, {}), Names{"vip,radio,friends"});
  EXPECT_EQ(Reported(), "vip>vip ");

  campaign.mediaSource = "";
  // The campaign becomes known only while the load is running. The first request falls back on the
  // stored "radio", and "tv" then brings a second one. That load raises "tv" again, but the two
  // entries show that no third follows.
  configurations.duringLoad = [this] { campaign.MediaSourceReceived.Raise("tv"); };
  Run<SetSegmentCommand>();
  EXPECT_EQ(std::exchange(configurations.requests, {}), Names({"vip,radio,radio", "vip,tv,radio"}));
  EXPECT_EQ(profile.Get<UserData>().mediaSource, "tv");
}

TEST_F(Segments, ChangeWhenTheBackendSaysSo) {
  SetUserData("default", "");
  login.Notify("1", "updateUserSegment", true, "first");
  // Not persisted, so it is neither applied nor deleted. Of the other two the later one decides,
  // and its "v i p" is stored without the spaces.
  login.Notify("2", "updateUserSegment", false, "other");
  login.Notify("3", "updateUserSegment", true, "v i p");
  Run<CheckAndUpdateSegmentCommand>();
  EXPECT_EQ(StoredSegment(), "vip");
  EXPECT_EQ(Reported(), "default>vip ");
  EXPECT_EQ(notifications.requests, std::vector<Names>{Names({"1", "3"})});

  // The notifications 1 and 3 are still in the bundle, yet this one keeps them from being applied
  // again, and no further deletion is asked for.
  login.Notify("4", "updateUserSegment", true);  // holds nothing, and so nothing counts
  SetUserData("default", "");
  Run<CheckAndUpdateSegmentCommand>();
  EXPECT_EQ(StoredSegment(), "default");
  EXPECT_EQ(notifications.requests.size(), 1u);
}

TEST_F(Segments, RecordsOnTheDeviceAreDeletedWhenTheBackendSaysSo) {
  const std::string record = folder + "/userProfile/record";
  engine::Files::Write(record, "x");
  login.Notify("1", "other", true);
  login.Notify("2", "clearUserProfileCache", true);
  login.Notify("3", "clearUserProfileCache", false);
  login.Notify("4", "clearUserProfileCache", true);
  // Only persisted notifications of the right type are deleted, both in one request; 1 has another
  // type and 3 is not persisted.
  Run<ServerNotificationCommand>();
  EXPECT_FALSE(engine::Files::Exists(record));
  EXPECT_EQ(notifications.requests, std::vector<Names>{Names({"2", "4"})});
}

}  // namespace
}  // namespace game

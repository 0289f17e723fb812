/*
 * Builds a small sample offer out of a model, metadata, a service, a data service and a presenter,
 * and registers it the way a module would. The tests write rows of configuration, start the offer
 * manager and watch which offers it opens as levels are completed. Rewards and the placing of
 * views are checked on the same container. A second offer without data stands beside it, to show
 * that one offer does not hold up another.
 */
#include "engine/templates/Template.h"
#include "game/player/UserProfile/Infrastructure/JourneyData.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferDataService.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferPresenter.h"
#include "game/shop/OffersModule/Infrastructure/BaseOfferService.h"
#include "game/shop/OffersModule/Infrastructure/IOfferManager.h"
#include "game/shop/OffersModule/Infrastructure/IOfferRewardService.h"
#include "game/shop/OffersModule/Infrastructure/OfferInstallerExtensions.h"
#include "tests/GameModules.h"
#include "tests/online/ZephraneModule/MemoryInventory.h"

namespace game {
namespace {

struct CakeModel : OfferModel {
  int slices = 0;
};
struct CakeMetadata {
  int slices = 0;
  template <class Fields>
  void Describe(Fields& fields) {
    // A row may spell the key as "Slices" or "slices"; the tests use both and expect 8 each time.
    fields("slices", slices);
  }
};

struct ICakeOffer : IOfferService {
  virtual int Slices() const = 0;
  int starts = 0;
};
struct CakeOffer final : BaseOfferService<CakeModel, ICakeOffer> {
  explicit CakeOffer(ILevelProgressManager& journey) : BaseOfferService("Cake", journey) {}
  int Slices() const override { return Model().slices; }
  void Initialize() override {
    // Tells how often the manager initializes the offer: once at the start and again when a level
    // opens it, but not for levels after that.
    ++starts;
    if (IsOfferAvailable()) State().SetValue(OfferState::Active);
  }
};
struct CakeData final : BaseOfferDataService<CakeModel> {
  CakeData() : BaseOfferDataService("Cake") {}
  std::shared_ptr<CakeModel> CreateModel(const content::OffersItem& item) override {
    // The metadata can be null, in which case the model has no slices but is still made.
    return CreateModelWithMetadata<CakeMetadata>(
        item, [](CakeModel& model, const CakeMetadata* metadata) { model.slices = metadata ? metadata->slices : 0; });
  }
  void SaveModel(const CakeModel&) override {}
};
// Stands under the name of an offer that the configuration opens, and has no data.
struct LostOffer final : BaseOfferService<OfferModel> {
  explicit LostOffer(ILevelProgressManager& journey) : BaseOfferService("Lost", journey) {}
  void Initialize() override {}
};

struct CakeView final : BaseOfferView {
  // Registers the class before the tests run, so that the template can name it as CakeView.
  static inline const ComponentClass<CakeView> registered;
};
struct CakePresenter final : BaseOfferPresenter<CakeView, ICakeOffer> {
  // Puts the number from the model into the name of the scene object, where a test can find it by
  // its path, as in "shelf/8 slices".
  void Initialize() override { View()->Owner().SetName(std::to_string(Service().Slices()) + " slices"); }
  CancellationToken Token() const { return PresenterCancellationToken(); }
};

class Offers : public GameModules {
 protected:
  // The asset folders are shared beyond this test, so the one added in OpenBakery has to be taken
  // out again.
  ~Offers() override { engine::Assets::RemoveFolder(folder + "/content"); }

  Module OpenBakery() {
    engine::Files::Write(folder + "/content/templates/Cake.xml", "<CakeView/>");
    engine::Assets::AddFolder(folder + "/content");
    Module bakery(project, "Bakery");
    CreateOffer(bakery, "Cake")
        .WithService<ICakeOffer, CakeOffer>()
        .WithDataService<CakeData>()
        .WithPlacement<CakePresenter>("shelf", "Cake")
        .Bind();
    bakery.Share<IOfferService>().To<LostOffer>().AsSingle();
    return bakery;
  }
  void CompleteLevels(int count) {
    // Starts from an empty progress, so the count is the total and not an addition to earlier
    // calls. The profile is written before the event is raised, so that listeners already read the
    // new total.
    JourneyProgress progress;
    for (int i = 0; i < count; ++i) progress.CompleteBasicLevel();
    JourneyData journey;
    journey.journeyProgressByLanguages = {{"en", progress}};
    project.Resolve<IUserProfile>().Set(std::move(journey));
    project.Resolve<ILevelProgressManager>().LevelCompleted.Raise("en", count);
  }
  void Start(const std::string& rows) {
    Configure("OffersCollection", rows);
    offers.Initialize();
    // Subscribes after Initialize, so the list holds only what changes later and not what opens at
    // the start.
    changed = offers.OfferStateChanged.Subscribe(
        [this](const std::string& name, OfferState state) { changes.emplace_back(name, state); });
  }

  // Has to stand before the next two members, because their initializers resolve what OpenBakery
  // binds.
  const Module bakery = OpenBakery();
  IOfferManager& offers = project.Resolve<IOfferManager>();
  ICakeOffer& cake = project.Resolve<ICakeOffer>();
  std::vector<std::pair<std::string, OfferState>> changes;
  Subscription changed;
};

TEST_F(Offers, OpenWithTheLevelBeforeTheirOwn) {
  CompleteLevels(3);
  Start(R"([{"id": "Cake", "level": 5, "metadata": "{\"Slices\": 8}"}])");
  EXPECT_EQ(offers.GetOfferState("Cake"), OfferState::Inactive);
  EXPECT_EQ(cake.starts, 1);

  // An offer of level 5 opens with the fourth completed level; with three it was still inactive.
  CompleteLevels(4);
  EXPECT_EQ(offers.GetOfferState("Cake"), OfferState::Active);
  EXPECT_EQ(changes, (std::vector<std::pair<std::string, OfferState>>{{"Cake", OfferState::Active}}));
  CompleteLevels(5);
  EXPECT_EQ(cake.starts, 2);
  EXPECT_EQ(cake.Slices(), 8);
}

TEST_F(Offers, StartWhateverIsWrongWithOthers) {
  // The rows in front have a level of 0, an unknown name, an offer without data and a text where a
  // number belongs. The last row is sound, and level 1 needs no completed level.
  Start(R"([{"id": "Cake", "level": 0}, {"id": "nobody's", "level": 1}, {"id": "Lost", "level": 1},
            {"id": "Cake", "level": 1, "metadata": "{\"slices\": \"many\"}"}, {"id": "Cake", "level": 1}])");
  EXPECT_EQ(offers.GetOfferState("Cake"), OfferState::Active);
  EXPECT_EQ(offers.GetOfferState("nobody's"), OfferState::Inactive);
}

TEST_F(Offers, GiveAllThatTheyPromiseOrNothing) {
  MemoryInventory inventory;
  project.Resolve<IInventoryProvider>().SetCurrentInventory(&inventory);
  IOfferRewardService& gifts = project.Resolve<IOfferRewardService>();
  EXPECT_TRUE(gifts.CollectReward("Cake", {{"frame", 1}, {"lamp", 3}}));
  // The lamps would go from 3 to -1 and are refused, so the frame beside them must not be given
  // either: its count stays at 1.
  EXPECT_FALSE(gifts.CollectReward("Cake", {{"frame", 1}, {"lamp", -4}})) << "the inventory refused it";
  EXPECT_EQ(inventory.counts, (std::map<std::string, int32_t>{{"frame", 1}, {"lamp", 3}}));
  // The inventory is a local of this test, so the provider must let go of it before it is
  // destroyed.
  project.Resolve<IInventoryProvider>().SetCurrentInventory(nullptr);
}

TEST_F(Offers, AreShownWhereTheyHaveAPlace) {
  Start(R"([{"id": "Cake", "level": 1, "metadata": "{\"slices\": 8}"}])");
  IOfferPresenterFactory& factory = project.Resolve<IOfferPresenterFactory>();
  const Ref<SceneObject> shelf = SceneObject::Create("shelf");
  const auto presenter = factory.CreateOfferPresenter<CakePresenter>("Cake", "shelf", shelf);
  ASSERT_TRUE(presenter);
  EXPECT_TRUE(engine::Player::IsThere("shelf/8 slices"));
  // The token is copied before Dispose, as it is the presenter's own and has to report the stop
  // afterwards.
  const CancellationToken token = presenter->Token();
  presenter->Dispose();
  EXPECT_TRUE(token.stop_requested());

  EXPECT_FALSE(factory.CreateOfferPresenter("Cake", "window", shelf));
  EXPECT_FALSE(factory.CreateOfferPresenter("Bread", "shelf", shelf));
  // The one child is the view of the first presenter; neither an unknown place nor an unknown
  // offer has added another.
  EXPECT_EQ(shelf->ChildCount(), 1);
}

}  // namespace
}  // namespace game

/*
 * Checks how the container builds objects from their constructor parameters, which scope and
 * identifier a binding has, and in which order services start and end. Lamp, First, Second and
 * Room write to a shared journal when they are initialised, disposed or destroyed, and the tests
 * compare that text to prove the order. The fixture clears the journal and the count of lamps
 * before each test, so expected texts and numbers start afresh.
 */
#include <gtest/gtest.h>

#include "engine/core/SignalBus.h"
#include "engine/data/Log.h"

namespace engine {
namespace {

std::string journal;

struct ILamp {
  virtual ~ILamp() = default;
  virtual int Number() const = 0;
};
struct Lamp final : ILamp, IInitializable, IDisposable {
  ~Lamp() override { journal += "~lamp "; }
  int Number() const override { return number; }
  void Initialize() override { journal += "init "; }
  void Dispose() override { journal += "dispose "; }
  static inline int made = 0;
  // Numbers lamps in the order they are made, from 1 after the fixture's reset, so a test can tell
  // which lamp it got.
  int number = ++made;
};

enum class Kind { Warm, Cold };

// Asks for a service in each of the ways a constructor can here: by reference, shared, as a list,
// optional, by text or enum identifier, and the container itself. It keeps plain references, so
// the lamps and the container must outlive it.
struct Room {
  Room(ILamp& lamp, std::shared_ptr<std::string> name, std::vector<ILamp*> all, Optional<int> nothing,
       const Id<"spare", ILamp> spare, Id<Kind::Cold, ILamp> cold, Container& container)
      : lamp(lamp),
        name(std::move(name)),
        all(std::move(all)),
        nothing(nothing),
        spare(spare),
        cold(cold),
        home(container) {}
  ~Room() { journal += "~room "; }
  ILamp& lamp;
  std::shared_ptr<std::string> name;
  std::vector<ILamp*> all;
  Optional<int> nothing;
  ILamp& spare;
  ILamp& cold;
  Container& home;
};

class Containers : public testing::Test {
 protected:
  Containers() {
    journal.clear();
    Lamp::made = 0;
  }
};

TEST_F(Containers, ReadWhatAConstructorNeeds) {
  Container container;
  container.Bind<ILamp>().To<Lamp>().AsSingle();
  container.Bind<ILamp>().To<Lamp>().AsCached().WithId("spare");
  container.Bind<ILamp>().To<Lamp>().AsCached().WithId(Kind::Cold);
  container.Bind<std::string>().ToFactory([](Container&) { return std::make_shared<std::string>("hall"); });
  container.Bind<Room>().AsSingle();
  Room& room = container.Resolve<Room>();
  EXPECT_EQ(&room, &container.Resolve<Room>());
  EXPECT_EQ(&room.lamp, &container.Resolve<ILamp>());
  EXPECT_EQ(*room.name, "hall");
  // A factory binding without a scope makes a new string for each request, so the room's is
  // another object.
  EXPECT_NE(room.name, container.ResolveShared<std::string>());
  // The list holds only the lamp bound without an identifier, not the spare or the cold one.
  EXPECT_EQ(room.all, std::vector<ILamp*>{&room.lamp});
  // No int is bound: an Optional stays empty where a plain parameter would make the request fail.
  EXPECT_FALSE(room.nothing);
  EXPECT_NE(&room.spare, &room.lamp);
  EXPECT_NE(&room.cold, &room.spare);
  EXPECT_EQ(&room.home, &container);
}

// A module's service that its own container shares is one object: initialised once, disposed before it dies.
TEST_F(Containers, ASharedServiceIsOneInstanceEverywhere) {
  {
    Container project;
    const auto module = project.CreateChild();
    module->BindAlsoIn<ILamp, IInitializable, IDisposable>(project).To<Lamp>().AsSingle().NonLazy();
    const auto other = project.CreateChild();

    project.Initialize();
    // The sibling has no binding of its own and finds the lamp through their common parent.
    EXPECT_EQ(&other->Resolve<ILamp>(), &module->Resolve<ILamp>());
    EXPECT_EQ(Lamp::made, 1);
    project.Dispose();
  }
  // Compared after the block, since the lamp is destroyed only along with the containers. A second
  // instance or a double registration would add further words.
  EXPECT_EQ(journal, "init dispose ~lamp ");
}

struct First : IDisposable {
  void Dispose() override { journal += "first "; }
};
struct Second : IDisposable {
  // Needing First forces it to be made before Second, although Second is bound first; disposal
  // therefore starts with Second.
  explicit Second(First&) {}
  void Dispose() override {
    journal += "second ";
    // Thrown after the journal entry: the error must be logged and First still disposed.
    throw std::runtime_error("the disk is full");
  }
};
struct Never : IDisposable {
  void Dispose() override { journal += "never "; }
};

TEST_F(Containers, DisposeAllThatExistsInReverseOrderOfCreationAlsoWhenOneFails) {
  const LogCapture log;
  Container container;
  container.Bind<Second, IDisposable>().To<Second>().AsSingle();
  container.Bind<First, IDisposable>().To<First>().AsSingle();
  // Bound but not resolved, so no instance exists, and disposing must not make one just to end it.
  container.Bind<Never, IDisposable>().To<Never>().AsSingle();
  container.Resolve<Second>();
  container.Dispose();
  EXPECT_EQ(journal, "second first ");
  EXPECT_TRUE(log.Has("the disk is full"));
}

// Declared ahead so that the two constructors can ask for each other, a circle that the container
// must report rather than follow for ever.
struct Loop1;
struct Loop2 {
  explicit Loop2(Loop1&) {}
};
struct Loop1 {
  explicit Loop1(Loop2&) {}
};
struct Reader {
  explicit Reader(ILamp&) {}
};

// Returns the message so that a test can search it. If nothing is thrown, the returned words
// contain none of the sought texts, and the check fails.
std::string FailureOf(const std::function<void()>& action) {
  try {
    action();
  } catch (const std::exception& exception) {
    return exception.what();
  }
  return "no failure";
}

TEST_F(Containers, SayWhatIsMissingAndWhoAsked) {
  Container container;
  container.Bind<Reader>().AsSingle();
  container.Bind<Loop1>().AsSingle();
  container.Bind<Loop2>().AsSingle();
  const std::string missing = FailureOf([&] { container.Resolve<Reader>(); });
  EXPECT_NE(missing.find("ILamp"), std::string::npos);
  EXPECT_NE(missing.find("Reader asks"), std::string::npos);
  EXPECT_NE(FailureOf([&] { container.Resolve<Loop1>(); }).find("Needs itself"), std::string::npos);
  // A lamp reserved for Room does not exist for Reader, so the request fails as before.
  container.Bind<ILamp>().To<Lamp>().OnlyFor<Room>();
  EXPECT_THROW(container.Resolve<Reader>(), std::logic_error);
  container.Bind<ILamp>().To<Lamp>().OnlyFor<Reader>().AsSingle();
  // Works although Reader is a single that failed earlier: a failed attempt leaves nothing behind
  // that blocks the next.
  container.Resolve<Reader>();
}

struct Team {
  explicit Team(std::vector<std::shared_ptr<ILamp>> members) : members(std::move(members)) {}
  std::vector<std::shared_ptr<ILamp>> members;
};

TEST_F(Containers, AnInstallerFillsAContainerForEachInstance) {
  Container container;
  // Fills a container made for the Team alone. Both lamps go into its list, numbered 1 and 2, so
  // members[1] has number 2.
  const auto install = [](Container& fresh) {
    fresh.Bind<ILamp>().To<Lamp>().OnlyFor<Team>();
    fresh.Bind<ILamp>().To<Lamp>().OnlyFor<Team>();
    fresh.Bind<Team>().AsSingle();
  };
  container.Bind<Team>().FromInstaller(install).AsCached().WithId("team");
  EXPECT_EQ(container.Resolve<Team>("team").members[1]->Number(), 2);
  // Cached, so the second request returns the same team and does not run the installer again.
  EXPECT_EQ(&container.Resolve<Team>("team"), &container.Resolve<Team>("team"));
}

template <class T>
struct IStore {
  virtual ~IStore() = default;
  T value{};
};
template <class T>
struct Store final : IStore<T> {};

TEST_F(Containers, AnOpenTemplateServesEachOfItsContracts) {
  Container container;
  // Asked twice, since the first failure must not leave a binding that lets the second succeed.
  // The open template does not answer to an identifier.
  for (int i = 0; i < 2; ++i) EXPECT_THROW(container.Resolve<IStore<int>>("named"), std::logic_error);
  container.CreateChild()->Resolve<IStore<int>>().value = 7;
  // Asked for first through a child, the store still belongs to the parent, which sees the same 7.
  // IStore<long> is a separate store and starts at 0.
  EXPECT_EQ(container.Resolve<IStore<int>>().value, 7);
  EXPECT_EQ(container.Resolve<IStore<long>>().value, 0);
}

struct Postcard {
  Postcard(std::string text, int count, ILamp& lamp) : text(text + std::to_string(count + lamp.Number())) {}
  std::string text;
};

TEST_F(Containers, MakeUnboundClassesFromGivenArgumentsAndServices) {
  Container container;
  container.Bind<ILamp>().To<Lamp>().AsSingle();
  // The text and the 4 are given, the lamp is resolved. It is the first one made, so 4 + 1 yields
  // "n5".
  EXPECT_EQ(container.Create<Postcard>("n", 4)->text, "n5");
}

TEST_F(Containers, SignalsReachTheirSubscribersAndMustBeDeclared) {
  SignalBus bus;
  EXPECT_THROW(bus.Fire(Kind::Cold), std::logic_error);
  bus.Declare<Kind>();
  // Starts as the other value, so only a delivered signal can make it Cold. Declared before the
  // subscription, it also outlives the callback that refers to it.
  Kind heard = Kind::Warm;
  const Subscription subscription = bus.Subscribe<Kind>([&](const Kind& kind) { heard = kind; });
  bus.Fire(Kind::Cold);
  EXPECT_EQ(heard, Kind::Cold);
}

}  // namespace

// Names the class to build for an open contract: a request for IStore<long> makes a Store<long>.
// It stands outside the unnamed namespace because a specialization must be declared in a namespace
// that encloses its template.
template <class T>
struct Implementation<IStore<T>> {
  using Type = Store<T>;
};

}  // namespace engine

/*
 * Runs the bundle downloader and its cache against a content host that lives in memory. Offer adds
 * a file to the manifest and to the served bytes, Serve answers the requests that come through the
 * scripted transport, and Finish steps the loop until a handle has ended. The cache lies in a test
 * folder, so a test can call Loop::Shutdown and then Connect to act out a restart that keeps the
 * disk but not the memory. Tests then damage cached files, go offline or change what is served,
 * and compare the bytes still missing.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <filesystem>

#include "engine/bundles/AssetRef.h"
#include "engine/core/Loop.h"
#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/data/Sha256.h"
#include "engine/net/ScriptedTransport.h"
#include "tests/TestFolder.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;

// A kind of content that is easy to make.
struct Note {
  std::string text;
  // Throws when no file matches the key, so a load through Bundles fails with that as its inner
  // error.
  static std::shared_ptr<const Note> Load(const std::string& key) {
    const std::filesystem::path file = Assets::Find("notes", key, {".txt"});
    if (file.empty()) throw ContentException("There is no note " + key);
    return std::make_shared<Note>(Note{Files::Read(file).value()});
  }
};

// The content host is a map from path to bytes.
class BundleTest : public testing::Test {
 protected:
  // The Spring files hold 600,000 + 4 + 21 bytes, the 600,025 that the tests count; Autumn has
  // just the 4 of its card.
  BundleTest() {
    Files::SetDataFolder(folder);
    Connect();
    Offer("spring/song", "Spring", "notes/spring/song.txt", std::string(600'000, 's'));
    Offer("spring/card", "Spring", "notes/spring/card.txt", "card");
    Offer("spring/window", "Spring", "templates/spring/window.xml", "<Rect active='true'/>");
    Offer("autumn/card", "Autumn", "notes/autumn/card.txt", "leaf");
  }
  ~BundleTest() override { Loop::Shutdown(); }

  // Needed again after each Loop::Shutdown in a test, before the next request.
  void Connect() {
    Http::SetTransport(transport);
    Bundles::SetLoadPath("https://host/dlc");
  }

  // The manifest is written anew with each offer, and its digest belongs to the text given here.
  // Bytes changed in served alone therefore no longer match it. Offering an address twice leaves
  // two entries unless offered is cleared first.
  void Offer(const std::string& address, const std::string& label, const std::string& file, const std::string& text) {
    const int64_t size = text.size();
    offered["files"].push_back({address, label, file, size, Sha256(text)});
    served["/" + file] = text;
    served["/manifest.json"] = Json::Write(offered);
  }

  // Offline is an exception, an unknown path a 404 answer. The URL must begin with the load path,
  // which is cut off by its length alone.
  HttpAnswer Serve(const HttpRequest& request) {
    if (isOffline) throw HttpException(HttpError::Connection, "offline");
    const auto found = served.find(request.url.substr(std::string("https://host/dlc").size()));
    if (found == served.end()) return {.status = 404};
    size_t from = 0, to = 0;
    // A host without ranges ignores the header and sends the whole file with status 200.
    if (request.headers.empty() || !knowsRanges) return {.status = 200, .body = found->second};
    std::sscanf(request.headers[0].second.c_str(), "bytes=%zu-%zu", &from, &to);
    // Both ends of a range are inclusive: bytes=0-262143 yields 262,144 bytes. substr stops at the
    // end of the text if the range goes beyond it.
    return {.status = 206, .body = found->second.substr(from, to - from + 1)};
  }

  template <class T>
  static Handle<T> Finish(Handle<T> handle) {
    // Must be called before the loop steps again, since a new handle may not end in the frame that
    // started it.
    EXPECT_EQ(handle.Status(), HandleStatus::None) << "ended in the frame that it began in";
    EXPECT_TRUE(Loop::RunUntil([&] { return handle.Status() != HandleStatus::None; }));
    return handle;
  }

  const TestFolder folder;
  std::map<std::string, std::vector<BundleFile>> offered;
  std::map<std::string, std::string> served;
  bool isOffline = false;
  bool knowsRanges = true;
  // Declared last, as its callback reads the members above through this.
  const std::shared_ptr<ScriptedTransport> transport =
      std::make_shared<ScriptedTransport>([this](const HttpRequest& request) { return Serve(request); });
};

TEST_F(BundleTest, AGroupIsDownloadedInSlicesAndCounted) {
  EXPECT_EQ(Finish(Bundles::DownloadSize("Spring")).Result(), 600'025);
  const Handle<> download = Bundles::Download("Spring");
  std::vector<int64_t> done;
  Loop::RunUntil([&] {
    // Notes a count only when it differs from the last, so frames without progress leave no entry.
    if (done.empty() || done.back() != download.BytesDone()) done.push_back(download.BytesDone());
    return download.Status() != HandleStatus::None;
  });
  // The song arrives in slices of 262,144 bytes, the third one only 75,712 long; then 4 bytes for
  // the card and 21 for the window.
  EXPECT_THAT(done, ElementsAre(0, 262'144, 524'288, 600'000, 600'004, 600'025));
  EXPECT_EQ(download.BytesTotal(), 600'025);
  EXPECT_EQ(Finish(Bundles::DownloadSize("Spring")).Result(), 0);
  EXPECT_EQ(Finish(Bundles::DownloadSize("autumn/card")).Result(), 4);

  offered.clear();
  // The new list holds only this card, whose 8 bytes differ from the cached 4, so the cached copy
  // no longer counts once the path is set again.
  Offer("spring/card", "Spring", "notes/spring/card.txt", "new card");
  Bundles::SetLoadPath("https://host/dlc");
  EXPECT_EQ(Finish(Bundles::DownloadSize("Spring")).Result(), 8) << "what changed is missing again";
}

TEST_F(BundleTest, LoadingBringsWhatIsMissingAndWorksOfflineAfterwards) {
  knowsRanges = false;
  EXPECT_EQ(Finish(Bundles::Load<Note>("spring/card")).Result()->text, "card");
  Loop::Shutdown();
  isOffline = true;
  Connect();
  AssetRef song("spring/song");
  // The song was never asked for while online: loading the card fetched the other files of its
  // label too.
  EXPECT_EQ(Finish(song.Load<Note>()).Result()->text.size(), 600'000u);
  EXPECT_TRUE(song.Get<Note>());
  song.Release();
  EXPECT_FALSE(song.IsLoaded());

  // The card matches by its address and by its label but comes once, in the place of its first
  // match. The window has the label too but is no Note.
  const auto notes = Finish(Bundles::LoadAll<Note>({"spring/card", "Spring"})).Result();
  ASSERT_EQ(notes.size(), 2u) << "each once, and no other kind";
  EXPECT_EQ(notes[0]->text, "card");

  isOffline = false;
  Offer("winter/card", "Winter", "notes/winter/card.txt", "snow");
  // The manifest in use was read before this offer; an address it lacks makes the list be fetched
  // again.
  EXPECT_EQ(Finish(Bundles::Load<Note>("winter/card")).Result()->text, "snow") << "the old list did not know it";

  const auto locations = Finish(Bundles::Locations("spring/card")).Result();
  ASSERT_EQ(locations.size(), 1u);
  // All three Spring files are dependencies of the card, with its own file first.
  EXPECT_EQ(locations[0].dependencies.size(), 3u);
  EXPECT_EQ(locations[0].dependencies[0], "https://host/dlc/notes/spring/card.txt");
}

TEST_F(BundleTest, ADamagedCacheCostsOnlyWhatIsDamaged) {
  // Acts out a restart: what was in memory is dropped, then the size is worked out from what the
  // disk still holds.
  const auto measure = [this] {
    Loop::Shutdown();
    Connect();
    return Finish(Bundles::DownloadSize("Spring"));
  };
  LogCapture log;
  Finish(Bundles::Download("Spring"));
  // Two bytes instead of four: the card counts as missing in full, the other two files stay valid.
  Files::Write(folder + "/bundles/content/notes/spring/card.txt", "ca");
  EXPECT_EQ(measure().Result(), 4);
  Finish(Bundles::Download("Spring"));
  // A folder now occupies this name, so no file can be written under it; the size must come out
  // all the same.
  std::filesystem::create_directory(folder + "/bundles/manifest.json~");  // as on a full disk
  EXPECT_EQ(measure().Result(), 0);
  // Cut to 9 bytes, the record of cached files is unreadable, and all of Spring counts as missing
  // although its files are there.
  std::filesystem::resize_file(folder + "/bundles/cached.json", 9);
  EXPECT_EQ(measure().Result(), 600'025);
  std::filesystem::resize_file(folder + "/bundles/manifest.json", 9);
  isOffline = true;
  // With the stored manifest cut short and the host offline there is no list at all, and the
  // failure is put down to the download.
  EXPECT_TRUE(measure().Error()->inner->isDownload);
}

TEST_F(BundleTest, AnInstanceEndsWithItsHandleAlsoWhenItComesLate) {
  Container container;
  const Handle<Ref<SceneObject>> handle = Finish(Bundles::Instantiate(container, "spring/window"));
  const Ref<SceneObject> window = handle.Result();
  EXPECT_TRUE(window);
  // Releasing the handle destroys the object, so the Ref turns false though the test still holds
  // it.
  Bundles::Release(handle);
  EXPECT_FALSE(window);
  EXPECT_FALSE(handle.IsValid());

  const Handle<Ref<SceneObject>> late = Bundles::Instantiate(container, "spring/window");
  // Released before it has ended: the operation still runs to its end, but it leaves no result to
  // take.
  Bundles::Release(late);
  Finish(late);
  EXPECT_THROW(late.Result(), std::bad_optional_access);
  EXPECT_THROW(Handle<int64_t>().Result(), std::bad_optional_access);
}

TEST_F(BundleTest, ClearingTakesOneGroupOrAll) {
  Finish(Bundles::Download("Spring"));
  Finish(Bundles::Download("Autumn"));
  Finish(Bundles::ClearCache("Spring"));
  EXPECT_EQ(Finish(Bundles::DownloadSize("Spring")).Result(), 600'025);
  EXPECT_EQ(Finish(Bundles::DownloadSize("Autumn")).Result(), 0);
  Bundles::ClearAll();
  EXPECT_EQ(Finish(Bundles::DownloadSize("Autumn")).Result(), 4);
}

TEST_F(BundleTest, FailuresTellWhetherTheDownloadWasToBlame) {
  std::vector<std::string> errors;
  Bundles::OnError([&](const BundleError& error) {
    // The handler throws each time after noting the message, yet each handle must still end as
    // Failed.
    errors.push_back(error.message);
    throw std::runtime_error("and the operation ends all the same");
  });
  const auto reason = [&](const AnyHandle& handle) {
    EXPECT_EQ(handle.Status(), HandleStatus::Failed);
    return *handle.Error()->inner;
  };
  isOffline = true;
  EXPECT_TRUE(reason(Finish(Bundles::Load<Note>("spring/card"))).isDownload);
  isOffline = false;
  EXPECT_FALSE(reason(Finish(Bundles::Load<Note>("nothing"))).isDownload);
  EXPECT_FALSE(reason(Finish(Bundles::Load<Note>("spring/window"))).isDownload);
  // As long as the offered "leaf", so the size cannot give it away and only the digest differs.
  served["/notes/autumn/card.txt"] = "evil";
  EXPECT_THAT(reason(Finish(Bundles::Download("Autumn"))).message, HasSubstr("damaged"));
  // One call for each failure so far: offline, unknown address, wrong kind and damaged bytes.
  EXPECT_EQ(errors.size(), 4u);
  EXPECT_FALSE(Files::Exists(folder + "/bundles/content/notes/autumn/card.txt"));

  // With no co_ keyword inside, this lambda is a plain function and throws at the call itself, not
  // through its Task.
  Bundles::Before([](std::string, std::string) -> Task<> { throw std::runtime_error("told to"); });
  const Handle<int64_t> size = Finish(Bundles::DownloadSize("Spring"));
  EXPECT_THROW(size.Result(), BundleException);
}

TEST_F(BundleTest, NamesThatLeadOutOfTheCacheAreRefused) {
  LogCapture log;
  // A parent folder, a climb from within, an absolute path and an empty name. All four are served,
  // so a refusal comes from the name and not from a 404; each leaves one line in the log.
  const std::string outside[] = {"../installation.key", "notes/../../../x", folder + "/x", ""};
  for (const std::string& file : outside) Offer("evil", "Evil", file, "x");
  EXPECT_FALSE(Finish(Bundles::Download("Evil")).Error()->inner->isDownload);
  EXPECT_EQ(log.Lines().size(), std::size(outside));
}

}  // namespace
}  // namespace engine

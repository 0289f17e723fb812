#include "Folders.h"
#include "backend/ContentHost.h"
#include "content/BatchFileEntityContainer.pb.h"
#include "content/SegmentFileEntityContainer.pb.h"
#include "game/levels/LevelsModule/Infrastructure/LevelLocalizationProvider.h"
#include "tests/App/WholeGame.h"

namespace game {
namespace {

using engine::HttpAnswer;

constexpr char kAll[] = "/configs/", kProxy[] = "?q=", kLevels[] = "JourneyLevels";

// A player comes back while the content changes, and its host or only its proxy for levels fails.
class ContentTrouble : public WholeGame {
 protected:
  struct Host {
    std::string lost = "";     // addresses with this part get no answer
    std::string changed = "";  // configurations with this in their name have another version
  };

  void Begin(const Host& now) {
    host = now;
    Start();
    SetNetwork([this](const engine::HttpRequest& request) { return Answer(request.url); });
  }
  // Whether the game starts, and has its levels.
  bool CanPlay(const Host& now) {
    Begin(now);
    return ReachState(GameState::Lobby) &&
           Service<LevelLocalizationProvider>().GetMaxGlobalJourneyLevelNumber("en") > 90;
  }

  std::optional<HttpAnswer> Answer(const std::string& url) const {
    const size_t path = url.find("/configs/"), query = url.find("?q=");
    if (path == url.npos) return std::nullopt;
    if (!host.lost.empty() && url.find(host.lost) != url.npos)
      throw engine::HttpException(engine::HttpError::Connection, "silence");
    const auto body =
        content.Answer(url.substr(path, query - path), query == url.npos ? "" : Plain(url.substr(query + 3)));
    if (!body) return HttpAnswer{404};
    levelPacks += url.find(kLevels) != url.npos;
    textPacks += url.find("LevelLocalization") != url.npos;
    if (host.changed.empty()) return HttpAnswer{200, {}, *body};
    return HttpAnswer{200, {}, url.find("/segments") != url.npos ? WithNewLinks(*body) : WithNewVersions(*body)};
  }

  std::string WithNewLinks(const std::string& body) const {
    content::SegmentFileEntityContainer segments;
    EXPECT_TRUE(segments.ParseFromString(body));
    for (auto& segment : *segments.mutable_items())
      for (auto& link : *segment.mutable_linkedconfigs())
        if (IsChanged(link.configname())) link.set_v(link.v() + 1);
    return segments.SerializeAsString();
  }
  std::string WithNewVersions(const std::string& body) const {
    content::BatchFileEntityContainer batches;
    EXPECT_TRUE(batches.ParseFromString(body));
    for (auto& batch : *batches.mutable_items())
      if (IsChanged(batch.config())) batch.set_v(batch.v() + 1);
    return batches.SerializeAsString();
  }
  bool IsChanged(const std::string& name) const { return name.find(host.changed) != name.npos; }

  static std::string Plain(const std::string& escaped) {
    std::string plain;
    for (size_t i = 0; i < escaped.size(); ++i) {
      const bool isEscaped = escaped[i] == '%';
      plain += isEscaped ? static_cast<char>(std::stoi(escaped.substr(i + 1, 2), nullptr, 16)) : escaped[i];
      if (isEscaped) i += 2;
    }
    return plain;
  }

  const backend::ContentHost content{kGeneratedContentFolder};
  Host host;
  mutable int levelPacks = 0, textPacks = 0;  // so many were sent
};

TEST_F(ContentTrouble, AfterAnUpdateOfLevels) {
  EXPECT_TRUE(CanPlay({}));
  EXPECT_TRUE(CanPlay({.changed = kLevels}));
  EXPECT_TRUE(CanPlay({.lost = kAll}));
}

TEST_F(ContentTrouble, DuringAnUpdateOfLevels) {
  EXPECT_TRUE(CanPlay({}));
  EXPECT_TRUE(CanPlay({.lost = kLevels, .changed = kLevels}));
  Begin({.changed = kLevels});  // the game is killed when the first levels have come
  EXPECT_TRUE(Loop::RunUntil([&] { return levelPacks > 1; }));
  for (int i = 0; i < 3; ++i) Loop::Step();
  EXPECT_TRUE(CanPlay({.lost = kAll}));
}

// All levels of a language share a file of texts, also with an event that begins.
TEST_F(ContentTrouble, AfterNewTextsDuringPlay) {
  EXPECT_TRUE(CanPlay({}));
  WinLevels(19);
  EXPECT_TRUE(CanPlay({}));
  host.changed = "LevelLocalization";
  const int before = textPacks;
  for (int visit = 0; visit < 3; ++visit) {
    EnterLobbyAfterWin();
    Loop::RunFor(5);
  }
  EXPECT_GT(textPacks, before);
  EXPECT_TRUE(CanPlay({.lost = kAll}));
}

TEST_F(ContentTrouble, AfterAChangedSetting) {
  EXPECT_TRUE(CanPlay({}));
  EXPECT_TRUE(CanPlay({.lost = kLevels, .changed = "GameplaySettings"}));
}

TEST_F(ContentTrouble, AfterAStartWithoutTheProxy) {
  Begin({.lost = kProxy});
  ASSERT_TRUE(Reach("retryButton", 120));
  Loop::RunFor(0.5);
  engine::Player::Click("retryButton");
  ASSERT_TRUE(ReachState(GameState::Lobby));
  EXPECT_TRUE(CanPlay({.lost = kAll}));
}

}  // namespace
}  // namespace game

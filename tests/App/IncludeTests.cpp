#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <regex>

#include "Folders.h"

namespace {

using Edge = std::pair<std::string, std::string>;

// The rooms of the game from the ground up: each uses those before it.
const std::vector<std::string> kRooms = {"base", "outside", "online", "player", "levels", "shop",
                                         "play", "events",  "duels",  "lobby",  "start"};

// Where the game itself asks for the other direction: the module, what it uses of a later room, and why.
const std::map<Edge, const char*> kExceptions = {
    {{"ABTestingModule", "ProjectItems"}, "experiments are switched by the settings"},
    {{"AntiFraudModule", "UserProfile"}, "files are encrypted for their player"},
    {{"CommandsCommon", "CrashlyticsModule"}, "a start-up step that fails is reported"},
    {{"ConsentControl", "UserProfile"}, "the profile keeps the choice about the sale of data"},
    {{"GameTimeMonitorModule", "UserProfile"}, "the profile keeps how long and when the player played"},
    {{"GeneralAnalyticsModule", "JourneyCoreModule"}, "a gift is reported with the level being played"},
    {{"Gameplay", "StoryEventModule"}, "letters carry what an event hides on them"},
    {{"Gameplay", "Tournament"}, "a restarted or revived level counts in the tournament"},
    {{"JourneyCoreModule", "AdMediatorModule"}, "each type of level has a place for ads of its own"},
    {{"ProfileModule", "AdMediatorModule"}, "avatars and frames are won with ads,"},
    {{"ProfileModule", "InAppPurchaseModule"}, "bought,"},
    {{"ProfileModule", "StoreModule"}, "in the store,"},
    {{"ProfileModule", "JourneyCoreModule"}, "and won on the journey,"},
    {{"ProfileModule", "UpcomingFeaturesPreviewModule"}, "which announces them"},
    {{"ProfileModule", "TutorialModule"}, "nothing is won before the profile was explained"},
    {{"Tournament", "Lobby"}, "its board has the lobby's play button"},
    {{"UserProfile", "BoostSystemModule"}, "a tournament's record holds the boosters used in it"},
    {{"UserProfile", "LevelsModule"}, "the journey's record holds its levels"},
    {{"UserSettingsModule", "JourneyCoreModule"}, "a new language gives up the levels in progress"},
};

struct Place {
  std::string room, module, part;
};
std::optional<Place> PlaceOf(const std::string& file) {
  static const std::regex parts("^game/([^/]+)/([^/]+)/(Infrastructure|Feature)/");
  std::smatch match;
  if (!std::regex_search(file, match, parts)) return std::nullopt;
  return Place{match[1], match[2], match[3]};
}
bool StartsWith(const std::string& text, const char* start) { return text.rfind(start, 0) == 0; }

// Why a file may not include another one; empty where it may.
std::string Objection(const std::string& file, const std::string& included) {
  if (StartsWith(file, "engine/") && (StartsWith(included, "game/") || StartsWith(included, "app/")))
    return "the engine knows nothing of the game";
  if (StartsWith(file, "backend/") && (StartsWith(included, "game/") || StartsWith(included, "engine/")))
    return "the backend knows nothing of the game";
  if (!StartsWith(file, "game/")) return "";
  if (StartsWith(included, "app/") || StartsWith(included, "backend/")) return "the game doesn't know its program";
  const auto from = PlaceOf(file), to = PlaceOf(included);
  if (!to) return "";
  if (to->part == "Feature" && !(from && from->part == "Feature" && from->module == to->module))
    return "only the module itself sees its Feature";
  if (!from || kExceptions.contains({from->module, to->module})) return "";
  const auto rankOf = [](const std::string& room) { return std::find(kRooms.begin(), kRooms.end(), room); };
  return rankOf(from->room) < rankOf(to->room) ? "a room uses only those before it" : "";
}

// Calls a function with each source file of these folders and its text.
void ForEachSource(const std::vector<const char*>& folders,
                   const std::function<void(const std::string& file, const std::string& text)>& visit) {
  const std::filesystem::path root = kSourceFolder;
  int files = 0;
  for (const char* folder : folders)
    for (const auto& entry : std::filesystem::recursive_directory_iterator(root / folder)) {
      if (entry.path().extension() != ".h" && entry.path().extension() != ".cpp") continue;
      ++files;
      std::ifstream stream(entry.path());
      visit(std::filesystem::relative(entry.path(), root).string(),
            std::string(std::istreambuf_iterator<char>(stream), {}));
    }
  EXPECT_GT(files, 0);
}

TEST(Sources, ModulesSeeOnlyWhatOthersShow) {
  EXPECT_NE(Objection("game/lobby/Lobby/Feature/A.cpp", "game/shop/Store/Feature/B.h"), "");
  EXPECT_NE(Objection("game/lobby/Lobby/Infrastructure/A.h", "game/lobby/Lobby/Feature/B.h"), "");
  EXPECT_NE(Objection("game/base/Core/Feature/A.h", "game/lobby/Lobby/Infrastructure/B.h"), "");

  std::set<Edge> unused;
  for (const auto& [edge, reason] : kExceptions) unused.insert(edge);
  ForEachSource({"engine", "game", "backend"}, [&](const std::string& file, const std::string& text) {
    static const std::regex include("(?:^|\\n)#include \"([^\"]+)\"");
    for (std::sregex_iterator match(text.begin(), text.end(), include), end; match != end; ++match) {
      const std::string included = (*match)[1];
      EXPECT_EQ(Objection(file, included), "") << file << " includes " << included;
      if (const auto from = PlaceOf(file), to = PlaceOf(included); from && to) unused.erase({from->module, to->module});
    }
  });
  for (const Edge& edge : unused)
    ADD_FAILURE() << "No exception is needed any more for " << edge.first << " and " << edge.second;
}

// The text from here to the end of the block that it opens.
std::string BlockAt(const std::string& text, size_t start) {
  int depth = 0;
  for (size_t i = start; i < text.size(); ++i) {
    if (text[i] == '{') ++depth;
    if (text[i] == '}' && --depth == 0) return text.substr(start, i - start);
  }
  return "";
}

// The first breach in a text of what engine/core/Task.h says of coroutines; empty where there is none.
std::string BreachOfCoroutineRules(const std::string& text) {
  static const std::regex capturingLambda("[(,]\\s*\\[(?!\\]|this\\])[^\\]]*\\]\\s*[({]");
  // Route parameters have constructors, and so has what is empty.
  static const std::regex record("[(,]\\s*[A-Za-z:]*\\{(?!\\}|\\{k[A-Z]|\\{NavigationParams)");
  for (size_t at = text.find("co_await "); at != text.npos; at = text.find("co_await ", at + 1)) {
    const std::string statement = text.substr(at, text.find(';', at) - at);
    if (std::regex_search(statement, capturingLambda) || std::regex_search(statement, record)) return statement;
  }
  static const std::regex lambda("\\[[^\\]\\n]+\\] *\\([^)\\n]*\\)( mutable)? *-> *(engine::)?Task<");
  for (std::sregex_iterator match(text.begin(), text.end(), lambda), end; match != end; ++match) {
    const std::string body = BlockAt(text, match->position());
    if (body.find("co_") != body.npos) return body;
  }
  return "";
}

TEST(Sources, CoroutinesHoldNothingThatDiesTooEarly) {
  EXPECT_NE(BreachOfCoroutineRules("co_await Until([animator] { return !animator; });"), "");
  EXPECT_NE(BreachOfCoroutineRules("auto run = [name]() -> Task<> { co_await Show(name); };"), "");
  EXPECT_EQ(BreachOfCoroutineRules("auto wait = Until([animator] { return !animator; });\n  co_await wait;"), "");
  EXPECT_EQ(BreachOfCoroutineRules("co_await Until([this] { return _isReady; });"), "");

  ForEachSource({"engine", "game", "app"}, [](const std::string& file, const std::string& text) {
    EXPECT_EQ(BreachOfCoroutineRules(text), "") << file;
  });
}

}  // namespace

#include "engine/platform/StandIn.h"

#include <fstream>
#include <nlohmann/json.hpp>

#include "engine/data/Files.h"
#include "engine/data/Log.h"

namespace engine {
namespace {

constexpr size_t kKeptCalls = 1000;

struct Journal {
  std::deque<std::string> calls;
  std::map<std::string, std::deque<std::string>> answers;
  std::ofstream file;
};

Journal& Current() {
  static Journal journal;
  return journal;
}

}  // namespace

const std::deque<std::string>& StandIn::Calls() { return Current().calls; }

void StandIn::Script(const std::string& operation, std::vector<std::string> answers) {
  Current().answers[operation] = {std::make_move_iterator(answers.begin()), std::make_move_iterator(answers.end())};
}

void StandIn::Reset() { Current() = {}; }

void StandIn::UseFolder(const std::string& folder) {
  const std::string script = folder + "/services.json";
  try {
    // A folder without a script counts as an empty one, and the calls are still written.
    const auto operations = nlohmann::json::parse(Files::Read(script).value_or("{}"));
    for (const auto& [operation, answers] : operations.items()) {
      std::vector<std::string> texts;
      // Script takes JSON text, so the string Defer is passed on with its quotes.
      for (const auto& answer : answers) texts.push_back(answer.dump());
      Script(operation, std::move(texts));
    }
  } catch (const std::exception& exception) {
    Log::Error("{}: {}", script, exception.what());
  }
  Current().file = std::ofstream(folder + "/services.jsonl");
}

void StandIn::Write(std::string line) {
  Journal& journal = Current();
  if (journal.file.is_open()) journal.file << line << std::endl;
  journal.calls.push_back(std::move(line));
  if (journal.calls.size() > kKeptCalls) journal.calls.pop_front();
}

std::optional<std::string> StandIn::NextAnswer(const std::string& operation) {
  const auto found = Current().answers.find(operation);
  if (found == Current().answers.end() || found->second.empty()) return std::nullopt;
  std::string answer = found->second.front();
  // The answers false and true give false once, then true for every further call.
  if (found->second.size() > 1) found->second.pop_front();
  return answer;
}

void StandIn::ReportScript(const std::string& operation, const JsonException& exception) {
  Log::Error("The answer scripted for {} cannot be used: {}", operation, exception.what());
}

}  // namespace engine

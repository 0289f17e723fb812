#pragma once

#include <deque>
#include <map>
#include <string>
#include <variant>
#include <vector>

#include "engine/core/Waits.h"
#include "engine/data/Json.h"

namespace engine {

// What services take as the value of a property or parameter.
using ServiceValue = std::variant<std::string, bool, int64_t, double>;
using ServiceValues = std::map<std::string, ServiceValue>;

// Stands for a service that a phone provides and this machine has not. What the game asks of it is written down, keys,
// receipts and signatures left out, and it answers as it was told to, or as a willing player and a working network
// would. It never fails, and answers in a later frame.
//
// A call is a JSON object in one line: {"call":"Push.SetTag","tag":"language","value":"en"}. Answers are JSON too:
// Script("Push.AskPermission", {"false"}).
class StandIn : public Object {
 public:
  // The calls to all stand-ins, the latest thousand.
  static const std::deque<std::string>& Calls();
  // What an operation answers from now on, one after another; the last answer stays.
  static void Script(const std::string& operation, std::vector<std::string> answers);
  // Forgets calls and scripts.
  static void Reset();
  // Scripts what the folder's "services.json" says, a map from operations to lists of answers, and writes the calls to
  // its "services.jsonl".
  static void UseFolder(const std::string& folder);

 protected:
  explicit StandIn(std::string service) : _service(std::move(service) + ".") {}

  // Names and values follow the operation in turn.
  template <class... Arguments>
  void Record(const std::string& operation, const Arguments&... namesAndValues) const {
    detail::JsonWriter line;
    line.text = "{";
    line("call", _service + operation);
    AddFields(line, namesAndValues...);
    Write(line.text + "}");
  }

  // What was scripted for the operation, or the usual answer; a record takes from it what the script leaves out.
  template <class T>
  T Scripted(const std::string& operation, T usual) const {
    const std::optional<std::string> answer = NextAnswer(_service + operation);
    if (!answer) return usual;
    try {
      T scripted = usual;
      Json::Fill(scripted, *answer);
      return scripted;
    } catch (const JsonException& exception) {
      ReportScript(_service + operation, exception);
      return usual;
    }
  }
  // Records the call and answers it in a later frame.
  template <class T, class... Arguments>
  Task<T> Answer(const std::string& operation, T usual, const Arguments&... namesAndValues) const {
    Record(operation, namesAndValues...);
    return AnswerLater(operation, std::move(usual));
  }

 private:
  template <class T>
  Task<T> AnswerLater(std::string operation, T usual) const {
    co_await NextFrame();
    co_return Scripted(operation, std::move(usual));
  }
  static void AddFields(detail::JsonWriter&) {}
  template <class T, class... Rest>
  static void AddFields(detail::JsonWriter& line, const char* name, const T& value, const Rest&... rest) {
    line(name, value);
    AddFields(line, rest...);
  }
  static void Write(std::string line);
  static std::optional<std::string> NextAnswer(const std::string& operation);
  static void ReportScript(const std::string& operation, const JsonException& exception);

  const std::string _service;
};

}  // namespace engine

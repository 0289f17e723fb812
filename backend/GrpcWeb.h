#pragma once

#include <string>
#include <string_view>

#include "backend/Call.h"

namespace backend {

// Takes the message out of a request body: one frame of a zero byte, a big-endian length and the message.
std::string_view ReadFrame(std::string_view body);

// The answer of a successful call: the message's frame and the trailers'.
std::string AnswerBody(const std::string& message);
// The answer of a refused call: trailers alone, the reason packed into the status details.
std::string RefusalBody(const Refusal& refusal);

}  // namespace backend

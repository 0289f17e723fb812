/*
 * Both operations record their call and end in a later frame with the scripted text, or an empty
 * one without a script.
 */
#pragma once

#include "engine/platform/IReview.h"
#include "engine/platform/StandIn.h"

namespace engine {

// Launches reviews that nobody sees.
class ReviewStandIn final : public StandIn, public IReview {
 public:
  ReviewStandIn() : StandIn("Review") {}

  Task<std::string> Request() override { return Answer<std::string>("Request", ""); }
  Task<std::string> Launch() override { return Answer<std::string>("Launch", ""); }
};

}  // namespace engine

/*
 * Answers for an attribution service: Convert and Invite wait for their answer, then raise it as
 * an event.
 */
#include "engine/platform/AttributionStandIn.h"

#include "engine/data/Guid.h"
#include "engine/data/Prefs.h"

namespace engine {

std::string AttributionStandIn::InstallationId() const {
  constexpr char kKey[] = "Attribution.InstallationId";
  // Made at the first question and stored, so later runs get the same id.
  if (!Prefs::Has(kKey)) Prefs::Set(kKey, Guid::New());
  return Scripted("InstallationId", Prefs::GetText(kKey));
}

Task<> AttributionStandIn::Convert() {
  const Texts usual = {{"af_status", "Organic"}};
  const Texts table = co_await Answer("ConversionData", usual);
  // Handlers get the table as JSON text, by default {"af_status":"Organic"}.
  ConversionDataReceived.Raise(Json::Write(table));
}

Task<> AttributionStandIn::Invite(Texts parameters) {
  const std::string usual = "https://localhost/invite";
  const std::string link = co_await Answer("GenerateInviteLink", usual, "parameters", parameters);
  InviteLinkGenerated.Raise(link);
}

}  // namespace engine

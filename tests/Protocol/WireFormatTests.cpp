/*
 * Pins down the bytes of protobuf messages, so that a changed field number, type or presence rule
 * in a .proto file fails here. Each example gives a message in protobuf's text format and the hex
 * of its wire format; the test parses the text, serializes the message and compares. A second test
 * sends an unknown field through a message and expects it back.
 */
#include <fmt/format.h>
#include <google/protobuf/text_format.h>
#include <gtest/gtest.h>

#include "content/GameplayArraySettings.pb.h"
#include "content/GlobalJourneyLevelsItem.pb.h"
#include "content/LevelLocalizationDEItem.pb.h"
#include "content/LevelLocalizationUAItem.pb.h"
#include "content/QTVPhrasePartHint.pb.h"
#include "zephrane/protocol/functional/account/v1/profile_service.pb.h"
#include "zephrane/protocol/functional/auth/v1/auth_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/economy_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/in_app_store_service.pb.h"
#include "zephrane/protocol/functional/notification/v1/notification_service.pb.h"
#include "zephrane/protocol/functional/system/v1/system_service.pb.h"
#include "zephrane/protocol/functional/tournament/v1/tournament_service.pb.h"

namespace {

using namespace zephrane::protocol::functional;
using google::protobuf::Message;

// Going through unsigned char keeps bytes from 0x80 on from turning negative where char is signed.
// Two digits for each byte keep the zeros, so 0x06 becomes "06".
std::string ToHex(const std::string& bytes) {
  std::string hex;
  for (const unsigned char byte : bytes) hex += fmt::format("{:02X}", byte);
  return hex;
}

// Holds only a reference and pointers, which is enough because default instances and string
// literals live as long as the program.
struct Example {
  const Message& prototype;
  const char* content;
  const char* bytes;
};

// The type argument picks the message class, while Example itself stays free of templates, so
// examples of different classes fit into one array.
template <class T>
Example Of(const char* content, const char* bytes) {
  return {T::default_instance(), content, bytes};
}

// What the backend and the content server speak. A set field is on the wire even at its default.
TEST(WireFormat, MessagesHaveTheseBytes) {
  // A tag is the field number times 8 plus the wire type, as a varint. "A00601" reads 0x20 + 6 *
  // 128 = 800, so field 100 with type 0, and then the value 1. A negative number such as -5 takes
  // ten bytes. The list [60, 3600] isn't packed: the tag 08 comes before each number. Fields
  // follow their numbers and not the text, so levelNumber, field 15, comes last. The same name can
  // have different numbers: theme is field 8 in the German item and 10 in the Ukrainian one.
  const Example examples[] = {
      Of<auth::v1::AuthenticateRequest>("restore_inquiry { skip_restore: false }", "4A03A00600"),
      Of<account::v1::RestoreInquiry>("skip_restore: true", "A00601"),
      Of<account::v1::UserProperty>("int_value: 0", "A80600"),
      Of<account::v1::UserProperty>("bool_value: false", "B00600"),
      Of<account::v1::SystemUserProperties>("first_country: ''", "0A00"),
      Of<account::v1::AppPlatformInfo>("app_build: 0", "1800"),
      Of<account::v1::AppPlatformInfo>("android {}", "AA0600"),
      Of<account::v1::PrivacyLimitationEntry>(
          "regulation: PRIVACY_REGULATION_GDPR limitation: PRIVACY_LIMITATION_OPT_OUT", "08011004"),
      Of<account::v1::Profile>("name: 'abc' avatar: 'a1'", "0A0361626312026131"),
      Of<configstorage::v1::Config>("string_value: ''", "A20600"),
      Of<statestorage::v1::State>("key: 'UserMigrationDto' app_version: '1.0' state_version: 1 string_value: '{}'",
                                  "0A10557365724D6967726174696F6E44746F1203312E301801A206027B7D"),
      Of<statestorage::v1::SaveMyStatesRequest>("force: true", "1001"),
      Of<notification::v1::DeleteNotificationsRequest>("ids: 'a' ids: 'b'", "0A01610A0162"),
      Of<featureflag::v1::FeatureFlagVariation>("feature_flag {} bool_value: 'true'", "0A00220474727565"),
      Of<featureflag::v1::FeatureFlagVariation>("is_default: true int_value: 0", "10012800"),
      Of<system::v1::GetTimeResponse>("time { seconds: 1700000000 nanos: 500000000 }", "0A0C0880E2CFAA061080CAB5EE01"),
      Of<economy::v1::GetUserBalanceRequest>("options {}", "0A00"),
      Of<economy::v1::UpdateUserBalanceRequest>("source_version: 7 force_update: false new_version: 8", "100718002008"),
      Of<economy::v1::UserBalanceChangeOperation>("reason: '' delta_amount: -5", "220038FBFFFFFFFFFFFFFFFF01"),
      Of<economy::v1::UpdatedMechanicsState>("name: 'x' upgrade { current_level: 1 }", "0A0178BA06020801"),
      Of<economy::v1::UpdatedMechanicsState>("custom_mechanics {}", "C20600"),
      Of<economy::v1::EconomyItemMechanics>("custom_mechanics {}", "A20600"),
      Of<economy::v1::UserBalance>("version: 42 items { item { name: 'boosters/hint' } amount: 3 }",
                                   "082A12130A0F0A0D626F6F73746572732F68696E741003"),
      Of<economy::v1::ListValuePropositionsRequest>(
          "variation_name: '' in_app_store_platform: IN_APP_STORE_PLATFORM_GOOGLE_PLAY_STORE", "0A001002"),
      Of<economy::v1::InAppStoreBundle>("purchase_limit: 0 metadata {}", "30007200"),
      Of<tournament::v1::JoinTournamentRequest>("window_requests { central_position: 0 size: 100 } level: 0",
                                                "22040800106428"
                                                "00"),
      Of<tournament::v1::GetTournamentStateResponse>("me { position: 1 }", "12020801"),
      Of<tournament::v1::AddTournamentScoreResponse>("me { position: 1 }", "0A020801"),

      Of<content::QTVPhrasePartHint>("startIndex: 2 endIndex: 6 hint: 'abc'", "080210061A03616263"),
      Of<content::GameplayArraySettings>("idfaCooldownSecIdfaPopupCooldownSec: [60, 3600]", "083C08901C"),
      Of<content::LevelLocalizationDEItem>("cipherIndices: [1, 2] theme: 'a' scratchesAmount: 1",
                                           "20012002"
                                           "420161"
                                           "6001"),
      Of<content::LevelLocalizationUAItem>("theme: 'a' picture {} hints {}", "42004A00520161"),
      Of<content::GlobalJourneyLevelsItem>("levelNumber: 1 levelType: 'a' levelIdUA: 'b'", "2201615A01627801"),
  };
  for (const Example& example : examples) {
    SCOPED_TRACE(example.prototype.GetTypeName() + " " + example.content);
    // New makes an empty message of the prototype's class on the heap and leaves it to the caller,
    // so the unique_ptr must own it.
    const std::unique_ptr<Message> message(example.prototype.New());
    // A text that doesn't fit its message ends the whole test, while different bytes below are
    // only noted and the next example still runs.
    ASSERT_TRUE(google::protobuf::TextFormat::ParseFromString(example.content, message.get()));
    EXPECT_EQ(ToHex(message->SerializeAsString()), example.bytes);
  }
}

TEST(WireFormat, WhatANewerPeerAddsComesBackUnchanged) {
  // 0A is field 1 as text, 01 its length, and 20 is field 4 as a varint with the value 7. The
  // escape \x01 ends before "k", since "k" is no hex digit.
  const std::string bytes = "\x0A\x01k\x20\x07";  // a state with a field 4
  statestorage::v1::State state;
  ASSERT_TRUE(state.ParseFromString(bytes));
  EXPECT_EQ(state.key(), "k");
  // Protobuf keeps fields that it doesn't know and writes them after the known ones. The unknown
  // field has to stand last in the input for the bytes to be equal.
  EXPECT_EQ(state.SerializeAsString(), bytes);
}

}  // namespace

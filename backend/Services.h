#pragma once

#include <google/protobuf/service.h>
#include <google/protobuf/timestamp.pb.h>

#include <functional>
#include <map>
#include <memory>
#include <vector>

#include "backend/Call.h"
#include "backend/UserStore.h"
#include "zephrane/protocol/functional/economy/v1/user_balance.pb.h"

namespace backend {

// What all services share. The server calls one service at a time.
struct Shared {
  phrasewalk::backend::BackendContent content;
  UserStore users;
  std::function<google::protobuf::Timestamp()> now;

  struct Session {
    std::string userUid;
    int64_t expiresAt;
  };
  std::map<std::string, Session> accessTokens;
  std::map<std::string, std::string> refreshTokens;  // to the access token that was given out with it
};

// Adds to what the player has of an item, never below nothing.
void AddAmount(phrasewalk::backend::UserRecord& user, const std::string& item, int64_t amount);
zephrane::protocol::functional::economy::v1::UserBalance BalanceOf(const Shared& shared,
                                                                   const phrasewalk::backend::UserRecord& user);

// Credits what an invoice stands for, once; false where the invoice or what it was for is unknown.
bool CreditPayment(Shared& shared, const std::string& paymentReference);

using Services = std::vector<std::unique_ptr<google::protobuf::Service>>;
void AddAccountServices(Shared& shared, Services& to);
void AddEconomyServices(Shared& shared, Services& to);
void AddTournamentService(Shared& shared, Services& to);

}  // namespace backend

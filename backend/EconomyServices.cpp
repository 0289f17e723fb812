/*
 * Keeps players' balances and sells bundles. Clients send their balance changes as operations,
 * which are applied once each and guarded by a version number. A purchase takes two steps:
 * IssueInvoice stores an unpaid invoice in the player's record, and CreditPayment later finds it
 * by its payment reference and adds the bundle's items. Methods that change the caller's record
 * set changesUser and leave saving to whoever runs the call, while CreditPayment saves by itself.
 * Both ways raise the balance version.
 */
#include <algorithm>
#include <set>

#include "backend/Services.h"
#include "zephrane/protocol/functional/economy/v1/economy_service.pb.h"
#include "zephrane/protocol/functional/economy/v1/in_app_store_service.pb.h"

namespace backend {

using google::protobuf::Closure;
using google::protobuf::RpcController;
using phrasewalk::backend::UserRecord;
using namespace zephrane::protocol::functional::economy::v1;  // NOLINT: all messages here come from it

namespace {

// Bounds how much a player's record can grow. An operation sent again after this many newer ones
// would count as new.
constexpr int kRememberedOperations = 10000;

// A line that only tells what the client believes to have; it changes nothing.
bool IsCorrection(const UserBalanceChangeOperation& operation) {
  return operation.source() == "inventory_sync" && operation.reason() == "final_accurate_value";
}

// Clients count time on their own clock. When that moves to another zone, it moves by whole quarters of an hour.
constexpr int kZoneSeconds = 15 * 60;

// The same for the same change, whenever, wherever and with whatever else it is sent. Equal changes of one second
// differ in their fraction of it; a transaction may hold equal lines, so they are counted.
uint64_t MarkOf(const UserBalanceChangeOperation& operation, int occurrence) {
  // The line breaks keep neighbouring fields from running together. With the remainder, second
  // 1000 and second 4600, an hour later, both give 100, so a change of zone leaves the mark as it
  // was.
  const std::string text = operation.transaction_id() + '\n' + operation.item_name() + '\n' +
                           std::to_string(operation.performed_at().seconds() % kZoneSeconds) + '\n' +
                           std::to_string(operation.performed_at().nanos()) + '\n' +
                           std::to_string(operation.delta_amount()) + '\n' + std::to_string(occurrence);
  // FNV-1a in 64 bits. Marks are stored in the player's record and compared in later runs, so this
  // must give the same result each time, which std::hash does not promise. Another formula or
  // another order of fields would make all stored marks unknown.
  uint64_t hash = 0xCBF29CE484222325;
  for (const unsigned char c : text) hash = (hash ^ c) * 0x100000001B3;
  return hash;
}

class EconomyService final : public EconomyV1Service {
 public:
  explicit EconomyService(Shared& shared) : _shared(shared) {}

  void GetUserBalance(RpcController* controller, const GetUserBalanceRequest*, GetUserBalanceResponse* response,
                      Closure*) override {
    *response->mutable_balance() = BalanceOf(_shared, AsCall(controller).User());
  }

  void UpdateUserBalance(RpcController* controller, const UpdateUserBalanceRequest* request,
                         UpdateUserBalanceResponse* response, Closure*) override {
    Call& call = AsCall(controller);
    UserRecord& user = call.User();
    // The client must build on the version that the record has now. A request repeated after it
    // was applied is refused here; if its operations come again under the new version, their marks
    // keep them from counting twice.
    if (request->source_version() != user.balance_version())
      throw Refusal(StatusCode::FailedPrecondition, "The balance has another version",
                    "ECONOMY_ERROR_REASON_SOURCE_VERSION_MISMATCH");

    auto& applied = *user.mutable_applied_operations();
    // A copy from before this request, so its lines are compared with earlier requests and not
    // with each other.
    const std::set<uint64_t> known(applied.begin(), applied.end());
    std::map<uint64_t, int> occurrences;
    std::map<std::string, int64_t> changes;
    for (const UserBalanceChangeOperation& operation : request->operations()) {
      if (IsCorrection(operation)) continue;
      // The mark with occurrence 0 only groups equal lines; the stored marks count from 1. Two
      // equal lines get the marks for 1 and 2, and when both are sent again they get the same two
      // and are skipped.
      const uint64_t mark = MarkOf(operation, ++occurrences[MarkOf(operation, 0)]);
      if (known.contains(mark)) continue;
      // With nothing held, -50 and then +80 taken singly would stop at 0 and end at 80; their sum
      // gives the right 30.
      changes[operation.item_name()] += operation.delta_amount();
      applied.Add(mark);
    }
    // All at once: what was earned may come after what was spent of it, when the client's clock was set back.
    for (const auto& [item, change] : changes) AddAmount(user, item, change);
    // Marks are appended, so the oldest stand at the front and are dropped first.
    if (applied.size() > kRememberedOperations) applied.erase(applied.begin(), applied.end() - kRememberedOperations);
    // The version grows by at least one, and further if the client asks for it: from 7, a request
    // for 12 gives 12, and one for 5 gives 8.
    user.set_balance_version(std::max(user.balance_version() + 1, request->new_version()));
    call.changesUser = true;
    *response->mutable_balance() = BalanceOf(_shared, user);
  }

 private:
  Shared& _shared;
};

// The pointer leads into the shared content and is null for an unknown uid.
const InAppStoreBundle* FindBundle(const Shared& shared, const std::string& uid) {
  for (const ValueProposition& place : shared.content.store())
    for (const InAppStoreBundle& bundle : place.bundles())
      if (bundle.bundle_uid() == uid) return &bundle;
  return nullptr;
}

class StoreService final : public InAppStoreService {
 public:
  explicit StoreService(Shared& shared) : _shared(shared) {}

  void ListValuePropositions(RpcController*, const ListValuePropositionsRequest*,
                             ListValuePropositionsResponse* response, Closure*) override {
    *response->mutable_value_propositions() = _shared.content.store();
  }

  void IssueInvoice(RpcController* controller, const IssueInvoiceRequest* request, IssueInvoiceResponse* response,
                    Closure*) override {
    // Looked up before the record is touched, so an unknown bundle leaves no invoice behind.
    const InAppStoreBundle* const bundle = FindBundle(_shared, request->bundle_uid());
    if (!bundle) throw Refusal(StatusCode::NotFound, "No bundle has the uid " + request->bundle_uid());
    Call& call = AsCall(controller);
    auto& invoice = *call.User().add_invoices();
    invoice.set_payment_reference(NewUid());
    // The invoice also keeps a copy of the bundle, so that a payment is credited with what was
    // offered when it was issued, even if the store's content differs by then.
    invoice.set_bundle_uid(request->bundle_uid());
    *invoice.mutable_bundle() = *bundle;
    call.changesUser = true;
    response->set_payment_reference(invoice.payment_reference());
  }

 private:
  Shared& _shared;
};

}  // namespace

// An amount never falls below zero: 30 held and a change of -50 leave 0. An item not held before
// starts from 0.
void AddAmount(UserRecord& user, const std::string& item, int64_t amount) {
  int64_t& held = (*user.mutable_amounts())[item];
  held = std::max<int64_t>(0, held + amount);
}

// Lists each item that the content defines, in its order and even at zero, then whatever else the
// player holds, sorted by name.
UserBalance BalanceOf(const Shared& shared, const UserRecord& user) {
  UserBalance balance;
  balance.set_version(user.balance_version());
  std::map<std::string, int64_t> others(user.amounts().begin(), user.amounts().end());
  for (const auto& defined : shared.content.items()) {
    UserBalanceItem& line = *balance.add_items();
    *line.mutable_item() = defined.item();
    // For an item the player lacks, the lookup adds a zero entry; the erase below removes it, so
    // the second loop lists no defined item again.
    line.set_amount(others[defined.item().name()]);
    others.erase(defined.item().name());
  }
  for (const auto& [name, amount] : others) {
    UserBalanceItem& line = *balance.add_items();
    line.mutable_item()->set_name(name);
    line.set_amount(amount);
  }
  return balance;
}

// True means the report is settled, also when the invoice had been paid before: it is skipped, so
// repeated reports credit once. False means that no player has this reference or that its bundle
// cannot be found.
bool CreditPayment(Shared& shared, const std::string& paymentReference) {
  UserRecord* const user = shared.users.FindByPayment(paymentReference);
  if (!user) return false;
  for (auto& invoice : *user->mutable_invoices()) {
    if (invoice.payment_reference() != paymentReference || invoice.is_paid()) continue;
    const InAppStoreBundle* const bundle =
        invoice.has_bundle() ? &invoice.bundle() : FindBundle(shared, invoice.bundle_uid());
    // This comes before the invoice is marked as paid, so a later report can still credit it.
    if (!bundle) return false;
    invoice.set_is_paid(true);
    for (const InAppStoreBundleItem& item : bundle->items()) AddAmount(*user, item.name(), item.amount());
    // A client that still holds the old version is now refused by UpdateUserBalance until it takes
    // up the new balance.
    user->set_balance_version(user->balance_version() + 1);
  }
  shared.users.Save(*user);
  return true;
}

// The services keep a reference to the shared state, which must outlive them.
void AddEconomyServices(Shared& shared, Services& to) {
  to.push_back(std::make_unique<EconomyService>(shared));
  to.push_back(std::make_unique<StoreService>(shared));
}

}  // namespace backend

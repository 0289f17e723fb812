/*
 * Counts what the player owns as the backend's last balance plus the transactions still cached
 * locally. A change goes into the cache first and counts at once; a sync then sends the cached
 * lines in one request, and the balance in the answer takes their place. From the start of an
 * upload until it is settled, the local data holds the balance from before it, and Apply then
 * leaves the amounts alone, so that nothing counts twice. InitializeAsync has to restore that
 * saved balance before it looks at a newer one.
 */
#include "game/online/ZephraneModule/Feature/Inventory/ZephraneInventory.h"

#include "engine/data/Random.h"
#include "engine/data/Unicode.h"
#include "game/base/Helpers/Infrastructure/Find.h"
#include "game/base/Helpers/Infrastructure/TimestampHelper.h"
#include "game/base/Helpers/Infrastructure/Turn.h"
#include "game/online/ZephraneModule/Feature/RpcExceptionHandler.h"
#include "game/online/ZephraneModule/Feature/ZephraneClientAPI.h"
#include "game/online/ZephraneModule/Infrastructure/RpcException.h"

namespace game {

namespace {

constexpr int kNanosOfASecond = 1'000'000'000;
constexpr char kSyncSource[] = "inventory_sync";
constexpr char kAccurateValueReason[] = "final_accurate_value";
constexpr int kFilesPerFrame = 4;
constexpr int kMaxUploads = 5;
constexpr char kVersionMismatch[] = "ECONOMY_ERROR_REASON_SOURCE_VERSION_MISMATCH";

// Such a line repeats what the backend's balance says already, so it counts for nothing.
bool IsAccurateValue(const SeveralItem& line) {
  return line.source == kSyncSource && line.reason == kAccurateValueReason;
}

wire::economy::v1::UserBalanceChangeOperation ToOperation(const SeveralItem& line, int32_t mark) {
  // The line holds seconds on the local clock, so they are turned into UTC before they leave the
  // device.
  const engine::LocalTime performedAt{std::chrono::seconds(line.performedAt)};
  wire::economy::v1::UserBalanceChangeOperation operation;
  operation.mutable_performed_at()->set_seconds(TimestampHelper::ToUnixTimestamp(engine::Clock::ToUtc(performedAt)));
  // The line's time has whole seconds, which leaves the nanoseconds free to carry the mark. It is
  // stored with the transaction, so a repeated upload sends the same value.
  operation.mutable_performed_at()->set_nanos(mark);
  operation.set_transaction_id(line.transactionId);
  operation.set_source(line.source);
  operation.set_reason(line.reason);
  operation.set_item_name(line.itemId);
  operation.set_previous_amount(line.previousAmount);
  operation.set_delta_amount(line.amount);
  operation.set_updated_amount(line.updatedAmount);
  return operation;
}

template <class Response>
const wire::economy::v1::UserBalance& BalanceOf(const Response& response) {
  // An unset message field reads as an empty default, which would pass for a balance of version 0;
  // throwing hands the case to the callers' catch blocks.
  if (!response.has_balance()) throw std::runtime_error("The backend answered without a balance");
  return response.balance();
}

}  // namespace

const InventoryItemDto* ZephraneInventory::FindCurrent(const std::string& itemId) const {
  return FindIf(_currentItems, [&](const InventoryItemDto& item) { return item.ItemId == itemId; });
}

int32_t ZephraneInventory::GetCount(const std::string& itemId) const {
  const InventoryItemDto* const current = FindCurrent(itemId);
  // The sum runs in 64 bits and is narrowed at the end: a balance of 10 with pending lines of -3
  // and +2 gives 9.
  int64_t count = current ? current->RemainingUses.value_or(0) : 0;
  for (const SeveralItem* const line : _localData.GetAllCachedInventoryItems())
    if (line->itemId == itemId && !IsAccurateValue(*line)) count += line->amount;
  return static_cast<int32_t>(count);
}

InventoryItemDto ZephraneInventory::GetItemById(const std::string& itemId) const {
  const InventoryItemDto* const current = FindCurrent(itemId);
  InventoryItemDto item = current ? *current : InventoryItemDto{itemId, {}, {}, {}};
  item.RemainingUses = GetCount(itemId);
  return item;
}

bool ZephraneInventory::IsUnlimitedItemActive(const std::string&) const {
  throw std::logic_error("Unlimited items are not implemented");
}
DateTime ZephraneInventory::GetUnlimitedItemExpirationDate(const std::string&) const {
  throw std::logic_error("Unlimited items are not implemented");
}

// Each line must be possible by itself, and all lines of an item together.
bool ZephraneInventory::CanMake(const std::vector<SeveralItem>& items) const {
  std::map<std::string, int64_t> totals;
  for (const SeveralItem& line : items) totals[line.itemId] += line.amount;
  return std::all_of(items.begin(), items.end(), [&](const SeveralItem& line) {
    // The smaller of line and total decides. With 5 in hand, two lines of -3 total -6, and 5 - 6
    // is below zero, so they are refused. Lines of +10 and -8 total +2, yet -8 by itself gives -3
    // and is refused too. An empty list passes.
    return GetCount(line.itemId) + std::min<int64_t>(line.amount, totals[line.itemId]) >= 0;
  });
}

bool ZephraneInventory::MakeInventoryTransaction(std::vector<SeveralItem> items) {
  if (!CanMake(items)) return false;
  const int64_t now = TimestampHelper::ToUnixTimestamp(_serverDateTimeProvider.LocalNow());
  _localData.AddTransactionToCache(
      {std::to_string(now), now, std::move(items), engine::Random::Int(0, kNanosOfASecond)});
  OnInventoryUpdated.Raise();
  return true;
}

void ZephraneInventory::Apply(const wire::economy::v1::UserBalance& balance) {
  // An equal version goes through. While an upload is in doubt a balance leaves just its version
  // here, and the same one must still be able to bring its amounts later.
  if (balance.version() < _balanceSourceVersion) return;  // was on its way while a newer one came
  _balanceSourceVersion = static_cast<int32_t>(balance.version());
  if (_localData.BalanceBeforeUpload()) return;  // this one may hold already what is still pending here
  // Items that the balance does not name keep the amount they had; this loop adds and updates but
  // removes nothing.
  for (const wire::economy::v1::UserBalanceItem& item : balance.items()) {
    const auto known = std::find_if(_currentItems.begin(), _currentItems.end(),
                                    [&](const InventoryItemDto& one) { return one.ItemId == item.item().name(); });
    InventoryItemDto& current = known == _currentItems.end()
                                    ? _currentItems.emplace_back(InventoryItemDto{item.item().name(), {}, {}, {}})
                                    : *known;
    current.RemainingUses = static_cast<int32_t>(item.amount());
  }
}

Task<> ZephraneInventory::InitializeAsync() {
  if (_isInitialized) co_return;
  // An upload was left in doubt, so counting starts from the balance before it, with its
  // transactions still on top. The Apply below then takes over the version alone.
  if (const std::vector<SeveralItem>* const before = _localData.BalanceBeforeUpload()) {
    _currentItems.clear();
    for (const SeveralItem& line : *before) _currentItems.push_back({line.itemId, {}, line.amount, {}});
  }
  if (_authManager.Includes().has_user_balance())
    Apply(_authManager.Includes().user_balance());
  else
    co_await LoadBalanceAsync();
  // This is reached after a failed load as well, since LoadBalanceAsync reports that by returning
  // false. The flag is set after the event, not before it.
  OnInventoryInitialized.Raise();
  _isInitialized = true;
}

Task<bool> ZephraneInventory::LoadBalanceAsync() {
  try {
    wire::economy::v1::GetUserBalanceRequest request;
    request.mutable_options()->set_include_mechanics(false);
    const auto response = co_await ZephraneClientAPI::GetUserBalance(std::move(request));
    Apply(BalanceOf(response));
    // With an upload in doubt Apply has not touched the amounts, so there is no loaded balance to
    // announce.
    if (!_localData.BalanceBeforeUpload()) OnBalanceLoaded.Raise();
    co_return true;
  } catch (...) {
    // A denied permission starts a new login in the background. No action is passed, so the load
    // is not repeated after it.
    _permissionDeniedHandler.PermissionDeniedCheck(std::current_exception(), nullptr);
    RpcExceptionHandler::PrintRpcExceptionDetails(std::current_exception(), true);
    co_return false;
  }
}

Task<bool> ZephraneInventory::RefreshUserBalanceAsync() {
  // While an upload is in doubt no balance counts, so it is repeated first.
  if (_localData.BalanceBeforeUpload()) co_await SyncCachedInventoryAsync("");
  const bool hasLoaded = co_await LoadBalanceAsync();
  // Asked again after the load: when a running sync calls this method, the nested sync above
  // returns at once and the upload stays in doubt, so a load that worked may still have changed no
  // amount.
  const bool hasCome = hasLoaded && !_localData.BalanceBeforeUpload();
  OnInventoryUpdated.Raise();
  co_return hasCome;
}

Task<> ZephraneInventory::MakeAccurateValues() {
  std::map<std::string, int32_t> before;
  for (const InventoryItemDto& item : _currentItems) before[item.ItemId] = item.RemainingUses.value_or(0);
  co_await LoadBalanceAsync();
  // A copy, because the loop waits for frames, and a balance that arrives meanwhile may add to
  // _currentItems and invalidate its iterators.
  const std::vector<InventoryItemDto> loaded = _currentItems;
  int written = 0;
  for (const InventoryItemDto& item : loaded) {
    SeveralItem line;
    line.itemId = item.ItemId;
    line.previousAmount = before[item.ItemId];
    // If the balance was 10 and the load brought 7, the line says previous 10 and change -3, while
    // the updated amount is 7 plus whatever is pending.
    line.amount = item.RemainingUses.value_or(0) - line.previousAmount;
    line.updatedAmount = GetCount(item.ItemId);
    // Source and reason together keep the line out of GetCount. Without them the -3 would be taken
    // off a balance that has already dropped to 7.
    line.source = kSyncSource;
    line.reason = kAccurateValueReason;
    line.performedAt = TimestampHelper::ToUnixTimestamp(AsDateTime(engine::Clock::LocalNow()));
    line.transactionId = std::to_string(line.performedAt);
    MakeInventoryTransaction({line});
    // Each writes a file: few enough for the player not to notice, and the start of the game waits for all.
    if (++written % kFilesPerFrame == 0) co_await engine::NextFrame();
  }
}

void ZephraneInventory::BeginUpload() {
  std::vector<SeveralItem> balance;
  // The backend's amounts are saved, not those of GetCount: the pending lines stay in the cache
  // and would otherwise be counted a second time.
  for (const InventoryItemDto& item : _currentItems) {
    balance.emplace_back().itemId = item.ItemId;
    balance.back().amount = item.RemainingUses.value_or(0);
  }
  _localData.BeginUpload(std::move(balance));
}

Task<ZephraneInventory::UploadResult> ZephraneInventory::Upload() {
  try {
    // The ids are fixed before the wait. A transaction made during the call is not in the request,
    // so EndUpload must not be told that it was taken.
    const std::vector<std::string> ids = _localData.GetCachedTransactionsIds();
    if (ids.empty()) {
      _localData.EndUpload({});
      co_return UploadResult::Done;
    }
    wire::economy::v1::UpdateUserBalanceRequest request;
    // With version 7 the request asks for the step from 7 to 8. A mismatch in the answer makes the
    // sync fetch the current version before its next attempt.
    request.set_source_version(_balanceSourceVersion);
    request.set_new_version(_balanceSourceVersion + 1);
    request.set_force_update(false);
    for (const std::string& id : ids)
      if (const InventoryTransactionDto* const transaction = _localData.GetCachedTransaction(id))
        for (const SeveralItem& line : transaction->items)
          *request.add_operations() = ToOperation(line, transaction->mark);

    // This must come before the call: if the game ends while it waits, the next start needs the
    // saved balance.
    BeginUpload();
    const auto response = co_await ZephraneClientAPI::UpdateUserBalance(std::move(request));
    const wire::economy::v1::UserBalance& balance = BalanceOf(response);
    // The upload is ended before Apply, which would otherwise ignore the amounts. Nothing is
    // awaited in between, so no other coroutine sees the lines gone and the old balance still
    // there.
    _localData.EndUpload(ids);
    Apply(balance);
    OnInventoryUpdated.Raise();
    co_return UploadResult::Done;
  } catch (...) {
    _permissionDeniedHandler.PermissionDeniedCheck(std::current_exception(), nullptr);
    const UploadResult result = ResultOf(std::current_exception());
    // A refused upload changed nothing, so it ends with no transaction taken. After the other
    // failures the saved balance stays until an upload is settled.
    if (result == UploadResult::Refused) _localData.EndUpload({});
    co_return result;
  }
}

ZephraneInventory::UploadResult ZephraneInventory::ResultOf(const std::exception_ptr& failure) {
  // The mismatch is looked for first, because its status code alone would lead to one of the
  // results below.
  const auto errors = RpcExceptionHandler::GetErrorInfo(failure, true);
  if (errors)
    for (const google::rpc::ErrorInfo& error : *errors)
      if (engine::EqualNames(error.reason(), kVersionMismatch)) return UploadResult::OtherVersion;
  try {
    std::rethrow_exception(failure);
  } catch (const RpcException& exception) {
    switch (exception.statusCode) {
      case StatusCode::Internal:
        return UploadResult::AnswerLost;
      case StatusCode::InvalidArgument:
      case StatusCode::NotFound:
      case StatusCode::FailedPrecondition:
      case StatusCode::OutOfRange:
        return UploadResult::Refused;
      default:
        return UploadResult::Failed;
    }
  } catch (...) {
    // Failures that are no RpcException end here, such as an answer without a balance.
    return UploadResult::Failed;
  }
}

Task<> ZephraneInventory::SyncCachedInventoryAsync(std::string) {
  // A second sync does not wait for the running one but returns at once.
  const Turn turn(_isProcessingSync);
  if (!turn) co_return;
  try {
    // The accurate values are written before the upload, so that they travel with it.
    co_await MakeAccurateValues();
    // An upload whose answer was lost may have been applied. It is repeated at once, as the balance stands still until
    // then; the backend knows what it has applied.
    for (int attempt = 0; attempt < kMaxUploads; ++attempt) {
      // After a mismatch the upload is still in doubt, so the refresh brings the new version
      // without touching the amounts, and the next attempt sends the same transactions under that
      // version.
      const UploadResult result = co_await Upload();
      if (result == UploadResult::OtherVersion)
        co_await RefreshUserBalanceAsync();
      else if (result != UploadResult::AnswerLost)
        break;
    }
  } catch (...) {
    RpcExceptionHandler::PrintRpcExceptionDetails(std::current_exception(), true);
  }
}

}  // namespace game

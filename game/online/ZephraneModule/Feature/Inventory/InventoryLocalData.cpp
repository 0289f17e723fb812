#include "game/online/ZephraneModule/Feature/Inventory/InventoryLocalData.h"

#include <filesystem>

#include "engine/data/Files.h"
#include "engine/data/Json.h"
#include "engine/data/Log.h"
#include "engine/data/ProtectedFile.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {

using engine::Files;

namespace {

constexpr char kUpload[] = "inventoryUpload";

// "boosters/hint" is kept as "hint".
std::string FileIdOf(const std::string& itemId) { return itemId.substr(itemId.rfind('/') + 1); }

}  // namespace

InventoryLocalData::InventoryLocalData(ICachedFilesMigrator& cachedFilesMigrator,
                                       IEncryptedFilesHandler& encryptedFilesHandler)
    : _cachedFilesMigrator(cachedFilesMigrator),
      _encryptedFilesHandler(encryptedFilesHandler),
      TransactionsCacheRootFolder(Files::DataFolder() + "/inventory"),
      ItemsCacheRootFolder(Files::DataFolder() + "/inventoryItems") {
  // Their names are sorted, and so by time.
  for (const std::filesystem::path file : Files::List(TransactionsCacheRootFolder)) GetCachedTransaction(file.stem());
  ReadUpload();
}

void InventoryLocalData::ReadUpload() {
  if (!Files::Exists(engine::ProtectedFile::PathOf(Files::DataFolder() + "/" + kUpload))) return;
  const std::string content = ReadFile(Files::DataFolder(), kUpload);
  if (content.empty()) return;
  try {
    _upload = engine::Json::Read<InventoryUploadDto>(content);
  } catch (const engine::JsonException& exception) {
    return Log::Error("#Inventory#: {} is no upload: {}", kUpload, exception.what());
  }
  if (!_upload->transactionIds.empty()) EndUpload(_upload->transactionIds);  // the last run didn't get through it
}

void InventoryLocalData::WriteUpload() const {
  _encryptedFilesHandler.WriteEncryptedFile(kUpload, Files::DataFolder() + "/" + kUpload, engine::Json::Write(*_upload),
                                            DefaultPasswordType);
}

void InventoryLocalData::BeginUpload(std::vector<SeveralItem> balance) {
  if (_upload) return;
  _upload = {std::move(balance), {}};
  WriteUpload();
}

void InventoryLocalData::EndUpload(std::vector<std::string> transactionIds) {
  if (!_upload) return;
  if (!transactionIds.empty()) {
    // Should the program end amid the files, the next start removes the others.
    _upload = {{}, std::move(transactionIds)};
    WriteUpload();
    for (const std::string& id : _upload->transactionIds) RemoveTransactionFromCache(id);
  }
  _upload.reset();
  Files::Delete(engine::ProtectedFile::PathOf(Files::DataFolder() + "/" + kUpload));
}

std::vector<std::string> InventoryLocalData::GetCachedTransactionsIds() const {
  std::vector<std::string> ids;
  for (const InventoryTransactionDto& transaction : _transactions) ids.push_back(transaction.transactionId);
  return ids;
}

std::vector<const SeveralItem*> InventoryLocalData::GetAllCachedInventoryItems() const {
  std::vector<const SeveralItem*> lines;
  for (const InventoryTransactionDto& transaction : _transactions)
    for (const SeveralItem& line : transaction.items) lines.push_back(&line);
  return lines;
}

const InventoryTransactionDto& InventoryLocalData::Keep(InventoryTransactionDto transaction) {
  const auto kept = _transactions.insert(_transactions.end(), std::move(transaction));
  _byId[kept->transactionId] = kept;
  return *kept;
}

void InventoryLocalData::AddTransactionToCache(InventoryTransactionDto transactionDto) {
  while (_byId.contains(transactionDto.transactionId)) transactionDto.transactionId += '0';
  const InventoryTransactionDto& kept = Keep(std::move(transactionDto));
  const std::string& id = kept.transactionId;
  _encryptedFilesHandler.WriteEncryptedFile(id, TransactionsCacheRootFolder + "/" + id, engine::Json::Write(kept),
                                            DefaultPasswordType);
  Log::Info("#Inventory#: added transaction {}", id);
}

void InventoryLocalData::RemoveTransactionFromCache(const std::string& transactionId) {
  const auto found = _byId.find(transactionId);
  if (found == _byId.end()) return;
  Log::Info("#Inventory#: removed transaction {}", transactionId);
  const std::string path = engine::ProtectedFile::PathOf(TransactionsCacheRootFolder + "/" + transactionId);
  _transactions.erase(found->second);
  _byId.erase(found);
  if (Files::Delete(path)) Log::Info("File {} has been deleted", path);
}

const InventoryTransactionDto* InventoryLocalData::GetCachedTransaction(const std::string& transactionId) {
  if (const auto* const found = Find(_byId, transactionId)) return &**found;
  const std::string content = ReadFile(TransactionsCacheRootFolder, transactionId);
  if (content.empty()) return nullptr;
  try {
    InventoryTransactionDto transaction = engine::Json::Read<InventoryTransactionDto>(content);
    transaction.transactionId = transactionId;
    return &Keep(std::move(transaction));
  } catch (const engine::JsonException& exception) {
    Log::Error("#Inventory#: {} is no transaction: {}", transactionId, exception.what());
    Files::SetAside(engine::ProtectedFile::PathOf(TransactionsCacheRootFolder + "/" + transactionId));
    return nullptr;
  }
}

std::string InventoryLocalData::ReadFile(const std::string& folder, const std::string& id) const {
  const std::string path = folder + "/" + id;
  if (!_encryptedFilesHandler.IsFileExistsAndValid(id, path, DefaultPasswordType))
    _cachedFilesMigrator.MigrateFileToNewPassword(id, path, PasswordType::ServerUserIdBased, DefaultPasswordType);
  std::string content = _encryptedFilesHandler.ReadEncryptedFile(id, path, DefaultPasswordType);
  if (content.empty()) {
    Log::Info("Cached data for {} either failed to read or empty", id);
    _encryptedFilesHandler.DeleteUselessFile(id, path, DefaultPasswordType);
  }
  return content;
}

void InventoryLocalData::SaveItemToCache(const SeveralItem& itemToSave) {
  const std::string id = FileIdOf(itemToSave.itemId);
  _encryptedFilesHandler.WriteEncryptedFile(id, ItemsCacheRootFolder + "/" + id, engine::Json::Write(itemToSave),
                                            DefaultPasswordType);
}

SeveralItem InventoryLocalData::GetItemFromCache(const std::string& itemId) const {
  const std::string id = FileIdOf(itemId);
  const std::string content = ReadFile(ItemsCacheRootFolder, id);
  if (content.empty()) throw std::runtime_error("#Inventory#: item " + id + " not found in cache");
  return engine::Json::Read<SeveralItem>(content);
}

}  // namespace game

#include "game/player/UserProfile/Feature/PlayerProfileSaveService.h"

#include <filesystem>

namespace game {

void PlayerProfileSaveService::Enqueue(std::type_index type, std::shared_ptr<const ProfileRecord> record,
                                       const std::string& cacheRootPath) {
  std::filesystem::create_directories(cacheRootPath);
  const std::string path = cacheRootPath + "/" + record->name;
  _taskQueueProcessor->EnqueueTask(type, [&files = _encryptedFilesHandler, record, path](CancellationToken) {
    files.WriteEncryptedFile(record->name, path, record->ToJson(), PasswordType::DeviceIdBased);
    return CompletedTask();
  });
}

}  // namespace game

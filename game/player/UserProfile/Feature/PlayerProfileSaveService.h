#pragma once

#include "game/base/AntiFraudModule/Infrastructure/IEncryptedFilesHandler.h"
#include "game/base/GameCommon/Infrastructure/IMultithreadedTaskQueueProcessor.h"
#include "game/player/UserProfile/Infrastructure/IPlayerProfileSaveService.h"

namespace game {

class PlayerProfileSaveService final : public IPlayerProfileSaveService {
 public:
  PlayerProfileSaveService(std::shared_ptr<IMultithreadedTaskQueueProcessor> taskQueueProcessor,
                           IEncryptedFilesHandler& encryptedFilesHandler)
      : _taskQueueProcessor(std::move(taskQueueProcessor)), _encryptedFilesHandler(encryptedFilesHandler) {}

  Task<> SetProcessingStateAsync(bool shouldBlock, CancellationToken token) override {
    return _taskQueueProcessor->SetProcessingStateAsync(shouldBlock, token);
  }

 protected:
  void Enqueue(std::type_index type, std::shared_ptr<const ProfileRecord> record,
               const std::string& cacheRootPath) override;

 private:
  const std::shared_ptr<IMultithreadedTaskQueueProcessor> _taskQueueProcessor;
  IEncryptedFilesHandler& _encryptedFilesHandler;
};

}  // namespace game

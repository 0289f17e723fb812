#pragma once

#include "engine/core/Task.h"
#include "game/base/Core/Infrastructure/TypeName.h"
#include "game/player/UserProfile/Infrastructure/ProfileRecord.h"

namespace game {

// Writes records to their files on worker threads: those of one class in their order, different ones side by side.
class IPlayerProfileSaveService {
 public:
  virtual ~IPlayerProfileSaveService() = default;

  // The folder is there when the call returns; the file comes later, with the record as it is now.
  template <class T>
  void Save(const T& item, const std::string& cacheRootPath) {
    const auto record = std::make_shared<ProfileRecordOf<T>>(ShortTypeName<T>());
    record->value = engine::DeepCopy(item);
    Enqueue(typeid(T), record, cacheRootPath);
  }

  // Holding ends when nothing is being written any more; what comes meanwhile waits until the hold is released.
  virtual Task<> SetProcessingStateAsync(bool shouldBlock, CancellationToken token = {}) = 0;

 protected:
  virtual void Enqueue(std::type_index type, std::shared_ptr<const ProfileRecord> record,
                       const std::string& cacheRootPath) = 0;
};

}  // namespace game

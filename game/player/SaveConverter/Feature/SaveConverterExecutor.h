#pragma once

#include "game/base/LogServiceModule/Infrastructure/ILogService.h"
#include "game/player/SaveConverter/Infrastructure/ISaveConverterExecutor.h"
#include "game/player/UserProfile/Infrastructure/IUserProfile.h"

namespace game {

class SaveConverterExecutor final : public ISaveConverterExecutor {
 public:
  SaveConverterExecutor(IUserProfile& userProfile, ILogService& logService)
      : _userProfile(userProfile), _logService(logService) {}
  void Execute(const SaveConverters& saveConverters, const std::string& source) override;

 private:
  // 0.0 where nothing is remembered.
  Version GetStoredVersion(const std::string& source) const;
  void StoreVersion(const std::string& source, const std::string& version);

  IUserProfile& _userProfile;
  ILogService& _logService;
};

}  // namespace game

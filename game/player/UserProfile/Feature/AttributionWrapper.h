#pragma once

#include "engine/core/Container.h"
#include "game/player/UserProfile/Feature/AttributionSceneObject.h"
#include "game/player/UserProfile/Infrastructure/IAttributionWrapper.h"

namespace game {

class AttributionWrapper final : public IAttributionWrapper, public engine::IDisposable {
 public:
  const ConversionData& CachedConversionData() const override;
  bool IsInitialized() const override { return _isInitialized; }
  const std::string& CachedMediaSource() const override { return _cachedMediaSource; }
  bool IsMediaSourceExists() const override { return !_cachedMediaSource.empty(); }
  void Initialize() override;
  void Dispose() override;

 private:
  void ReceiveConversionData(const AttributionSceneObject::Values& values);

  Subscription _attributionData, _conversionData;
  std::string _cachedMediaSource;
  bool _isInitialized = false;
};

}  // namespace game

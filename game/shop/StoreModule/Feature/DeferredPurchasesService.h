#pragma once

#include "game/base/GameCommon/Infrastructure/IGlobalStateManager.h"
#include "game/base/NavigationModule/Infrastructure/INavigation.h"
#include "game/shop/InAppPurchaseModule/Infrastructure/IPurchaseHistoryService.h"
#include "game/shop/StoreModule/Infrastructure/IDeferredPurchasesService.h"
#include "game/shop/StoreModule/Infrastructure/IStoreService.h"

namespace game {

class DeferredPurchasesService final : public Object,
                                       public IDeferredPurchasesService,
                                       public engine::IInitializable,
                                       public engine::IDisposable {
 public:
  static constexpr double kCheckDelay = 5;

  DeferredPurchasesService(IPurchaseHistoryService& history, IStoreService& storeService, INavigation& navigation,
                           IGlobalStateManager& states)
      : _history(history), _storeService(storeService), _navigation(navigation), _states(states) {}

  void RequestBlockShowPurchaseResult() override;
  void RequestUnblockShowPurchaseResult() override;
  void Initialize() override { WatchHistory(_cancellation.get_token()).Forget(); }
  void Dispose() override { _cancellation.request_stop(); }

 private:
  Task<> WatchHistory(CancellationToken token);
  // One popup after another, until somebody holds them back.
  Task<> ShowResults(CancellationToken token);
  // Ends when the popup would lie neither behind another one in the lobby, nor in a scene that goes. Levels don't hold
  // it back.
  Task<> UntilSeen(Route popup, CancellationToken token);

  IPurchaseHistoryService& _history;
  IStoreService& _storeService;
  INavigation& _navigation;
  IGlobalStateManager& _states;
  CancellationTokenSource _cancellation;
  int _blockCount = 0;
  bool _blocked = true;
};

}  // namespace game

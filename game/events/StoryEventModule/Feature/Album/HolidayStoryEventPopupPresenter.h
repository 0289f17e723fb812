/*
 * Extends the base album popup with a price for levels and a panel for free finds. Prepare() and
 * ListenToPlayer() add to what the base does, while the questions about payment are answered here
 * through Price(). The price isn't stored, so each answer comes from the balance of that moment.
 */
#pragma once

#include "game/events/StoryEventModule/Feature/Album/StoryEventPopupPresenter.h"
#include "game/events/StoryEventModule/Infrastructure/IHolidayStoryEventItemProvider.h"
#include "game/online/ZephraneModule/Infrastructure/IInventoryProvider.h"
#include "game/player/Coins/Infrastructure/ICurrencyManager.h"

namespace game {

// The album of a holiday, whose levels cost finds. Some of them are free, every few hours.
class HolidayStoryEventPopupPresenter final : public BaseStoryEventPopupPresenter {
 public:
  HolidayStoryEventPopupPresenter(PopupServices& services, HolidayTools& tools, StoryEventAlbumServices& albumServices,
                                  ICurrencyManager& currencyManager, IInventoryProvider& inventoryProvider,
                                  IHolidayStoryEventItemProvider& itemProvider,
                                  std::shared_ptr<HolidayStoryEventAlbumTutorialPresenter> tutorial,
                                  std::shared_ptr<HolidayChapterPointerPresenter> chapterPointer);

 protected:
  void Prepare(StoryEventPopupView& view) override;
  Task<> PlayLessons(CancellationToken token) override;
  void ListenToPlayer() override;
  void UpdateLevelStartButton(const StoryEventChapterModel& selectedChapter) override;
  bool CanPayForLevel() override { return Price().isCovered; }
  bool TryPayToStartLevel() override;

 private:
  // The defaults describe a level that costs nothing and still isn't covered, so isCovered has to
  // be set on purpose, even for a price of 0.
  struct LevelPrice {
    int balance = 0, price = 0;
    bool isCovered = false;
  };
  // That of the next level; one in progress is paid.
  LevelPrice Price() const;
  void ShowFreeItem();
  void ShowTimeToFreeItem(int64_t seconds);
  bool IsPointerDue() const;
  // Looks the component up on each call and dereferences the result, so it may be used only once
  // the popup's view is there and carries this component.
  HolidayStoryEventPopupView& View() const { return *PopupView()->Owner().Get<HolidayStoryEventPopupView>(); }

  HolidayTools& _tools;
  ICurrencyManager& _currencyManager;
  IInventoryProvider& _inventoryProvider;
  IHolidayStoryEventItemProvider& _itemProvider;
  const std::shared_ptr<HolidayStoryEventAlbumTutorialPresenter> _tutorial;
  const std::shared_ptr<HolidayChapterPointerPresenter> _chapterPointer;
};

}  // namespace game

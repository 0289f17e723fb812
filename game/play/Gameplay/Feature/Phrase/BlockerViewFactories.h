/*
 * Each factory here names a blocker's view, model, kind and list as template arguments, and the
 * base does the lookup and creation. What remains is IsDone, which keeps a finished blocker from
 * getting a view, and InitializeBlocker, which brings a new view to the state its model is in.
 */
#pragma once

#include "game/play/Gameplay/Feature/Phrase/BaseBlockerViewFactory.h"
#include "game/play/Gameplay/Feature/Phrase/CountdownView.h"
#include "game/play/Gameplay/Feature/Phrase/LockerView.h"
#include "game/play/Gameplay/Feature/Phrase/ScratchView.h"

// The factories for each kind of blocker.
namespace game {

// Shares view and model with the double locker; the list it searches and the test for completion
// set them apart.
class SingleLockerViewFactory final
    : public BaseBlockerViewFactory<LockerView, LockerPhraseBlockModel, PhraseBlockType::SingleLocker,
                                    &SpecificPhraseBlocksModel::phraseBlocksSingleLockers> {
 public:
  using BaseBlockerViewFactory::BaseBlockerViewFactory;

 protected:
  bool IsDone(const LockerPhraseBlockModel& block) const override { return block.IsSingleCompleted(); }
  void InitializeBlocker(LockerView& view, const LockerPhraseBlockModel&) override {
    // The view serves both lockers, so the number of dots has to be set for each.
    view.SetDotsAmount(1);
    view.SetSingleLockerIdle();
  }
};

// A locker with two sides, which may already be half open when its view is made.
class DoubleLockerViewFactory final
    : public BaseBlockerViewFactory<LockerView, LockerPhraseBlockModel, PhraseBlockType::DoubleLocker,
                                    &SpecificPhraseBlocksModel::phraseBlocksDoubleLockers> {
 public:
  using BaseBlockerViewFactory::BaseBlockerViewFactory;

 protected:
  bool IsDone(const LockerPhraseBlockModel& block) const override { return block.IsDoubleCompleted(); }
  void InitializeBlocker(LockerView& view, const LockerPhraseBlockModel& block) override {
    view.SetDotsAmount(2);
    // One side at most needs showing, as a locker with both sides open counts as done and
    // CanCreate turns it down. With neither side open, the view stays as the template has it.
    if (Has(block.currentState, LockerSideState::Left))
      view.CompleteLeftSide();
    else if (Has(block.currentState, LockerSideState::Right))
      view.CompleteRightSide();
  }
};

class CountdownViewFactory final
    : public BaseBlockerViewFactory<CountdownView, CountdownPhraseBlockModel, PhraseBlockType::Countdown,
                                    &SpecificPhraseBlocksModel::phraseBlocksCountdowns> {
 public:
  using BaseBlockerViewFactory::BaseBlockerViewFactory;

 protected:
  bool IsDone(const CountdownPhraseBlockModel& block) const override { return block.IsCompleted(); }
  void InitializeBlocker(CountdownView& view, const CountdownPhraseBlockModel& block) override {
    // Shows the count the model has now, so a view made in the middle of a level doesn't start
    // over.
    view.SetCounter(block.counter);
  }
};

// The only kind here judged by comparing its state directly instead of asking the model.
class ScratchViewFactory final
    : public BaseBlockerViewFactory<ScratchView, ScratchPhraseBlockModel, PhraseBlockType::Scratch,
                                    &SpecificPhraseBlocksModel::phraseBlocksScratches> {
 public:
  using BaseBlockerViewFactory::BaseBlockerViewFactory;

 protected:
  bool IsDone(const ScratchPhraseBlockModel& block) const override { return block.state == ScratchState::Completed; }
  // Nothing of the model is passed on, so a new scratch view looks as its template does, whatever
  // the state.
  void InitializeBlocker(ScratchView&, const ScratchPhraseBlockModel&) override {}
};

}  // namespace game

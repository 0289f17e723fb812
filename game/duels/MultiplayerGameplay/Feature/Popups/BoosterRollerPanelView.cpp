#include "game/duels/MultiplayerGameplay/Feature/Popups/BoosterRollerPanelView.h"

#include "engine/core/Waits.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/Helpers/Infrastructure/Find.h"

namespace game {
namespace {

using engine::Ease;

constexpr int kMostChosen = 2;
constexpr float kDelayBetweenReels = 0.6f;  // seconds

}  // namespace

void BoosterRollerPanelView::Bind(Fields& fields) {
  fields("animator", animator)("activateBoosterButton", activateBoosterButton)("infoButton", infoButton);
  fields("boosterContainer", boosterContainer)("reelWindow", reelWindow);
  fields("boosterNameText", boosterNameText)("boosterEffectText", boosterEffectText);
  fields("selectedBoosterImage", selectedBoosterImage)("woodenFrameImage", woodenFrameImage);
  fields("activationImage", activationImage)("adIconImage", adIconImage)("freeIconImage", freeIconImage);
  fields("fadeImage", fadeImage);
}

void BoosterRollerPanelView::AddCard(PassiveBoosterType type, const Ref<PreviewPassiveBoosterView>& card) {
  card->Owner().SetParent(boosterContainer->Owner(), false);
  _cards.emplace_back(type, card);
}

void BoosterRollerPanelView::SetBooster(const IPassiveBooster& booster) {
  boosterNameText->SetText(booster.Name());
  const auto* const describable = dynamic_cast<const IEffectDescribable*>(&booster);
  _hasEffect = describable;
  boosterEffectText->SetText(describable ? describable->EffectDescription() : "");
  const auto* const entry = Find(_cards, booster.Type(), &decltype(_cards)::value_type::first);
  _card = entry ? entry->second : nullptr;
  if (_card && _cards.size() > 1) _card->Owner().SetSiblingIndex(1);
}

void BoosterRollerPanelView::ShowDetails() {
  animator->SetTrigger(_hasEffect ? "ShowUndersideUpperSide" : "ShowUnderside");
}
void BoosterRollerPanelView::HideDetails() { animator->SetTrigger("Hidden"); }

void BoosterRollerPanelView::SetChoice(bool isChosen, int amountOfChosen, bool needsAd) {
  const bool isFull = amountOfChosen >= kMostChosen;
  selectedBoosterImage->SetActive(isChosen);
  woodenFrameImage->SetActive(isChosen);
  activationImage->SetActive(!isChosen && !isFull);
  adIconImage->SetActive(needsAd);
  freeIconImage->SetActive(!needsAd);
  fadeImage->SetActive(!isChosen && isFull);
  activateBoosterButton->SetInteractable(!isFull);
  if (_card && isChosen != std::exchange(_isChosen, isChosen)) _card->UpdateSelectionState(isChosen);
}

void BoosterRollerPanelView::SetInteractable(bool isInteractable) {
  activateBoosterButton->SetInteractable(isInteractable);
  infoButton->SetInteractable(isInteractable);
}

float BoosterRollerPanelView::End() const { return reelWindow->Size().y - boosterContainer->Size().y; }
float BoosterRollerPanelView::Landing() const {
  return End() + boosterContainer->Size().y / static_cast<float>(std::max(1, boosterContainer->Owner().ChildCount()));
}

void BoosterRollerPanelView::SetOffset(float offset) {
  boosterContainer->SetAnchoredPosition({boosterContainer->AnchoredPosition().x, offset});
}
void BoosterRollerPanelView::SnapToBottomInstantly() { SetOffset(Landing()); }

engine::Tween BoosterRollerPanelView::MoveTo(float offset, float seconds, Ease ease) const {
  const Ref<engine::Rect> strip = boosterContainer;
  const engine::Property<float> position([strip] { return static_cast<bool>(strip); },
                                         [strip] { return strip->AnchoredPosition().y; },
                                         [strip](float y) {
                                           strip->SetAnchoredPosition({strip->AnchoredPosition().x, y});
                                         });
  return engine::Tween::To(position, offset, seconds).SetEase(ease);
}

Task<> BoosterRollerPanelView::Roll(engine::Sequence way, CancellationToken token) {
  const engine::LinkedTokenSource linked = CreateLinkedTokenSource(token, DestroyToken());
  co_await engine::Await(way, linked.Token(), engine::OnCancel::KillWithCallbacks);
}

Task<> BoosterRollerPanelView::StartBoosterRollAsync(CancellationToken token) {
  SetOffset(0);
  engine::Sequence way;
  way.Append(MoveTo(End() * 2 / 3, 1, Ease::QuadIn)).Append(MoveTo(End(), 0.05f, Ease::Linear));
  return Roll(way, std::move(token));
}

Task<> BoosterRollerPanelView::FastBoosterRollAsync(CancellationToken token) {
  SetOffset(0);
  engine::Sequence way;
  way.Append(MoveTo(End(), 0.05f, Ease::Linear));
  return Roll(way, std::move(token));
}

Task<> BoosterRollerPanelView::SlowBoosterRollAsync(float delay, CancellationToken token) {
  SetOffset(0);
  engine::Sequence way;
  way.Append(MoveTo(End() * 2 / 3, delay + 0.65f, Ease::Linear)).Append(MoveTo(Landing(), 0.9f, Ease::BackOut));
  return Roll(way, std::move(token));
}

Task<> BoostersRollingPresenter::PerformBoostersRollAsync(Rollers rollers, CancellationToken token) {
  _isRolling = true;
  std::vector<Task<>> reels;
  for (const auto& roller : rollers) reels.push_back(roller->StartBoosterRollAsync(token));
  co_await engine::WhenAll(std::move(reels));
  reels.clear();
  for (const auto& roller : rollers) reels.push_back(roller->FastBoosterRollAsync(token));
  co_await engine::WhenAll(std::move(reels));
  reels.clear();
  float delay = 0;
  for (const auto& roller : rollers) {
    reels.push_back(roller->SlowBoosterRollAsync(delay, token));
    delay += kDelayBetweenReels;
  }
  co_await engine::WhenAll(std::move(reels));
  _isRolling = false;
}

}  // namespace game

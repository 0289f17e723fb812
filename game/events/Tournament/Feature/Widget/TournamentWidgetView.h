#pragma once

#include "engine/scene/Rect.h"
#include "engine/templates/Fields.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"
#include "game/base/GameCommon/Infrastructure/LocalizationTextComponent.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"
#include "game/events/Tournament/Infrastructure/TournamentRecords.h"
#include "game/shop/OffersModule/Infrastructure/IOfferPresenter.h"

namespace game {

// The tournament's card: a cup with the player's place, its name, and the time left.
class TournamentWidgetView final : public BaseOfferView {
 public:
  void Bind(Fields& fields) override {
    fields("animator", animator)("card", card)("button", button)("timerText", timerText);
    fields("rankingPlaceText", rankingPlaceText)("tournamentNameText", tournamentNameText);
    fields("localizationTextComponent", localizationTextComponent)("headerTransform", headerTransform);
  }

  void SetTournamentName(const std::string& name) { tournamentNameText->SetText(name); }
  void SetTimerText(const std::string& text) { timerText->SetText(text); }
  void SetRankingPlaceText(int place) { rankingPlaceText->SetText(std::to_string(place)); }
  void SetButtonActiveState(bool isActive) { button->SetInteractable(isActive); }
  // Its place in the row stays once it was there, so that its neighbours don't jump.
  void SetActive(bool isActive) {
    card->SetActive(isActive);
    if (isActive) Owner().SetActive(true);
  }

  void ShowState(EventState state) {
    animator->SetTrigger(state == EventState::Locked ? "Locked" : state == EventState::Waiting ? "WinToStart" : "Idle");
  }
  void SetLostConnectionState() { animator->SetTrigger("NoConnection"); }
  Task<> UnlockAsync(CancellationToken token) {
    return AnimatorHelpers::PlayTriggerAwaitEnd(animator, "Unlock", std::move(token));
  }

  engine::Button& Button() const { return *button; }
  LocalizationTextComponent& LocalizationComponent() const { return *localizationTextComponent; }
  engine::Rect& HeaderTransform() const { return *headerTransform; }

 private:
  Ref<engine::Animator> animator;
  Ref<SceneObject> card;
  Ref<engine::Button> button;
  Ref<engine::Text> timerText, rankingPlaceText, tournamentNameText;
  Ref<LocalizationTextComponent> localizationTextComponent;
  Ref<engine::Rect> headerTransform;

  static inline const ComponentClass<TournamentWidgetView> registered;
};

}  // namespace game

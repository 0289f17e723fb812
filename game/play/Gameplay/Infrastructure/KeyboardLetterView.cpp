#include "game/play/Gameplay/Infrastructure/KeyboardLetterView.h"

#include "engine/data/Unicode.h"
#include "engine/templates/Template.h"
#include "game/base/GameCommon/Infrastructure/CancellationTokenExtensions.h"
#include "game/base/Helpers/Infrastructure/AnimatorHelpers.h"

namespace game {
namespace {

constexpr double kSecondsForThePress = 0.2;

// The trigger of a look. The names cross: a letter in progress makes an active key.
engine::AnimationId LookOf(AlphabetLetterState state, LevelType levelType) {
  if (state == AlphabetLetterState::Active) return "Default";
  if (state == AlphabetLetterState::InProgress) return "Active";
  if (levelType == LevelType::Star) return "StarPassive";
  return levelType == LevelType::DailyChallenge ? "DailyChallengePassive" : "Passive";
}

}  // namespace

void KeyboardLetterView::Bind(Fields& fields) {
  fields("animator", animator)("letterButton", letterButton)("letterText", letterText);
  fields("ShowAs", this, &KeyboardLetterView::ShowAs);
}

void KeyboardLetterView::OnEnable() {
  _clicked = letterButton->Clicked.Subscribe([this] { OnLetterButtonClick(); });
}

void KeyboardLetterView::Initialize(char16_t letter, AlphabetLetterState state, LevelType levelType) {
  letterText->SetText(engine::ToUtf8({&letter, 1}));
  SetLetterState(state, levelType);
}

void KeyboardLetterView::SetLetterState(AlphabetLetterState state, LevelType levelType) {
  letterButton->SetInteractable(state != AlphabetLetterState::Completed);
  animator->ResetAllTriggers();
  animator->SetTrigger(LookOf(state, levelType));
}

Task<> KeyboardLetterView::AnimateStateAsync(AlphabetLetterState state, LevelType levelType, CancellationToken token) {
  letterButton->SetInteractable(state != AlphabetLetterState::Completed);
  const engine::LinkedTokenSource source = CreateLinkedTokenSource(token, DestroyToken());
  co_await engine::Delay(kSecondsForThePress, source.Token());
  animator->SetTrigger(LookOf(state, levelType));
  co_await AnimatorHelpers::WaitForAnyAnimationEndsAsync(animator, source.Token());
}

void KeyboardLetterView::OnLetterButtonClick() {
  animator->ResetAllTriggers();
  animator->SetTrigger("Press");
  LetterButtonClicked.Raise(*this);
}

void KeyboardLetterView::ShowAs(const std::string& name) {
  letterButton->SetLook(engine::Looks::Get(name));
  letterText->SetStyle(engine::Looks::Style(name));
}

}  // namespace game

#include "engine/platform/PaymentView.h"

#include "engine/core/Waits.h"
#include "engine/scene/Canvas.h"
#include "engine/templates/Template.h"

namespace engine {

void PaymentView::Bind(Fields& fields) {
  fields("product", _product)("price", _price)("payButton", _payButton)("cancelButton", _cancelButton);
}

Task<bool> PaymentView::Ask(std::string product, std::string price) {
  _product->SetText(std::move(product));
  _price->SetText(std::move(price));
  co_await Delay(kSecondsToLook, DestroyToken(), TimeKind::Real);
  Owner().Get<CanvasGroup>()->SetInteractable(true);
  const auto answer = co_await WhenAny(_payButton->NextClick(), _cancelButton->NextClick());
  Owner().Parent()->Destroy();
  co_return answer.index() == 0;
}

}  // namespace engine

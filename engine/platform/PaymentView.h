#pragma once

#include "engine/widgets/Button.h"
#include "engine/widgets/Text.h"

namespace engine {

// Asks for money, as the sheet of a phone's store does.
class PaymentView final : public Component {
 public:
  // Until then the sheet hears no tap: the second one on a price must not pay it.
  static constexpr double kSecondsToLook = 0.7;

  void Bind(Fields& fields) override;

  // Ends when the player has answered, and the sheet has gone; true when they pay.
  Task<bool> Ask(std::string product, std::string price);

 private:
  Ref<Text> _product, _price;
  Ref<Button> _payButton, _cancelButton;

  static inline const ComponentClass<PaymentView> registered;
};

}  // namespace engine

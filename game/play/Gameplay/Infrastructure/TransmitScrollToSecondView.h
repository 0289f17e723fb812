#pragma once

#include "engine/widgets/ScrollView.h"

namespace game {

// Lets the drags over its object move a scroll view that stands elsewhere.
class TransmitScrollToSecondView final : public Component, public engine::IDragReceiver {
 public:
  static constexpr bool kIsAttached = true;

  void OnBeginDrag(const engine::Drag& drag) override { scrollRect->OnBeginDrag(drag); }
  void OnDrag(const engine::Drag& drag) override { scrollRect->OnDrag(drag); }
  void OnEndDrag(const engine::Drag& drag) override { scrollRect->OnEndDrag(drag); }

  void Bind(Fields& fields) override;

 private:
  Ref<engine::ScrollView> scrollRect;

  static inline const ComponentClass<TransmitScrollToSecondView> registered;
};

}  // namespace game

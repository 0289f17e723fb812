#pragma once

namespace game {

// A view that shows one entity.
template <class TViewEntity>
class IView {
 public:
  virtual ~IView() = default;
  virtual const TViewEntity& ViewEntity() const = 0;
  virtual void SetViewEntity(TViewEntity viewEntity) = 0;
};

}  // namespace game

#include "engine/core/Container.h"

#include <cxxabi.h>

#include <algorithm>

#include "engine/core/Task.h"

namespace engine {

using detail::Binding;
using detail::Instance;
using detail::Request;
using detail::Scope;

namespace {

uint64_t nextOrder = 0;

std::string Describe(const Request& request) {
  std::string text = detail::NameOf(request.contract);
  if (!request.id.IsNone()) text += " with id \"" + request.id.ToString() + "\"";
  if (request.asker != typeid(void)) text += ", which " + detail::NameOf(request.asker) + " asks for";
  return text;
}

Instance AsContract(const Binding& binding, const Instance& instance, std::type_index contract) {
  for (const auto& [type, cast] : binding.contracts)
    if (type == contract) return Instance(instance, cast(instance.get()));
  return nullptr;
}

}  // namespace

std::string detail::NameOf(std::type_index type) {
  int status = 0;
  const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status),
                                                    std::free);
  return name ? name.get() : type.name();
}

Container::~Container() {
  std::vector<Owned> owned;
  TakeOwned(owned);
  std::sort(owned.begin(), owned.end(), [](const Owned& a, const Owned& b) { return a.order < b.order; });
  while (!owned.empty()) owned.pop_back();
}

// The modules' containers die with this one, and their objects refer to each other: only one common order is safe.
void Container::TakeOwned(std::vector<Owned>& to) {
  for (const auto& weak : _children)
    if (const std::shared_ptr<Container> child = weak.lock()) child->TakeOwned(to);
  for (const auto& binding : _bindings) binding->instance.reset();
  _singles.clear();
  std::move(_owned.begin(), _owned.end(), std::back_inserter(to));
  _owned.clear();
}

std::shared_ptr<Container> Container::CreateChild() {
  auto child = std::make_shared<Container>();
  child->_parent = this;
  std::erase_if(_children, [](const auto& weak) { return weak.expired(); });
  _children.push_back(child);
  return child;
}

void Container::Serve(const std::shared_ptr<Binding>& binding) {
  _bindings.push_back(binding);
  for (const auto& [contract, cast] : binding->contracts) _byContract[contract].push_back(binding);
}

Container& Container::Root() { return _parent ? _parent->Root() : *this; }

std::vector<std::shared_ptr<Binding>> Container::BindingsOf(const Request& request) const {
  std::vector<std::shared_ptr<Binding>> fitting;
  const auto found = _byContract.find(request.contract);
  if (found == _byContract.end()) return fitting;
  for (const auto& binding : found->second) {
    const bool isOpenToAsker = binding->onlyFor == typeid(void) || binding->onlyFor == request.asker;
    if (isOpenToAsker && binding->id == request.id) fitting.push_back(binding);
  }
  return fitting;
}

bool Container::IsBound(const Request& request) const {
  return !BindingsOf(request).empty() || (_parent && _parent->IsBound(request));
}

Instance Container::FindInstance(const Request& request, Need need) {
  for (Container* container = this; container; container = container->_parent) {
    const auto bindings = container->BindingsOf(request);
    if (bindings.empty()) continue;
    if (bindings.size() > 1) throw std::logic_error("Bound more than once: " + Describe(request));
    Instance instance = container->Get(*bindings[0], request, *this);
    if (need != Need::Any && bindings[0]->scope == Scope::Transient && instance.use_count() == 1)
      throw std::logic_error("Made anew for each request, so take it as a shared pointer: " + Describe(request));
    return instance;
  }
  if (need == Need::Optional) return nullptr;
  throw std::logic_error("Nothing is bound for " + Describe(request));
}

std::vector<Instance> Container::FindAll(const Request& request) {
  for (Container* container = this; container; container = container->_parent) {
    const auto bindings = container->BindingsOf(request);
    if (bindings.empty()) continue;
    std::vector<Instance> all;
    for (const auto& binding : bindings) all.push_back(container->Get(*binding, request, *this));
    return all;
  }
  return {};
}

Instance Container::Get(Binding& binding, const Request& request, Container& requester) {
  if (binding.home != this) return binding.home->Get(binding, request, *binding.home);
  if (binding.instance) return AsContract(binding, binding.instance, request.contract);
  if (!binding.make) throw std::logic_error("Bound to nothing: " + Describe(request));

  const bool isShared = binding.scope == Scope::Single && binding.concrete != typeid(void);
  if (isShared) {
    if (const auto single = _singles.find(binding.concrete); single != _singles.end()) {
      binding.instance = single->second;
      return AsContract(binding, binding.instance, request.contract);
    }
  }
  if (binding.scope == Scope::Transient) return AsContract(binding, binding.make(requester), request.contract);

  if (binding.isBeingMade) throw std::logic_error("Needs itself to be made: " + Describe(request));
  binding.isBeingMade = true;
  Instance instance;
  try {
    instance = binding.make(*this);
  } catch (...) {
    binding.isBeingMade = false;
    throw;
  }
  binding.isBeingMade = false;
  binding.instance = instance;
  if (isShared) _singles.emplace(binding.concrete, instance);
  _owned.push_back({++nextOrder, instance});
  return AsContract(binding, instance, request.contract);
}

Instance Container::Existing(const Binding& binding, std::type_index contract) {
  if (binding.home != this) return binding.home->Existing(binding, contract);
  Instance instance = binding.instance;
  if (!instance && binding.scope == Scope::Single) {
    const auto single = _singles.find(binding.concrete);
    if (single != _singles.end()) instance = single->second;
  }
  return instance ? AsContract(binding, instance, contract) : nullptr;
}

void Container::Initialize() {
  const std::vector<std::shared_ptr<Binding>> bindings = _bindings;  // making an object may bind more
  std::vector<IInitializable*> initializables;
  for (const auto& binding : bindings) {
    const auto isAskedFor = [](const auto& contract) { return contract.first == typeid(IInitializable); };
    const bool isInitializable = std::any_of(binding->contracts.begin(), binding->contracts.end(), isAskedFor);
    if (!binding->nonLazy && !isInitializable) continue;
    const std::type_index contract = isInitializable ? typeid(IInitializable) : binding->contracts[0].first;
    const Instance instance = Get(*binding, {contract, binding->onlyFor, binding->id}, *this);
    if (!isInitializable) continue;
    auto* const initializable = static_cast<IInitializable*>(instance.get());
    if (std::find(initializables.begin(), initializables.end(), initializable) == initializables.end())
      initializables.push_back(initializable);
  }
  for (IInitializable* initializable : initializables) initializable->Initialize();
}

std::vector<std::string> Container::MakeAll() {
  std::vector<std::string> failures;
  const std::vector<std::shared_ptr<Binding>> bindings = _bindings;  // making an object may bind more
  for (const auto& binding : bindings) {
    if (binding->home != this) continue;
    try {
      Get(*binding, {binding->contracts[0].first, binding->onlyFor, binding->id}, *this);
    } catch (const std::exception& exception) {
      failures.push_back(exception.what());
    }
  }
  const auto children = _children;
  for (const auto& weak : children)
    if (const auto child = weak.lock())
      for (std::string& failure : child->MakeAll()) failures.push_back(std::move(failure));
  return failures;
}

template <class Contract>
void Container::DisposeAll(void (Contract::*dispose)()) {
  std::vector<Owned> owned;
  const auto takeOwned = [&owned](const Container& container, const auto& recurse) -> void {
    owned.insert(owned.end(), container._owned.begin(), container._owned.end());
    for (const auto& weak : container._children)
      if (const auto child = weak.lock()) recurse(*child, recurse);
  };
  takeOwned(*this, takeOwned);
  const auto orderOf = [&owned](const Instance& instance) {
    uint64_t order = UINT64_MAX;
    for (const Owned& entry : owned)
      if (!entry.instance.owner_before(instance) && !instance.owner_before(entry.instance))
        order = std::min(order, entry.order);
    return order;
  };

  std::vector<Owned> disposables;
  for (const auto& binding : BindingsOf({typeid(Contract)})) {
    const Instance instance = Existing(*binding, typeid(Contract));
    const auto isSame = [&](const Owned& other) { return other.instance == instance; };
    if (instance && std::none_of(disposables.begin(), disposables.end(), isSame))
      disposables.push_back({orderOf(instance), instance});
  }
  std::stable_sort(disposables.begin(), disposables.end(),
                   [](const Owned& a, const Owned& b) { return a.order > b.order; });
  for (const Owned& disposable : disposables)
    detail::CallGuarded([&] { (static_cast<Contract*>(disposable.instance.get())->*dispose)(); });
}

void Container::Dispose() {
  DisposeAll<IDisposable>(&IDisposable::Dispose);
  DisposeAll<ILateDisposable>(&ILateDisposable::LateDispose);
}

}  // namespace engine

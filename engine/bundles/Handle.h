#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>

#include "engine/core/CompletionSource.h"

namespace engine {

// What went wrong, and the reason for it within.
struct BundleError {
  std::string message;
  bool isDownload = false;  // the content host did not deliver
  std::shared_ptr<const BundleError> inner = nullptr;
};

class BundleException : public std::runtime_error {
 public:
  explicit BundleException(std::shared_ptr<const BundleError> error)
      : std::runtime_error(error->message), error(std::move(error)) {}
  const std::shared_ptr<const BundleError> error;
};

enum class HandleStatus { None, Succeeded, Failed };

namespace detail {

struct Operation {
  virtual ~Operation() = default;
  HandleStatus status = HandleStatus::None;
  std::shared_ptr<const BundleError> error;
  int64_t bytesDone = 0;
  int64_t bytesTotal = 0;
  bool isReleased = false;
  CompletionSource<> ended;
};

template <class T>
struct OperationOf : Operation {
  std::optional<T> result;
};

}  // namespace detail

// An operation of Bundles, whatever its result.
class AnyHandle {
 public:
  AnyHandle() = default;

  // False for a handle that belongs to no operation or was released.
  bool IsValid() const { return _operation && !_operation->isReleased; }
  HandleStatus Status() const { return _operation ? _operation->status : HandleStatus::None; }
  std::shared_ptr<const BundleError> Error() const { return _operation ? _operation->error : nullptr; }

  // How much of the download is done.
  int64_t BytesDone() const { return _operation ? _operation->bytesDone : 0; }
  int64_t BytesTotal() const { return _operation ? _operation->bytesTotal : 0; }

  // Ends when the operation has succeeded or failed. Cancelling the wait leaves the operation running.
  Task<> Wait(CancellationToken token = {}) const {
    return _operation ? _operation->ended.Wait(std::move(token)) : CompletedTask();
  }

 protected:
  friend class Bundles;
  explicit AnyHandle(std::shared_ptr<detail::Operation> operation) : _operation(std::move(operation)) {}
  std::shared_ptr<detail::Operation> _operation;
};

template <class T = std::monostate>
class Handle : public AnyHandle {
 public:
  Handle() = default;

  // Throws BundleException where the operation failed, and std::bad_optional_access where there is no result.
  const T& Result() const {
    if (const auto error = Error()) throw BundleException(error);
    if (!_operation) throw std::bad_optional_access();
    return static_cast<detail::OperationOf<T>&>(*_operation).result.value();
  }

 private:
  friend class Bundles;
  using AnyHandle::AnyHandle;
};

}  // namespace engine

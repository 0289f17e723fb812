#pragma once

#include <google/protobuf/service.h>

#include "engine/net/Http.h"

namespace game {

// Handed to a service stub with each call, and awaited afterwards.
class RpcCall final : public google::protobuf::RpcController {
 public:
  explicit RpcCall(CancellationToken token) : token(std::move(token)) {}

  void Reset() override {}
  bool Failed() const override { return false; }
  std::string ErrorText() const override { return {}; }
  void StartCancel() override {}
  void SetFailed(const std::string&) override {}
  bool IsCanceled() const override { return token.stop_requested(); }
  void NotifyOnCancel(google::protobuf::Closure*) override {}

  const CancellationToken token;
  // Ends when the answer is filled in, or fails with RpcException. The messages must live until then.
  Task<> answer = CompletedTask();
};

// Carries the calls of service stubs to the backend: binary gRPC-Web over HTTP, without deadlines of their own. A call
// that finds the backend unavailable is repeated after growing delays.
class GrpcWebChannel final : public google::protobuf::RpcChannel {
 public:
  // "https://host:port", and "http://host:port" or nothing.
  explicit GrpcWebChannel(std::string address, std::string proxy = "")
      : _address(std::move(address)), _proxy(std::move(proxy)) {}

  // The controller is an RpcCall; `done` is not used.
  void CallMethod(const google::protobuf::MethodDescriptor* method, google::protobuf::RpcController* call,
                  const google::protobuf::Message* request, google::protobuf::Message* answer,
                  google::protobuf::Closure* done) override;

  engine::HttpHeaders metadata;  // go with every call

 private:
  const std::string _address;
  const std::string _proxy;
};

}  // namespace game

#pragma once

#include "engine/net/Http.h"

namespace engine {

// Answers with files: the path of an address, whatever its host and query, is looked up below one folder.
class FolderTransport final : public IHttpTransport {
 public:
  explicit FolderTransport(std::string folder) : _folder(std::move(folder)) {}
  Task<HttpAnswer> Send(HttpRequest request, CancellationToken token) override;

 private:
  const std::string _folder;
};

}  // namespace engine

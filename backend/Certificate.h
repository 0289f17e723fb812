#pragma once

#include <filesystem>

namespace backend {

struct CertificateFiles {
  explicit CertificateFiles(const std::filesystem::path& folder)
      : certificate(folder / "certificate.pem"), key(folder / "key.pem") {}
  std::filesystem::path certificate;
  std::filesystem::path key;
};

// The certificate of this machine's own backend, for "localhost" and 127.0.0.1. It is made at the first start; only its
// owner can read the key.
CertificateFiles LoadOrMakeCertificate(const std::filesystem::path& folder);

}  // namespace backend

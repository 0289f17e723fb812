#include <gtest/gtest.h>
#include <openssl/pem.h>
#include <openssl/x509.h>

#include "backend/Certificate.h"
#include "engine/data/Files.h"
#include "tests/TestFolder.h"

namespace backend {
namespace {

// A certificate file that is written again as if it had been made so many seconds from now.
void MoveToTheFuture(const CertificateFiles& files, long seconds) {
  std::FILE* file = std::fopen(files.certificate.c_str(), "r");
  X509* const certificate = PEM_read_X509(file, nullptr, nullptr, nullptr);
  std::fclose(file);
  file = std::fopen(files.key.c_str(), "r");
  EVP_PKEY* const key = PEM_read_PrivateKey(file, nullptr, nullptr, nullptr);
  std::fclose(file);
  X509_gmtime_adj(X509_getm_notBefore(certificate), seconds);
  X509_sign(certificate, key, EVP_sha256());
  file = std::fopen(files.certificate.c_str(), "w");
  PEM_write_X509(file, certificate);
  std::fclose(file);
  X509_free(certificate);
  EVP_PKEY_free(key);
}

// Else no connection would succeed until then.
TEST(CertificateTest, IsMadeAnewWhereTheClockWasSetBack) {
  const engine::TestFolder folder;
  const auto load = [&] { return engine::Files::Read(LoadOrMakeCertificate(folder).certificate); };
  const auto first = load();
  EXPECT_EQ(load(), first);

  MoveToTheFuture(LoadOrMakeCertificate(folder), 24 * 60 * 60);
  const auto moved = engine::Files::Read(CertificateFiles(folder).certificate);
  EXPECT_NE(moved, first);
  EXPECT_NE(load(), moved);
}

}  // namespace
}  // namespace backend

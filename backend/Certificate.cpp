/*
 * Hands out a pair of PEM files, a self-signed certificate and its key, making new ones only when
 * those on disk will not do. LoadOrMakeCertificate first asks AreStillValid; if the answer is no,
 * it builds key and certificate in memory, signs, and writes both through WriteFile. OpenSSL
 * objects are held by Owned, and steps that pass through Check end in an exception that names
 * them.
 */
#include "backend/Certificate.h"

#include <fcntl.h>
#include <openssl/evp.h>
#include <openssl/pem.h>
#include <openssl/x509v3.h>
#include <unistd.h>

#include <cstdio>
#include <memory>
#include <stdexcept>

namespace backend {
namespace {

constexpr long kDaySeconds = 24 * 60 * 60;
constexpr long kValidSeconds = 3650 * kDaySeconds;

// The deleter is a plain function pointer, so each owner must be given the matching free function
// when it is constructed.
template <class T>
using Owned = std::unique_ptr<T, void (*)(T*)>;

void Check(bool succeeded, const char* step) {
  if (!succeeded) throw std::runtime_error(std::string("Cannot make the local backend's certificate: ") + step);
}

// The value is in the syntax of OpenSSL's configuration files. Issuer and subject in the context
// are the same certificate, as it signs itself. Adding stores a copy, so the extension made here
// is still freed here.
void AddExtension(X509* certificate, int kind, const char* value) {
  X509V3_CTX context;
  X509V3_set_ctx_nodb(&context);
  X509V3_set_ctx(&context, certificate, certificate, nullptr, nullptr, 0);
  const Owned<X509_EXTENSION> extension(X509V3_EXT_conf_nid(nullptr, &context, kind, value), X509_EXTENSION_free);
  Check(extension && X509_add_ext(certificate, extension.get(), -1), "extension");
}

// Whole or not at all, and open to the owner alone.
template <class Write>
void WriteFile(const std::filesystem::path& path, Write write) {
  // Readers see the old file or the new one, never half of one: the rename replaces the target in
  // one step.
  const std::filesystem::path temporary = path.string() + ".new";
  const int descriptor = open(temporary.c_str(), O_CREAT | O_WRONLY | O_TRUNC, 0600);
  Check(descriptor >= 0, "file");
  std::FILE* const file = fdopen(descriptor, "w");
  const bool written = write(file);
  // Closing comes first in the condition, so the file is closed even when writing failed. Buffered
  // bytes may reach the disk only now, so its result counts too.
  Check(std::fclose(file) == 0 && written, "writing");
  std::filesystem::rename(temporary, path);
}

// A file that is missing and one that cannot be parsed both give null.
template <class T>
Owned<T> ReadFile(const std::filesystem::path& path, T* (*read)(std::FILE*, T**, pem_password_cb*, void*),
                  void (*release)(T*)) {
  std::FILE* const file = std::fopen(path.c_str(), "r");
  Owned<T> content(file ? read(file, nullptr, nullptr, nullptr) : nullptr, release);
  if (file) std::fclose(file);
  return content;
}

// Both files are whole, belong together, and will do for a while.
bool AreStillValid(const CertificateFiles& files) {
  const Owned<X509> certificate = ReadFile<X509>(files.certificate, PEM_read_X509, X509_free);
  const Owned<EVP_PKEY> key = ReadFile<EVP_PKEY>(files.key, PEM_read_PrivateKey, EVP_PKEY_free);
  if (!certificate || !key || X509_check_private_key(certificate.get(), key.get()) != 1) return false;
  // Less than 30 days left counts as expired, so a backend that starts now does not soon run out.
  // X509_cmp_time gives 0 for a time it cannot read, which fails both comparisons.
  time_t now = time(nullptr), soon = now + 30 * kDaySeconds;
  // One that was made while the clock stood ahead is not valid yet.
  return X509_cmp_time(X509_get0_notBefore(certificate.get()), &now) < 0 &&
         X509_cmp_time(X509_get0_notAfter(certificate.get()), &soon) > 0;
}

}  // namespace

CertificateFiles LoadOrMakeCertificate(const std::filesystem::path& folder) {
  std::filesystem::create_directories(folder);
  const CertificateFiles files(folder);
  if (AreStillValid(files)) return files;

  const Owned<EVP_PKEY> key(EVP_EC_gen("P-256"), EVP_PKEY_free);
  const Owned<X509> certificate(X509_new(), X509_free);
  Check(key && certificate, "key");
  X509_set_version(certificate.get(), X509_VERSION_3);
  ASN1_INTEGER_set_int64(X509_get_serialNumber(certificate.get()), time(nullptr));
  // Starting a day early lets a client whose clock is somewhat behind accept it at once.
  X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -kDaySeconds);
  X509_gmtime_adj(X509_getm_notAfter(certificate.get()), kValidSeconds);
  X509_set_pubkey(certificate.get(), key.get());
  X509_NAME* const name = X509_get_subject_name(certificate.get());
  const auto* const text = reinterpret_cast<const unsigned char*>("Phrasewalk local backend");
  X509_NAME_add_entry_by_txt(name, "CN", MBSTRING_ASC, text, -1, -1, 0);
  // Issuer and subject must be equal for a self-signed certificate.
  X509_set_issuer_name(certificate.get(), name);
  AddExtension(certificate.get(), NID_basic_constraints, "critical,CA:TRUE");
  AddExtension(certificate.get(), NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1");
  // The signature covers all fields, so nothing may be changed after it.
  Check(X509_sign(certificate.get(), key.get(), EVP_sha256()), "signature");

  // If the process stops between the two writes, the new key lies beside an old certificate or
  // none. AreStillValid notices that they do not match, and the next start makes a new pair.
  WriteFile(files.key, [&](std::FILE* file) {
    return PEM_write_PrivateKey(file, key.get(), nullptr, nullptr, 0, nullptr, nullptr) == 1;
  });
  WriteFile(files.certificate, [&](std::FILE* file) { return PEM_write_X509(file, certificate.get()) == 1; });
  return files;
}

}  // namespace backend

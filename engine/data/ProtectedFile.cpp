#include "engine/data/ProtectedFile.h"

#include <sodium.h>

#include <array>
#include <filesystem>
#include <mutex>

#include "engine/data/Files.h"

namespace engine {
namespace {

// A file is the mark, a checksum of what follows, a nonce and the encrypted bytes. The checksum tells a damaged file
// from a wrong password.
constexpr std::string_view kMark = "ACTK0001";
constexpr size_t kChecksum = crypto_generichash_BYTES_MIN;
constexpr size_t kNonce = crypto_aead_xchacha20poly1305_ietf_NPUBBYTES;
constexpr size_t kTag = crypto_aead_xchacha20poly1305_ietf_ABYTES;
constexpr size_t kKey = crypto_aead_xchacha20poly1305_ietf_KEYBYTES;

unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* Bytes(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

std::string Hash(std::string_view text, size_t length, std::string_view key = {}) {
  std::string hash(length, 0);
  crypto_generichash(Bytes(hash), length, Bytes(text), text.size(), key.empty() ? nullptr : Bytes(key), key.size());
  return hash;
}

// What makes this installation's keys its own. It is made at the first use, and never leaves its file.
std::string InstallationSecret() {
  if (sodium_init() < 0) throw std::runtime_error("There is no source of random numbers");
  static std::mutex mutex;
  std::lock_guard lock(mutex);
  const std::string path = Files::DataFolder() + "/installation.key";
  std::optional<std::string> secret = Files::Read(path);
  if (secret && secret->size() == kKey) return *secret;
  if (secret) Files::SetAside(path);
  secret = std::string(kKey, 0);
  randombytes_buf(secret->data(), secret->size());
  Files::Write(path, *secret);
  return *secret;
}

std::string KeyOf(std::string_view password) { return Hash(password, kKey, InstallationSecret()); }

bool IsIntact(std::string_view file) {
  return file.size() >= kMark.size() + kChecksum + kNonce + kTag && file.substr(0, kMark.size()) == kMark &&
         file.substr(kMark.size(), kChecksum) == Hash(file.substr(kMark.size() + kChecksum), kChecksum);
}

}  // namespace

std::string ProtectedFile::PathOf(const std::string& path) {
  return std::filesystem::path(path).has_extension() ? path : path + ".actk";
}

ProtectedFile::Content ProtectedFile::Read(const std::string& path, std::string_view password) {
  try {
    const std::optional<std::string> file = Files::Read(PathOf(path));
    if (!file) return {};
    if (!IsIntact(*file)) {
      Files::SetAside(PathOf(path));
      return {std::nullopt, "the file is damaged", false};
    }
    const std::string_view nonce = std::string_view(*file).substr(kMark.size() + kChecksum, kNonce);
    const std::string_view encrypted = std::string_view(*file).substr(kMark.size() + kChecksum + kNonce);
    std::string bytes(encrypted.size() - kTag, 0);
    if (crypto_aead_xchacha20poly1305_ietf_decrypt(Bytes(bytes), nullptr, nullptr, Bytes(encrypted), encrypted.size(),
                                                   Bytes(kMark), kMark.size(), Bytes(nonce), Bytes(KeyOf(password))))
      return {std::nullopt, "the password is wrong", true};
    return {std::move(bytes), "", false};
  } catch (const std::exception& exception) {
    return {std::nullopt, exception.what(), false};
  }
}

std::string ProtectedFile::Write(const std::string& path, std::string_view bytes, std::string_view password) {
  try {
    const std::string key = KeyOf(password);
    std::string sealed(kNonce + bytes.size() + kTag, 0);
    randombytes_buf(sealed.data(), kNonce);
    crypto_aead_xchacha20poly1305_ietf_encrypt(Bytes(sealed) + kNonce, nullptr, Bytes(bytes), bytes.size(),
                                               Bytes(kMark), kMark.size(), nullptr, Bytes(sealed), Bytes(key));
    Files::Write(PathOf(path), std::string(kMark) + Hash(sealed, kChecksum) + sealed);
    return "";
  } catch (const std::exception& exception) {
    return exception.what();
  }
}

std::string ProtectedFile::InstallationId() {
  const std::string hash = Hash("installation id", kChecksum, InstallationSecret());
  std::string text(hash.size() * 2 + 1, 0);
  sodium_bin2hex(text.data(), text.size(), Bytes(hash), hash.size());
  text.pop_back();
  return text;
}

}  // namespace engine

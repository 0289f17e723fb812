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

std::string WithChecksum(const std::string& content) { return std::string(kMark) + Hash(content, kChecksum) + content; }

// Nothing where the file is damaged.
std::optional<std::string_view> WithoutChecksum(std::string_view file) {
  if (file.size() < kMark.size() + kChecksum || !file.starts_with(kMark)) return std::nullopt;
  const std::string_view content = file.substr(kMark.size() + kChecksum);
  if (file.substr(kMark.size(), kChecksum) != Hash(content, kChecksum)) return std::nullopt;
  return content;
}

std::string SecretPath() { return Files::DataFolder() + "/installation.key"; }
std::string SecretCopyPath() { return Files::DataFolder() + "/installation.copy.key"; }

// What makes this installation's keys its own. It is made at the first use, and never leaves its files. The copy begins
// with a checksum, and decides: one wrong bit would lock all other files.
std::string InstallationSecret() {
  if (sodium_init() < 0) throw std::runtime_error("There is no source of random numbers");
  static std::mutex mutex;
  std::lock_guard lock(mutex);
  std::optional<std::string> secret;
  Files::TryRead(SecretCopyPath(), [&](const std::string& copy) { secret = WithoutChecksum(copy).value(); });
  if (secret) return *secret;
  const std::string path = SecretPath();
  secret = Files::Read(path);
  if (secret && secret->size() == kKey) return *secret;
  if (secret) Files::SetAside(path);
  secret = std::string(kKey, 0);
  randombytes_buf(secret->data(), secret->size());
  Files::Write(path, *secret);
  return *secret;
}

// Writes whichever of its files is missing or damaged.
void KeepTwice(const std::string& secret) {
  for (const auto& [path, bytes] :
       {std::pair(SecretPath(), secret), std::pair(SecretCopyPath(), WithChecksum(secret))}) {
    const auto compare = [&bytes](const std::string& kept) {
      if (kept != bytes) throw std::runtime_error("This is another key");
    };
    if (!Files::TryRead(path, compare)) Files::TryWrite(path, bytes);
  }
}

std::string KeyOf(std::string_view password) { return Hash(password, kKey, InstallationSecret()); }

}  // namespace

std::string ProtectedFile::PathOf(const std::string& path) {
  return std::filesystem::path(path).has_extension() ? path : path + ".actk";
}

ProtectedFile::Content ProtectedFile::Read(const std::string& path, std::string_view password) {
  try {
    const std::optional<std::string> file = Files::Read(PathOf(path));
    if (!file) return {};
    const std::optional<std::string_view> content = WithoutChecksum(*file);
    if (!content || content->size() < kNonce + kTag) {
      Files::SetAside(PathOf(path));
      return {std::nullopt, "the file is damaged", false};
    }
    const std::string_view nonce = content->substr(0, kNonce), encrypted = content->substr(kNonce);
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
    Files::Write(PathOf(path), WithChecksum(sealed));
    return "";
  } catch (const std::exception& exception) {
    return exception.what();
  }
}

std::string ProtectedFile::InstallationId() {
  const std::string secret = InstallationSecret();
  KeepTwice(secret);
  const std::string hash = Hash("installation id", kChecksum, secret);
  std::string text(hash.size() * 2 + 1, 0);
  sodium_bin2hex(text.data(), text.size(), Bytes(hash), hash.size());
  text.pop_back();
  return text;
}

}  // namespace engine

/*
 * Reads and writes encrypted files through ProtectedFile, with a password made anew for each call.
 * PasswordOf joins a base, chosen by the password type, with the file's name; a file opens only
 * with the same pair that it was written with. The text methods are thin forms of the byte
 * methods, which log a failure and answer false or nothing.
 */
#include "game/base/AntiFraudModule/Feature/EncryptedFilesHandler.h"

#include "engine/data/Files.h"
#include "engine/data/Log.h"
#include "engine/data/ProtectedFile.h"
#include "engine/device/Device.h"

namespace game {

using engine::ProtectedFile;

namespace {
constexpr char kLogPrefix[] = "[EncryptedFiles] ";
}  // namespace

EncryptedFilesHandler::EncryptedFilesHandler(IUserIdProvider& userIdProvider)
    : _userIdProvider(userIdProvider),
      _deviceUniqueId(engine::Device::Info().id),
      _offlineModePassword("offline " + ProtectedFile::InstallationId()) {}

// With the base "D1" and the file "save" the password is "D1save.actk", and "save.actk" gives the
// same. Any change to this form, or to a file's name, locks out the files already written.
std::string EncryptedFilesHandler::PasswordOf(const std::string& fileName, PasswordType passwordType) const {
  std::string password;
  switch (passwordType) {
    case PasswordType::DeviceIdBased:
      password = _deviceUniqueId;
      break;
    case PasswordType::ServerUserIdBased:
      // Asked at each call, while the other two bases are fixed in the constructor. When the user
      // id changes, files written under the old one no longer open.
      password = _userIdProvider.UserId();
      break;
    case PasswordType::OfflineModeBased:
      password = _offlineModePassword;
      break;
    default:
      // Reached only by a value outside the enum, such as one cast from a number.
      throw std::out_of_range("passwordType " + std::to_string(static_cast<int>(passwordType)));
  }
  password += fileName;
  // The extension is added once at most, so callers may pass the name with or without it.
  if (password.find(kEncryptedFilesExtension) == std::string::npos) password += kEncryptedFilesExtension;
  return password;
}

bool EncryptedFilesHandler::WriteEncryptedFile(const std::string& fileName, const std::string& filePath,
                                               const std::string& content, PasswordType passwordType) {
  return WriteEncryptedFileBytes(fileName, filePath, content, passwordType);
}

bool EncryptedFilesHandler::WriteEncryptedFileBytes(const std::string& fileName, const std::string& filePath,
                                                    const std::string& content, PasswordType passwordType) {
  try {
    // Write answers with the text of an error, and an empty text means success. PasswordOf is
    // called inside the try, so that its exception is logged as well.
    const std::string error = ProtectedFile::Write(filePath, content, PasswordOf(fileName, passwordType));
    if (error.empty()) return true;
    Log::Error("{}[Bytes] Error {} occured while writing file: {}", kLogPrefix, error, filePath);
  } catch (const std::exception& exception) {
    Log::Error("{}[Bytes] An error occurred while writing the file: {} Exception message: {}", kLogPrefix, filePath,
               exception.what());
  }
  return false;
}

std::string EncryptedFilesHandler::ReadEncryptedFile(const std::string& fileName, const std::string& filePath,
                                                     PasswordType passwordType) {
  // A missing file and an empty one both give an empty text. Callers that must tell them apart
  // need ReadEncryptedFileBytes.
  return ReadEncryptedFileBytes(fileName, filePath, passwordType).value_or("");
}

bool EncryptedFilesHandler::IsFileExistsAndValid(const std::string& fileName, const std::string& filePath,
                                                 PasswordType passwordType) {
  // Reads and decrypts the whole file, so it costs as much as a read. An empty file that opens
  // counts as valid.
  return ProtectedFile::Read(filePath, PasswordOf(fileName, passwordType)).bytes.has_value();
}

std::optional<std::string> EncryptedFilesHandler::ReadEncryptedFileBytes(const std::string& fileName,
                                                                         const std::string& filePath,
                                                                         PasswordType passwordType) {
  try {
    ProtectedFile::Content content = ProtectedFile::Read(filePath, PasswordOf(fileName, passwordType));
    // A damaged file was set aside, which is in the log already.
    if (!content.error.empty() && engine::Files::Exists(ProtectedFile::PathOf(filePath)))
      Log::Error("{} [Bytes] Error {} occured while reading file: {}", kLogPrefix, content.error, filePath);
    // The move is needed: a member of a local isn't moved by itself on return, and the whole
    // content would be copied.
    return std::move(content.bytes);
  } catch (const std::exception& exception) {
    Log::Error("{} [Bytes] An error occurred while reading the file: {} Exception message: {}", kLogPrefix, filePath,
               exception.what());
    return std::nullopt;
  }
}

void EncryptedFilesHandler::DeleteUselessFile(const std::string& fileName, const std::string& filePath,
                                              PasswordType passwordType) {
  try {
    const ProtectedFile::Content content = ProtectedFile::Read(filePath, PasswordOf(fileName, passwordType));
    // Two cases only: the password doesn't open the file, or it opens and holds nothing. With
    // another read error there are no bytes and isWrongPassword is false, so the file stays.
    if (content.isWrongPassword || (content.bytes && content.bytes->empty()))
      engine::Files::Delete(ProtectedFile::PathOf(filePath));
  } catch (const std::exception& exception) {
    Log::Error("{}{} can't be deleted: {}", kLogPrefix, filePath, exception.what());
  }
}

}  // namespace game

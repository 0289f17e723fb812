#include "engine/data/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cstdlib>
#include <filesystem>
#include <mutex>

#include "engine/data/Log.h"

namespace engine {
namespace {

// Names that end so are no files of the game's: "a~" is being written, "a.damaged~" was set aside.
constexpr char kHidden = '~';

std::mutex folderMutex;
std::string dataFolder;

std::string DefaultDataFolder() {
  if (const char* data = std::getenv("XDG_DATA_HOME"); data && *data == '/') return std::string(data) + "/phrasewalk";
  const char* const home = std::getenv("HOME");
  return std::string(home ? home : ".") + "/.local/share/phrasewalk";
}

[[noreturn]] void Fail(const std::string& path) { throw std::system_error(errno, std::generic_category(), path); }

class File {
 public:
  File(const std::string& path, int flags) : _path(path), _file(open(path.c_str(), flags | O_CLOEXEC, 0600)) {
    if (_file < 0 && errno != ENOENT) Fail(path);
  }
  ~File() {
    if (IsOpen()) close(_file);
  }
  File(const File&) = delete;
  File& operator=(const File&) = delete;

  bool IsOpen() const { return _file >= 0; }

  std::string ReadAll() {
    std::string bytes;
    struct stat status {};
    if (fstat(_file, &status) == 0) bytes.resize(status.st_size + 1);
    for (size_t length = 0;;) {
      const ssize_t count = read(_file, bytes.data() + length, bytes.size() - length);
      if (count < 0) {
        if (errno == EINTR) continue;
        Fail(_path);
      }
      length += count;
      if (count == 0) {
        bytes.resize(length);
        return bytes;
      }
      if (length == bytes.size()) bytes.resize(length * 2);
    }
  }

  void WriteAll(std::string_view bytes) {
    if (ftruncate(_file, 0) != 0) Fail(_path);
    while (!bytes.empty()) {
      const ssize_t count = write(_file, bytes.data(), bytes.size());
      if (count >= 0)
        bytes.remove_prefix(count);
      else if (errno != EINTR)
        Fail(_path);
    }
    if (fsync(_file) != 0) Fail(_path);
  }

  // Waits until no other writer has the file. False when it was renamed meanwhile.
  bool Lock() {
    while (flock(_file, LOCK_EX) != 0)
      if (errno != EINTR) Fail(_path);
    struct stat own {
    }, there{};
    return fstat(_file, &own) == 0 && stat(_path.c_str(), &there) == 0 && own.st_ino == there.st_ino &&
           own.st_dev == there.st_dev;
  }

 private:
  const std::string _path;
  const int _file;
};

// Whatever happens meanwhile, the file is the old or the new one.
void Replace(const std::string& path, std::string_view bytes) {
  const std::filesystem::path folder = std::filesystem::path(path).parent_path();
  if (!folder.empty()) std::filesystem::create_directories(folder);
  // All writers of one file share one temporary name, so that a killed process leaves at most one behind.
  const std::string unfinished = path + kHidden;
  for (;;) {
    File file(unfinished, O_WRONLY | O_CREAT);
    if (!file.IsOpen()) Fail(unfinished);
    if (!file.Lock()) continue;
    file.WriteAll(bytes);
    if (rename(unfinished.c_str(), path.c_str()) != 0) Fail(path);
    return;
  }
}

}  // namespace

std::string Files::DataFolder() {
  std::lock_guard lock(folderMutex);
  if (dataFolder.empty()) dataFolder = DefaultDataFolder();
  return dataFolder;
}
void Files::SetDataFolder(std::string folder) {
  std::lock_guard lock(folderMutex);
  dataFolder = std::move(folder);
}

std::optional<std::string> Files::Read(const std::string& path) {
  File file(path, O_RDONLY);
  if (!file.IsOpen()) return std::nullopt;
  return file.ReadAll();
}

void Files::Write(const std::string& path, std::string_view bytes) {
  try {
    Replace(path, bytes);
  } catch (const std::exception& exception) {
    Log::Write(LogLevel::Exception, fmt::format("A file could not be written: {}", exception.what()));
    throw;
  }
}

bool Files::TryRead(const std::string& path, const std::function<void(const std::string&)>& parse) {
  try {
    const std::optional<std::string> bytes = Read(path);
    if (bytes) parse(*bytes);
    return bytes.has_value();
  } catch (const std::exception&) {
    SetAside(path);
    return false;
  }
}

bool Files::TryWrite(const std::string& path, std::string_view bytes) {
  try {
    Write(path, bytes);
    return true;
  } catch (const std::exception&) {
    return false;
  }
}

bool Files::Exists(const std::string& path) {
  std::error_code error;
  return std::filesystem::is_regular_file(path, error);
}
bool Files::FolderExists(const std::string& path) {
  std::error_code error;
  return std::filesystem::is_directory(path, error);
}

std::vector<std::string> Files::List(const std::string& folder) {
  std::vector<std::string> names;
  if (!FolderExists(folder)) return names;
  std::error_code unreadable;
  for (const auto& entry : std::filesystem::directory_iterator(folder))
    if (std::string name = entry.path().filename(); entry.is_regular_file(unreadable) && name.back() != kHidden)
      names.push_back(std::move(name));
  std::sort(names.begin(), names.end());
  return names;
}

bool Files::Delete(const std::string& path) {
  if (unlink(path.c_str()) == 0) return true;
  if (errno != ENOENT) Fail(path);
  return false;
}
void Files::SetAside(const std::string& path) {
  const std::string aside = path + ".damaged" + kHidden;
  const char* const outcome = rename(path.c_str(), aside.c_str()) == 0 ? "was" : "can't be";
  Log::Write(LogLevel::Exception, fmt::format("{} is damaged and {} set aside as {}", path, outcome, aside));
}
void Files::DeleteTree(const std::string& folder) { std::filesystem::remove_all(folder); }

}  // namespace engine

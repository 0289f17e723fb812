/*
 * Turns the address of a request into a path below one folder and answers with the bytes of that
 * file. Send first waits for a frame, then lets PathOf take the address apart; an address it
 * refuses and a file that does not exist both end as the same 404.
 */
#include "engine/net/FolderTransport.h"

#include <curl/curl.h>

#include <filesystem>

#include "engine/core/Waits.h"
#include "engine/data/Files.h"

namespace engine {
namespace {

// The path of an address without its escapes; empty where it would leave the folder.
std::string PathOf(const std::string& url) {
  const std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parsed(curl_url(), curl_url_cleanup);
  char* path = nullptr;
  if (curl_url_set(parsed.get(), CURLUPART_URL, url.c_str(), 0) != CURLUE_OK ||
      curl_url_get(parsed.get(), CURLUPART_PATH, &path, CURLU_URLDECODE) != CURLUE_OK)
    return "";
  const std::unique_ptr<char, decltype(&curl_free)> owner(path, curl_free);
  // Checked after decoding, since an escaped slash can make new parts: "/a%2F..%2Fb" becomes
  // "/a/../b" and is refused, while a name like "a..b" passes.
  for (const std::filesystem::path& part : std::filesystem::path(path))
    if (part == "..") return "";
  return path;
}

}  // namespace

Task<HttpAnswer> FolderTransport::Send(HttpRequest request, CancellationToken token) {
  co_await NextFrame(token);
  HttpAnswer answer{.status = 404};
  const std::string path = PathOf(request.url);
  if (path.empty() || !Files::Exists(_folder + path)) co_return answer;
  answer.status = 200;
  if (request.method != HttpMethod::Head) answer.body = Files::Read(_folder + path).value();
  co_return answer;
}

}  // namespace engine

#include "engine/data/Gzip.h"

#include <zlib.h>

#include <stdexcept>

namespace engine {

std::string Gzip::Inflate(std::string_view bytes, size_t largest) {
  z_stream stream{};
  constexpr int kGzipOnly = 16;
  if (inflateInit2(&stream, MAX_WBITS + kGzipOnly) != Z_OK) throw std::bad_alloc();
  const std::unique_ptr<z_stream, decltype(&inflateEnd)> end(&stream, inflateEnd);
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
  stream.avail_in = bytes.size();

  std::string inflated;
  char part[64 * 1024];
  // The data may be several parts in a row, each with its own end.
  do {
    stream.next_out = reinterpret_cast<Bytef*>(part);
    stream.avail_out = sizeof part;
    const int result = inflate(&stream, Z_NO_FLUSH);
    if (result != Z_OK && result != Z_STREAM_END)
      throw std::runtime_error(stream.msg ? stream.msg : "the gzip data ends too early");
    inflated.append(part, sizeof part - stream.avail_out);
    if (inflated.size() > largest) throw std::runtime_error("the gzip data unpacks to too much");
    if (result == Z_STREAM_END) {
      if (stream.avail_in == 0) return inflated;
      inflateReset(&stream);
    }
  } while (true);
}

}  // namespace engine

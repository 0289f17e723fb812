/*
 * Packs and unpacks the bodies of gRPC-Web calls. A request is one message frame; a successful
 * answer is a message frame followed by a trailer frame, and a refusal is a trailer frame alone,
 * since the status travels in the body. Frame writes what ReadFrame expects: a kind byte, the
 * length and the content.
 */
#include "backend/GrpcWeb.h"

#include <openssl/evp.h>

#include "google/rpc/error_details.pb.h"
#include "google/rpc/status.pb.h"

namespace backend {
namespace {

// One byte for the kind and four for the length.
constexpr size_t kHeaderSize = 5;
constexpr unsigned char kMessage = 0, kTrailers = 0x80;

std::string Frame(unsigned char kind, const std::string& content) {
  std::string frame(1, static_cast<char>(kind));
  // The highest byte goes first: a length of 300 is written as 0, 0, 1, 44.
  for (int shift = 24; shift >= 0; shift -= 8) frame += static_cast<char>(content.size() >> shift & 0xFF);
  return frame + content;
}

std::string Base64(const std::string& bytes) {
  // Each started group of three bytes takes four characters: 5 bytes give 8. One more is needed
  // for the zero that EVP_EncodeBlock writes at the end; its result does not count it, so the
  // resize cuts it off.
  std::string text(4 * ((bytes.size() + 2) / 3) + 1, '\0');
  const auto* const input = reinterpret_cast<const unsigned char*>(bytes.data());
  text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), input, static_cast<int>(bytes.size())));
  return text;
}

// A message must not end the header line that carries it.
std::string PercentEncode(const std::string& text) {
  constexpr char kDigits[] = "0123456789ABCDEF";
  std::string encoded;
  for (const unsigned char c : text) {
    // The percent sign is encoded too, or decoding would be ambiguous. Text beyond ASCII goes byte
    // by byte: C3 A9 becomes "%C3%A9".
    if (c >= ' ' && c <= '~' && c != '%')
      encoded += static_cast<char>(c);
    else
      encoded += {'%', kDigits[c >> 4], kDigits[c & 15]};
  }
  return encoded;
}

}  // namespace

// The result is a view into the body, which must outlive it. Frames of another kind and bodies
// with more than one frame are refused.
std::string_view ReadFrame(std::string_view body) {
  if (body.size() < kHeaderSize || body[0] != kMessage)
    throw Refusal(StatusCode::InvalidArgument, "The request holds no message frame");
  size_t length = 0;
  for (size_t i = 1; i < kHeaderSize; ++i) length = length << 8 | static_cast<unsigned char>(body[i]);
  if (length != body.size() - kHeaderSize)
    throw Refusal(StatusCode::InvalidArgument, "The request's message frame has the wrong length");
  return body.substr(kHeaderSize);
}

std::string AnswerBody(const std::string& message) {
  return Frame(kMessage, message) + Frame(kTrailers, "grpc-status: 0\r\n");
}

std::string RefusalBody(const Refusal& refusal) {
  const std::string code = std::to_string(static_cast<int>(refusal.code));
  std::string trailers = "grpc-status: " + code + "\r\ngrpc-message: " + PercentEncode(refusal.what()) + "\r\n";
  // The details repeat code and message, because the status message stands by itself once decoded.
  // Without a reason the plain trailers suffice.
  if (!refusal.reason.empty()) {
    google::rpc::ErrorInfo info;
    info.set_reason(refusal.reason);
    google::rpc::Status status;
    status.set_code(static_cast<int>(refusal.code));
    status.set_message(refusal.what());
    status.add_details()->PackFrom(info);
    trailers += "grpc-status-details-bin: " + Base64(status.SerializeAsString()) + "\r\n";
  }
  return Frame(kTrailers, trailers);
}

}  // namespace backend

#pragma once

#include "engine/core/Waits.h"
#include "engine/data/Log.h"
#include "engine/net/Http.h"
#include "game/online/ZephraneModule/Feature/ZephraneSettings.h"

namespace game {

// Tells the backend what was paid, in place of the platform's store, and goes on until it is answered.
class PaymentReport final : public Object {
 public:
  Task<> Send(std::string paymentReference) {
    for (double pause = 1;; pause = std::min(2 * pause, 30.0)) {
      try {
        engine::HttpRequest request;
        request.url =
            std::string(ZephraneSettings::HostAddress) + "/payments/" + engine::Http::Escape(paymentReference);
        request.method = engine::HttpMethod::Post;
        request.headers = {{ZephraneSettings::ZephraneApiKey, ZephraneSettings::StaticSettings().ProjectKey()}};
        request.timeout = 10;
        const engine::HttpAnswer answer = co_await engine::Http::Send(std::move(request));
        if (answer.status == 200) co_return;
        Log::Warning("The backend answered a payment with {}", answer.status);
        if (answer.status == 404) co_return;  // has no such invoice
      } catch (const engine::HttpException& exception) {
        Log::Warning("The backend does not hear of a payment: {}", exception.what());
      }
      co_await engine::Delay(pause, {}, engine::TimeKind::Real);
    }
  }
};

}  // namespace game

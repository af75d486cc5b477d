/*
 * Passes one request to the network thread and lets the caller collect the outcome by polling,
 * waiting or cancelling. Both sides meet in _response under _lock, and whichever fills it first
 * decides the outcome. It stays filled from then on, so a late answer is dropped.
 */
#include "framework/net/HttpExchange.h"

#include "framework/net/HttpThread.h"
#include "framework/net/HttpTransfer.h"

namespace Tavo {

using std::chrono::steady_clock;

// The time runs from here, so any delay before the transfer begins counts too.
HttpExchange::HttpExchange(HttpRequest request)
    : _deadline(steady_clock::now() + std::chrono::seconds(request.timeout)),
      _transfer(std::make_unique<HttpTransfer>(std::move(request))) {}

// Defined here because HttpTransfer must be complete to be deleted.
HttpExchange::~HttpExchange() = default;

std::shared_ptr<HttpExchange> HttpExchange::Start(HttpRequest request) {
    HttpThread& thread = HttpThread::Instance();
    auto exchange = std::make_shared<HttpExchange>(std::move(request));
    thread.Add(exchange);
    return exchange;
}

std::optional<HttpResponse> HttpExchange::Poll() {
    std::lock_guard guard(_lock);
    if (!_response && steady_clock::now() < _deadline) return {};
    return Finish("there was no answer in time");
}

HttpResponse HttpExchange::Wait() {
    std::unique_lock lock(_lock);
    // The condition also covers an answer that came before the wait, and false wakeups.
    _answered.wait_until(lock, _deadline, [this] { return _response.has_value(); });
    return Finish("there was no answer in time");
}

HttpResponse HttpExchange::Cancel() {
    std::lock_guard guard(_lock);
    return Finish("the game ended");
}

// Needs _lock held. Moving the text out leaves the optional filled, so IsOver remains true.
HttpResponse HttpExchange::Finish(const char* failure) {
    if (!_response) _response = HttpResponse::Failure(failure);
    return std::move(*_response);
}

void HttpExchange::Answer(HttpResponse response) {
    std::lock_guard guard(_lock);
    if (!_response) _response = std::move(response);
    _answered.notify_all();
}

bool HttpExchange::IsOver() {
    std::lock_guard guard(_lock);
    return _response.has_value();
}

} // namespace Tavo

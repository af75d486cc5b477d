/*
 * Runs all transfers on one thread with a curl multi handle. Add hands an exchange over through
 * _added, under the lock; the thread moves it to _running, which it alone touches, lets curl work,
 * passes on results and drops what is over. Ending has two steps: Close fails the open requests
 * while the thread goes on, and the destructor stops and joins it.
 */
#include "framework/net/HttpThread.h"

#include "framework/net/HttpTransfer.h"

#include <csignal>
#include <stdexcept>

namespace Tavo {

namespace {

constexpr long ConnectionsToAServer = 4; // further requests wait, because a small server needs a thread for each
constexpr int LongestRest = 1000;        // milliseconds between two searches for requests whose callers have given up

// Blocks the signal that writing to a closed connection raises, because it would end the game.
void RefuseBrokenPipeSignals() {
    sigset_t signals;
    sigemptyset(&signals);
    sigaddset(&signals, SIGPIPE);
    // The mask holds only for the calling thread, so Work has to call this itself.
    pthread_sigmask(SIG_BLOCK, &signals, nullptr);
}

} // namespace

HttpThread::HttpThread() {
    curl_global_init(CURL_GLOBAL_DEFAULT);
    _transfers = curl_multi_init();
    if (!_transfers) throw std::runtime_error("the HTTP library cannot start");
    curl_multi_setopt(_transfers, CURLMOPT_MAX_HOST_CONNECTIONS, ConnectionsToAServer);
    // The thread starts last because Work uses _transfers at once.
    _thread = std::thread([this] { Work(); });
}

HttpThread::~HttpThread() {
    {
        std::lock_guard guard(_lock);
        _closed = _stop = true;
    }
    curl_multi_wakeup(_transfers);
    // The lock must be free by now, since the thread takes it before it can see _stop. The cleanup
    // has to wait for the join, because the thread uses _transfers until then.
    _thread.join();
    curl_multi_cleanup(_transfers);
}

void HttpThread::Add(std::shared_ptr<HttpExchange> exchange) {
    {
        std::lock_guard guard(_lock);
        if (_closed) throw std::runtime_error("the game is ending");
        _added.push_back(std::move(exchange));
    }
    // Without this a new request could lie in _added until the poll ends, up to a second later.
    curl_multi_wakeup(_transfers);
}

void HttpThread::Close() {
    {
        std::lock_guard guard(_lock);
        _closed = true;
    }
    curl_multi_wakeup(_transfers);
}

void HttpThread::Work() {
    RefuseBrokenPipeSignals();
    for (bool stop = false; !stop;) {
        TakeUp();
        int count = 0;
        curl_multi_perform(_transfers, &count);
        while (CURLMsg* message = curl_multi_info_read(_transfers, &count))
            if (message->msg == CURLMSG_DONE) Answer(message->easy_handle, message->data.result);
        DropFinished();
        curl_multi_poll(_transfers, nullptr, 0, LongestRest, nullptr);
        std::lock_guard guard(_lock);
        stop = _stop;
    }
    // An exchange may have been added after the last round took up its requests. As _closed is set
    // together with _stop, this fails it, so that nobody waits for it forever.
    TakeUp();
    DropFinished();
}

void HttpThread::TakeUp() {
    std::lock_guard guard(_lock);
    for (std::shared_ptr<HttpExchange>& exchange : std::exchange(_added, {})) {
        curl_multi_add_handle(_transfers, exchange->_transfer->Handle());
        _running.push_back(std::move(exchange));
    }
    if (!_closed) return;
    for (const auto& exchange : _running) exchange->Answer(HttpResponse::Failure("the game ended"));
}

void HttpThread::Answer(CURL* handle, CURLcode result) {
    for (const auto& exchange : _running) {
        HttpTransfer& transfer = *exchange->_transfer;
        if (transfer.Handle() != handle) continue;
        if (transfer.BeginAgain(result)) {
            // curl starts a finished handle again only after it has been taken out and added anew.
            // The exchange stays in _running meanwhile.
            curl_multi_remove_handle(_transfers, handle);
            curl_multi_add_handle(_transfers, handle);
        } else exchange->Answer(transfer.Take(result));
    }
}

void HttpThread::DropFinished() {
    std::erase_if(_running, [this](const auto& exchange) {
        if (!exchange->IsOver()) return false;
        // The handle must leave curl before the list lets go of the exchange, which may destroy
        // the transfer and its handle.
        curl_multi_remove_handle(_transfers, exchange->_transfer->Handle());
        return true;
    });
}

} // namespace Tavo

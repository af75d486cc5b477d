#pragma once

#include "framework/net/HttpExchange.h"

#include <memory>
#include <string>

#include <curl/curl.h>

namespace Tavo {

// A request as the HTTP library sends it, and what has come back so far. It limits how much a server may send.
class HttpTransfer {
public:
    // Throws std::invalid_argument when the request is invalid.
    explicit HttpTransfer(HttpRequest request);
    HttpTransfer(const HttpTransfer&) = delete;

    CURL* Handle() const { return _handle.get(); }

    // Whether to send the request once more after the library has failed: the server had closed the connection.
    bool BeginAgain(CURLcode result);

    // The answer, after the library has finished the request.
    HttpResponse Take(CURLcode result);

private:
    template <class Value>
    void Set(CURLoption option, Value value);
    void AddHeader(const std::string& line);
    void SetHeaders();

    static size_t GiveBody(char* to, size_t size, size_t count, void* transfer);
    static int Rewind(void* transfer, curl_off_t, int);
    static size_t TakeHead(const char* from, size_t size, size_t count, void* transfer);
    static size_t TakeBody(const char* from, size_t size, size_t count, void* transfer);
    long Status() const;
    std::string Encoding() const;

    struct Free {
        void operator()(CURL* handle) const { curl_easy_cleanup(handle); }
        void operator()(curl_slist* list) const { curl_slist_free_all(list); }
    };

    HttpRequest _request;
    std::unique_ptr<curl_slist, Free> _headers;
    std::unique_ptr<CURL, Free> _handle;
    size_t _sent = 0, _headSize = 0;
    bool _isTooLong = false;
    std::string _text;
};

} // namespace Tavo

#include "framework/net/HttpTransfer.h"

#include "framework/net/ServiceChoice.h"

#include <cstring>
#include <stdexcept>

#include <strings.h>

namespace Tavo {

namespace {

constexpr size_t LongestHead = 64 << 10;
// Servers close a quiet connection after five seconds or more, and a request needs time for its way. The library counts
// whole seconds, so that three are almost four.
constexpr long IdleSeconds = 3;
constexpr long LongestCall = 10;

void Check(bool right, const char* wrong) {
    if (!right) throw std::invalid_argument(wrong);
}

bool IsWebAddress(const std::string& url) {
    std::unique_ptr<CURLU, decltype(&curl_url_cleanup)> parts(curl_url(), curl_url_cleanup);
    return (url.starts_with("http://") || url.starts_with("https://")) &&
           curl_url_set(parts.get(), CURLUPART_URL, url.c_str(), 0) == CURLUE_OK;
}

} // namespace

template <class Value>
void HttpTransfer::Set(CURLoption option, Value value) {
    Check(curl_easy_setopt(Handle(), option, value) == CURLE_OK, "the HTTP library refuses it");
}

HttpTransfer::HttpTransfer(HttpRequest request) : _request(std::move(request)) {
    Check(IsWebAddress(_request.url), "this is no web address");
    _handle.reset(curl_easy_init());
    Set(CURLOPT_URL, _request.url.c_str());
    Set(CURLOPT_PROTOCOLS_STR, "http,https");
    Set(CURLOPT_HTTP_VERSION, long{CURL_HTTP_VERSION_1_1});
    if (ServiceChoice::IsHere(_request.url)) Set(CURLOPT_PROXY, ""); // no proxy finds this machine
    Set(CURLOPT_MAXAGE_CONN, IdleSeconds);
    Set(CURLOPT_NOSIGNAL, 1L);
    Set(CURLOPT_CONNECTTIMEOUT, LongestCall); // only for connecting; the answer itself may take longer
    Set(CURLOPT_QUICK_EXIT, 1L);              // does not wait for a host name that is still being looked up
    Set(CURLOPT_HEADERFUNCTION, TakeHead);
    Set(CURLOPT_HEADERDATA, this);
    Set(CURLOPT_WRITEFUNCTION, TakeBody);
    Set(CURLOPT_WRITEDATA, this);
    if (_request.method == "POST") {
        Set(CURLOPT_POST, 1L);
        Set(CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(_request.data.size()));
        // The library cannot read this body a second time, so it never sends it twice when a connection breaks.
        Set(CURLOPT_READFUNCTION, GiveBody);
        Set(CURLOPT_READDATA, this);
    }
    SetHeaders();
}

// A name without a value keeps the library from adding that header by itself.
void HttpTransfer::SetHeaders() {
    for (const std::string& line : _request.headers) AddHeader(line);
    AddHeader("Content-Type:" + _request.contentType);
    AddHeader("Expect:");
    Set(CURLOPT_HTTPHEADER, _headers.get());
}

void HttpTransfer::AddHeader(const std::string& line) {
    Check(line.find(':') != line.npos, "a header has no colon");
    Check(line.find_first_of(std::string_view("\r\n\0", 3)) == line.npos, "a header holds a line break");
    curl_slist* longer = curl_slist_append(_headers.get(), line.c_str());
    Check(longer, "there is no memory for it");
    _headers.release();
    _headers.reset(longer);
}

size_t HttpTransfer::GiveBody(char* to, size_t size, size_t count, void* transfer) {
    auto& self = *static_cast<HttpTransfer*>(transfer);
    size_t length = std::min(size * count, self._request.data.size() - self._sent);
    std::memcpy(to, self._request.data.data() + self._sent, length);
    self._sent += length;
    return length;
}

int HttpTransfer::Rewind(void* transfer, curl_off_t, int) {
    static_cast<HttpTransfer*>(transfer)->_sent = 0;
    return CURL_SEEKFUNC_OK;
}

// Returns 0 when the headers are too long, which ends the transfer.
size_t HttpTransfer::TakeHead(const char*, size_t size, size_t count, void* transfer) {
    auto& self = *static_cast<HttpTransfer*>(transfer);
    self._headSize += size * count;
    self._isTooLong = self._headSize > LongestHead;
    return self._isTooLong ? 0 : size * count;
}

// Returns 0 after an error status or when the reply is too long, which ends the transfer.
size_t HttpTransfer::TakeBody(const char* from, size_t size, size_t count, void* transfer) {
    auto& self = *static_cast<HttpTransfer*>(transfer);
    self._isTooLong = self._text.size() + size * count > self._request.longestReply;
    if (self._isTooLong || self.Status() / 100 != 2) return 0;
    self._text.append(from, size * count);
    return size * count;
}

long HttpTransfer::Status() const {
    long status = 0;
    curl_easy_getinfo(Handle(), CURLINFO_RESPONSE_CODE, &status);
    return status;
}

bool HttpTransfer::BeginAgain(CURLcode result) {
    bool isUnread = result == CURLE_SEND_FAIL_REWIND || result == CURLE_SEND_ERROR;
    if (!isUnread || Status() != 0 || !std::exchange(_request.mayRepeat, false)) return false;
    _sent = _headSize = 0;
    Set(CURLOPT_SEEKFUNCTION, Rewind);
    Set(CURLOPT_SEEKDATA, this);
    Set(CURLOPT_FRESH_CONNECT, 1L);
    return true;
}

std::string HttpTransfer::Encoding() const {
    curl_header* found = nullptr;
    return curl_easy_header(Handle(), "Content-Encoding", 0, CURLH_HEADER, -1, &found) == CURLHE_OK ? found->value : "";
}

HttpResponse HttpTransfer::Take(CURLcode result) {
    HttpResponse response;
    response.status = static_cast<int>(Status());
    std::string encoding = Encoding();
    bool isRefused = response.status != 0 && response.status / 100 != 2;
    bool isText = encoding.empty() || ::strcasecmp(encoding.c_str(), "utf-8") == 0;
    if (isRefused || !isText) response.error = fmt::format("the server answered {} {}", response.status, encoding);
    else if (result != CURLE_OK) response.error = _isTooLong ? "the reply is too long" : curl_easy_strerror(result);
    else {
        response.ok = true;
        response.text = std::move(_text);
    }
    return response;
}

} // namespace Tavo

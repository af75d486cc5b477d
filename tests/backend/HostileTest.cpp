/*
 * Sends malformed, oversized, unfinished and far too many requests to a running service, and
 * checks that it refuses them, stores nothing from them and still answers others in time. Most
 * tests build the bytes of a request with Post, Copy, Seal or Zip and send them through a plain
 * socket, because an HTTP client would not send faulty ones. Different clients are played by
 * different loopback addresses, or by the header that a web server on the same machine adds. The
 * last tests use the HTTP server and its fair lock without the service.
 */
#include "tests/backend/Program.h"
#include "tests/backend/ServiceTest.h"

#include <arpa/inet.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>
#include <zip.h>

namespace {

// The host has to be a numeric address, as no name is looked up. Port 0 leaves the choice to the
// system, which Connect uses for its own end.
sockaddr_in Place(const char* host, int port) {
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_port = htons(static_cast<uint16_t>(port));
    ::inet_pton(AF_INET, host, &place.sin_addr);
    return place;
}

// Opens a connection to the service, from any local address.
int Connect(const std::string& address, const char* from = "127.0.0.1") {
    sockaddr_in place = Place("127.0.0.1", std::stoi(address.substr(address.rfind(':') + 1))), own = Place(from, 0);
    int line = ::socket(AF_INET, SOCK_STREAM, 0);
    EXPECT_EQ(::bind(line, reinterpret_cast<sockaddr*>(&own), sizeof own), 0);
    EXPECT_EQ(::connect(line, reinterpret_cast<sockaddr*>(&place), sizeof place), 0);
    return line;
}

// False when the service ends the connection before all is sent.
bool SendAll(int line, std::string_view bytes) {
    while (!bytes.empty()) {
        // One call may take only a part of the bytes, so the rest is sent in further rounds.
        // Without MSG_NOSIGNAL, a connection that the service has closed would end the whole test
        // program with a signal.
        ssize_t count = ::send(line, bytes.data(), bytes.size(), MSG_NOSIGNAL);
        if (count <= 0) return false;
        bytes.remove_prefix(static_cast<size_t>(count));
    }
    return true;
}

// Ends the connection and returns the status of the answer; 0 without one.
int TakeStatus(int line) {
    ::shutdown(line, SHUT_WR);
    // "HTTP/1.1 200" has 12 characters, and the array keeps one more for the zero at the end.
    char answer[13] = "";
    ::recv(line, answer, 12, MSG_WAITALL);
    ::close(line);
    // The status begins at character 9. When less has arrived, the pointer stops at the end of the
    // text, and atoi makes 0 of it.
    return std::atoi(answer + std::min<size_t>(strlen(answer), 9));
}

// Sends bytes as they are.
int SendRaw(const std::string& address, const std::string& bytes, const char* from = "127.0.0.1") {
    int line = Connect(address, from);
    // The result does not matter here: a service that refuses a request early may close the
    // connection before all is sent, and its answer still counts.
    SendAll(line, bytes);
    return TakeStatus(line);
}

// `length` can announce more than `body` holds. The service then waits for bytes that never come,
// or finds the body cut off.
std::string Post(const std::string& path, const std::string& body, size_t length = std::string::npos) {
    return fmt::format("POST {} HTTP/1.1\r\nContent-Length: {}\r\nConnection: close\r\n\r\n{}", path,
                       length == std::string::npos ? body.size() : length, body);
}

// A request as a web server on this machine passes it on.
std::string PassOn(std::string request, const std::string& client) {
    return request.insert(request.find("\r\n"), "\r\nX-Real-IP: " + client);
}

// The signed text travels as a string within the outer JSON, not as an object, so the service can
// check the signature against exactly the same bytes.
std::string Seal(const std::string& text) { return Json{{"json", text}, {"sign", TavoHttpService::Sign(text)}}.dump(); }

std::string Zip(const std::vector<std::pair<std::string, std::string>>& files) {
    // The process id keeps programs that run at the same time from writing to the same archive.
    std::string path = std::filesystem::temp_directory_path() / fmt::format("kickvale-test-{}.zip", getpid());
    zip_t* zip = zip_open(path.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    for (const auto& [name, bytes] : files)
        zip_file_add(zip, name.c_str(), zip_source_buffer(zip, bytes.data(), bytes.size(), 0), 0);
    // The archive is written only here. Until then libzip refers to the bytes in `files` without a
    // copy of its own, so they must not go away earlier.
    zip_close(zip);
    std::string packed = engine::ReadFile(path);
    std::filesystem::remove(path);
    return packed;
}

class HostileTest : public ServiceTest {
protected:
    static std::string Copy(const std::string& operation, const std::string& name, const std::string& bytes,
                            const std::string& owner = std::string(32, 'b')) {
        // The signature covers the name and the digest of the content, so neither can be exchanged
        // without the other.
        std::string digest = Tavo::CodecUtils::Hex(Tavo::CodecUtils::Md5(bytes));
        std::string path =
            Url::WithQuery("/storage/" + operation,
                           {{"file_name", name}, {"owner", owner}, {"sign", TavoHttpService::Sign(name + digest)}});
        return Post(path, bytes);
    }
    static std::string PathOf(const std::string& copy) {
        // Signed like a stored copy, but with the digest of an empty text, because a request to
        // load has no body.
        std::string sign = TavoHttpService::Sign(copy + Tavo::CodecUtils::Hex(Tavo::CodecUtils::Md5("")));
        return Url::WithQuery("/storage/load", {{"file_name", copy}, {"sign", sign}});
    }
    std::string Load(const std::string& copy, const std::string& client, httplib::Headers headers = {}) const {
        headers.emplace("X-Real-IP", client);
        // Without an answer this returns an empty text, just as for an empty body, so the tests
        // compare the size or the content.
        auto reply = httplib::Client(service->Address()).Get(PathOf(copy), headers);
        return reply ? reply->body : "";
    }
    // Adds up the rows of eight tables in both databases. A total of 0 therefore shows that no
    // refused request has left anything behind, whatever its kind.
    int64_t CountRows() const {
        backend::Store store(options.folder / "service.db", ""), copies(options.folder / "copies.db", "");
        return *store.Find<int64_t>("SELECT (SELECT count(*) FROM wallets) + (SELECT count(*) FROM operations)"
                                    "+ (SELECT count(*) FROM accounts) + (SELECT count(*) FROM logins)"
                                    "+ (SELECT count(*) FROM careers) + (SELECT count(*) FROM events)") +
               *copies.Find<int64_t>("SELECT (SELECT count(*) FROM copies) + (SELECT count(*) FROM logs)");
    }
};

TEST_F(HostileTest, MalformedRequestsAreRefused) {
    std::string name(32, 'a'),
        good = Json{{"account_id", Account}, {"cost", 1}, {"reason", 1}, {"operate_id", "x"}}.dump();
    // The signature is genuine but belongs to a text with one more space.
    std::string wrongSign = Json{{"json", good}, {"sign", TavoHttpService::Sign(good + " ")}}.dump();
    std::string damaged = Zip({{name, std::string(5'000, 'x')}});
    // The header of the first file takes 30 bytes and its name 32, so byte 70 lies behind both.
    // One changed bit there leaves the archive readable as such, but not its content.
    damaged[70] ^= 1;
    Json crowded = Json::parse(good);
    for (int i = 0; i < 2'000; ++i) crowded[std::to_string(i)] = 1;
    struct {
        const char* what;
        int status;
        std::string bytes;
    } requests[] = {
        {"a path outside the folder", 404, "GET /../../etc/passwd HTTP/1.1\r\n\r\n"},
        {"GET in place of POST", 404, "GET /diamond/cost HTTP/1.1\r\n\r\n"},
        {"text that is not HTTP", 400, "what?\r\n\r\n"},
        {"a header that is too long", 400, "GET /time.php HTTP/1.1\r\nX: " + std::string(1 << 20, 'x')},
        {"a chunk that is too long", 400,
         "POST /diamond/cost HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n7fffffff\r\n" + std::string(2 << 20, 'x')},
        {"a body that is too long", 400, Post("/diamond/cost", std::string(2 << 20, ' '))},
        {"a body shorter than announced", 400, Post("/diamond/cost", Seal(good), 1'000)},
        {"JSON that is cut off", 400, Post("/diamond/cost", Seal(good).substr(0, 40))},
        {"a JSON list", 400, Post("/diamond/cost", "[]")},
        {"100,000 nested lists", 400, Post("/diamond/cost", Seal(std::string(100'000, '[')))},
        {"40,000 nested lists before another member", 400,
         Post("/diamond/cost", "{\"a\":" + std::string(40'000, '[') + std::string(40'000, ']') + ",\"b\":1}")},
        {"thousands of members", 400, Post("/diamond/cost", Seal(crowded.dump()))},
        {"values of a wrong type", 400, Post("/diamond/cost", R"({"json": {"cost": 1}, "sign": 5})")},
        {"text that is not UTF-8", 400, Post("/diamond/cost", "{\"json\": \"\xff\", \"sign\": \"\"}")},
        {"the signature of another text", 403, Post("/diamond/cost", wrongSign)},
        {"a copy outside the folder", 400, Copy("save", "../../service.db", "x")},
        {"an empty copy", 400, Copy("save", name, "")},
        {"a copy with a wrong signature", 403, Post("/storage/save?sign=0&file_name=" + name, "x")},
        {"an archive with a path outside the folder", 400, Copy("saveZip", "", Zip({{name, "x"}, {"../../x", "x"}}))},
        {"a file that is not an archive", 400, Copy("saveZip", "", "PK?")},
        {"a damaged archive", 400, Copy("saveZip", "", damaged)},
        {"an archive that unpacks to 65 MB", 413, Copy("saveZip", "", Zip({{name, std::string(65 << 20, 'x')}}))},
        {"a log that is too long", 400, Post("/api/upload.php?account_id=1", std::string(3 << 20, 'x'))},
    };
    for (const auto& [what, status, bytes] : requests) {
        int answer = SendRaw(service->Address(), bytes);
        // The service may end the connection before a long request is complete; then no answer arrives.
        EXPECT_TRUE(answer == status || (answer == 0 && bytes.size() > 100'000)) << what << ": " << answer;
    }
    EXPECT_EQ(CountRows(), 0);
    // The same purchase with its right signature is accepted and leaves two rows. So the refusals
    // above were due to the faults, and not to the purchase itself.
    EXPECT_EQ(SendRaw(service->Address(), Post("/diamond/cost", Seal(good))), 200);
    EXPECT_EQ(CountRows(), 2);
}

// Each thread keeps the stack that it has needed, so this sends more requests than the program has threads.
TEST_F(HostileTest, LongLinesOfAHeadTakeLittleMemory) {
    Program program(options.folder / "shared", false);
    EXPECT_EQ(SendRaw(program.address, "GET /time.php HTTP/1.1\r\n\r\n"), 200); // all threads have begun
    const double before = program.Memory();
    // The loop puts these digits into the path and into a Range header by turns, as the two are
    // read in different ways.
    const std::string letters(8'000, '1');
    for (int i = 0; i < 600; ++i)
        SendRaw(program.address, i % 2 ? "GET /" + letters + " HTTP/1.1\r\n\r\n"
                                       : "GET /time.php HTTP/1.1\r\nRange: bytes=0-" + letters + "\r\n\r\n");
    EXPECT_LT(program.Memory() - before, 80);
}

// A game sends its next request through the same connection, unless the answer tells it that the connection ends.
TEST_F(HostileTest, ARefusedRequestEndsTheConnectionOpenly) {
    // One byte more than a megabyte. The requests are written out here because Post would ask for
    // the end of the connection itself, and then the answer would prove nothing.
    const std::string tooMuch((1 << 20) + 1, ' ');
    for (const std::string& request :
         {fmt::format("POST /diamond/cost HTTP/1.1\r\nContent-Length: {}\r\n\r\n{}", tooMuch.size(), tooMuch),
          std::string("GET /time.php HTTP/1.1\r\nContent-Length: 4\r\n\r\nwhat")}) {
        int line = Connect(service->Address());
        SendAll(line, request);
        std::string answer(1'000, '\0');
        // recv returns -1 on an error. As a size that would be enormous, so it becomes 0, and the
        // comparison below fails in an orderly way.
        answer.resize(static_cast<size_t>(std::max<ssize_t>(::recv(line, answer.data(), answer.size(), 0), 0)));
        EXPECT_THAT(answer, testing::HasSubstr("Connection: close\r\n"));
        ::close(line);
    }
}

// Some clients send a long body only once the service has told them to go on.
TEST_F(HostileTest, AClientWhoAsksFirstMaySendHisBody) {
    const std::string body = "x", goOn = "HTTP/1.1 100 Continue\r\n\r\n";
    std::string head = Copy("save", std::string(32, 'a'), body);
    // Copy has built and signed the request for the whole body. The body is only cut off here and
    // follows after the go-ahead.
    head.resize(head.size() - body.size());
    head.insert(head.find("\r\n"), "\r\nExpect: 100-continue");
    int line = Connect(service->Address());
    SendAll(line, head);
    pollfd answer{line, POLLIN, 0};
    EXPECT_EQ(::poll(&answer, 1, 10'000), 1);
    // Reads exactly as many bytes as the interim answer has, so that TakeStatus finds the
    // beginning of the final one.
    std::string first(goOn.size(), '\0');
    ::recv(line, first.data(), first.size(), MSG_WAITALL);
    EXPECT_EQ(first, goOn);
    SendAll(line, body);
    EXPECT_EQ(TakeStatus(line), 200);
}

// Some clients and web servers name the length of a body also when there is none.
TEST_F(HostileTest, ALongAnswerArrivesWhenTheRequestCouldHaveABody) {
    constexpr size_t Size = 500'000;
    const std::string name(32, 'a');
    EXPECT_EQ(SendRaw(service->Address(), Copy("save", name, std::string(Size, 'x'))), 200);
    EXPECT_EQ(Load(name, "198.51.100.1", {{"Content-Length", "0"}}).size(), Size);
}

// A web server passes the requests of many players through one connection.
TEST_F(HostileTest, WhatFollowsAFaultyRequestIsNotTakenForAnother) {
    // A complete request, which is sent once as the body of a GET and once behind a line that is
    // not HTTP. Either way it must not be answered on its own.
    const std::string hidden = "GET /time.php HTTP/1.1\r\n\r\n";
    for (const std::string& begin : {fmt::format("GET /time.php HTTP/1.1\r\nContent-Length: {}\r\n\r\n", hidden.size()),
                                     std::string("?\r\n\r\n")}) {
        int line = Connect(service->Address());
        std::string sent = begin + hidden, answers;
        EXPECT_EQ(::send(line, sent.data(), sent.size(), MSG_NOSIGNAL), std::ssize(sent));
        ::shutdown(line, SHUT_WR);
        char bytes[4096];
        for (ssize_t count; (count = ::recv(line, bytes, sizeof bytes, 0)) > 0;)
            answers.append(bytes, static_cast<size_t>(count));
        ::close(line);
        // Looks for a second status line in all that has arrived until the end of the connection.
        // When there is not even a first one, the search starts at 0 again and finds nothing
        // either.
        size_t first = answers.find("HTTP/1.1 ");
        EXPECT_EQ(answers.find("HTTP/1.1 ", first + 1), std::string::npos) << begin;
    }
}

TEST_F(HostileTest, OneAddressCannotBlockTheOthers) {
    const std::string request = "GET /time.php HTTP/1.1\r\nConnection: close\r\n\r\n";
    std::vector<int> lines;
    // Keeps each connection in `lines`, so it stays open until the end of the test. Sending no
    // bytes returns 0, which is why 0 is accepted.
    auto open = [&](const std::string& bytes, const std::string& from) {
        lines.push_back(Connect(service->Address(), from.c_str()));
        EXPECT_GE(::send(lines.back(), bytes.data(), bytes.size(), MSG_NOSIGNAL), 0);
    };
    auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < 100; ++i) open("", "127.0.0.9");
    EXPECT_EQ(SendRaw(service->Address(), request, "127.0.0.9"), 200); // idle connections are closed to make room
    for (int i = 0; i < 100; ++i) open("GET /", "127.0.0.9");
    // These connections have begun a request and are not idle, so they are not closed to make
    // room. The next one from this address is turned away with 429, while another address is
    // served.
    EXPECT_EQ(SendRaw(service->Address(), request, "127.0.0.9"), 429);
    EXPECT_EQ(SendRaw(service->Address(), request, "127.0.0.2"), 200);
    // Each of these addresses keeps its connection open after the answer
    for (int i = 3; i < 50; ++i) open("GET /time.php HTTP/1.1\r\n\r\n", fmt::format("127.0.0.{}", i));
    EXPECT_EQ(SendRaw(service->Address(), request, "127.0.0.2"), 200);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(10));

    // Together they have more connections than the service reads at the same time, and each has sent half a request.
    for (int i = 0; i < 3 * 8; ++i)
        open(i % 2 ? "POST /diamond/cost HTTP/1.1\r\nContent-Length: 1000\r\n\r\n{" : "GET /",
             fmt::format("127.0.1.{}", i / 8 + 1));
    // Measures this one answer alone: it must not wait until the service gives up on the
    // unfinished requests.
    start = std::chrono::steady_clock::now();
    EXPECT_EQ(SendRaw(service->Address(), request, "127.0.0.2"), 200);
    EXPECT_LT(std::chrono::steady_clock::now() - start, std::chrono::seconds(4));
    for (int line : lines) ::close(line);
}

// Together these strangers have more connections than the service reads at the same time.
TEST_F(HostileTest, WhoAsksWithoutAPauseKeepsNobodyOut) {
    // The strangers stop at this time by themselves, so the test ends even if the service answers
    // nobody else. The comparison at the bottom shows that the player had his answers while they
    // were still asking.
    auto end = std::chrono::steady_clock::now() + std::chrono::seconds(10);
    std::atomic<bool> isOver = false;
    std::vector<std::jthread> strangers;
    for (int line = 0; line < 3 * 8; ++line)
        strangers.emplace_back([&, line] {
            httplib::Client client(service->Address());
            client.set_interface(fmt::format("127.0.1.{}", line / 8 + 1));
            client.set_keep_alive(true);
            while (!isOver && std::chrono::steady_clock::now() < end) client.Get("/time.php");
        });
    // Gives the strangers time to occupy the service before the player comes.
    std::this_thread::sleep_for(std::chrono::milliseconds(300));
    for (int time = 0; time < 3; ++time)
        EXPECT_EQ(SendRaw(service->Address(), "GET /time.php HTTP/1.1\r\n\r\n", "127.0.0.2"), 200);
    EXPECT_LT(std::chrono::steady_clock::now(), end);
    // The threads are joined when `strangers` goes out of scope, and without this they would go on
    // until `end`.
    isOver = true;
}

// A web server on this machine names the client of each request. Nobody else is believed.
TEST_F(HostileTest, BehindAWebServerEachClientCountsForItself) {
    // Announces 1,000 bytes and sends one, so the service keeps waiting for the rest and the
    // request stays open.
    const std::string begun = Post("/diamond/cost", "{", 1'000);
    std::vector<int> lines;
    auto open = [&](const std::string& bytes) {
        lines.push_back(Connect(service->Address()));
        EXPECT_GE(::send(lines.back(), bytes.data(), bytes.size(), MSG_NOSIGNAL), 0);
    };
    auto isServed = [&](const std::string& client, const char* from = "127.0.0.1") {
        std::this_thread::sleep_for(std::chrono::milliseconds(100)); // until the service has read what was sent before
        return SendRaw(service->Address(), PassOn(Post("/diamond/cost", Seal("{}")), client), from) == 200;
    };
    for (int i = 0; i < 8; ++i) open(PassOn(begun, "203.0.113.7"));
    // Eight requests of this client are still being read, and the ninth is refused. Its neighbour
    // comes through the same web server and is served.
    EXPECT_FALSE(isServed("203.0.113.7"));
    EXPECT_TRUE(isServed("203.0.113.8"));
    EXPECT_TRUE(isServed("203.0.113.7", "127.0.0.2")) << "this client may only speak for itself";
    // A header that holds no address must not lead to a refusal.
    EXPECT_TRUE(isServed("what?"));
    for (int line : lines) ::close(line);
    lines.clear();

    // A household has 256 networks of IPv6 addresses.
    for (int i = 0; i < 8; ++i) open(PassOn(begun, fmt::format("2001:db8:1:20{}::{}", i, i)));
    // The 256 networks from 2001:db8:1:200 to 2001:db8:1:2ff share their first 56 bits and count
    // as one client. The eight open requests came from 200 to 207, so 2ff is refused, while 300
    // lies outside.
    EXPECT_FALSE(isServed("2001:db8:1:2ff:3::"));
    EXPECT_TRUE(isServed("2001:db8:1:300::"));
    EXPECT_EQ(SendRaw(service->Address(), PassOn("GET /time.php HTTP/1.1\r\n\r\n", "2001:db8:1:2ff:3::")), 429);
    for (int line : lines) ::close(line);
    lines.clear();
}

// All that is read at the same time has to fit into the memory, and leave room for others.
TEST_F(HostileTest, OnlySoMuchIsReadAtTheSameTime) {
    constexpr size_t Sent = 12 << 20;
    // Announces 17 MB but sends 12, so what has been read stays in memory while the service waits
    // for the rest.
    const std::string large = Post("/storage/save", std::string(Sent, 'x'), 17 << 20);
    std::vector<int> lines;
    // Sends most of a request. False when the service ends the connection.
    auto isRead = [&](int client, int milliseconds = 500) {
        std::string bytes = PassOn(large, fmt::format("203.0.113.{}", client));
        lines.push_back(Connect(service->Address()));
        // When the service stops reading without closing the connection, send would block for
        // ever. With this limit it fails after five seconds and counts as refused.
        timeval patience{.tv_sec = 5};
        ::setsockopt(lines.back(), SOL_SOCKET, SO_SNDTIMEO, &patience, sizeof patience);
        if (!SendAll(lines.back(), bytes)) return false;
        pollfd closed{lines.back(), POLLIN, 0};
        // No event within this time means that the service has neither answered nor closed the
        // connection, so it still holds the bytes.
        return ::poll(&closed, 1, milliseconds) == 0;
    };
    EXPECT_TRUE(isRead(1));
    EXPECT_TRUE(isRead(1));
    EXPECT_FALSE(isRead(1, 5'000)) << "one client must not take it all";
    // The first client holds 24 MB, and three more with 12 MB each bring it to 60 MB. The fifth
    // would make it 72 MB and is refused, but his small request below still finds room.
    for (int client = 2; client <= 4; ++client) EXPECT_TRUE(isRead(client));
    EXPECT_FALSE(isRead(5, 5'000));
    std::string small = Post("/diamond/cost", Seal("{}"));
    EXPECT_EQ(SendRaw(service->Address(), PassOn(small, "203.0.113.5")), 200);
    for (int line : lines) ::close(line);
}

// Each of these clients sends as much of a long request as it may, and then stops.
TEST_F(HostileTest, ManyWhoStopInTheMiddleKeepNobodyOut) {
    constexpr int Clients = 30;
    // The old service has to end before the new one opens the same folder.
    service.reset();
    backend::ServiceOptions many = options;
    // Twice as many as are needed, so that the number of clients is not what limits this test.
    many.clients = 2 * Clients;
    service = std::make_unique<backend::Service>(many);
    std::vector<int> lines;
    size_t left = 100 << 20;
    for (int client = 0; client < Clients; ++client) {
        // Each client takes a fifth of what is left, but no more than 16 MB. The first two get 16
        // MB, as a fifth of 100 and of 84 is more than that, and the third gets 13.6 MB of the
        // remaining 68. So the shares shrink, and something is left over for the copy below.
        size_t size = std::min<size_t>(left / 5, 16 << 20);
        left -= size;
        lines.push_back(Connect(service->Address()));
        std::string begun = Post("/storage/save", std::string(size, 'x'), 17 << 20);
        EXPECT_TRUE(SendAll(lines.back(), PassOn(begun, fmt::format("203.0.113.{}", client))));
    }
    // As long as the longest season
    std::string copy = Copy("save", std::string(32, 'a'), std::string(2'900'000, 'x'));
    EXPECT_EQ(SendRaw(service->Address(), PassOn(copy, "198.51.100.1")), 200);
    EXPECT_EQ(Load(std::string(32, 'a'), "198.51.100.2").size(), 2'900'000u);
    for (int line : lines) ::close(line);
}

TEST_F(HostileTest, SlowReadersCannotFillTheMemory) {
    constexpr size_t Size = 12 << 20;
    std::string name(32, 'a');
    EXPECT_EQ(SendRaw(service->Address(), Copy("save", name, std::string(Size, 'x'))), 200);
    std::vector<int> lines;
    // Eight connections of one address ask for 12 MB each, and none of them reads its answer yet.
    for (int i = 0; i < 8; ++i) {
        lines.push_back(Connect(service->Address(), "127.0.0.9"));
        std::string request = fmt::format("GET {} HTTP/1.1\r\n\r\n", PathOf(name));
        EXPECT_GE(::send(lines.back(), request.data(), request.size(), MSG_NOSIGNAL), 0);
    }
    int answered = 0;
    // Waits at each connection for a first byte or for its end. Only connections with an answer
    // add to the sum, so two answers are held for this address and the other six requests bring
    // none.
    for (char letter = 0; int line : lines) answered += ::recv(line, &letter, 1, 0) == 1;
    EXPECT_EQ(answered, 2);
    // The two answers are still unread at this point, and another client nevertheless receives the
    // whole copy.
    EXPECT_EQ(Load(name, "198.51.100.2").size(), Size);
    for (int line : lines) ::close(line);
}

// How many requests are answered at the same time, of all that have been sent together.
int CountAtOnce(const std::vector<std::pair<const char*, size_t>>& clients) { // their addresses, and bytes to send
    std::atomic<int> running = 0, most = 0;
    backend::HttpServer server(
        "127.0.0.1", 0, 16, 8, [](const auto&) { return 1 << 20; },
        [&](const httplib::Request&, httplib::Response&) {
            most = std::max<int>(most, ++running);
            // Long enough for requests that were sent together to overlap here, if the server lets
            // them.
            std::this_thread::sleep_for(std::chrono::milliseconds(200));
            --running;
        });
    std::string address = fmt::format("http://127.0.0.1:{}", server.Port());
    std::vector<std::jthread> threads;
    for (auto [client, size] : clients)
        threads.emplace_back([=] { EXPECT_EQ(SendRaw(address, Post("/", std::string(size, 'x')), client), 200); });
    // Joins the threads. After that all answers have arrived, and `most` no longer changes.
    threads.clear();
    return most;
}

TEST(HttpServerTest, NobodyKeepsTheServiceBusy) {
    constexpr size_t Small = 10, Large = 500'000;
    // Small requests of one client take turns, and so do large ones of different clients. But a
    // large one does not hold up the small ones of others, so in the last case all three run
    // together.
    EXPECT_EQ(CountAtOnce({{"127.0.0.2", Small}, {"127.0.0.2", Small}, {"127.0.0.2", Small}}), 1);
    EXPECT_EQ(CountAtOnce({{"127.0.0.2", Large}, {"127.0.0.3", Large}, {"127.0.0.4", Large}}), 1);
    EXPECT_EQ(CountAtOnce({{"127.0.0.2", Large}, {"127.0.0.3", Small}, {"127.0.0.4", Small}}), 3);
}

// The others wait for half a second, as so many come at once. But the free threads take one after another, and do not need
// those of the slow clients.
TEST(HttpServerTest, SlowRequestsAreReadWhileThereIsRoomForOthers) {
    // Ten slow clients leave 6 of 16 threads free. 250 requests of 12 ms are 3 seconds of work,
    // and shared by six threads that is half a second.
    constexpr int Threads = 16, Slow = 10, Others = 250;
    backend::HttpServer server(
        "127.0.0.1", 0, Threads, 8, [](const auto&) { return 100; },
        [](const auto&, auto&) { std::this_thread::sleep_for(std::chrono::milliseconds(12)); });
    std::string address = fmt::format("http://127.0.0.1:{}", server.Port()), request = Post("/", "body");
    std::vector<int> slow, others;
    for (int client = 0; client < Slow; ++client) {
        slow.push_back(Connect(address, fmt::format("127.0.1.{}", client).c_str()));
        // All but the last byte, so the request stays unfinished until the others have their
        // answers.
        SendAll(slow.back(), request.substr(0, request.size() - 1));
    }
    std::this_thread::sleep_for(std::chrono::milliseconds(1'200)); // so long the service is patient with everybody
    for (int client = 0; client < Others; ++client) {
        others.push_back(Connect(address, fmt::format("127.0.2.{}", client).c_str()));
        SendAll(others.back(), request);
    }
    for (int line : others) EXPECT_EQ(TakeStatus(line), 200);
    for (int line : slow) {
        // The slow clients have not been given up in the meantime: with its last byte each request
        // is answered as usual.
        SendAll(line, request.substr(request.size() - 1));
        EXPECT_EQ(TakeStatus(line), 200);
    }
}

// Eight clients work without a pause. One who works little waits for one or two of them, not for all.
TEST(HttpServerTest, WhoWorksLittleComesNext) {
    // Declared before the threads, as are the counters, so that it outlives them: they are joined
    // when `others` is destroyed, and use it until then.
    backend::FairLock lock;
    std::atomic<int> answered = 0;
    std::atomic<bool> isOver = false;
    std::vector<std::jthread> others;
    for (int client = 0; client < 8; ++client)
        others.emplace_back([&, client] {
            while (!isOver) {
                backend::FairLock::Turn turn(lock, std::to_string(client));
                std::this_thread::sleep_for(std::chrono::milliseconds(1));
                ++answered;
            }
        });
    constexpr int Times = 50;
    while (answered < 8) std::this_thread::yield();
    int waited = 0;
    for (int time = 0; time < Times; ++time) {
        // The difference between this number and the one after the lock is taken tells how many
        // turns others had while the player waited.
        int before = answered;
        backend::FairLock::Turn turn(lock, "player");
        waited += answered - before;
    }
    isOver = true;
    // Fewer than four turns on average, 200 in all. If the player had to queue behind all eight
    // each time, it would be about 400.
    EXPECT_LT(waited, Times * 4);
}

TEST_F(HostileTest, TheSizeOfStoredCopiesIsLimited) {
    service.reset();
    engine::WriteFile(options.folder / "settings.json", R"({"largest_account": 1, "largest_store": 3})");
    service = std::make_unique<backend::Service>(options);
    engine::SetTerminalLog({});
    std::vector<int> answers;
    for (char owner : {'a', 'b', 'c', 'd'})
        for (char file : {'0', '1'})
            answers.push_back(SendRaw(service->Address(), Copy("save", std::string(31, owner) + file,
                                                               std::string(700'000, 'x'), std::string(32, owner))));
    engine::SetTerminalLog(engine::LogType::Warning);
    // Two copies of 700,000 bytes exceed the limit of one account, so the second is refused with
    // 413. With the first copies of four accounts the store holds 2.8 million bytes. The last copy
    // would exceed the limit of the whole store as well, and that is answered with 500.
    EXPECT_THAT(answers, testing::ElementsAre(200, 413, 200, 413, 200, 413, 200, 500));
    std::string purchase = Json{{"account_id", Account}, {"cost", 1}, {"reason", 1}, {"operate_id", "x"}}.dump();
    // A full store of copies does not stop purchases.
    EXPECT_EQ(SendRaw(service->Address(), Post("/diamond/cost", Seal(purchase))), 200);

    // An address has a limit for all its accounts together. Other addresses are not affected.
    service.reset();
    engine::WriteFile(options.folder / "settings.json", R"({"largest_address": 1})");
    service = std::make_unique<backend::Service>(options);
    auto save = [&](char owner, const char* from) {
        return SendRaw(service->Address(),
                       Copy("save", std::string(31, owner) + '2', std::string(700'000, 'x'), std::string(32, owner)),
                       from);
    };
    EXPECT_EQ(save('a', "127.0.0.1"), 200);
    EXPECT_EQ(save('b', "127.0.0.1"), 400);
    EXPECT_EQ(save('a', "127.0.0.1"), 200); // replaces the former copy of the same size
    EXPECT_EQ(save('b', "127.0.0.2"), 200);
    std::string copy = Copy("save", std::string(31, 'c') + '2', std::string(700'000, 'x'));
    // The copy belongs to a third account, but what counts is the address from which it comes.
    EXPECT_EQ(SendRaw(service->Address(), copy), 400);
    EXPECT_EQ(SendRaw(service->Address(), PassOn(copy, "203.0.113.7")), 200); // the web server's own address is full
}

TEST_F(HostileTest, WhoPlaysAlreadyGoesOnWhenTheServiceIsFull) {
    service.reset();
    engine::WriteFile(options.folder / "settings.json", R"({"largest_store": 3, "largest_address": 20})");
    service = std::make_unique<backend::Service>(options);
    auto ask = [&](const std::string& client, const std::string& path, Json members) {
        // The padded name makes each client a device of its own.
        members["device_id"] = client + std::string(32, '-');
        std::string address = "203.0.113." + std::to_string(client.size()), answer;
        httplib::Client line(service->Address());
        auto reply = line.Post("/versus/" + path, {{"X-Real-IP", address}}, Seal(members.dump()), "text/plain");
        // A missing answer and an answer without a state both become -1, which none of the tests
        // expects.
        return reply ? Json::parse(reply->body).value("state", -1) : -1;
    };
    auto found = [&](const std::string& client) {
        return ask(client, "Club/create",
                   {{"clubData", "QUJD"}, {"clubName", ""}, {"accountId", std::string(32, 'a')}});
    };
    EXPECT_EQ(found("ada"), 0);
    EXPECT_EQ(found("bobby"), 0);
    constexpr size_t Most = 64 << 10;
    auto save = [&](const std::string& client, size_t size) {
        return ask(client, "Legend/save", {{"legendData", std::string(size, 'A')}});
    };
    EXPECT_EQ(save("ada", Most + 4), 100) << "a new club has no long history";
    int saved = 0; // by one address, in many clubs
    // Founds clubs and fills each with as much as a new club may save, until one of the two steps
    // is refused. Reaching 50 would mean that nothing has stopped the address.
    for (; saved < 50; ++saved) {
        std::string eve = fmt::format("eve-{:04}", saved);
        if (found(eve) != 0 || save(eve, Most) != 0) break;
    }
    EXPECT_LT(saved, 50);
    // This club was founded before the store filled up and has not saved anything yet. It may
    // still save as much as any new club, whereas a new one is refused.
    EXPECT_EQ(save("bobby", Most), 0);
    EXPECT_EQ(found("newcomer"), 103);
    EXPECT_EQ(found("ada"), 0) << "as when the answer was lost";
    EXPECT_EQ(save("ada", Most), 0);
}

TEST_F(HostileTest, PurchasesWithWrongValuesAreRefused) {
    // Correct in all members, so each refusal below is due to the one member that is changed.
    Json purchase = {{"account_id", Account}, {"cost", 1}, {"reason", 1}, {"operate_id", "x"}};
    struct {
        const char* member;
        // The costs also try the borders of the number types: 1 << 40 does not fit into 32 bits,
        // and uint64_t(-1) does not fit into a signed number of 64 bits.
        std::vector<Json> values;
    } faults[] = {
        {"account_id",
         {nullptr, "", "me", 5, Json::array(), "' OR ''='' -- and then some more", std::string(1'000, 'a')}},
        {"cost", {nullptr, 0, -100, 1.5, "1", true, 1e99, uint64_t(-1), int64_t(1) << 40, Json::object()}},
        {"operate_id", {nullptr, "", 7, "a b", "a'b", "../a", "a\n", "a\xc3\xa4", std::string(101, 'a')}},
        {"reason", {nullptr, "1", -1}},
    };
    for (const auto& [member, values] : faults)
        for (const Json& value : values) {
            Json request = purchase;
            request[member] = value;
            // A state that is missing from the answer reads as 0, so it fails the test and does
            // not pass for a refusal.
            EXPECT_EQ(AskWallet("cost", request).value("state", 0), 100) << request;
            // The same member is then left out entirely, which must be refused just like a wrong
            // value.
            request.erase(member);
            EXPECT_EQ(AskWallet("cost", request).value("state", 0), 100) << request;
        }
    EXPECT_EQ(CountRows(), 0);
}

} // namespace

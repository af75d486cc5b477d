/*
 * Tests HTTP requests, and the signing, caching and address rules built on them, against servers
 * inside the test process. One kind of server gives regular replies and records the requests; the
 * other sends raw bytes, so that broken and endless replies can be made. Answers to asynchronous
 * requests arrive while frames are stepped, so the tests step until an answer is there, and then a
 * little longer where a second one would be an error. Ending the run answers what is still open,
 * which matters wherever a server or a captured variable would otherwise go first.
 */
#include "framework/net/HttpService.h"

#include "engine/Frame.h"
#include "framework/Keys.h"
#include "framework/net/NetworkResources.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "framework/net/Url.h"
#include "tests/Servers.h"
#include "tests/framework/TestRun.h"

using namespace Tavo;
using engine::StepUntil;
using testing::ElementsAre;
using testing::HasSubstr;
using Json = TavoHttpService::Json;
using namespace std::string_literals;

namespace {

class HttpServiceTest : public testing::Test {
protected:
    HttpServiceTest() { run.Start(); }

    // Records the answers, so that a second one is noticed too.
    HttpResponseCallback Hear() {
        return [this](bool ok, std::string response) { heard.push_back(ok ? "ok " + response : "failed"); };
    }
    void WaitForAnswer() {
        EXPECT_TRUE(StepUntil([&] { return !heard.empty(); }, 5));
        // The extra frames give a second, unwanted answer time to arrive.
        for (int i = 0; i < 3; ++i) engine::Step(0.01);
    }

    std::vector<std::string> heard; // also used at the end of the run
    // Members are destroyed in reverse order: the run goes first, while the server still stands
    // and the list of answers can still take the last failures.
    WebServer server;
    TestRun run;
};

TEST_F(HttpServiceTest, SendsWhatItIsGivenAndNothingMore) {
    server.Answer([](const httplib::Request&) { return "Grüße"; });
    std::string response;
    EXPECT_TRUE(HttpService::Post(server.Url("/a?b=1"), "Zürich", response, 5));
    EXPECT_EQ(response, "Grüße");
    httplib::Request seen = server.Requests().back();
    EXPECT_EQ(seen.target, "/a?b=1");
    EXPECT_EQ(seen.body, "Zürich");
    // Six letters but seven bytes, because the ü takes two in UTF-8.
    EXPECT_EQ(seen.get_header_value("Content-Length"), "7");
    EXPECT_FALSE(seen.has_header("Content-Type"));

    // One header has a space after its colon and the other has none; both values must arrive
    // without it. The body is empty, which is still a valid request.
    HttpService::AsyncPost(server.Url("/"), "", Hear(), 5, "text/x", {"X-A: 1", "X-B:2"});
    EXPECT_THAT(heard, ElementsAre());
    WaitForAnswer();
    EXPECT_THAT(heard, ElementsAre("ok Grüße"));
    seen = server.Requests().back();
    // Joins the three values, so that one comparison covers "text/x", "1" and "2".
    EXPECT_EQ(seen.get_header_value("Content-Type") + seen.get_header_value("X-A") + seen.get_header_value("X-B"),
              "text/x12");
}

TEST_F(HttpServiceTest, EveryFailureIsOneAnswerInTime) {
    server.Answer([](const httplib::Request& request) {
        if (request.path == "/broken") throw std::runtime_error("no idea");
        return "";
    });
    // One server says nothing, one promises 100 bytes and sends four, one does not speak HTTP, and
    // one spreads a header that never ends over a long time.
    RawServer silent(""), half("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf"), nonsense("what?\r\n\r\n");
    RawServer slow("HTTP/1.1 200 OK\r\nX-Endless: " + std::string(10'000, 'x'), 0.05);
    std::map<std::string, int> answers;
    for (std::string url : {server.Url("/broken"), silent.Url(), half.Url(), nonsense.Url(), slow.Url(),
                            std::string("http://127.0.0.1:1/"), std::string("http://192.0.2.1/")}) {
        // Enters each address before its request is made, so that the check for zeros below covers
        // all of them.
        answers[url] = 0;
        // A proper failure without text adds 1, and a success or a failure with text adds 9. A
        // final 1 therefore means exactly one correct answer, since two failures would give 2.
        HttpService::AsyncGet(
            url, [&, url](bool ok, const std::string& text) { answers[url] += ok || text != "" ? 9 : 1; }, 1);
    }
    // No callback has run yet, not even for requests that fail quickly; they wait for a frame.
    EXPECT_THAT(answers, testing::Each(testing::Pair(testing::_, 0)));
    auto isAnswered = [](const auto& answer) { return answer.second > 0; };
    EXPECT_TRUE(StepUntil([&] { return std::all_of(answers.begin(), answers.end(), isAnswered); }, 5));
    for (int i = 0; i < 3; ++i) engine::Step(0.01);
    EXPECT_THAT(answers, testing::Each(testing::Pair(testing::_, 1)));
    for (const auto& [url, count] : answers)
        EXPECT_THAT(run.problems, testing::Contains(HasSubstr("Http Service Async Get " + url + " Response Error: ")));

    for (const std::string& url : {slow.Url(), half.Url()}) {
        // The old text shows that a failed request empties the response instead of leaving it or
        // the half that arrived.
        std::string response = "old";
        EXPECT_FALSE(HttpService::Get(url, response, 1));
        EXPECT_EQ(response, "");
    }
}

// None of these replies may fill the memory or keep the game waiting until the time limit.
TEST_F(HttpServiceTest, HostileRepliesAreGivenUpEarly) {
    const std::string ok = "HTTP/1.1 200 OK\r\n", page(60'000, 'x');
    // The beginning is sent once and the second text again and again; an empty second text means
    // that the beginning is the whole reply.
    struct Case {
        const char* what;
        std::string begin, endless;
    };
    // The chunk size ea60 is hexadecimal for 60,000, the length of the page, so each chunk is
    // valid and only their number is not. The redirect points to the regular server, which makes
    // it visible whether it was followed.
    for (const Case& c : {Case{"a long status line", "HTTP/1.1 200 " + std::string(100'000, 'O') + "\r\n\r\n", ""},
                          {"an endless status line", "HTTP/1.1 200 ", page},
                          {"an endless header", ok + "X-Long: ", page},
                          {"endless headers", ok, "X-Next: " + page + "\r\n"},
                          {"endless replies with status 100", "", "HTTP/1.1 100 Continue\r\n\r\n"},
                          {"an endless body", ok + "\r\n", page},
                          {"a body longer than allowed", ok + "Content-Length: 99999999999\r\n\r\n", page},
                          {"endless chunks", ok + "Transfer-Encoding: chunked\r\n\r\n", "ea60\r\n" + page + "\r\n"},
                          {"an endless error page", "HTTP/1.1 500 No\r\n\r\n", page},
                          {"a redirect", "HTTP/1.1 302 Found\r\nLocation: " + server.Url("/") + "\r\n\r\n", ""},
                          {"plain text that is announced as gzip", ok + "Content-Encoding: gzip\r\n\r\ntext", ""}}) {
        RawServer hostile(c.begin, 0, c.endless);
        std::string response;
        auto before = std::chrono::steady_clock::now();
        // The limit of 60 seconds is far above the 30 allowed below, so the time limit cannot be
        // what ends these requests.
        EXPECT_FALSE(HttpService::Get(hostile.Url(), response, 60)) << c.what;
        EXPECT_LT(std::chrono::steady_clock::now() - before, std::chrono::seconds(30)) << c.what;
    }
    // The redirect was treated as a failure and not followed.
    EXPECT_THAT(server.Requests(), testing::IsEmpty());
}

// More requests at the same time than a small server has threads.
TEST_F(HttpServiceTest, ManyRequestsShareConnections) {
    WebServer busy(1'000);
    busy.Answer([](const httplib::Request& request) { return request.path; });
    int right = 0;
    for (int round = 0; round < 2; ++round) {
        for (int i = 0; i < 200; ++i) {
            std::string path = fmt::format("/{}", i);
            // The path is captured by value because it ends with each turn of the loop, long
            // before the answer. An answer counts only if it repeats its own path, so replies that
            // were mixed up would keep the sum below 200.
            HttpService::AsyncPost(
                busy.Url(path), "data", [&, path](bool, const std::string& text) { right += text == path; }, 30);
        }
        EXPECT_TRUE(StepUntil([&] { return right == 200 * (round + 1); }, 30));
    }
    // Each connection has its own port on the client's side, so the number of different ports is
    // the number of connections.
    std::set<int> connections;
    for (const httplib::Request& request : busy.Requests()) connections.insert(request.remote_port);
    EXPECT_EQ(busy.Requests().size(), 400u);
    EXPECT_LT(connections.size(), 40u);
    // The local server is destroyed at the end of this body, before the fixture's run. Ending the
    // run here settles the client's side first.
    run.End();
}

// After a broken connection it is not known whether the server has handled the request.
TEST_F(HttpServiceTest, OnlyWhatMayArriveTwiceIsSentAgain) {
    int purchases = 0;
    RawServer moody([&](int client) { // closes each connection when a second request comes
        // The second reply is empty, so the client sees the connection close after its request has
        // been received. MSG_NOSIGNAL keeps a send to a closed connection from ending the test
        // process with a signal.
        for (const char* reply : {"HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nsold", ""}) {
            // An empty result means that no request came, for example because the client closed
            // the connection, and is not counted.
            purchases += !RawServer::Receive(client, "buy").empty();
            ::send(client, reply, strlen(reply), MSG_NOSIGNAL);
        }
    });
    std::string response;
    EXPECT_TRUE(HttpService::Post(moody.Url(), "buy", response, 5));
    // Goes out on the connection kept from the first purchase, where it is received but not
    // answered. The caller gets a failure, and the count of 2 proves that nothing was sent again.
    EXPECT_FALSE(HttpService::Post(moody.Url(), "buy", response, 5));
    EXPECT_EQ(purchases, 2);

    HttpRequest save{"POST", moody.Url(), "buy"};
    save.mayRepeat = true;
    // The first save opens a new connection and is purchase 3. The second reuses it, is counted as
    // 4 and loses the connection, then is repeated on a fresh one as 5. The caller hears of one
    // success each time.
    for (int count : {3, 5}) {
        heard.clear();
        HttpService::AsyncSend(save, Hear());
        WaitForAnswer();
        EXPECT_THAT(heard, ElementsAre("ok sold"));
        EXPECT_EQ(purchases, count);
    }
    run.End(); // otherwise the server waits for another request
}

TEST_F(HttpServiceTest, OnlyRequestsToOtherMachinesTakeTheProxyOfTheSystem) {
    std::string asked, response;
    RawServer proxy([&](int client) {
        asked = RawServer::Receive(client, "\r\n\r\n");
        std::string_view reply = "HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\nfar";
        ::send(client, reply.data(), reply.size(), MSG_NOSIGNAL);
    });
    server.Answer([](const httplib::Request&) { return "near"; });
    ::setenv("http_proxy", proxy.Url().c_str(), 1);
    // Names under .invalid are reserved and do not resolve, so this reply can only have come
    // through the proxy. A proxy gets the whole address in the request line, not just the path.
    EXPECT_TRUE(HttpService::Get("http://far.invalid/a", response, 5));
    EXPECT_EQ(response, "far");
    EXPECT_THAT(asked, testing::StartsWith("GET http://far.invalid/a "));
    // The variable is still set here, yet a server on this machine is asked directly. The variable
    // is removed afterwards because the environment belongs to the whole process.
    EXPECT_TRUE(HttpService::Get(server.Url("/"), response, 5));
    EXPECT_EQ(response, "near");
    ::unsetenv("http_proxy");
    run.End(); // otherwise the proxy waits for another request
}

TEST_F(HttpServiceTest, ARequestThatCannotBeMadeFailsAtOnce) {
    // Nothing at all, no scheme, a scheme other than HTTP, no host, and a port far above 65535.
    for (const char* url : {"", "nowhere", "ftp://127.0.0.1/", "http://", "http://a:99999999999999/"}) {
        heard.clear();
        HttpService::AsyncGet(url, Hear(), 5);
        // No frame is stepped in between: such a request is answered within the call, unlike one
        // that fails on the network.
        EXPECT_THAT(heard, ElementsAre("failed")) << url;
    }
    heard.clear();
    // The line break inside the value would add a second header to the request, so the whole
    // request is refused.
    HttpService::AsyncGet(server.Url("/"), Hear(), 5, {"X-Forged: 1\r\nX-Other: 2"});
    EXPECT_THAT(heard, ElementsAre("failed"));
}

TEST_F(HttpServiceTest, WhenTheRunEndsEveryRequestHasFailed) {
    RawServer silent("");
    int answers = 0;
    // A request that is made during the end fails as well.
    std::function<void(bool, std::string)> again = [&](bool ok, const std::string&) {
        EXPECT_FALSE(ok);
        // The function refers to itself by reference and has to exist until the run has ended.
        // Only the first failure makes another request, otherwise the end would go on producing
        // new ones.
        if (++answers == 1) HttpService::AsyncGet(silent.Url(), again, 60);
    };
    HttpService::AsyncGet(silent.Url(), again, 60);
    auto before = std::chrono::steady_clock::now();
    // Both requests have a limit of 60 seconds, so finishing in under 30 shows that the end does
    // not wait for them to time out.
    run.End();
    EXPECT_EQ(answers, 2);
    EXPECT_LT(std::chrono::steady_clock::now() - before, std::chrono::seconds(30));
}

TEST_F(HttpServiceTest, ARoutineWaitsForTheAnswer) {
    server.Answer([](const httplib::Request&) { return "pong"; });
    // The address is a parameter by value and is kept in the routine's frame while it waits; a
    // reference could outlast the string.
    auto ask = [](std::string url) -> engine::Routine<std::string> {
        HttpResponse reply = co_await HttpService::AsyncGet(url, 5);
        co_return reply.text + std::to_string(reply.status);
    };
    EXPECT_EQ(engine::RunToEnd(ask(server.Url("/"))), "pong200");
    EXPECT_EQ(engine::RunToEnd(ask(server.Url("/missing"))), "499");
}

TEST_F(HttpServiceTest, AResourceIsLoadedOnceAndAgainAfterAFailure) {
    int downloads = 0;
    server.Answer([&](const httplib::Request&) { return std::to_string(++downloads); });
    // Rejects the first download as if it were damaged, so that a failure to decode is tested as
    // well as a failure to load.
    NetworkResources::Decoder<int> decode = [](const std::string& bytes) {
        return bytes == "1" ? std::nullopt : std::optional(std::stoi(bytes));
    };
    auto load = [&](const std::string& path) {
        auto object = engine::RunToEnd(NetworkResources::Load(server.Url(path), decode));
        return object ? *object : 0;
    };
    // The first download is rejected and nothing is kept, so the second call downloads again and
    // gets 2. The third call is served from memory. The missing path uses up download 3, and after
    // clearing the next one is 4.
    EXPECT_EQ(load("/a"), 0);
    EXPECT_EQ(load("/a"), 2);
    EXPECT_EQ(load("/a"), 2);
    EXPECT_EQ(load("/missing"), 0);
    NetworkResources::Clear();
    EXPECT_EQ(load("/a"), 4);
}

TEST_F(HttpServiceTest, TheLogShowsNoIds) {
    std::string id = "0b0f4a52-7c1d-4c8e-9d3c-5a1f7a7d2f10";
    std::string url =
        Url::WithQuery("http://127.0.0.1:1/tick", {{"accountId", id}, {"version", "1.0.0"}, {"a", "x&y=#"}});
    // The characters & = # would end or split the value and are percent-encoded, while the dots
    // and hyphens stay as they are.
    EXPECT_THAT(url, HasSubstr("accountId=" + id + "&version=1.0.0&a=x%26y%3D%23"));
    std::string response;
    EXPECT_FALSE(HttpService::Get(url, response, 1));
    // The log keeps the first four characters of the id and leaves the version readable. The
    // request has to fail, as the failure is what is logged.
    EXPECT_THAT(run.problems, ElementsAre(HasSubstr("tick?accountId=0b0f...&version=1.0.0&a=")));
}

class TavoHttpServiceTest : public HttpServiceTest {
protected:
    TavoHttpServiceTest() {
        // Reads the member at the time of each request, so a test can change the reply between two
        // requests.
        server.Answer([this](const httplib::Request&) { return reply; });
    }

    template <class T>
    static T Wait(engine::Later<T> later) {
        // Turns a later value into a result by waiting for it in a routine that is run to its end.
        // The value is passed as a parameter because the closure is a temporary.
        return engine::RunToEnd([](engine::Later<T> later) -> engine::Routine<T> { co_return co_await later; }(later));
    }

    Json Sent() { return Json::parse(server.Requests().back().body); }

    std::string reply = R"({"state":3,"message":"no","more":[1]})";
};

TEST_F(TavoHttpServiceTest, SignsTheTextThatItSends) {
    Json answer = Wait(TavoHttpService::AsyncRequest(server.Url("/"), {{"b", 1}, {"a", "ü"}}));
    EXPECT_EQ(answer["more"][0], 1);
    EXPECT_EQ(TavoHttpService::State(answer), 3);
    // The keys keep the order in which they were given, b before a, and the package name is added
    // at the end. The parameters travel as one string inside the outer JSON.
    EXPECT_EQ(Sent()["json"], R"({"b":1,"a":"ü","package_name":"game.kickvale.desktop"})");
    // The signature covers exactly the characters that are sent, followed by the key. Writing the
    // JSON anew with another order or spacing would make it differ.
    EXPECT_EQ(Sent()["sign"], CodecUtils::Hex(CodecUtils::Md5(Sent()["json"].get<std::string>().append(Keys::Sign))));

    // A package name given by the caller is neither replaced nor added a second time.
    Wait(TavoHttpService::AsyncRequest(server.Url("/"), {{"package_name", "mine"}}));
    EXPECT_EQ(Sent()["json"], R"({"package_name":"mine"})");

    Environment::SetValue("channel_id", "google_play");
    // The versus form adds values of its own and overrides the caller's country, but passes on a
    // field such as the club unchanged.
    Wait(TavoHttpService::SyncRequestVersus(server.Url("/"), {{"country", "Atlantis"}, {"club", 7}}));
    Json request = Json::parse(Sent()["json"].get<std::string>());
    EXPECT_NE(request["country"], "Atlantis");
    EXPECT_EQ(request["device_id"], "");
    EXPECT_EQ(request["club"], 7);

    // Here the caller's text is sent untouched, as the space between the braces shows, and the
    // outer names begin with capitals.
    Wait(TavoHttpService::SyncRequest(server.Url("/"), "{ }"));
    EXPECT_EQ(Sent()["Data"], "{ }");
    EXPECT_EQ(Sent()["Sign"], TavoHttpService::Sign("{ }"));
}

TEST_F(TavoHttpServiceTest, EveryFailureIsAnObjectWithTheUnknownState) {
    // One reply is nested too deeply and the other has too many fields. Both are well-formed JSON,
    // so they have to be refused for their size or shape and not for a syntax error.
    std::string deep = std::string(100'000, '[') + std::string(100'000, ']'), wide;
    for (int i = 0; i < 300'000; ++i) wide += fmt::format("\"{}\":0,", i);
    for (const std::string& broken :
         {std::string(), "{"s, "[]"s, "7"s, "\"text\""s, R"({"state":0,"data":)" + deep + "}",
          R"({"state":0,"data":{)" + wide + R"("":0}})"}) {
        reply = broken;
        Json answer = Wait(TavoHttpService::AsyncRequest(server.Url("/"), {}));
        // Cuts the reply in the failure message, which would otherwise run to megabytes.
        EXPECT_EQ(answer["state"], -1) << broken.substr(0, 99);
        EXPECT_NE(TavoHttpService::Message(answer), "") << broken.substr(0, 99);
    }
    reply = "[]";
    // The same reply that gives an error object in the asynchronous form gives null here. The two
    // forms also differ in the spelling of their fields and in their message for a failed request.
    EXPECT_TRUE(Wait(TavoHttpService::SyncRequest(server.Url("/"), "{}")).is_null());

    std::string closed = "http://127.0.0.1:1/";
    EXPECT_EQ(Wait(TavoHttpService::AsyncRequest(closed, {})).dump(), R"({"state":-1,"message":"Request Failed!"})");
    EXPECT_EQ(Wait(TavoHttpService::SyncRequest(closed, "{}")).dump(), R"({"State":-1,"Message":"Result Is False"})");
    // A state that is not a number reads as the unknown state instead of throwing.
    EXPECT_EQ(TavoHttpService::State({{"state", "many"}}), -1);
}

TEST_F(HttpServiceTest, TypedAddressesLeadOnlyTheVersusModeToAnotherService) {
    ServiceChoice::SetOwnService("http://127.0.0.1:5");
    // The array is zeroed and its last byte withheld from the call, so the name is terminated even
    // if it was cut.
    char machine[256] = {};
    ::gethostname(machine, sizeof machine - 1);
    // Addresses are compared in lower case, as with Ada-PC below. The unsigned char matters
    // because tolower is undefined for negative values.
    std::transform(machine, std::end(machine), machine, [](unsigned char letter) { return std::tolower(letter); });
    struct {
        const char *said, *meant;
        std::string shared; // what friends have to type to reach the same service
    } addresses[] = {{"Ada-PC", "http://ada-pc:8127", "ada-pc"},
                     {"192.168.0.7:9000", "http://192.168.0.7:9000", "192.168.0.7:9000"},
                     {"http://ada-pc:8127/", "http://ada-pc:8127", "ada-pc"},
                     {"http://ada-pc", "http://ada-pc", "http://ada-pc"},
                     {"127.0.0.1", "http://127.0.0.1:8127", machine},
                     {"localhost:9000", "http://localhost:9000", machine + ":9000"s},
                     {"[::1]", "http://[::1]:8127", machine},
                     {"https://play.example.org", "https://play.example.org", "https://play.example.org"},
                     {"https://ada-pc/versus", "https://ada-pc/versus", "https://ada-pc/versus"},
                     {"https://play.example.org:443/kickvale//", "https://play.example.org/kickvale",
                      "https://play.example.org/kickvale"}};
    for (const auto& [said, meant, shared] : addresses) {
        EXPECT_TRUE(ServiceChoice::JoinService(said));
        ServiceChoice::RememberService();
        EXPECT_EQ(ServiceChoice::SharedService(), shared);
        // Only paths of the versus mode and its rankings follow the joined service. The global
        // ranking and the diamonds further down stay with the player's own service.
        for (const char* path : {"/versus/User/get", "/football/rank/versus_mvp/Sync"})
            EXPECT_EQ(ServiceChoice::ServiceOf(ServiceChoice::Backend(path)), meant);
        EXPECT_EQ(ServiceChoice::Backend("/versus/User/get"), meant + std::string("/versus/User/get"));
        EXPECT_EQ(ServiceChoice::Backend("/football/rank/versus_cs/Get"),
                  meant + std::string("/football/rank/versus_cs/Get"));
        EXPECT_EQ(ServiceChoice::Backend("/football/rank/global/Get"), "http://127.0.0.1:5/football/rank/global/Get");
        EXPECT_EQ(ServiceChoice::Backend("/diamond/get"), "http://127.0.0.1:5/diamond/get");
        EXPECT_FALSE(ServiceChoice::HasOtherHost());
    }
    // A space, a scheme other than HTTP, no host, two colons, a port alone and a scheme without
    // its colon. A refused entry leaves the service joined before in place.
    for (const char* nonsense : {"ada pc", "file:///etc/passwd", "http://", "a:b:c", ":8127", "http//ada-pc"})
        EXPECT_FALSE(ServiceChoice::JoinService(nonsense)) << nonsense;
    EXPECT_EQ(ServiceChoice::JoinedService(), "https://play.example.org/kickvale");
    EXPECT_EQ(ServiceChoice::KnownServices().size(), 9u) << "two of the ten addresses lead to the same service";
    // The direction matters: moving from http on the usual port to plain https on the same host is
    // accepted, the way back is not. The loopback address and the machine's name count as one
    // host, but only with equal ports.
    struct {
        std::string former, present;
        bool areOne;
    } pairs[] = {{"http://ada-pc:8127", "https://ada-pc", true},
                 {"http://ada-pc:8127", "https://ada-pc:8443", false}, // perhaps somebody else's
                 {"http://ada-pc:8127", "https://ada-pc/~eve", false},
                 {"https://ada-pc", "http://ada-pc:8127", false}, // anybody on the way could answer there
                 {"http://ada-pc:8127", "http://ada-pc:9000", false},
                 {"http://127.0.0.1:8127", "http://127.0.0.1:9000", false},
                 {"http://127.0.0.1:8127", "http://"s + machine + ":8127", true},
                 {"http://127.0.0.1:8127", "http://"s + machine + ":9000", false},
                 {"http://127.0.0.1:8127", "http://not-"s + machine + ":8127", false}};
    for (const auto& [former, present, areOne] : pairs)
        EXPECT_EQ(ServiceChoice::IsSameService(former, present), areOne) << former << " " << present;

    // From a mistyped address the player gets home, and from there to the last service that he has entered.
    EXPECT_TRUE(ServiceChoice::JoinService("typo"));
    EXPECT_EQ(ServiceChoice::NextService(), "");
    // Switches between home and the last remembered service: the first call leaves the typo for
    // home, the second goes to the remembered address.
    ServiceChoice::ChangeService();
    EXPECT_EQ(ServiceChoice::Backend("/versus/User/get"), "http://127.0.0.1:5/versus/User/get");
    EXPECT_EQ(ServiceChoice::NextService(), "https://play.example.org/kickvale");
    ServiceChoice::ChangeService();
    EXPECT_EQ(ServiceChoice::JoinedService(), "https://play.example.org/kickvale");
    ServiceChoice::ForgetServices();
    // Leads home from the joined service. With nothing remembered there is no other place to go,
    // so no further change is offered.
    ServiceChoice::ChangeService();
    EXPECT_FALSE(ServiceChoice::CanChangeService());
    EXPECT_EQ(ServiceChoice::ServiceOf(ServiceChoice::Backend("/versus/User/get")), "")
        << "the game's own service has another address in every run";
    // The choice is static and would otherwise carry over into later tests.
    ServiceChoice::SetOwnService("");
}

} // namespace

/*
 * Gives each test a service of its own in a fresh folder and sends requests to it through the
 * game's network code. The members are built first, the settings before the service that reads
 * them; the constructor then points the game to the service's address and the destructor takes
 * that back. A test that replaces the service has to set the new address itself.
 */
#pragma once

#include "backend/Envelope.h"
#include "backend/Service.h"
#include "engine/Files.h"
#include "engine/Frame.h"
#include "framework/net/HttpService.h"
#include "framework/net/ServiceChoice.h"
#include "framework/net/TavoHttpService.h"
#include "framework/net/Url.h"
#include "tests/persistence/SaveTest.h"

#include <thread>

using backend::Json;
using Tavo::ServiceChoice;
using Tavo::TavoHttpService;
using Tavo::Url;

// A test with a service, which is asked through the game's own code.
class ServiceTest : public SaveTest {
protected:
    ServiceTest() { ServiceChoice::SetOwnService(service->Address()); }
    ~ServiceTest() override { ServiceChoice::SetOwnService(""); }

    static std::string Get(const std::string& address) {
        std::string text;
        Tavo::HttpService::Get(ServiceChoice::Backend(address), text, 5);
        return text;
    }
    // Goes through the game's asynchronous requests, AskAccounts() through the others, which take
    // the body as text. Both hand the result to Wait().
    static Json Ask(const std::string& path, const Json& request) {
        return Wait(TavoHttpService::AsyncRequest(ServiceChoice::Backend(path), request));
    }
    static Json AskAccounts(const std::string& path, const Json& request) {
        return Wait(TavoHttpService::SyncRequest(ServiceChoice::Backend(path), request.dump()));
    }

    // Signs the request and checks the signature of the answer. Returns an empty object when there is none.
    static Json AskWallet(const std::string& operation, const Json& request,
                          const std::string& host = ServiceChoice::Backend("")) {
        std::string text = request.dump(), answer;
        // The request travels as a string inside the body, so exactly the signed bytes arrive. The
        // answer is built the same way and is checked before it is parsed.
        Json body = {{"sign", TavoHttpService::Sign(text)}, {"json", text}};
        if (!Tavo::HttpService::Post(host + "/diamond/" + operation, body.dump(), answer, 5)) return Json::object();
        Json signedAnswer = Json::parse(answer);
        std::string inside = signedAnswer.at("json");
        EXPECT_EQ(signedAnswer.at("sign"), TavoHttpService::Sign(inside));
        return Json::parse(inside);
    }

    static constexpr const char* Account = "0f8fad5b-d9cb-469f-a165-70867728950e";
    static constexpr const char* Other = "7c9e6679-7425-40de-944b-e07fc1f90ae7";

    // Waits in real time: a clock that a test has set by hand stands still meanwhile.
    static Json Wait(engine::Later<Json> answer) {
        std::optional<Json> reply;
        engine::RoutineSet waiting;
        // The lambda is gone after this statement while its routine goes on, so it captures
        // nothing and gets all it needs as parameters. The reply is declared before the set of
        // routines and therefore outlives it.
        waiting.Start([](engine::Later<Json> answer, std::optional<Json>& reply) -> engine::Routine<> {
            reply = co_await answer;
        }(answer, reply));
        // Gives up after 20,000 steps, at least 20 seconds. value() then throws, which fails the
        // test.
        for (int tries = 20'000; !reply && tries > 0; --tries) {
            engine::Step(0);
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return reply.value();
    }

    backend::ServiceOptions WithFullWallets() const {
        engine::Resources::SetDirectory({}); // a service needs the shipped tables
        backend::ServiceOptions made{run.directory / "service"};
        std::filesystem::create_directories(made.folder);
        engine::WriteFile(made.folder / "settings.json", R"({"new_wallet": 300, "every_day": 100})");
        return made;
    }
    // Has to stay before the service, since members are built in the order of their declaration.
    const backend::ServiceOptions options = WithFullWallets();
    std::unique_ptr<backend::Service> service = std::make_unique<backend::Service>(options);
};

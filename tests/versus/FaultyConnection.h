#pragma once

#include "tests/Servers.h"

#include <map>

// Passes requests from devices to their service, and can cause errors on the way.
class FaultyConnection {
public:
    explicit FaultyConnection(std::string service) : _service(std::move(service)) {
        _server.Answer([this](const httplib::Request& request) { return Pass(request); });
    }

    std::string Address() const { return _server.Url(""); }
    void SetService(std::string service) { _service = std::move(service); } // only while no request is under way

    enum class Fault {
        None,
        LosesAnswer,  // the service handles the request, but the answer is lost
        LosesRequest, // it never arrives
        HoldsRequest, // the request arrives only with the next one to the same address
        ArrivesLate,  // the same, but after the next one
        KnowsNobody,  // the service says that it knows none of the clubs
    };
    std::function<void(const std::string& path)> onRequest = [](const auto&) {}; // set it while no request is under way
    void CauseFault(const std::string& path, Fault fault) {
        std::lock_guard guard(_lock);
        _faults[path] = fault;
    }

private:
    std::string Pass(const httplib::Request& request) {
        onRequest(request.path);
        auto [fault, held] = Take(request);
        if (IsHeld(fault) || fault == Fault::LosesRequest) return "HTTP 500";
        if (fault == Fault::KnowsNobody) return R"({"state": 0, "message": "{\"count\": 0}"})";
        if (held.fault == Fault::HoldsRequest) PassOn(held.request, _service);
        std::string answer = PassOn(request, _service);
        if (held.fault == Fault::ArrivesLate) PassOn(held.request, _service);
        return fault == Fault::LosesAnswer ? "HTTP 500" : answer;
    }

    struct Held {
        Fault fault = Fault::None;
        httplib::Request request;
    };
    static bool IsHeld(Fault fault) { return fault == Fault::HoldsRequest || fault == Fault::ArrivesLate; }

    // Which fault this request has, and the request that was held back before it.
    std::pair<Fault, Held> Take(const httplib::Request& request) {
        std::lock_guard guard(_lock);
        Fault fault = std::exchange(_faults[request.path], Fault::None);
        Held held = std::exchange(_held[request.path], {});
        if (IsHeld(fault)) _held[request.path] = {fault, request};
        return {fault, held};
    }

    std::string _service;
    std::mutex _lock;
    std::map<std::string, Fault> _faults;
    std::map<std::string, Held> _held;
    WebServer _server;
};

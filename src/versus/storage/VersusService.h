#pragma once

#include "engine/Routine.h"
#include "framework/Ports.h"

#include <string>

#include <nlohmann/json.hpp>

namespace Kickvale {

// Sends requests to the service that keeps the clubs and leagues of all players.
class VersusService {
public:
    using Json = nlohmann::ordered_json;

    struct Answer {
        int state = -1; // VersusErrorCode; -1 when there was no answer that could be read
        Json data = Json::object();

        bool IsDone() const { return state == 0; }
    };

    // Also ends the mode when the service no longer has the club, or another device plays it.
    static engine::Routine<Answer> Ask(std::string path, Json request = Json::object());

    // The service's time; 0 when it does not answer, or tells none that can be true.
    static engine::Routine<int64_t> AskTime();
    static bool IsTime(int64_t time) { return time > 1'000'000'000 && time < 4'000'000'000; } // in seconds
    static engine::Routine<> WaitForAnswer();                                                 // asks every few seconds

    // Whether it answered when it was last asked, or somebody answers in its place. "VersusServiceChange" tells of each
    // change.
    static bool IsAnswering() { return _isAnswering || FakeService::Find(); }
    static bool HasFailed(); // it is the game's own, and does not start

    // Answers in place of the service, for screens and tests that run alone.
    class FakeService : public Tavo::Port<FakeService> {
    public:
        virtual Answer Ask(const std::string& path, const Json& request) = 0;

    protected:
        ~FakeService() = default;
    };

private:
    static void SetAnswering(bool isAnswering);

    static inline bool _isAnswering = true;
};

} // namespace Kickvale

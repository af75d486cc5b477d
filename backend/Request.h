#pragma once

#include "backend/Envelope.h"
#include "backend/World.h"

#include <limits>
#include <string>
#include <string_view>

namespace backend {

// Thrown when a request is refused. The answer has this state, and nothing has changed.
struct BadInput : std::runtime_error {
    explicit BadInput(const std::string& why, int state = State::BadInput) : std::runtime_error(why), state(state) {}
    int state;
};

// One request. What it says is checked as it is read: every value has a kind and bounds.
class Request {
public:
    static constexpr size_t LongestText = 100;

    bool Has(std::string_view name) const { return members.contains(name); }

    // Texts hold no control characters.
    std::string Text(std::string_view name, size_t longest = LongestText) const;
    int64_t Number(std::string_view name, int64_t least = std::numeric_limits<int32_t>::min(),
                   int64_t most = std::numeric_limits<int32_t>::max()) const;

    // Letters, digits, "-" and "_"; `shortest` of them at least.
    std::string Id(std::string_view name, size_t shortest = 1) const;

    // An account's id is its owner's only proof, so it must be too long to guess.
    std::string Account(std::string_view name) const { return Id(name, 32); }

    // The same holds for a device and its club.
    std::string Device() const { return Id("device_id", 32); }

    // Bytes of any kind, as Base64 text.
    std::string Blob(std::string_view name, size_t longest = std::string::npos) const;

    // Runs `work` in one transaction, and counts the bytes that it adds: there is a limit for each club, address and day.
    template <class Work>
    auto Change(Store& store, Work&& work) const {
        return store.InTransaction([&] {
            int64_t before = store.Size();
            auto result = work();
            world.shares.Add(address, ClubInNeed(store), store.Size() - before, store.IsNearlyFull());
            return result;
        });
    }

    World& world;
    Json members;            // of the request, or of the address' query
    const std::string& body; // when there is no envelope
    std::string type;        // what stood in the address in the place of "*"
    std::string address;     // of the client

private:
    const Json* Find(std::string_view name) const;
    int64_t ClubInNeed(Store& store) const;
};

} // namespace backend

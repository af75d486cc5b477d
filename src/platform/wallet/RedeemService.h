#pragma once

#include "engine/RoutineSet.h"
#include "framework/Singleton.h"

#include <functional>
#include <string>

namespace Kickvale {

// Redeems codes that are worth diamonds. The service adds them to the account; then the new balance is fetched.
class RedeemService : public Tavo::Singleton<RedeemService> {
public:
    struct Status {
        static constexpr int NoAnswer = -1, Redeemed = 0, Invalid = 100, Used = 122;
    };

    // One code at a time: returns false and does nothing while another one is on its way.
    bool Redeem(std::string redeem, std::function<void(int status)> callback);

private:
    static engine::Routine<> Send(std::string redeem, std::function<void(int status)> callback);

    engine::RoutineId _request = 0;
    engine::RoutineSet _requests;
};

} // namespace Kickvale

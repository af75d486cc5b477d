#pragma once

#include "engine/core/RoutineSet.h"
#include "framework/Singleton.h"

#include <functional>
#include <string>

namespace Kickvale {

// Takes codes that are worth diamonds. The backend adds them to the account, and the
// balance follows.
class RedeemService : public Tavo::Singleton<RedeemService> {
public:
    struct Status {
        static constexpr int NoAnswer = -1, Redeemed = 0, Invalid = 100, Used = 122;
    };

    // One at a time: false, and nothing happens, while another is on its way.
    bool Redeem(std::string redeem, std::function<void(int status)> callback);

private:
    static engine::Routine<> Send(std::string redeem, std::function<void(int status)> callback);

    engine::RoutineId _request = 0;
    engine::RoutineSet _requests;
};

} // namespace Kickvale

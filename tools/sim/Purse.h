#pragma once

#include "data/common/PlatformPorts.h"

namespace Kickvale::sim {

// The diamonds of a player who plays a little more than a year of the career every evening, for a fortnight.
class Purse : public WalletPort {
public:
    void Buy(IAPOperation, int cost, std::function<void()> success, std::function<void()> failed) override {
        bool canPay = Count() >= cost;
        if (canPay) Spend(cost);
        if (const auto& then = canPay ? success : failed) then();
    }
    int Count() const;

private:
    void Spend(int cost);

    int _spent = 0;
};

} // namespace Kickvale::sim

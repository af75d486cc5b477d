#pragma once

#include "data/common/PlatformPorts.h"

#include <utility>

namespace Kickvale {

// Has diamonds for everything. A purchase waits until the test calls Deliver, as it otherwise waits for the service.
class FullWallet : public WalletPort {
public:
    int spent = 0; // without what was given back

    void Deliver() { std::exchange(_deliver, {})(); } // the last purchase

    void Buy(IAPOperation, int cost, std::function<void()> success, std::function<void()>) override {
        spent += cost;
        _deliver = std::move(success);
    }
    void GiveBack(IAPOperation, int cost) override { spent -= cost; }

private:
    std::function<void()> _deliver;
};

} // namespace Kickvale

#pragma once

#include "data/common/PlatformPorts.h"
#include "engine/Routine.h"
#include "framework/Singleton.h"

#include <string>
#include <vector>

namespace Kickvale {

// Keeps the player's diamonds. DiamondServiceManager passes all calls on to the service that was made last.
class DiamondService : public Tavo::Port<DiamondService> {
public:
    int Diamond() const { return _diamond; }
    bool IsKnown() const { return _isKnown; }
    void SetDiamond(int diamond); // raises DiamondServiceManager::DiamondChanged if it was unknown or another one
    void ResetLocalDiamond();     // raises nothing

    // Each returns a DiamondServiceManager::Error. A purchase for a versus club names it.
    virtual engine::Routine<int> Get() = 0;
    virtual engine::Routine<int> Cost(std::string operateId, int cost, int reason, int clubId) = 0;
    virtual engine::Routine<int> Add(int scene, std::string operationId, int count) = 0;
    virtual engine::Routine<int> Sync(int count) = 0;

    virtual engine::Routine<std::vector<WalletPort::Purchase>> FindUndelivered(int /*clubId*/) {
        co_return std::vector<WalletPort::Purchase>();
    }
    virtual engine::Routine<int> SetDelivered(std::string /*operateId*/) { co_return 0; }

protected:
    ~DiamondService() = default;

private:
    int _diamond = 0;
    bool _isKnown = false; // whether the service has told the balance
};

// A wallet in memory, for a game without the platform's services.
class DiamondServiceDefault final : public DiamondService, public Tavo::Singleton<DiamondServiceDefault> {
public:
    engine::Routine<int> Get() override { co_return 0; }
    engine::Routine<int> Cost(std::string operateId, int cost, int reason, int clubId) override;
    engine::Routine<int> Add(int scene, std::string operationId, int count) override;
    engine::Routine<int> Sync(int count) override;
};

} // namespace Kickvale

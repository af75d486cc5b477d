/*
 * Declares the wallet operations as routines that end when the service has answered. Ids are
 * passed by value, since a routine outlives the call and a reference could dangle while it waits.
 */
#pragma once

#include "platform/wallet/DiamondService.h"

namespace Kickvale {

// The wallet at the backend.
class DiamondServiceServer final : public DiamondService, public Tavo::Singleton<DiamondServiceServer> {
public:
    engine::Routine<int> Get() override;
    engine::Routine<int> Cost(std::string operateId, int cost, int reason, int clubId) override;
    engine::Routine<int> Add(int scene, std::string operationId, int count) override;
    engine::Routine<int> Sync(int count) override;

    engine::Routine<std::vector<WalletPort::Purchase>> FindUndelivered(int clubId) override;
    engine::Routine<int> SetDelivered(std::string operateId) override;
};

} // namespace Kickvale

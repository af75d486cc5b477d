#pragma once

#include "engine/Routine.h"

namespace Kickvale {

enum class IAPOperation : int;

// Purchases for diamonds. When another device takes the club over before the service has this one's record, the record
// does not count any more, but the diamonds are gone. So the wallet keeps each purchase until the service has a record
// with it, and the next device with this wallet that enters the club delivers it. At a joined service each computer has a
// wallet of its own, so only the buyer's delivers it. The player's record lists the latest purchases in it, so that none
// counts twice.
class VersusPurchases {
public:
    // Gives the player what he has paid for, and saves his record. To be called from the purchase's `success`.
    static void Deliver(IAPOperation operation, int diamonds);

    // Delivers what was paid for from this device's wallet and has not arrived. To be started when the mode is entered.
    static engine::Routine<> DeliverMissing();
};

} // namespace Kickvale

#pragma once

#include "versus/storage/VersusUploadSave.h"

namespace Kickvale {

// Purchases for diamonds. When another device takes the club over before the service has heard of one, this device's
// records do not count any more, but the diamonds are gone. So the purchase is kept until the service confirms the
// player's record, and given to him again when he plays on this device next time. The record lists the latest purchases
// in it, so that none counts twice.
class VersusPurchases {
public:
    static void Add(VersusPurchase purchase); // also saves the player's record
    static void GiveLostAgain();              // called when the mode is entered
};

} // namespace Kickvale

#pragma once

#include "ui/modes/PlayMode.h"

namespace Kickvale {

// What the shortlist and the award of a yearly honour share. `configId` is a row of `WorldHonorConfigTable`.
struct WorldHonours {
    static int HonorOf(int configId); // HonorId; 0 without a row
    static int YearOf(int configId);
    static HonorText TextOf(int configId);
    static std::string FaceOf(int candidate); // a footballer in the colours of his club, or a coach
    static void PlayFanfare(int configId, bool isAward);

    static int Sample(int honorId); // the first row of this honour
};

} // namespace Kickvale

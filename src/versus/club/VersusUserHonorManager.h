#pragma once

#include <vector>

namespace Kickvale {

// Tells the player of honours that his club has just won: a red point on the home screen, and a screen for each.
class VersusUserHonorManager {
public:
    bool RedPointNotice = false;
    void ChangeRedPointNotice(bool flag);

    void AddHonor(int honorId) { AddHonorList({honorId}); }
    void AddHonorList(const std::vector<int>& honorIds);
};

} // namespace Kickvale

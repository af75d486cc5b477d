#pragma once

#include <optional>
#include <string>

namespace Kickvale {

// An honour as its table has it, in whichever career is played.
struct HonorText {
    std::string name, desc;
    std::string icon, titleIcon; // pictures by their path
};

// Nothing when there is no such honour.
std::optional<HonorText> FindHonor(int id);

} // namespace Kickvale

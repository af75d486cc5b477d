#pragma once

#include <array>
#include <vector>

namespace Tavo {

// Notes the frame rate over stretches of time: the lowest, the average and the highest of each.
class StFPS {
public:
    using Rates = std::array<int, 3>;

    // Once a frame. The rates of the last whole stretch; all 0 before the first has passed.
    static Rates Counter(float timeUpdate);

    // Writes all stretches into a new file "fpslog/log_<date>.csv" in the current directory.
    static void LogWrite();

private:
    static inline std::vector<float> fpsBuffer;
    static inline float timeCounter = 0;
    static inline Rates fps{};
    static inline std::vector<Rates> logWrite;
};

} // namespace Tavo

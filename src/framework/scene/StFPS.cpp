/*
 * Collects the rate of each frame, condenses a stretch of them into three numbers, and writes the
 * finished stretches out as CSV.
 */
#include "framework/scene/StFPS.h"

#include "engine/Clock.h"
#include "engine/Files.h"
#include "engine/Number.h"
#include "framework/StringUtils.h"
#include "framework/TimeUtils.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <numeric>

namespace Tavo {

StFPS::Rates StFPS::Counter(float timeUpdate) {
    float deltaTime = engine::Clock::DeltaTime();
    // At 0.4 seconds a frame and a limit of 1, three frames bring the counter to 1.2; the fourth
    // closes the stretch and gives the next its first rate. An empty buffer has no lowest rate to
    // read, so it is filled first.
    if (timeCounter <= timeUpdate || fpsBuffer.empty()) {
        timeCounter += deltaTime;
        fpsBuffer.push_back(1 / deltaTime);
        return fps;
    }
    auto [lowest, highest] = std::minmax_element(fpsBuffer.begin(), fpsBuffer.end());
    float sum = std::accumulate(fpsBuffer.begin(), fpsBuffer.end(), 0.0f);
    auto round = [](float rate) { return engine::ToInt(std::nearbyint(rate)); };
    fps = {round(*lowest), round(sum / static_cast<float>(fpsBuffer.size())), round(*highest)};
    logWrite.push_back(fps);
    fpsBuffer = {1 / deltaTime};
    timeCounter = 0;
    return fps;
}

void StFPS::LogWrite() {
    std::string lines = "MIN;AVG;MAX\n";
    // The list is not emptied, so a later file repeats these stretches. The unfinished one is left
    // out.
    for (const Rates& rates : logWrite) lines += StringUtils::CollectionToString(rates, ";") + "\n";
    std::string name = "log" + TimeUtils::ToTimeStr(TimeUtils::Now(), "_yyyy.MM.dd_HH.mm.ss") + ".csv";
    engine::WriteFile(std::filesystem::current_path() / "fpslog" / name, lines);
}

} // namespace Tavo

#pragma once

#include "career/honours/HonorChecker.h"
#include "framework/Singleton.h"

#include <memory>
#include <vector>

namespace Kickvale {

// Hands out the yearly honours of the world while a career is played: one checker for each that is still to come.
class WorldHonorManager : public Tavo::Singleton<WorldHonorManager> {
public:
    // When a career is entered, its clock set, and when it is left.
    void LoadConfig() { Load(PlayerCareer); }
    void LoadConfig_coach() { Load(CoachCareer); }
    void Logout() { _list.clear(); }

    // After every move of the clock.
    void CheckAllHonor(int64_t beforeTime, int64_t nowTime);
    void CheckAllCoachHonor(int64_t beforeTime, int64_t nowTime) { CheckAllHonor(beforeTime, nowTime); }

    // Null for an honour that nobody watches.
    static std::unique_ptr<HonorCheckerBase> CreateChecker(const WorldHonorConfig& config);

    // The coach's career hands in how its own honour is checked.
    static inline std::unique_ptr<HonorCheckerBase> (*CreateCoachChecker)(const WorldHonorConfig& config) = nullptr;

private:
    enum Career { PlayerCareer = 1, CoachCareer = 2 };
    void Load(Career type);

    std::vector<std::unique_ptr<HonorCheckerBase>> _list;
};

} // namespace Kickvale

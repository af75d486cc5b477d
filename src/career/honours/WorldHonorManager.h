#pragma once

#include "career/honours/HonorChecker.h"
#include "framework/Singleton.h"

#include <memory>
#include <span>
#include <vector>

namespace Kickvale {

// Which checker decides an honour of the table. Each career has its own rules.
struct HonorRule {
    int honorId;
    std::unique_ptr<HonorCheckerBase> (*create)(const WorldHonorConfig& config);

    template <class Checker>
    static std::unique_ptr<HonorCheckerBase> Make(const WorldHonorConfig& config) {
        return std::make_unique<Checker>(config);
    }
};

// Hands out the yearly honours of the world while a career is played: one checker for each that is still to come.
class WorldHonorManager : public Tavo::Singleton<WorldHonorManager> {
public:
    // LoadConfig is called when a career is entered and its clock is set, Logout when it is left.
    void LoadConfig(std::span<const HonorRule> rules);
    void Logout() { _list.clear(); }

    // After every move of the clock.
    void CheckAllHonor(int64_t beforeTime, int64_t nowTime);

private:
    std::vector<std::unique_ptr<HonorCheckerBase>> _list;
};

} // namespace Kickvale

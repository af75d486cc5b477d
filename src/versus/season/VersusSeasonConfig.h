#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include <nlohmann/json_fwd.hpp>

namespace Kickvale {

// A league as the service has formed it.
struct VersusSeasonConfig {
    int SeasonId = 0, LeagueId = 0, GroupId = 0;
    int LeagueGrade = 0;      // 1 is D, 2 C, 3 B, 4 A, from 5 on S1, S2 ...
    std::string GroupClubIds; // in the order of their slots, separated by "|"
    int64_t CreateTime = 0;   // the rounds begin after it

    // Reads it from the service's answer; empty when the club is in no league. Throws when the league is damaged.
    static std::optional<VersusSeasonConfig> Read(const nlohmann::ordered_json& answer);

    std::vector<int> GetClubIds() const;

    // The others in it: the clubs that people own, as the service expects them ("101,205"), and those of the computer.
    struct OtherClubs {
        std::string clubIds;
        std::vector<int> npcClubIds;
    };
    OtherClubs GetOtherLeagueClubIdsExceptMySelf(int myClubId) const;
};

} // namespace Kickvale

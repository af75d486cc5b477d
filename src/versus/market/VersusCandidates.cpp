/*
 * Builds a pool of footballers with random ages and draws offers from it without repeats. Those
 * too strong for the player's season count are left out; the others enter the strength groups that
 * fit and a list of all. Draw tries a randomly chosen group on each attempt, and falls back to the
 * whole list when these attempts were not enough.
 */
#include "versus/market/VersusCandidates.h"

#include "data/constants/VersusConst.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/Random.h"
#include "versus/user/VersusUser.h"

#include <limits>

namespace Kickvale {

using engine::Random;

namespace {

constexpr int YoungestAge = VersusConst::INIT_PLAYER_AGE, OldestAge = 35;
constexpr int LastAttempts = 100; // draws among all candidates, when the groups have too few

int GetMaxMarketPlayerScore(const VersusDraw& draw) {
    auto seasons = static_cast<size_t>(VersusUser::Instance().UserSaveData.GetUserSeasonCount());
    // Past the end of the table there is no limit, so a season count of 5 or more admits every
    // strength.
    return seasons < draw.mostScore.size() ? draw.mostScore[seasons] : std::numeric_limits<int>::max();
}

} // namespace

// Only a reference to draw is kept, so it must outlive this object: DrawGroup reads it later.
VersusCandidates::VersusCandidates(const VersusDraw& draw) : _draw(draw) {
    const VersusClubBase* club = VersusUser::Instance().MyClubBase;
    int mostScore = GetMaxMarketPlayerScore(draw);
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>()) {
        bool isKnown = club && (club->defaultPlayerDict.contains(row.id) || club->RetiredPlayerDict.contains(row.id));
        if (row.tableIndex != 0 || isKnown) continue;
        int age = Random::Range(YoungestAge, OldestAge + 1), score = VersusMarketPlayer::GetScore(row, age);
        if (score > mostScore) continue;
        for (size_t i = 0; i < _groups.size(); ++i)
            if (score >= draw.bands[i].least && score <= draw.bands[i].most) _groups[i].push_back({row.id, age});
        _all.push_back({row.id, age});
    }
}

std::vector<VersusMarketPlayer> VersusCandidates::Draw(int count, int attempts, std::set<int>& taken, int64_t endTime) {
    std::vector<VersusMarketPlayer> players;
    // Attempts on an empty group or a taken footballer count too. This bounds the loop, and the
    // result may be shorter than count.
    for (int attempt = 0; attempt < attempts + LastAttempts && std::ssize(players) < count; ++attempt) {
        std::vector<Candidate>& group = attempt < attempts ? DrawGroup() : _all;
        if (group.empty()) continue;
        auto drawn = group.begin() + Random::Range(0, static_cast<int>(group.size()));
        // The shared set stops a footballer who is in two lists from coming twice. A refused one
        // leaves this list, so later draws here do not waste attempts on him.
        if (taken.insert(drawn->playerId).second) players.emplace_back(drawn->playerId, drawn->age, endTime);
        else group.erase(drawn);
    }
    return players;
}

std::vector<VersusCandidates::Candidate>& VersusCandidates::DrawGroup() {
    int drawn = Random::Range(0, 100);
    // With low 40 and lowOrMedium 70, draws 0 to 39 take the first group, 40 to 69 the second and
    // 70 to 99 the third.
    return _groups[drawn < _draw.low ? 0 : drawn < _draw.lowOrMedium ? 1 : 2];
}

} // namespace Kickvale

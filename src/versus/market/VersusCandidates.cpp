#include "versus/market/VersusCandidates.h"

#include "data/tables/ConfigManger.h"
#include "data/tables/PlayerConfig.h"
#include "engine/core/Random.h"
#include "versus/market/VersusMarket.h"
#include "versus/user/VersusUser.h"

#include <limits>

namespace Kickvale {

using engine::Random;

namespace {

constexpr int YoungestAge = 16, OldestAge = 35;
constexpr int LastAttempts = 100; // draws among all candidates, when the groups have too few

int GetMaxMarketPlayerScore(const VersusDraw& draw) {
    auto seasons = static_cast<size_t>(VersusUser::Instance().UserSaveData.GetUserSeasonCount());
    return seasons < draw.mostScore.size() ? draw.mostScore[seasons] : std::numeric_limits<int>::max();
}

// The same wherever he is offered, and one year more each season.
int AgeOf(int playerId) {
    constexpr uint32_t Scatter = 2'654'435'761; // neighbours in the table are of different ages
    uint32_t years = (static_cast<uint32_t>(playerId) * Scatter) >> 16;
    years += static_cast<uint32_t>(VersusUser::Instance().UserSaveData.VersusSeasonPlayed);
    return YoungestAge + static_cast<int>(years % (OldestAge + 1 - YoungestAge));
}

std::set<int> WhoPlaysInTheLeague() {
    std::set<int> players;
    if (const VersusSeason* season = VersusUser::Instance().GetCurrentSeason(); season && !season->IsEnd())
        for (const VersusClub* club : season->GetLeagueClubList())
            for (const auto& [id, player] : club->clubPlayersDic) players.insert(id);
    return players;
}

// Footballers who cannot be offered: those of the clubs in the player's league, those who are on offer already, and those
// whom another club has just bought.
std::set<int> WhoIsNotFree() {
    std::set<int> players = WhoPlaysInTheLeague();
    for (const VersusMarketPlayer& player : VersusMarket::Instance().GetTradePlayerList())
        players.insert(player.PlayerId);
    const std::vector<int>& sold = VersusMarket::Instance().GetSoldPlayers();
    players.insert(sold.begin(), sold.end());
    const VersusUserSave& record = VersusUser::Instance().UserSaveData;
    for (const auto& found : {record.ScoutPlayerIds, record.SeniorScoutPlayerIds})
        players.insert(found.begin(), found.end());
    return players;
}

} // namespace

VersusCandidates::VersusCandidates(const VersusDraw& draw) : _draw(draw) {
    const VersusClubBase* club = VersusUser::Instance().MyClubBase;
    int mostScore = GetMaxMarketPlayerScore(draw);
    std::set<int> busy = WhoIsNotFree();
    for (const PlayerConfig& row : ConfigList<PlayerConfigTable>()) {
        bool isKnown = club && (club->defaultPlayerDict.contains(row.id) || club->RetiredPlayerDict.contains(row.id));
        if (row.tableIndex != 0 || isKnown || busy.contains(row.id)) continue;
        int age = AgeOf(row.id), score = VersusMarketPlayer::GetScore(row, age);
        if (score > mostScore) continue;
        for (size_t i = 0; i < _groups.size(); ++i)
            if (score >= draw.bands[i].least && score <= draw.bands[i].most) _groups[i].push_back({row.id, age});
        _all.push_back({row.id, age});
    }
}

std::vector<VersusMarketPlayer> VersusCandidates::Draw(int count, int attempts, std::set<int>& taken, int64_t endTime) {
    std::vector<VersusMarketPlayer> players;
    for (int attempt = 0; attempt < attempts + LastAttempts && std::ssize(players) < count; ++attempt) {
        std::vector<Candidate>& group = attempt < attempts ? DrawGroup() : _all;
        if (group.empty()) continue;
        auto drawn = group.begin() + Random::Range(0, static_cast<int>(group.size()));
        if (taken.insert(drawn->playerId).second) players.emplace_back(drawn->playerId, drawn->age, endTime);
        else group.erase(drawn);
    }
    return players;
}

std::optional<int> VersusCandidates::AgeNow(const VersusMarketPlayer& offered) {
    int age = AgeOf(offered.PlayerId);
    if (age < offered.Age || WhoPlaysInTheLeague().contains(offered.PlayerId)) return {};
    return age;
}

const VersusClub* VersusCandidates::FindClubOf(int playerId) {
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    if (!season || season->IsEnd()) return nullptr;
    for (const VersusClub* club : season->GetLeagueClubList())
        if (club->ClubId != VersusUser::Instance().ClubId() && club->GetVersusPlayer(playerId)) return club;
    return nullptr;
}

std::vector<VersusCandidates::Candidate>& VersusCandidates::DrawGroup() {
    int drawn = Random::Range(0, 100);
    return _groups[drawn < _draw.low ? 0 : drawn < _draw.lowOrMedium ? 1 : 2];
}

} // namespace Kickvale

#include "versus/match/VersusBattle.h"

#include "data/constants/VersusConst.h"
#include "persistence/records/GameData.h"
#include "versus/club/VersusClub.h"
#include "versus/club/VersusUserPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

// What a match adds to the statistics of the club's season, and whether it also counts in the club's history
// (forLegend) and in the season's tables (forSeason).
struct CountedRow {
    int type;
    bool forLegend, forSeason;
    int (*count)(const VersusBattlePlayer& player);
};
constexpr CountedRow counted[] = {
    {StatisticsType::PlayingCount, true, false, [](const VersusBattlePlayer&) { return 1; }},
    {StatisticsType::Goal, true, true,
     [](const VersusBattlePlayer& player) { return static_cast<int>(player.GetGoalTime.size()); }},
    {StatisticsType::Assists, true, true, [](const VersusBattlePlayer& player) -> int { return player.assists; }},
    {StatisticsType::StealsStls, true, true, [](const VersusBattlePlayer& player) -> int { return player.stealsStls; }},
    {StatisticsType::Block, false, true, [](const VersusBattlePlayer& player) -> int { return player.block; }},
    {StatisticsType::ZeroKeeper, true, true, [](const VersusBattlePlayer& player) -> int { return player.zeroKeeper; }},
    {StatisticsType::YellowCard, false, false, [](const VersusBattlePlayer& player) { return player.yellowCard; }},
    {StatisticsType::RedCard, false, false,
     [](const VersusBattlePlayer& player) -> int { return player.HaveRedCard(); }},
};

// Each man who has played stays in the season's record. A rival who changes his whole side every round would make it too
// long to be saved, so only as many count as a squad can have.
void Count(VersusClub& club, const VersusBattlePlayer& player) {
    const VersusPlayer* man = club.GetVersusPlayer(player.Id);
    bool isFull = club.PlayerNameDic.size() >= VersusConst::MAX_PLAYER_NUMBER;
    if (!man || (isFull && !club.PlayerNameDic.contains(player.Id))) return;
    VersusUserPort& user = VersusUserPort::Current();
    for (const CountedRow& row : counted) {
        int count = row.count(player);
        if (count < 1) continue;
        club.AddPlayerStatistics(row.type, player.Id, man->Name(), count);
        if (row.forSeason)
            user.AddSeasonPlayerStatics(row.type, player.Id, man->Name(), man->Position, club.ClubId, count);
    }
}

void BookSide(const VersusBattleClub& side, VersusClub& club, int goal, int opponentGoal) {
    if (club.ClubId == VersusUserPort::Current().ClubId()) VersusBattle::BookForPlayer(side, club, goal - opponentGoal);
    for (VersusPlayer* man : club.GetVersusPlayers()) {
        auto played = std::ranges::find(side.PlayingList, man->id, &VersusBattlePlayer::Id);
        if (played == side.PlayingList.end()) man->ClearBanState();
        else man->BattleSummary(*played);
    }
    for (const VersusBattlePlayer& player : side.PlayingList) Count(club, player);
    club.UpdateGoalAndScore(goal, opponentGoal);
}

} // namespace

void VersusBattle::BookForPlayer(const VersusBattleClub& hisSide, const VersusClub& hisClub, int goalDifference) {
    VersusUserPort& user = VersusUserPort::Current();
    user.EndBattle(goalDifference, hisSide.BattleAward);
    for (const VersusBattlePlayer& player : hisSide.PlayingList)
        if (const VersusPlayer* man = hisClub.GetVersusPlayer(player.Id))
            for (const CountedRow& row : counted)
                if (row.forLegend) user.AddLegendStatistics(row.type, player.Id, man->Name(), row.count(player));
}

void VersusBattle::FakeBattleSummary(VersusClub& homeClub, VersusClub& awayClub, int homeGoal, int awayGoal) const {
    BookSide(HomeClub, homeClub, homeGoal, awayGoal);
    BookSide(AwayClub, awayClub, awayGoal, homeGoal);
}

} // namespace Kickvale

#pragma once

#include "data/constants/VersusConst.h"
#include "versus/club/VersusProgress.h"
#include "versus/season/VersusSeason.h"

#include <array>
#include <map>

namespace Kickvale {

// What the player has, and his seasons. League ids are kept for the ten latest ones.
struct VersusUserSave {
    int _ClubId = 0;       // at the service
    std::string PrivateId; // of the club on the player's devices: VersusClubFolder
    int GameStatus = VersusUserStatus::IDLE, Reserve1 = 0;
    int CurLeagueId = 0;
    std::vector<int> SeasonIdList;                                       // league ids, oldest first
    OrderedMap<int, int> SeasonIdDic, SeasonScoreDic, SeasonDiffGoalDic; // by league id
    int VersusSeasonPlayed = 0;
    int64_t LastSysTime = 0; // not used any more: each season has its own
    VersusProgress Progress;

    int VersusMoney = VersusConst::INIT_MONEY, VersusCoin = VersusConst::INIT_COIN;
    int CoinUsed = 0, DiamondUsedForCoin = 0;
    std::vector<std::string> Purchases; // ids of the latest ones for diamonds
    int ExchangeCoinNumThisWeek = 0;
    int64_t ExchangeWeekTime = 0;

    int ScoutDayOfYear = 0, ScoutRefreshCount = 5, ScoutVersion = 0;
    std::array<int, 3> ScoutPlayerIds{}, ScoutPlayerAge{}, ScoutPlayerPrice{};
    std::array<int, 3> SeniorScoutPlayerIds{}, SeniorScoutPlayerAge{}, SeniorScoutPlayerPrice{};

    int PrimarySponsorCount = 5, PrimarySponsorDayOfYear = 0;
    int64_t PrimarySponsorLastTime = 0;

    // Seasons, by league id. Not all that are listed are loaded; they are not stored here.
    std::map<int, VersusSeason> SeasonDic;
    int GetUserSeasonCount() const { return static_cast<int>(SeasonIdList.size()); }
    int GetSeasonId(int leagueId) const;
    VersusSeason* GetCurrentSeason() { return GetSeasonByLeagueId(CurLeagueId); }
    VersusSeason* GetSeasonByLeagueId(int leagueId);                            // null: not loaded
    int GetLastLeagueId(int leagueId) const { return Neighbour(leagueId, -1); } // 0 for none
    int GetNextLeagueId(int leagueId) const { return Neighbour(leagueId, 1); }
    // Makes a league the current one. Returns the league that the list drops for it; 0 for none.
    int AddSeason(int leagueId, int seasonId);

    // One more match; grade is the club's.
    void AddTotalRankScoreAndDiffGoal(int leagueId, int grade, int diffGoal);

    // The ranking score over the five latest leagues; the running one counts the rounds it has played.
    int GetTotalRankScore() const;

    void PrintInfo() const; // to the log

    void Describe(auto& record) {
        record(0, _ClubId)(1, GameStatus)(2, Reserve1)(3, VersusMoney)(4, VersusCoin)(5, CurLeagueId)(6, LastSysTime)(
            7, SeasonIdList)(8, ScoutDayOfYear)(9, ScoutRefreshCount)(10, ScoutPlayerIds)(11, ScoutPlayerAge)(
            12, ScoutPlayerPrice)(13, PrimarySponsorCount)(14, PrimarySponsorDayOfYear)(15, PrimarySponsorLastTime)(
            16, SeasonScoreDic)(17, SeasonDiffGoalDic)(18, VersusSeasonPlayed)(19, CoinUsed)(20, DiamondUsedForCoin)(
            21, SeasonIdDic)(22, ScoutVersion)(23, SeniorScoutPlayerIds)(24, SeniorScoutPlayerAge)(
            25, SeniorScoutPlayerPrice)(26, ExchangeCoinNumThisWeek)(27, ExchangeWeekTime)(28, Progress)(29, Purchases)(
            30, PrivateId);
    }

private:
    int Neighbour(int leagueId, int step) const;
};

} // namespace Kickvale

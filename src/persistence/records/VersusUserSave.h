#pragma once

#include "persistence/SaveBase.h"
#include "persistence/records/CareerSaveData.h"

namespace Kickvale {

struct VersusUserStatus {
    static constexpr int IDLE = 0, ENEROLL = 1, GAME = 2, GAMEOVER = 3;
};

// The user of the versus mode. League ids are kept for the ten latest seasons.
struct VersusUserSave {
    int _ClubId = 0, GameStatus = VersusUserStatus::IDLE, Reserve1 = 0;
    int CurLeagueId = 0;
    std::vector<int> SeasonIdList; // league ids, oldest first
    OrderedMap<int, int> SeasonIdDic, SeasonScoreDic, SeasonDiffGoalDic; // by league id
    int VersusSeasonPlayed = 0;
    int64_t LastSysTime = 0; // up to when the squads have recovered

    // The balances stay out of the stored members while the mode runs: two calls move them.
    int VersusMoney = 0, VersusCoin = 0;
    int VersusProtectMoney = 500'000, VersusProtectCoin = 200;
    int CoinUsed = 0, DiamondUsedForCoin = 0;
    int ExchangeCoinNumThisWeek = 0;
    int64_t ExchangeWeekTime = 0;

    int ScoutDayOfYear = 0, ScoutRefreshCount = 5, ScoutVersion = 0;
    std::array<int, 3> ScoutPlayerIds{}, ScoutPlayerAge{}, ScoutPlayerPrice{};
    std::array<int, 3> SeniorScoutPlayerIds{}, SeniorScoutPlayerAge{}, SeniorScoutPlayerPrice{};

    int PrimarySponsorCount = 5, PrimarySponsorDayOfYear = 0;
    int64_t PrimarySponsorLastTime = 0;

    void CopyToProtectMemory();   // after the record was read
    void CopyFromProtectMemory(); // before it is written or sent

    int GetUserSeasonCount() const { return static_cast<int>(SeasonIdList.size()); }
    int GetSeasonId(int leagueId) const;

    // One more match; grade is the league's.
    void AddTotalRankScoreAndDiffGoal(int leagueId, int grade, int diffGoal);

    // The ranking score over the five latest leagues; the running one counts the rounds it has played.
    int GetTotalRankScore(std::optional<int> currentRoundPlayed) const;

    void Describe(auto& record) {
        record(0, _ClubId)(1, GameStatus)(2, Reserve1)(3, VersusMoney)(4, VersusCoin)(5, CurLeagueId)(6, LastSysTime)
            (7, SeasonIdList)(8, ScoutDayOfYear)(9, ScoutRefreshCount)(10, ScoutPlayerIds)(11, ScoutPlayerAge)
            (12, ScoutPlayerPrice)(13, PrimarySponsorCount)(14, PrimarySponsorDayOfYear)(15, PrimarySponsorLastTime)
            (16, SeasonScoreDic)(17, SeasonDiffGoalDic)(18, VersusSeasonPlayed)(19, CoinUsed)(20, DiamondUsedForCoin)
            (21, SeasonIdDic)(22, ScoutVersion)(23, SeniorScoutPlayerIds)(24, SeniorScoutPlayerAge)
            (25, SeniorScoutPlayerPrice)(26, ExchangeCoinNumThisWeek)(27, ExchangeWeekTime);
    }
};

struct VersusTutorialSaveData : SaveBase {
    int ClubId = 0; // not stored: it names the folder
    OrderedMap<TutorialEnums::TutorialId, bool> Tutorials;

    std::string GetDir() const { return "Versus" + std::to_string(ClubId); }
    std::string GetFileName() const { return SaveFileName::VersusTutorial; }
    void Describe(auto& record) { record(0, Tutorials); }
};

// A computer club that bids.
struct VersusMarketNpcClub {
    int ClubId = 0, Icon = 0;
    std::string Name;
    int NextAuctionTime = 0, NextAuctionPlayerID = 0;

    void Describe(auto& record) { record(0, ClubId)(1, Icon)(2, Name)(3, NextAuctionTime)(4, NextAuctionPlayerID); }
};

struct VersusMarketPlayer {
    int PlayerId = 0, Age = 0, TotalScore = 0, BestAge = 0, ScoutPrice = 0;
    int AuctionClubId = 0, AuctionPrice = 0, InitAuctionPrice = 0, UserAuctionCount = 0;
    int64_t EndTime = 0;

    void Describe(auto& record) {
        record(0, PlayerId)(1, Age)(2, AuctionClubId)(3, TotalScore)(4, BestAge)(5, ScoutPrice)(6, AuctionPrice)
            (7, InitAuctionPrice)(8, EndTime)(9, UserAuctionCount);
    }
};

// The transfer list between two visits.
struct VersusMarketSave {
    static constexpr int CurrentVersion = 202603; // a record of any other is not used

    OrderedMap<int, VersusMarketNpcClub> npcClubDic;
    std::vector<VersusMarketPlayer> tradePlayerList;
    int64_t lastRefreshTradeListTimeInSec = 0;
    int version = 0;

    void Describe(auto& record) {
        record(0, npcClubDic)(1, tradePlayerList)(3, lastRefreshTradeListTimeInSec)(4, version);
    }
};

} // namespace Kickvale

/*
 * Holds a versus season as a tree of plain records: the season owns its clubs and rounds, a round
 * its matches, and a match may carry the details of both sides and their footballers. Each
 * Describe hands the stored members with their numbers to the visitor it is given, so that one
 * list serves whatever walks the record. A club's standing lies in its own record, while the
 * rankings of footballers across clubs are gathered beside the clubs in the season.
 */
#pragma once

#include "persistence/records/VersusClubSave.h"

namespace Kickvale {

// A versus league's season with its clubs, rounds and matches.

struct VersusPlayer {
    int id = 0, CurAge = 0, PropertyValue = 0, Position = 0, ClubId = 0, Num = 0;
    bool IsCaptain = false;
    // Status, _hp and InjuredType do not start at 0, so code that builds a footballer by hand must
    // keep these defaults.
    int Status = 3;
    float _hp = 200;
    int YellowCard = 0, _redCardBanCount = 0;
    int InjuredType = 1;
    int64_t InjuredEndTime = 0; // seconds that remain
    std::string name_cn, name_en;
    OrderedMap<uint8_t, uint8_t> _allAbilitydic;
    uint8_t InitAge = 0, GrowType = 0;

    // The numbers do not follow the declarations: Num is 12, though it stands before IsCaptain
    // with 4. They also differ from VersusDefaultPlayer, where InitAge is 10 and not 16.
    void Describe(auto& record) {
        record(0, id)(1, CurAge)(2, PropertyValue)(3, Position)(4, IsCaptain)(5, YellowCard)(6, Status)(7, _hp)
            (8, InjuredType)(9, ClubId)(10, _redCardBanCount)(11, InjuredEndTime)(12, Num)(13, name_cn)(14, name_en)
            (15, _allAbilitydic)(16, InitAge)(17, GrowType);
    }
};

struct VersusClub {
    int ClubId = 0, Icon = 0, Country = 0, Grade = 0;
    std::string Name;
    int TotalGoal = 0, ToalGoalLost = 0, Rank = 0, Score = 0, WinCount = 0, DrawCount = 0, LostCount = 0;
    // Back at -1 whenever a season is read, as Describe leaves it out.
    int LastRank = -1; // not stored
    OrderedMap<int, VersusPlayer> clubPlayersDic;
    // These nine types exist with empty counts from the start. The five that VersusClubLegendStat
    // begins with are among them.
    VersusStatistics PlayerStatistics{{1, {}}, {2, {}}, {7, {}}, {8, {}}, {10, {}},
                                      {5, {}}, {6, {}}, {9, {}}, {3, {}}};
    OrderedMap<int, std::string> PlayerNameDic; // also of those who left

    void Describe(auto& record) {
        record(0, clubPlayersDic)(1, ClubId)(2, Name)(3, Icon)(4, Country)(5, Grade)(6, TotalGoal)(7, ToalGoalLost)
            (8, Rank)(9, Score)(10, WinCount)(11, DrawCount)(12, LostCount)(13, PlayerStatistics)(14, PlayerNameDic);
    }
};

struct VersusBattlePlayer {
    int Id = 0, yellowCard = 0;
    double score = 0;
    bool mvp = false, IsCaptain = false;
    int State = 0, FakePosition = 0;
    std::vector<int> GetGoalTime; // minutes
    int EndBattleTime = 0;        // above 92 he played to the end
    // One byte each, which is ample for a single match, but a sum over a season could wrap past
    // 255.
    uint8_t stealsStls = 0, block = 0, assists = 0;
    bool zeroKeeper = false, versHurt = false;
    int versHurtDuration = 0, versChangeStatus = 0;
    std::string name_en, name_cn;

    void Describe(auto& record) {
        record(0, yellowCard)(1, score)(2, mvp)(3, IsCaptain)(4, State)(5, GetGoalTime)(6, FakePosition)(7, Id)
            (8, EndBattleTime)(9, stealsStls)(10, block)(11, zeroKeeper)(12, assists)(13, versHurt)(14, name_en)
            (15, name_cn)(16, versHurtDuration)(17, versChangeStatus);
    }
};

struct VersusBattleClub {
    int BallControl = 0, ShootCount = 0, ShootRightCount = 0, CornerKickCount = 0, YellowCardCount = 0,
        BattleAward = 0;
    std::vector<VersusBattlePlayer> PlayingList;

    void Describe(auto& record) {
        record(0, BallControl)(1, ShootCount)(2, ShootRightCount)(3, CornerKickCount)(4, YellowCardCount)
            (5, BattleAward)(6, PlayingList);
    }
};

struct VersusBattle {
    VersusBattleClub HomeClub, AwayClub;

    void Describe(auto& record) { record(0, HomeClub)(1, AwayClub); }
};

struct VersusBattleMiniData {
    int LeagueType = 0, BattleID = 0, HomeId = 0, AwayId = 0, HomeGoal = 0, AwayGoal = 0;
    int64_t Time = 0;
    int State = 0, HomeReward = 0, AwayReward = 0;
    // The goals stand above, outside of the details, so a result stays complete without them.
    // Check that it is set before use.
    std::optional<VersusBattle> BattleData; // left out where results are enough

    void Describe(auto& record) {
        record(0, LeagueType)(1, BattleID)(2, HomeId)(3, AwayId)(4, HomeGoal)(5, AwayGoal)(6, Time)(7, State)
            (8, HomeReward)(9, AwayReward)(10, BattleData);
    }
};

struct VersusCourseRound {
    int RoundId = 0;
    int64_t RoundTime = 0;
    int RoundStatus = 0;
    OrderedMap<int, VersusBattleMiniData> BattleDic;

    void Describe(auto& record) { record(0, RoundId)(1, RoundTime)(2, RoundStatus)(3, BattleDic); }
};

// The rounds alone, as the backend exchanges them.
struct VersusSeasonRoundSchedule {
    // The same two members have the numbers 2 and 3 in VersusSeason, so neither record can be read
    // as the other.
    int CurrentRoundPlayed = 0;
    std::vector<VersusCourseRound> RoundSchedule;

    void Describe(auto& record) { record(0, CurrentRoundPlayed)(1, RoundSchedule); }
};

struct VersusPlayerStatisticsMin {
    int Id = 0, ClubId = 0, Count = 0, Position = 0;
    std::string ClubIcon, ClubName, PlayerName;

    void Describe(auto& record) {
        // Number 3 has no member, and the later ones stand at 4 to 7: the numbers need not be
        // consecutive.
        record(0, Id)(1, ClubId)(2, Count)(4, ClubIcon)(5, ClubName)(6, PlayerName)(7, Position);
    }
};

struct VersusPlayerStatisticsHelper {
    int Type = 0, SecondType = 0; // the second decides between equals; 0 for none
    // A footballer who counts for two clubs has an entry for each, such as "17_104" and "17_105".
    OrderedMap<std::string, VersusPlayerStatisticsMin> Dic; // by footballer and club: "17_104"

    void Describe(auto& record) { record(0, Type)(1, SecondType)(2, Dic); }
};

struct VersusBattleStatisticsHelper {
    // Each key is repeated as the Type of its entry, and the two must agree. Equals in type 5 are
    // decided by type 1, equals in type 9 by type 6, and type 6 has nothing to decide by.
    OrderedMap<int, VersusPlayerStatisticsHelper> StatisticsDic{
        {1, {1, 2, {}}}, {2, {2, 1, {}}}, {5, {5, 1, {}}}, {9, {9, 6, {}}}, {6, {6, 0, {}}}};
    bool HaveUserPlayerData = false;

    void Describe(auto& record) { record(0, StatisticsDic)(1, HaveUserPlayerData); }
};

struct VersusSeason {
    int LeagueId = 0, LeagueGrade = 0, CurrentRoundPlayed = 0;
    std::vector<VersusCourseRound> RoundSchedule;
    OrderedMap<int, VersusClub> LeagueClubDict;
    VersusBattleStatisticsHelper StatisticsHelper;
    int BestPlayerId = 0, BestPlayerClubId = 0; // once the season has ended

    void Describe(auto& record) {
        record(0, LeagueId)(1, LeagueGrade)(2, CurrentRoundPlayed)(3, RoundSchedule)(4, LeagueClubDict)
            (5, StatisticsHelper)(6, BestPlayerId)(7, BestPlayerClubId);
    }
};

} // namespace Kickvale

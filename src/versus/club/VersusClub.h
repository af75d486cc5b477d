#pragma once

#include "versus/club/VersusClubBase.h"
#include "versus/club/VersusPlayer.h"
#include "versus/club/VersusStatistics.h"

namespace Kickvale {

struct LineUpCandidate;

// A club in one season of its league: its footballers, its line of the table, and what they did.
struct VersusClub {
    int ClubId = 0, Icon = 0, Country = 0, Grade = 0;
    std::string Name;
    int TotalGoal = 0, ToalGoalLost = 0, Rank = 0, Score = 0, WinCount = 0, DrawCount = 0, LostCount = 0;
    int LastRank = -1; // not stored
    OrderedMap<int, VersusPlayer> clubPlayersDic;
    VersusStatistics PlayerStatistics{{1, {}}, {2, {}}, {7, {}}, {8, {}}, {10, {}}, {5, {}}, {6, {}}, {9, {}}, {3, {}}};
    OrderedMap<int, std::string> PlayerNameDic; // also of those who left

    // The squad is updated from the club's record.
    void Init(const VersusClubBase& sav);
    void UpdateFromClubBase(const VersusClubBase& sav);
    VersusPlayer& CreateNewVersusPlayer(const VersusDefaultPlayer& player);
    bool AddAuctionPlayer(int playerId); // false when he is in the squad already, or not in the record
    void RemovePlayer(int playerId) { clubPlayersDic.erase(playerId); }
    std::vector<VersusPlayer*> GetVersusPlayers();
    VersusPlayer* GetVersusPlayer(int pid) { return Tavo::Find(clubPlayersDic, pid); }
    const VersusPlayer* GetVersusPlayer(int pid) const { return Tavo::Find(clubPlayersDic, pid); }

    // The table.
    int DiffGoal() const { return TotalGoal - ToalGoalLost; }
    void UpdateGoalAndScore(int winGoal, int lostGoal);
    void SetClubRank(int v);
    static int GetNextGrade(int grade, int rank);   // the season is over: three go up, four go down
    void AdjustLeagueGradeWithRank(int rank) const; // in the club's record

    // What its footballers did.
    void AddPlayerStatistics(int type, int playerid, const std::string& playerName, int count);
    int GetPlayerStatistics(int type, int playerid) const;
    int GetTotalStatistics(int type) const;
    std::string GetStatisticPlayerName(int playerId) const;
    VersusCounts::Rank GetTopStatisticRank(int type, int count) const;
    const VersusPlayer* GetBestPlayerDuringSeason(int& maxScore) const; // null when all have a score of 0

    // How strong it is.
    const VersusPlayer* GetTopClubPlayerByPosition(int position, int& positionScore) const;
    std::vector<const VersusPlayer*> GetTopClubPlayer(int count) const;
    int GetClubStrength() const;
    int GetAttackStrength() const;
    int GetDefenceStrength() const;

    // Line-ups, slot to footballer: the one of the next match, and automatic ones of the whole squad or of some men.
    OrderedMap<int, int> GetBattleFormationPlayers() const;
    OrderedMap<int, int> GetFormationById(int formationId) const;
    OrderedMap<int, int> GetFormationById(int formationId, const std::vector<int>& men) const;

    // The line-up that really starts. The place of a man who is injured, banned or gone goes to the strongest free man of
    // that position, and when there is none, to the best free man for it. An injured man can get his own place again.
    OrderedMap<int, int> GetLineUpForKickOff() const;

    // Recovery with time, false when nobody needed it, and by what the owner has bought for the round.
    bool RecoverPlayersCondition(int64_t passSec);
    void RecoverPlayersConditionForNextRound(const VersusClubBase& clubBase);

    // GetState returns the squad's condition for the club's record. SetState takes it over and adds the recovery since.
    OrderedMap<int, VersusSquadState::Man> GetState() const;
    void SetState(const VersusSquadState& state, int64_t now);

    void Describe(auto& record) {
        record(0, clubPlayersDic)(1, ClubId)(2, Name)(3, Icon)(4, Country)(5, Grade)(6, TotalGoal)(7, ToalGoalLost);
        record(8, Rank)(9, Score)(10, WinCount)(11, DrawCount)(12, LostCount)(13, PlayerStatistics);
        record(14, PlayerNameDic);
    }

private:
    int SumOfEleven(int (VersusPlayer::*strength)() const) const; // the strongest ones

    std::vector<LineUpCandidate> Candidates() const; // all who are not banned
};

} // namespace Kickvale

#pragma once

#include "data/tables/ClubConfig.h"
#include "data/world/Coach.h"
#include "data/world/IPlayer.h"
#include "framework/OrderedMap.h"
#include "persistence/records/LeagueSaveData.h"

#include <string>
#include <vector>

namespace Kickvale {

class NPCPlayer;

// How far a side came in a cup.
struct ChampionsLeagueRankType {
    static constexpr int CHAMPION = 1, RUNNER_UP = 2, TOP_FOUR = 4, TOP_EIGHT = 5, TOP_16 = 16, TOP_32 = 32,
                         NOT_IN = -1;
};

// The stages of a continental cup season.
struct CLSeasonState {
    static constexpr int END = 2, GROUP_STAGE = 3, ELIMINATION_16_IN_8 = 4, ELIMINATION_8_IN_4 = 5, SEMIFINALS = 6,
                         FINALS = 7;
};

// A side of the world with its squad and its running figures: a club of either career, or a national team.
class ClubBase {
public:
    explicit ClubBase(int id);
    virtual ~ClubBase() = default;
    ClubBase(const ClubBase&) = delete;
    ClubBase& operator=(const ClubBase&) = delete;

    int Id;
    std::string Name;
    std::string Icon; // the name of its badge
    int CaptainId = 0;
    CoachBase* Coach = nullptr;

    // The squad, in the order in which they came.
    std::vector<IPlayer*> Players;
    bool UserIn = false;

    // This season in the league: Rank is -1 before there is a table.
    int LeagueId = 0;
    int WinCount = 0, DrawCount = 0, LoseCount = 0, TotalGetGoal = 0, TotalLoseGoal = 0;
    int Rank = -1, LastRank = -1;

    // The season before; 0 when there was none.
    int LastSeasonRank = 0, LastSeasonLid = 0;
    bool TargetAchieve = false;
    // Of the season that has ended: its target, and the place before it. 0: none has ended since the user came.
    static constexpr int NoTarget = -1;
    int JudgedTargetId = 0, JudgedLastRank = 0;
    Tavo::OrderedMap<int, int> LeagueChampions; // titles by competition

    // The continental cup and the world cup.
    int CLWinCount = 0, CLDrawCount = 0, CLLoseCount = 0, CLTotalGetGoal = 0, CLTotalLoseGoal = 0;
    int CLRank = ChampionsLeagueRankType::NOT_IN, LastCLRank = ChampionsLeagueRankType::NOT_IN;
    int WCLWinCount = 0, WCLDrawCount = 0, WCLLoseCount = 0, WCLTotalGetGoal = 0, WCLTotalLoseGoal = 0;
    int WCLRank = 0, LastWCLRank = 0;

    // Squad.
    const std::vector<IPlayer*>& GetPlayers() const { return Players; }
    IPlayer* GetPlayer(int id) const;
    std::vector<IPlayer*> GetPlayerByPositionId(int positionId) const;
    std::vector<IPlayer*> GetPlayerByPositionType(int type) const;
    IPlayer* GetCaptain() const;
    std::string GetCaptainName() const;
    void SetCaptain(int id);
    CoachBase* GetCoach() const { return Coach; }
    void SetCoach(int coachId);
    int GetTotalAtkAndDef() const;

    // The shirt numbers, in the order of the squad. Each is used once: the user's footballer keeps his own, and a
    // newcomer whose number is taken gets a free one.
    std::vector<int> GetShirts() const;

    // Its table row, and what follows from it.
    const ClubConfig* GetConfig() const;
    int Country() const;
    virtual int GetSalaryBase() const; // the sum from which its first offers are computed
    virtual double GetPrestige() const;

    // The user's footballer makes his side stronger by this many percent.
    virtual int GetUserPlayerAdd() const = 0;

    // Results.
    void EndBattle(int battleType, int getGoal, int loseGoal, int resultType); // also writes news about a long run
    void AddResult(int getGoal, int loseGoal, int resultType);
    void AddCLResult(int getGoal, int loseGoal, int resultType);
    void AddWCLResult(int getGoal, int loseGoal, int resultType);
    int GetScore() const { return 3 * WinCount + DrawCount; }
    int GetTotalBattleCount() const { return WinCount + DrawCount + LoseCount; }
    int GetPlace() const { return GetTotalBattleCount() > 0 && Rank > 0 ? Rank : 0; } // 0 before its first match
    int GetGoalDifference() const { return TotalGetGoal - TotalLoseGoal; }
    int GetContinousWin() const { return _continueWin; }
    int GetContinousLose() const { return _continueLose; }

    // What the board wants of this season, null when it wants nothing, and whether the club has reached it. Between two
    // seasons the league of the next one decides what it will want.
    const ClubTargetConfig* GetSeasonTarget() const { return GetTargetIn(LeagueId); }
    virtual const ClubTargetConfig* GetTargetIn(int /*leagueId*/) const { return nullptr; }
    void CheckSeasonTargetAchieve();
    std::string GetMineRankText() const;

    // Seasons.
    virtual void SeasonBegin();
    void SeasonEnd(int leagueId, int seasonId);
    void CLSeasonBegin();
    void CLSeasonEnd() { LastCLRank = CLRank; }
    void WCLSeasonBegin();
    void AddChampion(int lid, int count) { LeagueChampions[lid] += count; }

    // How far it has come in the continental cup, as a text.
    std::string MakeChampionsLeagueRankImpl(int seasonState) const;

protected:
    // The first target that suits the club, its league and the place that it had in another season.
    const ClubTargetConfig* FindSeasonTarget(const std::vector<ClubTargetConfig>& targets, int leagueId, int lastRank,
                                             int lastLid) const;

    int _continueWin = 0, _continueLose = 0;
};

// A club of the player career.
class Club : public ClubBase {
public:
    using ClubBase::ClubBase;

    // Squad moves. A newcomer takes the place of the weakest of his line, unless that is the user.
    void LoadNpcPlayer(NPCPlayer& player);
    void AddNpcPlayer(IPlayer& player);
    void ExchangeNpcPlayer(IPlayer& out, IPlayer& in);
    void AddUser(IPlayer& user);
    void UserLeave(IPlayer& user);

    int GetUserPlayerAdd() const override;
    const ClubTargetConfig* GetTargetIn(int leagueId) const override;

    ClubSaveData PackData() const;
    void LoadData(const ClubSaveData& data);
};

} // namespace Kickvale

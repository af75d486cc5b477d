#pragma once

#include "data/tables/ClubConfig.h"
#include "framework/OrderedMap.h"
#include "persistence/records/LeagueSaveData.h"
#include "world/Coach.h"
#include "world/IPlayer.h"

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

// A side of the world with its squad and its running figures: a club of either career, or a national team. What it has
// done this season and in the one before stands in the structs that it derives from, because it is saved.
class ClubBase : public ClubState, public ClubResults, public WorldCupResults {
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

    int LeagueId = 0, LastWCLRank = 0;
    Tavo::OrderedMap<int, int> LeagueChampions; // titles by competition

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
    int GetGoalDifference() const { return TotalGetGoal - TotalLoseGoal; }
    int GetContinousWin() const { return ContinueWin; }
    int GetContinousLose() const { return ContinueLose; }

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

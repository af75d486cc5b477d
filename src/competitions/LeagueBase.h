#pragma once

#include "data/world/BattleMiniData.h"
#include "data/world/Club.h"
#include "match/PlayerBattle.h"
#include "persistence/records/BattleStatistics.h"
#include "persistence/records/LeagueSaveData.h"

#include <memory>
#include <string>
#include <vector>

namespace Kickvale {

struct LeagueConfig;

// Kinds of competitions; the two cups have one row each, with this id.
struct LeagueType {
    static constexpr int NORMAL = 1001, NORMAL_RESERVE = 1002, CHAMPIONS_LEAGUE = 2001, WORLD_CUP = 3001,
                         CHAMPIONS_LEAGUE_RESERVE = 9001;
};

struct LeagueLevel {
    static constexpr int S = 1, A = 2, B = 3;
};

struct SeasonState {
    static constexpr int PLAYING = 1, END = 2;
};

struct SeasonStage {
    static constexpr int Group = 1, Elimination = 2;
};

// How a season was, on average.
struct SeasonAvgShowType {
    static constexpr int Mediocre = 1, Good = 2, Excellent = 3;
};

struct CourseRoundState {
    static constexpr int INIT = 1, BATTLE_END = 3;
};

// One match day with its fixtures.
class CourseBase {
public:
    virtual ~CourseBase() = default;

    int State = CourseRoundState::INIT;
    int RoundID = 0;
    int RoundName = 0; // the number that is shown
    int RoundType = 0; // ChampionsLeagueRoundType, in a cup
    int64_t Time = 0;
    Tavo::OrderedMap<int, BattleMiniData> BattleDic; // by battle id, in order of play

    void AddBattleData(int battleType, int battleId, int homeId, int awayId, int64_t time);
    const BattleMiniData* GetBattleMinData(int battleID) const;
    const BattleMiniData* GetClubBattleMinData(int clubid) const;

    bool IsPlayed() const { return State == CourseRoundState::BATTLE_END; }
    bool IsOn(int64_t date) const { return date <= Time && Time < date + 86400; }

    virtual std::string GetRoundTitle() const = 0;

    // Who has drawn this slot; 0 when nobody has.
    static int GetClubInMap(int index, const Tavo::OrderedMap<int, int>& clubMap);

    CourseRoundSaveData PackData() const;
};

// One season of a competition.
class SeasonBase {
public:
    SeasonBase(int lid, int seasonRound);
    virtual ~SeasonBase() = default;

    int Id; // competition x 100 + season number
    int SeasonRound;
    int Lid;
    int NowRoundId = 0; // the day that is played or was played last
    int64_t BeginTime = 0, EndTime = 0;
    int State = SeasonState::PLAYING;
    BattleStatisticsHelper StatisticsHelper;

    virtual void SeasonBegin();
    virtual void SeasonEnd();
    int GetBeginYear() const;

    // The world that plays it. False when the user leads his side: his match ends later, and its day waits for him.
    virtual ClubBase* FindClub(int id) const = 0;
    virtual bool PlayBattle(BattleMiniData& fixture, const CourseBase& round, ClubBase& home, ClubBase& away) = 0;

    // What these two played before in a knockout tie, on the ground of today's guests.
    virtual std::optional<CLEliminationBattleResult> GetLastResult(const ClubBase&, const ClubBase&) const {
        return {};
    }

    // A result, for the fixture and both clubs.
    static void RecordResult(BattleMiniData& fixture, ClubBase& home, ClubBase& away, int homeGoal, int awayGoal,
                             bool inShootoutTime);

    // The match day that is played or was played last; null before the first.
    virtual CourseBase* GetNowRound() = 0;
    virtual void EndNowRound() = 0;

    // The best man of these clubs by goals, assists and steals; 0 for nobody.
    int SelectMvp(const std::vector<ClubBase*>& clubs) const;

    // For leagues and stages: plays a fixture of the day, unless that was done. False while the user plays it.
    bool DoBattle(BattleMiniData& fixture, const CourseBase& round);
    virtual void RoundEnded(const CourseBase&) {}
};

// A league or a cup. It plays one season at a time.
class LeagueBase {
public:
    LeagueBase(int lid, int type) : Lid(lid), Type(type) {}
    virtual ~LeagueBase() = default;

    int Lid;
    int Type; // LeagueType
    Tavo::OrderedMap<int, ClubBase*> Clubs;

    // The best of the last season; 0 for nobody. Coaches are only compared in their own career.
    int MvpPlayerId = 0, MvpCoachId = 0;

    virtual void LoadConfig() = 0;
    virtual void NewSeason() = 0;
    virtual void CheckSeasonEnd() = 0;
    virtual SeasonBase* GetNowSeason() const = 0;
    const CourseBase* GetNowRound() const;

    const LeagueConfig* GetConfig() const;
    std::string GetName() const;
    ClubBase* GetClub(int id) const;
    int GetNowSeasonId() const;
    int GetNowSeasonRound() const { return _nowSeasonRound; }

    // What a match of the footballer's world leaves behind: its statistics, both sides' figures, the score. The user's
    // goes to his career.
    void EndBattle(std::unique_ptr<PlayerBattle> battle, BattleMiniData& fixture);

    // The season's player statistics, fed by every match.
    const BattleStatisticsHelper* GetStatisticsHelper() const;
    std::vector<PlayerStatisticsMin> GetPlayerRankList(int rankType, int maxCount) const;
    void StatisticsAllPlayer(const std::vector<BattlePlayer*>& players);
    virtual void AddStatistics(int type, int seasonId, int clubId, int playerId, double count);

protected:
    int _nowSeasonRound = 0;
};

} // namespace Kickvale

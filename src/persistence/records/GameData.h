#pragma once

#include "data/tables/PlayerConfig.h"
#include "framework/Record.h"


namespace Kickvale {

using Tavo::OrderedMap;

// The kinds of figures that footballers are ranked by.
struct StatisticsType {
    static constexpr int Goal = 1, Assists = 2, Mvp = 3, Score = 4, StealsStls = 5, ZeroKeeper = 6, PlayingCount = 7,
                         YellowCard = 8, Block = 9, RedCard = 10;
};

// What the user did in one match, or in many.
struct GameData {
    int PlayingCount = 0, SubstituteCount = 0, MvpCount = 0, GoalCount = 0, AssistsCount = 0;
    int RedCardCount = 0, YellowCardCount = 0, StealsStlsCount = 0, HurtCount = 0;
    int ZeroKeeperCount = 0, BlockCount = 0, HatTrickCount = 0;

    void Clear() { *this = {}; }
    bool IsEmpty() const;
    friend GameData operator+(const GameData& a, const GameData& b);

    NAMED_RECORD((0, PlayingCount)(1, SubstituteCount)(2, MvpCount)(3, GoalCount)(4, AssistsCount)(5, RedCardCount)
        (6, YellowCardCount)(7, StealsStlsCount)(8, HurtCount)(9, ZeroKeeperCount)(10, BlockCount)(11, HatTrickCount))
};

// One season, by club.
struct YearGameData {
    int Id = 0; // the calendar year in which the season began
    OrderedMap<int, GameData> Clubs;
    OrderedMap<int, int> Leagues; // in which each of them played then; older saves do not know it

    void AddRecord(int clubId, const GameData& data, int leagueId = 0);
    const GameData* GetRecord(int clubId) const;
    GameData GetSeasonAllRecord() const;

    NAMED_RECORD((0, Id)(1, Clubs)(2, Leagues))
};

struct YearLogData;

// All seasons of one kind of competition.
struct GameDataManager {
    OrderedMap<int, YearGameData> Years;

    void AddYear(int yearId);
    void AddRecord(int yearIndex, int clubId, const GameData& data, int leagueId = 0);

    // An unknown year has an empty record, an unknown club of a known year has none.
    std::optional<GameData> GetRecord(int yearIndex, int clubId) const;
    GameData GetYearAllRecord(int yearIndex) const;

    // Takes over the one year that older saves kept. They do not say which season and club it belongs to, so the caller
    // names both.
    void LoadFromYearLogData(const YearLogData& log, int yearIndex, int clubId);

    NAMED_RECORD((0, Years))
};

// The user's abilities as they were once a year.
struct NewYearLogData {
    std::vector<AbilityMin> AbilityList;
    int64_t CTime = 0;

    void Clear() { *this = {}; }

    NAMED_RECORD((0, AbilityList)(1, CTime))
};

// The same in older saves, together with the counters of that year.
struct YearLogData : GameData {
    std::vector<AbilityMin> AbilityList;
    int64_t CTime = 0;

    void Clear() { *this = {}; }

    NAMED_RECORD((0, PlayingCount)(1, SubstituteCount)(2, MvpCount)(3, GoalCount)(4, AssistsCount)(5, RedCardCount)
        (6, YellowCardCount)(7, StealsStlsCount)(8, HurtCount)(9, ZeroKeeperCount)(10, BlockCount)(11, HatTrickCount)
        (12, AbilityList)(13, CTime))
};

// A run of successes with one club.
struct ContinuousCountWithClub {
    int clubId = 0, count = 0;

    // A success with another club begins a new run; a miss ends the run and keeps the club.
    void Succeed(int currentClubId);
    void Miss() { count = 0; }

    NAMED_RECORD((0, clubId)(1, count))
};

} // namespace Kickvale

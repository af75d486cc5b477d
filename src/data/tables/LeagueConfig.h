#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// A competition: leagues, the continental cup and the world cup.
struct LeagueConfig : BaseConfig {
    TextKey Name, ShortName;
    int Type = 0;             // LeagueType
    int RoundBattleRule = 0;  // selects the pairings
    int HomeTeamAddRatio = 0; // percent
    double Prestige = 0;
    int SpectatorBase = 0;
    std::vector<int> SpectatorRound; // "low|high"
    int Level = 0;                   // LeagueLevel: 1 is the top
    int ChampionsLeaguePlaces = 0;

    int GetSpectatorRound() const { return DrawBetween(SpectatorRound); }
    bool LeadsToTheCup(int place) const { return Level == 1 && place > 0 && place <= ChampionsLeaguePlaces; }

    void Describe(auto& row) {
        row("id", id)("Name", Name)("ShortName", ShortName)("Type", Type)("RoundBattleRule", RoundBattleRule);
        row("HomeTeamAddRatio", HomeTeamAddRatio)("Prestige", Prestige)("SpectatorBase", SpectatorBase);
        row("SpectatorRound", SpectatorRound)("Level", Level)("ChampionsLeaguePlaces", ChampionsLeaguePlaces);
    }
};
class LeagueConfigTable : public IdentityConfigTable<LeagueConfig> {};

// The league in which a club plays next season, when it ends this one in `place` of so many clubs, counted from 1. Three
// go up and three down, if there is a division above or below.
int GetLeagueOfNextSeason(int league, int place, int clubs);

// A match day of one league season.
struct RoundConfig : BaseConfig {
    int league = 0, season = 0, round = 0;
    int64_t time = 0;

    void Describe(auto& row) {
        row("id", UInt16(id))("league", Int16(league))("season", Byte(season))("round", Byte(round));
        row("time", time);
    }
};
class RoundConfigTable : public IdentityConfigTable<RoundConfig> {};

// A match that is to be played; the sides are slots of the competition's order of clubs.
struct BattleStruct {
    int battleID = 0, home = 0, away = 0;
};

// The pairings of one round under one rule.
struct RoundBattleRuleConfig : BaseConfig {
    int roundBattleRule = 0, round = 0;
    PairList battles;

    std::vector<BattleStruct> GetBattles(int roundId) const;
    std::vector<BattleStruct> GetCLGroupBattles(int seasonId, int groupId, int roundId) const;

    void Describe(auto& row) { row("id", id)("roundBattleRule", roundBattleRule)("round", round)("battles", battles); }
};
class RoundBattleRuleConfigTable : public IdentityConfigTable<RoundBattleRuleConfig> {};

// The break in real time after a season.
struct SeasonCDConfig : BaseConfig {
    TextKey SeasonName, CDName;
    int CD = 0;       // seconds
    int CanClear = 0; // 1: it may be ended early

    void Describe(auto& row) {
        row("id", Byte(id))("SeasonName", SeasonName)("CDName", CDName)("CD", CD)("CanClear", Byte(CanClear));
    }
};
using CoachSeasonCDConfig = SeasonCDConfig;
class SeasonCDConfigTable : public IdentityConfigTable<SeasonCDConfig> {};
class CoachSeasonCDConfigTable : public IdentityConfigTable<CoachSeasonCDConfig> {};

// A match day of a cup, the same in every year.
struct ChampionsLeagueRoundConfig : BaseConfig {
    int Type = 0; // ChampionsLeagueRoundType
    TextKey Name;
    int RoundName = 0; // from 1 in the groups, where it selects the pairings, and from 1 again in the knockouts
    std::string Date;  // "MMdd"

    int64_t GetTime() const; // in the calendar year that the career is in

    void Describe(auto& row) {
        row("id", Byte(id))("Type", Byte(Type))("Name", Name)("RoundName", Byte(RoundName))("Date", Date);
    }
};
using WorldCupRoundConfig = ChampionsLeagueRoundConfig;
class ChampionsLeagueRoundConfigTable : public IdentityConfigTable<ChampionsLeagueRoundConfig> {};
class WorldCupRoundConfigTable : public IdentityConfigTable<WorldCupRoundConfig> {};

// A match day of the leagues in the coach career, the same in every season.
struct CoachRoundConfig : BaseConfig {
    int RoundName = 0;
    std::string Date; // "MMdd"
    int NextYear = 0; // 1 after the turn of the year

    int64_t GetTime(int64_t btime) const; // in the season that begins at this time

    void Describe(auto& row) { row("id", id)("RoundName", RoundName)("Date", Date)("NextYear", NextYear); }
};
class CoachRoundConfigTable : public IdentityConfigTable<CoachRoundConfig> {};

} // namespace Kickvale

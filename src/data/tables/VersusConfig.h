#pragma once

#include "data/tables/IdentityConfigTable.h"

namespace Kickvale {

// A footballer of one of the squads that clubs start with.
struct VersusPlayerConfig : BaseConfig {
    int groupId = 0; // the squad
    int playerId = 0;
    int Num = 0;

    void Describe(auto& row) { row("id", Byte(id))("groupId", Byte(groupId))("playerId", playerId)("Num", Byte(Num)); }
};
class VersusPlayerConfigTable : public IdentityConfigTable<VersusPlayerConfig> {
public:
    // Empty for an unknown squad.
    auto GetVersusPlayerByGroupId(int groupId) const { return Where(&VersusPlayerConfig::groupId, groupId); }

    // Always the same squad for the same club; 0 when there is none.
    int RandomGroupId(int clubId) const;

protected:
    bool HasUniqueIds() const override { return false; } // ids are stored in a byte, and there are more rows
};

// A club of the computer that fills the leagues.
struct VersusNpcClubConfig : BaseConfig {
    TextKey ClubName;
    int ClubIcon = 0;
    int ClubGrade = 0; // of its league
    int FormationId = 0, TacticId = 0;
    int Country = 0;
    int64_t CreateTime = 0;
    int groupId = 0; // its first squad

    void Describe(auto& row) {
        row("id", id)("ClubName", ClubName)("ClubIcon", ClubIcon)("ClubGrade", ClubGrade);
        row("FormationId", FormationId)("TacticId", TacticId)("Country", Country)("CreateTime", CreateTime);
        row("groupId", groupId);
    }
};
class VersusNpcClubConfigTable : public IdentityConfigTable<VersusNpcClubConfig> {};

// What a season pays in leagues of one grade; the id is the grade.
struct VersusLeagueAwardConfig : BaseConfig {
    int winLostBase = 0; // money of a match, before the goal difference counts
    int topScorer = 0, topAssist = 0, topStealer = 0, topZeroKeeper = 0, bestPlayer = 0;
    std::vector<int> leagueRankCoinAward, leagueRankMoneyAward; // by final rank, the champion first

    void Describe(auto& row) {
        row("id", id)("winLostBase", winLostBase)("topScorer", topScorer)("topAssist", topAssist);
        row("topStealer", topStealer)("topZeroKeeper", topZeroKeeper)("bestPlayer", bestPlayer);
        row("leagueAwardCoin", leagueRankCoinAward)("leagueAwardMoney", leagueRankMoneyAward);
    }
};
class VersusLeagueAwardConfigTable : public IdentityConfigTable<VersusLeagueAwardConfig> {
public:
    // A grade without a row of its own gets a neighbour's.
    const VersusLeagueAwardConfig* GetConfigByID(int id) const;
};

} // namespace Kickvale

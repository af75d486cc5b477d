/*
 * Builds a league through the club manager, for tests that play matches. The tables are loaded and
 * the random numbers seeded first, then the user's club and the computer's clubs are added.
 * PlayRound hands the pairs of a round to the caller, and results come back through the
 * VersusUserPort methods, which add them up in public fields that a test can read.
 */
#pragma once

#include "data/common/Lang.h"
#include "data/common/PlayModel.h"
#include "data/constants/VersusConst.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/GameTables.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/VersusConfig.h"
#include "engine/Random.h"
#include "match/RoundHelp.h"
#include "persistence/records/GameData.h"
#include "versus/club/VersusBattleStatisticsHelper.h"
#include "versus/club/VersusClub.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusUserPort.h"
#include "versus/match/VersusMatch.h"

namespace Kickvale {

// A league of twenty versus clubs with the shipped tables. The first club is the user's.
class VersusLeague : public VersusUserPort {
public:
    static constexpr int Own = 101, Rounds = VersusConst::LEAGUE_ROUNDS;

    explicit VersusLeague(uint64_t seed = 1, int grade = 1) {
        GameTables::LoadAll(PlayModelType::Versus);
        engine::Random::Seed(seed);
        VersusClubManager::Instance().Init();
        Add(Own, 1);
        // The user's club is already in the map and takes one of the LEAGUE_TEAM_NUMBER places;
        // surplus ids are passed over. Each id used here needs a row in the club table, which
        // names its squad.
        for (int id : VersusConst::GetNpcClubs(grade))
            if (Clubs.size() < VersusConst::LEAGUE_TEAM_NUMBER)
                Add(id, FindConfig<VersusNpcClubConfigTable>(id)->groupId);
    }

    Tavo::OrderedMap<int, VersusClub> Clubs;
    VersusBattleStatisticsHelper Season;
    int Money = 0, Points = 0, RecoverySpeed = 1;

    VersusClubBase& Record(int id = Own) { return *VersusClubManager::Instance().GetVersusClubBase(id); }

    // Calls `play` with both clubs of each match.
    void PlayRound(int round, const auto& play) {
        // The battles count clubs from 1 and nth counts from 0, so the pair (1, 20) means nth(0)
        // and nth(19).
        for (auto [home, away] : RoundHelp::GetRuleConfig(2, round)->battles)
            play(Clubs.nth(static_cast<size_t>(home) - 1).value(), Clubs.nth(static_cast<size_t>(away) - 1).value());
    }

    int ClubId() const override { return Own; }
    int GetRecoverySpeed() const override { return RecoverySpeed; }
    void EndBattle(int goalDifference, int award) override {
        Points += VersusFunctionHelper::GetLeagueScore(goalDifference);
        // A negative award costs nothing: -50 leaves Money as it was.
        Money += std::max(award, 0);
    }
    void AddSeasonPlayerStatics(int type, int playerid, const std::string& playerName, int position, int clubid,
                                int count) override {
        // Season.Add takes the club before the footballer, the other way round from this method.
        Season.Add(type, clubid, playerid, playerName, position, count);
    }

private:
    void Add(int id, int squad) {
        VersusClubBase club;
        club.ClubId = id;
        club.Name = "Club " + std::to_string(id);
        club.Grade = club.FormationId = club.TacticId = 1;
        club.defaultPlayerDict = VersusFunctionHelper::InitDefaultPlayerList(squad);
        Clubs[id].Init(VersusClubManager::Instance().CreateVersusSave(std::move(club)));
    }
};

} // namespace Kickvale

/*
 * Converts a cup season to its save record and back, with one set of templates for all record
 * types. Pack copies the season's own fields and then both stages, each as a list of sides and a
 * map of match days. Load runs the same way into a fresh season: within a stage the sides are
 * restored first and handed to a join callback, which puts them into their group or the bracket,
 * and the match days follow. Where records differ, overloads or requires checks choose the fields.
 * The order of the saved lists matters, because group places and the bracket are rebuilt from it.
 */
#pragma once

#include "competitions/SeasonSave.h"
#include "competitions/cups/CupSeason.h"
#include "persistence/records/ChampionsLeagueSaveData.h"
#include "persistence/records/WorldCupSaveData.h"

#include <algorithm>

namespace Kickvale {

// How a cup season is stored. Each cup has its own records, which differ in what they keep of a side.
class CupSave {
public:
    template <class Saved> // CLSeasonSaveData, CoachCLSeasonSaveData or WCLSeasonSaveData
    static Saved Pack(const CupSeason& season) {
        Saved data;
        CopySeason(season, data);
        PackStage(season.GetGroupStage(), data.GroupStage);
        PackStage(season.GetEliminationStage(), data.EliminationStage);
        return data;
    }

    // Into a season that has just begun.
    static void Load(CupSeason& season, const auto& data) {
        CopySeason(data, season);
        GroupStageBase& groups = season.GetGroupStage();
        // One finished match day is enough: from then on the saved order of a group is its table,
        // before that it is only the draw.
        const bool hasTable = std::ranges::any_of(data.GroupStage.CourseRound, [](const auto& entry) {
            return entry.second.State == CourseRoundState::BATTLE_END;
        });
        LoadStage(season, groups, data.GroupStage, [&](CupTeam& team) {
            // LoadTeam has already filled in GroupId when this runs. A side whose id is outside
            // the groups stays in the season's Teams but joins no group.
            GroupBase* group = groups.GetGroup(team.GroupId);
            if (!group) return;
            // Pushed before the rank is taken, so the size is the place: the first side of a group
            // gets 1, the second 2. This replaces a GroupRank that the record may have brought.
            group->TeamList.push_back(&team);
            // Once a match day was played, the teams are saved in the order of the table.
            team.GroupRank = hasTable ? static_cast<int>(group->TeamList.size()) : 0;
        });
        // The bracket is rebuilt from the order of the list, not from EliminationIndex, so
        // neighbours in the save are neighbours again.
        LoadStage(season, season.GetEliminationStage(), data.EliminationStage,
                  [&](CupTeam& team) { season.GetEliminationStage().AllList.push_back(&team); });
    }

private:
    static void PackStage(const CupStage& stage, auto& data) {
        data.NowRoundId = stage.NowRoundId;
        // GetTeams gives the groups one after another, each in its current order, or the bracket
        // from its start. Load depends on that order.
        for (const CupTeam* team : stage.GetTeams()) PackTeam(*team, TeamsOf(data).emplace_back());
        for (const auto& [id, round] : stage.Courses) PackRound(round, data.CourseRound[id]);
    }

    static void LoadStage(CupSeason& season, CupStage& stage, const auto& data, const auto& join) {
        stage.NowRoundId = data.NowRoundId;
        for (const auto& saved : TeamsOf(data)) {
            ClubBase* club = season.FindClub(IdOf(saved));
            // A side whose club can't be found is left out, and the rest of the stage still loads.
            if (!club) continue;
            // A side that reached the knockouts is saved in both stages. AddTeam finds the one
            // made for the groups, so both stages point to the same CupTeam.
            CupTeam& team = season.AddTeam(*club);
            LoadTeam(saved, team);
            join(team);
        }
        for (const auto& [id, saved] : data.CourseRound) {
            CupRound round = LoadRound(season.Rules, saved);
            round.RoundID = id; // whatever a damaged save says: the stage finds it by this number
            stage.Courses.emplace(id, std::move(round));
        }
    }

    static void PackRound(const CupRound& round, auto& data) {
        CopyRound(round, data);
        for (const auto& [id, battle] : round.BattleDic)
            data.BattleList.push_back({.BattleId = id,
                                       .HomeGoal = battle.HomeGoal,
                                       .AwayGoal = battle.AwayGoal,
                                       .HomeId = battle.HomeId,
                                       .AwayId = battle.AwayId,
                                       .State = battle.State,
                                       .InShootoutTime = battle.InShootoutTime});
    }

    static CupRound LoadRound(const CupRules& rules, const auto& data) {
        CupRound round(rules);
        // Must come before the fixtures, because AddBattle gives each of them the round's Time.
        CopyRound(data, round);
        for (const auto& saved : data.BattleList) {
            round.AddBattle(saved.BattleId, saved.HomeId, saved.AwayId);
            // Only finished fixtures get their score back; the others stay as AddBattle made them.
            if (saved.State == BattleState::BATTLE_END)
                round.BattleDic[saved.BattleId].BattleEnd(saved.HomeGoal, saved.AwayGoal, saved.InShootoutTime);
        }
        return round;
    }

    static void PackTeam(const CupTeam& team, CLClubSaveData& data) {
        data.ClubId = team.Id();
        // The cup rank is not copied here: it is kept in the club itself, where CupTeam reads it.
        CopyClub(team, data);
    }
    static void PackTeam(const CupTeam& team, WCLTeamSaveData& data) {
        data = {.TeamId = team.Id(), .GroupId = team.GroupId, .IsUpgrade = team.IsUpgrade, .WCLRank = team.GetRank()};
    }
    static void LoadTeam(const CLClubSaveData& data, CupTeam& team) { CopyClub(data, team); }
    static void LoadTeam(const WCLTeamSaveData& data, CupTeam& team) {
        team.GroupId = data.GroupId;
        team.IsUpgrade = data.IsUpgrade;
        team.SetRank(data.WCLRank);
    }

    static int IdOf(const CLClubSaveData& data) { return data.ClubId; }
    static int IdOf(const WCLTeamSaveData& data) { return data.TeamId; }
    static auto& TeamsOf(auto& stage) {
        // The branch not taken is discarded at compile time, so a record needs just one of the two
        // lists.
        if constexpr (requires { stage.ClubList; }) return stage.ClubList;
        else return stage.TeamList;
    }

    // Copy what has the same name in the game and in its save, in both directions.
    static void CopyRound(const auto& from, auto& to) {
        to.State = from.State;
        to.RoundID = from.RoundID;
        to.RoundName = from.RoundName;
        to.Time = from.Time;
        to.RoundType = from.RoundType;
        // Copied only when both sides have the field. From a record without it, a loaded round
        // keeps an empty title.
        if constexpr (requires { from.RoundTitle, to.RoundTitle; }) to.RoundTitle = from.RoundTitle;
    }
    static void CopyClub(const auto& from, auto& to) {
        to.GroupId = from.GroupId;
        to.IsUpgrade = from.IsUpgrade;
        to.EliminationIndex = from.EliminationIndex;
        to.GroupIndex = from.GroupIndex;
        to.GroupLastRank = from.GroupLastRank;
        to.GroupRank = from.GroupRank;
    }
};

} // namespace Kickvale

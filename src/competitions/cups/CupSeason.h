#pragma once

#include "competitions/cups/EliminationStageBase.h"
#include "competitions/cups/GroupStageBase.h"

#include <memory>
#include <vector>

namespace Kickvale {

// One season of a cup: groups, then knockouts. Each cup brings its own kinds of stages.
class CupSeason : public SeasonBase {
public:
    CupSeason(const CupRules& rules, int lid, int seasonRound) : SeasonBase(lid, seasonRound), Rules(rules) {}

    const CupRules& Rules;

    // Who takes part.
    Tavo::OrderedMap<int, CupTeam> Teams;
    CupTeam& AddTeam(ClubBase& club);
    CupTeam* GetTeam(int id) { return Tavo::Find(Teams, id); }
    const CupTeam* GetChampion() const; // null before the final

    // The stages. GetNowStage returns the groups until the knockouts are drawn.
    GroupStageBase& GetGroupStage() const { return *_groupStage; }
    EliminationStageBase& GetEliminationStage() const { return *_eliminationStage; }
    CupStage& GetNowStage() const;
    void BeginGroupStage();
    void BeginEliminationStage();

    // Sorts all groups into tables; with true each side also remembers its last place.
    void GroupUpdateRank(bool isUpdateLastRank) { _groupStage->UpdateRank(isUpdateLastRank); }

    // Days and rounds.
    virtual void BattleByDate(int64_t nowTime);
    bool IsBattleDay(int64_t date) const;
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;
    CupRound* GetNowRound() override { return Tavo::Find(GetNowStage().Courses, GetNowStage().NowRoundId); }
    void EndNowRound() override { GetNowStage().EndNowRound(); }
    std::vector<const BattleMiniData*> GetCourse(int clubId) const;

    // A side goes on, or is out.
    virtual void SideDecided(const CupTeam&, int /*roundType*/, bool /*upgrade*/) {}

protected:
    std::unique_ptr<GroupStageBase> _groupStage;
    std::unique_ptr<EliminationStageBase> _eliminationStage;

private:
    bool IsRunning() const { return State != SeasonState::PLAYING && State != SeasonState::END; }
};

} // namespace Kickvale

/*
 * Answers questions about the current season of a cup and closes it after the final. SeasonEnd
 * first honours the champion, then picks the best footballer, lets the derived cup settle its own
 * affairs, and last updates the user's records. The getters accept a cup without a season, but
 * SeasonEnd needs NowSeason.
 */
#include "competitions/cups/CupBase.h"

#include "world/CareerPort.h"

namespace Kickvale {

const GroupBase* CupBase::GetGroup(int groupId) const {
    return NowSeason ? NowSeason->GetGroupStage().GetGroup(groupId) : nullptr;
}

const GroupBase* CupBase::GetUserGroup() const {
    const CupTeam* team = GetUserTeam();
    return team ? GetGroup(team->GroupId) : nullptr;
}

std::vector<const BattleMiniData*> CupBase::GetClubSeasonCourse(int clubId) const {
    return NowSeason ? NowSeason->GetCourse(clubId) : std::vector<const BattleMiniData*>();
}

std::string CupBase::GetChampionName() const {
    const CupTeam* champion = NowSeason ? NowSeason->GetChampion() : nullptr;
    return champion ? champion->Club->Name : std::string();
}

void CupBase::SeasonEnd() {
    const CupTeam* champion = NowSeason->GetChampion();
    if (champion) {
        champion->Club->AddChampion(Lid, 1);
        // The id 0 stands for a champion without a coach.
        MvpCoachId = champion->Club->Coach ? champion->Club->Coach->Id : 0;
        CareerPort::Current().AddMessage(GetTitle().news(champion->Club->Name));
    }
    std::vector<ClubBase*> semifinalists;
    for (const CupTeam* team : NowSeason->GetEliminationStage().AllList)
        if (team->GetRank() <= ChampionsLeagueRankType::TOP_FOUR) semifinalists.push_back(team->Club);
    MvpPlayerId = NowSeason->SelectMvp(semifinalists);
    Settle(champion);
    if (CareerPort::Current().GetID() != 0) SettleUser(champion && champion->Club->UserIn);
}

void CupBase::SettleUser(bool isChampion) {
    CompetitionPort& user = CompetitionPort::Current();
    UserCupRecord season = GetUserSeason(isChampion);
    bool isFootballer = CareerPort::Current().Model() != nullptr;
    // A career without a model is not a footballer's and keeps no cup record here.
    if (isFootballer) {
        UserCupRecord career = user.GetCupRecord(Lid);
        // If the user was not in the cup, the season is all zeros and adds nothing to his career.
        CupRanking::AddSeason(career, season);
        user.SetCupRecord(Lid, career);
        UpdateRecord(career);
    }
    // From here on the user belongs to a side; the steps above do not need one.
    if (!UserIn()) return;
    if (isChampion) {
        user.AddHonor(GetTitle().honorId);
        user.AddChampion(Lid);
        CareerPort::Current().CheckAchievement(GetTitle().achievementId);
    }
    user.CupSeasonEnd(Lid, NowSeason->GetBeginYear(), GetUserTeamId());
    if (isFootballer) SyncRankingData(season);
}

UserCupRecord CupBase::GetUserSeason(bool isChampion) const {
    // This also protects the lines below, which use the user's team without a check for null.
    if (!UserIn()) return {};
    auto count = [&](int type) {
        return NowSeason->StatisticsHelper.GetPlayerCount(type, CareerPort::Current().GetID());
    };
    int goals = count(StatisticsType::Goal), assists = count(StatisticsType::Assists);
    int rank = GetUserTeam()->GetRank();
    // The title counts as 1 or 0. A side that ended with rank 4 gets 400 points, and the second
    // place stays 0 because one season has one result.
    return {goals, assists, isChampion, CupRanking::GetScore(rank), rank, 0};
}

} // namespace Kickvale

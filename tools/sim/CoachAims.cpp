#include "CoachAims.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/GameConst.h"

#include <algorithm>

namespace Kickvale::sim {

namespace {

using Id = AchievementId;

const CoachUserClubManager& Clubs() { return *CoachUser::Instance().ClubManager; }

// True for a league that the coach has not won yet. Lower divisions count until better clubs want him.
bool IsNewLeague(const ClubBase& club) {
    constexpr int Known = 2;
    const auto& titles = CoachUser::Instance().StatisticsManager->PackData().LeagueChampion;
    bool isTop = std::ranges::count(GameConst::S_LEAGUES, club.LeagueId) > 0;
    return isTop ? !titles.contains(club.LeagueId) : Clubs().Offers.GetClubGradeByLevel() > Known;
}

// True for a club of high prestige, as soon as clubs of grade 1 want the coach.
bool IsGreatClub(const ClubBase& club) {
    constexpr double Great = 1.3;
    return Clubs().Offers.GetClubGradeByLevel() > 1 || club.GetPrestige() > Great;
}

bool IsOwnClub(const ClubBase& club) { return !Clubs().GetClub() || Clubs().GetClubId() == club.Id; }

// True for a club with three stars, as soon as clubs of grade 1 want the coach.
bool HasStars(const ClubBase& club) {
    constexpr int Star = 90, Enough = 3;
    const CoachClub* squad = CoachClubManager::Instance().GetClub(club.Id);
    auto isStar = [](const CoachNPCPlayer* player) { return player->GetPositionAbilityScore() >= Star; };
    return Clubs().Offers.GetClubGradeByLevel() > 1 ||
           (squad && std::ranges::count_if(squad->CoachNpcPlayers, isStar) >= Enough);
}

// True for a club of another grade, once the coach has reached the grade of his own.
bool IsOtherGrade(const ClubBase& club) {
    if (IsOwnClub(club)) return club.GetConfig()->Grade == Clubs().Offers.GetClubGradeByLevel();
    return Clubs().GetClub()->GetConfig()->Grade != club.GetConfig()->Grade;
}

constexpr CoachCharacter curious = {.name = "curious", .isCurious = true};
constexpr CoachCharacter famous = {.name = "only for the greatest", .wants = IsGreatClub};
constexpr CoachCharacter charming = {.name = "a charmer", .learns = CoachAbilityId::PERSONAL_CHARISMA};

constexpr CoachAim aims[] = {
    {Id::CoachTactics, curious},
    {Id::CoachContinuousTacticsRestrict, famous},
    {Id::CoachAllFormationInLife, curious},
    {Id::CoachContinuousChampionWithClub, famous},
    {Id::CoachClubNeverLoseInOneSeason, famous},
    {Id::CoachChampionInAllSLeague, {.name = "off after every title", .wants = IsNewLeague}},
    {Id::CoachContinuousCLChampionWithClub, famous},
    {Id::CoachClubChangeInSameLevel, {.name = "never twice the same", .wants = IsOtherGrade}},
    {Id::CoachSignPlayer, {.name = "generous", .generosity = 2}},
    {Id::CoachClubPlayersBeyond80, famous},
    {Id::CoachClubPlayersBeyond90, {.name = "a friend of stars", .wants = HasStars}},
    {Id::CoachClubYear, {.name = "at home in one place", .asksToLeave = false, .wants = IsOwnClub}},
    {Id::CoachAbilityLevel, charming},
    {Id::CoachNeverLoseJobInLife,
     {.name = "a board's darling", .ambition = 1.3, .asksToLeave = false, .asksForMoney = false}},
    {Id::CoachContinuousCandidateInWorldYearMVP, famous},
    {Id::CoachContinuousWorldYearMVP, famous},
    {Id::CoachWorldYearMVP, famous},
};

} // namespace

std::span<const CoachAim> CoachAim::All() { return aims; }

} // namespace Kickvale::sim

/*
 * Runs a league season from the draw to the champion. SeasonBegin shuffles the clubs into numbered
 * slots and the rounds turn slots into fixtures, so LoadClubGrouped can build them again from a
 * saved slot map. BattleByDate is a coroutine that plays the rounds due on a day and may pause
 * between matches. ClubList is only as fresh as the last UpdateRank, and the champion is taken
 * from its front.
 */
#include "competitions/leagues/Season.h"

#include "competitions/CompetitionPort.h"
#include "competitions/LeagueManagerBase.h"
#include "data/common/GameTime.h"
#include "data/common/XShake.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

namespace {

// True after every 50 fixtures, whatever their league: the others wait for the next frame, so that the window keeps
// moving.
bool IsFrameFull() {
    constexpr int FixturesAFrame = 50;
    static int played = 0;
    return ++played % FixturesAFrame == 0;
}

// By points, goal difference and goals, then by id, so that level clubs do not change places from day to day.
std::tuple<int, int, int, int> OrderInTable(const ClubBase* club) {
    // Figures are negated because tuples sort upwards: 30 points give -30, which comes before the
    // -28 of a club with 28.
    return {-club->GetScore(), -club->GetGoalDifference(), -club->TotalGetGoal, club->Id};
}

} // namespace

Season::Season(League& league, int seasonRound) : SeasonBase(league.Lid, seasonRound), _league(league) {}

ClubBase* Season::FindClub(int id) const { return _league.World.FindClub(id); }

void Season::SeasonBegin() {
    SeasonBase::SeasonBegin();
    GroupedClub();
    InitBattleCourse();
}

void Season::GroupedClub() {
    std::vector<ClubBase*> clubs;
    for (const auto& [id, club] : _league.Clubs) clubs.push_back(club);
    // Without clubs this is -1, but the loop below then has no turn and GetPoint is not asked.
    int last = static_cast<int>(clubs.size()) - 1;
    for (ClubBase*& club : clubs) std::swap(club, clubs[static_cast<size_t>(XShake::GetPoint(last))]);
    for (int slot = 0; ClubBase * club : clubs) AddClub(++slot, club);
}

// Clubs that have left the league leave their slots empty.
void Season::LoadClubGrouped(const Tavo::OrderedMap<int, int>& clubGrouped) {
    for (const auto& [slot, clubId] : clubGrouped) AddClub(slot, _league.GetClub(clubId));
    InitBattleCourse();
}

void Season::AddClub(int slot, ClubBase* club) {
    if (!club) return;
    _clubGrouped[slot] = club->Id;
    ClubList.push_back(club);
}

void Season::InitBattleCourse() {
    for (CourseRound& round : MakeRounds()) {
        round.MakeBattleCourse(_clubGrouped);
        Courses.emplace(round.RoundID, std::move(round));
    }
}

engine::Routine<> Season::BattleByDate(int64_t date) {
    // The reference to the round lives on across the pauses of DoRound, so Courses must keep its
    // entries until this routine has finished.
    for (CourseRound& round : Courses.Values())
        if (!round.IsPlayed() && round.IsOn(date)) co_await DoRound(round);
}

engine::Routine<> Season::DoRound(CourseRound& round) {
    // Must be set before the matches, as EndNowRound finds its round through this id.
    NowRoundId = round.RoundID;
    bool isOver = true;
    for (BattleMiniData& fixture : round.BattleDic.Values()) {
        if (IsFrameFull()) co_await engine::NextFrame();
        // The match is played even when an earlier one was not over; a short-circuiting && would
        // skip it. One unfinished match keeps the whole round open.
        isOver &= DoBattle(fixture, round);
    }
    if (isOver) EndNowRound();
}

void Season::EndNowRound() {
    CourseRound* round = GetNowRound();
    if (round && round->End()) RoundEnded(*round);
}

const BattleMiniData* Season::GetUserBattleByDate(int64_t date) const {
    for (const auto& [id, round] : Courses)
        if (const BattleMiniData* battle = round.IsPlayed() || !round.IsOn(date) ? nullptr : GetUserBattle(round))
            return battle;
    return nullptr;
}

void Season::Sort(std::vector<ClubBase*>& clubs) { std::ranges::sort(clubs, {}, OrderInTable); }

int Season::GetPlace(const ClubBase& club) const {
    if (club.GetTotalBattleCount() == 0) return 0;
    auto isBefore = [&](const ClubBase* other) { return OrderInTable(other) < OrderInTable(&club); };
    // Counts the clubs ahead instead of reading Rank, so ClubList need not be sorted: three clubs
    // ahead give place 4.
    return 1 + static_cast<int>(std::ranges::count_if(ClubList, isBefore));
}

void Season::UpdateRank() {
    Sort(ClubList);
    for (int rank = 0; ClubBase * club : ClubList) {
        // Saved before Rank is overwritten: a club that climbs from 5 to 3 has LastRank 5. A
        // second call with no match in between makes both equal.
        club->LastRank = club->Rank;
        club->Rank = ++rank;
    }
}

bool Season::CheckSeasonEnd() const {
    // An unplayed round whose time has passed does not hold the season open. A season without
    // rounds never counts as ended.
    return !Courses.empty() && std::none_of(Courses.begin(), Courses.end(), [](const auto& entry) {
        return !entry.second.IsPlayed() && entry.second.Time >= GameTime::NowTime;
    });
}

void Season::SeasonEnd() {
    SeasonBase::SeasonEnd();
    SelectChampion();
    GiveAwards();
    for (ClubBase* club : ClubList) {
        club->CheckSeasonTargetAchieve();
        club->SeasonEnd(Lid, Id);
    }
}

void Season::SelectChampion() {
    if (ClubList.empty()) return;
    // Nothing is sorted here, so UpdateRank has to run after the last match and before SeasonEnd.
    Champion = ClubList.front();
    Champion->AddChampion(Lid, 1);
    CareerPort& user = CareerPort::Current();
    user.AddMessage(ChampionMessage(Champion->Id, Lid));
    if (!Champion->UserIn) return;
    const LeagueManagerBase::Terms& terms = _league.World.GetTerms();
    CompetitionPort::Current().AddHonor(terms.honorOfTitle(Lid));
    CompetitionPort::Current().AddChampion(Lid);
    for (int achievement : terms.titleAchievements) user.CheckAchievement(achievement);
}

} // namespace Kickvale

/*
 * Holds the state of one league: its clubs, its rounds and the table that follows from them. The
 * constructor makes the fixtures, and CreateOrUpdateVersusClub then brings in the clubs one at a
 * time. SortLeagueClub writes each club's rank, which the list of clubs, the rank query and the
 * best player award read, so it has to run after scores change and before they are used.
 * AddBattles and ReplaceResults take data from another copy of the rounds, matched by position and
 * battle id.
 */
#include "versus/season/VersusSeason.h"

#include "engine/Log.h"
#include "versus/club/VersusClubManager.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/club/VersusUserPort.h"
#include "versus/season/VersusRounds.h"
#include "versus/season/VersusScheduleHelper.h"
#include "versus/season/VersusSeasonConfig.h"

namespace Kickvale {

namespace {

// A club's line of the table as it stands, or as it stood before a match.
struct Line {
    VersusClub* club;
    int score, diffGoal, goals;

    // Undoes one match seen from this club's side. For a 3:1 win the points for a difference of 2
    // go, the goal difference falls by 2 and the goals by 3.
    void TakeBack(int winGoal, int lostGoal) {
        score -= VersusFunctionHelper::GetLeagueScore(winGoal - lostGoal);
        diffGoal -= winGoal - lostGoal;
        goals -= winGoal;
    }
    // The negated figures put the highest first in an ascending sort. Name and then id settle
    // ties, so the order does not depend on how the clubs are stored.
    auto Key() const { return std::tuple(-score, -diffGoal, -goals, std::string_view(club->Name), club->ClubId); }
};

// Sorts the lines and writes places from 1 into the given field, so that the present and the
// previous rank come from the same rules.
void Rank(std::vector<Line>& table, int VersusClub::*rank) {
    std::ranges::sort(table, {}, &Line::Key);
    for (size_t place = 0; place < table.size(); ++place) table[place].club->*rank = static_cast<int>(place) + 1;
}

} // namespace

VersusSeason::VersusSeason(const VersusSeasonConfig& seasonConfig, bool isRookie)
    : LeagueId(seasonConfig.LeagueId), LeagueGrade(seasonConfig.LeagueGrade),
      RoundSchedule(VersusScheduleHelper::InitBattleCourse(seasonConfig, isRookie)) {}

void VersusSeason::CreateOrUpdateVersusClub(int clubId) {
    const VersusClubBase* sav = VersusClubManager::Instance().GetVersusClubBase(clubId);
    if (!sav) return;
    // An existing club is left in place by try_emplace, so Init runs just when the club enters the
    // season and later calls update it.
    auto [club, isNew] = LeagueClubDict.try_emplace(clubId);
    if (isNew) club.value().Init(*sav);
    else club.value().UpdateFromClubBase(*sav);
}

std::vector<VersusClub*> VersusSeason::GetClubs() {
    std::vector<VersusClub*> clubs;
    for (VersusClub& club : LeagueClubDict.Values()) clubs.push_back(&club);
    return clubs;
}

void VersusSeason::SortLeagueClub() {
    std::vector<Line> table;
    // The figures are copied into the line, so taking a match back below does not touch the club's
    // real score.
    for (VersusClub* club : GetClubs()) table.push_back({club, club->Score, club->DiffGoal(), club->TotalGoal});
    Rank(table, &VersusClub::Rank);
    // After a single round there is no earlier table to compare with, and LastRank stays as it is.
    // The upper bound keeps the index below within the schedule: after 5 rounds the last one is at
    // index 4.
    if (CurrentRoundPlayed < 2 || CurrentRoundPlayed > std::ssize(RoundSchedule)) return;

    const VersusCourseRound& last = RoundSchedule[static_cast<size_t>(CurrentRoundPlayed) - 1];
    for (Line& line : table)
        for (const auto& [id, battle] : last.BattleDic) {
            // A club finds its match as home or as away side, and the goals are passed with its
            // own first. A club without a match in that round keeps its figures.
            if (battle.HomeId == line.club->ClubId) line.TakeBack(battle.HomeGoal, battle.AwayGoal);
            if (battle.AwayId == line.club->ClubId) line.TakeBack(battle.AwayGoal, battle.HomeGoal);
        }
    Rank(table, &VersusClub::LastRank);
}

std::vector<const VersusClub*> VersusSeason::GetLeagueClubList() const {
    std::vector<const VersusClub*> table;
    for (const auto& [id, club] : LeagueClubDict) table.push_back(&club);
    std::ranges::stable_sort(table, {}, &VersusClub::Rank);
    return table;
}

int VersusSeason::GetClubLeagueRank(int clubId) const {
    const VersusClub* club = GetVersusClub(clubId);
    // Places begin at 1, so 0 tells that the club is not in this league.
    return club ? club->Rank : 0;
}

void VersusSeason::CalcSeasonBestPlayerAward() {
    int best = 0;
    std::vector<const VersusClub*> table = GetLeagueClubList();
    // Looks at the first three clubs by rank, or at fewer in a smaller league.
    for (const VersusClub* club : std::span(table).first(std::min<size_t>(3, table.size()))) {
        int value = 0;
        const VersusPlayer* player = club->GetBestPlayerDuringSeason(value);
        // Clubs come in table order and a later one must be strictly better, so on equal values
        // the higher placed club's player wins. When no value is above 0, the earlier award fields
        // stay unchanged.
        if (!player || value <= best) continue;
        best = value;
        BestPlayerId = player->id;
        BestPlayerClubId = club->ClubId;
    }
}

bool VersusSeason::IsHasLeagueMatch(int64_t sysTime) const {
    return std::ranges::any_of(RoundSchedule, [=](const VersusCourseRound& round) { return round.IsDue(sysTime); });
}

std::string VersusSeason::GetSeasonName() const {
    if (RoundSchedule.empty()) return "";
    return VersusScheduleHelper::MakeSeasonTitle({GetFirstRoundTime(), GetLastRoundTime()});
}

int VersusSeason::GetLastRoundGoalDiff(int clubId) const {
    // Looks at the last played round alone. A club without a match in it gets 0, the same as for a
    // draw.
    VersusRounds::Battles last = VersusRounds::GetLastBattle(RoundSchedule, clubId, 1);
    return last.empty() ? 0 : last.front()->DifferenceFor(clubId);
}

void VersusSeason::AddBattles(const std::vector<VersusCourseRound>& rounds) {
    for (size_t i = 0; i < std::min(rounds.size(), RoundSchedule.size()); ++i)
        for (const auto& [id, played] : rounds[i].BattleDic) {
            VersusBattleMiniData* battle = Tavo::Find(RoundSchedule[i].BattleDic, id);
            // Battle data is added just where it is lacking and the result agrees, so data of a
            // match that ended differently cannot end up under this season's score.
            if (!battle || battle->BattleData || !battle->IsSameResult(played)) continue;
            battle->BattleData = played.BattleData;
            KeepToResult(*battle);
        }
}

void VersusSeason::KeepToResult(VersusBattleMiniData& battle) const {
    const VersusClub *home = GetVersusClub(battle.HomeId), *away = GetVersusClub(battle.AwayId);
    // The round is new as long as the player's records have not counted it. This has to be asked
    // before the battle is adjusted, because KeepToResult is told of it.
    bool isNew = !VersusUserPort::Current().HasCounted(LeagueId, battle.Round());
    if (home && away) battle.KeepToResult(*home, *away, isNew);
}

// Keeps each fixture in its place in memory, because open screens refer to it.
void VersusSeason::ReplaceResults(const std::vector<VersusCourseRound>& rounds) {
    // Rounds are matched by position, and those that one side has in excess are left alone. Scores
    // and ranks of the clubs are not computed here.
    for (size_t i = 0; i < std::min(rounds.size(), RoundSchedule.size()); ++i) {
        RoundSchedule[i].RoundStatus = rounds[i].RoundStatus;
        for (const auto& [id, battle] : rounds[i].BattleDic)
            if (VersusBattleMiniData* own = Tavo::Find(RoundSchedule[i].BattleDic, id)) own->TakeResult(battle);
    }
}

void VersusSeason::Restart(std::vector<VersusCourseRound> fixtures) {
    for (VersusClub* club : GetClubs()) {
        // Fields that are not named here fall back to their defaults, which clears what the club
        // has gathered in the season. A new field that should survive a restart must be added to
        // this list.
        VersusClub fresh{.ClubId = club->ClubId,
                         .Icon = club->Icon,
                         .Country = club->Country,
                         .Grade = club->Grade,
                         .Name = club->Name};
        // The squad is moved out before the club is overwritten, or it would be lost with the old
        // values.
        fresh.clubPlayersDic = std::move(club->clubPlayersDic);
        *club = std::move(fresh);
    }
    // Unlike ReplaceResults this puts new rounds in place of the old ones, so pointers to earlier
    // battles must not be used afterwards.
    RoundSchedule = std::move(fixtures);
    StatisticsHelper = {};
    CurrentRoundPlayed = BestPlayerId = BestPlayerClubId = 0;
    LastSysTime = 0;
}

int VersusSeason::GetRoundsWithBattles() const {
    // Counts from the first round up to the first gap: if rounds 1, 2, 3 and 5 have their battles,
    // the answer is 3.
    return static_cast<int>(std::ranges::find_if_not(RoundSchedule, &VersusCourseRound::HasBattles) -
                            RoundSchedule.begin());
}

void VersusSeason::PrintInfo() const {
    engine::Log("League {} of grade {}: {} rounds played, best player {} of club {}", LeagueId, LeagueGrade,
                CurrentRoundPlayed, BestPlayerId, BestPlayerClubId);
    for (const VersusCourseRound& round : RoundSchedule) round.Print();
}

} // namespace Kickvale

/*
 * Builds the leagues and the continental cup from the league table and takes them through the
 * calendar. _dic owns the leagues, while the normal and reserve lists point into it and keep the
 * table's order. BeginOn prepares seasons before the day's matches, BattleByDate plays the leagues
 * and then the cups, and OnTimeChange refreshes the tables and closes seasons. An ended season's
 * table decides promotion and relegation, so clubs move before new seasons start. CompetitionPort
 * is told what the user's career has to know.
 */
#include "competitions/LeagueManagerBase.h"

#include "competitions/CompetitionPort.h"
#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/tables/LeagueConfig.h"
#include "match/GoalHelp.h"

#include <algorithm>

namespace Kickvale {

namespace {

constexpr int FewestClubs = 4; // a smaller league sends nobody up or down

} // namespace

void LeagueManagerBase::LoadConfig() {
    for (const LeagueConfig& row : ConfigList<LeagueConfigTable>()) {
        if (row.Type == LeagueType::WORLD_CUP) continue;
        if (row.Type == LeagueType::CHAMPIONS_LEAGUE) {
            _championsLeague = std::make_unique<ChampionsLeague>(*this, row.id);
            continue;
        }
        auto league = std::make_unique<League>(*this, row.id, row.Type);
        league->LoadConfig();
        // The lists take the raw pointer before ownership moves into _dic. Moving the unique_ptr
        // does not move the league, so the pointers stay valid until _dic is cleared.
        if (row.Type == LeagueType::NORMAL) _normalList.push_back(league.get());
        if (row.Type == LeagueType::NORMAL_RESERVE) _reserveList.push_back(league.get());
        _dic.emplace(row.id, std::move(league));
    }
}

// Starts a season in every normal league without checking for a running one and without notifying
// CompetitionPort, unlike DoSeasonBegin.
void LeagueManagerBase::InitLeaguesSeason() {
    for (League* league : _normalList) league->NewSeason();
}

void LeagueManagerBase::Logout() {
    // The lists go first because they point at leagues that _dic destroys.
    _normalList.clear();
    _reserveList.clear();
    _dic.clear();
    _championsLeague.reset();
}

League* LeagueManagerBase::GetDomesticLeague(int id) const {
    auto found = _dic.find(id);
    // Reserve leagues are treated like unknown ids here; they are reached through GetAllLeague
    // instead.
    bool reserve = found != _dic.end() && found->second->Type == LeagueType::NORMAL_RESERVE;
    return found == _dic.end() || reserve ? nullptr : found->second.get();
}

LeagueBase* LeagueManagerBase::GetLeague(int id) const {
    if (_championsLeague && _championsLeague->Lid == id) return _championsLeague.get();
    return GetDomesticLeague(id);
}

std::vector<League*> LeagueManagerBase::GetAllLeague() const {
    std::vector<League*> leagues = _normalList;
    leagues.insert(leagues.end(), _reserveList.begin(), _reserveList.end());
    return leagues;
}

int LeagueManagerBase::GetLeagueIndex(int id) const {
    auto found =
        std::find_if(_normalList.begin(), _normalList.end(), [&](const League* league) { return league->Lid == id; });
    return found == _normalList.end() ? -1 : static_cast<int>(found - _normalList.begin());
}

int LeagueManagerBase::GetPreLeagueIndex(int index) const {
    // Wraps round: with 5 leagues, index 0 leads to 4, and so does the -1 that GetLeagueIndex
    // gives for an unknown league.
    return index <= 0 ? static_cast<int>(_normalList.size()) - 1 : index - 1;
}

int LeagueManagerBase::GetNextLeagueIndex(int index) const {
    // With 5 leagues, index 4 leads back to 0. The list must not be empty, as its size is the
    // divisor.
    return (index + 1) % static_cast<int>(_normalList.size());
}

int LeagueManagerBase::GetPlace(const ClubBase& club) const {
    const League* league = GetDomesticLeague(club.LeagueId);
    return league && league->NowSeason ? league->NowSeason->GetPlace(club) : 0;
}

std::vector<const BattleMiniData*> LeagueManagerBase::GetSeasonCourse(const ClubBase& club) const {
    const League* league = GetDomesticLeague(club.LeagueId);
    if (!league) return {};
    std::vector<const BattleMiniData*> battles = league->GetClubSeasonCourse(club.Id);
    if (_championsLeague)
        for (const BattleMiniData* battle : _championsLeague->GetClubSeasonCourse(club.Id)) battles.push_back(battle);
    // The sort is stable, so matches with the same time keep the order in which they were added,
    // league before cup.
    std::ranges::stable_sort(battles, {}, &BattleMiniData::Time);
    return battles;
}

std::string LeagueManagerBase::MakeChampionsLeagueRank(const ClubBase& club) const {
    const SeasonBase* season = _championsLeague ? _championsLeague->GetNowSeason() : nullptr;
    return season ? club.MakeChampionsLeagueRankImpl(season->State) : Lang::Get(LangID::None);
}

// A fixture does not keep penalties apart from other goals. Both legs together were level before the shoot-out, so all
// their goals tell who has won it.
int LeagueManagerBase::GetResult(const BattleMiniData& fixture) const {
    int home = fixture.HomeGoal, away = fixture.AwayGoal;
    const SeasonBase* cup = _championsLeague ? _championsLeague->GetNowSeason() : nullptr;
    if (cup && fixture.InShootoutTime && fixture.LeagueType == BattleType::CHAMPIONS_LEAGUE)
        if (auto firstLeg = cup->GetLastResult(fixture.HomeId, fixture.AwayId)) {
            // The sides were swapped in the first leg, so today's hosts get its away goals. If
            // they lost that leg 2:1 away, then won 2:1 and the shoot-out 4:3, the fixture says
            // 6:4 and the sums are 7:6, a home win.
            home += firstLeg->AwayGoal;
            away += firstLeg->HomeGoal;
        }
    return GoalHelp::GetResult(home, away);
}

void LeagueManagerBase::BeginOn(std::string_view date) {
    if (date == SeasonDate::Leagues) {
        // Must precede DoSeasonBegin, since GetComingLeague needs the ended seasons that the new
        // ones replace.
        DoUpgradeAndDowngrade();
        DoSeasonBegin();
    }
    if (!_championsLeague) return;
    if (date == SeasonDate::ContinentalCup) {
        ClearChampionsLeagueRank();
        _championsLeague->NewSeason();
    }
    if (date == SeasonDate::ContinentalKnockouts) _championsLeague->BeginEliminationStage();
}

void LeagueManagerBase::ClearChampionsLeagueRank() {
    for (const auto& [leagueId, league] : _dic)
        for (const auto& [id, club] : league->Clubs) {
            // Runs before the rank is reset, while the club still holds its rank from the last
            // cup.
            club->CLSeasonEnd();
            club->CLRank = ChampionsLeagueRankType::NOT_IN;
        }
}

engine::Routine<> LeagueManagerBase::BattleByDate(int64_t nowTime) {
    // Each league's day is awaited before the next one starts, so the check below is made after
    // all league matches.
    for (League* league : _normalList)
        if (league->NowSeason) co_await league->NowSeason->BattleByDate(nowTime);
    // The user plays once a day: when his club has played in the league, no cup is played on this day.
    if (CompetitionPort::Current().HasBattleToday()) co_return;
    for (CupSeason* season : GetCupSeasons()) season->BattleByDate(nowTime);
}

std::vector<CupSeason*> LeagueManagerBase::GetCupSeasons() const {
    std::vector<CupSeason*> seasons;
    for (const CupBase* cup : GetCups())
        if (cup && cup->NowSeason) seasons.push_back(cup->NowSeason.get());
    return seasons;
}

void LeagueManagerBase::OnTimeChange() {
    for (League* league : _normalList) {
        // The table is brought up to date before the season can be closed, because promotion and
        // relegation later read it.
        league->UpdateRank();
        league->CheckSeasonEnd();
    }
}

void LeagueManagerBase::DoSeasonBegin() {
    for (League* league : _normalList) {
        // A running season is left alone, so a second call does not restart it; a league without a
        // season gets one.
        if (league->NowSeason && league->NowSeason->State != SeasonState::END) continue;
        league->NewSeason();
        if (league->UserIn()) CompetitionPort::Current().LeagueSeasonBegin(*league);
    }
}

const BattleMiniData* LeagueManagerBase::GetUserBattleByDate(int64_t date) const {
    // The league is searched before the cups, in the same order in which BattleByDate plays them.
    for (const League* league : _normalList)
        if (league->UserIn() && league->NowSeason)
            if (const BattleMiniData* battle = league->NowSeason->GetUserBattleByDate(date)) return battle;
    for (const CupSeason* season : GetCupSeasons())
        if (const BattleMiniData* battle = season->GetUserBattleByDate(date)) return battle;
    return nullptr;
}

void LeagueManagerBase::DebugChampionsLeague() {
    // Needs the cup that LoadConfig makes from its table row.
    _championsLeague->NewSeason();
    _championsLeague->BeginEliminationStage();
}

// The table of a season that has ended decides.
int LeagueManagerBase::GetComingLeague(const ClubBase& club) const {
    const League* league = GetDomesticLeague(club.LeagueId);
    if (!league || !league->NowSeason || league->NowSeason->State != SeasonState::END) return club.LeagueId;
    std::vector<ClubBase*> ranks = league->GetRankList(20);
    auto place = std::ranges::find(ranks, &club) - ranks.begin();
    // The place counts from 0 and equals the size when the club is not in the list; such a club
    // stays where it is. The third club has place 2 here and is passed on as 3.
    if (std::ssize(ranks) < FewestClubs || place == std::ssize(ranks)) return club.LeagueId;
    return GetLeagueOfNextSeason(league->Lid, static_cast<int>(place) + 1, static_cast<int>(ranks.size()));
}

const ClubTargetConfig* LeagueManagerBase::GetComingTarget(const ClubBase& club) const {
    return club.GetTargetIn(GetComingLeague(club));
}

void LeagueManagerBase::DoUpgradeAndDowngrade() {
    // A league whose season has not ended moves nobody, as GetComingLeague then returns the
    // present league. Any other id it returns must belong to a loaded league that is no reserve
    // league, because the result is dereferenced.
    for (League* league : _normalList)
        for (ClubBase* club : league->GetRankList(20)) // does not change while clubs move
            if (int next = GetComingLeague(*club); next != league->Lid)
                ChangeClubLeague(*club, *league, *GetDomesticLeague(next));
}

void LeagueManagerBase::ChangeClubLeague(ClubBase& club, League& league, League& targetLeague) {
    league.RemoveClub(club);
    targetLeague.AddClub(club);
    // Sent last, so that the receiver finds the club already in its new league.
    CompetitionPort::Current().ClubChangedLeague(club.Id, club.LeagueId);
}

} // namespace Kickvale

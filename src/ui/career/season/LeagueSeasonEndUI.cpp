/*
 * Fills the sheet that closes a competition's season, for the footballer's and the coach's career
 * alike. OnPropertiesSet looks the league up by id and, if it has a current season, lets SeasonOf
 * gather title, champion, best men and coach into one LeagueSeason for the sheet. The footballer's
 * screen then also sends the result through AppEventManager. OnShown adds the celebration and the
 * winner's sound. The helpers read the current season without testing it, so the test in
 * OnPropertiesSet has to stay ahead of them.
 */
#include "ui/career/season/LeagueSeasonEndUI.h"

#include "competitions/LeagueManager.h"
#include "data/common/AppEventManager.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/tables/LeagueConfig.h"
#include "engine/Settings.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

// Sample: the player's league, as if it ended today.
LeagueSeasonEndProperties OwnLeague() {
    const LeagueManagerBase& world = CareerMode::Current().World();
    const ClubBase* club = CareerMode::Current().Clubs().GetClub();
    // Without a club the first normal league is taken, so that list must hold at least one league.
    int id = club ? club->LeagueId : world.GetNormalLeagues().front()->Lid;
    auto* league = dynamic_cast<League*>(world.GetLeague(id));
    // The cast gives null for whatever is no League, and a league may have no current season. Both
    // end in an empty list, and then the id goes back with no MVP chosen.
    std::vector<ClubBase*> best = league && league->NowSeason ? league->GetRankList(3) : std::vector<ClubBase*>();
    if (best.empty()) return {id};
    // Written into the league itself: the properties returned here carry its id, and SeasonOf
    // reads MvpPlayerId from the league.
    league->MvpPlayerId = league->NowSeason->SelectMvp(best);
    if (const CoachBase* coach = best.front()->GetCoach(); coach && league->MvpCoachId != 0)
        league->MvpCoachId = coach->Id;
    return {id};
}

// The leader while a league season is running.
const ClubBase* ChampionOf(const LeagueBase& league) {
    if (auto* cup = dynamic_cast<const CupBase*>(&league)) {
        // Null as long as the cup has no champion.
        const CupTeam* team = cup->NowSeason->GetChampion();
        return team ? team->Club : nullptr;
    }
    // The cast to a reference throws std::bad_cast for a league that is neither a CupBase nor a
    // League.
    const Season& season = *dynamic_cast<const League&>(league).NowSeason;
    // A Champion that is set comes first. Until then the first club of ClubList stands for it, and
    // without clubs the result is null.
    return season.Champion || season.ClubList.empty() ? season.Champion : season.ClubList.front();
}

// Sample: a cup that has been won.
template <int Cup>
std::optional<LeagueSeasonEndProperties> Of() {
    const LeagueBase* cup = FindLeague(Cup);
    // The season is tested before ChampionOf, which dereferences it.
    return cup && cup->GetNowSeason() && ChampionOf(*cup) ? std::optional(LeagueSeasonEndProperties{Cup})
                                                          : std::nullopt;
}

// Two screen ids share this class. The id given to the constructor tells them apart later, when
// OnPropertiesSet compares Id().
const ScreenEntry<LeagueSeasonEndUI> footballer{ScreenIds::LeagueSeasonEndUI, OwnLeague, Of<LeagueType::WORLD_CUP>,
                                                Of<LeagueType::CHAMPIONS_LEAGUE>},
    coach{ScreenIds::CoachLeagueSeasonEndUI, OwnLeague, Of<LeagueType::CHAMPIONS_LEAGUE>};

// Reports how far the footballer has come.
void Report(const LeagueBase& league) {
    constexpr std::string_view Seasons = AppEventManager::STAGE_PASS_KEY;
    int round = league.GetNowSeason()->SeasonRound;
    if (auto* cup = dynamic_cast<const CupBase*>(&league)) {
        // A cup without the user sends nothing. This has to come before GetUserTeam(), whose
        // result is used untested.
        if (!cup->UserIn()) return;
        int rank = cup->GetUserTeam()->GetRank();
        if (league.Type == LeagueType::WORLD_CUP) AppEventManager::EarthCupFinish(round, rank);
        else AppEventManager::EuroLeagueCupFinish(round, std::to_string(rank));
        return;
    }
    // Counts the league seasons in the settings: a stored 4 becomes 5. Cups have returned above
    // and leave the number alone.
    engine::Settings::SetInt(Seasons, engine::Settings::GetInt(Seasons) + 1);
    const ClubBase* club = CareerMode::Current().Clubs().GetClub();
    // Without a club the rank is sent as 0.
    AppEventManager::StagePass(round, 0, club ? club->Rank : 0);
    AppEventManager::AddUserProperties({{"current_stage_pass", 1}});
}

std::string TitleOf(const LeagueBase& league) {
    LangID title = league.Type == LeagueType::WORLD_CUP          ? LangID::WorldCupTitleWithYear
                   : league.Type == LeagueType::CHAMPIONS_LEAGUE ? LangID::CLSeasonTitle
                                                                 : LangID::SeasonClubEndTitle;
    return Lang::Get(title, {{"Season", SeasonYearsOf(league)}});
}

RankingLine LineOf(const CoachBase& coach) {
    const ClubBase* club = coach.GetClub();
    // Without a club the icon is an empty string, and CoachFaceOf below gets the same empty
    // string.
    std::string icon = club ? BadgePath(club->Icon) : std::string();
    return {.name = coach.GetName(),
            .team = club ? club->Name : Lang::Get(LangID::None),
            .icon = icon,
            .face = CoachFaceOf(coach.Id, icon),
            .own = coach.IsUser()};
}

// A coach's own men are marked like himself. Of a footballer's team only he is.
RankingLine Marked(RankingLine man) {
    const ClubBase* club = OwnClub();
    bool isCoach = club && club->GetCoach() && club->GetCoach()->IsUser();
    // The match goes by the club's name, not by an id. A mark that the line already has is kept.
    man.own = man.own || (isCoach && man.team == club->Name);
    return man;
}

std::string RecordOf(const ClubBase* club, bool inCup) {
    // A coach may have no club; his record then reads as zero wins, draws and losses.
    if (!club) return WinsDrawsLosses(0, 0, 0);
    return inCup ? WinsDrawsLosses(club->CLWinCount, club->CLDrawCount, club->CLLoseCount)
                 : WinsDrawsLosses(club->WinCount, club->DrawCount, club->LoseCount);
}

LeagueSeason SeasonOf(const LeagueBase& league) {
    const ClubBase* champion = ChampionOf(league);
    bool isNation = league.Type == LeagueType::WORLD_CUP;
    // Takes the first line of a ranking as its best man. An empty ranking gives a default line,
    // since front() needs at least one element.
    auto best = [&](int type) {
        std::vector<RankingLine> ranking = RankingOf(league, type);
        return ranking.empty() ? RankingLine() : Marked(ranking.front());
    };
    // Uses the same MvpPlayerId as the .mvp line, so the numbers belong to the man who is shown.
    auto ofMvp = [&](int type) {
        return league.GetNowSeason()->StatisticsHelper.GetPlayerCount(type, league.MvpPlayerId);
    };
    const CoachBase* coach = CoachManager::Instance().GetCoach(league.MvpCoachId);
    // Without a champion the name is empty and the icon is "0" behind the folder of nations or
    // clubs. Without a coach the record is an empty string, unlike that of a coach without a club,
    // which is made of zeros.
    return {.title = TitleOf(league),
            .league = league.GetName(),
            .competition = BackdropOf(league),
            .champion = champion ? champion->Name : std::string(),
            .icon = std::string(isNation ? ResPath::NATIONALTEAM_ICON : ResPath::CLUB_ICON) +
                    (champion ? champion->Icon : "0"),
            .isOwn = champion && champion->UserIn,
            .scorer = best(StatisticsType::Goal),
            .assistant = best(StatisticsType::Assists),
            .stealer = best(StatisticsType::StealsStls),
            .keeper = best(StatisticsType::ZeroKeeper),
            .mvp = Marked(FootballerOf(league, league.MvpPlayerId)),
            .mvpGoals = ofMvp(StatisticsType::Goal),
            .mvpAssists = ofMvp(StatisticsType::Assists),
            .mvpSteals = ofMvp(StatisticsType::StealsStls),
            .coach = coach ? LineOf(*coach) : RankingLine(),
            .coachRecord =
                coach ? RecordOf(coach->GetClub(), league.Type == LeagueType::CHAMPIONS_LEAGUE) : std::string()};
}

} // namespace

LeagueSeasonEndUI::LeagueSeasonEndUI(std::string_view id) : QueuePanel(id, "LeagueSeasonEndUI") {}

void LeagueSeasonEndUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    const LeagueBase* league = FindLeague(Properties().LeagueId);
    if (!league || !league->GetNowSeason()) return;
    _sheet.Show(SeasonOf(*league));
    if (Id() == ScreenIds::LeagueSeasonEndUI) Report(*league); // coaches have a screen of their own
}

// Plays a song when the player's side is champion.
void LeagueSeasonEndUI::OnShown() {
    _sheet.Celebrate();
    if (Is("own")) AudioManager::Instance().PlaySound(SoundId::SFX_WIN);
}

} // namespace Kickvale

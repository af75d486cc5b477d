/*
 * Fills three panels at the end of a versus season: the player's own outcome with its awards, the
 * statistics of his club, and the honours of the whole league. They all read the current season
 * from VersusUser when their properties are set, so it must still be the finished season at that
 * time. Without the season or club they need, they return early and set no texts. Rankings within
 * a club come from Best, those across the league from LeaderOf.
 */
#include "ui/versus/season/VersusSeasonEndUI.h"

#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "persistence/records/GameData.h"
#include "ui/common/AudioManager.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/season/VersusSeasonEnd.h"
#include "versus/user/VersusUser.h"

#include <limits>
#include <ranges>

namespace Kickvale {

namespace {

const ScreenEntry<VersusSeasonEndUI> end{ScreenIds::VersusSeasonEndUI};
const ScreenEntry<VersusClubSeasonEndUI> clubEnd{ScreenIds::VersusClubSeasonEndUI};
// The award is worked out before the sample opens, because the panel reads the best footballer and
// his club from the season.
const ScreenEntry<VersusLeagueSeasonEndUI> leagueEnd{ScreenIds::VersusLeagueSeasonEndUI, [] {
                                                         if (VersusSeason* season =
                                                                 VersusUser::Instance().GetCurrentSeason())
                                                             season->CalcSeasonBestPlayerAward();
                                                         return engine::NoProperties();
                                                     }};

// Gives null both without a season and when the player's club isn't in it, so callers need only
// one check, and after it may use the season too.
const VersusClub* OwnClubIn(const VersusSeason* season) {
    return season ? season->GetVersusClub(VersusUser::Instance().ClubId()) : nullptr;
}

std::string TitleOf(const VersusSeason& season) {
    return Lang::Get(LangID::SeasonTitle, {{"Season", season.GetSeasonName()}});
}

std::string PlaceOf(const VersusClub& club) { return RankString(club.Rank); }

// The club's three best, also those who have left it. Of equals, the one with the lower id comes first.
std::vector<RankingLine> Best(const VersusClub& club, int type) {
    constexpr int Shown = 3;
    std::vector<RankingLine> lines;
    // Asks for the whole ranking rather than for three, so that the sort below decides which of
    // several equals is shown, not a cut made earlier.
    VersusCounts::Rank men = club.GetTopStatisticRank(type, std::numeric_limits<int>::max());
    // The negated count puts high numbers first while ids still rise: with 4 goals for id 7, 4 for
    // id 3 and 6 for id 9, the order is 9, 3, 7.
    std::ranges::sort(men, {}, [](const auto& man) { return std::pair(-man.second, man.first); });
    // With fewer than three men, take simply yields those there are.
    for (auto [id, count] : men | std::views::take(Shown))
        lines.push_back({.name = club.GetStatisticPlayerName(id),
                         .face = FootballerOf(id, 0, BadgePath(club.Icon)).face,
                         .count = count});
    return lines;
}

// Needs MyClubBase to be set, as it is used without a check. If either the formation or the tactic
// isn't in the tables, the text is empty rather than half filled.
std::string HabitOf(int leagueId) {
    const VersusClubBase& club = *VersusUser::Instance().MyClubBase;
    const auto* formation = FindConfig<CoachFormationConfigTable>(club.GetMostUsedFormationId(leagueId));
    const auto* tactic = FindConfig<CoachTacticsConfigTable>(club.GetMostUsedTaticId(leagueId));
    return formation && tactic ? fmt::format("{} · {}", formation->Name(), tactic->name()) : std::string();
}

RankingLine LeaderOf(const VersusSeason& season, int type) {
    // An empty ranking, for example when nobody has scored, gives an empty line, since front()
    // must not be called on it.
    std::vector<RankingLine> ranking = RankingOf(season, type);
    return ranking.empty() ? RankingLine() : ranking.front();
}

} // namespace

void VersusSeasonEndUI::OnPropertiesSet() {
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    const VersusClub* club = OwnClubIn(season);
    if (!club) return;
    // A higher grade number is the better league: from 3 to 4 the change is 1, which means
    // promotion, and a negative change means relegation.
    int next = VersusClub::GetNextGrade(club->Grade, club->Rank), change = next - club->Grade;
    if (change != 0) AudioManager::Instance().PlaySound(change > 0 ? SoundId::TEAM_PROMOTE : SoundId::TEAM_RELEGATE);
    // These honours don't depend on the grade or on each other, so one ending can start several
    // sounds.
    if (season->BestPlayerClubId == club->ClubId) AudioManager::Instance().PlaySound(SoundId::MVP);
    if (LeaderOf(*season, StatisticsType::Goal).own) AudioManager::Instance().PlaySound(SoundId::GOLDEN_BOOT_WIN);
    std::string grade = VersusFunctionHelper::GetLeagueGradeInShow(next, false);
    Set("ending", Lang::Get(LangID::VersusLeagueEndDesc, {{"LeagueName", season->GetSeasonName()}}));
    // Stays empty when the club keeps its grade.
    Set("outcome", change > 0 ? "up" : change < 0 ? "down" : "");
    Set("isChampion", club->Rank == 1);
    Set("rank", PlaceOf(*club));
    Set("grade", Lang::Get(change > 0 ? LangID::VersusSeasonEndUpGrade : LangID::VersusSeasonEndDownGrade,
                           {{"LeagueGrade", grade}}));
    clubIcon.SetPicture(BadgePath(club->Icon));
    // The awards depend on both the season and the club's result in it; here they are only
    // displayed.
    auto [money, coins] = VersusSeasonEnd::GetAwards(*season, *club);
    moneyText.SetText("+" + StringUtil::MoneyToString(money));
    coinText.SetText(fmt::format("+{}", coins));
}

VersusClubSeasonEndUI::VersusClubSeasonEndUI() : QueuePanel(ScreenIds::VersusClubSeasonEndUI, "ClubSeasonEndUI") {}

void VersusClubSeasonEndUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    const VersusClub* club = OwnClubIn(season);
    if (!club) return;
    _sheet.Show({.title = TitleOf(*season),
                 .competition = "versus",
                 .name = club->Name,
                 .icon = BadgePath(club->Icon),
                 .place = VersusFunctionHelper::GetLeagueGradeInShow(season->LeagueGrade, true),
                 .rank = PlaceOf(*club),
                 .isGood = club->Rank <= ClubSeason::GoodRank,
                 .habit = HabitOf(season->LeagueId),
                 .won = club->WinCount,
                 .drawn = club->DrawCount,
                 .lost = club->LostCount,
                 .goals = club->TotalGoal,
                 .conceded = club->ToalGoalLost,
                 .assists = club->GetTotalStatistics(StatisticsType::Assists),
                 .steals = club->GetTotalStatistics(StatisticsType::StealsStls),
                 .cards = club->GetTotalStatistics(StatisticsType::YellowCard),
                 .scorers = Best(*club, StatisticsType::Goal),
                 .assistants = Best(*club, StatisticsType::Assists),
                 .stealers = Best(*club, StatisticsType::StealsStls)});
}

VersusLeagueSeasonEndUI::VersusLeagueSeasonEndUI()
    : QueuePanel(ScreenIds::VersusLeagueSeasonEndUI, "LeagueSeasonEndUI") {}

void VersusLeagueSeasonEndUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    const VersusSeason* season = VersusUser::Instance().GetCurrentSeason();
    // Guards front() below, which needs at least one club in the league.
    if (!season || season->LeagueClubDict.empty()) return;
    // Takes the first club as champion, so GetLeagueClubList has to return the clubs in order of
    // their place.
    const VersusClub& champion = *season->GetLeagueClubList().front();
    LeagueSeason end{.title = TitleOf(*season),
                     .league = VersusFunctionHelper::GetLeagueGradeInShow(season->LeagueGrade, true),
                     .competition = "versus",
                     .champion = champion.Name,
                     .icon = BadgePath(champion.Icon),
                     .isOwn = champion.ClubId == VersusUser::Instance().ClubId(),
                     .scorer = LeaderOf(*season, StatisticsType::Goal),
                     .assistant = LeaderOf(*season, StatisticsType::Assists),
                     .stealer = LeaderOf(*season, StatisticsType::StealsStls),
                     .keeper = LeaderOf(*season, StatisticsType::ZeroKeeper)};
    // If the best footballer's club isn't found in the season, his part of the sheet keeps its
    // defaults and the rest is still shown.
    if (const VersusClub* club = season->GetVersusClub(season->BestPlayerClubId)) {
        int id = season->BestPlayerId;
        // Name and figures come from the club's statistics; FootballerOf gives only the face, so
        // the age of 0 passed to it appears nowhere as text.
        end.mvp = {.name = club->GetStatisticPlayerName(id),
                   .team = club->Name,
                   .icon = BadgePath(club->Icon),
                   .face = FootballerOf(id, 0, BadgePath(club->Icon)).face,
                   .own = club->ClubId == VersusUser::Instance().ClubId()};
        end.mvpGoals = club->GetPlayerStatistics(StatisticsType::Goal, id);
        end.mvpAssists = club->GetPlayerStatistics(StatisticsType::Assists, id);
        end.mvpSteals = club->GetPlayerStatistics(StatisticsType::StealsStls, id);
    }
    _sheet.Show(end);
}

} // namespace Kickvale

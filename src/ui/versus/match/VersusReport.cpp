/*
 * Turns a fixture of a versus season into the report that the match sheet plays. TaleOf lays the
 * base with both sides, the ground and the player's own result. If the fixture has a match record,
 * AddBattle then adds goals, squads and figures, and it relies on the sides already being in the
 * tale.
 */
#include "ui/versus/match/VersusReport.h"

#include "data/common/Lang.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "framework/TimeUtils.h"
#include "match/BattlePlayer.h"
#include "ui/versus/VersusLines.h"
#include "ui/widgets/Faces.h"
#include "versus/club/VersusFunctionHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

// A club that the season doesn't know still gets a name, an icon with number 0 and its goals, so
// the report stays complete.
MatchSide SideOf(const VersusClub* club, int goals) {
    if (!club) return {.name = Lang::Get(LangID::None), .icon = fmt::format("{}0", ResPath::CLUB_ICON), .goals = goals};
    return {.name = club->Name, .icon = BadgePath(club->Icon), .goals = goals};
}

// Serves two lists. Before the match, stayed marks the men who start; after it, those who play to
// the end, and only then are rating, goals, cards and the best-player mark filled in, so the
// line-up doesn't give the result away.
SheetMan ManOf(const VersusBattlePlayer& player, std::string_view icon, bool isOver) {
    SheetMan man{.role = RoleOf(player.State, player.FakePosition),
                 .name = player.GetName(),
                 .face = FaceOf(player.Id, icon),
                 .isCaptain = player.IsCaptain && player.IsPlaying(),
                 .stayed = isOver ? player.IsPlayingToEnd() : player.State == BattlePlayerState::FIRST};
    if (!isOver) return man;
    man.rating = player.GetScoreString();
    man.goals = static_cast<int>(player.GetGoalTime.size());
    man.cards = player.yellowCard;
    man.isMvp = player.mvp;
    return man;
}

std::vector<SheetMan> SquadOf(const VersusBattleClub& club, const MatchSide& side, bool isOver) {
    std::vector<SheetMan> men;
    for (const VersusBattlePlayer* player : club.GetShowPlayerList()) men.push_back(ManOf(*player, side.icon, isOver));
    return men;
}

// Needs the icons of both sides in the tale, as each scorer's face is made with his club's icon. A
// man with goals in minutes 12 and 70 gives two entries.
void AddGoals(MatchTale& tale, const VersusBattleClub& club, bool isHome) {
    for (const VersusBattlePlayer& player : club.PlayingList) {
        std::string face = FaceOf(player.Id, (isHome ? tale.home : tale.away).icon);
        for (int minute : player.GetGoalTime) tale.goals.push_back({minute, isHome, player.GetName(), face});
    }
}

// Adds what only the match record has: goals, line-ups, ratings and figures.
void AddBattle(MatchReport& report, const VersusBattle& battle) {
    const VersusBattleClub &home = battle.HomeClub, &away = battle.AwayClub;
    // Home's share of the ball: 30 against 20 gives 0.6. When both are 0 the default stays, which
    // avoids a division by zero.
    if (int all = home.BallControl + away.BallControl; all > 0) report.tale.pressure = double(home.BallControl) / all;
    AddGoals(report.tale, home, true);
    AddGoals(report.tale, away, false);
    // The sort must be stable: goals of the same minute keep the order in which they were added,
    // home before away.
    std::ranges::stable_sort(report.tale.goals, {}, &MatchGoal::minute);
    const MatchTale& tale = report.tale;
    report.lineups = PairUp(SquadOf(home, tale.home, false), SquadOf(away, tale.away, false));
    report.ratedSquads = PairUp(SquadOf(home, tale.home, true), SquadOf(away, tale.away, true));
    report.figures = {home, away};
}

MatchTale TaleOf(const VersusSeason& season, const VersusBattleMiniData& fixture) {
    MatchTale tale{.home = SideOf(season.GetVersusClub(fixture.HomeId), fixture.HomeGoal),
                   .away = SideOf(season.GetVersusClub(fixture.AwayId), fixture.AwayGoal),
                   .minutes = BattleTime::TOTAL_TIME};
    tale.ground = GroundOf(tale.home.icon, season.LeagueGrade, Tavo::TimeUtils::ToDateTime(fixture.Time).month);
    int own = VersusUser::Instance().ClubId(), difference = fixture.DifferenceFor(own);
    // For a match of two other clubs, own and result stay unset.
    if (own != fixture.HomeId && own != fixture.AwayId) return tale;
    tale.own = own == fixture.HomeId ? "home" : "away";
    tale.result = difference > 0 ? "won" : difference < 0 ? "lost" : "drawn";
    return tale;
}

} // namespace

MatchReport ReportOf(const VersusSeason& season, const VersusBattleMiniData& fixture) {
    std::string league = VersusFunctionHelper::GetLeagueGradeInShow(season.LeagueGrade, true);
    std::string round = std::to_string(fixture.Round());
    MatchReport report{.title = Lang::Get(LangID::LeagueRoundName, {{"LeagueShortName", league}, {"RoundName", round}}),
                       .note = MomentOf(fixture.Time),
                       .competition = "versus",
                       .tale = TaleOf(season, fixture)};
    if (fixture.BattleData) AddBattle(report, *fixture.BattleData);
    return report;
}

} // namespace Kickvale

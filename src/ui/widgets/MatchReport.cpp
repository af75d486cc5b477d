/*
 * Condenses a battle that has been played into a MatchReport of plain values, so the sheet can
 * work without the battle. ReportOf() runs the steps: TaleOf() collects the goals and both sides,
 * SquadOf() makes each squad twice, without and with results, and PairUp() joins home and away.
 * TellHalf() then limits the tale if the battle is played in halves, and ShootoutOf() adds the
 * kicks. TellApart() is a separate step on the finished report.
 */
#include "ui/widgets/MatchReport.h"

#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/common/Lang.h"
#include "data/common/TimeStamp.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/LeagueConfig.h"
#include "data/tables/WorldCupConfig.h"
#include "competitions/CourseBase.h"
#include "match/HalvesBattle.h"
#include "shell/GameManager.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"

#include <map>
#include <set>

namespace Kickvale {

namespace {

constexpr int MostStands = 3;

// Starts from the club and, for a world cup, replaces name, icon and coach from the tables. Goals
// and penalties stay those of the battle. If the national team is not found, the club's values are
// kept.
MatchSide SideOf(const BattleClubBase& club, bool isNation) {
    MatchSide side{.name = club.Name(),
                   .icon = BadgePath(club.Icon()),
                   .coach = club.GetCoachName(),
                   .goals = club.Goal.GetBattleGoal(),
                   .penalties = club.Goal.ShootoutGoal};
    const auto* team = isNation ? FindConfig<WorldCupNationalTeamConfigTable>(club.Id()) : nullptr;
    if (!team) return side;
    const auto* coach = FindConfig<WorldCupCoachConfigTable>(team->coach);
    side.name = team->Name();
    side.icon = fmt::format("{}{}", ResPath::NATIONALTEAM_ICON, team->id);
    side.coach = coach ? coach->Name() : Lang::Get(LangID::None);
    return side;
}

// His place on the pitch, seen from his own goal.
engine::Point PlaceOf(const BattlePlayer& player) {
    // Types run from 1 to 4, so the first element is only a filler. The check below keeps other
    // types off the table and puts such a player in the middle. A left-sided player of type 2
    // stands at {0.33, 0.1}.
    constexpr double Lines[] = {0, 0.5, 0.33, 0.15, 0.02}; // by the position's type
    const auto* position = FindConfig<PositionConfigTable>(player.GetPositionId());
    if (!position || position->type < 1 || position->type > 4) return {0.5, 0.5};
    switch (position->id) {
    case PositionId::LW:
    case PositionId::ML:
    case PositionId::DL: return {Lines[position->type], 0.1};
    case PositionId::RW:
    case PositionId::MR:
    case PositionId::DR: return {Lines[position->type], 0.9};
    default: return {Lines[position->type], 0.4};
    }
}

// The home side's share of the play, from the strength of both starting elevens.
double PressureOf(const BattleBase& battle) {
    auto strength = [](const BattleClubBase& club) {
        // Starting from 1 avoids 0 / 0 for sides without starters, which then share the play
        // evenly. Strengths of 299 and 99 give 300 / 400, a share of 0.75.
        double sum = 1;
        for (const BattlePlayer* player : club.PlayingList)
            if (player->state == BattlePlayerState::FIRST) sum += player->GetAtkAndDef();
        return sum;
    };
    double home = strength(battle.Home());
    return home / (home + strength(battle.Away()));
}

// Better divisions have more stands. Cup matches have the most.
int StandsAt(const BattleBase& battle) {
    const auto* league = FindConfig<LeagueConfigTable>(battle.LeagueId);
    // Level 1 gives 3 stands, level 2 gives 2 and level 3 gives 1; from level 4 on the sum falls
    // below 1 and the clamp holds it there.
    return league ? std::clamp(MostStands + 1 - league->Level, 1, MostStands) : MostStands;
}

std::string GroundOf(const BattleBase& battle, const MatchSide& home) {
    // The namespace has to be named, because plain lookup would stop at this overload with two
    // parameters.
    return Kickvale::GroundOf(home.icon, StandsAt(battle), TimeStamp::GetDateTime(GameTime::NowTime).month);
}

SheetMan ManOf(const BattlePlayer& player, bool isOver, std::string_view icon) {
    SheetMan man{.role = RoleOf(player.state, player.GetPositionId()),
                 .name = player.GetName(),
                 .face = FaceOf(player.GetID(), icon),
                 .isCaptain = player.IsPlaying() && player.IsCaptain,
                 .own = player.IsUser(),
                 .stayed = player.IsPlayingToEnd()};
    // The battle is already played when the line-up is made. Leaving here keeps ratings, goals,
    // cards and the mvp blank, and stayed tells who starts, not who lasted, so the line-up does
    // not give the match away.
    if (!isOver) {
        man.stayed = player.state == BattlePlayerState::FIRST;
        return man;
    }
    man.rating = player.GetScoreString();
    man.goals = player.goal;
    man.cards = player.yellowCard;
    man.isMvp = player.mvp;
    return man;
}

std::vector<SheetMan> SquadOf(BattleClubBase& club, const MatchSide& side, bool isOver) {
    std::vector<SheetMan> men;
    for (const BattlePlayer* player : club.GetShowPlayerList()) men.push_back(ManOf(*player, isOver, side.icon));
    return men;
}

MatchTale TaleOf(const BattleBase& battle) {
    bool isNation = battle.Type == BattleType::WORLD_CUP;
    MatchTale tale{.home = SideOf(battle.Home(), isNation),
                   .away = SideOf(battle.Away(), isNation),
                   .pressure = PressureOf(battle)};
    tale.ground = GroundOf(battle, tale.home);
    for (bool isHome : {true, false})
        for (const BattlePlayer* player : (isHome ? battle.Home() : battle.Away()).PlayingList) {
            std::string face = FaceOf(player->GetID(), (isHome ? tale.home : tale.away).icon);
            for (int minute : player->GetGoalTime)
                tale.goals.push_back({minute, isHome, player->GetName(), face, player->IsUser()});
            if (player->IsUser()) tale.ownMan = {PlaceOf(*player), player->BeginBattleTime, player->EndBattleTime};
            // The latest end of a player's time sets the length: one who is on until minute 120
            // stretches the tale to 120.
            tale.minutes = std::max(tale.minutes, player->EndBattleTime);
        }
    // Goals were gathered player by player, the home side first. The stable sort puts them in
    // order of time and leaves goals of the same minute as they were gathered.
    std::ranges::stable_sort(tale.goals, {}, &MatchGoal::minute);
    if (const BattleClubBase* own = battle.GetUserSide()) {
        tale.own = own == &battle.Home() ? "home" : "away";
        tale.result = own->ResultType > 0 ? "won" : own->ResultType < 0 ? "lost" : "drawn";
    }
    return tale;
}

Shootout ShootoutOf(const BattleBase& battle) {
    Shootout shootout;
    bool isNation = battle.Type == BattleType::WORLD_CUP;
    shootout.ground = GroundOf(battle, SideOf(battle.Home(), isNation));
    for (int i = 0; i < 2; ++i) {
        BattleClubBase& club = i == 0 ? battle.Home() : battle.Away();
        MatchSide side = SideOf(club, isNation);
        shootout.names[i] = side.name;
        shootout.icons[i] = side.icon;
        // The total comes from the side and not from the kicks below, where a kick is left out if
        // its taker is not found.
        shootout.goals[i] = side.penalties;
        for (const ShootoutResult& kick : club.ShootoutResult)
            if (const BattlePlayer* taker = club.GetPlayer(kick.PlayerId)) {
                const auto* position = FindConfig<PositionConfigTable>(taker->GetPositionId());
                shootout.kicks[i].push_back({position ? position->abbreviation() : std::string(), taker->GetName(),
                                             kick.Result, FaceOf(taker->GetID(), side.icon)});
            }
    }
    return shootout;
}

std::optional<std::array<SideFigures, 2>> FiguresIn(const BattleBase& battle) {
    auto* home = dynamic_cast<const HalvesBattleClub*>(&battle.Home());
    auto* away = dynamic_cast<const HalvesBattleClub*>(&battle.Away());
    if (!home || !away) return std::nullopt;
    return std::array<SideFigures, 2>{*home, *away};
}

// Limits the tale to the half that was just played, if the match is played in halves.
void TellHalf(const BattleBase& battle, MatchTale& tale) {
    auto* halves = dynamic_cast<const HalvesBattle*>(&battle);
    if (!halves) return;
    if (halves->State != BattleState::FIRST_HALF_END) {
        tale.from = BattleTime::FIRST_HALF_TIME; // goals of both halves can fall in this minute
        // Goals of 2 and 1 at the break add 3 to known.
        for (const BattleClubBase* side : {&battle.Home(), &battle.Away()}) tale.known += side->Goal.FirstHalfGoal;
        return;
    }
    // Overwrites what TaleOf() has set, so this has to run after it: the tale ends at the break,
    // and "half" replaces a result that is not final yet.
    tale.minutes = BattleTime::FIRST_HALF_TIME;
    tale.result = "half";
}

} // namespace

std::string GroundOf(std::string_view icon, int stands, int month) {
    std::string_view folder = icon.starts_with(ResPath::CLUB_ICON) ? "Sprites/ClubGround" : "Sprites/NationalGround";
    // An icon ending in "/12" with 5 stands in month 7 gives "12-3-7". If the path has no slash,
    // rfind returns npos, npos + 1 wraps to 0 and the whole icon is used.
    return fmt::format("{}/{}-{}-{}", folder, icon.substr(icon.rfind('/') + 1), std::clamp(stands, 1, MostStands),
                       month);
}

std::string RoleOf(int battlePlayerState, int positionId) {
    if (battlePlayerState == BattlePlayerState::NOT_PLAYING) return Lang::Get(LangID::NotPlayingCount);
    if (battlePlayerState != BattlePlayerState::FIRST) return Lang::Get(LangID::Substitute);
    const auto* position = FindConfig<PositionConfigTable>(positionId);
    return position ? position->abbreviation() : std::string();
}

void TellApart(MatchReport& report) {
    // The groups are complete before the first name is changed, so they rest on full names. As a
    // set holds each full name once, a last name is marked only if at least two different full
    // names share it.
    std::map<std::string, std::set<std::string>> men; // by last name
    for (const SheetLine& line : report.lineups)
        for (const SheetMan* man : {&line.home, &line.away}) men[LastName(man->name)].insert(man->name);
    auto mark = [&](std::string& name) {
        constexpr int AnyLength = 100;
        if (men[LastName(name)].size() < 2) return;
        name = KeptTogether(FittingName(name, AnyLength));
    };
    for (auto* lines : {&report.lineups, &report.ratedSquads})
        for (SheetLine& line : *lines)
            for (SheetMan* man : {&line.home, &line.away}) mark(man->name);
    for (MatchGoal& goal : report.tale.goals) mark(goal.scorer);
}

MatchReport ReportOf(const BattleBase& battle) {
    const CourseBase* round = RoundOf(FindLeague(battle.LeagueId), &battle);
    std::string audience = StringUtil::Grouped(battle.GetSpectatorCount());
    MatchReport report{.title = round ? round->GetRoundTitle() : std::string(),
                       .note = GlobalizationResource::GetDayString(GameTime::NowTime) + "  ·  " +
                               Lang::Get(LangID::AudienceText, {{"Count", audience}}),
                       .competition = BackdropOf(battle.Type),
                       .isFinal = round && IsFinal(battle.Type, *round),
                       .tale = TaleOf(battle),
                       .figures = FiguresIn(battle)};
    // The first pass fills lineups and the second ratedSquads, both with the icons in report.tale,
    // which is set by now.
    for (bool isOver : {false, true})
        (isOver ? report.ratedSquads : report.lineups) =
            PairUp(SquadOf(battle.Home(), report.tale.home, isOver), SquadOf(battle.Away(), report.tale.away, isOver));
    // Stays empty outside debug mode, and MatchSheet then hides its test button.
    if (GameManager::DebugModel) report.strengths = {battle.Home().ToString(), battle.Away().ToString()};
    TellHalf(battle, report.tale);
    if (battle.InShootoutTime) report.shootout = ShootoutOf(battle);
    return report;
}

} // namespace Kickvale

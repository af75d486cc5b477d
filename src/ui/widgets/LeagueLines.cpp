/*
 * Reads competitions, clubs and footballers from the running career and copies them into plain
 * lines for tables, rankings, fixtures and schedules. The helpers at the top resolve ids to names,
 * pictures and the player's own side, and the builders below share them. GroupsOf and ScheduleOf
 * put headings between such lines and note the row to begin at. Several functions answer a missing
 * season, club or id with an empty result, so callers have to expect one.
 */
#include "ui/widgets/LeagueLines.h"

#include "career/person/Person.h"
#include "competitions/cups/CupBase.h"
#include "competitions/cups/CupRules.h"
#include "competitions/leagues/League.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "competitions/worldcup/WCLConst.h"
#include "competitions/worldcup/WCLNpcPlayerManager.h"
#include "data/common/GlobalizationResource.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "data/constants/ResPath.h"
#include "data/tables/LeagueConfig.h"
#include "match/BattleBase.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// Caps league tables and rankings alike. TableOf passes the length of the capped list on as the
// number of clubs, and SecuredPlaceOf counts the rounds from it, so both rely on leagues having no
// more clubs than this.
constexpr int Shown = 20;

std::string Flag(int team) { return std::string(ResPath::NATIONALTEAM_ICON) + std::to_string(team); }

// Id 0 stands for no club; without the check it would match a player who has none.
bool IsOwnClub(int id) { return id != 0 && id == CareerPort::Current().GetClubId(); }
bool IsOwnNation(int id) { return id > 0 && id == CareerPort::Current().NationTeamId(); } // even if not called up

// What a place leads to: the continental cup, or another division.
std::string_view ProspectOf(const LeagueConfig* league, int place, int clubs) {
    if (!league) return {};
    if (league->LeadsToTheCup(place)) return "cup";
    int next = GetLeagueOfNextSeason(league->id, place, clubs);
    // Lower ids are higher divisions: from league 3, a next league of 2 is up and 4 is down. The
    // views point at literals, so copied lines may keep them.
    return next < league->id ? "up" : next > league->id ? "down" : "";
}

// Leaves both strings untouched when the id is unknown, so a default set by the caller survives,
// such as the text for no club in UserLine.
void SetSide(int battleType, int id, std::string& name, std::string& icon) {
    if (battleType == BattleType::WORLD_CUP) {
        const auto* team = FindConfig<WorldCupNationalTeamConfigTable>(id);
        if (!team) return;
        name = team->Name();
        icon = Flag(id);
    } else if (const auto* club = FindConfig<ClubConfigTable>(id)) {
        name = club->name();
        icon = BadgePath(club->icon);
    }
}

// The player's own line. At a World Cup it shows his country in place of his club.
RankingLine UserLine(bool isWorldCup) {
    const CareerPort& user = CareerPort::Current();
    RankingLine line{.name = user.Name(), .team = Lang::Get(LangID::None), .own = true};
    if (isWorldCup) SetSide(BattleType::WORLD_CUP, user.NationTeamId(), line.team, line.icon);
    else SetSide(BattleType::LEAGUE, user.GetClubId(), line.team, line.icon);
    line.face = FaceOf(user.GetID(), line.icon);
    return line;
}

RankingLine FootballerLine(int id, bool isWorldCup) {
    if (isWorldCup) {
        const WCLNPCPlayer* player = WCLNpcPlayerManager::Instance().GetNpcPlayer(id);
        if (!player) return {};
        std::string flag = Flag(player->National);
        return {.name = player->Name(), .team = player->GetNationalName(), .icon = flag, .face = FaceOf(id, flag)};
    }
    FootballerText player = CareerMode::Current().FindFootballer(id);
    // The folder is added only to a real icon; otherwise a footballer without a club would get a
    // bare folder as his picture.
    if (!player.clubIcon.empty()) player.clubIcon.insert(0, ResPath::CLUB_ICON);
    if (player.name.empty()) return {};
    return {.name = player.name, .team = player.club, .icon = player.clubIcon, .face = FaceOf(id, player.clubIcon)};
}

} // namespace

const LeagueBase* FindLeague(int id) { return CareerMode::Current().World().GetLeague(id); }

const ClubBase* OwnClub() {
    int id = CareerPort::Current().GetClubId();
    return id ? CareerMode::Current().World().FindClub(id) : nullptr;
}

// Each club meets each opponent at home and away.
bool HasPlayedAll(const ClubBase& club) {
    const LeagueBase* league = FindLeague(club.LeagueId);
    // With 20 clubs that is 2 * 19 = 38 matches. A club whose league is not found counts as not
    // finished.
    return league && club.GetTotalBattleCount() >= 2 * (int(league->Clubs.size()) - 1);
}

SeasonGoal GoalOf(const ClubBase& club) {
    bool isJudged = club.JudgedTargetId != 0;
    const CareerMode& mode = CareerMode::Current();
    const ClubTargetConfig* target =
        isJudged ? mode.FindTarget(club.JudgedTargetId) : mode.World().GetComingTarget(club);
    // Target and last rank have to be chosen together, because the target's text and rank are both
    // worked out from that last rank.
    int lastRank = isJudged ? club.JudgedLastRank : club.LastSeasonRank;
    if (!target) return {};
    // Once the season is over and nothing has been judged, the target belongs to the coming
    // season. Its text is kept, but rank 0 stops TableOf from marking a line in the finished
    // table.
    bool isOfNext = !isJudged && HasPlayedAll(club);
    return {target->GetTargetContent(lastRank), isOfNext ? 0 : target->GetTargetRank(lastRank)};
}

// While the player's match is still open, others have played already. Then the saved ranks are still those of the last
// full table, so this one is sorted anew and compared with them.
std::vector<TableLine> TableOf(const League& league) {
    std::vector<ClubBase*> clubs = league.GetRankList(Shown);
    Season::Sort(clubs);
    // Until some club has played a second match there is no earlier table, so lastRank becomes -1
    // and no climb is shown.
    bool isFirst = std::ranges::none_of(clubs, [](const ClubBase* club) { return club->GetTotalBattleCount() > 1; });
    auto before = CareerMode::Current().IsMatchOpen() ? &ClubBase::Rank : &ClubBase::LastRank;
    std::vector<TableLine> lines;
    // The place is the number of lines so far plus one, since each line is built before it is
    // added: the first club gets 0 + 1 = 1.
    for (const ClubBase* club : clubs)
        lines.push_back({.rank = int(lines.size()) + 1,
                         .lastRank = isFirst ? -1 : club->*before,
                         .name = club->Name,
                         .icon = BadgePath(club->Icon),
                         .played = club->GetTotalBattleCount(),
                         .won = club->WinCount,
                         .drawn = club->DrawCount,
                         .lost = club->LoseCount,
                         .goalDifference = club->GetGoalDifference(),
                         .points = club->GetScore(),
                         .prospect = ProspectOf(league.GetConfig(), int(lines.size()) + 1, int(clubs.size())),
                         .own = IsOwnClub(club->Id)});
    auto own = std::ranges::find_if(clubs, [](const ClubBase* club) { return IsOwnClub(club->Id); });
    // Places count from 1 and lines from 0, so a goal of 6 marks lines[5]. Goal 0 marks nothing,
    // nor does the last place, which every club would reach anyway.
    if (int goal = own == clubs.end() ? 0 : GoalOf(**own).rank; goal > 0 && goal < int(lines.size()))
        lines[size_t(goal) - 1].isGoal = true;
    return lines;
}

// A side that can still reach as many points counts as a rival, because goals may decide.
std::string_view SecuredPlaceOf(const std::vector<TableLine>& table) {
    auto own = std::ranges::find(table, true, &TableLine::own);
    if (own == table.end() || own->played == 0) return {};
    int rounds = 2 * (int(table.size()) - 1);
    // The highest total a side can still reach: 50 points after 30 of 38 rounds give 50 + 3 * 8 =
    // 74.
    auto most = [=](const TableLine& side) { return side.points + 3 * (rounds - side.played); };
    auto rivals =
        std::ranges::count_if(table, [&](const TableLine& side) { return !side.own && most(side) >= own->points; });
    // After its last match the leading side needs only rank 1, because the sorted table has
    // already settled equal points, which the rival count still treats as open.
    if (rivals == 0 || (own->rank == 1 && own->played == rounds)) return "title";
    bool isGood = own->prospect == "up" || own->prospect == "cup";
    // If four places lead to the cup and three rivals remain, the side ends fourth at worst. After
    // its last match its present place decides.
    bool isCertain =
        isGood && (own->played == rounds || rivals < std::ranges::count(table, own->prospect, &TableLine::prospect));
    return isCertain ? own->prospect : std::string_view();
}

// The teams must come in table order, as the place is simply the position in the list.
std::vector<TableLine> TableOf(const GroupBase& group, bool isOpen) {
    constexpr int GoOn = 2;
    std::vector<TableLine> lines;
    for (const CupTeam* team : group.TeamList) {
        int place = int(lines.size()) + 1, before = isOpen ? team->GroupRank : team->GroupLastRank;
        // An id without a row in the club table is taken for a nation, which decides the icon and
        // how the player's own side is recognised.
        bool isNation = FindConfig<ClubConfigTable>(team->Id()) == nullptr;
        // A saved rank of 0 means no place before and becomes -1. Filling goals makes LeagueRow
        // show scored and conceded goals in place of the difference.
        lines.push_back({.rank = place,
                         .lastRank = before > 0 ? before : -1,
                         .name = team->Club->Name,
                         .icon = isNation ? Flag(team->Id()) : BadgePath(team->Club->Icon),
                         .played = team->GroupWinCount() + team->GroupDrawCount() + team->GroupLoseCount(),
                         .won = team->GroupWinCount(),
                         .drawn = team->GroupDrawCount(),
                         .lost = team->GroupLoseCount(),
                         .points = team->GetScore(),
                         .goals = fmt::format("{}/{}", team->TotalGroupGetGoal(), team->TotalGroupLoseGoal()),
                         .prospect = place <= GoOn ? "up" : "",
                         .own = isNation ? IsOwnNation(team->Id()) : IsOwnClub(team->Id())});
    }
    return lines;
}

GroupTables GroupsOf(const CupBase& cup) {
    GroupTables tables;
    if (!cup.NowSeason) return tables;
    const GroupStageBase& stage = cup.NowSeason->GetGroupStage();
    const CupRound* round = stage.GetRoundById(stage.NowRoundId);
    // Each group is a copy, so replacing its TeamList with the sorted table leaves the stage
    // itself unchanged.
    for (GroupBase group : stage.Groups) {
        // Other cups are not sorted here, because they may draw lots for it.
        if (cup.Type == LeagueType::CHAMPIONS_LEAGUE) group.TeamList = stage.GetTable(group);
        // Taken before the heading is added, so it is the heading's own row. With groups of four,
        // the second group begins at row 5.
        int head = int(tables.rows.size());
        tables.rows.push_back(HeadLine{.title = StringUtil::NumberToChar(group.GroupId), .isGroup = true});
        for (TableLine& line : TableOf(group, round && !round->IsPlayed())) {
            if (line.own) tables.own = head;
            tables.rows.push_back(std::move(line));
        }
    }
    return tables;
}

RankingLine FootballerOf(const LeagueBase& league, int id) {
    bool isWorldCup = league.Type == LeagueType::WORLD_CUP;
    return id != 0 && id == CareerPort::Current().GetID() ? UserLine(isWorldCup) : FootballerLine(id, isWorldCup);
}

std::vector<RankingLine> RankingOf(const LeagueBase& league, int type) {
    std::vector<RankingLine> lines;
    for (const PlayerStatisticsMin& entry : league.GetPlayerRankList(type, Shown)) {
        RankingLine line = FootballerOf(league, entry.Id);
        // Ranks follow the order of the list, so footballers with equal counts still get different
        // ranks.
        line.rank = int(lines.size()) + 1;
        line.count = entry.Count;
        lines.push_back(std::move(line));
    }
    return lines;
}

std::string_view BackdropOf(int battleType) {
    if (battleType == BattleType::WORLD_CUP) return "world_cup";
    return battleType == BattleType::CHAMPIONS_LEAGUE ? "continental" : "league";
}

std::string_view BackdropOf(const LeagueBase& league) {
    if (league.Type == LeagueType::WORLD_CUP) return BackdropOf(BattleType::WORLD_CUP);
    return BackdropOf(league.Type == LeagueType::CHAMPIONS_LEAGUE ? BattleType::CHAMPIONS_LEAGUE : BattleType::LEAGUE);
}

std::string SeasonYearsOf(const LeagueBase& league) {
    int begin = league.GetNowSeason() ? league.GetNowSeason()->GetBeginYear() : 0;
    return league.Type == LeagueType::WORLD_CUP ? std::to_string(begin) : GlobalizationResource::GetSeasonString(begin);
}

const CourseBase* RoundOf(const LeagueBase* league, const BattleBase* battle) {
    const CourseBase* round = nullptr;
    // Keeps the first round that really holds the match and skips null, so it can be called for
    // each stage in turn.
    auto look = [&](const CourseBase* found) {
        if (found && !round && found->GetBattleMinData(battle->BattleID)) round = found;
    };
    if (auto* cup = battle ? dynamic_cast<const CupBase*>(league) : nullptr; cup && cup->NowSeason) {
        look(cup->NowSeason->GetEliminationStage().GetRoundById(battle->RoundId)); // both stages count from 1
        look(cup->NowSeason->GetGroupStage().GetRoundById(battle->RoundId));
    } else if (auto* domestic = battle ? dynamic_cast<const League*>(league) : nullptr; domestic && domestic->NowSeason)
        look(domestic->NowSeason->GetRound(battle->RoundId));
    return round || !league ? round : league->GetNowRound();
}

// Each cup has its own set of round types, so the battle type has to match as well.
bool IsFinal(int battleType, const CourseBase& round) {
    return (battleType == BattleType::WORLD_CUP && round.RoundType == WCLRoundType::FINALS) ||
           (battleType == BattleType::CHAMPIONS_LEAGUE && round.RoundType == ChampionsLeagueRoundType::FINALS);
}

bool IsFinal(const LeagueBase* league, const BattleMiniData& fixture) {
    auto* cup = dynamic_cast<const CupBase*>(league);
    if (!cup || !cup->NowSeason) return false;
    return std::ranges::any_of(cup->NowSeason->GetEliminationStage().Courses, [&](const auto& entry) {
        return IsFinal(fixture.LeagueType, entry.second) && entry.second.GetBattleMinData(fixture.BattleID);
    });
}

FixtureLine PairingOf(int battleType, int homeId, int awayId) {
    FixtureLine line;
    SetSide(battleType, homeId, line.homeName, line.homeIcon);
    SetSide(battleType, awayId, line.awayName, line.awayIcon);
    auto isOwn = battleType == BattleType::WORLD_CUP ? IsOwnNation : IsOwnClub;
    line.own = isOwn(homeId) ? "home" : isOwn(awayId) ? "away" : "";
    line.played = false;
    return line;
}

FixtureLine FixtureOf(const BattleMiniData& fixture, bool isDated) {
    FixtureLine line = PairingOf(fixture.LeagueType, fixture.HomeId, fixture.AwayId);
    std::string date = GlobalizationResource::GetDateString(fixture.Time);
    line.played = fixture.IsPlayed();
    line.shootout = fixture.InShootoutTime;
    line.isCup = fixture.LeagueType == BattleType::CHAMPIONS_LEAGUE;
    // The score field carries the day until the match is played; the early return below then
    // leaves note and winner unset.
    line.score = line.played ? StringUtil::Result(fixture.HomeGoal, fixture.AwayGoal) : date;
    if (!line.played) return line;
    if (isDated) line.note = date;
    if (int result = CareerMode::Current().World().GetResult(fixture); result != 0)
        line.winner = result > 0 ? "home" : "away";
    return line;
}

std::vector<FixtureLine> FixturesOf(const std::vector<const BattleMiniData*>& fixtures) {
    std::vector<FixtureLine> lines;
    for (const BattleMiniData* fixture : fixtures) lines.push_back(FixtureOf(*fixture, true));
    // Every fixture here involves the same side, so highlighting it would mark every line.
    for (FixtureLine& line : lines) line.highlightsOwn = false;
    return lines;
}

std::vector<FixtureLine> FixturesOf(const CourseBase& round) {
    std::vector<FixtureLine> lines;
    for (const auto& [id, fixture] : round.BattleDic) lines.push_back(FixtureOf(fixture));
    return lines;
}

SeasonSchedule ScheduleOf(const League& league) {
    SeasonSchedule schedule;
    if (!league.NowSeason) return schedule;
    int now = league.NowSeason->NowRoundId;
    // Round 0 means that the season has not begun, so the first round counts as next.
    bool isNext = now == 0;
    auto isWaiting = [](const FixtureLine& match) { return !match.played && !match.own.empty(); };
    for (const auto& [id, round] : league.NowSeason->Courses) {
        std::vector<FixtureLine> matches = FixturesOf(round);
        // Set before the heading is added, so next is the heading's row. The rounds have to come
        // in playing order, as isNext carries over to the following one.
        if (isNext || id == now) schedule.next = int(schedule.rows.size()); // after the last round it stays there
        // If round 5 is current and the player's match is done, round 5 sets next, then round 6
        // replaces it. While that match waits, round 5 stays.
        isNext = id == now && std::ranges::none_of(matches, isWaiting);     // the coach's own match may still be open
        schedule.rows.push_back(HeadLine{Lang::Get(LangID::RoundNameText, {{"Round", std::to_string(round.RoundName)}}),
                                         GlobalizationResource::GetDayString(round.Time)});
        for (FixtureLine& line : matches) {
            if (!line.played && line.own.empty()) line.score = "–"; // the heading shows the day
            schedule.rows.push_back(std::move(line));
        }
    }
    return schedule;
}

// Goes from id to index to neighbour and back to a league, so the id has to be one that the world
// knows.
const League& LeagueBefore(int id) {
    const LeagueManagerBase& world = CareerMode::Current().World();
    return *world.GetLeagueByIndex(world.GetPreLeagueIndex(world.GetLeagueIndex(id)));
}

const League& LeagueAfter(int id) {
    const LeagueManagerBase& world = CareerMode::Current().World();
    return *world.GetLeagueByIndex(world.GetNextLeagueIndex(world.GetLeagueIndex(id)));
}

int LastPlayedOf(const std::vector<FixtureLine>& fixtures) {
    // Expects the played fixtures first. With three played, the first open one is row 3 and the
    // answer is 2; with none played, -1 is raised to 0; with all played, it is the last row.
    auto next = std::ranges::find(fixtures, false, &FixtureLine::played);
    return std::max(int(next - fixtures.begin()) - 1, 0);
}

} // namespace Kickvale

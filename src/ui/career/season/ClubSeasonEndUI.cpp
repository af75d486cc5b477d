/*
 * Turns one side's season in one competition into a ClubSeason and hands it to the sheet. The ids
 * in the properties are resolved first, and the sheet is filled only if the league has a current
 * season and the side is found. SeasonOf then builds the value: the records table tells which
 * fields of ClubBase belong to the kind of competition, and Count adds what the players did.
 */
#include "ui/career/season/ClubSeasonEndUI.h"

#include "career/person/Person.h"
#include "career/turn/Calendar.h"
#include "competitions/LeagueManager.h"
#include "competitions/worldcup/NationalTeam.h"
#include "data/common/RankString.h"
#include "data/constants/LangID.h"
#include "data/tables/LeagueConfig.h"
#include "ui/common/AudioManager.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

// In a world cup the club id is ignored: the side is the user's team there, or null if he has
// none. The cast to a reference relies on a league of that type being a CupBase.
const ClubBase* SideIn(const LeagueBase& league, int clubId) {
    if (league.Type != LeagueType::WORLD_CUP) return CareerMode::Current().World().FindClub(clubId);
    const CupTeam* team = dynamic_cast<const CupBase&>(league).GetUserTeam();
    return team ? team->Club : nullptr;
}

// Sample: the player's club in its league, or the national team in `Cup`.
template <int Cup>
std::optional<ClubSeasonEndProperties> In() {
    const ClubBase* club = CareerMode::Current().Clubs().GetClub();
    const LeagueBase* league = club ? FindLeague(Cup ? Cup : club->LeagueId) : nullptr;
    return league && league->GetNowSeason() && SideIn(*league, club->Id)
               ? std::optional(ClubSeasonEndProperties{league->Lid, club->Id})
               : std::nullopt;
}

// Sample: a club from the continental cup, because the player's own is seldom in it.
std::optional<ClubSeasonEndProperties> InTheCup() {
    auto* cup = dynamic_cast<const CupBase*>(FindLeague(LeagueType::CHAMPIONS_LEAGUE));
    if (!cup || !cup->NowSeason) return {};
    std::vector<CupTeam*> teams = cup->NowSeason->GetGroupStage().GetTeams();
    return teams.empty() ? std::nullopt : std::optional(ClubSeasonEndProperties{cup->Lid, teams.front()->Id()});
}

const ScreenEntry<ClubSeasonEndUI> footballer{ScreenIds::ClubSeasonEndUI, In<0>, InTheCup, In<LeagueType::WORLD_CUP>},
    coach{ScreenIds::CoachClubSeasonEndUI, In<0>, InTheCup};

// Where `ClubBase` keeps a side's results in each kind of competition.
struct Record {
    // The members below are pointers to fields, so club.*record.won reads the wins in that
    // competition and the same code serves each kind.
    int type;
    LangID title, place;
    int ClubBase::*won, ClubBase::*drawn, ClubBase::*lost, ClubBase::*scored, ClubBase::*conceded;
};
// The league row has to stay first: RecordOf falls back on it, and IsGood and ReachesCup compare
// with its address to tell a league from a cup.
constexpr Record records[] = {
    {LeagueType::NORMAL, LangID::SeasonTitle, LangID::LeagueRank, &ClubBase::WinCount, &ClubBase::DrawCount,
     &ClubBase::LoseCount, &ClubBase::TotalGetGoal, &ClubBase::TotalLoseGoal},
    {LeagueType::CHAMPIONS_LEAGUE, LangID::CLSeasonTitle, LangID::CLLeagueRank, &ClubBase::CLWinCount,
     &ClubBase::CLDrawCount, &ClubBase::CLLoseCount, &ClubBase::CLTotalGetGoal, &ClubBase::CLTotalLoseGoal},
    {LeagueType::WORLD_CUP, LangID::WorldCupTitleWithYear, LangID::WorldCupRank, &ClubBase::WCLWinCount,
     &ClubBase::WCLDrawCount, &ClubBase::WCLLoseCount, &ClubBase::WCLTotalGetGoal, &ClubBase::WCLTotalLoseGoal},
};

// Returns a reference into the table, since callers compare the address; a copy would never equal
// the first row. A type without a row of its own is treated as a league.
const Record& RecordOf(const LeagueBase& league) {
    auto record = std::ranges::find(records, league.Type, &Record::type);
    return record == std::end(records) ? records[0] : *record;
}

// The most first, and of equals the lower id.
std::vector<RankingLine> Best(std::vector<PlayerStatisticsMin> counts, const ClubBase& club, const std::string& icon) {
    constexpr size_t Shown = 3;
    // Negating the count sorts it downwards while the id still goes upwards: ids 9, 4 and 2 with
    // counts 5, 7 and 5 come out as 4, 2, 9.
    std::ranges::sort(counts, {}, [](const PlayerStatisticsMin& man) { return std::pair(-man.Count, man.Id); });
    // Without the minimum, resize would fill a list of two up to three with empty entries, whose
    // ids belong to nobody.
    counts.resize(std::min(counts.size(), Shown));
    std::vector<RankingLine> lines;
    for (const PlayerStatisticsMin& man : counts)
        lines.push_back({.name = club.GetPlayer(man.Id)->Name(),
                         .face = FaceOf(man.Id, icon),
                         .count = man.Count,
                         .own = man.Id == CareerPort::Current().GetID()});
    return lines;
}

std::string TitleOf(const LeagueBase& league) {
    return Lang::Get(RecordOf(league).title, {{"Season", SeasonYearsOf(league)}});
}

std::string RankOf(const LeagueBase& league, const ClubBase& club) {
    // A national team names its own rank, so this is asked before the kind of league.
    if (auto* team = dynamic_cast<const NationalTeam*>(&club)) return team->GetRankName();
    if (league.Type == LeagueType::CHAMPIONS_LEAGUE) return CareerMode::Current().World().MakeChampionsLeagueRank(club);
    return RankString(club.Rank);
}

// In a league the first six places; in a cup more matches won than lost.
bool IsGood(const LeagueBase& league, const ClubBase& club) {
    const Record& record = RecordOf(league);
    // A rank of 0 or less is not a place and must not pass as one of the first. In a cup 3 won and
    // 2 lost is good, 2 and 2 is not.
    return &record == &records[0] ? club.Rank > 0 && club.Rank <= ClubSeason::GoodRank
                                  : club.*record.won > club.*record.lost;
}

// Has three answers: nothing for a cup, where the question doesn't arise, otherwise yes or no. A
// league without a config row gives no.
std::optional<bool> ReachesCup(const LeagueBase& league, const ClubBase& club) {
    if (&RecordOf(league) != &records[0]) return std::nullopt;
    const LeagueConfig* row = league.GetConfig();
    return row && row->LeadsToTheCup(club.Rank);
}

// Adds up what the club's footballers did, and names the best three.
void Count(ClubSeason& season, const LeagueBase& league, const ClubBase& club) {
    const BattleStatisticsHelper& statistics = league.GetNowSeason()->StatisticsHelper;
    struct Sum {
        int type;
        std::vector<RankingLine> ClubSeason::*best;
        int ClubSeason::*total; // null: `ClubBase` has counted it already
    };
    // Goals have no total here because SeasonOf takes them from the record; the statistics only
    // supply the names of the scorers.
    constexpr Sum sums[] = {{StatisticsType::Goal, &ClubSeason::scorers, nullptr},
                            {StatisticsType::Assists, &ClubSeason::assistants, &ClubSeason::assists},
                            {StatisticsType::StealsStls, &ClubSeason::stealers, &ClubSeason::steals}};
    for (const Sum& sum : sums) {
        std::vector<PlayerStatisticsMin> counts;
        // Players with a count of 0 are left out, so a list can hold fewer than three names, or
        // none.
        for (const IPlayer* player : club.Players)
            if (int count = statistics.GetClubPlayerCount(sum.type, player->GetID(), club.Id); count > 0) {
                counts.push_back({player->GetID(), count});
                if (sum.total) season.*sum.total += count;
            }
        season.*sum.best = Best(std::move(counts), club, season.icon);
    }
    // Cards only make a total and name nobody, so they need no row in the sums above.
    for (const IPlayer* player : club.Players)
        season.cards += statistics.GetPlayerCount(StatisticsType::YellowCard, player->GetID());
}

ClubSeason SeasonOf(const LeagueBase& league, const ClubBase& club) {
    const Record& record = RecordOf(league);
    bool isNation = league.Type == LeagueType::WORLD_CUP;
    ClubSeason season{.title = TitleOf(league),
                      .competition = BackdropOf(league),
                      .name = club.Name,
                      .icon =
                          fmt::format("{}{}", isNation ? ResPath::NATIONALTEAM_ICON : ResPath::CLUB_ICON, club.Icon),
                      .place = Lang::Get(record.place),
                      .rank = RankOf(league, club),
                      .isGood = IsGood(league, club),
                      .reachesCup = ReachesCup(league, club),
                      .won = club.*record.won,
                      .drawn = club.*record.drawn,
                      .lost = club.*record.lost,
                      .goals = club.*record.scored,
                      .conceded = club.*record.conceded};
    // Comes last because it adds to the totals in season and needs the icon, already set, for the
    // players' faces.
    Count(season, league, club);
    return season;
}

} // namespace

ClubSeasonEndUI::ClubSeasonEndUI(std::string_view id) : QueuePanel(id, "ClubSeasonEndUI") {}

void ClubSeasonEndUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::OTHER_BATTLE_RESULT_UI_2);
    const LeagueBase* league = FindLeague(Properties().LeagueId);
    // SideIn takes a reference and Count reads the current season, so both league and season have
    // to be there before either runs.
    const ClubBase* club = league && league->GetNowSeason() ? SideIn(*league, Properties().ClubId) : nullptr;
    if (club) _sheet.Show(SeasonOf(*league, *club));
}

} // namespace Kickvale

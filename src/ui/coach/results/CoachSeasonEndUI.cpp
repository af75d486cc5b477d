/*
 * Sums up the coach's season from his match history. `ShowHabits` counts formations, tactics and
 * footballers over the matches with the season's id, and the helpers above it pick the favourites
 * and the three most used men. Heading, portrait and ability growth are filled separately, so they
 * appear even when no match was counted. The order in which ids enter the counts matters, because
 * it settles ties.
 */
#include "ui/coach/results/CoachSeasonEndUI.h"

#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/world/CoachPlayerManager.h"
#include "data/common/RankString.h"
#include "data/common/StringUtil.h"
#include "data/constants/LangID.h"
#include "ui/career/season/SeasonHeading.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/SeasonEndAbilityData.h"
#include "world/CareerPort.h"

#include <ranges>

namespace Kickvale {

namespace {

CoachUser& Me() { return CoachUser::Instance(); }

// Sample: the season of the coach's last match.
std::optional<CoachSeasonEndProperties> Sample() {
    const CoachUserBattleHistory* last = Me().BattleManager->GetLastBattle();
    const LeagueBase* league = last ? CoachLeagueManager::Instance().GetLeague(last->LeagueId) : nullptr;
    // The season's begin year is needed below, so a league without a current season gives no
    // sample either.
    if (!league || !league->GetNowSeason()) return std::nullopt;
    return CoachSeasonEndProperties{league->Type, league->GetNowSeason()->GetBeginYear(), last->SeasonId};
}

// Sample: a cup that was over for the club before he came.
std::optional<CoachSeasonEndProperties> CupBeforeHim() {
    std::optional<CoachSeasonEndProperties> season = Sample();
    // The braces build a whole new value, reading `BeginYear` from the old one first. The season
    // id is not carried over and takes its default.
    if (season) *season = {LeagueType::CHAMPIONS_LEAGUE, season->BeginYear};
    return season;
}

const ScreenEntry<CoachSeasonEndUI> entry{ScreenIds::CoachSeasonEndUI, &Sample, &CupBeforeHim};

// How often the coach used each id, in the order of first use.
using Uses = Tavo::OrderedMap<int, int>;

// The id that was used most. Of equals, the one that came later.
int Favourite(const Uses& uses) {
    int favourite = 0, most = 0;
    for (const auto& [id, count] : uses)
        if (count >= most) {
            favourite = id;
            most = count;
        }
    return favourite;
}

RegularPlayer RegularOf(int id) {
    const CoachNPCPlayer* player = CoachPlayerManager::Instance().GetNpcPlayer(id);
    // An unknown footballer gives an empty record, which still takes up one of the three places.
    if (!player) return {};
    const ClubBase* club = player->Club;
    RegularPlayer regular{player->Name(), FaceOf(id, club ? BadgePath(club->Icon) : std::string())};
    const LeagueBase* league = club ? CoachLeagueManager::Instance().GetLeague(club->LeagueId) : nullptr;
    // Without a club, a league or a current season he keeps his name and face, and his figures
    // stay 0. The figures come from the league of his present club, whatever competition the
    // heading names.
    if (!league || !league->GetNowSeason()) return regular;
    const BattleStatisticsHelper& counts = league->GetNowSeason()->StatisticsHelper;
    regular.goals = counts.GetPlayerCount(StatisticsType::Goal, id);
    regular.assists = counts.GetPlayerCount(StatisticsType::Assists, id);
    regular.steals = counts.GetPlayerCount(StatisticsType::StealsStls, id);
    regular.deeds = counts.GetPlayerShowString(id);
    return regular;
}

std::vector<RegularPlayer> Regulars(const Uses& uses) {
    constexpr size_t Shown = 3;
    std::vector<std::pair<int, int>> sorted(uses.begin(), uses.end());
    // The sort must be stable, so that equals keep the order of first use: 11:5, 8:7, 20:5 and 3:5
    // give 8, 11 and 20, and 3 is dropped.
    std::ranges::stable_sort(sorted, std::greater(), &std::pair<int, int>::second);
    std::vector<RegularPlayer> regulars;
    for (size_t i = 0; i < std::min(sorted.size(), Shown); ++i) regulars.push_back(RegularOf(sorted[i].first));
    return regulars;
}

} // namespace

void RegularPlayerItem::Show(const RegularPlayer& player, int) {
    nameText.SetText(player.name);
    face.SetPicture(player.face);
    Set("goals", player.goals);
    Set("assists", player.assists);
    Set("steals", player.steals);
    Set("deeds", player.deeds);
}

void CoachSeasonEndUI::OnPropertiesSet() {
    ShowSeasonHeading(*this, Properties().Type, Properties().BeginYear);
    const CoachClub* club = Me().GetClub();
    // A coach without a club gets an empty side, which the portrait is given as well.
    std::string side = club ? BadgePath(club->Icon) : std::string();
    Set("side", side);
    portrait.SetPicture(BustOf(CareerPort::Current().Icon(), side));
    ShowHabits();
    abilities.SetData(GrowthSince(Me().StatisticsManager->PackData().NewYearLogData.AbilityList));
}

void CoachSeasonEndUI::ShowHabits() {
    Uses formations, tactics, players;
    // The walk goes backwards through the history, and this decides ties: `Favourite` takes the id
    // met last, `Regulars` those met first.
    for (const CoachUserBattleHistory& match : Me().BattleManager->GetHistory() | std::views::reverse) {
        if (match.SeasonId != Properties().SeasonId) continue;
        // An id of 0 is left out, or it could win as the favourite and hide a real one.
        if (match.FormationId != 0) ++formations[match.FormationId];
        if (match.TacticsId != 0) ++tactics[match.TacticsId];
        for (int id : match.PlayerList) ++players[id];
    }
    // 0 clears the picture instead of building a path that ends in 0.
    int formation = Favourite(formations);
    formationIcon.SetPicture(formation ? fmt::format("{}{}", ResPath::FORMATION_ICON, formation) : std::string());
    const auto* row = FindConfig<CoachFormationConfigTable>(formation);
    levelText.SetText(row ? StringUtil::Facts(row->Name(), LevelString(Me().FormationManager->GetLevel(formation)))
                          : "");
    const auto* tactic = FindConfig<CoachTacticsConfigTable>(Favourite(tactics));
    tacticText.SetText(tactic ? tactic->name() : Lang::Get(LangID::None));
    regulars.SetData(Regulars(players));
    // Tells the layout whether any line-up was counted for this season, since the list of regulars
    // can be empty.
    Set("hasLed", !players.empty());
}

} // namespace Kickvale

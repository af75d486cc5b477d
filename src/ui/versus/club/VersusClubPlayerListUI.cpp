/*
 * Shows the club's squad in one season as two lists, one of footballers and one of their
 * statistics grouped by position. Opening the panel and a number of game events lead to
 * RefreshPlayerDataList, which builds a club of its own from the season and the club's base data,
 * sorts it and fills both lists. The current season is brought up to the present squad and
 * condition first, while an earlier one is shown as it was recorded.
 */
#include "ui/versus/club/VersusClubPlayerListUI.h"

#include "data/constants/Vocabulary.h"
#include "persistence/records/GameData.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/widgets/Faces.h"
#include "versus/user/VersusCare.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusClubPlayerListUI> entry{
    ScreenIds::VersusClubPlayerListUI,
    [] { return VersusClubPlayerListUIProperties{VersusUser::Instance().UserSaveData.CurLeagueId}; }};

// The strongest first; of equal ones the older.
std::vector<VersusPlayer> Sorted(const VersusClub& club) {
    std::vector<VersusPlayer> players;
    for (const auto& [id, player] : club.clubPlayersDic) players.push_back(player);
    // Negative values turn the ascending order round: strength 80 at age 30 gives (-80, -30) and
    // comes before (-80, -22). Full ties keep the order of the dictionary.
    std::ranges::stable_sort(players, {}, [](const VersusPlayer& player) {
        return std::pair(-player.GetPositionAbilityScore(0), -player.CurAge);
    });
    return players;
}

// The counts come from the club that is passed in, so they belong to the season from which it was
// copied.
VersusDataLine LineOf(const VersusPlayer& player, const VersusClub& club) {
    auto count = [&](int type) { return club.GetPlayerStatistics(type, player.id); };
    return {player.id,
            player.Name(),
            FaceOf(player.id, OwnBadge()),
            count(StatisticsType::PlayingCount),
            count(StatisticsType::Goal),
            count(StatisticsType::Assists),
            count(StatisticsType::StealsStls),
            count(StatisticsType::ZeroKeeper)};
}

} // namespace

VersusClubPlayerListUI::VersusClubPlayerListUI() {
    for (std::string_view change :
         {EventConfig::VersusPlayerHpChanged, EventConfig::VersusPlayerInjuredChanged,
          EventConfig::VersusPlayerStatusChanged, EventConfig::VersusPlayerDismissed, EventConfig::VersusPlayerJoined,
          EventConfig::VersusMatchChange, EventConfig::VersusTimeChange}) // injuries heal with time
        Listen(change, [this] { RefreshPlayerDataList(); });
}

void VersusClubPlayerListUI::OnPropertiesSet() {
    tabs.SetAllOff();
    tabs.Select(0);
    RefreshPlayerDataList();
    // Scrolling to the top belongs to the opening alone. A refresh after an event does not ask for
    // it, so that it need not disturb someone who is reading further down.
    players.ScrollTo(0);
    data.ScrollTo(0);
}

void VersusClubPlayerListUI::RefreshPlayerDataList() {
    VersusUser& user = VersusUser::Instance();
    // Without a club both lists keep what they showed before.
    if (!user.MyClubBase) return;
    const VersusSeason* season = user.UserSaveData.GetSeasonByLeagueId(Properties().leagueId);
    const VersusClub* inSeason = season ? season->GetVersusClub(user.ClubId()) : nullptr;
    VersusClub club;
    // A copy, since the squad and the condition of its footballers are changed below and the
    // stored season must stay as it is. A season that is missing or lacks the club falls back to
    // the base data.
    if (inSeason) club = *inSeason;
    else club.Init(*user.MyClubBase);
    // Also true if both are null, so a club without a season gets its present condition too.
    if (season == user.GetCurrentSeason()) {
        club.UpdateFromClubBase(*user.MyClubBase); // the squad also changes after the season's end
        // Writes through pointers into the local club, before it is sorted and shown.
        for (VersusPlayer* player : club.GetVersusPlayers()) *player = VersusCare::AsNow(*player);
    }

    std::vector<VersusPlayer> squad = Sorted(club);
    std::vector<std::variant<PositionTitle, VersusDataLine>> rows;
    for (int type : {PlayerPositionType::FORWARD_FIELD, PlayerPositionType::MID_FIELD, PlayerPositionType::BACK_FIELD,
                     PlayerPositionType::GOAL_KEEPER}) {
        // The title is added before looking for footballers, so a group without any still has its
        // heading.
        rows.emplace_back(PositionTitle{type});
        for (const VersusPlayer& player : squad)
            if (player.GetPositionType() == type) rows.emplace_back(LineOf(player, club));
    }
    // The squad may be moved just now, as the loop above has read it for the last time.
    players.UpdateData(std::move(squad));
    data.UpdateData(std::move(rows));
}

} // namespace Kickvale

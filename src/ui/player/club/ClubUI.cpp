#include "ui/player/club/ClubUI.h"

#include "competitions/LeagueManager.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "ui/player/club/LeagueRankUI.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

const ScreenEntry<ClubUI> entry{ScreenIds::ClubUI};

void OpenTable(int leagueId) {
    EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::LeagueRankUI, ClubLeagueRankProperties{leagueId});
}

// A cup has a table for him once he plays in it, or once the world has seen it played.
bool HasTable(const CupBase* cup, bool (*wasPlayed)(const CupSeason&)) {
    return cup && cup->NowSeason && (cup->UserIn() || wasPlayed(*cup->NowSeason));
}

bool IsLaterSeason(const CupSeason& season) { return season.SeasonRound > 1; }

bool IsAfterFirstWorldCup(const CupSeason& season) {
    constexpr int First = 22; // of 2022: the oldest careers began before it
    return season.SeasonRound > First || (season.SeasonRound == First && season.State == SeasonState::END);
}

ClubLine LineOf(const ClubBase& club) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    const ClubTargetConfig* target = club.GetSeasonTarget();
    return {.name = club.Name,
            .icon = std::string(ResPath::CLUB_ICON) + club.Icon,
            .league = league ? league->Name() : std::string(),
            .rank = club.Rank,
            .won = club.WinCount,
            .drawn = club.DrawCount,
            .lost = club.LoseCount,
            .target = target ? target->GetTargetContent(club.LastSeasonRank) : Lang::Get(LangID::None),
            .targetRank = target ? target->GetTargetRank(club.LastSeasonRank) : 0};
}

} // namespace

ClubUI::ClubUI() : Panel(ScreenIds::ClubUI) {
    clRankBtn.OnClick([] { OpenTable(LeagueType::CHAMPIONS_LEAGUE); });
    wclRankBtn.OnClick([] { OpenTable(LeagueType::WORLD_CUP); });
    listBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::ClubPlayerUI); });
    matchBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::DetailMatchUI); });
}

void ClubUI::OnPropertiesSet() {
    const ClubBase* club = User::Instance().ClubManager->Club;
    Set("hasClub", club != nullptr);
    if (!club) return;
    clubCard.Show(LineOf(*club));
    rankBtn.OnClick([league = club->LeagueId] { OpenTable(league); });
    clRankBtn.SetActive(HasTable(LeagueManager::Instance().GetChampionsLeague(), IsLaterSeason));
    wclRankBtn.SetActive(HasTable(LeagueManager::Instance().GetWorldCupLeague(), IsAfterFirstWorldCup));
    ShowSquad(*club);

    std::vector<FixtureLine> fixtures = FixturesOf(LeagueManager::Instance().GetSeasonCourse(*club));
    emptyText.SetActive(fixtures.empty());
    int begin = LastPlayedOf(fixtures);
    list.SetData(std::move(fixtures));
    list.ScrollTo(begin);
}

void ClubUI::ShowSquad(const ClubBase& club) {
    captainText.SetText(club.GetCaptainName());
    const std::pair<int, const Text*> lines[] = {{PlayerPositionType::FORWARD_FIELD, &forwardText},
                                                 {PlayerPositionType::MID_FIELD, &midfieldText},
                                                 {PlayerPositionType::BACK_FIELD, &backText},
                                                 {PlayerPositionType::GOAL_KEEPER, &goalkeeperText}};
    for (auto [type, text] : lines)
        text->SetText(std::to_string(club.GetPlayerByPositionType(type).size()) + Lang::Get(LangID::CountName));
}

} // namespace Kickvale

/*
 * Fills the club page of a career from the club that the player belongs to. The constructor links
 * the buttons that need no club; OnPropertiesSet reads the club and fills the card, the captain,
 * the squad and the fixtures each time the page gets its properties. What differs between careers
 * comes from CareerMode and from the page names given at construction.
 */
#include "ui/career/club/ClubPage.h"

#include "competitions/cups/CupBase.h"
#include "data/common/GameTime.h"
#include "data/common/GlobalizationResource.h"
#include "ui/career/club/LeagueRankUI.h"
#include "ui/modes/CareerMode.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/LeagueLines.h"

namespace Kickvale {

namespace {

// Compared with the time that is left, so a contract that has already ended counts as ending too.
constexpr int64_t EndsSoon = 12 * GameConst::WEEK;

ClubLine LineOf(const ClubBase& club) {
    const LeagueConfig* league = FindConfig<LeagueConfigTable>(club.LeagueId);
    const CareerMode& mode = CareerMode::Current();
    // An empty goal text is replaced by the mode's words for having no target, but the goal's rank
    // is passed on as it is.
    SeasonGoal goal = GoalOf(club);
    return {.name = club.Name,
            .icon = std::string(ResPath::CLUB_ICON) + club.Icon,
            .league = league ? league->Name() : std::string(),
            .rank = mode.World().GetPlace(club),
            .won = club.WinCount,
            .drawn = club.DrawCount,
            .lost = club.LoseCount,
            .target = goal.text.empty() ? Lang::Get(mode.words.noTarget) : goal.text,
            .targetRank = goal.rank,
            .isOver = HasPlayedAll(club),
            .contractEnd = GlobalizationResource::GetDayString(mode.Clubs().CurContractEndTime),
            .isContractEnding = mode.Clubs().CurContractEndTime - GameTime::NowTime <= EndsSoon};
}

} // namespace

ClubPage::ClubPage(std::string_view id, const Pages& pages) : Panel(id), _pages(pages) {
    auto open = [](std::string_view screen) {
        return [=] { EventManager::Dispatch(EventConfig::UIOpenPanel, screen); };
    };
    Button(*this, "listBtn").OnClick(open(pages.squad));
    Button(*this, "matchBtn").OnClick(open(pages.schedule));
}

void ClubPage::OpenTable(int leagueId) const {
    EventManager::Dispatch(EventConfig::UIOpenPanel, _pages.table, ClubLeagueRankProperties{leagueId});
}

void ClubPage::LinkCup(const Button& button, int id) const {
    // The cast gives null both for an unknown id and for a league that is no cup, and the button
    // is then hidden.
    auto* cup = dynamic_cast<const CupBase*>(FindLeague(id));
    button.SetActive(cup && cup->NowSeason && HasTable(*cup));
    button.OnClick([this, id] { OpenTable(id); });
}

void ClubPage::OnPropertiesSet() {
    const ClubBase* club = OwnClub();
    // Set before the return, so that the page also learns when there is no club.
    Set("hasClub", club);
    if (!club) return;
    clubCard.Show(LineOf(*club));
    // The callback keeps the league's number and not the club, which need not live until the
    // click.
    rankBtn.OnClick([this, league = club->LeagueId] { OpenTable(league); });
    LinkCup(clRankBtn, LeagueType::CHAMPIONS_LEAGUE);
    captainFace.SetPicture(FaceOf(club->CaptainId, BadgePath(club->Icon)));
    captainText.SetText(club->GetCaptainName());
    ShowSquad(*club);

    std::vector<FixtureLine> fixtures = FixturesOf(CareerMode::Current().World().GetSeasonCourse(*club));
    emptyText.SetActive(fixtures.empty());
    // The position must be found before the list takes the fixtures, because the vector is moved
    // from afterwards.
    int begin = LastPlayedOf(fixtures);
    list.SetData(std::move(fixtures));
    list.ScrollTo(begin);
}

} // namespace Kickvale

/*
 * Draws one season of the player's club at a time, with its results, figures, best footballers and
 * fixtures, and the honours beside it. CurSeason decides which season; ShowClubInfo looks it up
 * anew and hands it, possibly null, to the methods that draw the parts. Opening the page returns
 * to the current league. The arrows go through ShowSeason, which draws a season at hand at once
 * and leaves another one to Load. Events also run ShowClubInfo, even while Load waits, so the
 * drawing methods must cope with that state.
 */
#include "ui/versus/club/VersusClubUI.h"

#include "data/common/StringUtil.h"
#include "data/common/Tips.h"
#include "data/constants/LangID.h"
#include "data/tables/CoachConfig.h"
#include "data/tables/ConfigManger.h"
#include "data/tables/HonorConfig.h"
#include "persistence/records/GameData.h"
#include "ui/versus/VersusFootballers.h"
#include "ui/versus/VersusLines.h"
#include "ui/versus/club/VersusTipList.h"
#include "ui/widgets/Faces.h"
#include "ui/widgets/Shirt.h"
#include "versus/club/VersusScreenProperties.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

constexpr int HonorsOfClub = 10; // the Type of their rows
constexpr int HonorsTab = 2;

const ScreenEntry<VersusClubUI> entry{ScreenIds::VersusClubUI};

VersusUser& Me() { return VersusUser::Instance(); }

// Null without a season, and also when the season does not have the player's club. Callers take
// both cases alike and show zeros or empty texts.
const VersusClub* ClubIn(const VersusSeason* season) { return season ? season->GetVersusClub(Me().ClubId()) : nullptr; }

} // namespace

VersusClubUI::VersusClubUI() {
    tabs.OnSelect([this](int tab) {
        if (tab != HonorsTab) return;
        // Opening the tab counts as having seen the news, so the notice is withdrawn here and not
        // when the page opens.
        Me().HonorManager.ChangeRedPointNotice(false);
        UpdateHonors();
    });
    leftArrow.OnClick([this] { ShowSeason(Me().UserSaveData.GetLastLeagueId(CurSeason)); });
    rightArrow.OnClick([this] { ShowSeason(Me().UserSaveData.GetNextLeagueId(CurSeason)); });
    squadBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusClubPlayerListUI,
                               VersusClubPlayerListUIProperties{CurSeason});
    });
    legendBtn.OnClick([] { EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusClubLegendUI); });
    usageBtn.OnClick([this] {
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusTipList, VersusTipListProperties{CurSeason});
    });
    scheduleBtn.OnClick([this] {
        // Id 0 means that no season has begun, so there is no schedule to open and the player gets
        // a tip instead.
        if (CurSeason == 0) return ErrorTips::Show(LangID::VersusWaitSeason);
        EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusScheduleUI,
                               VersusScheduleUIProperties{CurSeason, Me().ClubId()});
    });
    for (std::string_view change :
         {EventConfig::VersusMatchChange, EventConfig::VersusNameAndIconChanged, EventConfig::VersusPlayerJoined,
          EventConfig::VersusPlayerDismissed, EventConfig::VersusMainUIRedPoint})
        Listen(change, [this] { ShowClubInfo(); });
}

void VersusClubUI::OnPropertiesSet() {
    _isLoading = false; // loading ends when the page is closed
    CurSeason = Me().UserSaveData.CurLeagueId;
    tabs.SetAllOff();
    tabs.Select(0);
    ShowClubInfo();
}

void VersusClubUI::ShowClubInfo() {
    // The methods below dereference MyClubBase without a check of their own, so nothing is drawn
    // until the club exists.
    if (!Me().MyClubBase) return;
    const VersusSeason* season = Me().UserSaveData.GetSeasonByLeagueId(CurSeason);
    // An id without a season behind it means that its data cannot be found. Id 0 is not lost: the
    // club just has not played a season yet, and the schedule button stays usable to say so.
    bool isLost = !season && CurSeason != 0;
    Set("hasSeason", season != nullptr);
    Set("isLost", isLost);
    scheduleBtn.SetInteractable(!isLost);
    Set("hasPlayed", season && season->CurrentRoundPlayed > 0);
    ShowTopInfo(season);
    ShowStatistics(season);
    ShowFixtures(season);
    honorTab.Set("news", Me().HonorManager.RedPointNotice);
    if (tabs.Selected() == HonorsTab) UpdateHonors();
}

void VersusClubUI::ShowTopInfo(const VersusSeason* season) {
    const VersusUserSave& record = Me().UserSaveData;
    clubIcon.SetPicture(OwnBadge());
    clubName.SetText(Me().ClubName());
    clubValue.SetText(StringUtil::MoneyToString(Me().MyClubBase->GetClubTotalValue()));
    Set("season", season ? season->GetSeasonName() : "");
    // The loading flag belongs in both conditions because an event can redraw the page while Load
    // waits. Without it, that redraw would bring back the arrows that Load has taken away.
    Set("first", _isLoading || record.GetLastLeagueId(CurSeason) == 0);
    Set("last", _isLoading || record.GetNextLeagueId(CurSeason) == 0);

    const VersusClub* club = ClubIn(season);
    rankText.SetText(club ? RankOf(*season, club->ClubId) : "");
    // Takes the place of a missing season, so that the two helpers below need no null check. It is
    // also used when the season exists but the club is not in it.
    const VersusSeason none; // has no results
    Set("results", LastFiveOf(club ? *season : none, Me().ClubId()));
    winDrawLost.SetText(RecordOf(club ? *season : none, Me().ClubId()));
}

void VersusClubUI::ShowStatistics(const VersusSeason* season) {
    const VersusClub* club = ClubIn(season);
    auto total = [&](int type) { return club ? club->GetTotalStatistics(type) : 0; };
    const std::pair<const char*, int> figures[] = {{"goals", club ? club->TotalGoal : 0},
                                                   {"goalsLost", club ? club->ToalGoalLost : 0},
                                                   {"assists", total(StatisticsType::Assists)},
                                                   {"steals", total(StatisticsType::StealsStls)},
                                                   {"zeroKeeper", total(StatisticsType::ZeroKeeper)},
                                                   {"yellowCards", total(StatisticsType::YellowCard)},
                                                   {"redCards", total(StatisticsType::RedCard)}};
    for (auto [figure, count] : figures) View(*this, figure).Set("text", std::to_string(count));

    // With a club in the season, the formation and tactic are those used most often in it.
    // Otherwise they are the ones the club is set to now.
    const VersusClubBase& sav = *Me().MyClubBase;
    int formation = club ? sav.GetMostUsedFormationId(CurSeason) : sav.FormationId;
    const auto* tactic = FindConfig<CoachTacticsConfigTable>(club ? sav.GetMostUsedTaticId(CurSeason) : sav.TacticId);
    formationIcon.SetPicture(ResPath::FORMATION_ICON, formation);
    tacticName.SetText(tactic ? tactic->name() : "");
    if (club) ShowPlayerStatistics(*club);
}

void VersusClubUI::ShowPlayerStatistics(const VersusClub& club) {
    constexpr int Best = 3;
    const std::pair<int, Several<TopManItem>*> blocks[] = {{StatisticsType::Goal, &goalRows},
                                                           {StatisticsType::Assists, &assistRows},
                                                           {StatisticsType::StealsStls, &stealRows},
                                                           {StatisticsType::ZeroKeeper, &keeperRows},
                                                           {StatisticsType::PlayingCount, &playedRows}};
    for (auto [type, rows] : blocks) {
        std::vector<TopMan> men;
        for (auto [id, count] : club.GetTopStatisticRank(type, Best)) {
            // The ranking can name a footballer whom the club no longer has. His name then comes
            // from the statistics, so his row does not disappear.
            const VersusPlayer* player = club.GetVersusPlayer(id);
            std::string name = player ? player->Name() : club.GetStatisticPlayerName(id);
            men.push_back({Shirt::NameOn(name), FaceOf(id, OwnBadge()), count});
        }
        rows->SetData(men);
    }
}

// Scrolls to the latest result. A former season gets no new ones, so its list stays where the player has scrolled it.
void VersusClubUI::ShowFixtures(const VersusSeason* season) {
    std::vector<VersusMatchLine> lines;
    if (season)
        for (const VersusBattleMiniData* battle : VersusRounds::GetClubSchedule(season->RoundSchedule, Me().ClubId()))
            lines.push_back({season, battle, true, DayOrHourOf(battle->Time)});
    // Stores the season now being listed and compares it with the one before. Going from 3 to 4
    // gives false, and a second call with 4 gives true. It must run at each call, so it stands
    // before the early return and not inside its condition.
    bool isSame = std::exchange(_listedSeason, CurSeason) == CurSeason;
    if (isSame && CurSeason != Me().UserSaveData.CurLeagueId) return fixtures.UpdateData(std::move(lines));
    fixtures.SetData(std::move(lines));
    // Rounds count from 1 and rows from 0: after 5 rounds this is row 4, the latest result. Before
    // the first round the maximum keeps it at 0 instead of -1.
    fixtures.ScrollTo(season ? std::max(season->CurrentRoundPlayed - 1, 0) : 0);
}

void VersusClubUI::ShowSeason(int leagueId) {
    // Id 0 is what the save gives when there is no season on that side. While one season is
    // loading, further clicks are dropped, so two loads cannot overlap.
    if (leagueId == 0 || _isLoading) return;
    if (!Me().UserSaveData.GetSeasonByLeagueId(leagueId)) {
        Start(Load(leagueId));
        return;
    }
    CurSeason = leagueId;
    ShowClubInfo();
}

// Keeps the old season on the page until the answer has come. CurSeason moves only on success, so
// after a failure the player still sees the season he came from.
engine::Routine<> VersusClubUI::Load(int leagueId) {
    _isLoading = true;
    // Both arrows go at once, without a full redraw. The ShowClubInfo at the end works them out
    // again, after a failure too, and so it must come after _isLoading is cleared.
    Set("first", true);
    Set("last", true);
    bool isKnown = co_await VersusStorageHelper::Instance().GetClubSeasonData(leagueId);
    _isLoading = false;
    if (isKnown) CurSeason = leagueId;
    else ErrorTips::Show(LangID::VersusNoAnswer);
    ShowClubInfo();
}

// Honours jump each time that they are shown, so this waits until their tab is open.
void VersusClubUI::UpdateHonors() {
    std::vector<HonorLine> lines;
    for (const VersusHonorConfig& honor : ConfigList<VersusHonorConfigTable>()) {
        if (honor.Type != HonorsOfClub) continue;
        int count = Me().GetHornorGainCount(honor.id);
        HonorLine line{*PlayMode::Current().FindHonor(honor.id), count, count > 0};
        // Only an honour that has been won can open its details. The id is copied into the action,
        // which runs long after this loop has ended.
        if (count > 0)
            line.open = [id = honor.id] {
                EventManager::Dispatch(EventConfig::UIOpenPanel, ScreenIds::VersusHonorDetail,
                                       VersusHonorDetailProperties{id});
            };
        lines.push_back(std::move(line));
    }
    // The lines are collected first because a list row holds several honours, and RowsOf does the
    // grouping.
    honorScroll.SetData(HonorRowItem::RowsOf(lines));
}

} // namespace Kickvale

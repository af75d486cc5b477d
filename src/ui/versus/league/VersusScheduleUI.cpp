/*
 * Lists the matches of one season, either those of one club by day or all of them by round.
 * Opening fills in missing ids, and from then on Show reads them from the properties, finds the
 * season and leaves the rows to ShowClub or ShowAll. A tab touch or a change in the user's current
 * league runs Show again, which rebuilds the whole list and scrolls it.
 */
#include "ui/versus/league/VersusScheduleUI.h"

#include "data/constants/LangID.h"
#include "ui/common/AudioManager.h"
#include "ui/versus/VersusLines.h"
#include "versus/season/VersusRounds.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

const ScreenEntry<VersusScheduleUI> entry{ScreenIds::VersusScheduleUI};

using Rows = std::vector<std::variant<HeadLine, VersusMatchLine>>;

} // namespace

VersusScheduleUI::VersusScheduleUI() {
    tabs.OnSelect([this](int) { Show(); });
    Listen(EventConfig::VersusMatchChange, [this] {
        if (Properties().leagueId == VersusUser::Instance().UserSaveData.CurLeagueId) Show();
    });
}

void VersusScheduleUI::OnPropertiesSet() {
    AudioManager::Instance().PlaySound(SoundId::PANEL_POPUP);
    // Bound by reference, so replacing a 0 changes the properties themselves. Show and the
    // listener for match changes rely on the ids filled in here.
    auto& [leagueId, clubId] = Properties();
    if (leagueId == 0) leagueId = VersusUser::Instance().UserSaveData.CurLeagueId;
    if (clubId == 0) clubId = VersusUser::Instance().ClubId();
    tabs.Select(0);
    Show();
}

void VersusScheduleUI::Show() {
    bool isOfClub = tabs.Selected() <= 0;
    clubHead.SetActive(isOfClub);
    const VersusSeason* season = VersusUser::Instance().UserSaveData.GetSeasonByLeagueId(Properties().leagueId);
    // An unknown league empties the list, so that no rows of an earlier season stay.
    if (!season) return list.SetData(Rows());
    if (isOfClub) ShowClub(*season);
    else ShowAll(*season);
}

// Lists the matches by day, and scrolls to the latest result.
void VersusScheduleUI::ShowClub(const VersusSeason& season) {
    int clubId = Properties().clubId;
    const VersusClub* club = season.GetVersusClub(clubId);
    if (!club) return;
    clubIcon.SetPicture(ResPath::CLUB_ICON, club->Icon);
    clubName.SetText(club->Name);
    clubRank.SetText(RankOf(season, clubId));
    resultText.SetText(RecordOf(season, clubId));
    Set("results", LastFiveOf(season, clubId));
    Rows rows;
    size_t next = 0;
    std::string day;
    for (const VersusBattleMiniData* battle : VersusRounds::GetClubSchedule(season.RoundSchedule, clubId)) {
        // A heading is added when the day differs from that of the match before, so matches of one
        // day share a heading only if they are neighbours in the schedule.
        if (day != DayOf(battle->Time)) {
            day = DayOf(battle->Time);
            rows.push_back(HeadLine{day});
        }
        // Taken before the match is added, so it is the index that the match will get. With a
        // heading at 0, a played match at 1, a heading at 2 and an unplayed match at 3, the list
        // scrolls to 1.
        if (battle->State == VersusRoundStatus::Played) next = rows.size();
        rows.push_back(VersusMatchLine{&season, battle, true, HourOf(battle->Time)});
    }
    list.SetData(std::move(rows));
    list.ScrollTo(static_cast<int>(next));
}

void VersusScheduleUI::ShowAll(const VersusSeason& season) {
    Rows rows;
    std::optional<size_t> next;
    for (const VersusCourseRound& round : season.RoundSchedule) {
        // Taken before the heading is added, so the list scrolls to the heading of the first
        // unplayed round. After two played rounds of 4 matches, each with its heading, that is row
        // 10. When all rounds are played it scrolls to the top.
        if (!round.IsPlayed() && !next) next = rows.size();
        rows.push_back(HeadLine{Lang::Get(LangID::RoundNameText, {{"Round", std::to_string(round.RoundId)}}),
                                DayOf(round.RoundTime)});
        for (const auto& [id, battle] : round.BattleDic)
            rows.push_back(VersusMatchLine{&season, &battle, false, HourOf(battle.Time)});
    }
    list.SetData(std::move(rows));
    list.ScrollTo(static_cast<int>(next.value_or(0)));
}

} // namespace Kickvale

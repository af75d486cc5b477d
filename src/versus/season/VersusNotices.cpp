#include "versus/season/VersusNotices.h"

#include "data/common/Lang.h"
#include "data/common/PlatformPorts.h"
#include "data/constants/LangID.h"
#include "data/constants/VersusConst.h"
#include "engine/Settings.h"
#include "framework/TimeUtils.h"
#include "versus/results/VersusBattleResultUIManager.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using Tavo::TimeUtils;

namespace {

constexpr const char *SeasonStart = NotificationPort::Versus_SeasonStart_Notification_Identifer,
                     *SeasonEnd = NotificationPort::Versus_SeasonEnd_Notification_Identifer,
                     *Round = NotificationPort::Versus_SeasonRound_Notification_Identifer;
constexpr int LastRoundToShowStart = 3;
constexpr int FirstHour = 9; // no notice of earlier matches, as they would wake people
constexpr int64_t LeastWarning = 180;
constexpr int MatchesAhead = 3; // later matches are announced when these were played

void Send(const std::string& identifier, LangID title, LangID text, int64_t time) {
    if (NotificationPort* desktop = NotificationPort::Find())
        desktop->SendNotifications(identifier, Lang::Get(title), Lang::Get(text), time);
}

void AnnounceRounds(const VersusSeason& season, int64_t sysTime) {
    int left = MatchesAhead;
    for (const VersusBattleMiniData* battle :
         VersusRounds::GetClubSchedule(season.RoundSchedule, VersusUser::Instance().ClubId())) {
        if (battle->State == VersusRoundStatus::Played) continue;
        if (left-- == 0) return;
        if (TimeUtils::ToDateTime(battle->Time).hour < FirstHour) continue;
        int round = battle->Round();
        if (battle->Time - sysTime >= LeastWarning)
            Send(Round + std::to_string(round - 1), LangID::VersusRoundNotifyTitle, LangID::VersusRoundNotifyContent,
                 battle->Time);
        if (round == VersusConst::LEAGUE_ROUNDS)
            Send(SeasonEnd, LangID::VersusSeasonEndNotifyTitle, LangID::VersusSeasonEndNotifyContent, battle->Time);
    }
}

void ShowSeasonStart(const VersusSeason& season) {
    if (season.IsEnd() || season.CurrentRoundPlayed > LastRoundToShowStart) return;
    VersusBattleResultUIManager::Instance().AddSeasonBegin(SeasonBeginType::Normal);
}

// Shows a new season, and the rounds that were played while he was away: only when there were several, as for a single
// one the home screen says enough. A player may have clubs at several services and play them in turns, so what he has
// seen is kept for each club.
void ShowWhatIsNew(const VersusSeason& season) {
    const VersusClubFolder& folder = VersusStorageHelper::Instance().Folder();
    std::string league = folder.Setting(folder.SeenLeague), round = folder.Setting(folder.SeenRound),
                rank = folder.Setting(folder.SeenRank);
    VersusNewsProperties seen;
    if (engine::Settings::GetInt(league) == season.LeagueId)
        seen = {static_cast<int>(engine::Settings::GetInt(round)), static_cast<int>(engine::Settings::GetInt(rank))};
    else ShowSeasonStart(season);
    if (!season.IsEnd() && season.CurrentRoundPlayed > seen.round + 1)
        VersusBattleResultUIManager::Instance().ShowNews(seen);
    engine::Settings::SetInt(league, season.LeagueId);
    engine::Settings::SetInt(round, season.CurrentRoundPlayed);
    engine::Settings::SetInt(rank, season.GetClubLeagueRank(VersusUser::Instance().ClubId()));
}

} // namespace

void VersusNotices::AnnounceSeasonStart(int64_t sysTime) {
    int64_t time = VersusUser::Instance().NextGroupTime(sysTime);
    if (time > sysTime)
        Send(SeasonStart, LangID::VersusSeasonStartNotifyTitle, LangID::VersusSeasonStartNotifyContent, time);
}

void VersusNotices::CancelSeasonStart() {
    if (NotificationPort* desktop = NotificationPort::Find()) desktop->Cancel(SeasonStart);
}

void VersusNotices::Update(const VersusSeason& season, int64_t sysTime) {
    AnnounceRounds(season, sysTime);
    ShowWhatIsNew(season);
}

} // namespace Kickvale

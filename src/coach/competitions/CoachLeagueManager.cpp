/*
 * Connects the shared league manager with the coach's career: it makes the coach's kinds of
 * season, passes finished matches on to them, and saves and restores the competitions. Seasons are
 * reached by league id through GetSeason. A saved career comes back in two steps: LoadData
 * restores the leagues and the cup, then LoadBattles lets their seasons read the stored matches,
 * so the seasons have to be in place before the second step.
 */
#include "coach/competitions/CoachLeagueManager.h"

#include "coach/competitions/CoachCLSeason.h"
#include "coach/competitions/CoachSeason.h"
#include "coach/world/CoachClubManager.h"
#include "competitions/leagues/LeagueSave.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/AchievementConst.h"
#include "data/tables/HonorConfig.h"
#include "engine/Clock.h"
#include "persistence/RecordManager.h"
#include "persistence/records/CoachLeagueSaveData.h"
#include "world/CareerPort.h"

namespace Kickvale {

namespace {

constexpr int titleAchievements[] = {AchievementId::CoachScoreWithChampion, AchievementId::CoachChampionInAllSLeague,
                                     AchievementId::CoachContinuousChampionWithClub};

} // namespace

CoachLeagueManager::~CoachLeagueManager() = default;

CoachLeagueManager::CoachLeagueManager()
    : LeagueManagerBase({&HonorOfTitle<CoachHonorConfigTable>, titleAchievements,
                         AchievementId::CoachContinuousCLChampionWithClub}) {}

ClubBase* CoachLeagueManager::FindClub(int id) const { return CoachClubManager::Instance().GetClub(id); }

std::unique_ptr<Season> CoachLeagueManager::MakeSeason(League& league, int seasonRound) {
    return std::make_unique<CoachSeason>(league, seasonRound);
}

std::unique_ptr<CupSeason> CoachLeagueManager::MakeSeason(ChampionsLeague& cup, int seasonRound) {
    return std::make_unique<CoachCLSeason>(cup, seasonRound);
}

// The dynamic_cast crosses from the season class that the league knows to its CoachSeasonBase
// side. The result is null for an unknown league and for one without a present season, so callers
// must check it.
CoachSeasonBase* CoachLeagueManager::GetSeason(int leagueId) const {
    const LeagueBase* league = GetLeague(leagueId);
    return league ? dynamic_cast<CoachSeasonBase*>(league->GetNowSeason()) : nullptr;
}

void CoachLeagueManager::EndBattle(const CoachBattleMiniSaveData& battle) {
    // Drops a match that is over or not in the present round, so that the round is not ended for
    // it. A fixture that is found also proves that the league and its season exist, which the next
    // two lines rely on.
    if (!GetFixture(battle)) return;
    GetSeason(battle.LeagueId)->EndBattle(battle);
    GetLeague(battle.LeagueId)->GetNowSeason()->EndNowRound();
}

std::optional<CoachFixture> CoachLeagueManager::GetFixture(const CoachBattleMiniSaveData& battle) const {
    const CoachSeasonBase* season = GetSeason(battle.LeagueId);
    return season ? season->GetFixture(battle.BattleId) : std::nullopt;
}

void CoachLeagueManager::CheckMonthMvp() {
    const ClubBase* club = FindClub(CareerPort::Current().GetClubId());
    const League* league = club ? GetDomesticLeague(club->LeagueId) : nullptr;
    if (!league || !league->NowSeason) return;
    engine::Date begin = TimeStamp::GetDateTime(GameTime::NowTime);
    // Goes one month back. Month 1 of year 5 drops to 0 and so becomes month 12 of year 4, with
    // the same day.
    if (--begin.month == 0) begin = {begin.year - 1, 12, begin.day};
    CoachSeason::Of(*league).SelectMonthMvp(TimeStamp::DateTimeToTimeStamp(begin), GameTime::NowTime);
}

const BattleStatisticsHelper* CoachLeagueManager::GetSeasonStatistics(int leagueId) const {
    const LeagueBase* league = GetLeague(leagueId);
    return league ? league->GetStatisticsHelper() : nullptr;
}

void CoachLeagueManager::Save() {
    CoachLeagueManagerSaveData data;
    for (const League* league : GetNormalLeagues()) {
        data.List.push_back(LeagueSave::Pack<CoachLeagueSaveData>(*league));
        // The monthly winners belong to CoachSeason, so they are added to the packed season by
        // hand. LoadData puts them back in the same way.
        if (league->NowSeason) data.List.back().NowSeason->MonthMvpIdList = CoachSeason::Of(*league).MonthMvpIdList;
    }
    if (const ChampionsLeague* cup = GetChampionsLeague())
        data.ChampionsLeague = cup->PackData<CoachChampionsLeagueSaveData>();
    ILoadExtension::SaveData(data, true);
}

bool CoachLeagueManager::LoadData() {
    auto data = ILoadExtension::LoadData<CoachLeagueManagerSaveData>();
    if (!data) return false;
    for (const CoachLeagueSaveData& saved : data->List) {
        League* league = GetDomesticLeague(saved.Lid);
        if (!league || !saved.NowSeason) continue;
        LeagueSave::Load(*league, saved);
        // Of dereferences the league's season, so this has to stay after the load.
        CoachSeason::Of(*league).MonthMvpIdList = saved.NowSeason->MonthMvpIdList;
    }
    if (ChampionsLeague* cup = GetChampionsLeague()) cup->LoadData(data->ChampionsLeague);
    return true;
}

engine::Routine<> CoachLeagueManager::LoadBattles() {
    std::vector<CoachSeasonBase*> seasons;
    for (const League* league : GetNormalLeagues()) seasons.push_back(GetSeason(league->Lid));
    if (const ChampionsLeague* cup = GetChampionsLeague()) seasons.push_back(GetSeason(cup->Lid));
    // Leagues without a season are dropped before the number is announced, so that it equals the
    // number of steps that the loop reports.
    std::erase(seasons, nullptr);
    RecordManager::Instance().SetLocalRecordNum(static_cast<int>(seasons.size()));
    constexpr double LongestFrame = 0.05; // seconds
    double begin = engine::Clock::RealTime();
    for (CoachSeasonBase* season : seasons) {
        season->LoadBattle();
        RecordManager::Instance().AddLocalRecordNum();
        // Seasons are read back to back until 0.05 seconds have passed. If each takes 0.02, the
        // third brings the total to 0.06 and a frame is let through. The clock then starts again,
        // so that the wait itself does not count.
        if (engine::Clock::RealTime() - begin < LongestFrame) continue;
        co_await engine::NextFrame();
        begin = engine::Clock::RealTime();
    }
}

} // namespace Kickvale

/*
 * Adds a finished match to the footballer's career record and answers questions about his titles
 * and awards. BattleEnd leads: CountResult moves the winning and unbeaten runs, CountShow turns
 * his play into a GameData and raises the career totals, and the GameData then goes into the table
 * of its competition by year and club. Part of the runs lives in the user's ClubManager, the rest
 * in this record. The abilities at the start of a year are kept beside it, and LoadData brings the
 * older form of them up to date.
 */
#include "career/player/UserStatisticsManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/club/UserClubManager.h"
#include "career/player/User.h"
#include "career/player/UserAbilityManager.h"
#include "career/player/UserHonorManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/common/TimeStamp.h"
#include "data/constants/HonorId.h"
#include "data/constants/Vocabulary.h"

namespace Kickvale {

void UserStatisticsManager::BattleEnd(PlayerBattle& battle) {
    const LeagueBase* league = LeagueManager::Instance().GetLeague(battle.LeagueId);
    const SeasonBase* season = league ? league->GetNowSeason() : nullptr;
    const BattlePlayer* player = battle.GetUserPlayer();
    // Without a season or the user's player nothing is counted, not even the result.
    if (!season || !player) return;
    // Comes before the check for an empty match, so the runs move even when he has no figures of
    // his own.
    CountResult(battle.GetUserBattleResult());
    GameData match = CountShow(*player);
    if (match.IsEmpty()) return;
    AchievementManager& achievements = AchievementManager::Instance();
    int year = season->GetBeginYear(), club = player->Club->Id();
    if (battle.Type == BattleType::WORLD_CUP) {
        WCLGameDataManager.AddRecord(year, club, match);
        // The match is already in the table; leaving here only skips the count of matches with a
        // goal.
        if (player->goal == 0) return;
        // Counts matches, not goals: three goals in one match add one.
        ++BattleCountInOneWorldCupWithGoal;
        achievements.Check(AchievementId::GoalForAllInOneWorldCup);
    } else if (battle.Type == BattleType::CHAMPIONS_LEAGUE) {
        ChampionsLeagueGameDataManager.AddRecord(year, club, match);
    } else {
        // Every type other than the two above lands here.
        NormalLeagueGameDataManager.AddRecord(year, club, match);
        achievements.Check(AchievementId::MVPInOneSeason);
    }
}

// Whatever is neither LOSE nor WIN counts as a draw, which ends the winning run but not the
// unbeaten one. Two wins and a draw, starting from zero, leave ContinuousWinCount at 0 and
// ContinuousNoLoseCount at 3.
void UserStatisticsManager::CountResult(int resultType) {
    UserClubManager& club = *User::Instance().ClubManager;
    if (resultType == BattleResultType::LOSE) {
        club.ContinuousWinCount = club.ContinuousNoLoseCount = 0;
        MissContinuousNoLoseCount();
        return;
    }
    bool won = resultType == BattleResultType::WIN;
    WinCount += won;
    club.ContinuousWinCount = won ? club.ContinuousWinCount + 1 : 0;
    ++club.ContinuousNoLoseCount;
    AddContinuousNoLoseCount();
}

// Changes career totals while it fills the match's figures, so it may run only once for a match.
GameData UserStatisticsManager::CountShow(const BattlePlayer& player) {
    constexpr int HatTrick = 3;
    GameData match;
    match.PlayingCount = player.IsPlaying();
    match.SubstituteCount = player.state == BattlePlayerState::SUBSTITUTE_PLAYING;
    match.MvpCount = player.mvp;
    match.GoalCount = player.goal;
    // At most one for a match: six goals are still one hat-trick.
    match.HatTrickCount = player.goal >= HatTrick;
    match.AssistsCount = player.assists;
    match.RedCardCount = player.HaveRedCard();
    // Also at most one, and none if he has a red card, so a match counts under one colour only.
    match.YellowCardCount = player.yellowCard > 0 && !player.HaveRedCard();
    match.StealsStlsCount = player.stealsStls;
    match.HurtCount = player.hurt;
    match.BlockCount = player.block;
    match.ZeroKeeperCount = player.zeroKeeper;

    // Only a place in the first eleven continues this run; coming on as a substitute sets it back
    // to 0.
    ContinuousFirst = player.state == BattlePlayerState::FIRST ? ContinuousFirst + 1 : 0;
    TotalPlayingCount += match.PlayingCount;
    if (player.mvp) {
        ++Mvp;
        User::Instance().HonorManager->AddHonor(HonorId::MVP);
        User::Instance().ClubManager->AddGoodFeeling(GoodFeelingConst::GET_MVP);
        AchievementManager::Instance().AddMVPByPlayerPosition(player.GetPositionId());
    }
    if (player.goal > 0) {
        TotalGoal += player.goal;
        AchievementManager::Instance().Check(AchievementId::GoalInLife);
    }
    return match;
}

// --- Titles and awards -----------------------------------------------------------------------------------------

void UserStatisticsManager::AddLeagueMvp(int lid) {
    ++LeagueMvp;
    // Both counts have to rise together, because GetLeagueMvpCount reads the total for 0 and the
    // map for a single league.
    ++LeagueMvpDic[lid];
}

int UserStatisticsManager::GetLeagueMvpCount(int lid) const {
    const int* count = Tavo::Find(LeagueMvpDic, lid);
    return lid == 0 ? LeagueMvp : count ? *count : 0;
}

int UserStatisticsManager::GetLeagueChampionCount(int lid) const {
    const int* count = Tavo::Find(LeagueChampion, lid);
    return lid == 0 ? GetTotalChampionCount() : count ? *count : 0;
}

int UserStatisticsManager::GetTotalChampionCount() const {
    int total = 0;
    // Summed afresh each time, so AddChampion has only the map to keep up to date.
    for (const auto& [lid, count] : LeagueChampion) total += count;
    return total;
}

void UserStatisticsManager::AddContinuousNoLoseCount() {
    ContinuousNoLose.Succeed(User::Instance().ClubManager->GetClubId());
}

void UserStatisticsManager::AddContinuousCLChampion() {
    ContinuousCLChampion.Succeed(User::Instance().ClubManager->GetClubId());
}

// --- The year --------------------------------------------------------------------------------------------------

bool UserStatisticsManager::CheckClearSeason() const {
    return TimeStamp::GetDateTime(NewYearLogData.CTime).year != GameTime::GetYearInt();
}

void UserStatisticsManager::YearLog() {
    // Further calls in the same year do nothing, so the values from its start are not overwritten
    // by later ones.
    if (CheckClearSeason()) NewYearLogData = {User::Instance().AbilityManager->GetAbilityList(), GameTime::NowTime};
}

// Older saves kept one year in another form.
void UserStatisticsManager::LoadData(const StatisticsSaveData& data) {
    // Replaces the whole record, so it has to come before the conversion below, which writes into
    // it.
    static_cast<StatisticsSaveData&>(*this) = data;
    if (YearLogData.CTime == 0) return;
    NewYearLogData = {YearLogData.AbilityList, YearLogData.CTime};
    // Takes the present club from the user, so his ClubManager must already hold it.
    NormalLeagueGameDataManager.LoadFromYearLogData(YearLogData, GameTime::GetYearForStatistics(),
                                                    User::Instance().ClubManager->GetClubId());
    // Cleared only after both conversions have read it. PackData hands out this same record, so
    // the old form would otherwise be saved and converted again.
    YearLogData.Clear();
}

} // namespace Kickvale

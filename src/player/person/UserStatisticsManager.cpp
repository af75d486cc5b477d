/*
 * Turns each finished match, and each title, into the career's numbers. BattleEnd leads a match
 * through two steps: CountResult moves the winning and unbeaten runs, then CountShow builds a
 * GameData of what the footballer did and raises the career totals on the way. That GameData is
 * filed by year and club with the manager of the competition. The rest keeps yearly notes: the
 * titles in the continental cup and a snapshot of the abilities, which LoadData can also fill from
 * an older save.
 */
#include "player/person/UserStatisticsManager.h"

#include "career/achievements/AchievementManager.h"
#include "competitions/LeagueManager.h"
#include "data/common/GameTime.h"
#include "data/constants/HonorId.h"
#include "data/constants/Vocabulary.h"
#include "player/club/UserClubManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"

namespace Kickvale {

void UserStatisticsManager::BattleEnd(PlayerBattle& battle) {
    const LeagueBase* league = LeagueManager::Instance().GetLeague(battle.LeagueId);
    const SeasonBase* season = league ? league->GetNowSeason() : nullptr;
    const BattlePlayer* player = battle.GetUserPlayer();
    // Without a season there is no year to file under, so nothing is counted then, not even the
    // result.
    if (!season || !player) return;
    // The result counts before the footballer's own part is looked at, so a match that he watched
    // from the bench still moves the runs.
    CountResult(battle.GetUserBattleResult());
    GameData match = CountShow(*player);
    // CountShow has already run by now, so a match with nothing to file has still ended the run of
    // starts.
    if (match.IsEmpty()) return;
    int year = season->GetBeginYear(), club = player->Club->Id(), division = battle.GetUserClub()->Club.LeagueId;
    if (battle.Type == BattleType::WORLD_CUP) {
        WCLGameDataManager.AddRecord(year, club, match);
        // Adds a bool, so this counts matches and not goals: a hat-trick adds 1.
        BattleCountInOneWorldCupWithGoal += player->goal > 0;
    } else if (battle.Type == BattleType::CHAMPIONS_LEAGUE) {
        ChampionsLeagueGameDataManager.AddRecord(year, club, match, division);
    } else {
        NormalLeagueGameDataManager.AddRecord(year, club, match, division);
    }
}

void UserStatisticsManager::CountResult(int resultType) {
    UserClubManager& club = *User::Instance().ClubManager;
    if (resultType == BattleResultType::LOSE) {
        club.ContinuousWinCount = club.ContinuousNoLoseCount = 0;
        ContinuousNoLose.Miss();
        return;
    }
    // A draw gets here too. With 5 wins in a row and 8 matches unbeaten, it leaves 0 and 9, while
    // a defeat sets both to 0.
    bool won = resultType == BattleResultType::WIN;
    WinCount += won;
    club.ContinuousWinCount = won ? club.ContinuousWinCount + 1 : 0;
    ++club.ContinuousNoLoseCount;
    ContinuousNoLose.Succeed(club.GetClubId());
}

GameData UserStatisticsManager::CountShow(const BattlePlayer& player) {
    constexpr int HatTrick = 3;
    GameData match;
    match.PlayingCount = player.IsPlaying();
    match.SubstituteCount = player.state == BattlePlayerState::SUBSTITUTE_PLAYING;
    match.MvpCount = player.mvp;
    match.GoalCount = player.goal;
    match.HatTrickCount = player.goal >= HatTrick;
    match.AssistsCount = player.assists;
    match.RedCardCount = player.HaveRedCard();
    // A sending-off hides the cautions, and several cautions count once: two yellows with a red
    // give red 1, yellow 0.
    match.YellowCardCount = player.yellowCard > 0 && !player.HaveRedCard();
    match.StealsStlsCount = player.stealsStls;
    match.HurtCount = player.hurt;
    match.BlockCount = player.block;
    match.ZeroKeeperCount = player.zeroKeeper;

    // Only a place in the first eleven keeps this run alive; coming on as a substitute ends it.
    ContinuousFirst = player.state == BattlePlayerState::FIRST ? ContinuousFirst + 1 : 0;
    TotalPlayingCount += match.PlayingCount;
    if (player.mvp) {
        User::Instance().HonorManager->AddHonor(HonorId::MVP);
        ++Mvp;
        User::Instance().ClubManager->AddGoodFeeling(GoodFeelingConst::GET_MVP);
        AchievementManager::Instance().AddMVPByPlayerPosition(player.GetPositionId());
    }
    TotalGoal += player.goal;
    return match;
}

void UserStatisticsManager::AddContinuousCLChampion() {
    // Sets the year instead of adding to it, so a second call in the same year leaves this entry
    // at 1.
    ChampionsLeagueChampion[GameTime::GetYearInt()] = 1;
    ContinuousCLChampion.Succeed(User::Instance().ClubManager->GetClubId());
}

void UserStatisticsManager::YearLog() {
    if (CheckClearSeason()) LogAbilities();
}

void UserStatisticsManager::LogAbilities() {
    // Each call replaces the snapshot before it, so growth is measured from the latest one.
    NewYearLogData = {User::Instance().AbilityManager->GetAbilityList(), GameTime::NowTime};
}

// Older saves kept one year in another form.
void UserStatisticsManager::LoadData(const StatisticsSaveData& data) {
    // Assigns only the saved part of the object, through its base class.
    static_cast<StatisticsSaveData&>(*this) = data;
    if (YearLogData.CTime == 0) return;
    NewYearLogData = {YearLogData.AbilityList, YearLogData.CTime};
    NormalLeagueGameDataManager.LoadFromYearLogData(YearLogData, GameTime::GetYearForStatistics(),
                                                    User::Instance().ClubManager->GetClubId());
    // Emptying the old form has to come last, since both conversions above read it.
    YearLogData.Clear();
}

} // namespace Kickvale

/*
 * Settles a finished match for the footballer and answers questions about his recent league
 * matches. EndBattle takes over the match and hands out experience, fans, money and achievements
 * in a fixed order, through the managers of the User singleton, so a career must be running.
 * League matches also go to the front of a history of limited length. The queries further down
 * read that history from the newest match on, and LoadData and PackData carry it to and from the
 * save record.
 */
#include "career/player/UserBattleManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/club/UserClubManager.h"
#include "career/player/User.h"
#include "career/player/UserModel.h"
#include "career/player/UserStatisticsManager.h"
#include "career/training/UserTrainManager.h"
#include "data/common/XShake.h"
#include "data/constants/GameConst.h"
#include "data/world/BattleMiniData.h"
#include "data/world/CareerPort.h"
#include "engine/core/Number.h"

#include <algorithm>

namespace Kickvale {

using engine::ToInt;

namespace {

// Older matches are dropped, so no query can look back further than this.
constexpr size_t HistoryLength = 100;
constexpr size_t AverageLength = 10;
constexpr int NEED_LOSANGELES_TRAIN_MIN_TIMES = 2; // matches for which he was not chosen, until he gets up early

bool IsPlaying(const UserBattleHistory& match) {
    return match.UserBattleState == BattlePlayerState::SUBSTITUTE_PLAYING ||
           match.UserBattleState == BattlePlayerState::FIRST;
}

// What an achievement's rule is given, and after which matches it is asked.
enum class Given { Nothing, Player, Battle, Type, Mvp, Club };
// ForClub asks whether he has a club, whatever kind of match it was; the others compare the kind.
enum class After { Any, League, ChampionsLeague, WorldCup, ForClub };

// A row that names no After is checked after every match in which he has a player.
struct BattleAchievement {
    int id;
    Given given;
    After after = After::Any;
};

constexpr BattleAchievement battleAchievements[] = {
    {AchievementId::InStartLineup, Given::Player},
    {AchievementId::StartLineupForAll, Given::Player},
    {AchievementId::MVPInFirstBattle, Given::Nothing},
    {AchievementId::BattleInOneYear, Given::Nothing},
    {AchievementId::GoalInOneYear, Given::Nothing},
    {AchievementId::MVP, Given::Mvp},
    {AchievementId::Goal3InOneBattle, Given::Player},
    {AchievementId::Assist3InOneBattle, Given::Player},
    {AchievementId::BattleInChampionLeague, Given::Type},
    {AchievementId::GoalInNationalTeam, Given::Battle},
    {AchievementId::Goal4InOneBattle, Given::Player},
    {AchievementId::Goal5InOneBattle, Given::Player},
    {AchievementId::GoalInFirst3Minute, Given::Player},
    {AchievementId::DrawBall, Given::Battle},
    {AchievementId::WinningBallWithoutExtraTime, Given::Battle},
    {AchievementId::WinInShootTimeAndGoal, Given::Battle},
    {AchievementId::WinInShootTimeButLoseGoal, Given::Battle},
    {AchievementId::WinInExtraTime, Given::Battle},
    {AchievementId::BattleForNationalTeam, Given::Type},
    {AchievementId::ContinuousInStartLineup, Given::Nothing},
    {AchievementId::ContinuousVictoryInOneClub, Given::Nothing},
    {AchievementId::ContinuousNoLoseInOneClub, Given::Nothing},
    {AchievementId::NineAgainstZero, Given::Battle},
    {AchievementId::Goal5In9Minute, Given::Player},
    {AchievementId::MVPWhenRedCard, Given::Player},
    {AchievementId::GoalInOneCLSeason, Given::Battle, After::ChampionsLeague},
    {AchievementId::GoalInOneWorldCup, Given::Battle, After::WorldCup},
    {AchievementId::BattleInWorldCupInOneLife, Given::Nothing, After::WorldCup},
    {AchievementId::HatTrickInOneSeason, Given::Nothing, After::League},
    {AchievementId::GoalInOneSeason, Given::Nothing, After::League},
    {AchievementId::AssistInOneSeason, Given::Nothing, After::League},
    {AchievementId::InjuryInOneSeason, Given::Nothing, After::League},
    {AchievementId::HatTrickInLife, Given::Nothing},
    {AchievementId::ZeroKeeperInLife, Given::Nothing},
    {AchievementId::GoalAsBack, Given::Player},
    {AchievementId::ClubGoalInOneSeason, Given::Club, After::ForClub},
    {AchievementId::ClubResultInOneSeason, Given::Club, After::ForClub},
    {AchievementId::HatTrickAgainstOldClub, Given::Battle, After::ForClub},
};

} // namespace

void UserBattleManager::EndBattle(std::unique_ptr<PlayerBattle> battle) {
    if (!battle) return;
    // The match stays in CurBattle after this call, so the references handed to the steps below
    // remain valid throughout.
    CurBattle = std::move(battle);
    // Cup and national team matches stay out of the history, and so out of all averages and
    // streaks.
    if (CurBattle->Type == BattleType::LEAGUE) AddHistory(*CurBattle);
    // Comes before the check for his player: a match without him still hands out experience
    // shares.
    SettleExp(*CurBattle);
    BattlePlayer* player = CurBattle->GetUserPlayer();
    if (!player) return;
    User& user = User::Instance();
    SettleFans(*CurBattle, *player);
    if (player->IsPlaying()) user.DelHPByBattle();
    // Paid whether he played or sat out, unlike the loss of stamina above.
    user.AddMoney(player->bonus);
    CountPlaying(*player);
    // The statistics must include this match before the achievements are checked, as many of those
    // rules are given no arguments.
    user.StatisticsManager->BattleEnd(*CurBattle);
    CheckAchievements(*CurBattle, *player);
}

void UserBattleManager::AddHistory(PlayerBattle& battle) {
    // A match without his player is recorded with these three ids alone, and still takes a place
    // among the newest.
    UserBattleHistory match{battle.BattleID, battle.SeasonId, battle.LeagueId};
    if (const BattlePlayer* player = battle.GetUserPlayer()) {
        match.UserClubId = player->Club->Id();
        match.UserScore = player->score;
        match.UserBattleState = player->state;
        match.Mvp = player->mvp;
        match.Goal = player->goal;
    }
    _history.insert(_history.begin(), match);
    if (_history.size() > HistoryLength) _history.resize(HistoryLength);
}

void UserBattleManager::SettleExp(PlayerBattle& battle) {
    UserModel& user = *User::Instance().Model;
    // One share, with the remainder of the division dropped. It is set first because the
    // medicine's bonus below is based on it.
    user.AssignedExp = battle.GetAssignedExp() / GameConst::ASSIGNED_EXP_COUNT;
    user.AssignedExpCount = GameConst::ASSIGNED_EXP_COUNT;
    const BattlePlayer* player = battle.GetUserPlayer();
    // Without playing he does not reach AddMedicineExp, so the match uses up no medicine.
    if (player && player->IsPlaying()) User::Instance().AddMedicineExp(user.AssignedExp);
}

void UserBattleManager::SettleFans(const PlayerBattle& battle, const BattlePlayer& player) {
    // A rating of 8 draws between 24 and 40 fans. Goals add one further draw, however many he
    // scored, and the sum is then multiplied by the prestige of the match and of the club.
    int forRating = XShake::GetPointBetween(ToInt(player.score * 3), ToInt(player.score * 5));
    int forGoals = player.goal > 0 ? XShake::GetPointBetween(10, 20) : 0;
    double fans = User::Instance().ClubManager->GetClubPrestige() * (battle.GetPrestige() * (forRating + forGoals));
    User::Instance().Model->AddFans(ToInt(fans));
}

void UserBattleManager::CountPlaying(const BattlePlayer& player) {
    ++TotalPlayTimes;
    if (player.IsPlaying()) ++PlayingTimes;
    bool notSelected = !player.IsPlaying() && player.NotPlayReason == Reason::NotPlayCompete;
    // Counts matches in a row. Playing, or missing a match for another reason, starts it again at
    // 0.
    _notSelectedTimes = notSelected ? _notSelectedTimes + 1 : 0;
    // The first miss does nothing. The second triggers the training, and so does each further one
    // until the row is broken.
    if (_notSelectedTimes >= NEED_LOSANGELES_TRAIN_MIN_TIMES) User::Instance().TrainManager->TriggerLosAngeles4am();
}

void UserBattleManager::CheckAchievements(PlayerBattle& battle, BattlePlayer& player) {
    Club* club = User::Instance().ClubManager->Club;
    // Any type other than these two cups counts as After::League.
    After kind = battle.Type == BattleType::CHAMPIONS_LEAGUE ? After::ChampionsLeague
                 : battle.Type == BattleType::WORLD_CUP      ? After::WorldCup
                                                             : After::League;
    auto argsOf = [&](Given given) {
        switch (given) {
        case Given::Player: return Tavo::EventArgs(&player);
        case Given::Battle: return Tavo::EventArgs(&battle);
        case Given::Type: return Tavo::EventArgs(battle.Type);
        case Given::Mvp: return Tavo::EventArgs(player.mvp);
        case Given::Club: return Tavo::EventArgs(club);
        case Given::Nothing: break;
        }
        return Tavo::EventArgs();
    };
    // Rows run from top to bottom. A league match checks the Any and League rows, plus the ForClub
    // rows if he has a club; without one those are skipped, so their rules are never handed a null
    // club.
    for (const BattleAchievement& row : battleAchievements)
        if (row.after == After::Any || row.after == kind || (row.after == After::ForClub && club))
            AchievementManager::Instance().Check(row.id, argsOf(row.given));
}

// --- The first award -------------------------------------------------------------------------------------------

bool UserBattleManager::FirstMvpBuff() const { return CareerPort::Current().FirstMvpBuff; }

void UserBattleManager::FirstMvpBuffEnd() {
    // The buff itself belongs to the career, while FirstMvpFlag is kept here and goes into the
    // save record.
    CareerPort::Current().FirstMvpBuff = false;
    FirstMvpFlag = true;
}

// --- The history -----------------------------------------------------------------------------------------------

double UserBattleManager::GetTenBattleScoreAve(int season, int clubid) const {
    double sum = 0;
    // The window is the ten newest league matches of all. One from another season or club uses up
    // a place and adds nothing.
    for (size_t i = 0; i < std::min(AverageLength, _history.size()); ++i)
        if (_history[i].SeasonId == season && _history[i].UserClubId == clubid) sum += _history[i].UserScore;
    // Divides by ten even when fewer matches counted: five ratings of 8 give 4, not 8.
    return sum / AverageLength;
}

double UserBattleManager::CheckBattleScore(int clubid, int maxcount, double minscore) const {
    // Too short a history fails the check, and this also keeps the index below within range.
    if (static_cast<int>(_history.size()) < maxcount) return 0;
    double sum = 0;
    for (int i = 0; i < maxcount; ++i) {
        const UserBattleHistory& match = _history[static_cast<size_t>(i)];
        // Skipped matches still count towards maxcount. With 3 matches, a minimum of 6 and ratings
        // of 7 and 8 for the club, one match for another club leaves a sum of 15; a rating of 5
        // instead of the 7 gives 0.
        if (match.UserClubId != clubid) continue;
        if (!IsPlaying(match) || match.UserScore < minscore) return 0;
        sum += match.UserScore;
    }
    return sum;
}

UserBattleManager::SeasonCount UserBattleManager::GetClubSeasonPlayingCount(int seasonId, int clubId) const {
    SeasonCount count;
    for (const UserBattleHistory& match : _history) {
        // Matches he watched from the bench are left out of all three counts.
        if (match.SeasonId != seasonId || match.UserClubId != clubId || !IsPlaying(match)) continue;
        ++count.playing;
        count.mvp += match.Mvp;
        count.goal += match.Goal;
    }
    return count;
}

int UserBattleManager::GetInClubPlayingCount(int clubId, int count) const {
    // Limited to the history's length, so the iterator cannot run past its end.
    auto newest = _history.begin() + std::min<std::ptrdiff_t>(count, std::ssize(_history));
    // Finds his last change of club, or the end of the window if there was none. With clubs A, A,
    // B, A from the newest on, only the first two matches can count.
    auto transfer =
        std::find_if(_history.begin(), newest, [&](const auto& match) { return match.UserClubId != clubId; });
    return static_cast<int>(std::count_if(_history.begin(), transfer, IsPlaying));
}

// An empty history counts as not having played.
bool UserBattleManager::IsNotPlayingInLastMatch() const { return _history.empty() || !IsPlaying(_history.front()); }

bool UserBattleManager::IsLastMvp(int clubId) const {
    return !_history.empty() && _history.front().UserClubId == clubId && _history.front().Mvp;
}

// --- The save record -------------------------------------------------------------------------------------------

void UserBattleManager::LoadData(const BattleSaveData& data) {
    _history = data.HistoryList;
    SeasonCdEndTime = data.SeasonCdEndTime;
    // The record uses another name for this field; PackData writes it back to the same place.
    SeasonEndRoundId = data.TodaySeasonEndCount;
    _updateTime = data.UpdateTime;
    PlayingTimes = data.PlayTimes;
    TotalPlayTimes = data.TotalPlayTimes;
    FirstMvpFlag = data.FirstMvpFlag;
}

BattleSaveData UserBattleManager::PackData() const {
    // The values are matched by position, so their order here must follow BattleSaveData.
    return {_history, SeasonCdEndTime, SeasonEndRoundId, _updateTime, PlayingTimes, TotalPlayTimes, FirstMvpFlag};
}

} // namespace Kickvale

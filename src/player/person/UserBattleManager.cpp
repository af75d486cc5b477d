/*
 * Settles a finished match for the footballer and answers questions about his recent league
 * matches. EndBattle takes the match over, records it if it was a league match, and then gives out
 * experience, fans, money and counts before the achievements are checked. The history it builds is
 * newest first, and the rating, award and appearance queries rely on that order. Results go out
 * through the User singleton, so a career must be open.
 */
#include "player/person/UserBattleManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/person/MatchHistory.h"
#include "data/common/XShake.h"
#include "engine/Number.h"
#include "framework/CopyRecord.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/training/UserTrainManager.h"
#include "world/BattleMiniData.h"
#include "world/CareerPort.h"

#include <algorithm>

namespace Kickvale {

using engine::ToInt;

namespace {

constexpr size_t HistoryLength = 100;
constexpr size_t AverageLength = 10;
constexpr int NEED_LOSANGELES_TRAIN_MIN_TIMES = 2; // matches without being chosen, until the early training is offered

bool IsPlaying(const UserBattleHistory& match) {
    return match.UserBattleState == BattlePlayerState::SUBSTITUTE_PLAYING ||
           match.UserBattleState == BattlePlayerState::FIRST;
}

} // namespace

void UserBattleManager::EndBattle(std::unique_ptr<PlayerBattle> battle) {
    if (!battle) return;
    CurBattle = std::move(battle);
    // Other kinds of match still bring rewards, but never enter the history or the figures taken
    // from it.
    if (CurBattle->Type == BattleType::LEAGUE) AddHistory(*CurBattle);
    // Stands before the check for a player, because a match without him still assigns experience,
    // marked as not played.
    SettleExp(*CurBattle);
    BattlePlayer* player = CurBattle->GetUserPlayer();
    if (!player) return;
    User& user = User::Instance();
    SettleFans(*CurBattle, *player);
    // Stamina is spent only on the pitch, whereas the bonus below is paid to a squad member who
    // stayed off it too.
    if (player->IsPlaying()) user.DelHPByBattle();
    user.AddMoney(player->bonus);
    CountPlaying(*player);
    user.StatisticsManager->BattleEnd(*CurBattle);
    // Checked last, so that rules see the counts and statistics with this match included.
    AchievementManager::Instance().CheckAll(AchievementMoment::Battle, Tavo::EventArgs(CurBattle.get()));
}

void UserBattleManager::AddHistory(PlayerBattle& battle) {
    UserBattleHistory match{.BattleId = battle.BattleID, .SeasonId = battle.SeasonId, .LeagueId = battle.LeagueId};
    // A match without him is kept as well, with just its ids filled in, and takes up a place among
    // the last ones.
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
    const BattlePlayer* player = battle.GetUserPlayer();
    User::Instance().LearnFromMatch(battle.GetAssignedExp(), player && player->IsPlaying());
}

void UserBattleManager::SettleFans(const PlayerBattle& battle, const BattlePlayer& player) {
    int forRating = XShake::GetPointBetween(ToInt(player.score * 3), ToInt(player.score * 5));
    // Scoring at all earns this part; further goals do not raise it. A rating of 8 with a goal
    // gives 24 to 40 plus 10 to 20 points, before both prestige factors multiply them.
    int forGoals = player.goal > 0 ? XShake::GetPointBetween(10, 20) : 0;
    double fans = User::Instance().ClubManager->GetClubPrestige() * (battle.GetPrestige() * (forRating + forGoals));
    User::Instance().Model->AddFans(ToInt(fans));
}

void UserBattleManager::CountPlaying(const BattlePlayer& player) {
    ++TotalPlayTimes;
    if (player.IsPlaying()) ++PlayingTimes;
    bool notSelected = !player.IsPlaying() && player.NotPlayReason == Reason::NotPlayCompete;
    // Only losing the contest for a place extends the run; playing, or missing out for another
    // reason, sets it back to 0. The second miss in a row triggers the training offer, and each
    // further one calls the trigger again.
    _notSelectedTimes = notSelected ? _notSelectedTimes + 1 : 0;
    if (_notSelectedTimes >= NEED_LOSANGELES_TRAIN_MIN_TIMES) User::Instance().TrainManager->TriggerLosAngeles4am();
}

bool UserBattleManager::FirstMvpBuff() const { return CareerPort::Current().FirstMvpBuff; }

void UserBattleManager::FirstMvpBuffEnd() {
    // The buff belongs to the present career's port and ends here, while FirstMvpFlag is saved and
    // keeps the award from being due again.
    CareerPort::Current().FirstMvpBuff = false;
    FirstMvpFlag = true;
}

double UserBattleManager::GetTenBattleScoreAve(int season, int clubid) const {
    double sum = 0;
    for (size_t i = 0; i < std::min(AverageLength, _history.size()); ++i)
        if (_history[i].SeasonId == season && _history[i].UserClubId == clubid) sum += _history[i].UserScore;
    return sum / AverageLength;
}

double UserBattleManager::CheckBattleScore(int clubid, int maxcount, double minscore) const {
    return MatchHistory::SumRatings(_history, clubid, maxcount, [=](const UserBattleHistory& match) {
        return IsPlaying(match) && match.UserScore >= minscore;
    });
}

UserBattleManager::SeasonCount UserBattleManager::GetClubSeasonPlayingCount(int seasonId, int clubId) const {
    SeasonCount count;
    // Looks only at the history, so matches pushed out of the last hundred are no longer counted.
    for (const UserBattleHistory& match : _history) {
        if (match.SeasonId != seasonId || match.UserClubId != clubId || !IsPlaying(match)) continue;
        ++count.playing;
        count.mvp += match.Mvp;
        count.goal += match.Goal;
    }
    return count;
}

int UserBattleManager::GetInClubPlayingCount(int clubId, int count) const {
    return MatchHistory::Count(_history, clubId, count, IsPlaying);
}

// An empty history counts as not playing, which lets User::NeedsTutorial explain training before
// his first league match.
bool UserBattleManager::IsNotPlayingInLastMatch() const { return _history.empty() || !IsPlaying(_history.front()); }

bool UserBattleManager::IsLastMvp(int clubId) const {
    return !_history.empty() && _history.front().UserClubId == clubId && _history.front().Mvp;
}

// One list serves both directions, so a field added here is loaded and saved alike. Each pair ties
// a member to its record field, whose name can differ, as with SeasonEndRoundId. CurBattle is left
// out and does not survive a reload.
void UserBattleManager::ForEachField(auto& own, auto& saved, const auto& copy) {
    copy(own._history, saved.HistoryList);
    copy(own.SeasonCdEndTime, saved.SeasonCdEndTime);
    copy(own.SeasonEndRoundId, saved.TodaySeasonEndCount);
    copy(own._updateTime, saved.UpdateTime);
    copy(own.PlayingTimes, saved.PlayTimes);
    copy(own.TotalPlayTimes, saved.TotalPlayTimes);
    copy(own.FirstMvpFlag, saved.FirstMvpFlag);
    copy(own._notSelectedTimes, saved.NotSelectedTimes);
}

void UserBattleManager::LoadData(const BattleSaveData& data) { ForEachField(*this, data, Tavo::FromRecord); }

BattleSaveData UserBattleManager::PackData() const {
    BattleSaveData data;
    ForEachField(*this, data, Tavo::ToRecord);
    return data;
}

} // namespace Kickvale

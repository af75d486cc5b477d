/*
 * Carries the match of the user's club from its fixture to its settlement, with CurBattle as the
 * shared state. PlayBattle creates the match and either plays it at once or leaves it waiting for
 * the user, who then starts the two halves in order. FinishBattle hands the result to the
 * competitions, and EndBattle settles it for the coach when it gets the record with the same id.
 * Settling writes the history, newest first, from which the queries about wins and tactics are
 * answered. The state of a dressing room riot and the matches left of its remedy are kept here
 * too, and saved with the rest.
 */
#include "coach/match/CoachUserBattleManager.h"

#include "career/achievements/AchievementManager.h"
#include "career/inbox/InboxMessages.h"
#include "career/person/MatchHistory.h"
#include "coach/club/CoachUserClubManager.h"
#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachBattleMessageHelpr.h"
#include "coach/match/CoachBattleResult.h"
#include "coach/person/CoachUser.h"
#include "coach/person/CoachUserFormationManager.h"
#include "coach/person/CoachUserModel.h"
#include "coach/person/CoachUserStatisticsManager.h"
#include "coach/person/CoachUserTacticsManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "coach/world/CoachClubManager.h"
#include "data/constants/AchievementConst.h"
#include "data/constants/EventConfig.h"
#include "framework/CopyRecord.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"

#include <algorithm>
#include <map>

namespace Kickvale {

using Tavo::EventManager;

namespace {

constexpr int HistoryLength = 100;
constexpr double BeforeResults = 0.25; // seconds
constexpr int RemedyMatches = 3;

CoachUser& Me() { return CoachUser::Instance(); }

bool IsWin(const CoachUserBattleHistory& match) { return match.ResultType == BattleResultType::WIN; }

} // namespace

// True before the kick-off and at half time. A finished match stays in CurBattle for the screens
// but no longer counts as waiting.
bool CoachUserBattleManager::IsWaiting() const { return CurBattle && CurBattle->State != BattleState::BATTLE_END; }

// Begins anew, because the squads may have changed meanwhile. If the user has left the club, it plays without him.
void CoachUserBattleManager::ReturnToBattle() {
    // CurBattle must be set here; RePlayBattle asks IsWaiting first.
    std::optional<CoachFixture> fixture = CoachLeagueManager::Instance().GetFixture(CurBattle->PackData());
    // Only a match before its kick-off is built anew. At half time the first half would be lost
    // with the old object.
    if (CurBattle->State != BattleState::INIT || !fixture) return;
    CurBattle = std::make_unique<CoachBattle>(*fixture);
    if (CurBattle->UserIn()) return;
    // Moving the match out leaves CurBattle null, so IsWaiting turns false and EndBattle does not
    // settle this match for the user.
    std::unique_ptr<CoachBattle> theirs = std::move(CurBattle);
    theirs->BeginBattle();
    CoachLeagueManager::Instance().EndBattle(theirs->PackData());
    CoachTimeManager::Instance().OnTimeChange();
}

// His side plays on with the line-up that he set last. A match that had not begun is played without him.
void CoachUserBattleManager::RePlayBattle() {
    if (IsWaiting()) ReturnToBattle();
    // Asked again because ReturnToBattle may just have played the match without him and emptied
    // CurBattle. Going on would use a null pointer.
    if (!IsWaiting()) return;
    if (CurBattle->State == BattleState::FIRST_HALF_END) {
        // Without a club there is no line-up to set again, and the second half starts with the
        // side as it was loaded.
        if (const CoachClub* club = Me().GetClub())
            CurBattle->SetFormation(club->Id, LastFormationId, LastTacticId, club->GetLastFormationPlayers());
        CurBattle->BeginSecondHalf();
    } else {
        // Talks are closed only on this path, because StartCurBattleFirstHalf has already done it
        // for a match at half time.
        Me().ClubManager->IgnoreOpenTalks();
        CurBattle->BeginBattle();
    }
    FinishBattle();
}

void CoachUserBattleManager::SetCurBattleFormation(int clubId, int formationId, int tacticId,
                                                   const FormationSlots& indexPlayerIdMap) {
    if (!IsWaiting()) return;
    // These two ids and the club's line-up are what RePlayBattle needs to set the side again after
    // the game was closed.
    LastFormationId = formationId;
    LastTacticId = tacticId;
    if (CoachClub* club = Me().GetClub()) club->SetLastFormationPlayers(formationId, indexPlayerIdMap);
    CurBattle->SetFormation(clubId, formationId, tacticId, indexPlayerIdMap);
    // The line-up was stored in the club and the ids here, so both managers have to save.
    CoachClubManager::Instance().SaveData();
    SaveData();
}

void CoachUserBattleManager::StartCurBattleFirstHalf() {
    // BeginFirstHalf moves the match on from INIT, so a second call ends here and the half is not
    // played twice.
    if (!CurBattle || CurBattle->State != BattleState::INIT) return;
    AchievementManager::Instance().PauseAnnouncements(); // until the results of the match were shown
    Me().ClubManager->IgnoreOpenTalks();
    CurBattle->BeginFirstHalf();
    CountHalf();
    // A tactic is counted once a match, at its start, while CountHalf counts the formation in both
    // halves.
    if (CoachBattleClub* own = CurBattle->GetUserClub()) Me().TacticsManager->AddCount(own->GetTacticsId());
    RecordManager::Instance().SaveCoachCompleteOneGame();
    RecordManager::Instance().SaveOnTimeChange(); // the player may close the game at half time
    // The lambda object is gone as soon as the routine first waits, so captured values could not
    // be read after the wait. It captures nothing and uses only static calls.
    _routines.Start([]() -> engine::Routine<> {
        co_await engine::Seconds(BeforeResults);
        EventManager::Dispatch(EventConfig::CoachBattleHalfEnd);
    }());
}

void CoachUserBattleManager::StartCurBattleSecondHalf() {
    if (!CurBattle || CurBattle->State != BattleState::FIRST_HALF_END) return;
    AchievementManager::Instance().PauseAnnouncements();
    CurBattle->BeginSecondHalf();
    CountHalf();
    // The result is passed on before the wait below, so it does not depend on the result screen
    // being opened.
    FinishBattle();
    _routines.Start([]() -> engine::Routine<> {
        co_await engine::Seconds(BeforeResults);
        CoachBattleResultUIManager::Instance().ShowBattleEndUI();
    }());
}

// A formation is learnt by playing it.
void CoachUserBattleManager::CountHalf() {
    // A match led through both halves adds 2, one for each formation if he changed it at half
    // time. Halves played by RePlayBattle add nothing.
    if (const CoachBattleClub* own = CurBattle->GetUserClub()) Me().FormationManager->AddTimes(own->FormationId, 1);
}

// Expects a match that has been played to its end. ReturnToBattle makes the same two calls in the
// same order for a match without the user.
void CoachUserBattleManager::FinishBattle() {
    CoachLeagueManager::Instance().EndBattle(CurBattle->PackData());
    CoachTimeManager::Instance().OnTimeChange();
}

// An empty result tells the caller that the user still has to lead this match. Any other match is
// played here and its record returned.
std::optional<CoachBattleMiniSaveData> CoachUserBattleManager::PlayBattle(const CoachFixture& fixture) {
    auto battle = std::make_unique<CoachBattle>(fixture);
    bool leads = battle->UserPlay();
    if (!leads) {
        // This is a match of his club that he does not lead himself.
        if (battle->UserIn()) Me().ClubManager->IgnoreOpenTalks();
        battle->BeginBattle();
    }
    // Packed before the move below, after which battle is null.
    CoachBattleMiniSaveData record = battle->PackData();
    if (battle->UserIn()) CurBattle = std::move(battle);
    return leads ? std::nullopt : std::optional(std::move(record));
}

void CoachUserBattleManager::EndBattle(const CoachBattleMiniSaveData& record) {
    // Records of other matches are passed over; only the one in CurBattle concerns the user.
    if (!CurBattle || CurBattle->BattleID != record.BattleId) return;
    // The history comes first, so that the managers called below already find this match at its
    // front.
    AddHistory(*CurBattle);
    CoachBattleClub* own = CurBattle->GetUserClub();
    if (!own) return;
    SendUserMessage(*own);
    SettleExp(*CurBattle);
    if (own->Coach.Playing) Me().DelHPByBattle();
    Me().StatisticsManager->BattleEnd(*CurBattle);
    Me().ClubManager->BattleEnd(*CurBattle);
    // This may fall below zero, which does no harm because GetLockerRoomRiotBuff only asks whether
    // it is above. A remedy set to 3 goes to 2, 1 and 0, and ends with the third match.
    --_lockRoomRiotBuffCount;
    ++TotalPlayTimes;
    if (own->Coach.Playing) ++PlayingTimes;
    SaveData();
    EventManager::Dispatch(EventConfig::CoachBattleEnd);
    // Comes last, when the history and the counts already include this match.
    CheckAchievements(*CurBattle);
}

void CoachUserBattleManager::AddHistory(CoachBattle& battle) {
    // If the user has no side in the match, the fields about the side keep their defaults.
    CoachUserBattleHistory match;
    match.BattleId = battle.BattleID;
    match.SeasonId = battle.SeasonId;
    match.LeagueId = battle.LeagueId;
    if (CoachBattleClub* own = battle.GetUserClub()) {
        match.UserClubId = own->Id();
        match.UserScore = own->Coach.Score;
        match.FormationId = own->FormationId;
        match.TacticsId = own->GetTacticsId();
        match.ResultType = own->ResultType;
        for (const BattlePlayer* player : own->PlayingList) match.PlayerList.push_back(player->GetID());
    }
    // GetLastBattle, Here and the counting of runs all rely on the newest match being at the
    // front.
    _historyList.insert(_historyList.begin(), std::move(match));
    // With 100 matches stored, the new one makes 101 and the oldest is dropped from the end.
    if (_historyList.size() > HistoryLength) _historyList.resize(HistoryLength);
    ++_matchesHere;
}

void CoachUserBattleManager::SendUserMessage(CoachBattleClub& own) {
    using Messages = CoachBattleMessageHelpr;
    Messages::MakeResultMessage(own, own.Opponent());
    Messages::MakePlayerStateMessage(own);
    // Unrest takes the place of the letter on tactics, since the tactic has no effect during it.
    if (Messages::MakeLockerRoomRiotPlayerMessage(own)) {
        // Set before TriggerLockerRoomRiot, which saves it together with the new state.
        Ringleader = own.LockerRoomRiotPlayerIdList.front()->GetID();
        TriggerLockerRoomRiot();
    } else if (own.Coach.Playing) Messages::MakeResultTacticsMessage(own, own.Opponent());
}

// A match that he did not lead gives 0, whatever score the coach has.
int CoachUserBattleManager::GetAssignedExp(const BattleCoach& coach) const {
    return coach.Playing ? Me().CalateExp(static_cast<float>(coach.Score)) : 0;
}

void CoachUserBattleManager::SettleExp(CoachBattle& battle) {
    const BattleCoach& coach = *battle.GetUserCoach();
    Me().LearnFromMatch(GetAssignedExp(coach), coach.Playing);
}

void CoachUserBattleManager::CheckAchievements(CoachBattle& battle) {
    const CoachBattleClub &own = *battle.GetUserClub(), &opponent = *battle.GetOpponentClub(own.Id());
    // The checks get a pointer to this local, so they must not keep it beyond the call.
    CoachBattleResult result{&own, &opponent, double(own.BallControl), double(opponent.BallControl)};
    AchievementManager::Instance().CheckAll(AchievementMoment::Battle, Tavo::EventArgs(&result));
}

const CoachUserBattleHistory* CoachUserBattleManager::GetLastBattle() const {
    return _historyList.empty() ? nullptr : &_historyList.front();
}

// Takes the smallest of three numbers: asked for 10, with 4 matches since he came and 30 stored,
// it gives the newest 4. The span points into _historyList and must not be used after a match is
// added. The number asked for must not be negative, because it is cast to size_t.
std::span<const CoachUserBattleHistory> CoachUserBattleManager::Here(int most) const {
    return std::span(_historyList)
        .first(std::min(_historyList.size(), static_cast<size_t>(std::min(most, _matchesHere))));
}

int CoachUserBattleManager::GetInClubWinCount(int clubId, int maxcount) const {
    return MatchHistory::Count(Here(maxcount), clubId, maxcount, IsWin);
}

int CoachUserBattleManager::GetInClubContinueNotWinCount(int clubId) const {
    std::span<const CoachUserBattleHistory> matches = Here(HistoryLength);
    // Stops at the first win or at another club's match. A draw and a loss followed by an older
    // win give 2; if nothing stops it, all the matches count.
    auto end = std::ranges::find_if(
        matches, [&](const CoachUserBattleHistory& match) { return match.UserClubId != clubId || IsWin(match); });
    return static_cast<int>(end - matches.begin());
}

int CoachUserBattleManager::GetClubSeasonWinCount(int seasonId, int clubId) const {
    // Searches the whole history and not only Here, so an earlier spell at the club in the same
    // season counts too.
    return static_cast<int>(std::ranges::count_if(_historyList, [&](const CoachUserBattleHistory& match) {
        return match.SeasonId == seasonId && match.UserClubId == clubId && IsWin(match);
    }));
}

double CoachUserBattleManager::GetContinueWinBattleScore(int clubId, int maxcount) const {
    if (std::ssize(_historyList) < maxcount) return 0;
    std::span<const CoachUserBattleHistory> matches = Here(maxcount);
    return MatchHistory::SumRatings(matches, clubId, static_cast<int>(matches.size()), IsWin);
}

// Among equals the one that reached its number first, counted from now backwards.
int CoachUserBattleManager::GetCommonlyUsedTactics() const {
    constexpr size_t Newest = 20;
    std::map<int, int> counts;
    int best = 0, most = 0;
    // Only a higher count replaces the best. For the tactics 2, 1, 1, 2, newest first, 1 reaches
    // two before 2 does and is returned.
    for (size_t i = 0; i < std::min(Newest, _historyList.size()); ++i)
        if (int count = ++counts[_historyList[i].TacticsId]; count > most)
            std::tie(best, most) = std::pair(_historyList[i].TacticsId, count);
    return best;
}

// State and remaining matches are set together, so a new decision also replaces what was left of
// an earlier remedy.
void CoachUserBattleManager::SetLockerRoomRiot(int state, int matches) {
    _lockRoomRiotState = state;
    _lockRoomRiotBuffCount = matches;
    EventManager::Dispatch(EventConfig::RefreshMessage);
    SaveData();
}

void CoachUserBattleManager::TriggerLockerRoomRiot() {
    // The count of matches is left alone here, so a remedy that is still running goes on.
    _lockRoomRiotState = RiotState::REPORTED;
    SaveData();
}

void CoachUserBattleManager::DoLockerRoomRiot() {
    Me().AddMessage(LockerRoomRiotResultMessage());
    SetLockerRoomRiot(RiotState::REMEDY, RemedyMatches);
    AchievementManager::Instance().Check(AchievementId::CoachPrestige);
}

// Zero matches also end a running remedy at once.
void CoachUserBattleManager::CancelLockerRoomRiot() { SetLockerRoomRiot(RiotState::IGNORED, 0); }

// One list serves both directions: Save passes ToRecord as copy and LoadData passes FromRecord. A
// field added here is both saved and loaded. Some names differ in the record, as SeasonEndRoundId
// does, so each pair must be kept as it is.
void CoachUserBattleManager::ForEachField(auto& own, auto& saved, const auto& copy) {
    copy(own._historyList, saved.HistoryList);
    copy(own.SeasonCdEndTime, saved.SeasonCdEndTime);
    copy(own.SeasonEndRoundId, saved.TodaySeasonEndCount);
    copy(own._updateTime, saved.UpdateTime);
    copy(own.PlayingTimes, saved.PlayTimes);
    copy(own.TotalPlayTimes, saved.TotalPlayTimes);
    copy(own.LastFormationId, saved.LastFormationId);
    copy(own.LastTacticId, saved.LastTacticId);
    copy(own._lockRoomRiotBuffCount, saved.LockRoomRiotBuffCount);
    copy(own._lockRoomRiotState, saved.LockRoomRiotState);
    copy(own.Ringleader, saved.Ringleader);
    copy(own._matchesHere, saved.MatchesHere);
}

void CoachUserBattleManager::Save() {
    CoachUserBattleManagerSaveData data;
    ForEachField(*this, data, Tavo::ToRecord);
    // A finished match is not written, so after loading only a match that still has to be played
    // comes back.
    if (IsWaiting()) {
        data.CurBattle = CurBattle->PackData();
        data.HalfTime = CurBattle->PackHalfTime();
    }
    ILoadExtension::SaveData(data, true);
}

// The competitions are loaded before this: they have the fixture of a match that waits.
bool CoachUserBattleManager::LoadData() {
    std::optional<CoachUserBattleManagerSaveData> data = ILoadExtension::LoadData<CoachUserBattleManagerSaveData>();
    if (!data) return false;
    ForEachField(*this, *data, Tavo::FromRecord);
    if (!data->CurBattle) return true;
    std::optional<CoachFixture> fixture = CoachLeagueManager::Instance().GetFixture(*data->CurBattle);
    // Without its fixture the match is dropped, but the fields copied above stay loaded.
    if (!fixture) return true;
    CurBattle = std::make_unique<CoachBattle>(*fixture);
    // Before the kick-off the fixture is enough to build the match. Later the first half has to be
    // restored, with an empty half-time record if none was saved.
    if (data->CurBattle->State != BattleState::INIT)
        CurBattle->LoadHalfTime(*data->CurBattle, data->HalfTime.value_or(CoachHalfTimeSaveData()));
    return true;
}

} // namespace Kickvale

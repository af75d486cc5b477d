/*
 * Answers the game's questions about the footballer and passes its events on to him. It keeps no
 * state: each call goes through User::Instance() to the model or a manager. Many methods only
 * forward, while those for targets, awards and season ends join several steps, such as counting in
 * the statistics, checking achievements and adding to ResultReports.
 */
#include "player/person/UserPorts.h"

#include "career/achievements/AchievementManager.h"
#include "career/results/ResultReports.h"
#include "competitions/leagues/League.h"
#include "data/constants/AchievementConst.h"
#include "persistence/RecordManager.h"
#include "player/club/UserClubManager.h"
#include "player/events/GameEventManager.h"
#include "player/honours/UserHonorManager.h"
#include "player/inbox/UserMessageManager.h"
#include "player/person/User.h"
#include "player/person/UserAbilityManager.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "player/training/UserTrainManager.h"

namespace Kickvale {

namespace {

using Stats = StatisticsSaveData;

User& Me() { return User::Instance(); }

// Every id other than the world cup's leads to the Champions League record. The reference points
// into the model, so assigning to it changes his record directly.
UserCupRecord& RecordOf(int leagueId) {
    return leagueId == LeagueType::WORLD_CUP ? Me().Model->WCLRecord : Me().Model->CLRecord;
}

} // namespace

int UserPorts::GetID() const { return Me().Model->Id; }
std::string UserPorts::Name() const { return Me().Model->Name(); }
std::string UserPorts::Icon() const { return Me().Model->Icon; }
int UserPorts::Country() const { return Me().Model->Country(); }
int UserPorts::GetClubId() const { return Me().ClubManager->GetClubId(); }
int UserPorts::NationTeamId() const { return Me().Model->NationTeamId; }
int UserPorts::NationNum() const { return Me().Model->NationNum; }
// The number also decides IsInWorldCup: 0 means that he is not called up.
void UserPorts::SetNationNum(int num) { Me().Model->NationNum = num; }
// The model stays owned by User. Callers must not delete the pointer or keep it beyond the life of
// that model.
IPlayer* UserPorts::Model() { return Me().Model.get(); }
double UserPorts::GetAveLevel() const { return Me().AbilityManager->GetAveLevel(); }
int UserPorts::GetTotalAbilityLevel() const { return Me().AbilityManager->GetTotalAbilityLevel(); }
int UserPorts::GetSalary() const { return Me().Model->Salary; }
int64_t UserPorts::GetWeekSalary() const { return Me().GetWeekSalary(); }
// Gives 0 for a competition without cards of its own.
int UserPorts::RedCardBanCount(int battleType) const { return Me().Model->GetBanCount(battleType); }
int UserPorts::InjuredType() const { return Me().Model->InjuredType; }

bool UserPorts::MustPlaying() const { return Me().BattleManager->MustPlaying(); }
bool UserPorts::NeedFirstMvp() const { return Me().BattleManager->NeedFirstMvp(); }
bool UserPorts::IsLastMvp(int clubId) const { return Me().BattleManager->IsLastMvp(clubId); }
bool UserPorts::IsBuffEffect() const { return Me().TrainManager->LosAngelesTrain.IsBuffEffect(); }
// Ownership of the battle passes to the BattleManager; the caller's pointer is empty afterwards.
void UserPorts::EndBattle(std::unique_ptr<PlayerBattle> battle) { Me().BattleManager->EndBattle(std::move(battle)); }
bool UserPorts::HasBattleToday() const { return Me().BattleManager->CurBattle != nullptr; }

void UserPorts::AddMessage(UserMessage message) { Me().MessageManager->AddMessage(std::move(message)); }

void UserPorts::SettleClubTarget(bool achieved, const std::string& content, int bonus) {
    if (achieved) {
        // Counted before the achievements are checked, so that a check reading this count finds
        // the season included.
        Me().StatisticsManager->Count(&Stats::ContinuousSeasonReward);
        Me().AddMoney(bonus);
        CheckAchievement(AchievementId::SeasonTargetComplete, {});
        CheckAchievement(AchievementId::ContinuousGetSeasonReward, {});
    } else {
        Me().StatisticsManager->Miss(&Stats::ContinuousSeasonReward);
    }
    // Reported whether or not the target was met. The bonus is passed on even when it was not
    // paid, and achieved tells the two cases apart.
    ResultReports::Instance().AddClubTargetResult(achieved, content, bonus);
}

void UserPorts::AddHonor(int honorId) { Me().HonorManager->AddHonor(honorId); }
void UserPorts::AddChampion(int leagueId) { Me().StatisticsManager->AddChampion(leagueId, 1); }
void UserPorts::AddLeagueMvp(int leagueId) {
    // The award goes into the statistics first, so that the achievement check can take it into
    // account.
    Me().StatisticsManager->AddLeagueMvp(leagueId);
    AchievementManager::Instance().Check(AchievementId::MVPInAllSNormalLeague);
}
void UserPorts::AddBestTeam() { Me().StatisticsManager->Count(&Stats::BestTeam); }
void UserPorts::AddGoldenBootAward() { Me().StatisticsManager->Count(&Stats::GoldenBootAward); }

// Checks the achievements here, because he may have left this league in winter: the end of its season is not his then.
void UserPorts::AddStatisticsBest(int statisticsType, int leagueId) {
    Me().StatisticsManager->AddStatisticsBest(statisticsType, leagueId);
    // All four are checked whatever statisticsType was, which spares a mapping from type to
    // achievement.
    for (int id : {AchievementId::BestShootInAllSNormalLeague, AchievementId::AssistKingInAllSNormalLeague,
                   AchievementId::StealKingInAllSNormalLeague, AchievementId::BestGKInAllSNormalLeague})
        AchievementManager::Instance().Check(id);
}

void UserPorts::EndLeagueSeason(League& league) {
    // NowSeason may be null: SeasonEnd then returns at once, and the season's end is still added
    // to the reports.
    Me().SeasonEnd(league.NowSeason.get());
    ResultReports::Instance().AddSeasonEnd(league.Lid, GetClubId());
}

void UserPorts::AnySeasonFinished() { RecordManager::Instance().SavePlayerSeasonFinished(); }

void UserPorts::ClubChangedLeague(int clubId, int leagueId) {
    GameEventManager::Instance().AddClubChangeLeagueEvent(clubId, leagueId);
}

// Hands out a copy. Changes to it reach the footballer only through SetCupRecord.
UserCupRecord UserPorts::GetCupRecord(int leagueId) const { return RecordOf(leagueId); }
// Replaces the whole record, so a caller that wants to change one value should start from
// GetCupRecord and keep the rest.
void UserPorts::SetCupRecord(int leagueId, const UserCupRecord& record) { RecordOf(leagueId) = record; }

void UserPorts::CupIsOver() { Me().MessageManager->TakeBack(MessageType::BAN); }

// The side is given by the caller, whereas EndLeagueSeason takes the footballer's club.
void UserPorts::CupSeasonEnd(int leagueId, int beginYear, int sideId) {
    ResultReports::Instance().AddUserSeasonEnd(leagueId, beginYear);
    ResultReports::Instance().AddSeasonEnd(leagueId, sideId);
}

void UserPorts::ChampionsLeagueEnd(bool isChampion) {
    // Cleared with or without the title, so that no yellow card or ban carries over into the next
    // Champions League.
    Me().ClearChampionsLeagueCard();
    UserStatisticsManager& statistics = *Me().StatisticsManager;
    // Each end of the competition is either a miss or a win for the run of titles, never both.
    if (!isChampion) return statistics.MissContinuousCLChampion();
    statistics.AddContinuousCLChampion();
}

// This also sets NationNum to 0, so it has to run before he is given his shirt number for the
// tournament; afterwards it would take him out of the squad.
void UserPorts::WorldCupBegin() { Me().ClearWCL(); }
void UserPorts::AddWorldCupMvp() { Me().StatisticsManager->Count(&Stats::WCLMvp); }
void UserPorts::AddWorldCupGoldenBoot() { Me().StatisticsManager->Count(&Stats::WCLGoldenBoot); }
void UserPorts::WorldCupRoundWithoutUser() { ResultReports::Instance().AddWCLEliminationResult(); }
void UserPorts::WorldCupRankUploaded() { Me().Model->IsUploadWorldCup = 1; }

} // namespace Kickvale

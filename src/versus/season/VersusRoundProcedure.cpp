#include "versus/season/VersusRoundProcedure.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "data/tables/ConfigManger.h"
#include "engine/Log.h"
#include "framework/EventManager.h"
#include "framework/ForeignJson.h"
#include "framework/Waiting.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/club/VersusClubManager.h"
#include "versus/match/VersusMatch.h"
#include "versus/season/VersusFixtures.h"
#include "versus/season/VersusRounds.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusService.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

using engine::Routine;
using Json = VersusService::Json;
using Schedule = VersusSeasonRoundSchedule;
using Tavo::EventManager;

namespace {

constexpr int Attempts = 3;
constexpr double SecondsBetween = 2;
constexpr int64_t RecoverAfter = 600, RecoverBeforeMatchAfter = 60;

Json RequestFor(const VersusSeason& season, int round) {
    VersusUser& user = VersusUser::Instance();
    return {{"clubId", user.ClubId()},
            {"leagueId", season.LeagueId},
            {"seasonId", user.UserSaveData.GetSeasonId(season.LeagueId)},
            {"round", round}};
}

// Takes over what the other owners have done for their footballers before this round; the player's own squad has it
// already. Records of older games only tell what was bought for this round.
void SyncOtherClubBuyPlayerConditionInLeagueRound(VersusSeason& season, const VersusCourseRound& round) {
    for (VersusClub* club : season.GetClubs()) {
        const VersusClubBase* sav = VersusClubManager::Instance().GetVersusClubBase(club->ClubId);
        if (!sav || club->ClubId == VersusUser::Instance().ClubId()) continue;
        if (sav->SquadState.IsAfter(season.LeagueId, round.RoundId - 1))
            club->SetState(sav->SquadState, round.RoundTime);
        else if (sav->TreatEffectLeagueRound == round.RoundId) club->RecoverPlayersConditionForNextRound(*sav);
    }
}

void Prepare(VersusSeason& season, const VersusCourseRound& round) {
    VersusRoundProcedure::ProcessPlayerCondition(season, round.RoundTime, true);
    SyncOtherClubBuyPlayerConditionInLeagueRound(season, round);
}

bool IsSound(const Schedule& schedule) {
    const std::optional<VersusSeasonConfig>& league = VersusUser::Instance().CurSeasonCfg;
    return league &&
           VersusFixtures::IsPossible(
               schedule, VersusFixtures::Make(league->GetClubIds(), ConfigList<RoundBattleRuleConfigTable>()));
}

void KeepToResults(Schedule& schedule, const VersusSeason& season) {
    for (VersusCourseRound& round : schedule.RoundSchedule)
        for (VersusBattleMiniData& battle : round.BattleDic.Values()) season.KeepToResult(battle);
}

void Book(const VersusBattleMiniData& battle, VersusClub& home, VersusClub& away) {
    if (battle.BattleData) return battle.BattleData->FakeBattleSummary(home, away, battle.HomeGoal, battle.AwayGoal);
    home.UpdateGoalAndScore(battle.HomeGoal, battle.AwayGoal);
    away.UpdateGoalAndScore(battle.AwayGoal, battle.HomeGoal);
}

void TakeOver(VersusSeason& season, VersusCourseRound& own, const VersusCourseRound& round) {
    Prepare(season, own);
    VersusUser::Instance().BookRound(season, own.RoundId, [&] {
        for (const auto& [id, battle] : round.BattleDic) {
            VersusClub *home = season.GetVersusClub(battle.HomeId), *away = season.GetVersusClub(battle.AwayId);
            if (home && away) Book(battle, *home, *away);
            own.BattleDic[id].TakeResult(battle);
        }
    });
    own.RoundStatus = VersusRoundStatus::Played;
    season.CurrentRoundPlayed = own.RoundId;
    VersusRoundProcedure::TakeOverSquadState(season);
    season.SortLeagueClub();
}

// Takes over one round in each frame. False when there was nothing new.
Routine<bool> CopySeasonDataFrom(VersusSeason& season, const Schedule& schedule) {
    bool isNew = false;
    size_t count = std::min(season.RoundSchedule.size(), schedule.RoundSchedule.size());
    for (size_t i = static_cast<size_t>(season.CurrentRoundPlayed); i < count; ++i) {
        if (!schedule.RoundSchedule[i].IsPlayed()) break;
        TakeOver(season, season.RoundSchedule[i], schedule.RoundSchedule[i]);
        isNew = true;
        co_await engine::NextFrame();
    }
    co_return isNew;
}

// The service's answer about a league.
struct Standing {
    int state = VersusErrorCode::UNKNOWN;
    bool mayOffer = true;
    int lastRound = 0;                    // the last round that the service has
    int due = VersusConst::LEAGUE_ROUNDS; // how many can have been played by now
    std::optional<Schedule> schedule;
};

// Checks the schedule: another device has sent it, and older services did not check it.
Routine<Standing> Read(const VersusSeason& season, VersusService::Answer answer) {
    Standing standing{answer.state};
    standing.mayOffer = Tavo::MemberOf(answer.data, "isNew", 1) != 0;
    std::string blob = Tavo::MemberOf(answer.data, "scheduleData", std::string());
    standing.schedule = co_await VersusBlob::DecryInBackground<Schedule>(std::move(blob));
    if (standing.schedule && !IsSound(*standing.schedule)) {
        engine::LogError("The schedule of league {} is damaged", season.LeagueId);
        standing.schedule.reset();
    }
    if (standing.schedule) KeepToResults(*standing.schedule, season);
    // Older services do not say how many rounds they have, and keep a schedule as it comes: they get all of it.
    standing.lastRound = Tavo::MemberOf(answer.data, "round", 0);
    standing.due = Tavo::MemberOf(answer.data, "due", VersusConst::LEAGUE_ROUNDS);
    co_return standing;
}

// Asks for the schedule, with the match records after `round`.
Routine<Standing> AskSchedule(const VersusSeason& season, int round) {
    VersusService::Answer answer;
    for (int attempt = 1; attempt <= Attempts; ++attempt) {
        if (attempt > 1) co_await engine::Seconds(SecondsBetween);
        answer = co_await VersusService::Ask("/versus/Season/getSchedule", RequestFor(season, round));
        engine::Log("The schedule of league {} was answered with {}", season.LeagueId, answer.state);
        if (answer.IsDone() || answer.state == VersusErrorCode::NO_AVAILABLE_SEASON) break;
    }
    co_return co_await Read(season, std::move(answer));
}

// Another device has played rounds again that the service had lost. Its results count, and the tables are computed
// anew. The player keeps what he has earned, and the footballers keep their stamina and injuries.
Routine<> ReplacePast(VersusSeason& season) {
    Standing standing = co_await AskSchedule(season, 0);
    if (!standing.schedule || VersusFixtures::HaveSamePast(season.RoundSchedule, standing.schedule->RoundSchedule))
        co_return;
    engine::LogWarning("League {} goes on from other results than these", season.LeagueId);
    std::vector<VersusCourseRound>& rounds = standing.schedule->RoundSchedule;
    for (size_t i = 0; i < std::min(rounds.size(), season.RoundSchedule.size()); ++i)
        if (!rounds[i].IsPlayed()) rounds[i] = season.RoundSchedule[i]; // rounds that only this device has stay
    const VersusUser& user = VersusUser::Instance();
    VersusSeason replayed = season;
    replayed.Restart(VersusScheduleHelper::InitBattleCourse(*user.CurSeasonCfg, user.IsRookie));
    co_await CopySeasonDataFrom(replayed, *standing.schedule);
    for (VersusClub* club : replayed.GetClubs())
        if (VersusClub* before = season.GetVersusClub(club->ClubId)) {
            std::swap(club->clubPlayersDic, before->clubPlayersDic);
            *before = std::move(*club);
        }
    season.StatisticsHelper = std::move(replayed.StatisticsHelper);
    season.ReplaceResults(replayed.RoundSchedule);
    season.CurrentRoundPlayed = replayed.CurrentRoundPlayed;
    season.SortLeagueClub();
}

// Takes over what is new. The result has no schedule when the service did not answer.
Routine<Standing> SyncSeasonData(VersusSeason& season) {
    Standing standing = co_await AskSchedule(season, season.GetRoundsWithBattles());
    if (!standing.schedule) co_return standing;
    if (!VersusFixtures::HaveSamePast(season.RoundSchedule, standing.schedule->RoundSchedule))
        co_await ReplacePast(season);
    season.AddBattles(standing.schedule->RoundSchedule);
    co_await CopySeasonDataFrom(season, *standing.schedule);
    co_return standing;
}

// Corrects the times of rounds that only seem to be due: the service has told a wrong time, now or before.
void KeepToService(VersusSeason& season, const Standing& service, int64_t sysTime) {
    int due = std::max(service.due, season.CurrentRoundPlayed);
    if (due < std::ssize(season.RoundSchedule) && season.RoundSchedule[static_cast<size_t>(due)].IsDue(sysTime))
        VersusScheduleHelper::MoveToPresent(season.RoundSchedule, due, sysTime, VersusUser::Instance().IsRookie);
}

// Plays all due rounds on a copy of the season. In the clubs' records it changes only empty line-ups: they become the
// automatic eleven.
Routine<Schedule> TryOut(const VersusSeason& season, int64_t sysTime) {
    VersusSeason copy = season;
    for (VersusCourseRound& round : copy.RoundSchedule) {
        if (!round.IsDue(sysTime)) continue;
        Prepare(copy, round);
        for (VersusBattleMiniData& battle : round.BattleDic.Values()) {
            VersusClub *home = copy.GetVersusClub(battle.HomeId), *away = copy.GetVersusClub(battle.AwayId);
            if (!home || !away) throw std::runtime_error("a club of the league is missing");
            VersusMatch match(*home, *away);
            battle.BattleEnd(match.HomeGoalTotal, match.AwayGoalTotal, std::move(match.BattleData));
        }
        round.RoundStatus = VersusRoundStatus::Played;
        copy.CurrentRoundPlayed = round.RoundId;
        co_await engine::NextFrame();
    }
    co_return Schedule{copy.CurrentRoundPlayed, std::move(copy.RoundSchedule)};
}

// Sends this schedule to the service, and takes over the one that counts. NotSaved when the service has neither this one
// nor another device's; NothingDue when the last round comes later by the service's clock. A damaged schedule of another
// device is replaced with the next round; after the last round this device's results count, because the season would
// never end otherwise.
Routine<int> Offer(VersusSeason& season, const Schedule& schedule, int lastKnown) {
    Json request = RequestFor(season, schedule.CurrentRoundPlayed);
    request["known"] = season.GetRoundsWithBattles();
    Schedule offer = schedule;
    offer.DropBattles(lastKnown);
    std::optional<std::string> blob = co_await VersusBlob::CloseInBackground(Tavo::PackRecord(offer));
    request["scheduleData"] = blob.value_or("");
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Season/saveSchedule", std::move(request));
    if (answer.IsDone()) {
        co_await CopySeasonDataFrom(season, schedule);
        co_return VersusRoundProcedure::Played;
    }
    if (answer.state == VersusErrorCode::TRY_AGAIN_LATER) {
        VersusScheduleHelper::MoveToPresent(season.RoundSchedule, schedule.CurrentRoundPlayed - 1,
                                            VersusTimeManager::Instance().ServerGameTime,
                                            VersusUser::Instance().IsRookie);
        co_return VersusRoundProcedure::NothingDue;
    }
    if (answer.state != VersusErrorCode::SCHEDULE_ALREADY_SAVED) co_return VersusRoundProcedure::NotSaved;
    Standing standing = co_await Read(season, std::move(answer));
    bool isLastRound = schedule.CurrentRoundPlayed == std::ssize(schedule.RoundSchedule);
    if (!standing.schedule) {
        if (isLastRound) co_await CopySeasonDataFrom(season, schedule);
        co_return VersusRoundProcedure::Played;
    }
    if (!VersusFixtures::HaveSamePast(season.RoundSchedule, standing.schedule->RoundSchedule))
        co_await ReplacePast(season);
    co_await CopySeasonDataFrom(season, *standing.schedule);
    co_return VersusRoundProcedure::Played;
}

void PlaySound(int goalDifference) {
    auto sound = goalDifference > 0 ? SoundId::WIN_GAME : goalDifference < 0 ? SoundId::LOSE_GAME : SoundId::DRAW_GAME;
    EventManager::Dispatch(EventConfig::PlaySound, sound);
}

} // namespace

Routine<int> VersusRoundProcedure::PlayLeagueMatch(VersusSeason& season, int64_t sysTime) {
    if (!season.IsHasLeagueMatch(sysTime)) co_return NothingDue;
    // What the player presses meanwhile, such as another line-up, counts for the next match.
    Tavo::Waiting waiting(NetworkDelayProperties{.isBrief = true});
    int before = season.CurrentRoundPlayed;
    Standing service = co_await SyncSeasonData(season);
    if (service.state == VersusErrorCode::NO_AVAILABLE_SEASON) co_return LeagueIsLost;
    if (service.state != VersusErrorCode::OK) co_return NotSynced;
    KeepToService(season, service, sysTime);
    if (season.IsHasLeagueMatch(sysTime)) {
        Schedule schedule = co_await TryOut(season, sysTime);
        int result = Played;
        if (service.mayOffer) result = co_await Offer(season, schedule, service.lastRound);
        else co_await CopySeasonDataFrom(season, schedule);
        if (result == NotSaved) co_return NotSaved;
    }
    ProcessPlayerCondition(season, sysTime, false);
    if (season.CurrentRoundPlayed > before) PlaySound(season.GetLastRoundGoalDiff(VersusUser::Instance().ClubId()));
    co_return Played;
}

// Sends nothing to a service that does not say how many rounds it has.
Routine<> VersusRoundProcedure::SendLostRounds(VersusSeason& season) {
    constexpr int Tries = 2; // the first may have to take over other results
    for (int i = 0; i < Tries; ++i) {
        VersusService::Answer answer =
            co_await VersusService::Ask("/versus/Season/getSchedule", RequestFor(season, season.CurrentRoundPlayed));
        int lastRound = Tavo::MemberOf(answer.data, "round", season.CurrentRoundPlayed);
        if (!answer.IsDone() || lastRound >= season.CurrentRoundPlayed) co_return;
        Schedule schedule{season.CurrentRoundPlayed, season.RoundSchedule};
        int result = co_await Offer(season, schedule, lastRound);
        if (result != Played) co_return;
    }
}

void VersusRoundProcedure::BookMissedRounds(VersusSeason& season) {
    int clubId = VersusUser::Instance().ClubId();
    const VersusClub* club = season.GetVersusClub(clubId);
    for (const VersusBattleMiniData* battle : VersusRounds::GetLastBattle(season.RoundSchedule, clubId, 0)) {
        if (!club || !battle->BattleData) return;
        const VersusBattleClub& side =
            battle->HomeId == clubId ? battle->BattleData->HomeClub : battle->BattleData->AwayClub;
        VersusUser::Instance().BookRound(
            season, battle->Round(), [&] { VersusBattle::BookForPlayer(side, *club, battle->DifferenceFor(clubId)); });
    }
}

void VersusRoundProcedure::TakeOverSquadState(VersusSeason& season) {
    const VersusUser& user = VersusUser::Instance();
    const VersusSquadState& state = user.MyClubBase->SquadState;
    VersusClub* club = season.GetVersusClub(user.ClubId());
    if (club && state.IsAfter(season.LeagueId, season.CurrentRoundPlayed)) club->SetState(state, season.LastSysTime);
}

bool VersusRoundProcedure::ProcessPlayerCondition(VersusSeason& season, int64_t sysTime, bool isHasMatch) {
    season.LastSysTime = std::min(season.LastSysTime, sysTime); // a clock may have been wrong
    int64_t passSec = sysTime - season.LastSysTime;
    if (passSec < (isHasMatch ? RecoverBeforeMatchAfter : RecoverAfter)) return false;
    bool hasChanged = false;
    for (VersusClub* club : season.GetClubs()) hasChanged |= club->RecoverPlayersCondition(passSec);
    season.LastSysTime = sysTime;
    return hasChanged;
}

} // namespace Kickvale

#include "versus/season/VersusRoundProcedure.h"

#include "data/common/ScreenProperties.h"
#include "data/constants/EventConfig.h"
#include "data/constants/ScreenIds.h"
#include "data/constants/SoundId.h"
#include "engine/core/Log.h"
#include "framework/EventManager.h"
#include "framework/Waiting.h"
#include "versus/club/VersusClubManager.h"
#include "versus/match/VersusMatch.h"
#include "versus/season/VersusRounds.h"
#include "versus/season/VersusUser.h"
#include "versus/storage/VersusBlob.h"
#include "versus/storage/VersusService.h"

namespace Kickvale {

using engine::Routine;
using Json = VersusService::Json;
using Schedule = VersusSeasonRoundSchedule;
using Tavo::EventManager;

namespace {

constexpr int Attempts = 3;
constexpr double SecondsBetween = 2;
constexpr int64_t RecoverAfter = 600, RecoverBeforeMatchAfter = 60;

int64_t TimeToRecover(const VersusSeason& season, int64_t sysTime, bool isHasMatch) {
    int64_t passSec = sysTime - season.LastSysTime;
    return passSec < (isHasMatch ? RecoverBeforeMatchAfter : RecoverAfter) ? 0 : passSec;
}

Json RequestFor(const VersusSeason& season, int round) {
    VersusUser& user = VersusUser::Instance();
    return {{"clubId", user.ClubId()},
            {"leagueId", season.LeagueId},
            {"seasonId", user.UserSaveData.GetSeasonId(season.LeagueId)},
            {"round", round}};
}

// Takes over what the owners of the other clubs have done for their men before this round; his own squad had it at once.
// Records of older games tell only what was bought last.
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

// --- Taking over -------------------------------------------------------------------------------------------------

bool IsSound(const VersusBattleMiniData& battle, const VersusBattleMiniData* fixture) {
    constexpr int MostGoals = 99;
    auto isCount = [](int goals) { return goals >= 0 && goals <= MostGoals; };
    return fixture && fixture->IsSameFixture(battle) && isCount(battle.HomeGoal) && isCount(battle.AwayGoal);
}

// Other devices send it, and the service does not look into it.
bool IsSound(const Schedule& schedule, const VersusSeason& season) {
    if (schedule.RoundSchedule.size() != season.RoundSchedule.size()) return false;
    for (size_t i = static_cast<size_t>(season.CurrentRoundPlayed); i < season.RoundSchedule.size(); ++i) {
        const VersusCourseRound &round = schedule.RoundSchedule[i], &own = season.RoundSchedule[i];
        if (!round.IsPlayed()) continue;
        if (round.BattleDic.size() != own.BattleDic.size()) return false;
        for (const auto& [id, battle] : round.BattleDic)
            if (!IsSound(battle, Tavo::Find(own.BattleDic, id))) return false;
    }
    return true;
}

void KeepToResults(Schedule& schedule, const VersusSeason& season) {
    for (VersusCourseRound& round : schedule.RoundSchedule)
        for (auto battle = round.BattleDic.begin(); battle != round.BattleDic.end(); ++battle) {
            const VersusClub *home = season.GetVersusClub(battle.value().HomeId),
                             *away = season.GetVersusClub(battle.value().AwayId);
            if (home && away) battle.value().KeepToResult(*home, *away);
        }
}

void Book(const VersusBattleMiniData& battle, VersusClub& home, VersusClub& away) {
    if (battle.BattleData) return battle.BattleData->FakeBattleSummary(home, away, battle.HomeGoal, battle.AwayGoal);
    home.UpdateGoalAndScore(battle.HomeGoal, battle.AwayGoal);
    away.UpdateGoalAndScore(battle.AwayGoal, battle.HomeGoal);
}

void TakeOver(VersusSeason& season, VersusCourseRound& own, const VersusCourseRound& round) {
    Prepare(season, own);
    VersusUser::Booking booking(season, own.RoundId);
    for (const auto& [id, battle] : round.BattleDic) {
        VersusClub *home = season.GetVersusClub(battle.HomeId), *away = season.GetVersusClub(battle.AwayId);
        if (home && away) Book(battle, *home, *away);
        own.BattleDic[id].TakeResult(battle);
    }
    own.RoundStatus = VersusRoundStatus::Played;
    season.CurrentRoundPlayed = own.RoundId;
    season.SortLeagueClub();
}

// A frame for each round. False when there was nothing new.
Routine<bool> CopySeasonDataFrom(VersusSeason& season, const Schedule& schedule) {
    if (!IsSound(schedule, season)) {
        engine::LogError("The schedule of league {} is damaged", season.LeagueId);
        co_return false;
    }
    bool isNew = false;
    for (size_t i = static_cast<size_t>(season.CurrentRoundPlayed); i < season.RoundSchedule.size(); ++i) {
        if (!schedule.RoundSchedule[i].IsPlayed()) break;
        TakeOver(season, season.RoundSchedule[i], schedule.RoundSchedule[i]);
        isNew = true;
        co_await engine::NextFrame();
    }
    co_return isNew;
}

Routine<bool> CopySeasonDataFrom(VersusSeason& season, const Json& answer) {
    auto text = answer.find("scheduleData");
    if (text == answer.end() || !text->is_string()) co_return false;
    std::string blob = text->get<std::string>();
    std::optional<Schedule> schedule = co_await VersusBlob::DecryInBackground<Schedule>(std::move(blob));
    if (!schedule) co_return false;
    KeepToResults(*schedule, season);
    season.AddBattles(schedule->RoundSchedule);
    co_return co_await CopySeasonDataFrom(season, *schedule);
}

// --- The three steps ---------------------------------------------------------------------------------------------

// Whether this device may offer results; none without an answer.
Routine<std::optional<bool>> SyncSeasonData(VersusSeason& season) {
    for (int attempt = 1; attempt <= Attempts; ++attempt) {
        if (attempt > 1) co_await engine::Seconds(SecondsBetween);
        VersusService::Answer answer = co_await VersusService::Ask("/versus/Season/getSchedule",
                                                                   RequestFor(season, season.GetRoundsWithBattles()));
        engine::Log("The schedule of league {} was answered with {}", season.LeagueId, answer.state);
        if (!answer.IsDone()) continue;
        co_await CopySeasonDataFrom(season, answer.data);
        co_return !(answer.data.contains("isNew") && answer.data["isNew"] == 0);
    }
    co_return std::nullopt;
}

// The season as it would be with all rounds that are due. Nobody hears of its matches.
Routine<Schedule> TryOut(const VersusSeason& season, int64_t sysTime) {
    VersusSeason copy = season;
    for (VersusCourseRound& round : copy.RoundSchedule) {
        if (!round.IsDue(sysTime)) continue;
        Prepare(copy, round);
        for (auto entry = round.BattleDic.begin(); entry != round.BattleDic.end(); ++entry) {
            VersusBattleMiniData& battle = entry.value();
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

// False when the service has neither this schedule nor one of another device. What another has spoilt is repaired with
// the next round; after the last one his own results count, or the season would never end.
Routine<bool> Offer(VersusSeason& season, const Schedule& schedule) {
    Json request = RequestFor(season, schedule.CurrentRoundPlayed);
    std::optional<std::string> blob = co_await VersusBlob::CloseInBackground(Tavo::PackRecord(schedule));
    request["scheduleData"] = blob.value_or("");
    VersusService::Answer answer = co_await VersusService::Ask("/versus/Season/saveSchedule", std::move(request));
    bool isFirst = answer.IsDone(), isLate = answer.state == VersusErrorCode::SCHEDULE_ALREADY_SAVED;
    if (!isFirst && !isLate) co_return false;
    if (isLate) isLate = co_await CopySeasonDataFrom(season, answer.data);
    bool isLastRound = schedule.CurrentRoundPlayed == std::ssize(schedule.RoundSchedule);
    if (isFirst || (!isLate && isLastRound)) co_await CopySeasonDataFrom(season, schedule);
    co_return true;
}

void PlaySound(int goalDifference) {
    auto sound = goalDifference > 0 ? SoundId::WIN_GAME : goalDifference < 0 ? SoundId::LOSE_GAME : SoundId::DRAW_GAME;
    EventManager::Dispatch(EventConfig::PlaySound, sound);
}

} // namespace

Routine<int> VersusRoundProcedure::PlayLeagueMatch(VersusSeason& season, int64_t sysTime) {
    if (!season.IsHasLeagueMatch(sysTime)) co_return NothingDue;
    Tavo::Waiting beforeHeChangesHisTeam(NetworkDelayProperties{.isBrief = true});
    int before = season.CurrentRoundPlayed;
    std::optional<bool> mayOffer = co_await SyncSeasonData(season);
    if (!mayOffer) co_return NotSynced;
    if (season.IsHasLeagueMatch(sysTime)) {
        Schedule schedule = co_await TryOut(season, sysTime);
        bool isSaved = true;
        if (*mayOffer) isSaved = co_await Offer(season, schedule);
        else co_await CopySeasonDataFrom(season, schedule);
        if (!isSaved) co_return NotSaved;
    }
    ProcessPlayerCondition(season, sysTime, false);
    if (season.CurrentRoundPlayed > before) PlaySound(season.GetLastRoundGoalDiff(VersusUser::Instance().ClubId()));
    co_return Played;
}

void VersusRoundProcedure::MakeUpFor(VersusSeason& season) {
    int clubId = VersusUser::Instance().ClubId();
    const VersusClub* club = season.GetVersusClub(clubId);
    for (const VersusBattleMiniData* battle : VersusRounds::GetLastBattle(season.RoundSchedule, clubId, 0)) {
        if (!club || !battle->BattleData) return;
        VersusUser::Booking booking(season, battle->Round());
        bool isHome = battle->HomeId == clubId;
        int difference = battle->HomeGoal - battle->AwayGoal;
        VersusBattle::TellUser(isHome ? battle->BattleData->HomeClub : battle->BattleData->AwayClub, *club,
                               isHome ? difference : -difference);
    }
}

void VersusRoundProcedure::ProcessPlayerCondition(VersusSeason& season, int64_t sysTime, bool isHasMatch) {
    int64_t passSec = TimeToRecover(season, sysTime, isHasMatch);
    if (passSec == 0) return;
    for (VersusClub* club : season.GetClubs()) club->RecoverPlayersCondition(passSec);
    season.LastSysTime = sysTime;
}

VersusClub VersusRoundProcedure::AtKickOff(const VersusSeason& season, const VersusClub& club) {
    VersusClub then = club;
    if (const VersusBattleMiniData* battle = VersusRounds::GetNextBattle(season.RoundSchedule, club.ClubId))
        then.RecoverPlayersCondition(TimeToRecover(season, battle->Time, true));
    return then;
}

} // namespace Kickvale

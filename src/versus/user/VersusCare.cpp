/*
 * Treats, restores and releases the footballers of the player's club. A treatment looks the
 * footballer up in the running season, changes him there, enters the same change in the club's
 * record under the coming round, then saves and dispatches an event. The checks that refuse stand
 * before the coins are taken, so a refused call costs nothing. What is left of an injury is worked
 * out from the clock on reading, not counted down in the record.
 */
#include "versus/user/VersusCare.h"

#include "data/constants/EventConfig.h"
#include "data/constants/VersusConst.h"
#include "data/constants/Vocabulary.h"
#include "framework/EventManager.h"
#include "versus/clock/VersusTimeManager.h"
#include "versus/storage/VersusStorageHelper.h"
#include "versus/user/VersusUser.h"

namespace Kickvale {

namespace {

VersusUser& User() { return VersusUser::Instance(); }

// Saves all three records that such a change is written to.
void Save(std::string_view change, int playerId) {
    // Needs a running season, as the pointer is not checked; the callers have made sure of it
    // through FindPlayer. The event comes last, after the storage has been told of the change.
    VersusStorageHelper& storage = VersusStorageHelper::Instance();
    storage.SaveClubSeasonData(User().GetCurrentSeason()->LeagueId);
    storage.SaveVersusUserData();
    storage.SaveVersusClubBase();
    Tavo::EventManager::Dispatch(change, playerId);
}

int NextRound() { return User().GetCurrentSeason()->CurrentRoundPlayed + 1; }

} // namespace

VersusPlayer* VersusCare::FindPlayer(int playerId) {
    VersusSeason* season = User().GetCurrentSeason();
    VersusClub* club = season ? season->GetVersusClub(User().ClubId()) : nullptr;
    return club ? club->GetVersusPlayer(playerId) : nullptr;
}

VersusCare::Result VersusCare::RaiseStatus(int playerId) {
    VersusPlayer* player = FindPlayer(playerId);
    if (!player || player->Status >= PlayerStatus::VERY_GOOD) return Result::NotNeeded;
    if (User().ShowCoin() < StatusPrice) return Result::TooFewCoins;
    User().AddCoin(-StatusPrice, "status");
    player->ChangeStatus(1);
    User().MyClubBase->AddStatusForNextRound(NextRound(), playerId, 1);
    Save(EventConfig::VersusPlayerStatusChanged, playerId);
    return Result::Done;
}

VersusCare::Result VersusCare::RestoreHp(int playerId) {
    VersusPlayer* player = FindPlayer(playerId);
    if (!player || !player->AddHp(VersusConst::INIT_HP)) return Result::NotNeeded;
    User().MyClubBase->AddHpForNextRound(NextRound(), playerId, VersusConst::INIT_HP);
    Save(EventConfig::VersusPlayerHpChanged, playerId);
    return Result::Done;
}

int64_t VersusCare::GetInjuredTime(const VersusPlayer& player) {
    VersusSeason* season = User().GetCurrentSeason();
    // InjuredEndTime is a length counted from the season's LastSysTime, not a point in time. With
    // 7200 stored, 1000 seconds passed and a speed of 3, 4200 are left. A clock behind LastSysTime
    // counts as no time passed, so the injury does not grow.
    int64_t passed = season ? VersusTimeManager::Instance().ServerGameTime - season->LastSysTime : 0;
    return std::max<int64_t>(player.InjuredEndTime - std::max<int64_t>(passed, 0) * User().GetRecoverySpeed(), 0);
}

int64_t VersusCare::GetTimeUntilFit(const VersusPlayer& player) {
    int speed = User().GetRecoverySpeed();
    // Rounds up, so that the wait does not end too early: 4201 at a speed of 3 gives 1401, not
    // 1400.
    return (GetInjuredTime(player) + speed - 1) / speed;
}

void VersusCare::CheckInjury(VersusPlayer& player) {
    int64_t left = GetInjuredTime(player);
    int before = player.InjuredType;
    // Only a healed injury is written back. Storing the 4200 left of 7200 would subtract the time
    // since LastSysTime a second time.
    if (left < 1) player.InjuredEndTime = 0;
    player.UpdateInjuredType(left);
    if (player.InjuredType != before) Tavo::EventManager::Dispatch(EventConfig::VersusPlayerInjuredChanged, player.id);
}

VersusPlayer VersusCare::AsNow(VersusPlayer player) {
    player.UpdateInjuredType(GetInjuredTime(player));
    return player;
}

VersusCare::Result VersusCare::Treat(int playerId) {
    VersusPlayer* player = FindPlayer(playerId);
    // Read before InjuredEndTime becomes 0, because both the price and the entry for the coming
    // round need it. 4200 left cost 2 coins.
    int64_t left = player ? GetInjuredTime(*player) : 0;
    if (left < 1) return Result::NotNeeded;
    int price = GetTreatCost(left);
    if (User().ShowCoin() < price) return Result::TooFewCoins;
    User().AddCoin(-price, "injured");
    player->InjuredEndTime = 0;
    player->InjuredType = InjuryType::NORMAL;
    User().MyClubBase->AddInjuredRecoverTimeForNextRound(NextRound(), playerId, static_cast<int>(left));
    Save(EventConfig::VersusPlayerInjuredChanged, playerId);
    return Result::Done;
}

VersusCare::Refusal VersusCare::CanDismiss(int playerId) {
    const VersusClubBase* club = User().MyClubBase;
    if (!club || !club->GetVersusDefaultPlayer(playerId)) return Refusal::IsGone;
    // A squad of exactly the minimum is refused too, so a release does not take it below that.
    if (club->defaultPlayerDict.size() <= VersusConst::MIN_PLAYER_NUMBER) return Refusal::SquadIsSmall;
    return club->IsPlayerInFirstTeam(playerId) ? Refusal::PlaysInFirstTeam : Refusal::None;
}

bool VersusCare::Dismiss(int playerId) {
    if (CanDismiss(playerId) != Refusal::None) return false;
    User().MyClubBase->RemoveVersusDefaultPlayer(playerId);
    VersusStorageHelper& storage = VersusStorageHelper::Instance();
    storage.SaveVersusClubBase();
    // The season holds footballers of its own, so he must be removed there as well; a season that
    // has ended keeps him.
    if (VersusSeason* season = User().GetCurrentSeason(); season && !season->IsEnd())
        if (VersusClub* club = season->GetVersusClub(User().ClubId())) {
            club->RemovePlayer(playerId);
            storage.SaveClubSeasonData(season->LeagueId);
        }
    Tavo::EventManager::Dispatch(EventConfig::VersusPlayerDismissed, playerId);
    return true;
}

} // namespace Kickvale

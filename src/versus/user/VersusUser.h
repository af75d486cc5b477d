#pragma once

#include "framework/Singleton.h"
#include "versus/club/VersusClubLegendStat.h"
#include "versus/club/VersusUserHonorManager.h"
#include "versus/club/VersusUserPort.h"
#include "versus/season/VersusScheduleHelper.h"
#include "versus/season/VersusSeasonConfig.h"
#include "versus/user/VersusUserSave.h"

#include <functional>
#include <string_view>

namespace Kickvale {

// The player of the versus mode: his club, money, league and his club's history. VersusSession logs him in and out.
class VersusUser : public Tavo::Singleton<VersusUser>, public VersusUserPort {
public:
    VersusClubBase* MyClubBase = nullptr; // owned by VersusClubManager; null while nobody is logged in
    VersusUserSave UserSaveData;
    std::optional<VersusSeasonConfig> CurSeasonCfg; // none while he is in no league
    VersusClubLegendStat ClubLegendStat;
    VersusUserHonorManager HonorManager;
    bool IsRookie = true; // in his first league
    int64_t FirstLeagueTime = 0;
    int64_t GroupTime = 0; // when the league is formed for which he has enrolled; 0 when the service does not say
    int FriendsCode = 0;   // with which he has enrolled, plus VersusConst::MinPswd; 0 for none

    void Logout();

    // His club.
    int ClubId() const override { return MyClubBase ? MyClubBase->ClubId : 0; }
    int ClubGrade() const { return MyClubBase ? MyClubBase->Grade : 0; }
    int GetRecoverySpeed() const override { return VersusScheduleHelper::GetRecoverySpeed(IsRookie); }
    std::string ClubName() const { return MyClubBase ? MyClubBase->Name : ""; }
    int ClubIconAsInt() const { return MyClubBase ? MyClubBase->Icon : 0; }
    std::string ClubIcon() const { return std::to_string(ClubIconAsInt()); }

    // His VersusUserStatus, and what follows from it.
    int UserGameStatus() const { return UserSaveData.GameStatus; }
    bool IsInEnrollStatus() const { return UserGameStatus() == VersusUserStatus::ENEROLL; }
    bool IsInGameStatus() const { return UserGameStatus() == VersusUserStatus::GAME; }
    bool IsInGameOverStatus() const { return UserGameStatus() == VersusUserStatus::GAMEOVER; }
    int64_t NextGroupTime(int64_t now) const; // of his league, or of the one that he can still enter
    VersusSeason* GetCurrentSeason() { return UserSaveData.GetCurrentSeason(); }
    int GetLeagueGrade() { return GetCurrentSeason() ? GetCurrentSeason()->LeagueGrade : 0; }

    // Money and coins. TradeCoin are the coins of open bids: still his, but he cannot spend them. Each change raises
    // "VersusMoneyCoinChanged"; the caller saves it with VersusStorageHelper::SaveVersusUserData.
    int VersusMoney() const { return UserSaveData.VersusMoney; }
    int VersusCoin() const { return UserSaveData.VersusCoin; }
    int TradeCoin = 0;
    int ShowCoin() const { return VersusCoin() - TradeCoin; }
    void AddMoney(int amount, std::string_view reason);
    void AddCoin(int amount, std::string_view reason);
    void RepairMoney(); // money that has overflowed below 0 becomes 20 million

    // Honours, by HonorId.
    void AddHornorStatistics(int hornorId, int grade, int64_t _time, int playerId, const std::string& playerName,
                             const std::string& detail);
    int GetHornorGainCount(int honorId) const { return ClubLegendStat.GetHornorStatisticsCount(honorId); }
    const std::vector<VersusHonor>* GetHornorList(int honorId) const {
        return ClubLegendStat.GetHornorStatistics(honorId);
    }

    // Runs `report`, which reports a round's matches with the functions below, and writes them into those of the player's
    // records that do not have the round yet. At other times the functions do nothing: then matches are only tried out.
    void BookRound(VersusSeason& season, int round, const std::function<void()>& report);

    bool HasCounted(int leagueId, int round) const override;

    // The same for as long as this object exists.
    class Booking {
    public:
        Booking(VersusSeason& season, int round);
        ~Booking();

        // Whether this round is new to the player's record, to his club's record and to its history.
        const bool countsForUser, countsForClub, countsForLegend;
    };
    void EndBattle(int goalDifference, int award) override;
    void AddLegendStatistics(int type, int playerid, const std::string& name, int count) override;
    void AddSeasonPlayerStatics(int type, int playerid, const std::string& playerName, int position, int clubid,
                                int count) override;
    void ShowHonorGetUI(const std::vector<int>& honorIds) override;

private:
    VersusSeason* _season = nullptr; // whose round is booked
    const Booking* _booking = nullptr;
};

} // namespace Kickvale

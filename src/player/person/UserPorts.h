/*
 * Joins two interfaces, CareerPorts and UserPort, in one class without fields, so an object of it
 * carries no career data. The few answers given inline are fixed or follow from another method
 * here; the rest are defined in the source file.
 */
#pragma once

#include "career/person/CareerPorts.h"
#include "persistence/Ports.h"

namespace Kickvale {

// How the world, its competitions and the records see the user's footballer, for as long as his career is played.
class UserPorts : public CareerPorts, public UserPort {
public:
    // The footballer.
    int GetID() const override;
    // Fixed, since this class stands only for a footballer's career.
    bool IsFootballer() const override { return true; }
    std::string Name() const override;
    std::string Icon() const override;
    int Country() const override;
    int GetClubId() const override;
    int NationTeamId() const override;
    // Derived from the shirt number and not stored, so it changes as soon as SetNationNum or
    // WorldCupBegin changes the number.
    bool IsInWorldCup() const override { return NationNum() != 0; }
    int NationNum() const override;
    void SetNationNum(int num) override;
    IPlayer* Model() override;
    double GetAveLevel() const override;
    int GetTotalAbilityLevel() const override;
    int GetSalary() const override;
    // For a footballer the base is the contract salary itself, with nothing added or taken off.
    int GetSalaryBase() const override { return GetSalary(); }
    int64_t GetWeekSalary() const override;
    int RedCardBanCount(int battleType) const override;
    int InjuredType() const override;

    // Matches.
    bool MustPlaying() const override;
    bool NeedFirstMvp() const override;
    bool IsLastMvp(int clubId) const override;
    bool IsBuffEffect() const override;
    // Takes the battle over by value; callers have to move it in.
    void EndBattle(std::unique_ptr<PlayerBattle> battle) override;
    bool HasBattleToday() const override;

    // Messages and the club's target.
    void AddMessage(UserMessage message) override;
    // The bonus is paid only when achieved is true.
    void SettleClubTarget(bool achieved, const std::string& content, int bonus) override;

    // Titles, awards and seasons.
    void AddHonor(int honorId) override;
    void AddChampion(int leagueId) override;
    void AddLeagueMvp(int leagueId) override;
    void AddBestTeam() override;
    void AddGoldenBootAward() override;
    void AddStatisticsBest(int statisticsType, int leagueId) override;
    void EndLeagueSeason(League& league) override;
    void AnySeasonFinished() override;
    void ClubChangedLeague(int clubId, int leagueId) override;

    // The cups.
    UserCupRecord GetCupRecord(int leagueId) const override;
    // Any leagueId but the world cup's writes to the Champions League record.
    void SetCupRecord(int leagueId, const UserCupRecord& record) override;
    void CupIsOver() override;
    void CupSeasonEnd(int leagueId, int beginYear, int sideId) override;
    void ChampionsLeagueEnd(bool isChampion) override;
    void WorldCupBegin() override;
    void AddWorldCupMvp() override;
    void AddWorldCupGoldenBoot() override;
    void WorldCupRoundWithoutUser() override;
    void WorldCupRankUploaded() override;
};

} // namespace Kickvale

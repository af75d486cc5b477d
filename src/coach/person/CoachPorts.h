#pragma once

#include "career/person/CareerPorts.h"
#include "persistence/Ports.h"

namespace Kickvale {

// How the world, its competitions and the records see the user's coach, for as long as his career is played.
class CoachPorts : public CareerPorts, public UserPort {
public:
    // The coach.
    int GetID() const override;
    bool IsFootballer() const override { return false; }
    std::string Name() const override;
    std::string Icon() const override;
    int Country() const override;
    int GetClubId() const override;
    int GetTotalAbilityLevel() const override;
    int GetSalary() const override;
    int GetSalaryBase() const override;
    int64_t GetWeekSalary() const override;

    // Messages and the club's target.
    void AddMessage(UserMessage message) override;
    void SettleClubTarget(bool achieved, const std::string& content, int bonus) override;

    // Competitions.
    bool HasBattleToday() const override;
    void ClubChangedLeague(int clubId, int leagueId) override;
    void EndLeagueSeason(League& league) override;
    void CupSeasonEnd(int leagueId, int beginYear, int sideId) override;
    void ChampionsLeagueEnd(bool isChampion) override;

    // Titles and awards.
    void AddHonor(int honorId) override;
    void AddChampion(int leagueId) override;
    void AddLeagueMvp(int leagueId) override;
    void GainMvp() override;
    void GainMonthMvp() override;
};

} // namespace Kickvale

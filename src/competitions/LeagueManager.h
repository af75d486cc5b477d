#pragma once

#include "competitions/leagues/League.h"
#include "framework/Singleton.h"

#include <memory>
#include <vector>

namespace Kickvale {

// Every competition of the player career. The calendar moves them through this door: the matches of a day, the
// beginnings and ends of seasons, promotion and relegation.
class LeagueManager : public Tavo::Singleton<LeagueManager> {
public:
    // Set-up: clubs and footballers must be there.
    void LoadConfig();
    void InitLeaguesSeason();
    void Logout();

    // Leagues, in the order of the table; the screens page through them in a circle.
    LeagueBase* GetLeague(int id) const;
    League* GetDomesticLeague(int id) const;
    const std::vector<League*>& GetNormalLeagues() const { return _normalList; }
    std::vector<League*> GetAllLeague() const;
    League* GetLeagueByIndex(int index) const { return _normalList.at(static_cast<size_t>(index)); }
    int GetLeagueIndex(int id) const;
    int GetPreLeagueIndex(int index) const;
    int GetNextLeagueIndex(int index) const;

    // The calendar.
    engine::Routine<> BattleByDate(int64_t nowTime);
    void OnTimeChange();
    void DoSeasonBegin();
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;

    // Three up, three down. Divisions are neighbours by their ids.
    void DoUpgradeAndDowngrade();
    League* GetUpLeague(const League& league) const { return GetDomesticLeague(league.Lid - 1); }
    League* GetDownLeague(const League& league) const { return GetDomesticLeague(league.Lid + 1); }
    void ChangeClubLeague(Club& club, League& league, League& targetLeague);

    Tavo::OrderedMap<int, LeagueSaveData> PackData() const;
    void LoadData(const Tavo::OrderedMap<int, LeagueSaveData>& data);

private:
    Tavo::OrderedMap<int, std::unique_ptr<League>> _dic;
    std::vector<League*> _normalList, _reserveList;
};

} // namespace Kickvale

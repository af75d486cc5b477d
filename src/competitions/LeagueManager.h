#pragma once

#include "competitions/continental/ChampionsLeague.h"
#include "competitions/leagues/League.h"
#include "competitions/worldcup/WorldCupLeague.h"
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

    // Any competition, and the cups.
    LeagueBase* GetLeague(int id) const;
    ChampionsLeague* GetChampionsLeague() const { return _championsLeague.get(); }
    WorldCupLeague* GetWorldCupLeague() const { return _worldCupLeague.get(); }

    // Leagues, in the order of the table; the screens page through them in a circle.
    League* GetDomesticLeague(int id) const;
    const std::vector<League*>& GetNormalLeagues() const { return _normalList; }
    std::vector<League*> GetAllLeague() const;
    League* GetLeagueByIndex(int index) const { return _normalList.at(static_cast<size_t>(index)); }
    int GetLeagueIndex(int id) const;
    int GetPreLeagueIndex(int index) const;
    int GetNextLeagueIndex(int index) const;

    // A club's season: its matches in league and continental cup by date, and how far it came in that cup.
    std::vector<const BattleMiniData*> GetSeasonCourse(const Club& club) const;
    std::string MakeChampionsLeagueRank(const Club& club) const;

    // The calendar.
    engine::Routine<> BattleByDate(int64_t nowTime);
    void OnTimeChange();
    void DoSeasonBegin();
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;

    // In a world cup's year its teams are chosen, and later the user may be called up to his.
    WorldCupLeague& StartWorldCup();
    bool WorldCupCallUpPlayer();

    // For the developer: a continental cup right before its knockouts.
    void DebugChampionsLeague();

    // Three up, three down. Divisions are neighbours by their ids.
    void DoUpgradeAndDowngrade();
    League* GetUpLeague(const League& league) const { return GetDomesticLeague(league.Lid - 1); }
    League* GetDownLeague(const League& league) const { return GetDomesticLeague(league.Lid + 1); }
    void ChangeClubLeague(Club& club, League& league, League& targetLeague);

    Tavo::OrderedMap<int, LeagueSaveData> PackData() const;
    void LoadData(const Tavo::OrderedMap<int, LeagueSaveData>& data);
    LeagueManagerSaveData PackChampionsLeagueData() const;
    void LoadChampionsLeagueData(const LeagueManagerSaveData& data);
    WCLSaveData PackWorldCupData() const;
    void LoadWorldCupLeagueData(const WCLSaveData& data);

private:
    std::vector<CupSeason*> GetCupSeasons() const; // of the cups that have one

    Tavo::OrderedMap<int, std::unique_ptr<League>> _dic;
    std::vector<League*> _normalList, _reserveList;
    std::unique_ptr<ChampionsLeague> _championsLeague;
    std::unique_ptr<WorldCupLeague> _worldCupLeague;
};

} // namespace Kickvale

#pragma once

#include "competitions/continental/ChampionsLeague.h"
#include "competitions/leagues/League.h"
#include "data/constants/HonorId.h"
#include "data/tables/ConfigManger.h"

#include <memory>
#include <span>
#include <string_view>
#include <vector>

namespace Kickvale {

// The days on which seasons and the knockouts of the continental cup begin, "MM/dd". SpecialDate has those of the world
// cup.
struct SeasonDate {
    static constexpr std::string_view ContinentalCup = "07/01", Leagues = "08/01", ContinentalKnockouts = "01/20";
};

// The competitions of a career's world: leagues and the continental cup. The calendar calls it for the matches of a
// day, the beginnings and ends of seasons, promotion and relegation.
class LeagueManagerBase {
public:
    // Set-up: the clubs must be there.
    virtual void LoadConfig();
    void InitLeaguesSeason();
    virtual void Logout();

    // What each career defines: its clubs, and how its seasons are played.
    virtual ClubBase* FindClub(int id) const = 0;
    virtual std::unique_ptr<Season> MakeSeason(League& league, int seasonRound) = 0;
    virtual std::unique_ptr<CupSeason> MakeSeason(ChampionsLeague& cup, int seasonRound) = 0;

    // Where the careers differ in data only.
    struct Terms {
        int (*honorOfTitle)(int leagueId);
        std::span<const int> titleAchievements; // of a league title
        int cupAchievement;
    };
    const Terms& GetTerms() const { return _terms; }

    // Any competition, and the cup.
    virtual LeagueBase* GetLeague(int id) const;
    ChampionsLeague* GetChampionsLeague() const { return _championsLeague.get(); }

    // Leagues, in the order of the table; the screens page through them in a circle.
    League* GetDomesticLeague(int id) const;
    const std::vector<League*>& GetNormalLeagues() const { return _normalList; }
    std::vector<League*> GetAllLeague() const;
    League* GetLeagueByIndex(int index) const { return _normalList.at(static_cast<size_t>(index)); }
    int GetLeagueIndex(int id) const;
    int GetPreLeagueIndex(int index) const;
    int GetNextLeagueIndex(int index) const;

    // A club's season: its place in the league as it stands now, 0 before its first match; its matches in league and
    // continental cup by date, and how far it came in that cup.
    int GetPlace(const ClubBase& club) const;
    std::vector<const BattleMiniData*> GetSeasonCourse(const ClubBase& club) const;
    std::string MakeChampionsLeagueRank(const ClubBase& club) const;

    // Whether the home side has won a match that was played: 1, 0 or -1.
    int GetResult(const BattleMiniData& fixture) const;

    // The calendar. BeginOn does what is due on one of the dates above, before the day's matches: leagues begin, after
    // promotion and relegation, and cups begin or go on to their knockouts.
    virtual void BeginOn(std::string_view date);
    engine::Routine<> BattleByDate(int64_t nowTime);
    void OnTimeChange();
    void DoSeasonBegin();
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;

    // Before a new continental cup: no club has a place in it, and LastCLRank keeps that of the last cup.
    void ClearChampionsLeagueRank();

    // For the developer: a continental cup right before its knockouts.
    void DebugChampionsLeague();

    // Moves three clubs up and three down. Neighbouring divisions have neighbouring ids.
    void DoUpgradeAndDowngrade();
    int GetComingLeague(const ClubBase& club) const;                     // its present one until the season has ended
    const ClubTargetConfig* GetComingTarget(const ClubBase& club) const; // what its board will want there, or null
    League* GetUpLeague(const League& league) const { return GetDomesticLeague(league.Lid - 1); }
    League* GetDownLeague(const League& league) const { return GetDomesticLeague(league.Lid + 1); }
    void ChangeClubLeague(ClubBase& club, League& league, League& targetLeague);

protected:
    explicit LeagueManagerBase(const Terms& terms) : _terms(terms) {}
    virtual ~LeagueManagerBase() = default;

    virtual std::vector<CupBase*> GetCups() const { return {_championsLeague.get()}; }

    // The honour for a league's title. Some leagues have their own.
    template <class Table>
    static int HonorOfTitle(int leagueId) {
        for (int id = HonorId::S_LEAGUE_CHAMPION_BEGIN; id <= HonorId::S_LEAGUE_CHAMPION_END; ++id) {
            const auto* honor = FindConfig<Table>(id);
            if (!honor) break;
            if (honor->Param == leagueId) return id;
        }
        return HonorId::LEAGUE_CHAMPION;
    }

private:
    std::vector<CupSeason*> GetCupSeasons() const; // of the cups that have one

    const Terms _terms;
    Tavo::OrderedMap<int, std::unique_ptr<League>> _dic;
    std::vector<League*> _normalList, _reserveList;
    std::unique_ptr<ChampionsLeague> _championsLeague;
};

} // namespace Kickvale

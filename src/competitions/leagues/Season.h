#pragma once

#include "competitions/leagues/CourseRound.h"
#include "engine/Routine.h"

#include <vector>

namespace Kickvale {

class League;

// A season of a domestic league: the draw, all fixtures, the table. Each career brings its calendar of match days, its
// matches and its awards.
class Season : public SeasonBase {
public:
    Season(League& league, int seasonRound);

    std::vector<ClubBase*> ClubList;            // the table, as of its last update
    Tavo::OrderedMap<int, CourseRound> Courses; // match days by their id
    ClubBase* Champion = nullptr;

    void SeasonBegin() override;
    void SeasonEnd() override;
    bool CheckSeasonEnd() const; // nothing is left to play

    // Plays what is dated on this day, a few matches a frame.
    engine::Routine<> BattleByDate(int64_t date);
    const BattleMiniData* GetUserBattleByDate(int64_t date) const;

    const CourseRound* GetRound(int id) const { return Tavo::Find(Courses, id); }
    void UpdateRank();
    static void Sort(std::vector<ClubBase*>& clubs); // as a table has them, the best first
    int GetPlace(const ClubBase& club) const;        // in the table as it stands now; 0 before the club's first match

    // The draw, slot to club. LoadClubGrouped takes over a saved draw and makes the fixtures again.
    const Tavo::OrderedMap<int, int>& GetIndexClubIdMap() const { return _clubGrouped; }
    void LoadClubGrouped(const Tavo::OrderedMap<int, int>& clubGrouped);

    ClubBase* FindClub(int id) const override;
    CourseRound* GetNowRound() override { return Tavo::Find(Courses, NowRoundId); }
    void EndNowRound() override;

protected:
    virtual std::vector<CourseRound> MakeRounds() const = 0;
    virtual void RoundEnded(const CourseRound&) {}
    virtual void GiveAwards() = 0; // the champion is known

    League& _league;

private:
    void GroupedClub();
    void AddClub(int slot, ClubBase* club);
    void InitBattleCourse();
    engine::Routine<> DoRound(CourseRound& round);
    void SelectChampion();

    Tavo::OrderedMap<int, int> _clubGrouped;
};

} // namespace Kickvale

#pragma once

#include "career/achievements/AchievementData.h"
#include "career/achievements/AchievementLogic.h"
#include "data/constants/AchievementConst.h"
#include "framework/Singleton.h"

#include <deque>
#include <vector>

namespace Kickvale {

// The achievements of this installation, across all careers and modes. Code calls Check whenever something notable has
// happened, and need not ask whether the achievement is complete.
class AchievementManager : public Tavo::Singleton<AchievementManager> {
public:
    AchievementManager();
    ~AchievementManager();

    // Call LoadData after the save files were read, and Clear before they are deleted.
    void LoadData();
    void Clear();

    // Counts points and complete achievements anew. Copies of other devices can bring some while the game runs.
    void CountComplete();

    // Check one achievement, or all whose rules are checked at this moment. Complete ones are skipped. The rules read
    // `args`.
    void Check(int id, const Tavo::EventArgs& args = {});
    void CheckAll(AchievementMoment moment, const Tavo::EventArgs& args = {});

    // For the screens.
    int Point = 0;
    Tavo::OrderedMap<int, AchievementData> AchievementDic;
    Tavo::OrderedMap<int, Tavo::OrderedMap<int, std::vector<AchievementData*>>> AchievementListByModel; // then by type
    Tavo::OrderedMap<int, int> AchieveCountDicByType;                                                   // complete ones
    int GetCountByType(int model, int type) const;                                                      // all

    // Completed achievements that were not looked at.
    bool HasNew() const;
    void RemoveAllNew();

    // Completed achievements wait here. Their pop-up shows and removes the first one, until the list is empty.
    std::deque<int> PopList;
    void ResetPoping() { isPoping = false; }

    // While a turn or a match runs, completed achievements wait until the player has seen all its results.
    void PauseAnnouncements() { _isPaused = true; }
    void ResumeAnnouncements();
    bool AreAnnouncementsPaused() const { return _isPaused; }

    // Send to the platform's game service: all progress that it has not accepted yet, and the sum of the points.
    void ReportAll();
    void AccountLeaderBoardReport() const;

    // Count the footballers' countries and their awards by position, each for one achievement over all careers. When a
    // career is deleted, RecordManager subtracts its footballer's country.
    void AddPlayerByCountry(int countryId);
    void AddMVPByPlayerPosition(int position);

private:
    friend class AchievementData;
    void Init(); // no achievement of any type is complete
    static void Run(AchievementData& achievement, const AchievementRule& rule, const Tavo::EventArgs& args);
    void Complete(const AchievementData& achievement);
    void AddIntoPopList(int achievementId);
    void Announce();
    void AddSpecial(int achievementId, int key);

    bool isPoping = false, _isPaused = false;
};

} // namespace Kickvale

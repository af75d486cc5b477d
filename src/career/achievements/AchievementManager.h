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

    // Call Init and LoadData after the save files were read, and Clear before they are deleted.
    void Init();
    void LoadData();
    void Clear();

    // Run the rules of one achievement, or of all that wait for such a moment, unless they are complete. The rules read
    // the arguments.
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

    // Completed ones wait here for their pop-up, which takes the first until there is none.
    std::deque<int> PopList;
    void ResetPoping() { isPoping = false; }

    // While a turn runs or its match is shown, completed achievements wait until the player has seen the result.
    void PauseAnnouncements() { _isPaused = true; }
    void ResumeAnnouncements();
    bool AreAnnouncementsPaused() const { return _isPaused; }

    // Sends everything again that the platform's game service has not taken yet, and the points.
    void ReportAll();
    void AccountLeaderBoardReport() const;

    // Count for two achievements over all careers. When a career is deleted, the RecordManager subtracts it.
    void AddPlayerByCountry(int countryId);
    void AddMVPByPlayerPosition(int position);

private:
    friend class AchievementData;
    static void Run(AchievementData& achievement, const AchievementRule& rule, const Tavo::EventArgs& args);
    void Complete(const AchievementData& achievement);
    void AddIntoPopList(int achievementId);
    void Announce();
    void AddSpecial(int achievementId, int key);

    bool isPoping = false, _isPaused = false;
};

} // namespace Kickvale

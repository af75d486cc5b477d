#pragma once

#include "career/achievements/AchievementData.h"
#include "career/achievements/AchievementLogic.h"
#include "data/constants/AchievementConst.h"
#include "framework/Singleton.h"

#include <deque>
#include <vector>

namespace Kickvale {

// The achievements of this installation, across all careers and modes. Whoever does something notable calls Check; it
// never needs to ask first.
class AchievementManager : public Tavo::Singleton<AchievementManager> {
public:
    AchievementManager();
    ~AchievementManager();

    // After the save files were read, and before they are deleted.
    void Init();
    void LoadData();
    void Clear();

    // Runs the rule of an achievement that is not complete yet, and of all that wait for such a moment. The arguments are
    // what the rules read.
    void Check(int id, const Tavo::EventArgs& args = {});
    void CheckAll(AchievementMoment moment, const Tavo::EventArgs& args = {});

    // For the screens.
    int Point = 0;
    Tavo::OrderedMap<int, AchievementData> AchievementDic;
    Tavo::OrderedMap<int, Tavo::OrderedMap<int, std::vector<AchievementData*>>> AchievementListByModel; // then by type
    Tavo::OrderedMap<int, int> AchieveCountDicByType;                                                   // complete ones
    int GetCountByType(int model, int type) const;                                                      // all

    // Those that were completed and not looked at.
    bool HasNew() const;
    void RemoveAllNew();

    // Completed ones wait here for their pop-up, which takes the first until there is none.
    std::deque<int> PopList;
    void ResetPoping() { isPoping = false; }

    // Nobody looks at them while a turn runs or its match is told: what is completed then is announced when he has seen its
    // result.
    void HoldBack() { _isHeldBack = true; }
    void GoOn();
    bool IsHeldBack() const { return _isHeldBack; }

    // Sends everything again that the platform's game service has not taken yet, and the points.
    void ReportAll();
    void AccountLeaderBoardReport() const;

    // What two of them count over all careers. A deleted career is counted off by the RecordManager.
    void AddPlayerByCountry(int countryId);
    void AddMVPByPlayerPosition(int position);

private:
    friend class AchievementData;
    static void Run(AchievementData& achievement, const AchievementRule& rule, const Tavo::EventArgs& args);
    void Complete(const AchievementData& achievement);
    void AddIntoPopList(int achievementId);
    void Announce();
    void AddSpecial(int achievementId, int key);

    bool isPoping = false, _isHeldBack = false;
};

} // namespace Kickvale

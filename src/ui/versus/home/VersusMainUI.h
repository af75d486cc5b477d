#pragma once

#include "ui/Screens.h"
#include "ui/versus/ServicePlace.h"
#include "ui/versus/home/VersusMainRankOSA.h"
#include "ui/versus/purse/VersusPurse.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/FixtureView.h"

namespace Kickvale {

struct VersusSeason;
struct VersusBattleMiniData;

// The home of the versus mode. Between seasons it leads into the next league; while one runs it tells when the next match
// begins, how the last one ended and where the club stands.
class VersusMainUI : public Panel<> {
public:
    VersusMainUI();

private:
    void OnPropertiesSet() override;
    void OnUpdate() override;

    // What it shows.
    void UpdateCurrentUI();
    void SetClubIconAndName();
    void UpdateEnrollUI();
    void CountDown(Countdown& countdown, int64_t time); // until it is due
    void ShowServiceState();
    void SetNextMatch(const VersusSeason& season);
    void SetLastMatch(const VersusSeason& season);
    void SetRank(const VersusSeason* season);

    // Enrols the club, and withdraws it as long as the league has not begun.
    engine::Routine<> Enroll(int code);
    engine::Routine<> Withdraw();
    void OnBtnWithdrawEnroll();
    void SetWithdrawPresses(int presses);
    static void AskForUpdate();

    Image clubIcon{*this, "clubIcon"};
    Text clubName{*this, "clubName"}, gradeText{*this, "gradeText"};
    VersusPurse purse{*this, "purse"};
    ServicePlace place{*this, "place"};
    Button nameIconBtn{*this, "nameIconBtn"}, moreScheduleBtn{*this, "moreScheduleBtn"},
        moreRankBtn{*this, "moreRankBtn"}, awardBtn{*this, "awardBtn"}, sponsorBtn{*this, "sponsorBtn"},
        rookieBtn{*this, "rookieBtn"}, setBtn{*this, "setBtn"}, devBtn{*this, "devBtn"};

    View centerEnroll{*this, "centerEnroll"}, centerNextMatch{*this, "centerNextMatch"};
    Text enrollGroupTip{*this, "enrollGroupTip"}, groupTime{*this, "groupTime"};
    Button enrollBtn{*this, "enrollBtn"}, enrollByPswdBtn{*this, "enrollByPswdBtn"},
        enrollGrayBtn{*this, "enrollGrayBtn"};

    View nextMatch{*this, "nextMatch"};
    MatchSides _sides{*this};
    Text nextMatchTime{*this, "nextMatchTime"};
    Button nextMatchBtn{*this, "nextMatchBtn"}, lastMatchBtn{*this, "lastMatchBtn"};
    View lastMatchNone{*this, "lastMatchNone"};
    FixtureRow lastMatch{*this, "lastMatch"};
    List<VersusMainRankOSA> rankList{*this, "rankList"};

    Countdown _countdown{nextMatchTime}, _grouping{groupTime};
    static constexpr int Presses = 10; // so many presses withdraw the club
    int _withdrawPresses = 0;
    int _shownRound = -1; // for which the table was scrolled last
    bool _isFree = false; // whether the guide could speak in the last frame
};

} // namespace Kickvale

#pragma once

#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "tests/coach/CoachTest.h"

namespace Kickvale {

// The coach has a club of the first division, and plays turn by turn.
class CoachCareerTest : public CoachTest {
protected:
    CoachCareerTest() { Hire(); }

    static CoachTimeManager& calendar() { return CoachTimeManager::Instance(); }
    static CoachLeagueManager& leagues() { return CoachLeagueManager::Instance(); }
    static CoachUserBattleManager& matches() { return *coach().BattleManager; }
    static CoachBattle& Match() { return *matches().CurBattle; }

    // Plays until the coach's next match, or for a week.
    static void Next() {
        calendar().Next();
        while (calendar().IsRunning()) engine::Step(0);
    }
    static void SetLineUp(int tacticId = 1) {
        CoachClub& club = *coach().GetClub();
        matches().SetCurBattleFormation(club.Id, club.GetLastBattleFormation(), tacticId,
                                        club.GetLastFormationPlayers());
    }
    static void FirstHalf() {
        SetLineUp();
        matches().StartCurBattleFirstHalf();
    }
    static void SecondHalf() {
        SetLineUp();
        matches().StartCurBattleSecondHalf();
    }
};

} // namespace Kickvale

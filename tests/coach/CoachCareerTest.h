#pragma once

#include "coach/competitions/CoachLeagueManager.h"
#include "coach/match/CoachUserBattleManager.h"
#include "coach/results/CoachBattleResultUIManager.h"
#include "coach/turn/CoachTimeManager.h"
#include "tests/coach/CoachTest.h"

namespace Kickvale {

// The coach leads a club of the first division, turn by turn.
class CoachCareerTest : public CoachTest {
protected:
    CoachCareerTest() {
        calendar().Init();
        leagues().LoadConfig();
        leagues().InitLeaguesSeason();
        Hire();
    }
    ~CoachCareerTest() override {
        calendar().Logout();
        leagues().Logout();
    }

    static CoachTimeManager& calendar() { return CoachTimeManager::Instance(); }
    static CoachLeagueManager& leagues() { return CoachLeagueManager::Instance(); }
    static CoachUserBattleManager& desk() { return *coach().BattleManager; }
    static CoachBattle& Match() { return *desk().CurBattle; }

    // Up to his next match, or for a week.
    static void Next() {
        calendar().Next();
        while (calendar().IsRunning()) engine::Step(0);
    }
    static void SetLineUp(int tacticId = 1) {
        CoachClub& club = *coach().GetClub();
        desk().SetCurBattleFormation(club.Id, club.GetLastBattleFormation(), tacticId, club.GetLastFormationPlayers());
    }
    static void FirstHalf() {
        SetLineUp();
        desk().StartCurBattleFirstHalf();
    }
    static void SecondHalf() {
        SetLineUp();
        desk().StartCurBattleSecondHalf();
    }

    // The program is killed and starts again.
    void Kill() {
        SaveHold lost;
        leagues().Logout();
        Restart();
    }

private:
    engine::Routine<bool> LoadData() override {
        if (!calendar().LoadData() || !CoachClubManager::Instance().LoadData()) co_return false;
        leagues().LoadConfig();
        if (!leagues().LoadData() || !CoachPlayerManager::Instance().LoadData()) co_return false;
        CoachClubManager::Instance().GetClub(_clubId)->LoadUserIn(coach());
        if (!coach().LoadData() || !market().LoadData()) co_return false;
        engine::Random::Seed(7);
        co_return true;
    }
    void SaveOnTimeChange() override {
        _clubId = coach().GetClubId();
        calendar().SaveData();
        CoachClubManager::Instance().SaveData();
        CoachPlayerManager::Instance().SaveData();
        leagues().SaveData();
        coach().SaveAll();
    }

    int _clubId = 0;
};

} // namespace Kickvale

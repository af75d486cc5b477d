/*
 * Plays a career through CareerSession, TimeManager and the save records, on a clock set by hand
 * and with a fixed random seed. The constructor starts the run, registers a career and gives it a
 * club. Tests then call Turn, and KillAndLogin ends the run, starts it again and opens slot 1. The
 * managers are shared instances, so the destructor logs out and ends the run before the next test
 * begins.
 */
#pragma once

#include "career/achievements/AchievementManager.h"
#include "career/tutorial/TutorialManager.h"
#include "data/common/GameTime.h"
#include "data/tables/GameTables.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "persistence/RecordManager.h"
#include "player/CareerSession.h"
#include "player/club/UserClubManager.h"
#include "player/person/User.h"
#include "player/person/UserBattleManager.h"
#include "player/person/UserModel.h"
#include "player/results/BattleResultUIManager.h"
#include "player/turn/TimeManager.h"
#include "tests/framework/TestRun.h"

namespace Kickvale {

// A career as the game starts it, with a save folder of its own.
class CareerRun : public testing::Test {
protected:
    CareerRun() {
        engine::Resources::SetDirectory(_shipped);
        Begin();
        CareerSession::Instance().Regist("Bob Brook", "1", PositionId::FW, CountryType::Germany);
        me().ClubManager->FirstGiveClub();
        engine::Step(0);
    }
    ~CareerRun() override {
        CareerSession::Instance().Logout();
        run.End();
        // Begin put the clock under manual control; later tests get the device's clock back.
        engine::Clock::UseDevice();
        engine::Resources::SetDirectory(_shipped);
    }

    User& me() { return User::Instance(); }
    TimeManager& calendar() { return TimeManager::Instance(); }
    std::string Today() { return GameTime::GetNowTimeDate(); }

    void Turn() {
        calendar().Next();
        // Next may leave the turn running, so the engine steps until it is over.
        engine::StepUntil([&] { return !calendar().IsRunning(); });
        BattleResultUIManager::Instance().Clear();
        engine::Step(0);
    }

    // Ends the program without saving, and starts it again.
    void KillAndLogin() {
        run.End();
        Begin();
        ASSERT_TRUE(CareerSession::Instance().Login(1));
    }

private:
    void Begin() {
        run.Start();
        GameTables::LoadAll();
        engine::Random::Seed(1);
        engine::Clock::SetByHand(GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER) * 1000);
        RecordManager::Instance().Init();
        AchievementManager::Instance().LoadData();
    }

    // Declared before run, so the directory is read before TestRun is constructed.
    const std::filesystem::path _shipped = engine::Resources::Directory();

protected:
    TestRun run;
};

} // namespace Kickvale

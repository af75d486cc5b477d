/*
 * Gives tests a registered career without playing turns: they change the managers behind user
 * directly and check the result. The constructor starts the run, builds the world, then prepares
 * the records and registers the career; the destructor undoes this in reverse. Listen and Count
 * work as a pair, since an event is counted from the moment Listen is called for it.
 */
#pragma once

#include "career/achievements/AchievementManager.h"
#include "data/common/TimeStamp.h"
#include "data/constants/EventConfig.h"
#include "data/tables/ConfigManger.h"
#include "framework/EventManager.h"
#include "persistence/RecordManager.h"
#include "player/person/User.h"
#include "player/person/UserModel.h"
#include "player/person/UserStatisticsManager.h"
#include "tests/World.h"
#include "tests/framework/TestRun.h"
#include "world/CareerPort.h"

#include <optional>

namespace Kickvale {

// A career on its first day in the shipped world, with a save folder of its own.
class CareerTest : public testing::Test {
protected:
    CareerTest() {
        engine::Resources::SetDirectory(_shipped);
        run.Start();
        _world.emplace();
        RecordManager::Instance().Init();
        AchievementManager::Instance().LoadData();
        user.Regist(RecordManager::Instance().CreateNewChar(), "Bob Brook", "1", PositionId::FW, CountryType::Germany);
    }
    ~CareerTest() override {
        user.Logout();
        _world.reset();
        run.End();
        engine::Resources::SetDirectory(_shipped);
    }

    // How often an event has been raised since Listen.
    int Count(std::string_view event) {
        // Steps the engine first, so that events still waiting reach the listeners before the
        // number is read. An event that was not raised gives 0.
        engine::Step(0);
        return _events[std::string(event)];
    }
    void Listen(std::string_view event) {
        // The name is copied into the listener, because the string_view may be gone when the event
        // comes.
        _listeners.On(event, [this, name = std::string(event)] { ++_events[name]; });
    }

    // Changes the career's statistics, as matches would.
    void ChangeStatistics(const std::function<void(StatisticsSaveData&)>& change) {
        StatisticsSaveData data = user.StatisticsManager->PackData();
        change(data);
        user.StatisticsManager->LoadData(data);
    }

private:
    const std::filesystem::path _shipped = engine::Resources::Directory();

protected:
    TestRun run;
    User& user = User::Instance();

private:
    // Optional, so that the world can be built after run.Start and destroyed before run.End.
    std::optional<World> _world;
    Tavo::EventListeners _listeners;
    std::map<std::string, int> _events;
};

} // namespace Kickvale

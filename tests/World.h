#pragma once

#include "competitions/ClubManager.h"
#include "competitions/LeagueManager.h"
#include "competitions/NpcPlayerManager.h"
#include "competitions/worldcup/NationalTeamManager.h"
#include "competitions/worldcup/WCLNpcPlayerManager.h"
#include "data/common/GameTime.h"
#include "data/common/PlayModel.h"
#include "data/tables/GameTables.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "match/RoundHelp.h"
#include "world/Coach.h"

namespace Kickvale {

// The shipped world on the first day of a career, without a user. The same seed gives the same world.
class World {
public:
    explicit World(uint64_t seed = 1) {
        GameTables::LoadAll();
        engine::Random::Seed(seed);
        PlayModel::Type = PlayModelType::Player;
        GameTime::SetTime(GameConst::FIRST_DAY_TICK(GameConst::NEW_CONFIG_VER));
        engine::Clock::SetByHand(GameTime::NowTime * 1000);
        RoundHelp::InitRoundMap();
        CoachManager::Instance().LoadConfig();
        ClubManager::Instance().LoadConfig();
        NpcPlayerManager::Instance().Init();
        NpcPlayerManager::Instance().LoadConfig();
        NationalTeamManager::Instance().LoadConfig();
        LeagueManager::Instance().LoadConfig();
    }

    ~World() {
        LeagueManager::Instance().Logout();
        WCLNpcPlayerManager::Instance().Logout();
        NationalTeamManager::Instance().Logout();
        ClubManager::Instance().Logout();
        NpcPlayerManager::Instance().Clear();
        CoachManager::Instance().Logout();
        engine::Clock::UseDevice();
    }

    // Moves the world by a day.
    void NewDay() {
        GameTime::NewDay();
        std::string date = GameTime::GetDateString(GameTime::NowTime);
        LeagueManager& leagues = LeagueManager::Instance();
        // New seasons need the final tables of the last ones.
        if (date == SeasonDate::ContinentalCup || date == SeasonDate::Leagues) leagues.OnTimeChange();
        leagues.BeginOn(date);
        engine::RunToEnd(leagues.BattleByDate(GameTime::NowTime));
    }
};

} // namespace Kickvale
